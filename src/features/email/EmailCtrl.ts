import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { EActType, NCityConst } from '../../player/main/NCityConst';
import { EmailModel } from './EmailModel';

const CLAIMED = 1;

const idsOf = (ids: readonly int64[]) => ({ ids: ids.map((id) => ({ id })) });

/** Fetches the player's letters, and has them read, emptied and deleted. */
export class EmailCtrl extends CtrlBase<EmailModel> {
  protected override m_curModel = new EmailModel();

  override registerNetListener(): void {
    const model = this.m_curModel;
    const hear =
      <Change>(change: (data: Change) => void) =>
      (data: Change) => {
        change.call(model, data);
        RedCtrl.getInstance().setRed(NCityConst.CITY_SYSTEM_RED_ACT_BTN_ + EActType.email, model.getRedStatus());
      };
    this.onMessage(16000, hear(model.scmd16000Handler));
    this.onMessage(16003, hear(model.scmd16003Handler));
    this.onMessage(16005, hear(model.scmd16005Handler));
    this.onMessage(16006, hear(model.scmd16006Handler));
    this.onMessage(16007, this.scmd16007Handler);
    this.onMessage(16099, ({ code }) => GlobalCtrl.getInstance().showErrorMsg(code));
  }

  override reqDataBeforeEnter(): void {
    this.send16000Msg();
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
  }

  openEmailView(): void {
    ViewMgr.getInstance().showView(ViewConst.emailUi, ['email.json']);
  }

  openEmailInfoView(): void {
    ViewMgr.getInstance().showView(ViewConst.emailInfoUi);
  }

  send16000Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S16000, {});
  }

  /** Deletes letters. */
  send16001Msg(ids: readonly int64[]): void {
    if (ids.length) NetMgr.getInstance().sendOnce(NProtoNum.S16001, idsOf(ids));
  }

  /** They have been read. */
  send16002Msg(ids: readonly int64[]): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S16002, idsOf(ids));
  }

  /** Takes what lies in a letter. */
  send16004Msg(id: int64): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S16004, { id });
  }

  /** Takes what lies in all of them. */
  send16007Msg(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S16007, {});
  }

  private scmd16007Handler({ error_code }: Received<16007>): void {
    if (error_code === CLAIMED) this.send16000Msg();
    else GlobalCtrl.getInstance().showErrorMsg(error_code);
  }
}
