import { group, image, label, redDot, remoteIcon } from '../../core/kit/elements';
import { element, skinned } from '../../engine/ui/skin';
import { Cell } from '../widgets/Cell';
import { cellMarks } from '../widgets/goodsCell';

const SIZE = 114;
const full = { width: SIZE, height: SIZE };

const number = <const Id extends string>(id: Id, y: number) =>
  label({
    id,
    styleName: 'count',
    size: 20,
    align: 'right',
    fits: true,
    wraps: false,
    x: 47,
    y,
    width: 60,
    height: 26,
    visible: false,
  });

const GearCellSkin = group(full, [
  group({ id: 'itemGroup', ...full, centred: true }, [
    group({ id: 'upGroup', ...full, touchEnabled: true }, [
      image({ id: 'bgImg', source: 'sys_icon_djbg1' }),
      image({ id: 'equipTypeIcon', x: 17, y: 17, width: 80, height: 80, visible: false }),
      remoteIcon({ id: 'iconImg', x: 9, y: 9, width: 96, height: 96 }),
      group({ id: 'treasureGroup', x: SIZE / 2, y: SIZE / 2, width: 0, height: 0 }),
      ...cellMarks,
      number('jlLabel', 8),
      number('levLabel', 82),
      number('numLabel', 82),
      image({ id: 'addImg', source: 'btn_add_small', x: 78, y: 78, visible: false }),
      group({ id: 'effectGroup', x: SIZE / 2, y: SIZE / 2, width: 0, height: 0 }),
      image({ id: 'selectImg', source: 'frame_select', x: -4, y: -4, width: 122, height: 122, visible: false }),
    ]),
    redDot({ id: 'redImg', x: 96, y: -6 }),
  ]),
]);

/** The place of something that heroes wear: a `HeroEquipItemSlot`, a `ShenBingItemSlot` or a `HeroSealItemSlot` fills it. */
export class GearCell extends skinned(Cell, GearCellSkin) {}

export const gearCell = element(GearCell);
