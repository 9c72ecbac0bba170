import { GlobalCtrl } from '../common/global/GlobalCtrl';
import { CtrlBase } from '../core/CtrlBase';
import { SoundMgr } from '../core/SoundMgr';
import { ETurn } from '../core/views/Turns';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import type { int64 } from '../net/int64';
import { NetMgr } from '../net/NetMgr';
import { NProtoNum } from '../net/NProtoNum';
import type { Received } from '../net/received';
import type { AwardGoods } from '../player/bag/BackpackConst';
import { BackpackCtrl } from '../player/bag/BackpackCtrl';
import { PropsCtrl } from '../player/items/PropsCtrl';
import { doors, openDoor } from '../player/main/doors';
import { funcGroup } from '../player/main/MainConst';
import { MainCtrl } from '../player/main/MainCtrl';
import { EFuncType } from '../player/main/NCityConst';
import { RoleCtrl } from '../player/role/RoleCtrl';
import { EntityMgr } from './EntityMgr';
import { type FightAward, FightConst, type FightSuccessInfo, ERoundFightType } from './FightConst';
import type { FightHeroEntry, FightRecord } from './fightMessages';
import { FightModel } from './FightModel';
import { preloadVictory } from './results/victoryShow';

/** From this level on everybody may skip fights; before it, who has ever paid. */
const SKIP_LEVEL = 30;
/** From this level on fights of the idle campaign offer it. */
const HANGUP_SKIP_LEVEL = 6;
/** A lost fight of these types is watched to its third round. */
const WATCHED_WHEN_LOST: readonly ERoundFightType[] = [
  ERoundFightType.adventure,
  ERoundFightType.fairyland_wei,
  ERoundFightType.fairyland_shu,
  ERoundFightType.fairyland_wu,
  ERoundFightType.fairyland_qun,
];
/** Fights that come unasked are watched on the fight's own screen. */
const BRINGS_ITS_SCREEN: readonly ERoundFightType[] = [
  ERoundFightType.expedition,
  ERoundFightType.guild,
  ERoundFightType.arena,
  ERoundFightType.guildWar,
  ERoundFightType.adventure,
];
const BUSY = '当前有一场战斗正在进行中';
/** Its door, as the places where goods are obtained have it. */
const GUILD_DUNGEON = 10;
const RESULT_WINDOWS = [ViewConst.fightSuccessUi, ViewConst.fightFailUi, ViewConst.exchangSuccessUi];

/** Receives fights, has them shown, and goes on from there as the feature behind each of them wants it. */
export class FightCtrl extends CtrlBase<FightModel> {
  protected override m_curModel = new FightModel();
  /** The last fight that was shown, until its result has been seen. */
  private m_roundFightData: FightRecord | undefined;
  private m_fightType = ERoundFightType.none;
  /** The player closes a result only to see what lies below it. */
  private staysThere = false;

  constructor() {
    super();
    EntityMgr.getInstance().serve(this);
    ViewMgr.getInstance().turns.heldUpBy((turn) => this.isHeldUp(turn));
  }

  /** Whoever watches a fight isn't disturbed; while one goes on unseen, or is on its way, its result is still to come. */
  private isHeldUp(turn: ETurn): boolean {
    const isFighting = EntityMgr.getInstance().getIsFighting();
    if (isFighting && MainCtrl.getInstance().isCurFunc(funcGroup.fight)) return true;
    return turn >= ETurn.level && (isFighting || this.isComing);
  }

  /** A fight, or one that is seen again, is on its way. */
  private get isComing(): boolean {
    return NetMgr.getInstance().isAsked(NProtoNum.S14009) || doors.isFightComing?.() === true;
  }

  get model(): FightModel {
    return this.m_curModel;
  }

  override registerNetListener(): void {
    this.onMessage(14002, this.recvFightFrame);
    this.onReply(14009);
  }

  override clearCtrlState(): void {
    EntityMgr.getInstance().clearStage();
    this.m_roundFightData = undefined;
    this.m_fightType = ERoundFightType.none;
  }

  // ---- Fights

  /** Whether a fight can begin; if another one is shown, or on its way, the player hears so. */
  isReadyOrSaysSo(whileWatching = BUSY): boolean {
    const isFighting = EntityMgr.getInstance().getIsFighting();
    const isReady = !isFighting && !this.isComing;
    if (!isReady) GlobalCtrl.getInstance().showErrorMsg(isFighting ? whileWatching : BUSY);
    return isReady;
  }

  /** One that comes while another is shown is dropped. */
  private recvFightFrame(record: Received<14002>): void {
    NetMgr.getInstance().forgetRequest(NProtoNum.S14009);
    if (EntityMgr.getInstance().getIsFighting() || !record.role_list.length) return;
    if (BRINGS_ITS_SCREEN.includes(record.type)) MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
    this.executeShowRoundFight(record);
  }

  private executeShowRoundFight(record: FightRecord): void {
    this.m_roundFightData = record;
    this.m_fightType = record.type;
    const effects = this.model.getFightSceneEftDataGroup(record.scene_id) ?? [];
    preloadVictory();
    this.sendEvent(FightConst.FIGHT_BEGINS_EVT, record);
    EntityMgr.getInstance().enterRoundFight(record, effects, this.isPassShown(record));
    this.showFightScreen();
  }

  private isPassShown({ type, record_type, result, is_skip }: FightRecord): boolean {
    if (type === ERoundFightType.hangup) return RoleCtrl.getInstance().level >= HANGUP_SKIP_LEVEL;
    return record_type > 0 || !WATCHED_WHEN_LOST.includes(type) || (result === 1 && is_skip !== 0);
  }

  /** Whoever watches a fight sees neither the player's bar nor the idle campaign. */
  showFightScreen(): void {
    const isFighting = EntityMgr.getInstance().getIsFighting();
    MainCtrl.getInstance().setMainUpVisible(!isFighting || !MainCtrl.getInstance().isCurFunc(funcGroup.fight));
    const idleScreen = ViewMgr.getInstance().getViewByName(ViewConst.hangupUi);
    if (idleScreen) idleScreen.visible = !isFighting;
  }

  /** Watches a fight that the server has kept. */
  lookRecord(recordId: int64): void {
    this.send14009(recordId);
  }

  send14009(record_id: int64): void {
    if (!this.isReadyOrSaysSo('战斗中无法查看录像')) return;
    MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
    NetMgr.getInstance().sendMsg(NProtoNum.S14009, { record_id });
  }

  replayCurRoundFight(): void {
    const record = this.m_roundFightData;
    if (!record) return;
    for (const id of [...RESULT_WINDOWS, ViewConst.fightCountUi]) ViewMgr.getInstance().closeView(id);
    MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
    this.executeShowRoundFight(record);
  }

  // ---- What others ask

  getFightType(): ERoundFightType {
    return this.m_fightType;
  }

  isJudgeFightType(type: ERoundFightType): boolean {
    return this.m_fightType === type;
  }

  isArenaFight(): boolean {
    return this.isJudgeFightType(ERoundFightType.arena);
  }

  isExpeditionFight(): boolean {
    return this.isJudgeFightType(ERoundFightType.expedition);
  }

  isGuildBossFight(): boolean {
    return this.isJudgeFightType(ERoundFightType.guildBoss);
  }

  isGuildBossSnatchFight(): boolean {
    return this.isJudgeFightType(ERoundFightType.guildBossSnatch);
  }

  /** The fight that is shown is one of a run, and others follow. */
  isStillEndlessFight(): boolean {
    return doors.fightsGoOn[this.m_fightType]?.() ?? false;
  }

  get record(): FightRecord | undefined {
    return this.m_roundFightData;
  }

  getIsFightSuccess(): boolean {
    return this.m_roundFightData?.result === 1;
  }

  getIsRecord(): boolean {
    return (this.m_roundFightData?.record_type ?? 0) > 0;
  }

  getFightActorData(group: number, id: number): FightHeroEntry | undefined {
    const sides = this.m_roundFightData?.role_list.filter((side) => side.group === group) ?? [];
    return sides.flatMap(({ hero_list }) => hero_list).find((hero) => hero.id === id);
  }

  /** Whether the player may skip the fight. Who may not is told so. */
  getIsJump(): boolean {
    if (this.getIsRecord() || this.isJudgeFightType(ERoundFightType.chanllage)) return true;
    const role = RoleCtrl.getInstance().getRoleInfo();
    if ((role?.lev ?? 0) >= SKIP_LEVEL || (role?.money ?? 0) > 0) return true;
    GlobalCtrl.getInstance().showErrorMsg('达到30级或者首充后才能跳过哦');
    return false;
  }

  // ---- After a fight

  executeFinishFight(isSkipped = false): void {
    const type = this.m_fightType;
    const isOver = isSkipped || !this.isStillEndlessFight();
    this.m_fightType = ERoundFightType.none;
    const end = doors.fightEnds[type];
    if (end) end(isSkipped);
    else this.leaveFightScreen();
    this.sendEvent(FightConst.FIGHT_ENDS_EVT);
    // Some have no result to look at: what follows its end comes all the same.
    if (isOver && !this.getIsRecord()) ViewMgr.getInstance().turns.take(ETurn.level, this, () => this.resultClosed());
  }

  /**
   * Back to what the player sees between fights: the idle campaign, where he has watched the fight on its tab. `then` opens
   * what shall lie over it.
   */
  leaveFightScreen(then?: () => void): void {
    if (MainCtrl.getInstance().isCurFunc(funcGroup.fight)) doors.mainFuncs[funcGroup.fight]?.open(then);
    else then?.();
    MainCtrl.getInstance().setMainUpVisible(true);
  }

  private takeReward(): AwardGoods[] | null {
    const goods = BackpackCtrl.getInstance().getRealFightReward();
    BackpackCtrl.getInstance().clearFightReward();
    return goods;
  }

  private awardsOf(goods = this.takeReward()): FightAward[] | undefined {
    return goods?.map(({ base_id, num = 0 }) => {
      const data = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
      return { itemId: base_id, data, count: num, name: data?.name ?? '' };
    });
  }

  /**
   * The window of a victory with the player's level; whoever knows what experience it was before adds that. A run of several
   * fights brings `goods` of its own.
   */
  showFightSuccess(complete?: (info: FightSuccessInfo) => void, goods?: AwardGoods[]): void {
    const role = RoleCtrl.getInstance().getRoleInfo();
    const awardsInfo = this.awardsOf(goods);
    const info: FightSuccessInfo = {
      ...(role && { lv: role.lev, curExp: role.exp, maxExp: role.exp_max, lastCurExp: role.exp?.dataNum ?? 0 }),
      ...(awardsInfo && { awardsInfo }),
    };
    complete?.(info);
    if ((info.maxExp?.dataNum ?? 0) <= (info.lastMaxExp ?? 0)) info.lastMaxExp = 0;
    this.openSuccess(FightConst.UPDATE_SUCCESS_RESULT_EVT, info);
  }

  /** Victories elsewhere show what they brought, also an empty list; without any, as after a replay, there is no window. */
  showExpeditionFightSuccess(): void {
    const awardsInfo = this.awardsOf();
    if (awardsInfo) this.openSuccess(FightConst.UPDATE_EXPEDITION_SUCCESS_RESULT_EVT, { awardsInfo });
  }

  /** Gives whether there was something to show. */
  showDungeonFightSuccess(hurt?: int64): boolean {
    const awardsInfo = this.awardsOf();
    if (!awardsInfo) return false;
    this.openSuccess(FightConst.UPDATE_GUILD_DUNGEON_SUCCESS_RESULT_EVT, { awardsInfo, ...(hurt && { hurt }) });
    return true;
  }

  private openSuccess(event: typeof FightConst.UPDATE_SUCCESS_RESULT_EVT, info: FightSuccessInfo): void {
    this.openWith(ViewConst.fightSuccessUi, event, info);
    SoundMgr.getInstance().playSound('ui/fightsuccess');
  }

  /** `kind` decides what the window offers, and where it leads when it closes; `closesItself` after a while. */
  showFightFailUi(kind = ERoundFightType.test, closesItself = false): void {
    ViewMgr.getInstance().showView(ViewConst.fightFailUi, [], () => {
      this.sendEvent(FightConst.SET_FIGHT_FAIL_TYPE, kind);
      this.showExchangeEndUiData();
      if (closesItself) this.sendEvent(FightConst.FIGHT_FAIL_START_TIME_EVT);
    });
  }

  showExchangSuccessUi(...what: (typeof FightConst.SET_FIGHT_EXCHANG_TYPE)['tells']): void {
    ViewMgr.getInstance().showView(ViewConst.exchangSuccessUi, [], () => {
      this.showExchangeEndUiData();
      this.sendEvent(FightConst.SET_FIGHT_EXCHANG_TYPE, ...what);
    });
  }

  private showExchangeEndUiData(): void {
    this.sendEvent(FightConst.SET_FIGHT_EXCHANG_END_EVT, this.m_roundFightData?.role_list ?? []);
  }

  /** The result has been seen. */
  closeFightResultView(staysThere = true): void {
    this.staysThere = staysThere;
    for (const id of RESULT_WINDOWS) ViewMgr.getInstance().closeView(id);
  }

  closeExchangSuccessUi(): void {
    this.closeFightResultView();
  }

  /** After a fight with a boss of the guild's dungeon whoever has stayed goes back there. */
  closeGuildDungeonFightResultView(): void {
    this.closeFightResultView();
    if (MainCtrl.getInstance().isCurFunc(funcGroup.fight)) openDoor(doors.ways[GUILD_DUNGEON]);
  }

  /** Whoever closed a result's window, the game goes on, unless the fight is seen again. */
  resultClosed(): void {
    const { m_roundFightData: record, staysThere } = this;
    this.staysThere = false;
    if (!record || EntityMgr.getInstance().getIsFighting()) return;
    this.m_roundFightData = undefined;
    this.showFightScreen();
    this.sendEvent(FightConst.FIGHT_LEFT_EVT, record, staysThere);
  }

  // ---- Ways to grow stronger, from the window of a defeat

  showRecruitView(): void {
    this.closeFightResultView(false);
    MainCtrl.getInstance().selectMainFunc(funcGroup.city);
    openDoor(doors.funcs[EFuncType.recruit]);
  }

  showHeroView(): void {
    this.closeFightResultView(false);
    MainCtrl.getInstance().selectMainFunc(funcGroup.hero);
  }

  showCombView(): void {
    this.closeFightResultView(false);
    openDoor(doors.funcs[EFuncType.combEquip]);
  }

  // ---- Statistics

  /** What everybody in the fight has done; nothing where nobody has counted. */
  showFightCountUi(): void {
    const record = this.m_roundFightData;
    if (!record?.hero_stat.length) return;
    ViewMgr.getInstance().showView(ViewConst.fightCountUi, [], () => {
      this.sendEvent(FightConst.INIT_COUNT_UI_EVT, record);
      this.selectCountStatus(1);
    });
  }

  /** Tabs count from 1. */
  selectCountStatus(tab: number): void {
    this.sendEvent(FightConst.SELECT_COUNT_EVT, tab);
  }

  closeFightCountUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.fightCountUi);
  }
}
