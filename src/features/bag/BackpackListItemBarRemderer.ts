/*
 * Draws one row of the fragment list as five fixed cells. The row's data is indexed by position,
 * so whatever builds the rows must put no more than five entries in each.
 */
import { group } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { BagRow } from '../../player/bag/bagCells';
import { itemBarSlot } from './ItemBarSlot';

const BackpackGoodsItemBarSkin = group({ width: 680, height: 156 }, [
  group({ id: 'itemGroup', x: 23, y: 8, layout: row({ gap: 16 }) }, [
    itemBarSlot({ id: 'item1' }),
    itemBarSlot({ id: 'item2' }),
    itemBarSlot({ id: 'item3' }),
    itemBarSlot({ id: 'item4' }),
    itemBarSlot({ id: 'item5' }),
  ]),
]);

/** Five cells of fragments. */
export class BackpackListItemBarRemderer extends skinned(ItemRenderer<BagRow>, BackpackGoodsItemBarSkin) {
  private readonly cells = [this.item1, this.item2, this.item3, this.item4, this.item5];

  protected override dataChanged(): void {
    // All five cells are updated each time, because renderers may be reused: a row of three hands
    // undefined to the last two.
    this.cells.forEach((cell, i) => cell.updateData(this.data?.[i]));
  }
}
