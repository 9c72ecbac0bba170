import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { EItemType } from '../../player/bag/BackpackConst';
import { BackpackListItemRemderer } from '../../player/bag/BackpackListItemRemderer';
import { BagPage } from './BagPage';

/** The bag's page of equipment and seals. */
export class EquipBagUi extends BagPage {
  override name = 'EquipBagUi';
  readonly bagType = EItemType.equip;
  protected readonly rowRenderer = BackpackListItemRemderer;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showBelow(this.sellBtn);
    this.addClick(this.sellBtn, () => BackpackCtrl.getInstance().openSellSettingUi());
  }
}
