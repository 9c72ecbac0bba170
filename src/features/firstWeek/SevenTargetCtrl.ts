import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { EActivityId } from '../../player/main/NCityConst';
import { CityCtrl } from '../mainscreen/city/CityCtrl';
import { SevenTargetModel } from './SevenTargetModel';

export const TARGET_GROUNDS = ['', '_shang', '_xia'].map((part) => `sevenTarget/qr_bg_bj1${part}.jpg`) as [
  string,
  string,
  string,
];

/** Goals, bargains and boxes of a player's first week. */
export class SevenTargetCtrl extends CtrlBase<SevenTargetModel> {
  protected override m_curModel = new SevenTargetModel();

  override registerNetListener(): void {
    const model = this.m_curModel;
    this.onMessage(30901, this.scmd30901Handler);
    this.onMessage(30902, (data) => model.scmd30902Handler(data));
    this.onMessage(30903, (data) => model.scmd30903Handler(data));
    this.onReply(30904, (data) => model.scmd30904Handler(data));
    this.onReply(30905, (data) => model.scmd30905Handler(data));
    this.onReply(30906, (data) => model.scmd30906Handler(data));
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
  }

  override reqDataBeforeEnter(): void {
    this.send30901();
  }

  /** Once the week is over its icon leaves; an open window stays as it was. */
  private scmd30901Handler(state: Received<30901>): void {
    const city = CityCtrl.getInstance();
    if (state.end_time <= NetMgr.getInstance().getTime()) {
      city.delAcivityBtn(EActivityId.sevenDayTarget);
      return;
    }
    city.addAcivityBtn(EActivityId.sevenDayTarget);
    city.setAcivityBtnTime(EActivityId.sevenDayTarget, state.end_time);
    this.m_curModel.scmd30901Handler(state);
  }

  openSevenTargetUi(): void {
    ViewMgr.getInstance().showView(ViewConst.sevenTargetUi, ['sevenTarget.json', 'welfare.json', ...TARGET_GROUNDS]);
    this.send30901();
  }

  send30901(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S30901, {});
  }

  /** Claims a goal's reward. */
  send30904(taskId: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30904, { task_id: taskId });
  }

  /** Opens a box. */
  send30905(boxId: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30905, { treasure_id: boxId });
  }

  /** Buys a bargain. */
  send30906(giftId: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30906, { gift_id: giftId });
  }
}
