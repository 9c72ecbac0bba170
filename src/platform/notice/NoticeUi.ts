/*
 * Shows the text of one kind of notice on a scrolling page, under a picture and above a button
 * that closes the view. `noticePage` makes a class bound to its kind; a page reads its text from
 * `LoginCtrl` once its children exist and again at each update event.
 */
import { goldButton, group, label, remoteIcon, scroller } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ViewUiBase, type ViewClass } from '../../core/views/ViewUiBase';
import { skinned } from '../../engine/ui/skin';
import { type ENoticeType, LoginConst } from '../LoginConst';
import { LoginCtrl } from '../LoginCtrl';

const NoticeUiSkin = group({}, [
  group({ horizontalCenter: 0, verticalCenter: 0, width: 720, height: 860 }, [
    scroller({ id: 'scroller', x: 48, y: 176, width: 624, height: 548 }, [
      group({ width: 624 }, [
        remoteIcon({ icon: 'notice/welcome.png', width: 624, height: 200 }),
        label({ id: 'contentLabel', y: 220, width: 624, lineSpacing: 12 }),
      ]),
    ]),
    goldButton({ id: 'confirmBtn', label: '知道了', horizontalCenter: 0, bottom: 36 }),
  ]),
]);

/** One notice. */
abstract class NoticeUi extends skinned(ViewUiBase, NoticeUiSkin) {
  protected abstract readonly noticeType: ENoticeType;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.confirmBtn, () => LoginCtrl.getInstance().closeNoticeView());
    this.addDataEventListener(LoginConst.UPDATE_NOTICE_VIEW_EVT, this.showContent, this);
    // An answer that came before this page existed raises no new event, so the text is also read
    // once here.
    this.showContent();
  }

  private showContent(): void {
    this.contentLabel.runs = HtmlUtil.parser(LoginCtrl.getInstance().getNoticeContent(this.noticeType) ?? '');
  }
}

/** The page for one kind of notice. */
export const noticePage = (type: ENoticeType): ViewClass =>
  class extends NoticeUi {
    /**
     * A field gets its value after the base constructors have returned, so `childrenCreated` must
     * not run inside them.
     */
    protected override readonly noticeType = type;
  };
