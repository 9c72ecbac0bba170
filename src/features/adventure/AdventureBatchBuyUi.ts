import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { QuantityDialog } from '../../player/widgets/QuantityDialog';
import { AdventureConst, potionType } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import { POTIONS } from './AdventureUseSpecialUi';

/** The tomb alone sells it, whatever the catalogue says. */
const { name, icon: picture } = POTIONS[potionType.soul];
const POTION = { name, picture, color: PropsConst.COLOR_ORANGE };
const MOST = 5;

/** How many potions to buy that kill a guard. */
export class AdventureBatchBuyUi extends QuantityDialog {
  constructor() {
    super(AdventureCtrl.getInstance());
    this.isMainDown = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const purse = PropsConst.BASE_ID_GOLD;
    const icon = PropsCtrl.getInstance().getMoneyImgByMoneyBaseId(purse);
    this.ask({ goods: POTION, price: AdventureConst.GOODS_MONEY, icon, purse, most: MOST });
  }

  protected override buy(count: number): boolean {
    return AdventureCtrl.getInstance().merchants.send11080(count);
  }
}
