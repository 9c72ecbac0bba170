import { checkBox, group, image, jadeButton, label, list, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { PAGE_AREA } from '../../core/views/SystemBaseWin';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { CHANGE } from '../../engine/ui/Toggle';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { EJoinType, GuildConst } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';
import { guildFlag } from './guildFlag';
import type { GuildListEntry } from './GuildModel';

const isFull = ({ mem_num, max_mem_num }: GuildListEntry) => mem_num >= max_mem_num;

const ROW = { width: 660, height: 142 };
const line = { styleName: 'bodySmall', wraps: false, fits: true, x: 128, width: 330, height: 28 } as const;

const GuildListItemSkin = group(ROW, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 4 }),
  guildFlag({ id: 'flag', x: 30, y: 10 }),
  label({ id: 'nameLab', styleName: 'name', wraps: false, fits: true, x: 128, y: 14, width: 210, height: 32 }),
  label({ id: 'levLab', styleName: 'name', colour: '#b32a1e', x: 346, y: 14 }),
  label({ id: 'leaderLab', ...line, y: 54 }),
  label({ id: 'numLab', ...line, y: 88 }),
  label({ id: 'conditionLab', styleName: 'newfontStyle93', align: 'center', wraps: false, x: 470, y: 100, width: 168 }),
  jadeButton({ id: 'applyBtn', x: 470, y: 28, width: 168 }),
]);

/** A guild that may be joined. */
export class GuildListItemUi extends skinned(ItemRenderer<GuildListEntry>, GuildListItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    CommonUtils.regUiClickEffect(this.applyBtn);
    this.applyBtn.addEventListener(Touch.tap, () => this.data && GuildCtrl.getInstance().send18004Msg(this.data.guild_id));
  }

  protected override dataChanged(): void {
    const { data: guild } = this;
    if (!guild) return;
    const { name, leader_name, lev, mem_num, max_mem_num, flag_id, banner, in_apply, join_lev, join_type } = guild;
    this.nameLab.text = name;
    this.levLab.text = `${lev}级`;
    this.leaderLab.text = `团长：${leader_name}`;
    this.numLab.text = `成员：${mem_num}/${max_mem_num}`;
    this.flag.show(flag_id, banner);
    const isTooLow = !in_apply && join_lev > RoleCtrl.getInstance().level;
    const refusal = in_apply ? '已申请' : isTooLow ? '条件不足' : isFull(guild) ? '已满员' : '';
    this.conditionLab.text = isTooLow ? `需要达到${join_lev}级` : '';
    this.applyBtn.y = (isTooLow ? 22 : 32) + this.applyBtn.height / 2;
    this.applyBtn.enabled = !refusal;
    this.applyBtn.label = refusal || (join_type === EJoinType.atOnce ? '直接加入' : '申请加入');
  }
}

const GuildListSkin = group({}, [
  group({ horizontalCenter: 0, width: 720, top: PAGE_AREA.top, bottom: PAGE_AREA.bottom }, [
    scroller({ id: 'guildScroll', x: 30, width: ROW.width, top: 0, bottom: 62 }, [
      list({ id: 'guildList', itemRenderer: GuildListItemUi, layout: { gap: 4 } }),
    ]),
    checkBox({ id: 'fullBox', x: 44, bottom: 0 }, [label({ text: '只显示未满员的军团', x: 58, y: 9 })]),
  ]),
  emptyHint({ id: 'hint', text: '主公，还没有军团哦~ 快来创建第一个吧！', horizontalCenter: 0, verticalCenter: 0 }),
]);

/** All guilds of the server. */
export class GuildListUi extends skinned(ViewUiBase, GuildListSkin) {
  override name = 'GuildListUi';
  private guilds: readonly GuildListEntry[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GuildConst.SCMD_18006, this.setGuilds, this);
    this.fullBox.addEventListener(CHANGE, this.update, this);
  }

  override onShow(): void {
    super.onShow();
    GuildCtrl.getInstance().send18006Msg();
  }

  private setGuilds(guilds: readonly GuildListEntry[]): void {
    this.guilds = guilds;
    this.hint.showWhen(!guilds.length);
    this.fullBox.visible = guilds.length > 0;
    this.update();
  }

  private update(): void {
    this.guildList.refresh(this.fullBox.selected ? this.guilds.filter((guild) => !isFull(guild)) : this.guilds);
  }
}
