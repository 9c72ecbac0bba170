import type { BagCell } from '../../player/bag/ItemShowData';
import { group, progressBar, redDot } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { goodsCell } from '../../player/widgets/goodsCell';
import { EWayType } from '../../player/tips/TipsConst';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { EMPTY_ALPHA, hasRedDot, isGoods, rowOf } from '../../player/bag/bagCells';

const ItemBarSlotSkin = group({ width: 114, height: 142 }, [
  group({ id: 'group', width: 114, height: 142 }, [
    goodsCell({ id: 'goodsItem' }),
    progressBar({
      id: 'progress',
      track: 'bar_track_small',
      fill: 'sys_bg_shujutia2',
      inset: 4,
      visible: false,
      y: 116,
      width: 114,
      height: 20,
    }),
    redDot({ id: 'red', x: 96, y: -6 }),
  ]),
]);

/** A cell with fragments, and below it how many of those that make one hero are there. */
export class ItemBarSlot extends skinned(Group, ItemBarSlotSkin) {
  private readonly slot = new ItemSlot(this.goodsItem);

  constructor() {
    super();
    this.slot.wayType = EWayType.backpack;
    this.slot.isShowNum = false;
    this.progress.labelDisplay.styleName = 'newfontStyle87';
  }

  /** Nothing hides the cell, an empty one shows its frame alone. */
  updateData(cell: BagCell | undefined): void {
    this.visible = cell !== undefined;
    const fragment = isGoods(cell) ? cell : undefined;
    const needed = fragment && BackpackCtrl.getInstance().getHeroCombDataByBaseId(fragment.base_id)?.num;
    this.slot.updateData(cell, fragment && rowOf(fragment));
    this.goodsItem.alpha = fragment ? 1 : EMPTY_ALPHA;
    this.red.visible = fragment !== undefined && hasRedDot(fragment);
    this.progress.visible = needed !== undefined;
    if (fragment && needed) Object.assign(this.progress, { maximum: needed, value: fragment.quantity });
  }
}

export const itemBarSlot = element(ItemBarSlot);
