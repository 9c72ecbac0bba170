import { CtrlBase } from '../../core/CtrlBase';
import { MainCtrl } from '../../player/main/MainCtrl';
import type { Received } from '../../net/received';
import { ChatChannel, ChatShowType, NoticeType } from '../../player/chat/MsgEumn';

/** Hears what the server says to everybody. */
export class ChatCtrl extends CtrlBase {
  private static gChatCtrl: ChatCtrl | undefined;

  static getInstance(): ChatCtrl {
    return (this.gChatCtrl ??= new ChatCtrl());
  }

  override registerNetListener(): void {
    this.onMessage(10410, this.scmd10410Handler);
  }

  private scmd10410Handler(data: Received<10410>): void {
    if (!data || (data.type !== NoticeType.RollNotice && data.type !== NoticeType.ChuanwenII)) return;
    MainCtrl.getInstance()
      .getCurlModel()
      .showNotice({
        channel: ChatChannel.System,
        prefix: ChatChannel.System,
        showType: ChatShowType.System,
        showString: data.msg,
      });
  }
}
