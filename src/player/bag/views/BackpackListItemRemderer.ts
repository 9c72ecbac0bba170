/*
 * Shows one row of the bag in five fixed cells. The slots wrapped around the cells live as long as
 * the renderer, and each new row refills them by place, with the goods' catalogue row and red dot
 * or with nothing.
 */
import { group } from '../../../core/kit/elements';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import { EWayType } from '../../tips/TipsConst';
import { goodsCell } from '../../widgets/goodsCell';
import { ItemSlot } from '../../widgets/ItemSlot';
import { type BagCell, type BagRow, hasRedDot, rowOf } from './bagCells';

const BackpackGoodsItemSkin = group({ width: 680, height: 134 }, [
  group({ id: 'itemGroup', width: 680, height: 134 }, [
    goodsCell({ id: 'item1', x: 23, y: 8 }),
    goodsCell({ id: 'item2', x: 153, y: 8 }),
    goodsCell({ id: 'item3', x: 283, y: 8 }),
    goodsCell({ id: 'item4', x: 413, y: 8 }),
    goodsCell({ id: 'item5', x: 543, y: 8 }),
  ]),
]);

/** Five cells of the bag. A tap on goods opens their tip. */
export class BackpackListItemRemderer extends skinned(ItemRenderer<BagRow>, BackpackGoodsItemSkin) {
  protected readonly wayType: EWayType = EWayType.backpack;
  private slots: ItemSlot[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slots = [this.item1, this.item2, this.item3, this.item4, this.item5].map((cell) => new ItemSlot(cell));
  }

  protected override dataChanged(): void {
    // Goes over the slots, not the row, so places beyond a short row are cleared too. Until the
    // children are created there are no slots and this does nothing.
    this.slots.forEach((slot, i) => this.fill(slot, this.data?.[i]));
  }

  protected fill(slot: ItemSlot, cell: BagCell | undefined): void {
    slot.wayType = this.wayType;
    // Undefined is a place past the row's end, an array a filler cell; neither has an id to look
    // up.
    if (!cell || Array.isArray(cell)) {
      slot.updateData();
      return;
    }
    slot.updateData(cell, rowOf(cell));
    slot.setRed(hasRedDot(cell));
  }

  override destroy(): void {
    for (const slot of this.slots) slot.destroy();
    super.destroy();
  }
}
