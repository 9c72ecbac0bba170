import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { QuantityDialog } from '../../player/widgets/QuantityDialog';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';

const POTION = 1_001_090;
const MOST = 5;

/** How many potions to buy that kill a guard. */
export class AdventureBatchBuyUi extends QuantityDialog {
  constructor() {
    super(AdventureCtrl.getInstance());
    this.isMainDown = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const props = PropsCtrl.getInstance();
    const goods = props.getItemDataConfigByBaseId(POTION);
    const purse = PropsConst.BASE_ID_GOLD;
    const icon = props.getMoneyImgByMoneyBaseId(purse);
    if (goods) this.ask({ goods, price: AdventureConst.GOODS_MONEY, icon, purse, most: MOST });
  }

  protected override buy(count: number): boolean {
    return AdventureCtrl.getInstance().merchants.send11080(count);
  }
}
