/*
 * Lists the opponents whose points the player can take, with his own place and total below.
 * Opening the window asks the controller for targets; they return by an event, already with summed
 * scores, prizes and heroes by place. A tap on a row's button hands that target's id to the
 * controller, which opens the arrangement of the team. The plunder itself is not started here.
 */
import { buttonLooks } from '../../core/kit/buttonLooks';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label, list, redButton, remoteIcon, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { dialog } from '../../core/views/DialogUi';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { officeNameStyle } from '../../player/looks/playerLooks';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ComHeroHeadSlot } from '../../player/widgets/ComHeroHeadSlot';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { heroHeadCell } from '../../player/widgets/heroHeadCell';
import { showPlace } from '../../player/widgets/RankPlate';
import { bossRankLine } from './BossRankLine';
import { GuildBossConst, type GuildBossSnatchTarget } from './GuildBossConst';
import { GuildBossCtrl } from './GuildBossCtrl';

const ROW = { width: 680, height: 190 };
const HEAD = 0.68;
/**
 * Heads stand 82 apart: place 0 at x 20, place 5 at 430. A seventh would begin at 512 and run into
 * the button at 524.
 */
const head = <const Id extends string>(id: Id, place: number) => heroHeadCell({ id, x: 20 + place * 82, y: 96, scale: HEAD });

const GuildScoreItemSkin = group(ROW, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 4 }),
  image({ id: 'rankImg', x: 20, y: 10, width: 46, height: 52 }),
  label({
    id: 'rankLabel',
    styleName: 'numberOnPaper',
    align: 'center',
    wraps: false,
    fits: true,
    x: 12,
    y: 20,
    width: 62,
    height: 34,
  }),
  group({ x: 84, y: 10, height: 34, layout: row({ gap: 6, align: 'middle' }) }, [
    remoteIcon({ id: 'officeImg', width: 66, height: 30 }),
    label({ id: 'nameLabel', styleName: 'name', size: 22, wraps: false }),
  ]),
  label({ id: 'guildNameLabel', styleName: 'bodySmall', x: 86, y: 52 }),
  label({ id: 'powerLabel', styleName: 'bodySmall', x: 290, y: 52 }),
  label({ id: 'scoreLabel', styleName: 'bodySmall', align: 'right', wraps: false, right: 24, y: 18, width: 200 }),
  label({ id: 'canQdLabel', styleName: 'body', size: 20, align: 'right', wraps: false, right: 24, y: 50, width: 230 }),
  head('item0', 0),
  head('item1', 1),
  head('item2', 2),
  head('item3', 3),
  head('item4', 4),
  head('item5', 5),
  redButton({ id: 'qdBtn', look: buttonLooks.redSmall, label: '抢夺', x: 524, y: 108, width: 134, height: 56 }),
]);

/** Somebody whose points can be taken, and who defends them. */
export class GuildScoreItemRenderer extends skinned(ItemRenderer<GuildBossSnatchTarget>, GuildScoreItemSkin) {
  /**
   * The cells are put in order of place, as `heroList` is, so one index serves both. They must
   * exist by the time this field is set, which is right after the base constructor.
   */
  private readonly heads = [this.item0, this.item1, this.item2, this.item3, this.item4, this.item5].map(
    (cell) => new ComHeroHeadSlot(cell),
  );

  protected override childrenCreated(): void {
    super.childrenCreated();
    CommonUtils.regUiClickEffect(this.qdBtn);
    // Registered once for the renderer, but the data is read at the tap, so the button always
    // means the target the row shows at that moment.
    this.qdBtn.addEventListener(Touch.tap, () => this.data && GuildBossCtrl.getInstance().arrangePlunder(this.data.id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { nth, name, vip_lev, score, fc, guild_name, prize, heroList } = this.data;
    // The row is filled anew from its data each time, as the same renderer may show another target
    // later.
    showPlace(this.rankImg, this.rankLabel, nth);
    this.officeImg.icon = `office/${vip_lev}.png`;
    this.nameLabel.styleName = officeNameStyle(vip_lev, 'onPaper');
    this.nameLabel.text = name;
    this.guildNameLabel.text = `军团：${guild_name}`;
    this.powerLabel.text = `战力：${fc}`;
    this.scoreLabel.text = `积分：${score}`;
    // The prize has a colour of its own, so this text goes through the parser into `runs`, while
    // the other labels take plain text.
    this.canQdLabel.runs = HtmlUtil.parser(`可抢夺积分：<font color='#b32a1e'>${prize}</font>`);
    // Runs over the six slots and not over the heroes: an empty place gets `undefined`, so the
    // slot does not keep the hero of the target shown before.
    this.heads.forEach((slot, i) => slot.updateData(heroList[i]));
  }
}

const GuildScoreRankSkin = group({}, [
  group({ id: 'group', width: 724, horizontalCenter: 0, top: 130, bottom: 162 }, [
    ...dialogFrame('抢夺积分'),
    scroller({ id: 'itemScroll', x: 22, width: ROW.width, top: 92, bottom: 92 }, [
      list({ id: 'itemList', itemRenderer: GuildScoreItemRenderer, layout: { gap: 4 } }),
    ]),
    emptyHint({ id: 'hint', text: '暂时没有可以抢夺的对手', horizontalCenter: 0, y: 300 }),
    bossRankLine({ id: 'own', isOwn: true, x: 22, bottom: 30, visible: false }),
  ]),
]);

/** Members of other guilds who stand near the player. */
export class GuildBossScoreRankUi extends skinned(dialog(GuildBossCtrl), GuildScoreRankSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // The event is the only way the targets reach this window; the controller keeps no copy to
    // read.
    this.addDataEventListener(GuildBossConst.SET_GUILD_BOSS_SCORE_RANK_UI_DATA, this.show, this);
  }

  override onShow(): void {
    super.onShow();
    // Asked at each opening, because scores and places change while others plunder.
    GuildBossCtrl.getInstance().send31205();
  }

  private show(targets: readonly GuildBossSnatchTarget[], rank: number, score: number): void {
    this.itemList.show(targets);
    // The hint takes the place of an empty list. It depends on the answer, so it is set together
    // with the rows.
    this.hint.showWhen(!targets.length);
    // The skin hides the own line until the first answer, so that no place or score is seen before
    // it is known.
    this.own.visible = true;
    // Without a `vip_lev` the line shows no office picture and keeps the dark style of an own
    // name. The total is written out in full, not shortened by `scoreText`.
    this.own.show({ rank, name: RoleCtrl.getInstance().getRoleInfo()?.name ?? '' }, `总积分：${score}`);
  }
}
