import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { SHARED_GROUND } from '../../core/kit/scenery';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { PlatformMgr } from '../../platform/PlatformMgr';
import { type chargeType, RechargeConst, tabType } from './RechargeConst';
import { RechargeModel } from './RechargeModel';

/** The operators' word that books a purchase as if it were paid. */
const SIMULATED_PAYMENT = 'iccnih';

/** The one way to pay, for every feature; and what thanks for it. */
export class RechargeCtrl extends CtrlBase<RechargeModel> {
  protected override m_curModel = new RechargeModel();
  /** Gold that comes with the first purchase, by product. */
  private readonly m_rechargeGifts = new Map<number, number>();
  private openGifts: readonly number[] = [];

  override registerNetListener(): void {
    this.onMessage(12406, this.recvRechargeGiftStatus);
    this.onMessage(12301, (state) => this.m_curModel.scmd12301Handler(state));
    this.onReply(12302, () => this.send12301());
    this.m_curModel.followRole();
  }

  override reqDataBeforeEnter(): void {
    this.reqRechargeGiftStatus();
    this.send12301();
  }

  override clearCtrlState(): void {
    this.m_rechargeGifts.clear();
    this.openGifts = [];
    this.m_curModel.clear();
  }

  // ---- Windows

  showRechargeView(tab = tabType.charge): void {
    this.m_curModel.m_cur_select_index = tab;
    ViewMgr.getInstance().showView(ViewConst.rechargeHallUi, ['recharge.json', 'recharge2.json', SHARED_GROUND], () =>
      this.sendEvent(RechargeConst.SELECT_TAB, tab),
    );
  }

  showDailyRechargeView(): void {
    ViewMgr.getInstance().showView(ViewConst.dailyRechargeUi, ['firstCharge.json']);
  }

  closeDailyRechargeView(): void {
    ViewMgr.getInstance().closeView(ViewConst.dailyRechargeUi);
  }

  showRechargeSuperView(): void {
    ViewMgr.getInstance().showView(ViewConst.rechargeSuperUi, ['firstCharge.json']);
  }

  closeRechargeSuperView(): void {
    ViewMgr.getInstance().closeView(ViewConst.rechargeSuperUi);
  }

  // ---- Paying

  /** Gives nothing by itself: the server tells what the payment has brought. */
  rechargeMoney(productId: number): void {
    if (PlatformMgr.getInstance().isOutside) PlatformMgr.getInstance().pay(productId);
    else NetMgr.getInstance().sendOnce(NProtoNum.S10110, { cmd: `${SIMULATED_PAYMENT} ${productId}` });
  }

  reqRechargeGiftStatus(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S12406, {});
  }

  private recvRechargeGiftStatus({ reward_list }: Received<12406>): void {
    this.openGifts = reward_list.map(({ id }) => id);
    for (const id of this.openGifts) this.m_rechargeGifts.set(id, GlobalCtrl.getInstance().getProductGiftMoney(id));
    this.updateRechargeGift();
  }

  updateRechargeGift(): void {
    this.sendEvent(RechargeConst.UPDATE_RECHARGE_STATUS, this.m_rechargeGifts);
  }

  /** The next purchase of this product is its first. The gifts of all others are still known, but nobody gets them again. */
  isGiftOpen(productId: number): boolean {
    return this.openGifts.includes(productId);
  }

  // ---- What thanks for payments

  send12301(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S12301, {});
  }

  send12302(type: chargeType, reward_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S12302, { type, reward_id });
  }
}
