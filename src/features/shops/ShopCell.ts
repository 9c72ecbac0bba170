import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ViewMgr } from '../../core/views/ViewMgr';
import { GetWayCtrl } from '../../player/getway/GetWayCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { SaleCell, saleRow } from '../../player/widgets/SaleCell';
import { pricedIn, shopCurrency } from './currencies';
import { isSoldOut, isWorthALook, limitOf } from './limits';
import { ShopCtrl } from './ShopCtrl';
import type { Goods } from './shopTables';

/** Goods on a page of the shops' window, whether all players see them or only this one. */
class ShopCell extends SaleCell<Goods> {
  protected override showGoods(goods: Goods): void {
    const isSold = isSoldOut(goods);
    const { price, currency, discount } = ShopCtrl.getInstance().getCurlModel().costOf(goods);
    const row = this.showSale({ ...goods, price, ...pricedIn(currency, discount), isSold });
    if (row) this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST2[row.color];
    this.buyGroup.touchEnabled = !isSold;
    this.redImg.visible = !goods.is_refresh_shop && isWorthALook(goods);
    this.limitLabel.runs = HtmlUtil.parser(limitText(goods));
  }

  /** Whoever can't pay for a single one is shown where to get more. */
  protected override buy(goods: Goods): void {
    const shops = ShopCtrl.getInstance();
    const level = RoleCtrl.getInstance().getRoleInfo()?.vip_lev ?? 0;
    if (!goods.is_refresh_shop && level < goods.vip_limit) {
      ViewMgr.getInstance().showTips(`VIP${goods.vip_limit}以上可购买`);
      return;
    }
    const { price, currency } = shops.getCurlModel().costOf(goods);
    const { baseId, lack } = shopCurrency(currency);
    if (price <= PropsCtrl.getInstance().ownedNum(baseId)) {
      shops.openBatchBuyUi(goods);
      return;
    }
    GetWayCtrl.getInstance().showGetWayUi(baseId);
    ViewMgr.getInstance().showTips(lack);
  }
}

function limitText(goods: Goods): string {
  if (!goods.is_refresh_shop && goods.check_cond === 0) return goods.shop_desc;
  const limit = limitOf(goods);
  return limit ? `${limit.words}<font color=#33cc00>${limit.bought}/${limit.most}</font>个` : '';
}

export class ShopRow extends saleRow(ShopCell, 'shop_board') {}
