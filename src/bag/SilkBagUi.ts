import { EItemType } from '../player/bag/BackpackConst';
import { BackpackListItemRemderer } from './BackpackListItemRemderer';
import { BagPage } from './BagPage';

/** The bag's page of silk bags. */
export class SilkBagUi extends BagPage {
  override name = 'SilkBagUi';
  readonly bagType = EItemType.silkbag;
  protected readonly rowRenderer = BackpackListItemRemderer;
}
