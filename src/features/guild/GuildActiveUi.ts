import { AttrNameConst } from '../../common/global/AttrNameConst';
import type { AttrMap } from '../../common/tables/playerTables';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, label, list, progressBar, remoteIcon, redDot, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { dialog } from '../../core/views/DialogUi';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import type { Received } from '../../net/received';
import { rewardsIn } from '../../player/items/RewardVo';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { tabType } from '../shops/ShopConst';
import { ShopCtrl } from '../shops/ShopCtrl';
import type { GuildActiveEventEntry } from './GuildActivity';
import { GuildConst, GuildRed } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';

const toDungeon = () => GuildCtrl.getInstance().dungeon.openGuildDungeonUi();
const toFete = () => GuildCtrl.getInstance().showGuildFeteUi();
/** Where each kind of deed is done; the others are done in the guild's dungeon. */
const WAYS: Readonly<Partial<Record<number, () => void>>> = {
  2: () => GuildCtrl.getInstance().openGuildSkillUi(),
  4: () => ShopCtrl.getInstance().openShopUi(tabType.Guild),
  5: toFete,
  6: toFete,
  7: toFete,
};

const green = (text: number) => `<font color=#1aa34e>${text}</font>`;
const brown = (text: string | number) => `<font color='#814d31'>${text}</font>`;

const CELL = { width: 306, height: 122 };

const GuildActiveItemSkin = group(CELL, [
  group({ id: 'contentGroup', ...CELL, centred: true, touchEnabled: true }, [
    image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 4 }),
    remoteIcon({ id: 'iconImg', x: 22, y: 14, width: 88, height: 88 }),
    label({ id: 'descLab', styleName: 'name', size: 21, wraps: false, fits: true, x: 118, y: 16, width: 176, height: 28 }),
    label({ id: 'numLab', size: 18, wraps: false, x: 118, y: 52 }),
    label({ id: 'rewardLab', size: 18, wraps: false, x: 118, y: 80 }),
    image({ id: 'completeImg', source: 'stamp_done', x: 14, y: 30, width: 104, height: 70 }),
  ]),
]);

/** A kind of deed; a tap leads to where it is done. */
export class GuildActiveItemUi extends skinned(ItemRenderer<GuildActiveEventEntry>, GuildActiveItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    CommonUtils.regUiClickEffect(this.contentGroup, CommonUtils.scaleValue);
    this.contentGroup.addEventListener(Touch.tap, () => {
      if (!this.data) return;
      (WAYS[this.data.type] ?? toDungeon)();
      ViewMgr.getInstance().closeView(ViewConst.guildActiveUi);
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, desc, count, limit, value } = this.data;
    this.iconImg.icon = `guildActive/${type}.png`;
    this.descLab.text = desc;
    this.numLab.runs = HtmlUtil.parser(`次数限制：${brown(`${count}/${limit}`)}`);
    this.rewardLab.runs = HtmlUtil.parser(`单次活跃：${brown(value)}`);
    const isDone = count === limit;
    this.completeImg.visible = isDone;
    CommonUtils.setComponentGray(this.contentGroup, !isDone);
  }
}

const AttrSkin = group({ width: 270, height: 44 }, [
  image({ id: 'iconImg', y: 4, width: 36, height: 36 }),
  label({ id: 'attrNameLabel', x: 44, y: 9 }),
  label({ id: 'attrNextLab', styleName: 'newfontStyle45', x: 176, y: 10 }),
]);

/** An attribute that all heroes gain, and how much the next level adds. */
class ActivityAttr extends skinned(Group, AttrSkin) {
  show(key: number, value: number, next: number | undefined): void {
    this.iconImg.source = AttrNameConst.GETATTRTYPEICONIMG(key);
    this.attrNameLabel.text = `${AttrNameConst.GETATTRNAME(key)}：${value}`;
    this.attrNextLab.text = next === undefined ? '' : `+${next - value}`;
  }
}

const activityAttr = element(ActivityAttr);
const valueIn = (attr: AttrMap | undefined, key: number) => (attr ? Number(attr[key] ?? 0) : undefined);

const WIDTH = 680;

const GuildActiveSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: 970, horizontalCenter: 0, verticalCenter: -20 }, [
    ...dialogFrame('军团活跃'),
    image({ source: 'panel_inset', x: 30, y: 92, width: WIDTH - 60, height: 324 }),
    label({ id: 'levLab', styleName: 'name', x: 54, y: 108 }),
    label({ id: 'todayLab', size: 20, x: 54, y: 188 }),
    label({ id: 'toweekLab', size: 20, x: 340, y: 188 }),
    progressBar({ id: 'memberProgress', x: 54, y: 146, width: 572, height: 30, fill: 'bar_gold' }),
    activityAttr({ id: 'attrGroup0', x: 54, y: 222 }),
    activityAttr({ id: 'attrGroup1', x: 340, y: 222 }),
    image({ source: 'line_paper', x: 54, y: 270, width: 572 }),
    rewardStrip({ id: 'rewards', x: 54, y: 288, layout: row({ gap: 12 }) }),
    label({ id: 'preLab', size: 20, align: 'center', verticalAlign: 'bottom', x: 426, y: 266, width: 200, height: 48 }),
    label({ id: 'getTishiLab', styleName: 'bodySmall', align: 'center', x: 406, y: 386, width: 240 }),
    goldButton({ id: 'getBtn', label: '领取', x: 426, y: 318 }),
    redDot({ id: 'redImg', follows: GuildRed.activity, x: 606, y: 314 }),
    scroller({ id: 'content', x: 30, width: WIDTH - 60, top: 430, bottom: 30 }, [
      list({ id: 'guildList', itemRenderer: GuildActiveItemUi, layout: { abreast: 2, gap: 2, gapAbreast: 8 } }),
    ]),
  ]),
]);

/** What the player has done for the guild, and what it brings him. */
export class GuildActiveUi extends skinned(dialog(GuildCtrl), GuildActiveSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    const { activity } = GuildCtrl.getInstance();
    this.memberProgress.labelDisplay.styleName = 'count';
    this.preLab.runs = HtmlUtil.parser("<u><font color='#177a06'>奖励预览</font></u>");
    this.preLab.touchEnabled = true;
    this.preLab.addEventListener(Touch.tap, () => GuildCtrl.getInstance().openForMembers(ViewConst.guildActiveAwardUi));
    this.getBtn.enabled = false;
    this.addClick(this.getBtn, () => activity.send18026Msg());
    this.addDataEventListener(GuildConst.SCMD_18025, this.update, this);
  }

  override onShow(): void {
    super.onShow();
    GuildCtrl.getInstance().activity.send18025Msg();
  }

  private update(state: Received<18025>): void {
    const { activity } = GuildCtrl.getInstance();
    const { lev, exp, daily_exp, week_exp } = state;
    const level = activity.levelRow(lev);
    const next = activity.levelRow(lev + 1);
    if (!level) return;
    this.memberProgress.maximum = level.exp;
    // Nothing comes after the highest level.
    this.memberProgress.value = next ? exp : level.exp;
    this.levLab.runs = HtmlUtil.parser(`活跃等级：${green(lev)}`);
    this.todayLab.runs = HtmlUtil.parser(`今日已获活跃：${green(daily_exp)}`);
    this.toweekLab.runs = HtmlUtil.parser(`本周已获活跃：${green(week_exp)}`);
    this.getBtn.enabled = activity.isReached(state);
    this.getTishiLab.text = next && !this.getBtn.enabled ? `活跃等级${lev + 1}级领取` : '';
    this.rewards.show(rewardsIn(next?.award));
    Object.entries(level.attr).forEach(([key, value], i) => {
      [this.attrGroup0, this.attrGroup1][i]?.show(Number(key), Number(value), valueIn(next?.attr, Number(key)));
    });
    this.guildList.refresh(activity.eventsOf(state));
  }
}
