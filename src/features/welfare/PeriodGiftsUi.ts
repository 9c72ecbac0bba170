import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { group, label } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import { giftType, WelfareConst } from '../../player/payments/WelfareConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import type { WelfareGiftConfig } from '../../player/payments/welfareTables';
import { type Offer, offerList } from '../../player/widgets/OfferRow';
import { OFFERS } from '../../player/widgets/OfferWindow';
import { timeLeft } from '../../player/widgets/timeLeft';

const HEAD = 40;

const PeriodGiftsSkin = group({}, [
  label({ id: 'timeLab', styleName: 'name', size: 21, align: 'center', x: OFFERS.left, y: OFFERS.top, width: OFFERS.width }),
  offerList(HEAD),
]);

/** Gifts that are sold anew each week, or each month. */
abstract class PeriodGiftsUi extends skinned(ViewUiBase, PeriodGiftsSkin) {
  protected abstract readonly type: giftType.week | giftType.month;
  private readonly welfare = WelfareCtrl.getInstance().getCurlModel();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hear(WelfareCtrl.getInstance(), WelfareConst.SCMD_30108, this.updateList);
    this.updateList();
  }

  override onShow(): void {
    super.onShow();
    WelfareCtrl.getInstance().send30108();
  }

  private updateList(): void {
    const state = this.welfare.scmd30108Data;
    if (!state) return;
    const [cycle, end] =
      this.type === giftType.week ? [state.week_cycle, state.week_rtime] : [state.month_cycle, state.month_rtime];
    this.timeLab.text = timeLeft(end - NetMgr.getInstance().getTime());
    this.offerList.refresh(this.welfare.getGiftListByType(this.type, cycle).map((gift) => this.offerOf(gift)));
  }

  private offerOf({ gift_id, price, purchase_time, award }: WelfareGiftConfig): Offer {
    const left = Math.max(purchase_time - (this.welfare.getGiftDataById(gift_id)?.buy_times ?? 0), 0);
    return {
      title: GlobalCtrl.getInstance().getProductInfo(gift_id)?.name ?? '',
      award,
      hint: `剩余：${left}`,
      button: left ? `${price}元` : '已售完',
      isOver: !left,
      take: () => RechargeCtrl.getInstance().rechargeMoney(gift_id),
    };
  }
}

export class GiftWeekUi extends PeriodGiftsUi {
  protected readonly type = giftType.week;
}

export class GiftMonthUi extends PeriodGiftsUi {
  protected readonly type = giftType.month;
}
