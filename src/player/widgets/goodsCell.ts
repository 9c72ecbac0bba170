import { group, image, label, redDot, remoteIcon } from '../../core/kit/elements';
import { column } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { Cell } from './Cell';

const SIZE = 114;
const full = { width: SIZE, height: SIZE };

/** Whose it is, whether it is a fragment, and its stars: one above the other at the edge no count comes over them. */
export const cellMarks = [
  image({ id: 'realmImg', x: 4, y: 4, width: 32, height: 32, visible: false }),
  image({ id: 'spImg', source: 'mark_fragment', x: 77, y: 5, width: 32, height: 32, visible: false }),
  group({ id: 'starGroup', x: 6, y: 4, width: 22, height: 104, layout: column({ gap: -10, justify: 'end' }), visible: false }),
] as const;

const GoodItemSkin = group(full, [
  group({ id: 'itemGroup', ...full, centred: true }, [
    group({ id: 'upGroup', ...full, touchEnabled: true }, [
      image({ id: 'bgImg', source: 'sys_icon_djbg7' }),
      remoteIcon({ id: 'iconImg', x: 9, y: 9, width: 96, height: 96 }),
      group({ id: 'treasureGroup', x: SIZE / 2, y: SIZE / 2 }),
      ...cellMarks,
      group({ id: 'numGroup', x: 8, width: 99, height: 28, visible: false }, [
        label({ id: 'goodNum', styleName: 'count', align: 'right', wraps: false, fits: true, width: 99, height: 28 }),
      ]),
      label({
        id: 'jlLabel',
        styleName: 'newfontStyle9',
        size: 20,
        align: 'right',
        fits: true,
        x: 57,
        y: 8,
        width: 50,
        height: 26,
        visible: false,
      }),
      label({
        id: 'levLabel',
        styleName: 'count',
        size: 20,
        align: 'right',
        fits: true,
        x: 57,
        y: 82,
        width: 50,
        height: 26,
        visible: false,
      }),
      image({ id: 'doubleGroup', source: 'sash_double', x: 2, y: 2, visible: false }),
      image({ id: 'commonGroup', source: 'sash_common', x: 2, y: 2, visible: false }),
      image({ id: 'firstPassGroup', source: 'sash_first', x: 2, y: 2, visible: false }),
      image({ id: 'gouGroup', source: 'gou', x: 21, y: 21, visible: false }),
      image({ id: 'getFlagGroup', source: 'stamp_claimed', x: 5, y: 31, visible: false }),
    ]),
    image({ id: 'selectImg', source: 'frame_select', x: -4, y: -4, width: 122, height: 122, visible: false }),
    image({ id: 'useImg', source: 'badge_used', x: 17, y: -8, visible: false }),
    redDot({ id: 'redImg', x: 96, y: -6 }),
    group({ id: 'downGroup', x: -10, y: 116, width: SIZE + 20, height: 26 }, [
      label({
        id: 'contentText',
        styleName: 'bodySmall',
        align: 'center',
        wraps: false,
        fits: true,
        width: SIZE + 20,
        height: 26,
      }),
    ]),
  ]),
]);

/** A square for goods. An `ItemSlot` fills it. */
export class GoodsCell extends skinned(Cell, GoodItemSkin) {}

export const goodsCell = element(GoodsCell);
