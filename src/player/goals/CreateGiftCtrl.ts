import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { CreateGiftModel } from './CreateGiftModel';

/** Gifts for time online. */
export class CreateGiftCtrl extends CtrlBase<CreateGiftModel> {
  protected override m_curModel = new CreateGiftModel();

  override registerNetListener(): void {
    this.onMessage(30110, (state) => this.m_curModel.scmd30110Handler(state));
    this.onReply(30111, (reply) => this.m_curModel.scmd30111Handler(reply));
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
  }

  override reqDataBeforeEnter(): void {
    this.send30110();
  }

  override finishAutoConnect(): void {
    this.send30110();
  }

  openCreateGiftUi(): void {
    ViewMgr.getInstance().showView(ViewConst.createGiftUi);
    this.send30110();
  }

  send30110(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S30110, {});
  }

  /** Claims a gift that is due. */
  send30111(giftId: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30111, { ol_gift_id: giftId });
  }
}
