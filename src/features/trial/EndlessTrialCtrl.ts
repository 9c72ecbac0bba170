import { EntityMgr } from '../../battle/EntityMgr';
import { FightConst } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import { embattleHelpType, embattleType } from '../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../battle/formation/EmbattleCtrl';
import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { RoleField } from '../../common/global/RoleInfo';
import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { anywhere, ViewMgr } from '../../core/views/ViewMgr';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import type { Helper } from '../../player/main/doors';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import type { DescSection } from '../../player/tips/rules';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { RankConst, RankType } from '../rank/RankConst';
import { RankCtrl } from '../rank/RankCtrl';
import { type assistType, EndlessTrialConst, statusType } from './EndlessTrialConst';
import { EndlessTrialModel } from './EndlessTrialModel';
import { LentHeroes } from './LentHeroes';
import { TrialProgress } from './TrialProgress';
import type { AssistHeroEntry, EndlessRankRewardRow } from './trialRecords';
import { TRIAL_RULES } from './trialRules';
import { TrialRun } from './TrialRun';

export const WALL_PICTURES = ['endlesstrial/sw_bg_di.jpg', 'endlesstrial/sw_bg_gy.png'] as const;
const SHEET = 'endlesstrial.json';

/** The endless trial: one team against stage after stage, and heroes that friends lend for it. */
export class EndlessTrialCtrl extends CtrlBase<EndlessTrialModel> {
  protected override m_curModel = new EndlessTrialModel();
  readonly lent = new LentHeroes(this);
  readonly progress = new TrialProgress(this);
  readonly run = new TrialRun(this);
  /** Where the player asked for the way in. */
  private entrance = anywhere;
  /** The player's place in the ranking, 0 for none. */
  private m_my_rank = 0;

  override registerNetListener(): void {
    const { run } = this;
    this.onMessage(11030, this.receiveState);
    this.onMessage(11031, (fights) => run.receiveFights(fights));
    this.onReply(11032, ({ id }) => this.progress.claimed(id));
    this.onMessage(11033, (team) => run.receiveTeam(team));
    this.onMessage(11034, (stage) => run.receiveStage(stage));
    this.onMessage(11035, (answer) => run.receiveQuit(answer));
    this.onMessage(14020, (lists) => this.lent.receive(lists));
    this.onReply(14021, ({ type }) => this.send14020(type));
    this.onReply(14022, (answer) => this.lent.move(answer, true));
    this.onReply(14023, (answer) => answer.type === embattleHelpType.emdless && this.lent.move(answer, false));
    this.addEventListener(EndlessTrialConst.GET_HERO_LIST_DATA_BY_TYPE, this.lent.show, this.lent);
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.roleChanged, this);
    RankCtrl.getInstance().addEventListener(RankConst.SCMD_15001_HANDLER, this.setRankData, this);
    MainCtrl.getInstance().addEventListener(MainConst.updateFuncSelectEvent, run.comeBack, run);
    FightCtrl.getInstance().addEventListener(FightConst.FIGHT_BEGINS_EVT, run.fightBegins, run);
  }

  override reqDataBeforeEnter(): void {
    this.send11030(1);
    this.send14020(embattleHelpType.emdless);
    this.send14020(embattleHelpType.expedition);
  }

  override clearCtrlState(): void {
    this.progress.clear();
    this.run.clear();
    this.lent.clear();
    this.m_my_rank = 0;
  }

  /** Whatever was asked before has no answer: the server may have fought the pick, or sent the fight. */
  override finishAutoConnect(): void {
    if (ViewMgr.getInstance().viewIsVisible(ViewConst.endlesstrialBuffUi)) {
      this.closeEndlessTrialBuffUi();
      this.send11030();
    }
    if (this.run.isWatching && !EntityMgr.getInstance().getIsFighting()) this.run.executeRemainStageShow();
  }

  // ---- The state, and the windows that fit it

  openEndlessTrialUiFun(): void {
    const { ENDLESS_TRIAL_OPEN_LEV: level } = EndlessTrialConst;
    if (RoleCtrl.getInstance().level < level) {
      GlobalCtrl.getInstance().showErrorMsg(`角色${level}级开启`);
      return;
    }
    this.send11030();
    this.entrance = ViewMgr.getInstance().fromHere();
  }

  /** 0 opens the window that fits, 1 only asks for news. */
  send11030(sign = 0): void {
    if (sign === 0) this.entrance = anywhere;
    NetMgr.getInstance().sendMsg(NProtoNum.S11030, { sign });
  }

  private receiveState({ sign, ...told }: Received<11030>): void {
    const wasRunning = this.progress.isRunning;
    const state = this.progress.receive(told);
    const { isRunning } = this.progress;
    if (!isRunning) this.run.end();
    const open = () => (isRunning ? this.openEndlessTrialBuffUi() : this.openEndlessTrialUi());
    if (sign !== 0 || !this.entrance(open)) this.sendEvent(EndlessTrialConst.UPDATE_ENDLESS_TRIAL_DATA, state);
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
    this.progress.forgetWatched();
    ViewMgr.getInstance().showView(ViewConst.endlesstrialUi, [SHEET, ...WALL_PICTURES]);
  }

  exeAfterEndlessTrialUi(): void {
    const { state } = this.progress;
    if (state) this.sendEvent(EndlessTrialConst.UPDATE_ENDLESS_TRIAL_DATA, state);
    this.send14020(embattleHelpType.emdless);
  }

  closeEndlessTrialUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.endlesstrialUi);
  }

  // ---- A run

  /** The player arranges the team; the run begins once it is saved. One that waits for a buff goes on. */
  arrangeTeam(): void {
    if (this.progress.isRunning) this.send11030();
    else EmbattleCtrl.getInstance().openEmbattle(embattleType.trial);
  }

  openEndlessTrialBuffUi(helper?: Helper): void {
    this.run.helper = helper;
    ViewMgr.getInstance().closeView(ViewConst.embattleUi);
    ViewMgr.getInstance().showView(ViewConst.endlesstrialBuffUi, [SHEET], () => this.run.send11033());
  }

  closeEndlessTrialBuffUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.endlesstrialBuffUi);
  }

  openEndlessTrialFigthUi(): void {
    if (!MainCtrl.getInstance().isCurFunc(funcGroup.fight)) MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
    ViewMgr.getInstance().showView(ViewConst.endlessTrialFightUi, [SHEET]);
    this.closeEndlessTrialBuffUi();
  }

  /** The trial's window, and over it what the run has brought. */
  showEndOfRun(): void {
    this.send11030();
    const bag = BackpackCtrl.getInstance();
    const goods = bag.getEndlessFightReward();
    bag.clearEndlessFightReward();
    if (goods) FightCtrl.getInstance().showFightSuccess(undefined, goods);
  }

  // ---- What others ask of a run

  get isBeingWatched(): boolean {
    return this.run.isWatching;
  }

  /** Every stage of the last pick has been shown. */
  isStageEmpty(): boolean {
    return this.run.isStageEmpty();
  }

  executeRemainStageShow(): void {
    this.run.executeRemainStageShow();
  }

  finishEndlessFight(): void {
    this.run.finishEndlessFight();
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

  private roleChanged(field: RoleField): void {
    if (field !== 'lev') return;
    for (const type of [embattleHelpType.emdless, embattleHelpType.expedition]) this.updateRed(type);
  }

  updateRed(type: embattleHelpType): void {
    this.lent.checkCanDispatchRed(type);
    if (type === embattleHelpType.emdless) this.checkTodayNotFightRed();
  }

  private checkTodayNotFightRed(): void {
    const isOpen = RoleCtrl.getInstance().level >= EndlessTrialConst.ENDLESS_TRIAL_OPEN_LEV;
    const isRed = isOpen && this.progress.state?.status === statusType.prepare;
    RedCtrl.getInstance().setRed(EndlessTrialConst.ENDLESS_TRIAL_SYSTEM_RED_FIGHT, isRed);
  }

  getEndlessAllRed(): boolean {
    return RedCtrl.getInstance().getRedDotIsShow(EndlessTrialConst.ENDLESS_TRIAL_SYSTEM_RED_MAIN);
  }

  // ---- Rules

  onClickWenHao(): void {
    TipsCtrl.getInstance().showRules(TRIAL_RULES);
  }

  /** Shows the rules of any feature. */
  openEndlessTrialDescUi(sections: readonly DescSection[]): void {
    TipsCtrl.getInstance().showRules(sections);
  }

  /** The window closes itself. */
  closeEndlessTrialDescUi(): void {}
}
