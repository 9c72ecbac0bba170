/*
 * Shows one row of a list as five bars side by side, each given the entry at its own place
 * whenever the row changes.
 */
import { group } from '../../../core/kit/elements';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import type { BagRow } from './bagCells';
import { itemBarSlot } from './ItemBarSlot';

const BackpackGoodsItemBarSkin = group({ width: 680, height: 158 }, [
  group({ id: 'itemGroup', width: 680, height: 158 }, [
    itemBarSlot({ id: 'item1', x: 23, y: 8 }),
    itemBarSlot({ id: 'item2', x: 153, y: 8 }),
    itemBarSlot({ id: 'item3', x: 283, y: 8 }),
    itemBarSlot({ id: 'item4', x: 413, y: 8 }),
    itemBarSlot({ id: 'item5', x: 543, y: 8 }),
  ]),
]);

/** Five cells of fragments. */
export class BackpackListItemBarRemderer extends skinned(ItemRenderer<BagRow>, BackpackGoodsItemBarSkin) {
  protected override dataChanged(): void {
    // A row of three entries gives the fourth and fifth cells undefined, so they are still updated
    // and don't keep what an earlier row left.
    [this.item1, this.item2, this.item3, this.item4, this.item5].forEach((cell, i) => cell.updateData(this.data?.[i]));
  }
}
