import { EntityMgr } from '../../battle/EntityMgr';
import { ERoundFightType, FightConst } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import type { FightRecord } from '../../battle/fightMessages';
import { embattleHelpType, embattleType } from '../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../battle/formation/EmbattleCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import type { Helper } from '../../player/main/doors';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ExperienceCtrl } from '../hubs/ExperienceCtrl';
import { RankConst, RankType } from '../rank/RankConst';
import { RankCtrl } from '../rank/RankCtrl';
import { type assistType, type DescSection, EndlessTrialConst, statusType } from './EndlessTrialConst';
import { EndlessTrialModel } from './EndlessTrialModel';
import { LentHeroes } from './LentHeroes';
import type {
  AssistHeroEntry,
  EndlessAccumulatedReward,
  EndlessFightResult,
  EndlessRankRewardRow,
  EndlessTrialState,
  FirstClearRewardEntry,
} from './trialRecords';
import { TRIAL_RULES } from './trialRules';

export const WALL_PICTURES = ['endlesstrial/sw_bg_di.jpg', 'endlesstrial/sw_bg_gy.png'] as const;
const SHEET = 'endlesstrial.json';

const idsOf = (list: readonly { id: number }[]): number[] => list.map(({ id }) => id);
const ascending = (list: readonly { id: number }[]): number[] => idsOf(list).sort((a, b) => a - b);

/**
 * The endless trial: one team against stage after stage. The server fights them, up to five with each buff; the client shows
 * one after the other. Its rules window serves every feature.
 */
export class EndlessTrialCtrl extends CtrlBase<EndlessTrialModel> {
  protected override m_curModel = new EndlessTrialModel();
  readonly lent = new LentHeroes(this);
  private state: EndlessTrialState | undefined;
  /** Whether the player is still where he has asked for the trial. */
  private isStillThere = () => true;
  /** Who helps; told with a run's first requests only. */
  private helper: Helper | undefined;
  private result: EndlessFightResult | undefined;
  /** The last pick's fights have been won, and the run goes on. */
  private isWon = false;
  /** Stages of the last pick: all of them, and those that are still to be watched. */
  private fought: number[] = [];
  private toWatch: number[] = [];
  /** A stage's fight has been asked for: the next one that begins is it. */
  private isComing = false;
  /** A run is being watched, in a fight or between two. */
  private isWatching = false;
  /** Stages that were watched since the trial's window was last open, but for those that the state tells. */
  private watched: number[] = [];
  private m_max_id = 0;
  private m_fight_id = 0;
  /** The player's place in the ranking, 0 for none. */
  private m_my_rank = 0;

  override registerNetListener(): void {
    this.onMessage(11030, this.receiveState);
    this.onMessage(11031, this.receiveFights);
    this.onReply(11032, ({ id }) => this.claimed(id));
    this.onMessage(11033, this.receiveTeam);
    this.onMessage(11034, this.receiveStage);
    this.onMessage(11035, this.receiveQuit);
    this.onMessage(14020, (lists) => this.lent.receive(lists));
    this.onReply(14021, ({ type }) => this.send14020(type));
    this.onReply(14022, ({ role_id }) => this.lent.move(role_id, true));
    this.onReply(14023, ({ type, role_id }) => type === embattleHelpType.emdless && this.lent.move(role_id, false));
    this.addEventListener(EndlessTrialConst.GET_HERO_LIST_DATA_BY_TYPE, this.lent.show, this.lent);
    RankCtrl.getInstance().addEventListener(RankConst.SCMD_15001_HANDLER, this.setRankData, this);
    MainCtrl.getInstance().addEventListener(MainConst.updateFuncSelectEvent, this.backToRun, this);
    FightCtrl.getInstance().addEventListener(FightConst.FIGHT_BEGINS_EVT, this.fightBegins, this);
  }

  override reqDataBeforeEnter(): void {
    this.send11030(1);
    this.send14020(embattleHelpType.emdless);
    this.send14020(embattleHelpType.expedition);
  }

  override clearCtrlState(): void {
    this.state = this.helper = this.result = undefined;
    this.lent.clear();
    this.isWon = this.isComing = this.isWatching = false;
    this.fought = [];
    this.toWatch = [];
    this.watched = [];
    this.m_max_id = this.m_fight_id = this.m_my_rank = 0;
  }

  /** Whatever was asked before has no answer: the server may have fought the pick, or sent the fight. */
  override finishAutoConnect(): void {
    if (ViewMgr.getInstance().viewIsVisible(ViewConst.endlesstrialBuffUi)) {
      this.closeEndlessTrialBuffUi();
      this.send11030();
    }
    if (this.isWatching && !EntityMgr.getInstance().getIsFighting()) this.executeRemainStageShow();
  }

  // ---- The state, and the windows that fit it

  openEndlessTrialUiFun(): void {
    const { ENDLESS_TRIAL_OPEN_LEV: level } = EndlessTrialConst;
    if (RoleCtrl.getInstance().level < level) {
      GlobalCtrl.getInstance().showErrorMsg(`角色${level}级开启`);
      return;
    }
    this.send11030();
    this.isStillThere = ViewMgr.getInstance().fromHere();
  }

  /** 0 opens the window that fits, 1 only asks for news. */
  send11030(sign = 0): void {
    if (sign === 0) this.isStillThere = () => true;
    NetMgr.getInstance().sendMsg(NProtoNum.S11030, { sign });
  }

  private receiveState({ sign, first_award_ids, today_pass_ids, ...rest }: Received<11030>): void {
    const { status, max_id } = rest;
    const wasRunning = this.state?.status === statusType.fighting;
    this.state = { ...rest, first_award_ids: ascending(first_award_ids), today_pass_ids: ascending(today_pass_ids) };
    this.m_max_id = max_id;
    const isRunning = status === statusType.fighting;
    if (!isRunning) this.isWon = false;
    const opens = sign === 0 && this.isStillThere();
    if (opens && isRunning) this.openEndlessTrialBuffUi();
    else if (opens) this.openEndlessTrialUi();
    else this.sendEvent(EndlessTrialConst.UPDATE_ENDLESS_TRIAL_DATA, this.state);
    if (sign !== 0 && wasRunning && !isRunning) this.leaveEndedRun();
    this.updateRed(embattleHelpType.emdless);
  }

  /** At midnight the server has fought it to its end. */
  private leaveEndedRun(): void {
    if (!ViewMgr.getInstance().viewIsVisible(ViewConst.endlesstrialBuffUi)) return;
    this.closeEndlessTrialBuffUi();
    this.showEndOfRun();
  }

  openEndlessTrialUi(): void {
    this.watched = [];
    ViewMgr.getInstance().showView(ViewConst.endlesstrialUi, [SHEET, ...WALL_PICTURES]);
  }

  exeAfterEndlessTrialUi(): void {
    if (this.state) this.sendEvent(EndlessTrialConst.UPDATE_ENDLESS_TRIAL_DATA, this.state);
    this.send14020(embattleHelpType.emdless);
  }

  closeEndlessTrialUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.endlesstrialUi);
  }

  // ---- A run

  /** The player arranges the team; the run begins once it is saved. One that waits for a buff goes on. */
  arrangeTeam(): void {
    if (this.state?.status === statusType.fighting) this.send11030();
    else EmbattleCtrl.getInstance().openEmbattle(embattleType.trial);
  }

  openEndlessTrialBuffUi(helper?: Helper): void {
    this.helper = helper;
    ViewMgr.getInstance().closeView(ViewConst.embattleUi);
    ViewMgr.getInstance().showView(ViewConst.endlesstrialBuffUi, [SHEET], () => this.send11033());
  }

  closeEndlessTrialBuffUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.endlesstrialBuffUi);
  }

  private get helperFields(): { assist_role_id: int64; assist_pos: number } {
    return { assist_role_id: this.helper?.role_id ?? new int64(), assist_pos: this.helper?.pos ?? 0 };
  }

  private send11033(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11033, this.helperFields);
  }

  /** Without a run there is nothing to choose. */
  private receiveTeam({ enter_id, buff_list, hero_list }: Received<11033>): void {
    if (!enter_id) {
      this.closeEndlessTrialBuffUi();
      return;
    }
    this.setFightId(enter_id);
    const buffList = buff_list.map(({ id }) => ({ id, buff_base: FightCtrl.getInstance().model.getBuffData(id) }));
    this.sendEvent(EndlessTrialConst.SET_BUFF_AND_HERO_LIST_DATA, { enter_id, buffList, heroList: hero_list });
  }

  /** A second pick waits for the answer to the first. */
  choiceBuffId(buff_id: number): void {
    if (EntityMgr.getInstance().getIsFighting()) {
      GlobalCtrl.getInstance().showErrorMsg('当前有一场战斗正在进行中');
      this.closeEndlessTrialBuffUi();
    } else NetMgr.getInstance().sendOnce(NProtoNum.S11031, { ...this.helperFields, buff_id });
  }

  private receiveFights({ res, msg, is_win, buff_id, ids }: Received<11031>): void {
    if (!res) GlobalCtrl.getInstance().showErrorMsg(msg);
    if (!res || !ids.length) {
      // What the window offers is no longer what the server would take.
      this.closeEndlessTrialBuffUi();
      this.send11030();
      return;
    }
    this.isWon = is_win === 1;
    this.fought = idsOf(ids);
    this.toWatch = [...this.fought];
    this.executeRemainStageShow();
    this.result = { buff_base: FightCtrl.getInstance().model.getBuffData(buff_id), getRewardGKId: this.fought.at(-1)! };
    this.sendEvent(EndlessTrialConst.SET_ENDLESS_FIGHT_RESULT_DATA, this.result);
  }

  // ---- Its fights, one after the other

  get isBeingWatched(): boolean {
    return this.isWatching;
  }

  /** Every stage of the last pick has been shown. */
  isStageEmpty(): boolean {
    return !this.toWatch.length;
  }

  executeRemainStageShow(): void {
    // Who has quit only waits for the answer.
    if (NetMgr.getInstance().isAwaited(NProtoNum.S11035)) return;
    const [next] = this.toWatch;
    if (next === undefined) this.finishEndlessFight();
    else NetMgr.getInstance().sendOnce(NProtoNum.S11034, { id: next });
  }

  private receiveStage({ res, msg, id }: Received<11034>): void {
    if (!res) {
      GlobalCtrl.getInstance().showErrorMsg(msg);
      this.finishEndlessFight();
      return;
    }
    this.setFightId(id);
    if (this.fought.includes(id - 1)) this.addHasFightPassId(id - 1);
    this.toWatch = this.toWatch.filter((stage) => stage !== id);
    this.isComing = true;
  }

  /** Another fight has taken the stage, or this one is seen again: then the run waits until the player comes back to it. */
  private fightBegins({ type }: FightRecord): void {
    const isNext = type === ERoundFightType.endlessTrial && this.isComing;
    const isFirst = isNext && !this.isWatching;
    this.isComing = false;
    this.isWatching = isNext;
    if (isFirst) this.openEndlessTrialFigthUi();
    else if (!isNext) ViewMgr.getInstance().closeView(ViewConst.endlessTrialFightUi);
  }

  /** A fight of the trial has been shown. */
  endFight(isSkipped: boolean): void {
    if (this.isWatching && !isSkipped) this.executeRemainStageShow();
    else this.finishEndlessFight();
  }

  openEndlessTrialFigthUi(): void {
    if (!MainCtrl.getInstance().isCurFunc(funcGroup.fight)) MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
    ViewMgr.getInstance().showView(ViewConst.endlessTrialFightUi, [SHEET]);
    this.closeEndlessTrialBuffUi();
  }

  private backToRun(func: funcGroup): void {
    if (func === funcGroup.fight && this.isWatching) this.openEndlessTrialFigthUi();
  }

  /** What hasn't been watched is passed over. Who looks elsewhere finds the run where he left it. */
  finishEndlessFight(): void {
    this.toWatch = [];
    this.isWatching = this.isComing = false;
    if (MainCtrl.getInstance().isCurFunc(funcGroup.fight)) this.closeEndlessTrialFigthUi(this.isWon);
    MainCtrl.getInstance().setMainUpVisible(true);
    for (const stage of this.fought) this.addHasFightPassId(stage);
  }

  /** On to the next buff; after a run to what it has brought. */
  closeEndlessTrialFigthUi(goesOn: boolean): void {
    this.isWon = false;
    MainCtrl.getInstance().selectMainFunc(funcGroup.city);
    if (goesOn) {
      this.openEndlessTrialBuffUi();
      return;
    }
    this.showEndOfRun();
  }

  /** The trial's window, and over it what the run has brought. */
  private showEndOfRun(): void {
    this.send11030();
    const bag = BackpackCtrl.getInstance();
    const goods = bag.getEndlessFightReward();
    bag.clearEndlessFightReward();
    if (goods) FightCtrl.getInstance().showFightSuccess(undefined, goods);
  }

  send11035(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11035, {});
  }

  private receiveQuit({ res, msg }: Received<11035>): void {
    const isFighting = EntityMgr.getInstance().getIsFighting();
    if (!res) {
      GlobalCtrl.getInstance().showErrorMsg(msg);
      if (!isFighting) this.executeRemainStageShow();
      return;
    }
    this.isWon = false;
    if (isFighting) EntityMgr.getInstance().fightPass(true);
    else this.finishEndlessFight();
  }

  // ---- Progress and rewards

  /** Whoever enters a stage has won the one before it. */
  setFightId(id: number): void {
    this.m_fight_id = id;
    this.m_max_id = Math.max(this.m_max_id, id - 1);
    this.sendEvent(EndlessTrialConst.UPDATE_ST_REWARD_DATA);
  }

  getFightId(): number {
    return this.m_fight_id;
  }

  /** The best stage ever won. */
  getMaxId(): number {
    return this.m_max_id;
  }

  getFightResult(): EndlessFightResult | undefined {
    return this.result;
  }

  addHasFightPassId(stage: number): void {
    if (this.state?.today_pass_ids.includes(stage) || this.watched.includes(stage)) return;
    this.watched.push(stage);
    this.sendEvent(EndlessTrialConst.UPDATE_ACCUMULATIVE_REWARD_DATA, this.getAccumulativeReward());
  }

  /** What the day has brought so far, as the player can tell; the server pays. */
  getAccumulativeReward(): EndlessAccumulatedReward {
    return this.m_curModel.rewardFor([...(this.state?.today_pass_ids ?? []), ...this.watched]);
  }

  getNextSTRewardData(stage: number): FirstClearRewardEntry | undefined {
    return this.m_curModel.firstClears.find(({ id }) => id > stage);
  }

  getSTRewardData(stage: number): FirstClearRewardEntry | undefined {
    return this.m_curModel.firstClears.find(({ id }) => id === stage);
  }

  /** The stage of the reward that is claimed next; the first one again when all have been. */
  getNextGetRewadId(): number {
    const last = this.state?.first_award_ids.at(-1) ?? 0;
    return (this.getNextSTRewardData(last) ?? this.getNextSTRewardData(0))?.id ?? 0;
  }

  send11032(id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11032, { id });
  }

  private claimed(id: number): void {
    this.state?.first_award_ids.push(id);
    this.sendEvent(EndlessTrialConst.UPDATE_ST_REWARD_DATA);
  }

  // ---- The ranking

  getEndlessRankData(): void {
    RankCtrl.getInstance().getEndlessTriaRankDataList();
  }

  setRankData({ type, list, self_rank }: Received<15001>): void {
    if (type !== RankType.endlessTrial) return;
    this.m_my_rank = self_rank;
    const rows = list.map(({ rank, val1, name }) => ({ rank, num: val1.dataNum, name }));
    this.sendEvent(EndlessTrialConst.SET_ENDLESS_TRIAL_RANK_DATA, rows, self_rank);
  }

  /** The whole ranking. */
  openRanking(): void {
    RankCtrl.getInstance().showList(RankType.endlessTrial);
  }

  getRankRewardData(rank: number): EndlessRankRewardRow | undefined {
    return this.m_curModel.rankRewards.find(({ min, max }) => rank >= min && rank <= max);
  }

  openEndlessTriaRankSystemUi(): void {
    this.openWith(ViewConst.endlessTrialRankSystemUi, EndlessTrialConst.SET_ENDLESS_RANK_SYSTEM_MY_DATA, this.m_my_rank);
  }

  // ---- Lent heroes

  openEndlessTriaHelpSystemUi(): void {
    ViewMgr.getInstance().showView(ViewConst.endlessTriaHelpSystemUi, [SHEET], () => this.send14020(embattleHelpType.emdless));
  }

  openExpeditionSupportUi(): void {
    ViewMgr.getInstance().showView(ViewConst.expeditionSupportUi, [SHEET], () => this.send14020(embattleHelpType.expedition));
  }

  getAssistListByType(type: assistType): AssistHeroEntry[] {
    return this.lent.ofType(type);
  }

  send14020(type: embattleHelpType): void {
    this.lent.send14020(type);
  }

  send14021(type: embattleHelpType, heroId: number): void {
    this.lent.send14021(type, heroId);
  }

  send14022(type: embattleHelpType, owner: int64): void {
    this.lent.send14022(type, owner);
  }

  send14023(type: embattleHelpType, owner: int64): void {
    this.lent.send14023(type, owner);
  }

  // ---- Red dots

  updateRed(type: embattleHelpType): void {
    this.lent.checkCanDispatchRed(type);
    if (type === embattleHelpType.emdless) this.checkTodayNotFightRed();
    ExperienceCtrl.getInstance().checkExperienceRed();
  }

  private checkTodayNotFightRed(): void {
    const isOpen = RoleCtrl.getInstance().level >= EndlessTrialConst.ENDLESS_TRIAL_OPEN_LEV;
    const { ENDLESS_TRIAL_SYSTEM_RED_FIGHT: begin, ENDLESS_TRIAL_SYSTEM_RED_MAIN: all } = EndlessTrialConst;
    RedCtrl.getInstance().setRedDotState(begin, all, isOpen && this.state?.status === statusType.prepare);
  }

  getEndlessAllRed(): boolean {
    return RedCtrl.getInstance().getRedDotIsShow(EndlessTrialConst.ENDLESS_TRIAL_SYSTEM_RED_MAIN);
  }

  // ---- Rules

  onClickWenHao(): void {
    this.openEndlessTrialDescUi(TRIAL_RULES);
  }

  /** Shows the rules of any feature. */
  openEndlessTrialDescUi(sections: readonly DescSection[]): void {
    const tell = () => this.sendEvent(EndlessTrialConst.SET_ENDLESS_TRIAL_DESC_UI_DATA, sections);
    ViewMgr.getInstance().showView(ViewConst.endlessTrialDescUi, [], tell);
  }

  /** The window closes itself. */
  closeEndlessTrialDescUi(): void {}
}
