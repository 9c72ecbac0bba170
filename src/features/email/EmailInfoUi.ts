import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { EmailConst } from './EmailConst';
import { EmailCtrl } from './EmailCtrl';
import { canEmpty, goodsIn, hasGoods } from './EmailModel';

const TEXT = 560;
const INDENT = ' '.repeat(6);
/** The text ends above what lies in the letter. */
const FOOT = { goods: 330, plain: 190 };

const EmailInfoUiSkin = group({}, [
  group({ id: 'group', width: 660, height: 860, horizontalCenter: 0, verticalCenter: 0, centred: true }, [
    ...dialogFrame('信件'),
    label({
      id: 'titleLabel',
      styleName: 'heading',
      align: 'center',
      wraps: false,
      fits: true,
      horizontalCenter: 0,
      y: 100,
      width: TEXT,
      height: 40,
    }),
    image({ source: 'line_paper', left: 50, right: 50, y: 146 }),
    scroller({ id: 'contentScroll', horizontalCenter: 0, width: TEXT, top: 164, bottom: FOOT.plain }, [
      label({ id: 'contentLabel', width: TEXT, lineSpacing: 12 }),
    ]),
    group({ id: 'signGroup', left: 50, right: 50, height: 56 }, [
      label({ id: 'personNameLabel', styleName: 'name', align: 'right', wraps: false, right: 0, y: 0 }),
      label({ id: 'timeLabel', styleName: 'bodySmall', align: 'right', right: 0, y: 32 }),
      label({ id: 'timeLabel2', styleName: 'bodySmall', x: 0, y: 32 }),
    ]),
    scroller({ id: 'content0', left: 44, right: 44, bottom: 118, height: 122, horizontal: true, vertical: false }, [
      rewardStrip({ id: 'emailList0', layout: row({ gap: 12, padding: 2 }) }),
    ]),
    goldButton({ id: 'lingquBtn', label: '领取', horizontalCenter: 0, bottom: 30 }),
    jadeButton({ id: 'delBtn', label: '删除', horizontalCenter: 0, bottom: 30 }),
  ]),
]);

/** One letter, with what lies in it. */
export class EmailInfoUi extends skinned(dialog(EmailCtrl), EmailInfoUiSkin) {
  private get mail() {
    const model = EmailCtrl.getInstance().getCurlModel();
    return model.getEmailInfoById(model.selectEmailId);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const mails = EmailCtrl.getInstance();
    this.addClick(this.lingquBtn, () => this.mail && mails.send16004Msg(this.mail.id));
    this.addClick(this.delBtn, () => {
      if (this.mail) mails.send16001Msg([this.mail.id]);
      this.onHide();
    });
    for (const event of [EmailConst.SCMD_16000_HANDLER, EmailConst.SCMD_16005_HANDLER]) {
      this.addDataEventListener(event, this.updateData, this);
    }
    this.updateData();
  }

  private updateData(): void {
    const { mail } = this;
    if (!mail) return;
    const { id, subject, content, send_time, from_name, status, attach_status } = mail;
    this.titleLabel.text = subject;
    this.contentLabel.runs = HtmlUtil.parser(INDENT + content.replace(/\n(?=\S)/g, `\n${INDENT}`));
    this.timeLabel.text = CommonUtils.timeLayout(send_time);
    const left = EmailConst.LASTS - (NetMgr.getInstance().getTime() - send_time);
    this.timeLabel2.text = `有效期：${CommonUtils.getTimeFormat2(left)}`;
    this.personNameLabel.text = from_name;
    const foot = hasGoods(mail) ? FOOT.goods : FOOT.plain;
    this.contentScroll.bottom = foot;
    this.signGroup.bottom = foot - 74;
    this.content0.visible = hasGoods(mail);
    this.emailList0.show(goodsIn(mail));
    for (const slot of this.emailList0.slots) slot.setGetStatus(attach_status > 0);
    this.lingquBtn.visible = canEmpty(mail);
    this.delBtn.visible = !canEmpty(mail);
    if (!status) EmailCtrl.getInstance().send16002Msg([id]);
  }
}
