import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { PriceButton } from '../../player/widgets/PriceButton';
import { shopCurrency } from './currencies';
import { ShopCtrl } from './ShopCtrl';
import type { RefreshShopData } from './shopTables';

/** The button that has other goods laid out says what that costs the next time, or that it is free. */
export function showRefreshPrice(button: PriceButton, shop: RefreshShopData, word: string): void {
  const { type, free__count_left: free, total_free_refresh: total } = shop;
  const cost = ShopCtrl.getInstance().getCurlModel().getRefreshConsumeConfig(type)?.refresh_loss_1['0'];
  if (free > 0 || !cost) {
    button.showWords(`免费刷新(${free}/${total})`);
    return;
  }
  const { label, num = 0 } = cost;
  button.showPrice(GlobalCtrl.getInstance().getAssetsImgByLabel(label), num, shopCurrency(label).baseId, word);
}
