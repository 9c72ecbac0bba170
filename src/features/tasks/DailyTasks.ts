/*
 * Keeps the day's tasks, points and chests, and turns the tasks into goals for the page. The
 * server's messages replace the whole state or change one task or chest, and the handlers then end
 * in `changed`, which sets the red dot and tells whoever shows them. Claims go the other way: a
 * tap only sends a request, and the state moves on when the reply arrives.
 */
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { RedCtrl } from '../../core/RedCtrl';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { byState, ETaskState, type Goal } from '../../player/goals/Goal';
import { boxGoods } from '../../player/rewards/boxGoods';
import { AchieveConst } from './AchieveConst';
import type { AchieveCtrl } from './AchieveCtrl';
import { rewardsIn } from '../../player/items/RewardVo';

type Task = Received<30501>['task_list'][number];

const FULL = 100;
/**
 * The same array serves after each `clear`, so nothing may write into it. The handlers put a new
 * array in `chests` instead.
 */
const CLOSED = [0, 0, 0, 0];

/** What there is to do today, and the chests that it fills. */
export class DailyTasks {
  private list: Task[] = [];
  active = 0;
  maxActive = FULL;
  chests: readonly ETaskState[] = CLOSED;

  constructor(private readonly ctrl: AchieveCtrl) {}

  clear(): void {
    this.list = [];
    this.active = 0;
    this.maxActive = FULL;
    this.chests = CLOSED;
  }

  get goals(): Goal[] {
    return byState(this.list).flatMap((task) => this.goalOf(task) ?? []);
  }

  private goalOf({ task_id: id, progress, status }: Task): Goal | undefined {
    const row = this.ctrl.getCurlModel().getTaskData(id);
    if (!row) return undefined;
    // The rewards join the table's award with what the pass gives for the same task number.
    return {
      id,
      name: row.name,
      progress,
      target: row.value,
      rewards: [...rewardsIn(row.award), ...this.ctrl.pass.experienceFor(id)],
      state: status,
      go: () => this.ctrl.taskGoFunc(id),
      claim: () => NetMgr.getInstance().sendOnce(NProtoNum.S30503, { task_id: id }),
    };
  }

  // ---- What the server says

  scmd30501Handler({ task_list, ...points }: Received<30501>): void {
    this.list = task_list;
    // The rest of the message has the fields of 30505, so that handler stores them. It runs after
    // the list is set, because it ends in `changed`, which looks at tasks and chests together.
    this.scmd30505Handler(points);
  }

  scmd30505Handler({ active, max_active, active_list }: Received<30505>): void {
    this.active = active;
    this.maxActive = max_active;
    this.chests = active_list.map(({ status }) => status);
    this.changed();
  }

  scmd30502Handler({ task_id, progress }: Received<30502>): void {
    const task = this.find(task_id);
    const row = this.ctrl.getCurlModel().getTaskData(task_id);
    // A task that isn't listed, or has no row and thus no target, is left alone.
    if (!task || !row) return;
    task.progress = progress;
    // With a target of 3, progress 2 is still `doing`, while 3 or more is `finish`.
    task.status = progress >= row.value ? ETaskState.finish : ETaskState.doing;
    if (task.status === ETaskState.finish) this.ctrl.showAchieveActTips(true, row.name);
    this.changed();
  }

  scmd30503Handler({ task_id }: Received<30503>): void {
    const task = this.find(task_id);
    // Unlike a claimed achievement, a claimed task stays in the list, marked as `gain`.
    if (task) task.status = ETaskState.gain;
    this.changed();
  }

  /** A chest is open; they are counted from 1. */
  scmd30504Handler({ index }: Received<30504>): void {
    // Index 2 from the server changes the chest at place 1. An index that fits no chest leaves all
    // states as they were.
    this.chests = this.chests.map((state, i) => (i === index - 1 ? ETaskState.gain : state));
    this.changed();
  }

  private find(taskId: number): Task | undefined {
    // Returns the list's own object, not a copy: the handlers change the list by writing to it.
    return this.list.find(({ task_id }) => task_id === taskId);
  }

  private changed(): void {
    const isDue = (state: number) => state === ETaskState.finish;
    // One reached task or one full chest is enough. What is claimed already doesn't count.
    const isRed = this.list.some(({ status }) => isDue(status)) || this.chests.some(isDue);
    RedCtrl.getInstance().setRedDotState(AchieveConst.TASK_RED, AchieveConst.ACHIEVE_ACT_RED, isRed);
    this.ctrl.sendEvent(AchieveConst.UPDATE_TASK_BASE_EVT);
    this.ctrl.updateAchieveActIconRed();
  }

  // ---- Chests

  /** Opens a chest that is full, and shows what any other holds; counted from 0. */
  taskBoxClick(chest: number): void {
    // Place 0 is sent as index 1. The chest keeps its state until reply 30504, and one already
    // opened shows its contents again.
    if (this.chests[chest] === ETaskState.finish) NetMgr.getInstance().sendOnce(NProtoNum.S30504, { index: chest + 1 });
    else this.openTaskPreview(chest);
  }

  openTaskPreview(chest: number): void {
    GlobalCtrl.getInstance().showBoxPreviewAward(boxGoods(this.ctrl.getCurlModel().getTaskActiveData(chest + 1)?.award));
  }
}
