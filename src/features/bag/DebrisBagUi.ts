import { EItemType } from '../../player/bag/BackpackConst';
import { BackpackListItemBarRemderer } from './BackpackListItemBarRemderer';
import { BagPage } from './BagPage';

/** The bag's page of hero fragments, each with how many of the needed ones are there. */
export class DebrisBagUi extends BagPage {
  override name = 'DebrisBagUi';
  readonly bagType = EItemType.debris;
  protected readonly rowRenderer = BackpackListItemBarRemderer;
  protected override readonly rowHeight = 156;
}
