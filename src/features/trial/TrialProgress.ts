import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { EndlessTrialConst, statusType } from './EndlessTrialConst';
import type { EndlessTrialCtrl } from './EndlessTrialCtrl';
import type { EndlessAccumulatedReward, EndlessTrialState, FirstClearRewardEntry } from './trialRecords';

const ascending = (list: readonly { id: number }[]): number[] => list.map(({ id }) => id).sort((a, b) => a - b);

/** How far the player has come, today and ever, and what that brings. */
export class TrialProgress {
  state: EndlessTrialState | undefined;
  /** Stages that were watched since the trial's window was last open, but for those that the state tells. */
  private watched: number[] = [];
  private maxId = 0;
  private fightId = 0;

  constructor(private readonly ctrl: EndlessTrialCtrl) {}

  clear(): void {
    this.state = undefined;
    this.watched = [];
    this.maxId = this.fightId = 0;
  }

  receive({ first_award_ids, today_pass_ids, ...rest }: Omit<Received<11030>, 'sign'>): EndlessTrialState {
    this.maxId = rest.max_id;
    // After a lost connection the server tells them in the middle of a run.
    this.watched = this.watched.filter((stage) => !today_pass_ids.some(({ id }) => id === stage));
    return (this.state = { ...rest, first_award_ids: ascending(first_award_ids), today_pass_ids: ascending(today_pass_ids) });
  }

  get isRunning(): boolean {
    return this.state?.status === statusType.fighting;
  }

  // ---- Stages

  /** Whoever enters a stage has won the one before it. */
  setFightId(id: number): void {
    this.fightId = id;
    this.maxId = Math.max(this.maxId, id - 1);
    this.ctrl.sendEvent(EndlessTrialConst.UPDATE_ST_REWARD_DATA);
  }

  getFightId(): number {
    return this.fightId;
  }

  /** The best stage ever won. */
  getMaxId(): number {
    return this.maxId;
  }

  addHasFightPassId(stage: number): void {
    if (this.state?.today_pass_ids.includes(stage) || this.watched.includes(stage)) return;
    this.watched.push(stage);
    this.ctrl.sendEvent(EndlessTrialConst.UPDATE_ACCUMULATIVE_REWARD_DATA, this.getAccumulativeReward());
  }

  forgetWatched(): void {
    this.watched = [];
  }

  // ---- Rewards

  /** What the day has brought so far, as the player can tell; the server pays. */
  getAccumulativeReward(): EndlessAccumulatedReward {
    return this.ctrl.getCurlModel().rewardFor([...(this.state?.today_pass_ids ?? []), ...this.watched]);
  }

  private getNextSTRewardData(stage: number): FirstClearRewardEntry | undefined {
    return this.ctrl.getCurlModel().firstClears.find(({ id }) => id > stage);
  }

  getSTRewardData(stage: number): FirstClearRewardEntry | undefined {
    return this.ctrl.getCurlModel().firstClears.find(({ id }) => id === stage);
  }

  /** The stage of the reward that is claimed next; the first one again when all have been. */
  getNextGetRewadId(): number {
    const last = this.state?.first_award_ids.at(-1) ?? 0;
    return (this.getNextSTRewardData(last) ?? this.getNextSTRewardData(0))?.id ?? 0;
  }

  send11032(id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11032, { id });
  }

  claimed(id: number): void {
    this.state?.first_award_ids.push(id);
    this.ctrl.sendEvent(EndlessTrialConst.UPDATE_ST_REWARD_DATA);
  }
}
