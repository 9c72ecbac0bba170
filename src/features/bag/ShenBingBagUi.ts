import { EItemType } from '../../player/bag/BackpackConst';
import { BackpackShenBingItemRenderer } from './BackpackShenBingItemRenderer';
import { BagPage } from './BagPage';

/** The bag's page of divine weapons. */
export class ShenBingBagUi extends BagPage {
  override name = 'ShenBingBagUi';
  readonly bagType = EItemType.shenbing;
  protected readonly rowRenderer = BackpackShenBingItemRenderer;
}
