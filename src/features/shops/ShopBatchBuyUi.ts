import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { QuantityDialog } from '../../player/widgets/QuantityDialog';
import { shopCurrency } from './currencies';
import { isSoldOut, limitOf } from './limits';
import { ShopConst } from './ShopConst';
import { ShopCtrl } from './ShopCtrl';
import type { Goods } from './shopTables';

const MOST_AT_ONCE = 999;

/** How many of some goods to buy in a shop. */
export class ShopBatchBuyUi extends QuantityDialog {
  private goods: Goods | undefined;

  constructor() {
    super(ShopCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(ShopConst.SHOP_BATCH_USE_SET_DATA, this.show, this);
    this.addDataEventListener(ShopConst.SHOP_DATA_SINGLE, this.showAgain, this);
    this.addDataEventListener(ShopConst.SHOP_DATA_UPDATE, this.showAgain, this);
  }

  private show(goods: Goods): void {
    const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(goods.base_id);
    if (!row) return;
    this.goods = goods;
    const { price, currency } = ShopCtrl.getInstance().getCurlModel().costOf(goods);
    const limit = limitOf(goods);
    const left = limit && limit.most - limit.bought;
    this.ask({
      goods: row,
      price,
      icon: GlobalCtrl.getInstance().getAssetsImgByLabel(currency),
      purse: shopCurrency(currency).baseId,
      most: left ?? MOST_AT_ONCE,
      left: goods.is_refresh_shop ? undefined : left,
    });
  }

  /** The last purchase is answered only now, or a new day has begun: that changes the price, and how many are left. */
  private showAgain(): void {
    if (!this.goods || this.isClosing) return;
    if (isSoldOut(this.goods)) this.onHide();
    else this.show(this.goods);
  }

  protected override buy(count: number): boolean {
    return !this.goods || ShopCtrl.getInstance().buy(this.goods, count);
  }
}
