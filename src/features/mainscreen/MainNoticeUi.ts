/*
 * Builds one notice as a single label. The chat data's text goes through MessageParser first and
 * HtmlUtil second, and the resulting runs become the label's content.
 */
import { group, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import type { ChatData } from '../../player/chat/ChatData';
import { MessageParser } from '../../player/chat/MessageParser';

const MainNoticeUiSkin = group({}, [
  group({ id: 'tweenGroup' }, [
    label({ id: 'noticeLabel', styleName: 'bodyOnDark', fits: true, wraps: false, y: 7, height: 30 }),
  ]),
]);

/** One line of the notice strip, shrunk and cut to the strip's room. */
export class MainNoticeUi extends skinned(Group, MainNoticeUiSkin) {
  constructor(strTips: ChatData, room: number) {
    super();
    // The room comes from the strip, because the skin gives the label a height but no width to fit
    // into.
    this.noticeLabel.width = room;
    this.noticeLabel.runs = HtmlUtil.parser(MessageParser.OneMethod(strTips.showString).showString);
  }
}
