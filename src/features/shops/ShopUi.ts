import { group } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import { SHOP_PAGES, shopTabs } from './pages';
import { ShopWindow } from './ShopWindow';

const ShopMainSkin = group({}, [shopTabs(SHOP_PAGES)]);

/** The shops of this server. */
export class ShopUi extends skinned(ShopWindow, ShopMainSkin) {
  protected override readonly pages = SHOP_PAGES;
}
