import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { dialogFrame } from '../../../core/kit/dialogFrame';
import {
  button,
  countdown,
  goldButton,
  group,
  helpButton,
  image,
  jadeButton,
  label,
  list,
  progressBar,
  scroller,
} from '../../../core/kit/elements';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { HtmlUtil } from '../../../core/utils/HtmlUtil';
import { dialog } from '../../../core/views/DialogUi';
import type { Node } from '../../../engine/display/Node';
import { ease } from '../../../engine/time/ease';
import { removeTweens, tween } from '../../../engine/time/Tween';
import { Label } from '../../../engine/ui/Label';
import { ItemTapEvent } from '../../../engine/ui/List';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { NetMgr } from '../../../net/NetMgr';
import type { Received } from '../../../net/received';
import { rewardsIn, rewardVo } from '../../../player/items/RewardVo';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { TipsCtrl } from '../../../player/tips/TipsCtrl';
import { lines } from '../../../player/tips/rules';
import { emptyHint } from '../../../player/widgets/EmptyHint';
import { rewardStrip } from '../../../player/widgets/RewardStrip';
import { GuildConst, Positions } from '../GuildConst';
import { BOSS_GROUND, GuildCtrl } from '../GuildCtrl';
import { BossFigure } from './BossFigure';
import type { GuildDungeonHurtEntry } from './GuildDungeon';
import { GuildDungeonItemUi, TAB } from './GuildDungeonItemUi';
import { GuildDungeonRankItemUi } from './GuildDungeonRankItemUi';
import { CHEER, type GuildDungeonChapterRow } from './guildDungeonTables';

const [WIDTH, HEIGHT] = [680, 990];
/** Of the screen's height the bars above and below the window take so much. */
const BARS = 290;
const STAGE = { x: 24, y: 232, width: 632, height: 350 };
const BOSS_SIZE = 1.5;
const LIST_MIDDLE = { horizontalCenter: 0, verticalCenter: 287 };
const STRIP = { y: 596, scale: 0.66, layout: row({ gap: 10 }) };
/** How long the bar sinks, a blow can be read, and a beaten boss lies there before the next chapter comes. */
const TIME = { sinks: 600, blow: 1400, lies: 2600 };
const PULSE = { scale: 1.1, time: 200 };

const lit = (text: string): string => `<font color=#00ff00>${text}</font>`;
const RULES = lines(
  `每次挑战均可获得${lit('军团贡献')}和${lit('铜币')}`,
  `通关章节后，按成员对该章首领的${lit('总伤害')}发放结算奖励，击杀者另得${lit('击杀奖励')}，军团获得${lit('军团经验')}`,
  `每天有${lit('2次')}免费挑战次数，可用${lit('元宝')}购买更多次数`,
  `扫荡按${lit('上次挑战的伤害')}结算，同样消耗1次挑战次数`,
  `使用${lit('元宝')}可激活或提升全军团攻击加成，最高${lit('20%')}`,
);

const cheerText = (percent: number, state: string): string => `<u>全军团成员攻击力+${percent}%${state}</u>`;
const NO_CHEER = cheerText(0, '<font color=#ff5249>（未激活）</font>');

const GuildDungeonSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: HEIGHT, horizontalCenter: 0, verticalCenter: -20 }, [
    ...dialogFrame('军团副本'),
    helpButton({ id: 'questionGroup', x: 26, y: 38 }),
    scroller({ id: 'tabScroll', x: 24, y: 90, width: 632, height: TAB.height, horizontal: true, vertical: false }, [
      list({ id: 'tabList', itemRenderer: GuildDungeonItemUi, layout: { direction: 'across' } }),
    ]),
    group({ ...STAGE }, [
      image({ id: 'ground', width: STAGE.width, height: STAGE.height }),
      group({ id: 'heroGroup', x: STAGE.width / 2, y: 296 }),
      image({ id: 'killedImg', source: 'fb_killed', horizontalCenter: 0, y: 110, width: 240, height: 111, visible: false }),
      group({ id: 'blows', x: 112, y: 196 }),
      group({ id: 'cheerGroup', x: 8, y: 8, width: 176, height: 144, touchEnabled: true }, [
        image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
        image({ id: 'addImg', source: 'fb_cheer', horizontalCenter: 0, y: 8 }),
        countdown({ id: 'addLab', styleName: 'smallOnDark', size: 17, align: 'center', x: 8, y: 60, width: 160 }),
      ]),
      label({ id: 'bossLab', styleName: 'nameOnPicture', x: 16, y: 266 }),
      button({ id: 'rankAwardBtn', look: { up: 'fb_ranks' }, right: 12, y: 8 }),
      button({ id: 'jijieBtn', look: { up: 'fb_rally' }, right: 12, y: 104 }),
      group({ id: 'jijieGroup', right: 4, y: 192, width: 96, height: 52, visible: false }, [
        image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
        countdown({ id: 'massTimeLab', styleName: 'smallOnDark', size: 16, align: 'center', lineSpacing: 2, y: 5, width: 96 }),
      ]),
      progressBar({ id: 'hpProgress', horizontalCenter: 0, y: 308, width: 520, height: 32, fill: 'bar_red', visible: false }),
    ]),
    label({ styleName: 'name', size: 19, text: '挑战\n奖励', x: 30, y: 606 }),
    rewardStrip({ id: 'hurtAwards', x: 76, ...STRIP }),
    label({ styleName: 'name', size: 19, text: '击杀\n奖励', x: 248, y: 606 }),
    rewardStrip({ id: 'killAwards', x: 294, ...STRIP }),
    group({ id: 'addGroup', right: 24, y: 594, width: 166, height: 80, centred: true, touchEnabled: true }, [
      label({ id: 'countLab', styleName: 'name', size: 20, x: 0, y: 12 }),
      label({ id: 'buyCountLab', styleName: 'bodySmall', size: 17, x: 0, y: 46 }),
      image({ source: 'btn_plus', right: 0, y: 4, width: 36, height: 36 }),
    ]),
    scroller({ id: 'content', x: 24, width: 632, top: 686, bottom: 112 }, [
      list({ id: 'guildList', itemRenderer: GuildDungeonRankItemUi, layout: { gap: 2 } }),
    ]),
    emptyHint({ id: 'tishiGroup', text: '还没有人向它出手，主公来打头阵！', ...LIST_MIDDLE, centred: true, scale: 0.74 }),
    jadeButton({ id: 'sweepBtn', label: '扫荡', x: 110, bottom: 28 }),
    goldButton({ id: 'challengeBtn', label: '挑战', x: 370, bottom: 28 }),
  ]),
]);

/** The guild's dungeon: a boss for each chapter, and everybody who has struck it. */
export class GuildDungeonUi extends skinned(dialog(GuildCtrl), GuildDungeonSkin) {
  private readonly dungeon = GuildCtrl.getInstance().dungeon;
  private readonly figure = this.heroGroup.addChild(new BossFigure());
  /** The chosen chapter, and its boss as it was shown last. */
  private cur_dungeon_id = 0;
  private shown: Received<18051> | undefined;
  private goesOn = 0;
  /** The chapter whose boss the player is about to see fall. */
  private falls = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { dungeon } = this;
    this.ground.source = loadedPicture(BOSS_GROUND);
    this.figure.scale = BOSS_SIZE;
    this.hpProgress.labelDisplay.styleName = 'count';
    this.hpProgress.labelFunction = (hp, most) => `${Math.ceil((hp * 100) / most)}%`;
    this.massTimeLab.words = (left) => `${CommonUtils.getTimeFormat(left)}\n后可集结`;
    this.challengeBtn.refusedWhen = () => dungeon.attemptsLeft <= 0 && !dungeon.price;
    this.tabList.addEventListener(ItemTapEvent.TYPE, this.tabTapped, this);
    this.addClick(this.challengeBtn, () => dungeon.challenge(this.cur_dungeon_id));
    this.addClick(this.sweepBtn, () => dungeon.sweep(this.cur_dungeon_id));
    this.addClick(this.addGroup, () => dungeon.buyAttempt());
    this.addClick(this.cheerGroup, () => dungeon.cheer());
    this.addClick(this.jijieBtn, () => dungeon.rally());
    this.addClick(this.rankAwardBtn, () => dungeon.openRankAwards(this.cur_dungeon_id));
    this.addClick(this.questionGroup, () => TipsCtrl.getInstance().showStringTips({ str: RULES }));
    this.addDataEventListener(GuildConst.SCMD_18050, this.showChapters, this);
    this.addDataEventListener(GuildConst.SCMD_18051, this.showBoss, this);
    this.addDataEventListener(GuildConst.SCMD_18052, this.showCounters, this);
    this.addDataEventListener(GuildConst.SCMD_18055, () => this.pulse(this.addLab), this);
    this.addDataEventListener(GuildConst.SCMD_18057, this.bought, this);
    this.addDataEventListener(GuildConst.SCMD_18000, this.showPost, this);
    this.showPost();
    this.showCounters();
  }

  /** Taller screens show more members. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.group.height = height - BARS;
  }

  override onShow(): void {
    super.onShow();
    this.dungeon.send18050Msg();
    this.dungeon.send18052Msg();
  }

  // ---- Chapters

  /** When the boss that the player has fought has fallen since, he sees it lie there before the next one comes. */
  private showChapters(): void {
    const { dungeon } = this;
    const current = dungeon.progress?.cur_id ?? 0;
    const hasFallen = dungeon.seen > 0 && dungeon.seen < current;
    const first = hasFallen ? dungeon.seen : current;
    this.tabList.refresh(dungeon.chapters);
    if (this.cur_dungeon_id && dungeon.seen === current) {
      // No news: the player stays with the chapter that he looks at.
      dungeon.send18051Msg(this.cur_dungeon_id);
      return;
    }
    this.tabScroll.scrollH = TAB.width * (first - 1);
    this.choose(first);
    dungeon.seen = current;
    if (!hasFallen) return;
    this.falls = first;
    this.goesOn = this.after(TIME.lies, () => {
      tween(this.tabScroll).to({ scrollH: TAB.width * (current - 1) }, TIME.sinks, ease.quadOut);
      this.choose(current);
    });
  }

  private choose(chapter: number): void {
    this.stop(this.goesOn);
    this.falls = 0;
    this.cur_dungeon_id = chapter;
    this.tabList.selectedIndex = chapter - 1;
    this.showButtons();
    this.dungeon.send18051Msg(chapter);
  }

  private tabTapped({ item: { id } }: ItemTapEvent<GuildDungeonChapterRow>): void {
    if (id === this.cur_dungeon_id) return;
    if (this.dungeon.isLocked(id)) {
      this.tabList.selectedIndex = this.cur_dungeon_id - 1;
      GlobalCtrl.getInstance().showErrorMsg('通关前一章后解锁');
    } else this.choose(id);
  }

  // ---- Its boss

  private showBoss(): void {
    const state = this.dungeon.boss;
    const chapter = this.dungeon.getDungeonInfo(this.cur_dungeon_id);
    if (!chapter || state?.id !== chapter.id) return;
    const before = this.shown?.id === state.id ? this.shown : undefined;
    this.shown = state;
    const isBeaten = state.is_fin === 1;
    const unit = RoleCtrl.getInstance().getCurlModel().getUnitConfig(chapter.unit_id);
    const baseId = unit?.hero_base_id ?? 0;
    const boss = { modelInfo: GlobalCtrl.getInstance().getModelResPathGroup(baseId), baseId };
    // The one that has just fallen falls before the player's eyes.
    const isWatched = before ? !before.is_fin : chapter.id === this.falls;
    if (!before || before.is_fin !== state.is_fin) this.figure.showBoss(boss, isBeaten, isWatched);
    this.bossLab.text = unit?.name ?? '';
    this.killedImg.visible = isBeaten;
    this.hpProgress.visible = !isBeaten;
    this.showLife(state, before);
    this.hurtAwards.show(rewardsIn(chapter.hurt_award));
    this.killAwards.show([...rewardsIn(chapter.kill_award), rewardVo(`guild_exp,${chapter.kill_guild_exp},1`)!]);
    this.guildList.refresh(state.rank_list);
    this.tishiGroup.showWhen(!state.rank_list.length);
    this.showButtons();
  }

  private showLife(state: Received<18051>, before: Received<18051> | undefined): void {
    removeTweens(this.hpProgress);
    this.hpProgress.maximum = state.hp_max.dataNum;
    const lost = (before?.hp.dataNum ?? 0) - state.hp.dataNum;
    if (!before || lost <= 0) {
      this.hpProgress.value = state.hp.dataNum;
      return;
    }
    tween(this.hpProgress).to({ value: state.hp.dataNum }, TIME.sinks, ease.quadOut);
    if (!state.is_fin) this.figure.stagger();
    const gained = ({ role_id, total_hurt }: GuildDungeonHurtEntry) =>
      total_hurt.dataNum - (before.rank_list.find((one) => one.role_id.isEqual(role_id))?.total_hurt.dataNum ?? 0);
    const [striker] = [...state.rank_list].sort((one, other) => gained(other) - gained(one));
    if (striker && gained(striker) > 0) this.showBlow(`${striker.role_name}\n-${gained(striker)}`);
  }

  /** Who has struck while the player looks on. */
  private showBlow(text: string): void {
    const words = Object.assign(new Label(text), { styleName: 'floatingLoss', align: 'center', width: 216, x: -108 });
    this.blows.addChild(words);
    tween(words)
      .to({ y: -50 }, TIME.blow)
      .to({ alpha: 0 }, TIME.sinks)
      .call(() => words.destroy());
  }

  // ---- What the player can do

  private showButtons(): void {
    const isThere = this.shown?.id === this.cur_dungeon_id && this.shown.is_fin === 0;
    this.challengeBtn.enabled = isThere;
    this.sweepBtn.enabled = isThere && (this.dungeon.counters?.max_hurt.dataNum ?? 0) > 0;
  }

  private showCounters(): void {
    this.showButtons();
    const { counters, attemptsLeft, purchasesLeft } = this.dungeon;
    if (!counters) return;
    const now = NetMgr.getInstance().getTime();
    this.countLab.text = `剩余次数：${attemptsLeft}`;
    this.buyCountLab.text = `剩余购买次数：${purchasesLeft}`;
    this.showCheer(counters.gw_count, counters.gw_end_time - now);
    const rest = counters.next_mass_time - now;
    this.jijieGroup.visible = rest > 0;
    if (rest > 0) this.massTimeLab.run(rest, () => (this.jijieGroup.visible = false));
  }

  private showCheer(level: number, rest: number): void {
    const end = () => {
      this.addLab.halt();
      this.addLab.runs = HtmlUtil.parser(NO_CHEER);
      CommonUtils.setComponentGray(this.addImg, false);
    };
    if (!level || rest <= 0) {
      end();
      return;
    }
    CommonUtils.setComponentGray(this.addImg, true);
    this.addLab.words = (left) =>
      cheerText(CHEER.percent * level, `<font color=#83da54>（${CommonUtils.getTimeFormat(left)}后失效）</font>`);
    this.addLab.run(rest, end);
  }

  /** Only officers can call everybody. */
  private showPost(): void {
    const post = GuildCtrl.getInstance().getCurlModel().guildInfo?.post ?? 0;
    CommonUtils.setComponentGray(this.jijieBtn, post >= Positions.ScoutLeader);
  }

  private bought(type: number): void {
    if (type === 0) this.pulse(this.countLab);
    this.dungeon.goOn(type);
  }

  private pulse(part: Node): void {
    removeTweens(part);
    const { scale, time } = PULSE;
    tween(part).to({ scaleX: scale, scaleY: scale }, time, ease.backInOut).to({ scaleX: 1, scaleY: 1 }, time, ease.backInOut);
  }
}
