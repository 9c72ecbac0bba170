import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { alertType } from '../../common/alert/AlertConst';
import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { RoleField } from '../../common/global/RoleInfo';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { Schedule } from '../../core/Schedule';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ETurn } from '../../core/views/Turns';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { standUntil } from '../../engine/app';
import { clock } from '../../engine/time/clock';
import { ERoundFightType, FightConst, type FightSuccessInfo } from '../../battle/FightConst';
import { EntityMgr } from '../../battle/EntityMgr';
import { FightCtrl } from '../../battle/FightCtrl';
import type { FightRecord } from '../../battle/fightMessages';
import { EmbattleConst, embattleSecType, embattleType } from '../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../battle/formation/EmbattleCtrl';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { SceneMgr } from '../../world/SceneMgr';
import { BossAwards } from './BossAwards';
import { Chapters } from './Chapters';
import { EHangupTimeType, EHgRedType, HangupConst } from './HangupConst';
import { HangupModel } from './HangupModel';
import { QuickFight } from './QuickFight';
import { Roaming } from './Roaming';
import { SiegeMarch } from './SiegeMarch';
import { IdleTeam } from './squad/IdleTeam';
import { Squads } from './squad/Squads';

/** Whoever enters with so much of the limit left is told. Seconds. */
const NEARLY_FULL = 7200;
/** The chest looks fuller from these minutes on. */
const CHEST_STEPS = [1, 5, 29, 59];
const CHALLENGE_EFFECT = 1_000_020;
/** In the order in which the idle screen places them. */
const CHEST_EFFECTS = [1_000_027, 1_000_028, 1_000_025, 1_000_026, 1_000_024, 1_000_023, 1_000_021, 1_000_022, 1_000_050];
/** The chest itself comes first, then what lies around it. */
const CHEST = 6;
const FROM_THE_CHEST = 1;
const SHEET = 'hangup.json';
const BEFORE_THE_FIRST_WAY = 500;
const LOOK_AT_THE_CHEST = 500;

/** The idle campaign: where the player stands, the chest that fills meanwhile, and the next city. */
export class HangupCtrl extends CtrlBase<HangupModel> {
  protected override m_curModel = new HangupModel();
  /** Those who walk on the land. */
  readonly squads = new Squads(() => EntityMgr.getInstance().getIsFighting());
  private readonly idleTeam = new IdleTeam(this.squads);
  readonly awards = new BossAwards(this);
  readonly chapters = new Chapters(this);
  readonly quickFight = new QuickFight(this);
  readonly roaming = new Roaming(this);
  private readonly march = new SiegeMarch(this);
  /** The squad sets out soon. */
  private departure = 0;
  /** 0: none yet. */
  private m_curStageId = 0;
  private m_stageBaseInfo: Received<14101> | undefined;
  private m_hgTime = 0;
  private chestTimer = 0;
  private shownMinutes = -1;
  private coolsUntil = 0;
  private shownRest = 0;
  private m_ischanllaging = false;
  /** The role's experience before the last request that brings some. */
  private lastExp = { cur: 0, max: 0 };
  /** Made once; the idle screen borrows them. */
  private m_chanllageEffect: AnimationNode | undefined;
  private m_hgBoxEffectGroup: AnimationNode[] = [];

  constructor() {
    super();
    SceneMgr.getInstance().serve({
      recvEnterSceneResult: (stageId, isSuccess) => this.recvEnterSceneResult(stageId, isSuccess),
      getMapEffect: (stageId) => this.getMapEffect(stageId),
    });
    this.squads.host = {
      prepareMoveMonsPoint: () => this.roaming.prepareMoveMonsPoint(),
      executeMoveToMonsPoint: () => this.roaming.executeMoveToMonsPoint(),
      popCityAtkPoint: () => this.march.popCityAtkPoint(),
      getStageBossMonster: () => this.m_curModel.getStageBossMonster(this.m_curStageId),
      getEnemyYeild: () => this.m_curModel.getEnemyYeild(this.m_curStageId),
      enterChanllageBoss: () => this.march.enterChanllageBoss(),
    };
  }

  override registerNetListener(): void {
    this.onMessage(14101, this.recvHangupBaseInfo);
    this.onMessage(14102, this.recvChangllageResult);
    this.onReply(14103, this.recvHangupAwards);
    this.onReply(14104, (reply) => this.awards.recvGetStageAwards(reply));
    this.onReply(14105, (reply) => this.quickFight.recvWipeoutAwards(reply));
    this.onMessage(14106, this.recvGainAwardResult);
    this.onMessage(14107, (reply) => this.awards.recvStageAwardList(reply));
    this.onMessage(14108, this.recvActiveChapterResult);
    MainCtrl.getInstance().addEventListener(MainConst.updateFuncSelectEvent, this.showLand, this);
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.roleChanged, this);
    EmbattleCtrl.getInstance().addEventListener(EmbattleConst.BASE_TEAM_EVT, this.idleTeam.follow, this.idleTeam);
    const fights = FightCtrl.getInstance();
    fights.addEventListener(FightConst.FIGHT_BEGINS_EVT, this.fightBegins, this);
    fights.addEventListener(FightConst.FIGHT_ENDS_EVT, this.comfirmUpdateChanllageView, this);
    fights.addEventListener(FightConst.FIGHT_LEFT_EVT, this.fightLeft, this);
  }

  override reqDataBeforeEnter(): void {
    this.reqHangupBaseInfo();
  }

  override clearCtrlState(): void {
    Schedule.getInstance().removeTimesCall(this.chestTimer);
    Schedule.getInstance().removeFrameCall(this.chanllageTick, this);
    Schedule.getInstance().removeTimesCall(this.departure);
    this.march.clear();
    this.roaming.clear();
    this.idleTeam.clear();
    SceneMgr.getInstance().resetOpenMapStatus();
    this.m_curStageId = this.m_hgTime = this.coolsUntil = 0;
    this.shownMinutes = -1;
    this.m_stageBaseInfo = undefined;
    this.m_ischanllaging = false;
    this.lastExp = { cur: 0, max: 0 };
    this.awards.clear();
    this.chapters.clear();
  }

  override startAutoConnect(): void {
    this.march.clear();
    this.roaming.stop();
  }

  /** Whatever was asked before the connection broke has no answer. */
  override finishAutoConnect(): void {
    this.m_ischanllaging = false;
    this.roaming.goHome();
    if (this.m_curStageId) this.roaming.prepareMoveMonsPoint();
    this.reqHangupBaseInfo();
  }

  /** The land lies below all windows: only the fight tab lets it be seen. */
  private showLand(func: funcGroup): void {
    const isShown = func === funcGroup.fight;
    if (!isShown) this.chapters.isStageShowDue = false;
    SceneMgr.getInstance().setOpenSceneVisible(isShown);
    // Who comes at once would see nothing until the land is there.
    if (isShown) standUntil(() => SceneMgr.getInstance().hasLand || !MainCtrl.getInstance().isCurFunc(func));
  }

  private roleChanged(field: RoleField): void {
    // The chest holds more.
    if (field === 'vip_lev') this.reqHangupBaseInfo();
    if (field !== 'lev') return;
    this.comfirmUpdateChanllageView();
    this.quickFight.updateQuickRedPoint();
  }

  // ---- What others ask

  getCurStage(): number {
    return this.m_curStageId;
  }

  /** Idle seconds. */
  getGgTime(): number {
    return this.m_hgTime;
  }

  getIsActivityOpen(): number | undefined {
    return this.m_stageBaseInfo?.is_activity_open;
  }

  get record(): Received<14101> | undefined {
    return this.m_stageBaseInfo;
  }

  get ischanllaging(): boolean {
    return this.m_ischanllaging;
  }

  /** Cities taken: the current one counts while the next chapter waits, and after the very last. */
  get passedCount(): number {
    return this.chapters.isWaiting || this.m_stageBaseInfo?.pass_all ? this.m_curStageId : this.m_curStageId - 1;
  }

  // ---- The record

  reqHangupBaseInfo(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S14101, {});
  }

  private recvHangupBaseInfo(record: Received<14101>): void {
    const isEntering = !this.m_stageBaseInfo;
    this.m_stageBaseInfo = record;
    if (record.need_to_active) this.chapters.wait(record.need_to_active);
    this.updateCurStage(record.cur_id);
    Schedule.getInstance().removeTimesCall(this.chestTimer);
    this.chestTimer = Schedule.getInstance().timesCall(LOOK_AT_THE_CHEST, 0, this.calculateHgTime, this);
    this.m_hgTime = this.idleTime(record);
    this.updateHgTimeView();
    if (isEntering && this.m_hgTime > this.limit - NEARLY_FULL) this.showHangupTimeTips();
    this.awards.update(record);
    this.quickFight.updateQuickBaseView();
    this.quickFight.updateQuickChalllageView();
    this.quickFight.updateQuickRedPoint();
    this.comfirmUpdateChanllageView();
  }

  /** The stage changes once its land is there; but the first one is shown while that comes. */
  updateCurStage(stageId: number): void {
    if (stageId === this.m_curStageId) return;
    const mapId = this.m_curModel.getStageMapId(stageId);
    if (mapId === HangupConst.NULL_MAP_ID) return;
    const isLandThere = SceneMgr.getInstance().isCurMap(mapId);
    if (isLandThere || !this.m_curStageId) this.enterStage(stageId);
    if (!isLandThere) SceneMgr.getInstance().enterOpenScene(mapId, stageId);
  }

  recvEnterSceneResult(stageId: number, isSuccess: boolean): void {
    if (!isSuccess) return;
    const { squads } = this;
    if (!squads.isHangupMajorExist()) {
      squads.createMajor();
      this.idleTeam.changeHangupHero();
    }
    this.roaming.enterLand(stageId);
    this.enterStage(stageId);
    this.updateChanllageView();
    this.roaming.stop();
    this.roaming.goHome();
    // Whoever marched on a city over the old land begins again.
    if (this.m_ischanllaging && !NetMgr.getInstance().isAwaited(NProtoNum.S14102)) {
      this.march.clear();
      this.march.begin();
    }
    // A squad without heroes sets out with the first one.
    if (squads.isHangupMajorEmpty()) return;
    squads.setIsNeedPrepareMove(false);
    Schedule.getInstance().removeTimesCall(this.departure);
    this.departure = Schedule.getInstance().onceCall(BEFORE_THE_FIRST_WAY, () => this.roaming.prepareMoveMonsPoint());
  }

  getMapEffect(stageId: number): AnimationNode[] {
    const global = GlobalCtrl.getInstance();
    const rows = this.m_curModel.getMapEffectData(stageId);
    return rows.flatMap((row) => global.getSceneEffect(row, EResHttpItemType.mapEft) ?? []);
  }

  private enterStage(stageId: number): void {
    this.m_curStageId = stageId;
    this.roaming.enterStage(stageId);
    this.updateHgChapterInfo();
    this.updateHgInfoView();
    this.awards.updateStageAward();
  }

  updateHgChapterInfo(): void {
    const stageId = this.m_curStageId;
    const row = this.m_curModel.getStageData(stageId);
    const progress = this.m_curModel.getCurFightStageInfo(stageId);
    if (!row || !progress) return;
    const title = `第${row.chapter}回 ${this.m_curModel.getChapterNameByStageId(stageId)} ${stageId}关`;
    this.sendEvent(HangupConst.UPDATE_FIGHT_STAGE_INFO_EVT, title, progress, `${stageId}关  挂机奖励`);
  }

  updateHgInfoView(): void {
    const income = this.m_curModel.getStageHgInfo(this.m_curStageId);
    if (income) this.sendEvent(HangupConst.UPDATE_HG_INFO_EVT, income);
  }

  // ---- The chest

  private get limit(): number {
    return 60 * (this.m_stageBaseInfo?.max_minute ?? 0);
  }

  private idleTime({ last_time }: Received<14101>): number {
    return Math.min(Math.max(NetMgr.getInstance().getTime() - last_time, 0), this.limit);
  }

  private calculateHgTime(): void {
    if (!this.m_stageBaseInfo || this.m_hgTime === this.limit) return;
    this.m_hgTime = this.idleTime(this.m_stageBaseInfo);
    this.updateHgTimeView(false);
    if (this.m_hgTime === this.limit) this.showHangupTimeTips();
  }

  /** What is shown changes once a minute. */
  updateHgTimeView(isAsked = true): void {
    if (!this.m_stageBaseInfo) return;
    const minutes = Math.floor(this.m_hgTime / 60);
    if (minutes === this.shownMinutes && !isAsked) return;
    this.shownMinutes = minutes;
    const time = CommonUtils.getTimeFormat(this.m_hgTime).slice(0, -3);
    const chest: EHangupTimeType = CHEST_STEPS.filter((from) => minutes >= from).length;
    this.sendEvent(HangupConst.UPDATE_HG_TIME_EVT, time, minutes / this.m_stageBaseInfo.max_minute, chest);
  }

  private showHangupTimeTips(): void {
    ViewMgr.getInstance().turns.take(ETurn.news, this, () => {
      // Whoever is there by now sees the chest.
      if (this.m_hgTime <= this.limit - NEARLY_FULL || MainCtrl.getInstance().isCurFunc(funcGroup.fight)) return;
      AlertCtrl.getInstance().showAlert({
        type: alertType.normal,
        str: '你的挂机收益即将达到上限，请前往挂机界面领取',
        leftName: '取消',
        rightName: '前往',
        backFun: () => this.goToHangupUi(),
      });
    });
  }

  private goToHangupUi(): void {
    MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
  }

  reqGetHangupAwards(): void {
    if (NetMgr.getInstance().sendOnce(NProtoNum.S14103, {})) this.rememberExp();
  }

  private recvHangupAwards({ last_time }: Received<14103>): void {
    GlobalCtrl.getInstance().showErrorMsg('获取奖励成功');
    if (this.m_stageBaseInfo) this.m_stageBaseInfo.last_time = last_time;
    this.m_hgTime = 0;
    this.updateHgTimeView();
  }

  /** With a request that may bring experience. */
  rememberExp(): void {
    const role = RoleCtrl.getInstance().getRoleInfo();
    this.lastExp = { cur: role?.exp?.dataNum ?? 0, max: role?.exp_max?.dataNum ?? 0 };
  }

  private recvGainAwardResult(gain: Received<14106>): void {
    const isHangup = gain.type === FROM_THE_CHEST;
    if (!isHangup || ViewMgr.getInstance().viewIsVisible(ViewConst.hangupUi)) this.updateGainView(gain);
  }

  updateGainView({ list, res, type }: Received<14106>): void {
    const role = RoleCtrl.getInstance().getRoleInfo();
    if (!role) return;
    const { lev: lv, exp: curExp = new int64(), exp_max: maxExp = new int64(), vip_lev } = role;
    const awardsInfo = list.map(({ base_id: itemId, num: count }) => ({
      itemId,
      count,
      data: PropsCtrl.getInstance().getItemDataConfigByBaseId(itemId),
    }));
    const gain = {
      isHangup: type === FROM_THE_CHEST,
      timeContent: CommonUtils.getTimeFormat(res),
      isVip: vip_lev > 0,
      lv,
      curExp,
      maxExp,
      lastCurExp: this.lastExp.cur,
      lastMaxExp: maxExp.dataNum > this.lastExp.max ? this.lastExp.max : 0,
      ...(awardsInfo.length && { awardsInfo }),
    };
    ViewMgr.getInstance().showView(ViewConst.hgGainUi, ['hggain.json'], () =>
      this.sendEvent(HangupConst.UPDATE_GAIN_VIEW_EVT, gain),
    );
  }

  closeGainView(): void {
    ViewMgr.getInstance().closeView(ViewConst.hgGainUi);
  }

  /** The victory window lets the bar grow from there. */
  setFightSuccessInfoExp(info: FightSuccessInfo | undefined): void {
    if (info) Object.assign(info, { lastCurExp: this.lastExp.cur, lastMaxExp: this.lastExp.max });
  }

  // ---- The button of the next city

  /** Whole seconds until the next city can be attacked. */
  private get rest(): number {
    return Math.max(Math.ceil((this.coolsUntil - clock()) / 1000), 0);
  }

  comfirmUpdateChanllageView(): void {
    if (this.m_curStageId < 1) return;
    const isFighting = this.m_ischanllaging || FightCtrl.getInstance().isJudgeFightType(ERoundFightType.hangup);
    // The server knows of the last city's fall before the player has seen it.
    const isWaiting = this.chapters.isWaiting && !isFighting;
    const limit = this.m_curModel.getStageLimitLv(this.m_curStageId);
    this.shownRest = this.rest;
    const left = isWaiting ? 0 : this.shownRest;
    const isStrong = RoleCtrl.getInstance().level >= limit;
    const isDone = Boolean(this.m_stageBaseInfo?.pass_all);
    const canAttack = !isWaiting && !left && isStrong && !isFighting && !isDone;
    const rests = left ? CommonUtils.getTimeFormat(left).slice(3) : isFighting ? '攻城中' : isDone && '全部通关';
    const label = rests || (isStrong ? '攻击城池' : `${limit}级挑战`);
    this.sendEvent(HangupConst.UPDATE_CHANLLAGE_EVT, isWaiting, isWaiting ? '' : label, left > 0, canAttack);
    this.setChanllageRed(isWaiting || canAttack);
  }

  /** After a victory the button rests for so many seconds. */
  updateChanllageView(seconds = 0): void {
    if (!this.chapters.isWaiting) {
      this.coolsUntil = seconds ? clock() + seconds * 1000 : 0;
      if (seconds) Schedule.getInstance().addFrameCall(this.chanllageTick, this);
    }
    this.comfirmUpdateChanllageView();
  }

  private chanllageTick(): void {
    if (!this.rest) Schedule.getInstance().removeFrameCall(this.chanllageTick, this);
    if (this.rest !== this.shownRest) this.comfirmUpdateChanllageView();
  }

  private setChanllageRed(isRed: boolean): void {
    this.sendEvent(HangupConst.CHANLLAGE_RED_EVT, isRed);
    this.setHgRedVisible(EHgRedType.chanllage, isRed);
  }

  setHgRedVisible(type: EHgRedType, isRed: boolean): void {
    RedCtrl.getInstance().setRed(HangupConst.HANGUP_RED_ + type, isRed);
  }

  // ---- The fight for it

  private refusal(): string | undefined {
    if (this.m_stageBaseInfo?.pass_all) return '全部关卡已挑战成功';
    const { level } = RoleCtrl.getInstance();
    return level < this.m_curModel.getStageLimitLv(this.m_curStageId) ? '等级不足，请提升等级！' : undefined;
  }

  challageStageBoss(): void {
    if (!this.m_curStageId) return;
    const refusal = this.m_ischanllaging ? '正在攻城中' : this.refusal();
    if (refusal) {
      ViewMgr.getInstance().showTips(refusal);
      return;
    }
    // Whoever taps twice to see another fight again meets this button with the second tap.
    if (!FightCtrl.getInstance().isReadyOrSaysSo()) return;
    this.squads.siege.preload(this.m_curModel.getStageBossMonster(this.m_curStageId).values());
    EmbattleCtrl.getInstance().openEmbattle(embattleType.base, embattleSecType.hangup);
  }

  /** The team stands. */
  reqChanllgeStage(): void {
    const refusal = this.rest ? '挑战冷却中！' : this.refusal();
    if (refusal) {
      ViewMgr.getInstance().showTips(refusal);
      return;
    }
    if (!FightCtrl.getInstance().isReadyOrSaysSo()) return;
    this.m_ischanllaging = true;
    this.comfirmUpdateChanllageView();
    this.march.begin();
  }

  comfirmChanllage(): void {
    if (NetMgr.getInstance().sendOnce(NProtoNum.S14102, {})) this.rememberExp();
  }

  private recvChangllageResult({ res, msg, next_id, pass_all }: Received<14102>): void {
    this.m_ischanllaging = false;
    if (this.m_stageBaseInfo) this.m_stageBaseInfo.pass_all = pass_all;
    this.roaming.goHome();
    if (res > 1) {
      GlobalCtrl.getInstance().showErrorMsg(msg);
      this.roaming.breakOff();
    } else if (res === 1 && next_id !== this.m_curStageId) this.updateCurStage(next_id);
    else if (res === 1) this.chapters.wait((this.m_curModel.getStageData(next_id)?.chapter ?? 0) + 1);
    this.comfirmUpdateChanllageView();
  }

  private fightBegins({ type }: FightRecord): void {
    if (type === ERoundFightType.hangup) {
      this.chapters.isStageShowDue = false;
      this.squads.prepareHangupFight();
      this.comfirmUpdateChanllageView();
    }
    ViewMgr.getInstance().closeView(ViewConst.hgStageShowUi);
  }

  /** The squad takes to the road again. */
  private fightLeft({ type, result }: FightRecord): void {
    this.roaming.prepareMoveMonsPoint();
    if (type === ERoundFightType.hangup && result === 1) this.chapters.openStageShowUi();
  }

  private recvActiveChapterResult(reply: Received<14108>): void {
    if (reply.res === 1) this.chapters.recvActiveChapterResult(reply);
    else {
      GlobalCtrl.getInstance().showErrorMsg(reply.msg);
      this.reqHangupBaseInfo();
    }
  }

  // ---- The idle screen

  openHangupUi(then?: () => void): void {
    ViewMgr.getInstance().showView(ViewConst.hangupUi, [SHEET], () => {
      this.fillHangupUi();
      then?.();
    });
  }

  private fillHangupUi(): void {
    const effect = (id: number) => GlobalCtrl.getInstance().getAnimation(id, EResHttpItemType.uiEft) ?? undefined;
    if (!this.m_hgBoxEffectGroup.length) {
      const chest = effect(CHEST_EFFECTS[CHEST]);
      this.m_hgBoxEffectGroup = CHEST_EFFECTS.flatMap((id, i) => (i === CHEST ? chest : effect(id)) ?? []);
    }
    this.m_chanllageEffect ??= effect(CHALLENGE_EFFECT);
    this.sendEvent(HangupConst.HANGUP_UI_SHOW_EVT, this.m_chanllageEffect, this.m_hgBoxEffectGroup);
    this.updateHgInfoView();
    this.updateHgTimeView();
    this.updateChanllageView();
    this.quickFight.updateQuickRedPoint();
    this.updateHgChapterInfo();
    this.awards.updateStageAward();
    this.awards.updateBossAwardRedpoint();
    // A fight may have begun on another screen.
    FightCtrl.getInstance().showFightScreen();
  }

  /** For testers: see `HgModelTest`. */
  showModelTest(text: string): void {
    this.openWith(ViewConst.hgModelTest, HangupConst.SHOW_MODEL_EVT, text);
  }
}
