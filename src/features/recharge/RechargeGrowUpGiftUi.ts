import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { group, label } from '../../core/kit/elements';
import { singleTaps } from '../../core/utils/singleTaps';
import { ViewMgr } from '../../core/views/ViewMgr';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import { giftType, WelfareConst } from '../../player/payments/WelfareConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import type { GrowGiftConfig, WelfareGiftConfig } from '../../player/payments/welfareTables';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { type Offer, offerList } from '../../player/widgets/OfferRow';
import { OFFERS } from '../../player/widgets/OfferWindow';
import { OVER, timeLeft } from '../../player/widgets/timeLeft';

const HEAD = 40;
const SOLD = '已售完';
const FREE = '免费领取';

const RechargeGrowUpGiftSkin = group({}, [
  label({ id: 'timeLab', styleName: 'name', size: 21, align: 'center', x: OFFERS.left, y: OFFERS.top, width: OFFERS.width }),
  offerList(HEAD),
]);

/** Gifts that everybody can have once: for money on the servers of the first year, for gold on all others. */
export class RechargeGrowUpGiftUi extends skinned(ViewUiBase, RechargeGrowUpGiftSkin) {
  private readonly welfare = WelfareCtrl.getInstance().getCurlModel();
  private readonly isForGold = WelfareCtrl.getInstance().hasNewGrowGifts;
  /** The next gift takes the place of the one that was bought. */
  private readonly buy = singleTaps((gift: number) => WelfareCtrl.getInstance().send30119(gift));

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hear(WelfareCtrl.getInstance(), this.isForGold ? WelfareConst.SCMD_30118 : WelfareConst.SCMD_30116, this.updateList);
    this.updateList();
  }

  override onShow(): void {
    super.onShow();
    if (this.isForGold) WelfareCtrl.getInstance().send30118();
    else WelfareCtrl.getInstance().send30116();
  }

  /** What was bought goes to the end. */
  private updateList(): void {
    const { welfare } = this;
    if (this.isForGold) {
      const money = RoleCtrl.getInstance().getRoleInfo()?.money ?? 0;
      const isBought = ({ gift_id }: GrowGiftConfig) => (welfare.getGrowUpGiftNewDataById(gift_id) ? 1 : 0);
      const gifts = welfare.getGrowGiftList(money).sort((a, b) => isBought(a) - isBought(b) || a.id - b.id);
      this.timeLab.text = '累计充值越多，可购买的礼包越多';
      this.offerList.refresh(gifts.map((gift) => this.forGold(gift, money)));
    } else {
      const isBought = ({ gift_id }: WelfareGiftConfig) => (welfare.getGrowUpGiftDataById(gift_id) ? 1 : 0);
      const gifts = welfare
        .getGiftListByType(giftType.growUp, 1)
        .sort((a, b) => isBought(a) - isBought(b) || a.gift_id - b.gift_id);
      const left = (welfare.scmd30116Data?.end_time ?? 0) - NetMgr.getInstance().getTime();
      this.timeLab.text = timeLeft(left, left <= 0);
      this.offerList.refresh(gifts.map((gift) => this.forMoney(gift)));
    }
  }

  private forGold(gift: GrowGiftConfig, money: number): Offer {
    const { gift_id, price, original_price, present_price, purchase_time, award } = gift;
    const bought = this.welfare.getGrowUpGiftNewDataById(gift_id);
    const isOver = (bought?.buy_times ?? 0) >= purchase_time;
    return {
      title: `原价      ${original_price}`,
      hasGoldTitle: true,
      award,
      hint: price ? `累计充值<font color='#448822'>${price}</font>元（${money}/${price}）可购买` : '每位主公可领取一次',
      button: isOver ? SOLD : present_price || FREE,
      isOver,
      isDue: !present_price && !isOver,
      isDim: money < price,
      isRed: this.welfare.isGrowGiftRed(gift),
      take: () => this.whileOpen(() => this.buy(gift_id)),
    };
  }

  private forMoney({ gift_id, price, gold, purchase_time, award }: WelfareGiftConfig): Offer {
    const bought = this.welfare.getGrowUpGiftDataById(gift_id);
    const isOver = (bought?.buy_times ?? 0) >= purchase_time;
    const isFree = !price && !gold;
    return {
      title: GlobalCtrl.getInstance().getProductInfo(gift_id)?.name ?? '免费成长礼包',
      award,
      hint: `剩余：${purchase_time - (bought?.buy_times ?? 0)}`,
      button: isOver ? SOLD : this.welfare.scmd30116Data?.is_test === 1 ? price : isFree ? FREE : `${price}元`,
      isOver,
      isDue: isFree && !isOver,
      isRed: isFree && !bought,
      take: () => {
        if (gift_id) this.whileOpen(() => RechargeCtrl.getInstance().rechargeMoney(gift_id));
        else WelfareCtrl.getInstance().send30117(gift_id);
      },
    };
  }

  private whileOpen(take: () => void): void {
    if (this.welfare.growUpGiftOpenStatus) take();
    else ViewMgr.getInstance().showTips(OVER);
  }
}
