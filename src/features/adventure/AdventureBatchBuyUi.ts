import { PropsCtrl } from '../../player/items/PropsCtrl';
import { QuantityDialog } from '../../player/widgets/QuantityDialog';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import type { PotionOffer } from './encounterRecords';

const MOST = 5;
const PICTURE = 'adventure/20.png';

/** How many potions to buy that kill a guard. */
export class AdventureBatchBuyUi extends QuantityDialog {
  constructor() {
    super(AdventureCtrl.getInstance());
    this.isMainDown = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_BATCH_NUY_DATA, this.show, this);
  }

  private show({ goods_name: name, goods_color: color, price, priceType }: PotionOffer): void {
    const icon = PropsCtrl.getInstance().getMoneyImgByMoneyBaseId(priceType);
    this.ask({ goods: { name, color, picture: PICTURE }, price, icon, purse: priceType, most: MOST });
  }

  protected override buy(count: number): boolean {
    return AdventureCtrl.getInstance().merchants.send11080(count);
  }
}
