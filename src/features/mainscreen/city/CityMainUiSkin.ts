import { group, image, redDot, scroller } from '../../../core/kit/elements';
import { TOWN_ICONS } from '../../../player/main/EActivityId';
import { EActType, NCityConst } from '../../../player/main/NCityConst';
import { townBuilding } from './TownBuilding';
import { townIcon } from './TownIcon';
import { townGround } from './TownGround';
import { DRAWN_HEIGHT, PANORAMA, redDotPlace, TOWN_SLOTS, type TownSlot } from './townLayout';

/** Everything of the town lies between the top bar and the bottom bar. */
const TOP = 100;
const BOTTOM = 174;
const RED_DOT = 24;

/** The house that is being touched lights up. */
const house = (slot: TownSlot) => [
  townBuilding({ name: `func${slot.slot}`, site: slot, touchEnabled: true }),
  image({
    name: `selectBg${slot.slot}`,
    source: `building_${slot.slot}`,
    x: slot.x,
    y: slot.y,
    blendMode: 'add',
    alpha: 0.3,
    visible: false,
  }),
];

const dot = (slot: TownSlot) => {
  const { x, y } = redDotPlace(slot);
  const follows = NCityConst.CITY_SYSTEM_RED_FUNC_BTN_ + slot.slot;
  return redDot({ name: `red${slot.slot}`, follows, x: x - RED_DOT / 2, y: y - RED_DOT / 2 });
};

/**
 * On the left, below the full lines of icons, the two that are used daily; the others in a row above the bottom bar,
 * in the order in which they open.
 */
const SIDE_BUTTONS = [
  { act: EActType.achieveact, x: 6, top: TOP + 230 },
  { act: EActType.friend, x: 6, top: TOP + 330 },
  { act: EActType.rank, x: 636, bottom: BOTTOM },
  { act: EActType.recommondBattle, x: 542, bottom: BOTTOM },
  { act: EActType.email, x: 448, bottom: BOTTOM },
  { act: EActType.godAnimal, x: 354, bottom: BOTTOM },
];

export const CityMainUiSkin = group({}, [
  group({ id: 'contentGroup', left: 0, right: 0, top: 0, bottom: 0 }, [
    scroller({ id: 'funcScroll', horizontal: true, vertical: false, bounces: false, clips: false }, [
      townGround({ id: 'cityGroup', width: PANORAMA.width, height: DRAWN_HEIGHT }, [
        ...TOWN_SLOTS.flatMap(house),
        group({ id: 'effectGroup', touchChildren: false }),
        ...TOWN_SLOTS.map(dot),
      ]),
    ]),
    group(
      { id: 'actGroup', left: 0, right: 0, top: 0, bottom: 0 },
      SIDE_BUTTONS.map(({ act, ...place }) => townIcon({ name: `act${act}`, source: `act_${act}`, ...place })),
    ),
    group({ id: 'upGroup', left: 0, right: 0, top: TOP }, [
      ...TOWN_ICONS.map((name) => townIcon({ name, source: `icon_${name}`, visible: false })),
      townIcon({ id: 'wqsGroup', visible: false }),
    ]),
  ]),
  townIcon({ id: 'surveyGroup', source: 'icon_survey', x: 115, bottom: BOTTOM, visible: false }),
  townIcon({ id: 'scsmGroup', source: 'icon_scsm', x: 21, bottom: BOTTOM, visible: false }),
  townIcon({ id: 'noticeGroup', source: 'icon_notice', bottom: BOTTOM, visible: false }),
]);
