import { group, image, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { LinkEvent } from '../../engine/ui/Label';
import { skinned } from '../../engine/ui/skin';
import { MessageParser } from '../../player/chat/MessageParser';
import { ChatChannel } from '../../player/chat/MsgEumn';
import { ROW_WIDTH } from './ChatConst';
import { followLink } from './chatLinks';
import type { ChatRow } from './chatLines';

/** Above and below the text. */
const MARGIN = 12;

const ChatSystemItemSkin = group({ width: ROW_WIDTH }, [
  image({ id: 'messageBgImg', source: 'chat_notice', left: 0, right: 0, y: 4 }),
  image({ id: 'specialChannelImg', x: 14, y: 14 }),
  label({ id: 'contentLabel', styleName: 'bodyOnDark', size: 20, x: 84, y: 4 + MARGIN, width: ROW_WIDTH - 104 }),
]);

/** What the server says. */
export class ChatSystemItemRenderer extends skinned(ItemRenderer<ChatRow>, ChatSystemItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.contentLabel.addEventListener(LinkEvent.TYPE, ({ text }: LinkEvent) =>
      followLink(text, this.data?.line.channel === ChatChannel.System),
    );
  }

  protected override dataChanged(): void {
    const { line } = this.data ?? {};
    if (!line) return;
    this.specialChannelImg.source = line.prefix === ChatChannel.Guild ? 'lt_bg_juntuan' : 'lt_bg_xitong';
    this.contentLabel.runs = HtmlUtil.parser(MessageParser.OneMethod(line.msgData.sourceString).showString);
    this.messageBgImg.height = this.contentLabel.height + MARGIN * 2;
    this.height = this.messageBgImg.height + 12;
  }
}
