import { group, scroller } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { skinned } from '../../engine/ui/skin';
import { RechargeConst } from '../../player/payments/RechargeConst';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import { OFFERS } from '../../player/widgets/OfferWindow';
import { ChargeTier, chargeTier, TIER } from './ChargeTier';

const GAP = 12;
const PRODUCTS = [1, 2, 3, 4, 5, 6, 7];

const RechargeMoneySkin = group({}, [
  scroller({ left: OFFERS.left, right: OFFERS.right, top: OFFERS.top, bottom: OFFERS.bottom }, [
    group(
      { id: 'viewGroup' },
      PRODUCTS.map((productId, i) =>
        chargeTier({ name: `tier${productId}`, productId, isWide: i === PRODUCTS.length - 1, x: (i % 2) * (TIER.width + GAP) }),
      ),
    ),
  ]),
]);

/** Gold for money. */
export class RechargeMoneyUi extends skinned(ViewUiBase, RechargeMoneySkin) {
  private readonly tiers = this.viewGroup.children.filter((child) => child instanceof ChargeTier);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hear(RechargeCtrl.getInstance(), RechargeConst.UPDATE_RECHARGE_STATUS, this.showGifts);
    for (const { buyBtn, productId } of this.tiers) {
      this.addClick(buyBtn, () => RechargeCtrl.getInstance().rechargeMoney(productId));
    }
  }

  /** They share the height of the screen. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    const rows = Math.ceil(PRODUCTS.length / 2);
    const room = height - OFFERS.top - OFFERS.bottom;
    const rowHeight = Math.max(Math.floor((room - GAP * (rows - 1)) / rows), TIER.height);
    this.tiers.forEach((tier, i) => {
      tier.height = rowHeight;
      tier.y = Math.floor(i / 2) * (rowHeight + GAP);
    });
  }

  override onShow(): void {
    super.onShow();
    RechargeCtrl.getInstance().reqRechargeGiftStatus();
    this.showGifts();
  }

  private showGifts(): void {
    for (const tier of this.tiers) tier.showGift(RechargeCtrl.getInstance().isGiftOpen(tier.productId));
  }
}
