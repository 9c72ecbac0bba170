/*
 * Shows the day's gifts, a free one in the panel at the top and the paid ones in a list below.
 * Each showing sends request 30108, and the event for its answer makes `updateStatus` redraw both
 * parts from the welfare model. The window keeps no copy of that data, so the model has to be up
 * to date before the event is heard.
 */
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { goldButton, group, image, label, redDot } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { skinned } from '../../engine/ui/skin';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import { giftType, WelfareConst } from '../../player/payments/WelfareConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { offerList } from '../../player/widgets/OfferRow';
import { OFFERS } from '../../player/widgets/OfferWindow';

/**
 * The panel is 12 lower than this, which leaves a gap above the list.
 */
const HEAD = 144;
const HINT_FROM = 1420;

const RechargeDayGiftSkin = group({}, [
  group({ id: 'group', x: OFFERS.left, y: OFFERS.top, width: OFFERS.width, height: HEAD - 12 }, [
    image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ source: 'cz_icon_zzbx1', x: 20, y: 12, width: 108, height: 108 }),
    label({ styleName: 'heading', text: '每日免费礼包', x: 150, y: 30 }),
    label({ styleName: 'bodySmall', text: '每日0点刷新，记得来领', x: 150, y: 74 }),
    goldButton({ id: 'dayBtn', label: '领取', right: 14, y: 30, width: 164 }),
    image({ id: 'claimedImg', source: 'stamp_claimed', right: 44, y: 40 }),
    redDot({ id: 'redImg', right: 10, y: 22 }),
  ]),
  offerList(HEAD),
  emptyHint({ id: 'restHint', text: '明日0点还有新礼包', horizontalCenter: 0, bottom: OFFERS.bottom + 10 }),
]);

/** Today's gifts: one for nothing, and three for a little money. */
export class RechargeDayGiftUi extends skinned(ViewUiBase, RechargeDayGiftSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hear(WelfareCtrl.getInstance(), WelfareConst.SCMD_30108, this.updateStatus);
    // Only sends the claim; the button goes once `updateStatus` finds the gift no longer due.
    this.addClick(this.dayBtn, () => WelfareCtrl.getInstance().send30115());
    // Draws what the model already holds, without waiting for the answer to the request in
    // `onShow`.
    this.updateStatus();
  }

  override onShow(): void {
    super.onShow();
    WelfareCtrl.getInstance().send30108();
  }

  /** Three gifts leave much of a tall phone empty. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    // The hint appears from a height of 1420 on; at 1419 it is still hidden.
    this.restHint.showWhen(height >= HINT_FROM);
  }

  private updateStatus(): void {
    const welfare = WelfareCtrl.getInstance().getCurlModel();
    const cycle = welfare.scmd30108Data?.day_cycle;
    const isDue = welfare.dayChargeFlag;
    this.redImg.visible = this.dayBtn.visible = isDue;
    // Before the first answer `cycle` is undefined and nothing is known about the claim, so the
    // stamp has to wait for it.
    this.claimedImg.visible = cycle !== undefined && !isDue;
    // Only undefined stops here; a cycle of 0 would still fill the list.
    if (cycle === undefined) return;
    const offers = welfare.getGiftListByType(giftType.day, cycle).map(({ gift_id, price, purchase_time, award }) => {
      // With a limit of 3 and one bought, 2 are left. A gift without a record counts as not bought
      // yet.
      const left = purchase_time - (welfare.getGiftDataById(gift_id)?.buy_times ?? 0);
      return {
        title: GlobalCtrl.getInstance().getProductInfo(gift_id)?.name ?? '',
        award,
        isDouble: true,
        hint: `剩余：${left}`,
        button: left > 0 ? `${price}元` : '售馨',
        isOver: left <= 0,
        // The gift's id also serves as the product id, for the payment as for the name above.
        take: () => RechargeCtrl.getInstance().rechargeMoney(gift_id),
      };
    });
    // Hands over the whole list each time, so counts and sold-out buttons follow the model.
    this.offerList.refresh(offers);
  }
}
