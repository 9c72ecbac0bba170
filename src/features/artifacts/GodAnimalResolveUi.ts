/*
 * Sets up the altar window with one tab for artifacts and one for fragments, and adds a button to
 * the shop. The choosing and melting are left to the two pages and to the controller's `melting`
 * object.
 */
import { buttonLooks } from '../../core/kit/buttonLooks';
import { group, jadeButton } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import { AltarWin } from '../../player/altar/AltarWin';
import { tabType } from '../shops/ShopConst';
import { ShopCtrl } from '../shops/ShopCtrl';
import { FragmentMeltUi } from './FragmentMeltUi';
import { GodAnimalCtrl } from './GodAnimalCtrl';
import { GodAnimalMeltUi } from './GodAnimalMeltUi';

const GodAnimalResolveSkin = group({}, [
  jadeButton({ id: 'shopBtn', look: buttonLooks.jadeSmall, label: '英雄商城', right: 20, top: 134, width: 168, height: 56 }),
]);

/** The altar at which artifacts and their fragments become iron. */
export class GodAnimalResolveUi extends skinned(AltarWin, GodAnimalResolveSkin) {
  constructor() {
    super(GodAnimalCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Leads from the altar to the heroes' tab of the shop: the shop is opened first, then the
    // altar is closed through `melting`.
    this.addClick(this.shopBtn, () => {
      ShopCtrl.getInstance().openShopUi(tabType.Hero);
      GodAnimalCtrl.getInstance().melting.closeGodAnimalResolveUi();
    });
    this.openTabs([
      { name: '神器', page: GodAnimalMeltUi },
      { name: '碎片', page: FragmentMeltUi },
    ]);
  }
}
