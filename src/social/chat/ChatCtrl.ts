/*
 * Passes certain server announcements on to the main model, which shows them as system notices.
 * The single instance is made on first use; it hears nothing until `registerNetListener` has run.
 */
import { CtrlBase } from '../../core/CtrlBase';
import { MainCtrl } from '../../player/main/MainCtrl';
import type { NetEvent } from '../../net/NetEvent';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { ChatChannel, ChatShowType, NoticeType } from '../../player/chat/MsgEumn';

/** Hears what the server says to everybody. */
export class ChatCtrl extends CtrlBase {
  private static gChatCtrl: ChatCtrl | undefined;

  static getInstance(): ChatCtrl {
    return (this.gChatCtrl ??= new ChatCtrl());
  }

  override registerNetListener(): void {
    NetMgr.getInstance().addNetEventListener(NProtoNum.R10410, this.scmd10410Handler, this);
  }

  private scmd10410Handler({ netData }: NetEvent<10410>): void {
    // Messages without data and those of other types are dropped; just the two types named here
    // get through.
    if (!netData || (netData.type !== NoticeType.RollNotice && netData.type !== NoticeType.ChuanwenII)) return;
    // Channel and prefix are both the system's, whichever of the two types arrived.
    MainCtrl.getInstance()
      .getCurlModel()
      .showNotice({
        channel: ChatChannel.System,
        prefix: ChatChannel.System,
        showType: ChatShowType.System,
        showString: netData.msg,
      });
  }
}
