/*
 * Keeps the achievements as the server tells them and turns them into goals for the page. One
 * message brings the whole list, others change or remove a single entry, and each change taken
 * over ends in `changed`, which sets the red dot and tells the page. Names, targets and rewards
 * are joined in from the table only when the goals are read.
 */
import { RedCtrl } from '../../core/RedCtrl';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { byState, ETaskState, type Goal } from '../../player/goals/Goal';
import { AchieveConst } from './AchieveConst';
import type { AchieveCtrl } from './AchieveCtrl';
import { rewardsIn } from '../../player/items/RewardVo';

type Achievement = Received<12501>['achieve_list'][number];

/** What pays once for ever: of each series the next goal. */
export class Achievements {
  /** Nothing before the server has told it. */
  private list: Achievement[] | undefined;

  constructor(private readonly ctrl: AchieveCtrl) {}

  clear(): void {
    this.list = undefined;
  }

  get goals(): Goal[] {
    // An entry without a table row yields an empty list, which `flatMap` drops, so the page gets
    // no gaps.
    return byState(this.list ?? []).flatMap((achievement) => this.goalOf(achievement) ?? []);
  }

  private goalOf({ id, progress, status }: Achievement): Goal | undefined {
    const row = this.ctrl.getCurlModel().getAchieveData(id);
    if (!row) return undefined;
    return {
      id,
      name: row.name,
      progress,
      target: row.client_value,
      rewards: rewardsIn(row.award),
      state: status,
      go: () => this.ctrl.achieveGoFunc(row.type),
      // This only asks: the goal stays listed until reply 12503 removes it.
      claim: () => NetMgr.getInstance().sendOnce(NProtoNum.S12503, { id }),
    };
  }

  scmd12501Handler({ achieve_list }: Received<12501>): void {
    this.list = achieve_list;
    this.changed();
  }

  /** Of a goal that is listed, or of the next one of its series. */
  scmd12502Handler({ id, progress }: Received<12502>): void {
    const row = this.ctrl.getCurlModel().getAchieveData(id);
    // Progress that comes before the whole list is dropped, and so is that of a goal without a
    // row, which has no target to measure against.
    if (!row || !this.list) return;
    const status = progress >= row.client_value ? ETaskState.finish : ETaskState.doing;
    const known = this.list.find((one) => one.id === id);
    // A listed goal is changed in place and announced once it is reached. A new one is added
    // without a banner, even if its progress already suffices.
    if (known) {
      Object.assign(known, { progress, status });
      if (status === ETaskState.finish) this.ctrl.showAchieveActTips(false, row.name);
    } else this.list.push({ id, progress, status });
    this.changed();
  }

  scmd12503Handler({ id }: Received<12503>): void {
    this.list = this.list?.filter((one) => one.id !== id);
    this.changed();
  }

  private changed(): void {
    const isRed = (this.list ?? []).some(({ status }) => status === ETaskState.finish);
    RedCtrl.getInstance().setRed(AchieveConst.ACHIEVE_RED, isRed);
    this.ctrl.sendEvent(AchieveConst.UPDATE_ACHIEVET_BASE_EVT);
  }
}
