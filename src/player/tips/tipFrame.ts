import { closeButton, group, image, label, panel } from '../../core/kit/elements';
import type { Skin } from '../../engine/ui/skin';
import { column, row } from '../../engine/ui/layouts';
import { goodsCell } from '../widgets/goodsCell';

export const TIP_WIDTH = 640;
/** Between a tip's edge and its texts. */
export const TIP_PADDING = 36;
export const TIP_ROOM = TIP_WIDTH - TIP_PADDING * 2;

const HEAD = { width: TIP_WIDTH - 18, height: 158 };

/** Letters on a picture in the colour of their own quality. */
const onColour = { outline: '#1a0805', outlineWidth: 3 };

/** Tips are sheets of lacquer as large as what they say: the marked colours in their texts are bright ones. */
export const tipSheet = panel({ id: 'groupChange', source: 'panel_tip', left: 0, right: 0, top: 0, bottom: 0 });

/** What a block of a tip is about. */
export const tipTitle = <const Id extends string>(id: Id) => label({ id, styleName: 'nameOnDark', colour: '#ffe08e' });

/** Goods on the colour of their quality, with more lines below the name. */
export const goodsHead = <const More extends readonly Skin[]>(more: More) => group(HEAD, [
  image({ id: 'colorImg', left: 0, right: 0, top: 0, bottom: 0 }),
  goodsCell({ id: 'goodsItem', x: 24, y: 22 }),
  group({ id: 'infoGroup', x: 158, verticalCenter: 0, layout: column({ gap: 10 }) }, [
    label({ id: 'nameLabel', ...onColour, size: 28, wraps: false, fits: true, width: 330, height: 38 }),
    ...more,
  ]),
]);

/** A line of the head: what it is about, and a part that says it. */
export const headLine = { styleName: 'newfontStyle52', wraps: false, fits: true, width: 330, height: 28 } as const;

export const tipClose = closeButton({ id: 'closeBtn', right: 12, top: 12 });

/** The tip's parts one below the other, each as wide as it likes. */
export const tipColumn = column({ gap: 16, padding: 9, align: 'middle' });

/** Buttons side by side in the middle; those that aren't offered take no room. */
export const tipButtons = { width: TIP_ROOM, height: 84, layout: row({ gap: 40, justify: 'middle' }) };
