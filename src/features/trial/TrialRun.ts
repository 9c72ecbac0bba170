import { EntityMgr } from '../../battle/EntityMgr';
import { ERoundFightType } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import type { FightRecord } from '../../battle/fightMessages';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import type { Helper } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { EndlessTrialConst } from './EndlessTrialConst';
import type { EndlessTrialCtrl } from './EndlessTrialCtrl';
import type { EndlessFightResult } from './trialRecords';

/** The fights that the server has fought with one buff. */
interface Pick {
  result: EndlessFightResult;
  stages: readonly number[];
  /** Stages that are still to be watched. */
  toWatch: readonly number[];
  /** They have been won, and the run goes on. */
  isWon: boolean;
}

/** A run: the player picks a buff, the server fights up to five stages with it, and they are shown one after the other. */
export class TrialRun {
  /** Who helps; told with a run's first requests only. */
  helper: Helper | undefined;
  private pick: Pick | undefined;
  /** A stage's fight has been asked for: the next one that begins is it. */
  private isComing = false;
  /** It is being watched, in a fight or between two. */
  isWatching = false;

  constructor(private readonly ctrl: EndlessTrialCtrl) {}

  clear(): void {
    this.helper = this.pick = undefined;
    this.isComing = this.isWatching = false;
  }

  /** No further buff follows. */
  end(): void {
    if (this.pick) this.pick.isWon = false;
  }

  // ---- The next buff

  private get helperFields(): { assist_role_id: int64; assist_pos: number } {
    return { assist_role_id: this.helper?.role_id ?? new int64(), assist_pos: this.helper?.pos ?? 0 };
  }

  send11033(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11033, this.helperFields);
  }

  /** Without a run there is nothing to choose. */
  receiveTeam({ enter_id, buff_list, hero_list }: Received<11033>): void {
    if (!enter_id) {
      this.ctrl.closeEndlessTrialBuffUi();
      return;
    }
    this.ctrl.progress.setFightId(enter_id);
    const buffList = buff_list.map(({ id }) => ({ id, buff_base: FightCtrl.getInstance().model.getBuffData(id) }));
    this.ctrl.sendEvent(EndlessTrialConst.SET_BUFF_AND_HERO_LIST_DATA, { enter_id, buffList, heroList: hero_list });
  }

  /** A second pick waits for the answer to the first. */
  choiceBuffId(buff_id: number): void {
    if (FightCtrl.getInstance().isReadyOrSaysSo())
      NetMgr.getInstance().sendOnce(NProtoNum.S11031, { ...this.helperFields, buff_id });
    else this.ctrl.closeEndlessTrialBuffUi();
  }

  receiveFights({ res, msg, is_win, buff_id, ids }: Received<11031>): void {
    if (!res) GlobalCtrl.getInstance().showErrorMsg(msg);
    if (!res || !ids.length) {
      // What the window offers is no longer what the server would take.
      this.ctrl.closeEndlessTrialBuffUi();
      this.ctrl.send11030();
      return;
    }
    const stages = ids.map(({ id }) => id);
    const result = { buff_base: FightCtrl.getInstance().model.getBuffData(buff_id), getRewardGKId: stages.at(-1)! };
    this.pick = { result, stages, toWatch: stages, isWon: is_win === 1 };
    this.executeRemainStageShow();
    this.ctrl.sendEvent(EndlessTrialConst.SET_ENDLESS_FIGHT_RESULT_DATA, result);
  }

  getFightResult(): EndlessFightResult | undefined {
    return this.pick?.result;
  }

  // ---- Its fights, one after the other

  isStageEmpty(): boolean {
    return !this.pick?.toWatch.length;
  }

  executeRemainStageShow(): void {
    // Who has quit only waits for the answer.
    if (NetMgr.getInstance().isAwaited(NProtoNum.S11035)) return;
    const next = this.pick?.toWatch[0];
    if (next === undefined) this.finishEndlessFight();
    else NetMgr.getInstance().sendOnce(NProtoNum.S11034, { id: next });
  }

  receiveStage({ res, msg, id }: Received<11034>): void {
    if (!res) {
      GlobalCtrl.getInstance().showErrorMsg(msg);
      this.finishEndlessFight();
      return;
    }
    this.ctrl.progress.setFightId(id);
    if (this.pick) {
      if (this.pick.stages.includes(id - 1)) this.ctrl.progress.addHasFightPassId(id - 1);
      this.pick.toWatch = this.pick.toWatch.filter((stage) => stage !== id);
    }
    this.isComing = true;
  }

  /** Another fight has taken the stage, or this one is seen again: then the run waits until the player comes back to it. */
  fightBegins({ type }: FightRecord): void {
    const isNext = type === ERoundFightType.endlessTrial && this.isComing;
    const isFirst = isNext && !this.isWatching;
    this.isComing = false;
    this.isWatching = isNext;
    if (isFirst) this.ctrl.openEndlessTrialFigthUi();
    else if (!isNext) ViewMgr.getInstance().closeView(ViewConst.endlessTrialFightUi);
  }

  /** A fight of the trial has been shown. */
  endFight(isSkipped: boolean): void {
    if (this.isWatching && !isSkipped) this.executeRemainStageShow();
    else this.finishEndlessFight();
  }

  comeBack(func: funcGroup): void {
    if (func === funcGroup.fight && this.isWatching) this.ctrl.openEndlessTrialFigthUi();
  }

  /** What hasn't been watched is passed over. Who looks elsewhere finds the run where he left it. */
  finishEndlessFight(): void {
    const { pick } = this;
    if (pick) pick.toWatch = [];
    this.isWatching = this.isComing = false;
    // Between two stages the player's heroes have kept the ground.
    if (!EntityMgr.getInstance().getIsFighting()) EntityMgr.getInstance().clearStage();
    if (MainCtrl.getInstance().isCurFunc(funcGroup.fight)) this.leaveFights();
    MainCtrl.getInstance().setMainUpVisible(true);
    for (const stage of pick?.stages ?? []) this.ctrl.progress.addHasFightPassId(stage);
  }

  /** On to the next buff; after a run to what it has brought. */
  private leaveFights(): void {
    const goesOn = this.pick?.isWon;
    this.end();
    MainCtrl.getInstance().selectMainFunc(funcGroup.city);
    if (goesOn) this.ctrl.openEndlessTrialBuffUi();
    else this.ctrl.showEndOfRun();
  }

  send11035(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11035, {});
  }

  receiveQuit({ res, msg }: Received<11035>): void {
    const isFighting = EntityMgr.getInstance().getIsFighting();
    if (!res) {
      GlobalCtrl.getInstance().showErrorMsg(msg);
      if (!isFighting) this.executeRemainStageShow();
      return;
    }
    this.end();
    if (isFighting) EntityMgr.getInstance().fightPass(true);
    else this.finishEndlessFight();
  }
}
