import type { BagCell } from '../../player/bag/ItemShowData';
import { EWayType } from '../../player/tips/TipsConst';
import { EItemType } from '../../player/bag/BackpackConst';
import { BackpackListItemBarRemderer } from './BackpackListItemBarRemderer';
import { isGoods } from './bagCells';
import { BagPage } from './BagPage';

/** The bag's page of hero fragments, each with how many of the needed ones are there. */
export class DebrisBagUi extends BagPage {
  override name = 'DebrisBagUi';
  readonly bagType = EItemType.debris;
  protected readonly rowRenderer = BackpackListItemBarRemderer;
  protected override readonly rowHeight = 156;

  /** The tip of a fragment offers what the bag allows only when the fragment says that it was opened here. */
  override showBagItem(cells: BagCell[]): void {
    for (const cell of cells) if (isGoods(cell)) cell.wayType = EWayType.backpack;
    super.showBagItem(cells);
  }
}
