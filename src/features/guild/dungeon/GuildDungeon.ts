import { ERoundFightType } from '../../../battle/FightConst';
import { FightCtrl } from '../../../battle/FightCtrl';
import { embattleSecType, embattleType } from '../../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../../battle/formation/EmbattleCtrl';
import { alertType } from '../../../common/alert/AlertConst';
import { AlertCtrl } from '../../../common/alert/AlertCtrl';
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { ResMgr } from '../../../core/resources/ResMgr';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import type { int64 } from '../../../net/int64';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import type { Received } from '../../../net/received';
import { funcGroup } from '../../../player/main/MainConst';
import { MainCtrl } from '../../../player/main/MainCtrl';
import { GuildConst, GuildRed, Positions } from '../GuildConst';
import type { GuildCtrl } from '../GuildCtrl';
import {
  CHEER,
  type GuildDungeonChapterRow,
  guildDungeonData,
  type GuildDungeonRankAwardRow,
  type GuildDungeonTable,
} from './guildDungeonTables';

type GuildDungeonProgress = Received<18050>;
type GuildDungeonBossState = Received<18051>;
type GuildDungeonCounters = Received<18052>;
export type GuildDungeonHurtEntry = GuildDungeonBossState['rank_list'][number];

/** What follows once another attempt is bought. */
enum EBuy {
  nothing = 0,
  fight = 1,
  sweep = 2,
}

const PURCHASES = 4;
const SOLD_OUT = '当前购买次数已达本日上限';
const RALLY = '发出集结后将会提醒所有军团成员，且有1小时内不可再发出集结（全团），是否确定发出集结？';
const lit = (text: string | number): string => `<font color='#177a06'>${text}</font>`;

const tip = (text: string): void => ViewMgr.getInstance().showTips(text);
const ask = (str: string, backFun: () => unknown, again: () => void): void =>
  AlertCtrl.getInstance().showAlert({ type: alertType.normal, title: '提示', str, backFun, again });
const now = (): number => NetMgr.getInstance().getTime();

/** Chapter after chapter one boss bars the way, and all members wear down the same life. */
export class GuildDungeon {
  private scmd18050Data: GuildDungeonProgress | undefined;
  private scmd18051Data: GuildDungeonBossState | undefined;
  private scmd18052Data: GuildDungeonCounters | undefined;
  /** The chapter that the team is arranged for. */
  private guildDungeonId = 0;
  /** The chapter for which another attempt was bought. */
  private boughtFor = 0;
  /** What the last fight took from the boss. */
  private m_hurt: int64 | undefined;
  /** The furthest chapter that the player has seen: when its boss falls he sees that, too. */
  seen = 0;

  constructor(private readonly guild: GuildCtrl) {}

  clear(): void {
    this.scmd18050Data = this.scmd18051Data = this.scmd18052Data = this.m_hurt = undefined;
    this.guildDungeonId = this.seen = 0;
  }

  get progress(): Readonly<GuildDungeonProgress> | undefined {
    return this.scmd18050Data;
  }

  get boss(): Readonly<GuildDungeonBossState> | undefined {
    return this.scmd18051Data;
  }

  get counters(): Readonly<GuildDungeonCounters> | undefined {
    return this.scmd18052Data;
  }

  // ---- Rules

  private get table(): GuildDungeonTable | undefined {
    return ResMgr.getInstance().getTable(guildDungeonData);
  }

  get chapters(): GuildDungeonChapterRow[] {
    return Object.values(this.table?.['1'] ?? {}).sort((a, b) => a.id - b.id);
  }

  getDungeonInfo(chapter: number): GuildDungeonChapterRow | undefined {
    return this.chapters.find(({ id }) => id === chapter);
  }

  /** What places in the chapter's ranking bring, the first ones first. */
  getDungeonRankAwardConfig(chapter: number): GuildDungeonRankAwardRow[] {
    const rows = Object.values(this.table?.['2'] ?? {});
    return rows.filter(({ dungeon_id }) => dungeon_id === chapter).sort((a, b) => a.min - b.min);
  }

  isBeaten(chapter: number): boolean {
    return this.scmd18050Data?.list.some(({ id, is_fin }) => id === chapter && is_fin === 1) ?? false;
  }

  isLocked(chapter: number): boolean {
    return chapter > (this.scmd18050Data?.cur_id ?? 0);
  }

  get attemptsLeft(): number {
    const { max_count = 0, fight_count = 0 } = this.scmd18052Data ?? {};
    return max_count - fight_count;
  }

  get purchasesLeft(): number {
    return PURCHASES - (this.scmd18052Data?.buy_count ?? 0);
  }

  /** Of the next attempt, in ingots; 0 when none is for sale. */
  get price(): number {
    return this.table?.['3'][(this.scmd18052Data?.buy_count ?? 0) + 1]?.gold ?? 0;
  }

  // ---- The dungeon

  /** Whoever fights there right now is led back to his fight. */
  openGuildDungeonUi(): void {
    if (FightCtrl.getInstance().isJudgeFightType(ERoundFightType.guild)) MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
    else this.guild.openGuildDungeonUi();
  }

  openRankAwards(chapter: number): void {
    this.guild.openWith(ViewConst.guildDungeonRankAwardUi, GuildConst.INIT_GUILD_DUNGEON_AWARD_INFO, chapter);
  }

  send18050Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18050, {});
  }

  send18051Msg(id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18051, { id });
  }

  send18052Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18052, {});
  }

  scmd18050Handler(progress: GuildDungeonProgress): void {
    this.scmd18050Data = progress;
    this.showRed();
    this.guild.sendEvent(GuildConst.SCMD_18050);
  }

  scmd18051Handler(boss: GuildDungeonBossState): void {
    this.scmd18051Data = boss;
    this.guild.sendEvent(GuildConst.SCMD_18051);
  }

  /** A sweep is answered with them, too. */
  scmd18052Handler(counters: GuildDungeonCounters): void {
    NetMgr.getInstance().forgetRequest(NProtoNum.S18054);
    this.scmd18052Data = counters;
    this.showRed();
    this.guild.sendEvent(GuildConst.SCMD_18052);
  }

  /** Once the last boss has fallen nobody is left to strike. */
  private showRed(): void {
    const isOver = this.isBeaten(this.scmd18050Data?.cur_id ?? 0);
    this.guild.getCurlModel().setWaiting(GuildRed.dungeon, this.attemptsLeft > 0 && !isOver);
  }

  // ---- Fights

  /** The team fights once it is saved. */
  private arrangeTeam(chapter: number): void {
    EmbattleCtrl.getInstance().openEmbattle(embattleType.guildDungeon, embattleSecType.guildDungeon);
    this.guildDungeonId = chapter;
    ViewMgr.getInstance().closeView(ViewConst.guildDungeonUi);
  }

  challenge(chapter: number): void {
    const again = () => this.challenge(chapter);
    if (this.attemptsLeft > 0) this.arrangeTeam(chapter);
    else if (!this.price) tip(SOLD_OUT);
    else ask(this.offer, () => this.send18057Msg(EBuy.fight, chapter), again);
  }

  sweep(chapter: number): void {
    const again = () => this.sweep(chapter);
    const hurt = lit(this.scmd18052Data?.max_hurt.dataStr ?? 0);
    if (this.attemptsLeft > 0) ask(`确定按照上次挑战的伤害${hurt}扫荡一次吗？`, () => this.send18054Msg(chapter), again);
    else if (!this.price) tip('当前没有扫荡次数，且购买次数已到达本日上限');
    else {
      const text = `挑战次数不足，是否花费${lit(`${this.price}元宝`)}\n购买${lit(1)}点挑战次数并扫荡？`;
      ask(`${text}\n(扫荡根据上次的伤害量${hurt}进行结算)`, () => this.send18057Msg(EBuy.sweep, chapter), again);
    }
  }

  /** It has its answer before the fight comes. */
  send18053Msg(): void {
    if (FightCtrl.getInstance().isReadyOrSaysSo('正在战斗中'))
      NetMgr.getInstance().sendOnce(NProtoNum.S18053, { id: this.guildDungeonId });
  }

  private send18054Msg(id: number): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S18054, { id });
  }

  /** When it was refused the player stays with his team, and another message says why. */
  scmd18053Handler({ res, hurt }: Received<18053>): void {
    if (res !== 1) return;
    this.m_hurt = hurt;
    for (const id of [ViewConst.guildDungeonUi, ViewConst.guildMainUi]) ViewMgr.getInstance().closeView(id);
  }

  /** What the fight has brought comes first, and leads back here. Who has gone elsewhere meanwhile stays there. */
  endFight(): void {
    const isShown = FightCtrl.getInstance().showDungeonFightSuccess(this.m_hurt);
    if (!isShown && MainCtrl.getInstance().isCurFunc(funcGroup.fight)) this.openGuildDungeonUi();
    MainCtrl.getInstance().setMainUpVisible(true);
  }

  // ---- More attempts

  private get offer(): string {
    return `是否花费${lit(`${this.price}元宝`)}购买${lit(1)}点挑战次数？`;
  }

  buyAttempt(): void {
    const again = () => this.buyAttempt();
    if (this.attemptsLeft > 0) tip('当前仍有副本次数，无需购买');
    else if (!this.price) tip(SOLD_OUT);
    else ask(this.offer, () => this.send18057Msg(EBuy.nothing), again);
  }

  private send18057Msg(type: EBuy, chapter = 0): boolean {
    const isSent = NetMgr.getInstance().sendOnce(NProtoNum.S18057, { type });
    if (isSent) this.boughtFor = chapter;
    return isSent;
  }

  scmd18057Handler({ msg, type }: Received<18057>): void {
    GlobalCtrl.getInstance().showErrorMsg(msg);
    this.send18052Msg();
    this.guild.sendEvent(GuildConst.SCMD_18057, type);
  }

  /** The attempt was bought for something. */
  goOn(type: EBuy, chapter = this.boughtFor): void {
    if (type === EBuy.fight) this.arrangeTeam(chapter);
    else if (type === EBuy.sweep) this.send18054Msg(chapter);
  }

  // ---- For everybody

  cheer(): void {
    const level = this.scmd18052Data?.gw_count ?? 0;
    if (level >= CHEER.most) {
      tip('当前已达到鼓舞上限');
      return;
    }
    const again = () => this.cheer();
    const gain = lit(`全团成员攻击力+${CHEER.percent * (level + 1)}%`);
    const text = `是否消耗${lit(`${CHEER.price}元宝`)}激活全团伤害提升Buff\n(激活后效果为${gain})`;
    ask(text, () => NetMgr.getInstance().sendOnce(NProtoNum.S18055, {}), again);
  }

  scmd18055Handler({ msg }: Received<18055>): void {
    GlobalCtrl.getInstance().showErrorMsg(msg);
    this.guild.sendEvent(GuildConst.SCMD_18055);
  }

  rally(): void {
    const again = () => this.rally();
    const post = this.guild.getCurlModel().guildInfo?.post ?? 0;
    if (post < Positions.ScoutLeader) tip('只有团长和副团长才可发起集结');
    else if ((this.scmd18052Data?.next_mass_time ?? 0) > now()) tip('冷却中，请耐心等待时间结束');
    else ask(RALLY, () => NetMgr.getInstance().sendOnce(NProtoNum.S18056, {}), again);
  }

  scmd18058Handler({ gw_end_time, gw_count }: Received<18058>): void {
    const counters = this.scmd18052Data;
    if (!counters) return;
    const news = { gw_end_time: gw_end_time || counters.gw_end_time, gw_count: gw_count || counters.gw_count };
    this.scmd18052Handler({ ...counters, ...news });
  }

  scmd18059Handler({ next_mass_time }: Received<18059>): void {
    if (this.scmd18052Data) this.scmd18052Handler({ ...this.scmd18052Data, next_mass_time });
  }
}
