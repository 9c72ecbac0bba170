import { EItemType } from '../../player/bag/BackpackConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { BackpackListItemRemderer } from '../../player/bag/BackpackListItemRemderer';
import { BagPage } from './BagPage';

/** The bag's page of silk bags. */
export class SilkBagUi extends BagPage {
  override name = 'SilkBagUi';
  readonly bagType = EItemType.silkbag;
  protected readonly rowRenderer = BackpackListItemRemderer;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showBelow(this.linkBtn);
    this.addClick(this.linkBtn, () => HeroCtrl.getInstance().silks.openHeroSilkBookSystemUi());
  }
}
