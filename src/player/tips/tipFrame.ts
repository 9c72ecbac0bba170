import { closeButton, group, image, jadeButton, label, panel, redDot } from '../../core/kit/elements';
import type { Skin } from '../../engine/ui/skin';
import { column, row } from '../../engine/ui/layouts';
import { goodsCell } from '../widgets/goodsCell';

export const TIP_WIDTH = 640;
/** Between a tip's edge and its texts. */
export const TIP_PADDING = 36;
export const TIP_ROOM = TIP_WIDTH - TIP_PADDING * 2;

/** A tip keeps this far from the screen's ends; what is longer scrolls. */
export const TIP_MARGIN = 60;

const HEAD = { width: TIP_WIDTH - 18, height: 158 };
/** The words of the head stand on a dark plate: a name has the colour of the ground around it. */
const PLATE = { x: 146, y: 15, width: 396, height: 128 };
const PLATE_MARGIN = 18;

/** Tips are sheets of lacquer as large as what they say: the marked colours in their texts are bright ones. */
export const tipSheet = panel({ id: 'groupChange', source: 'panel_tip', left: 0, right: 0, top: 0, bottom: 0 });

/** What a block of a tip is about. */
export const tipTitle = <const Id extends string>(id: Id) => label({ id, styleName: 'nameOnDark', colour: '#ffe08e' });

/** Goods on the colour of their quality, with more lines below the name. */
export const goodsHead = <const More extends readonly Skin[]>(more: More, { plate = PLATE.width, x = 0, y = 0 } = {}) =>
  group({ ...HEAD, x, y }, [
    image({ id: 'colorImg', left: 0, right: 0, top: 0, bottom: 0 }),
    goodsCell({ id: 'goodsItem', x: 22, y: 22 }),
    group({ ...PLATE, width: plate }, [
      image({ source: 'input_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
      group({ id: 'infoGroup', left: PLATE_MARGIN, right: PLATE_MARGIN, verticalCenter: 0, layout: column({ gap: 5 }) }, [
        label({ id: 'nameLabel', size: 28, wraps: false, fits: true, width: plate - PLATE_MARGIN * 2, height: 36 }),
        ...more,
      ]),
    ]),
  ]);

/** A line of the head, below the name. */
export const headLine = {
  styleName: 'newfontStyle2',
  wraps: false,
  fits: true,
  width: PLATE.width - PLATE_MARGIN * 2,
  height: 26,
} as const;

export const tipClose = closeButton({ id: 'closeBtn', right: 12, top: 12 });

/** The tip's parts one below the other, each as wide as it likes. */
export const tipBody = { top: 0, bottom: 20, layout: column({ gap: 18, padding: 9, align: 'middle' }) } as const;

/** Buttons side by side in the middle; those that aren't offered take no room. */
export const tipButtons = { width: TIP_ROOM, height: 84, layout: row({ gap: 40, justify: 'middle' }) };

/** A button of a tip with a red dot of its own. */
export const markedButton = <const Id extends string, const Red extends string>(
  id: Id,
  words: string,
  red: Red,
  button = jadeButton,
  width = 130,
) =>
  group({ id, width, height: 72, centred: true, touchEnabled: true }, [
    button({ label: words, width, height: 72 }),
    redDot({ id: red, x: width - 20, y: -8 }),
  ]);
