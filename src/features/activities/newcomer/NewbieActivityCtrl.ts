import { CtrlBase } from '../../../core/CtrlBase';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import { NewbieActivityModel } from './NewbieActivityModel';

/** Three tasks for a new player's first days. */
export class NewbieActivityCtrl extends CtrlBase<NewbieActivityModel> {
  protected override m_curModel = new NewbieActivityModel();

  override registerNetListener(): void {
    const model = this.m_curModel;
    this.onMessage(31101, (data) => model.scmd31101Handler(data));
    this.onMessage(31102, (data) => model.scmd31102Handler(data));
    this.onMessage(31103, (data) => model.scmd31103Handler(data));
    this.onReply(31104, (data) => model.scmd31104Handler(data));
    this.onReply(31105, () => model.scmd31105Handler());
  }

  override reqDataBeforeEnter(): void {
    this.send31101();
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
  }

  openNewbieActivityView(): void {
    ViewMgr.getInstance().showView(ViewConst.newbieActivityUi, ['newbieActivity.json']);
  }

  send31101(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31101, {});
  }

  /** Claims a task. */
  send31104(id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S31104, { id });
  }

  /** Claims what waits for who has done them all. */
  send31105(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S31105, {});
  }
}
