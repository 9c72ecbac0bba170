import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import type { BagCell } from '../../player/bag/ItemShowData';
import { EShenBingWayType } from '../../player/tips/TipsConst';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import type { ItemSlot } from '../../player/widgets/ItemSlot';
import { BackpackListItemRemderer } from '../../player/bag/BackpackListItemRemderer';
import { isGoods } from '../../player/bag/bagCells';

/** Five cells of divine weapons: their tips know how far this very weapon has been strengthened. */
export class BackpackShenBingItemRenderer extends BackpackListItemRemderer {
  protected override fill(slot: ItemSlot, cell: BagCell | undefined): void {
    super.fill(slot, cell);
    if (!isGoods(cell)) return;
    slot.setJlLev(BackpackCtrl.getInstance().getShenBingStrengLev(cell));
    slot.setSbTipsData(TipsCtrl.getInstance().getShenBingTipsData(cell.base_id, 0, EShenBingWayType.backpack, cell));
  }
}
