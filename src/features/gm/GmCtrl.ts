import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { HangupCtrl } from '../idle/HangupCtrl';

/** Takes operator commands to the server, which decides who may give them. */
export class GmCtrl extends CtrlBase {
  showGmView(): void {
    ViewMgr.getInstance().showView(ViewConst.gmUi);
  }

  /** Two commands are the client's own: "mt" and what the model test shows, "yx" and the hero that steps forward. */
  send10110Msg(cmd: string): void {
    if (cmd.length > 2 && cmd.startsWith('mt')) {
      HangupCtrl.getInstance().showModelTest(cmd.slice(3));
    } else if (cmd.length > 2 && cmd.startsWith('yx')) {
      HeroCtrl.getInstance().showPreviewList([parseInt(cmd.slice(3), 10)]);
    } else NetMgr.getInstance().sendMsg(NProtoNum.S10110, { cmd });
  }
}
