import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, jadeButton, label, list, redDot, scroller } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { EmailConst } from './EmailConst';
import { EmailCtrl } from './EmailCtrl';
import { EmailListItemRenderer } from './EmailListItemRenderer';

const EmailUiSkin = group({}, [
  group({ id: 'group', width: 708, top: 150, bottom: 150, horizontalCenter: 0, centred: true }, [
    ...dialogFrame('邮件'),
    label({ id: 'numLabel', x: 36, y: 92 }),
    label({ styleName: 'bodySmall', text: '邮件保留15天', right: 36, y: 94 }),
    scroller({ id: 'content', left: 30, right: 30, top: 130, bottom: 120 }, [
      list({ id: 'emailList', itemRenderer: EmailListItemRenderer, layout: { gap: 6 } }),
    ]),
    emptyHint({ id: 'tishiGroup', horizontalCenter: 0, verticalCenter: 0 }),
    jadeButton({ id: 'deleteBtn', label: '删除已读', width: 220, horizontalCenter: -150, bottom: 32 }),
    goldButton({ id: 'getBtn', label: '一键领取', width: 220, horizontalCenter: 150, bottom: 32 }),
    redDot({ id: 'red', horizontalCenter: 252, bottom: 82 }),
  ]),
]);

/** The mailbox. */
export class EmailUi extends skinned(dialog(EmailCtrl), EmailUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    const mails = EmailCtrl.getInstance();
    const { SCMD_16000_HANDLER, SCMD_16003_HANDLER, SCMD_16005_HANDLER, SCMD_16006_HANDLER } = EmailConst;
    for (const change of [SCMD_16000_HANDLER, SCMD_16003_HANDLER, SCMD_16005_HANDLER, SCMD_16006_HANDLER]) {
      this.addDataEventListener(change, this.updateList, this);
    }
    this.tishiGroup.text = '主公，信箱里空空如也~';
    this.deleteBtn.refusedWhen = () => !mails.getCurlModel().done.length;
    this.getBtn.refusedWhen = () => !mails.getCurlModel().getEmailNoGetList().length;
    this.addClick(this.deleteBtn, () => mails.send16001Msg(mails.getCurlModel().done.map(({ id }) => id)));
    this.addClick(this.getBtn, () => mails.send16007Msg());
  }

  override onShow(): void {
    super.onShow();
    EmailCtrl.getInstance().send16000Msg();
    this.updateList();
  }

  private updateList(): void {
    const model = EmailCtrl.getInstance().getCurlModel();
    this.numLabel.runs = HtmlUtil.parser(`未读邮件：<font color='#448822'>${model.getEmailNoReadList().length}</font>`);
    this.red.visible = model.getEmailNoGetList().length > 0;
    this.tishiGroup.showWhen(!model.mails.length);
    this.emailList.refresh(model.mails);
  }
}
