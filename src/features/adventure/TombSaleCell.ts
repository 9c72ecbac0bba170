import { ViewMgr } from '../../core/views/ViewMgr';
import { element } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { SaleCell } from '../../player/widgets/SaleCell';
import { AdventureCtrl } from './AdventureCtrl';
import type { TombWare } from './encounterRecords';

/** Something that a merchant in the tomb sells once. */
class TombSaleCell extends SaleCell<TombWare> {
  protected override showGoods({ goods }: TombWare): void {
    const { gain_item, gain_num, loss_item, loss_num, discount, is_sell } = goods;
    const row = this.showSale({
      base_id: gain_item,
      num: gain_num,
      price: loss_num,
      icon: PropsCtrl.getInstance().getMoneyImgByMoneyBaseId(loss_item),
      purse: loss_item,
      badge: `${discount}折`,
      isSold: is_sell !== 0,
    });
    if (row) this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST2[row.color];
  }

  protected override buy(ware: TombWare): void {
    if (ware.goods.is_sell) ViewMgr.getInstance().showTips('商品已出售');
    else AdventureCtrl.getInstance().merchants.openShopBuyUi(ware);
  }
}

export const tombSaleCell = element(TombSaleCell);
