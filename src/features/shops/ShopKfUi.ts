import { group } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import { KF_PAGES, shopTabs } from './pages';
import { kfTabType } from './ShopConst';
import { ShopWindow } from './ShopWindow';

/** There is room for two more. */
const ShopKfMainSkin = group({}, [shopTabs(KF_PAGES, kfTabType.warlords, 3)]);

/** The shops that several servers share. */
export class ShopKfUi extends skinned(ShopWindow, ShopKfMainSkin) {
  protected override readonly pages = KF_PAGES;
}
