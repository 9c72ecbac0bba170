import { group, image, label } from '../../core/kit/elements';
import type { Node } from '../../engine/display/Node';
import { removeTweens, tween } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { StandingHero } from '../../player/heroes/StandingHero';

const NUMERALS = ['', '一', '二', '三', '四', '五', '六'];
export const PLACE = { width: 156, height: 150 };
const FEET = { x: PLACE.width / 2, y: 122 };
/** So many stand in front, and as many behind them. */
const RANK = 3;
const SIZE = 0.62;
const FLIGHT = 300;

const EmbattleModelItemSkin = group({ ...PLACE }, [
  group({ id: 'ground', x: 0, y: FEET.y - 17, width: PLACE.width, height: 42 }, [
    image({ source: 'place_ground' }),
    image({ id: 'lightImg', source: 'place_light', visible: false }),
  ]),
  group({ id: 'modelGroup', x: FEET.x, y: FEET.y, width: 0, height: 0 }),
  group({ id: 'sign', ...PLACE, touchEnabled: false, touchChildren: false }, [
    image({ id: 'medal', source: 'place_ground', visible: false, horizontalCenter: -57, y: FEET.y - 10, width: 34, height: 28 }),
    label({ id: 'txtLabel', styleName: 'nameOnPicture', size: 18, colour: '#f2c56a', horizontalCenter: -57, y: FEET.y - 7 }),
    group({ id: 'nameBg', horizontalCenter: 8, y: FEET.y - 8, height: 26, layout: row({ gap: 3, align: 'middle' }) }, [
      image({ id: 'zyImg', width: 24, height: 24 }),
      label({ id: 'heroNameLab', styleName: 'nameOnPicture', size: 19 }),
    ]),
  ]),
]);

/** One place of a team: its numeral on the ground, and the hero that stands there. */
export class EmbattleModelItem extends skinned(Group, EmbattleModelItemSkin) {
  protected figure: StandingHero | undefined;
  private shown = 0;

  constructor() {
    super();
    this.nameBg.visible = false;
  }

  /** Counted from 1. */
  setIndex(place: number): void {
    this.txtLabel.text = NUMERALS[place] ?? '';
    this.medal.visible = this.txtLabel.text !== '';
  }

  /** Nothing leaves the place empty. */
  setModel(baseId: number | undefined): void {
    const row = baseId ? HeroCtrl.getInstance().getHeroBaseByBaseId(baseId) : null;
    this.nameBg.visible = row !== null;
    this.heroNameLab.text = row?.name ?? '';
    this.zyImg.source = row ? HeroConst.HERO_REALM_ICON_LIST[row.realm] : undefined;
    if (this.shown === (baseId ?? 0)) return;
    this.shown = baseId ?? 0;
    this.figure?.destroy();
    this.figure = undefined;
    if (baseId) this.figure = this.modelGroup.addChild(new StandingHero(baseId, SIZE));
  }

  /** Both heroes change places as they stand there: nothing loads anew. */
  swapWith(other: EmbattleModelItem): void {
    [this.figure, other.figure] = [other.figure, this.figure];
    [this.shown, other.shown] = [other.shown, this.shown];
    for (const { modelGroup, figure } of [this, other]) if (figure) modelGroup.addChild(figure);
  }

  /** The hero comes from a point of the screen; wherever it was on its way to before. */
  comeFrom(x: number, y: number): void {
    this.stand();
    const from = this.globalToLocal(x, y);
    this.modelGroup.moveTo(from.x, from.y);
    tween<Node>(this.modelGroup).to(FEET, FLIGHT);
  }

  /** The hero goes along with whatever moves this node. */
  leaveFor(node: Node): void {
    removeTweens(this.modelGroup);
    node.addChild(this.modelGroup).moveTo(0, 0);
  }

  /** The hero is at its place, wherever it was. */
  stand(): void {
    removeTweens(this.modelGroup);
    this.addChildAt(this.modelGroup, this.getChildIndex(this.ground) + 1).moveTo(FEET.x, FEET.y);
  }

  setLigthImgStatus(isLit: boolean): void {
    this.lightImg.visible = isLit;
  }
}

export const embattleModelItem = element(EmbattleModelItem);

/**
 * Taller phones have room for more than the design's step from one hero to the next. Who they are stands before all of them:
 * feathers and weapons reach far.
 */
export function spreadPlaces(places: readonly EmbattleModelItem[], step: number): void {
  places.forEach((place, i) => {
    if (i % RANK) place.y = places[i - 1].y + step;
    place.parent?.addChild(place.sign).moveTo(place.x, place.y);
  });
}

/** The six places of a team, between the ranks' upper ends; who stands further down is drawn in front. */
export const teamPlaces = (front: { x: number; y: number }, back: { x: number; y: number }, step: number) => {
  const place = <const Id extends string>(id: Id, { x, y }: typeof front, number: number) =>
    embattleModelItem({ id, x, y: y + step * number });
  return [
    place('item1', front, 0),
    place('item4', back, 0),
    place('item2', front, 1),
    place('item5', back, 1),
    place('item3', front, 2),
    place('item6', back, 2),
  ] as const;
};
