import { EItemType } from '../../player/bag/BackpackConst';
import { BackpackListItemRemderer } from '../../player/bag/BackpackListItemRemderer';
import { BagPage } from './BagPage';

/** The bag's page of everything that has no page of its own. */
export class BackpackUi extends BagPage {
  override name = 'BackpackUi';
  readonly bagType = EItemType.item;
  protected readonly rowRenderer = BackpackListItemRemderer;
}
