import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import {
  backButton,
  button,
  goldButton,
  group,
  helpButton,
  image,
  label,
  list,
  redButton,
  scroller,
  shape,
} from '../../core/kit/elements';
import { ARENA, fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { HeroConst } from '../../player/heroes/HeroConst';
import { PlayerFigure } from '../../player/heroes/PlayerFigure';
import { figureBy } from '../../player/looks/figures';
import { SettingCtrl } from '../../player/looks/SettingCtrl';
import { GeneralOfficeTabItem, tabCell } from '../../player/widgets/GeneralOfficeTabItem';
import { bossRankLine, GuildBossItemRenderer } from './BossRankLine';
import { crossingTexts } from './CrossingTexts';
import { EPhase, GuildBossConst, type GuildBossInfo, type GuildBossRankData, phaseOf } from './GuildBossConst';
import { GuildBossCtrl } from './GuildBossCtrl';

const SECOND = 1000;
const BOSS_SIZE = 2.5;
/** It falls from the upper bar to the boss's feet, however high the screen is. */
const LIGHT = { y: 120, height: 676 };
/** On phones of the usual height the rankings begin here. */
const RANKING = 822;
const BOTTOM = 160;
/** All but the boss stands in the shade. */
const DUSK = 0x1c1030;
const rest = { width: 200, height: 40 };

const clockBox = <const Bg extends string, const Time extends string>(bg: Bg, time: Time, x: number) =>
  group({ id: bg, x, y: 606, ...rest, visible: false }, [
    image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ id: time, styleName: 'number', size: 21, horizontalCenter: 0, verticalCenter: -1 }),
  ]);
const triesLabel = <const Id extends string>(id: Id, x: number) =>
  label({ id, styleName: 'nameOnPicture', size: 20, align: 'center', wraps: false, x, y: 728, width: 200 });

const GuildBossSkin = group({}, [
  ...scenery,
  shape({ left: 0, right: 0, top: 0, bottom: 0, colour: DUSK, alpha: 0.42 }),
  group({ width: 720, height: 1280, horizontalCenter: 0, verticalCenter: 0 }, [
    image({ id: 'light', source: 'fb_light', x: 60, width: 600 }),
    group({ id: 'modelGroup', x: 360, y: 748 }),
    crossingTexts({ id: 'danMuGroup', x: 0, y: 346 }),
    clockBox('jgTimeBg', 'jgTimeLabel', 12),
    clockBox('qdTimeBg', 'qdTimeLabel', 508),
    goldButton({ id: 'jgBtn', label: '挑战', x: 12, y: 650 }),
    redButton({ id: 'qdBtn', label: '抢夺', x: 508, y: 650 }),
    triesLabel('jgNumLabel', 12),
    triesLabel('qdNumLabel', 508),
  ]),
  backButton({ id: 'closeBtn', x: 16, y: 134 }),
  group({ x: 108, y: 120, width: 340, height: 92 }, [
    image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
    group({ horizontalCenter: 0, y: 10, height: 36, layout: row({ gap: 8, align: 'middle' }) }, [
      image({ id: 'realmImg', width: 34, height: 34 }),
      label({ id: 'bossNameLabel', styleName: 'nameOnDark', size: 26 }),
    ]),
    label({ id: 'remianTimeLabel', styleName: 'smallOnDark', wraps: false, horizontalCenter: 0, y: 54 }),
    label({ id: 'timeTipsLabel', styleName: 'smallOnDark', text: '每天08:00开启', horizontalCenter: 0, y: 54, visible: false }),
  ]),
  button({ id: 'phjlBtn', look: { up: 'fb_ranks' }, right: 172, y: 124 }),
  button({ id: 'recordBtn', look: { up: 'fb_record' }, right: 82, y: 124 }),
  helpButton({ id: 'wenhaoBtn', right: 20, y: 138 }),
  group({ id: 'rankGroup', left: 0, right: 0, top: RANKING, bottom: BOTTOM }, [
    image({ source: 'panel_lacquer', left: 4, right: 4, top: 0, bottom: 0, touchEnabled: true }),
    tabCell({ id: 'itemGroup1', x: 24, y: -48, width: 180, height: 54 }),
    tabCell({ id: 'itemGroup2', x: 208, y: -48, width: 180, height: 54 }),
    label({ styleName: 'smallOnDark', text: '排名', x: 44, y: 16 }),
    label({ id: 'titleBarLabel', styleName: 'smallOnDark', x: 116, y: 16 }),
    label({ styleName: 'smallOnDark', text: '积分', right: 44, y: 16 }),
    scroller({ id: 'itemScroll', x: 20, width: 680, top: 46, bottom: 74 }, [
      list({ id: 'itemList', itemRenderer: GuildBossItemRenderer, layout: { gap: 2 } }),
    ]),
    label({ id: 'noneLab', styleName: 'bodyOnDark', text: '暂时无人上榜', horizontalCenter: 0, top: 92, visible: false }),
    bossRankLine({ id: 'own', isOwn: true, x: 20, bottom: 14, visible: false }),
  ]),
]);

/** The daily boss in the light, what the player can do now, and how all guilds and players stand. */
export class GuildBossUi extends skinned(ViewUiBase, GuildBossSkin) {
  private readonly figure = this.modelGroup.addChild(new PlayerFigure());
  private readonly tabs = [this.itemGroup1, this.itemGroup2].map((cell, i) => new GeneralOfficeTabItem(cell, i));
  private status: EPhase | undefined;
  /** When its fights begin. */
  private day = 0;

  constructor() {
    super();
    this.follow(GuildBossCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const boss = GuildBossCtrl.getInstance();
    showScenery(this, ...ARENA);
    this.figure.scale = BOSS_SIZE;
    this.jgBtn.refusedWhen = () => this.challengeRefusal() !== undefined;
    this.qdBtn.refusedWhen = () => this.plunderRefusal() !== undefined;
    this.addClick(this.jgBtn, () => this.act(this.challengeRefusal(), () => boss.arrangeChallenge()));
    this.addClick(this.qdBtn, () => this.act(this.plunderRefusal(), () => boss.openScoreRankUi()));
    this.addClick(this.closeBtn, () => boss.closeGuildBossUi());
    this.addClick(this.phjlBtn, () => boss.openRankRewardUi());
    this.addClick(this.recordBtn, () => boss.openRecordUi());
    this.addClick(this.wenhaoBtn, () => boss.clickWenHao());
    ['军团排名', '个人排名'].forEach((name, i) => {
      [this.itemGroup1, this.itemGroup2][i].txtLabel.text = name;
      this.tabs[i].backFun = (tab) => this.turnTo(tab);
    });
    this.addDataEventListener(GuildBossConst.SET_GUILD_BOSS_INFO_DATA, this.showInfo, this);
    this.addDataEventListener(GuildBossConst.UPDATE_GUILD_BOSS_RANK_DATA, this.showRanking, this);
    this.addDataEventListener(GuildBossConst.SET_GUILD_BOSS_DAN_MU_LIST, (texts) => this.danMuGroup.show(texts), this);
    this.addDataEventListener(GuildBossConst.ADD_GUILD_BOSS_DAN_MU_TXT, (text) => this.danMuGroup.add(text), this);
    this.every(SECOND, this.tick);
    if (boss.info) this.showInfo(boss.info);
    else this.tick();
  }

  override onShow(): void {
    super.onShow();
    this.turnTo(this.tabs.find(({ is_select }) => is_select)?.index ?? 0);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    const rest = Math.max(fitScenery(this), 0);
    this.rankGroup.top = RANKING + rest;
    Object.assign(this.light, { y: LIGHT.y - rest, height: LIGHT.height + rest });
  }

  // ---- The boss

  private showInfo(info: GuildBossInfo): void {
    const figure = SettingCtrl.getInstance().getCurlModel().getFigureConfigById(info.figure_id);
    this.figure.show(figureBy(info.figure_id));
    this.bossNameLabel.text = figure?.name ?? '';
    this.realmImg.source = HeroConst.HERO_REALM_ICON_LIST[GlobalCtrl.getInstance().getHeroCountry(figure?.base_id ?? 0)];
    this.jgNumLabel.text = `剩余次数：${GuildBossConst.TIMES - info.boss_times}`;
    this.qdNumLabel.text = `剩余次数：${GuildBossConst.TIMES - info.snatch_times}`;
    const isNextDay = this.day > 0 && this.day !== info.challenge_stime;
    this.day = info.challenge_stime;
    if (isNextDay) this.askForRanking();
    this.tick();
  }

  // ---- What the player can do now

  /** Seconds until that time, as the server counts them. */
  private until(time = 0): number {
    return Math.max(time - NetMgr.getInstance().getTime(), 0);
  }

  private get phase(): EPhase {
    return phaseOf(GuildBossCtrl.getInstance().info, NetMgr.getInstance().getTime());
  }

  private challengeRefusal(): string | undefined {
    const { info, hasGuild } = GuildBossCtrl.getInstance();
    if (!hasGuild) return '尚未加入军团';
    if (!info || this.phase !== EPhase.challenge) return '每天08:00-14:00为军团boss挑战阶段';
    if (info.boss_times >= GuildBossConst.TIMES) return '剩余挑战次数不足';
    return this.until(info.next_boss_time) ? '挑战冷却中' : undefined;
  }

  private plunderRefusal(): string | undefined {
    const { info, hasGuild } = GuildBossCtrl.getInstance();
    if (!hasGuild) return '尚未加入军团';
    if (!info || this.phase !== EPhase.plunder) return '每天14:00-20:00为军团boss抢夺阶段';
    if (info.snatch_times >= GuildBossConst.TIMES) return '剩余抢夺次数不足';
    return this.until(info.next_snatch_time) ? '抢夺冷却中' : undefined;
  }

  private act(refusal: string | undefined, open: () => void): void {
    if (refusal) GlobalCtrl.getInstance().showErrorMsg(refusal);
    else open();
  }

  /** Every second. */
  private tick(): void {
    this.danMuGroup.tick();
    const { info } = GuildBossCtrl.getInstance();
    const { phase } = this;
    if (phase !== this.status) this.enter(phase);
    const { challenge, plunder } = EPhase;
    this.jgNumLabel.visible = phase === challenge;
    this.qdNumLabel.visible = phase === plunder;
    const isLeft = (used = Infinity) => used < GuildBossConst.TIMES;
    const rests = [
      {
        box: this.jgTimeBg,
        time: this.jgTimeLabel,
        left: this.until(info?.next_boss_time),
        is: phase === challenge && isLeft(info?.boss_times),
      },
      {
        box: this.qdTimeBg,
        time: this.qdTimeLabel,
        left: this.until(info?.next_snatch_time),
        is: phase === plunder && isLeft(info?.snatch_times),
      },
    ];
    for (const { box, time, left, is } of rests) {
      box.visible = is && left > 0;
      time.text = box.visible ? CommonUtils.convertActivityTime(left) : '';
    }
    this.showPhase(phase, info);
  }

  /** What crosses the screen and how everybody stands belongs to the phase. */
  private enter(phase: EPhase): void {
    const boss = GuildBossCtrl.getInstance();
    const isNew = this.status !== undefined;
    this.status = phase;
    if (phase === EPhase.challenge) boss.send31211();
    else if (phase === EPhase.plunder) boss.send31210();
    if (isNew) this.askForRanking();
  }

  private showPhase(phase: EPhase, info: GuildBossInfo | undefined): void {
    const toStart = this.until(info?.challenge_stime);
    const ends = { [EPhase.challenge]: info?.challenge_etime, [EPhase.plunder]: info?.snatch_etime, [EPhase.closed]: 0 }[phase];
    const words = { [EPhase.challenge]: '挑战剩余时间：', [EPhase.plunder]: '抢夺剩余时间：', [EPhase.closed]: '' }[phase];
    const isClosed = !toStart && phase === EPhase.closed;
    this.timeTipsLabel.visible = isClosed;
    this.remianTimeLabel.text = isClosed
      ? ''
      : (toStart ? '活动开始时间：' : words) + CommonUtils.convertActivityTime(toStart || this.until(ends));
  }

  // ---- Rankings

  private turnTo(tab: number): void {
    for (const one of this.tabs) one.setSelect(one.index === tab);
    this.askForRanking();
  }

  private askForRanking(): void {
    if (this.tabs[1].is_select) GuildBossCtrl.getInstance().send31203();
    else GuildBossCtrl.getInstance().send31202();
  }

  private showRanking({ isSingle, rank_list, my_rank, my_score, my_name }: GuildBossRankData): void {
    // The player may have gone on to the other one.
    if (isSingle !== this.tabs[1].is_select) return;
    this.titleBarLabel.text = isSingle ? '玩家名字' : '军团名字';
    this.itemList.show(rank_list);
    this.noneLab.visible = !rank_list.length;
    this.own.visible = my_name !== '';
    this.own.show({ rank: my_rank, name: my_name }, `总积分：${Math.floor(my_score)}`);
  }

  override onDestroy(): void {
    for (const tab of this.tabs) tab.destory();
    super.onDestroy();
  }
}
