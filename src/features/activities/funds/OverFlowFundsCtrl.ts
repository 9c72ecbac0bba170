import { CtrlBase } from '../../../core/CtrlBase';
import { SHARED_GROUND } from '../../../core/kit/scenery';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import type { Received } from '../../../net/received';
import { EActivityId } from '../../../player/main/NCityConst';
import { CityCtrl } from '../../mainscreen/city/CityCtrl';
import { OverFlowFundsConst } from './OverFlowFundsConst';
import { OverFlowFundsModel } from './OverFlowFundsModel';

/** The picture of each fund, and how it goes on below on tall phones. */
export const FUND_GROUNDS = [128, 328].map(
  (price) => [`overFlowFunds/czj_bg_${price}.jpg`, `overFlowFunds/czj_bg_${price}_xia.jpg`] as const,
);

/** Two funds that pay a reward for each of thirty days. */
export class OverFlowFundsCtrl extends CtrlBase<OverFlowFundsModel> {
  protected override m_curModel = new OverFlowFundsModel();

  override registerNetListener(): void {
    this.onMessage(12303, this.on12303);
    this.onReply(12304, (data) => this.m_curModel.scmd12304Handler(data));
  }

  override reqDataBeforeEnter(): void {
    this.send12303();
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
  }

  /** The town shows them to who has one, and to all others while they are sold. */
  private on12303(state: Received<12303>): void {
    const { fund_list, buy_start_time, buy_end_time } = state;
    const city = CityCtrl.getInstance();
    const now = NetMgr.getInstance().getTime();
    if (fund_list.length) {
      city.addAcivityBtn(EActivityId.premiumFund);
      // The countdown of the sale is over for him.
      city.setActivyBtnDesc(EActivityId.premiumFund, '');
    } else if (buy_start_time < now && now < buy_end_time) {
      city.addAcivityBtn(EActivityId.premiumFund);
      city.setAcivityBtnTime(EActivityId.premiumFund, buy_end_time);
    } else city.delAcivityBtn(EActivityId.premiumFund);
    this.m_curModel.scmd12303Handler(state);
  }

  openFlowFundsMainView(): void {
    ViewMgr.getInstance().showView(ViewConst.overFlowFundsUi, [
      'overFlowFunds.json',
      'welfare3.json',
      SHARED_GROUND,
      ...FUND_GROUNDS.flat(),
    ]);
  }

  openOverFlowFundsAwardView(fundId: number): void {
    this.openWith(ViewConst.overFlowFundsAwardUi, OverFlowFundsConst.INIT_AWARD_INFO_EVT, fundId);
  }

  send12303(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S12303, {});
  }

  /** Claims a day. */
  send12304(reward_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S12304, { reward_id });
  }
}
