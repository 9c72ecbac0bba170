import type { BagCell } from './ItemShowData';
import { group } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { EWayType } from '../tips/TipsConst';
import { goodsCell } from '../widgets/goodsCell';
import { ItemSlot } from '../widgets/ItemSlot';
import { type BagRow, EMPTY_ALPHA, hasRedDot, isGoods, rowOf } from './bagCells';

const BackpackGoodsItemSkin = group({ width: 680, height: 134 }, [
  group({ id: 'itemGroup', x: 23, y: 8, layout: row({ gap: 16 }) }, [
    goodsCell({ id: 'item1' }),
    goodsCell({ id: 'item2' }),
    goodsCell({ id: 'item3' }),
    goodsCell({ id: 'item4' }),
    goodsCell({ id: 'item5' }),
  ]),
]);

/** Five cells of the bag. A tap on goods opens their tip. */
export class BackpackListItemRemderer extends skinned(ItemRenderer<BagRow>, BackpackGoodsItemSkin) {
  protected readonly wayType: EWayType = EWayType.backpack;
  private readonly cells = [this.item1, this.item2, this.item3, this.item4, this.item5];
  private readonly slots = this.cells.map((cell) => new ItemSlot(cell));

  protected override dataChanged(): void {
    this.slots.forEach((slot, i) => {
      const cell = this.data?.[i];
      this.cells[i].alpha = isGoods(cell) ? 1 : EMPTY_ALPHA;
      this.fill(slot, cell);
    });
  }

  protected fill(slot: ItemSlot, cell: BagCell | undefined): void {
    slot.wayType = this.wayType;
    slot.updateData(cell, isGoods(cell) ? rowOf(cell) : undefined);
    slot.setRed(isGoods(cell) && hasRedDot(cell));
  }
}
