import type { Label } from '../../engine/ui/Label';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import type { GoodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import type { ItemTipRequest } from '../../player/bag/BackpackConst';
import { BagDialog } from './BagDialog';

/** A dialog about one kind of goods, with their picture and name. */
export abstract class GoodsDialog extends BagDialog {
  declare readonly goodsItem: GoodsCell;
  declare readonly nameLabel: Label;
  private slot: ItemSlot | undefined;

  /** Shows the goods, or their row alone, with the name in one of the styles by quality. */
  protected showGoods(goods: ItemTipRequest['itemdata'], row: ItemDataConfig, styles: readonly string[]): void {
    this.slot ??= this.makeSlot();
    this.slot.updateData(goods, row);
    this.nameLabel.styleName = styles[row.color];
    this.nameLabel.text = row.name;
  }

  private makeSlot(): ItemSlot {
    const slot = new ItemSlot(this.goodsItem, true);
    slot.isShowNum = false;
    return slot;
  }
}
