import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label, list, scroller } from '../../core/kit/elements';
import { OFFICE_COLOURS } from '../../core/kit/textStyles';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { dialog } from '../../core/views/DialogUi';
import { escapeMarkup } from '../../engine/text/markup';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { GuildBossConst, type GuildBossLogDay, type GuildBossLogEntry } from './GuildBossConst';
import { GuildBossCtrl } from './GuildBossCtrl';

const WIDTH = 590;
const LINES = 46;

const coloured = (colour: string, text: string | number): string => `<font color='${colour}'>${text}</font>`;

/** Who has taken points from whom. */
const TEXTS: Readonly<Record<number, (name: string, score: number) => string>> = {
  1: (name, score) => `您抢夺${name}成功，并获得${coloured('#448822', score)}积分.`,
  2: (name) => `您抢夺${name}失败.`,
  3: (name, score) => `您被${name}成功抢夺，损失${coloured('#ce4848', score)}积分.`,
  4: (name) => `${name}抢夺您失败.`,
};

export function logText({ log_type, name, vip, score, time }: GuildBossLogEntry): string {
  const words = TEXTS[log_type]?.(coloured(OFFICE_COLOURS[vip] ?? OFFICE_COLOURS[0], escapeMarkup(name)), score.dataNum);
  return words ? `[${CommonUtils.timeLayout(time, true, false)}]${words}` : '';
}

const GuildRecordDaySkin = group({ width: WIDTH, height: LINES }, [
  label({ id: 'timeLabel', styleName: 'name', colour: '#b32a1e' }),
  image({ source: 'line_paper', left: 0, right: 0, y: 34 }),
  label({ id: 'txtLabel', styleName: 'body', size: 20, lineSpacing: 10, y: LINES, width: WIDTH }),
]);

/** A day, and all that was taken in it. */
export class GuildRecordContainerItemRenderer extends skinned(ItemRenderer<GuildBossLogDay>, GuildRecordDaySkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { month, day, day_log_list } = this.data;
    this.timeLabel.text = `${month}月${day}日`;
    this.txtLabel.runs = HtmlUtil.parser(day_log_list.map(logText).filter(Boolean).join('\n'));
    this.height = LINES + this.txtLabel.height;
  }
}

const GuildRecordSkin = group({}, [
  group({ id: 'group', width: 660, height: 880, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('抢夺记录'),
    scroller({ id: 'itemScroll', horizontalCenter: 0, width: WIDTH, top: 104, bottom: 36 }, [
      list({ id: 'itemList', itemRenderer: GuildRecordContainerItemRenderer, layout: { unequal: true, gap: 26 } }),
    ]),
    emptyHint({ id: 'hint', text: '近七天没有抢夺记录', horizontalCenter: 0, y: 280 }),
  ]),
]);

/** From whom the player has taken points, and who has taken his: day by day. */
export class GuildRecordUi extends skinned(dialog(GuildBossCtrl), GuildRecordSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GuildBossConst.SET_RECORD_TXT_UI_DATA, this.show, this);
  }

  override onShow(): void {
    super.onShow();
    GuildBossCtrl.getInstance().send31213();
  }

  private show(days: readonly GuildBossLogDay[]): void {
    this.itemList.show(days);
    this.hint.showWhen(!days.length);
  }
}
