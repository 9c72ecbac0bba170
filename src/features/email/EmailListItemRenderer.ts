import { group, image, label } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { Touch } from '../../engine/events/TouchEvent';
import type { TextRun } from '../../engine/text/markup';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { EmailCtrl } from './EmailCtrl';
import { goodsIn, type MailEntry } from './EmailModel';

/** Of its goods a letter shows so many. */
const MOST_GOODS = 3;
const TEXT = { short: 250, whole: 480 };
const CELLS = { width: 362, scale: 0.66 };
/** Letters of its first line that fit there. */
const LETTER = 21;

const EmailItemSkin = group({ width: 648, height: 122 }, [
  group({ id: 'itemGroup', width: 648, height: 122, centred: true, touchEnabled: true }, [
    image({ id: 'ground', source: 'row_paper', left: 0, right: 0, top: 0, bottom: 4 }),
    image({ id: 'statusCloseImg', source: 'yj_icon_weidu', x: 22, y: 18 }),
    image({ id: 'statusOpenImg', source: 'yj_icon_yidu', x: 22, y: 18 }),
    label({ id: 'titleLabel', styleName: 'name', wraps: false, fits: true, x: 126, y: 16, height: 32 }),
    label({ id: 'contentLabel', styleName: 'bodySmall', wraps: false, x: 126, y: 52 }),
    label({ id: 'timeLabel', styleName: 'newfontStyle17', size: 18, x: 126, y: 82 }),
  ]),
  rewardStrip({
    id: 'goodsGroup',
    x: 628 - CELLS.width * CELLS.scale,
    y: 22,
    width: CELLS.width,
    scale: CELLS.scale,
    layout: row({ gap: 10, justify: 'end' }),
  }),
]);

/** So many letters of a text in their colours, on one line. */
function beginningOf(content: string, letters: number): TextRun[] {
  let room = letters;
  const shown = HtmlUtil.parser(content.replaceAll('\n', ' ')).map(({ text, colour }) => {
    const beginning = text.slice(0, Math.max(room, 0));
    room -= text.length;
    return { text: beginning, ...(colour && { colour }) };
  });
  return room < 0 ? [...shown, { text: '…' }] : shown;
}

/** A letter in the mailbox: sealed or open, with what lies in it. */
export class EmailListItemRenderer extends skinned(ItemRenderer<MailEntry>, EmailItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    CommonUtils.regUiClickEffect(this.itemGroup, CommonUtils.scaleValue);
    this.itemGroup.addEventListener(Touch.tap, this.read, this);
  }

  protected override dataChanged(): void {
    const { data: mail } = this;
    if (!mail?.id) return;
    const goods = goodsIn(mail).slice(0, MOST_GOODS);
    const width = goods.length ? TEXT.short : TEXT.whole;
    this.titleLabel.width = width;
    this.titleLabel.text = mail.subject;
    this.contentLabel.runs = beginningOf(mail.content, Math.floor(width / LETTER));
    this.timeLabel.text = CommonUtils.timeLayout(mail.send_time, false);
    this.statusCloseImg.visible = !mail.status;
    this.statusOpenImg.visible = mail.status > 0;
    this.goodsGroup.show(goods);
    for (const slot of this.goodsGroup.slots.slice(0, goods.length)) slot.setGetStatus(mail.attach_status > 0);
  }

  private read(): void {
    if (!this.data) return;
    EmailCtrl.getInstance().getCurlModel().selectEmailId = this.data.id;
    EmailCtrl.getInstance().openEmailInfoView();
  }
}
