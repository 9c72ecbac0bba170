import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { SevenLoginModel } from './SevenLoginModel';

/** A package for each of a player's first seven days of login. */
export class SevenLoginCtrl extends CtrlBase<SevenLoginModel> {
  protected override m_curModel = new SevenLoginModel();

  override registerNetListener(): void {
    this.onMessage(30801, (state) => this.m_curModel.scmd30801Handler(state));
    this.onReply(30802, (reply) => this.m_curModel.scmd30802Handler(reply));
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
  }

  override reqDataBeforeEnter(): void {
    this.send30801();
  }

  openSevenLoginUi(): void {
    ViewMgr.getInstance().showView(ViewConst.sevenLoginUi, ['sevenLogin.json', 'sevenLogin/qt_bg_datu.jpg']);
    this.send30801();
  }

  send30801(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S30801, {});
  }

  send30802(day: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30802, { day });
  }
}
