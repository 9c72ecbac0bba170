import { EntityMgr } from '../../battle/EntityMgr';
import { ERoundFightType, FightConst } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import type { FightRecord } from '../../battle/fightMessages';
import { EFunOpenLevel, GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { RoleField } from '../../common/global/RoleInfo';
import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { buyType, DailyDungeonConst, dailyDungeonPage, dailyDungeonType } from './DailyDungeonConst';
import { DailyDungeonModel } from './DailyDungeonModel';
import { DailyDungeons } from './DailyDungeons';
import { type DungeonEntry, DungeonState, refusalOf } from './DungeonState';
import type { DungeonBaseConfig } from './dungeonTables';
import { SecretAreas } from './SecretAreas';
import { Tower } from './Tower';

const { coin, exp, hero, shenqi, fuwen, runningMan, fairyland } = dailyDungeonType;
const DAILY: readonly dailyDungeonType[] = [coin, exp, fuwen, hero, shenqi];
/** In the order in which they are asked for. */
const AT_LOGIN = [coin, shenqi, exp, fuwen, hero, runningMan];

/** The daily dungeons, the tower and the secret areas: what is left of their tries, and all that is asked of the server. */
export class DailyDungeonCtrl extends CtrlBase<DailyDungeonModel> {
  protected override m_curModel = new DailyDungeonModel();
  readonly dungeons = new DailyDungeons(this);
  readonly tower = new Tower(this);
  readonly areas = new SecretAreas(this);
  private readonly replies = new Map<dailyDungeonType, Received<11004>>();
  private readonly states = new Map<dailyDungeonType, DungeonState>();
  /** Kinds that were asked for since the login because the player's level has opened them. */
  private readonly opened = new Set<dailyDungeonType>();
  /** The stage of the last challenge. */
  private fight_id = 0;
  /** What is fought for right now, 0 for nothing. The secret areas' fights say so themselves. */
  private fighting: dailyDungeonType | 0 = 0;

  override registerNetListener(): void {
    this.onReply(11001, this.challenged);
    this.onMessage(11004, this.updateScmd11004);
    this.onReply(11005);
    this.onReply(11006, ({ dungeon_id }) => this.awardClaimed(dungeon_id));
    this.onReply(11007, this.bought);
    this.onMessage(11008, ({ is_active }) => this.areas.setPrivilege(is_active));
    this.onMessage(11015, (info) => this.sendEvent(DailyDungeonConst.SCMD_11015, info));
    this.onReply(11099);
    this.onMessage(12031, this.dayHasPassed);
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.roleChanged, this);
    FightCtrl.getInstance().addEventListener(FightConst.FIGHT_BEGINS_EVT, this.fightBegins, this);
    FightCtrl.getInstance().addEventListener(FightConst.FIGHT_ENDS_EVT, this.fightEnds, this);
  }

  override reqDataBeforeEnter(): void {
    for (const kind of AT_LOGIN) this.send11004(kind);
    RoleCtrl.getInstance().onceLevel(EFunOpenLevel.fairyland, this.askForAreas);
  }

  override clearCtrlState(): void {
    this.replies.clear();
    this.states.clear();
    this.opened.clear();
    this.fight_id = this.fighting = 0;
    this.dailyDungeonPage = dailyDungeonPage.coin;
  }

  /** What was asked before the connection broke brings no fight any more. */
  override finishAutoConnect(): void {
    if (!EntityMgr.getInstance().getIsFighting()) this.fighting = 0;
  }

  // ---- What the kinds have left

  private roleChanged(field: RoleField): void {
    if (field !== 'lev') return;
    const { level } = RoleCtrl.getInstance();
    // Their tries are known already: the level opens kinds and stages.
    for (const kind of this.replies.keys()) this.renew(kind);
    for (const kind of DAILY) if (level >= this.openLevelOf(kind)) this.ask(kind);
  }

  private readonly askForAreas = (): void => this.send11004(fairyland);

  /** Once, because of the player's level. */
  private ask(kind: dailyDungeonType): void {
    if (this.opened.has(kind)) return;
    this.opened.add(kind);
    this.send11004(kind);
  }

  private openLevelOf(kind: dailyDungeonType): number {
    return kind === runningMan ? DailyDungeonConst.runningManOpenLev : DailyDungeonConst.dailyDungeonOpenLev[kind - coin];
  }

  private updateScmd11004(reply: Received<11004>): void {
    this.replies.set(reply.type, reply);
    this.renew(reply.type);
  }

  /** Something that the kind's counts depend on has changed. */
  renew(kind: dailyDungeonType): void {
    const reply = this.replies.get(kind);
    if (!reply) return;
    const { m_curModel: model } = this;
    const stages =
      kind === fairyland
        ? reply.dungeon_list.flatMap(({ dungeon_id }) => model.getDataByCopyId(dungeon_id) ?? [])
        : model.stagesOf(kind);
    const tries = this.triesOf(kind, kind === fairyland && this.areas.isActive === 1);
    const state = new DungeonState(reply, stages, tries, model.priceOf(kind, reply.buy_count + 1));
    this.states.set(kind, state);
    const { DAILY_DUNGEON_SYSTEM_RED_TYPE_: free, DAILY_DUNGEON_RED_AWARD_: award } = DailyDungeonConst;
    RedCtrl.getInstance().setRed(free + kind, kind === fairyland ? this.getFairylandRedPoint() : this.hasFreeTry(kind));
    if (kind !== fairyland) RedCtrl.getInstance().setRed(award + kind, this.getRedStatusByType2(kind));
    this.sendEvent(DailyDungeonConst.SET_DUNGEON_DATA, state);
  }

  /** Free ones a day. */
  private triesOf(kind: dailyDungeonType, isPrivileged: boolean): number {
    const { count = 0, privilege_count = 0 } = this.m_curModel.getTypeConfig(kind) ?? {};
    return isPrivileged ? count + privilege_count : count;
  }

  /** Nothing until the server has told it. */
  stateOf(kind: dailyDungeonType): DungeonState | undefined {
    return this.states.get(kind);
  }

  private hasFreeTry(kind: dailyDungeonType): boolean {
    return (this.states.get(kind)?.free ?? 0) > 0 && RoleCtrl.getInstance().level >= this.openLevelOf(kind);
  }

  /** A free try is left, or an award waits. */
  getRedStatusByType(kind: dailyDungeonType): boolean {
    return this.hasFreeTry(kind) || this.getRedStatusByType2(kind);
  }

  getRedStatusByType2(kind: dailyDungeonType): boolean {
    return this.states.get(kind)?.hasAward ?? false;
  }

  /** Some area is open, and a free try is left for it. */
  getFairylandRedPoint(): boolean {
    const { enter_count = 0, total_buy_count = 0 } = this.replies.get(fairyland) ?? {};
    const tries = this.triesOf(fairyland, this.areas.isPrivileged(total_buy_count));
    return tries > enter_count && (this.states.get(fairyland)?.hasStages ?? false);
  }

  getBaseConfigByDungeonId(id: number): DungeonBaseConfig | null {
    return this.m_curModel.getDataByCopyId(id);
  }

  // ---- Requests

  send11004(type: dailyDungeonType): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11004, { type });
  }

  /** Challenges a stage. */
  send11001(dungeon_id: number): void {
    if (!FightCtrl.getInstance().isReadyOrSaysSo()) return;
    if (NetMgr.getInstance().sendOnce(NProtoNum.S11001, { dungeon_id })) this.fight_id = dungeon_id;
  }

  /**
   * The team stands. What was won meanwhile is not fought for again, which would cost a try: a broken connection has taken
   * the news of the victory with it.
   */
  fightFor(id: number, isAgain = false): void {
    const kind = this.getBaseConfigByDungeonId(id)?.type;
    if (isAgain || !kind || !this.stateOf(kind)?.isPassed(id)) this.send11001(id);
    else for (const view of [ViewConst.embattleUi, ViewConst.runningManChallengeUi]) ViewMgr.getInstance().closeView(view);
  }

  /** Sweeps a stage that was won before. */
  send11005(dungeon_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11005, { dungeon_id });
  }

  /** Claims the award of a floor. */
  send11006(dungeon_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11006, { dungeon_id });
  }

  /** Buys a try; what it was bought for follows the answer. Tells whether the request went out. */
  send11007(dungeon_id: number, dungeon_type: dailyDungeonType, type: buyType): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S11007, { dungeon_type, dungeon_id, type });
  }

  /** Asks for the privilege of the secret areas. */
  send11008(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11008, {});
  }

  /** Who has cleared a floor. */
  send11015(dungeon_id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11015, { dungeon_id });
  }

  /** Tries a stage, or sweeps it if it was won; where no try is left, the next one is paid for. */
  play(entry: DungeonEntry): void {
    const { row, dungeon, isPassed } = entry;
    const refusal = refusalOf(entry);
    if (refusal) GlobalCtrl.getInstance().showErrorMsg(refusal);
    // Nobody pays for a fight that can't begin.
    else if (!isPassed && !FightCtrl.getInstance().isReadyOrSaysSo()) return;
    else if (dungeon.cost) this.send11007(row.id, dungeon.type, isPassed ? buyType.saodang : buyType.tiaozhan);
    else if (isPassed) this.send11005(row.id);
    else this.send11001(row.id);
  }

  private bought({ dungeon_id, dungeon_type, type }: Received<11007>): void {
    if (type === buyType.tiaozhan) this.send11001(dungeon_id);
    else if (type === buyType.saodang) this.send11005(dungeon_id);
    else GlobalCtrl.getInstance().showErrorMsg('购买成功');
    // Where nothing comes of it, the try is still there.
    this.send11004(dungeon_type);
    if (type === buyType.nothing && dungeon_type === fairyland) this.areas.prepareFight(dungeon_id);
  }

  private awardClaimed(id: number): void {
    const kind = this.getBaseConfigByDungeonId(id)?.type;
    const reply = kind && this.replies.get(kind);
    if (!reply) return;
    for (const stage of reply.his_list) if (stage.dungeon_id === id) stage.is_pass_award = 1;
    this.renew(kind);
    this.sendEvent(DailyDungeonConst.SCMD_11006, id);
  }

  /** Other areas are open now, and who still fights in one comes back to them. */
  private dayHasPassed(): void {
    if (this.areas.state) this.askForAreas();
    if (this.areas.closeAll()) GlobalCtrl.getInstance().showErrorMsg('当前时间已过0点，已自动返回主城界面');
  }

  // ---- Fights

  private challenged(): void {
    this.fighting = this.fightKind;
    MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
  }

  private get fightKind(): dailyDungeonType | 0 {
    const kind = this.getBaseConfigByDungeonId(this.fight_id)?.type ?? 0;
    return kind === fairyland ? 0 : kind;
  }

  /** Seen again from its result's window it leads back there, too. */
  private fightBegins({ type, record_type }: FightRecord): void {
    if (type === ERoundFightType.dungeon && !record_type) this.fighting = this.fightKind;
  }

  private fightEnds(): void {
    this.fighting = 0;
  }

  /** A fight for a daily dungeon is watched. */
  getDungeonFightStatus(): boolean {
    return this.fighting !== 0 && this.fighting !== runningMan;
  }

  /** A fight for a floor of the tower is watched. */
  getRunningManFightStatus(): boolean {
    return this.fighting === runningMan;
  }

  /** A fight for a stage or a floor has been shown. */
  endFight(): void {
    const kind = this.fighting;
    this.fighting = 0;
    if (kind === runningMan) this.tower.endFight(this.fight_id);
    else if (kind) this.dungeons.endFight();
    else this.tower.endRecord();
  }

  // ---- Where others lead

  get dailyDungeonPage(): dailyDungeonPage {
    return this.dungeons.page;
  }

  set dailyDungeonPage(page: dailyDungeonPage) {
    this.dungeons.page = page;
  }

  openDailyDungeon(page = dailyDungeonPage.coin): void {
    this.dungeons.open(page);
  }

  openRunningManUiWithOut(): void {
    this.tower.open();
  }

  openFairyLandMainUi(): void {
    this.areas.openMap();
  }
}
