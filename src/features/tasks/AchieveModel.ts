/*
 * Looks up rows of the achievement, daily task and battle pass tables for the controller and its
 * parts. It keeps no state of its own: each call reads the table from `ResMgr`. A table or row
 * that isn't there gives undefined, an empty list or 0, so callers must be ready for that.
 */
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import {
  achieveData,
  type AchieveConfig,
  dailyTaskData,
  type DailyTaskConfig,
  type TaskChestConfig,
  type WarOrderTable,
  warOrderData,
  type ZhanLingKindConfig,
  type ZhanLingLevConfig,
  type ZhanLingTaskConfig,
} from './taskTables';

/** What the tables say of tasks, achievements and the battle pass. */
export class AchieveModel extends ModelBase {
  getAchieveData(id: number): AchieveConfig | undefined {
    return ResMgr.getInstance().getTable(achieveData)?.achieve[id];
  }

  getTaskData(taskId: number): DailyTaskConfig | undefined {
    return ResMgr.getInstance().getTable(dailyTaskData)?.daily_task[taskId];
  }

  /** Counted from 1. */
  getTaskActiveData(chest: number): TaskChestConfig | undefined {
    return ResMgr.getInstance().getTable(dailyTaskData)?.task_preview[chest];
  }

  /**
   * An absent table or section becomes an empty list, so the callers can search it without a
   * check. The cast is needed because `Object.values` loses the tie between the section's key and
   * the type of its rows.
   */
  private passRows<Section extends keyof WarOrderTable>(section: Section): WarOrderTable[Section][string][] {
    return Object.values(ResMgr.getInstance().getTable(warOrderData)?.[section] ?? {}) as WarOrderTable[Section][string][];
  }

  getZhanLingActivityInfoById(kind: number): ZhanLingKindConfig | undefined {
    return this.passRows('2').find(({ id }) => id === kind);
  }

  getZhanLingLevConfigById(kind: number): ZhanLingLevConfig[] {
    return this.passRows('3').filter(({ id }) => id === kind);
  }

  /**
   * Both sections are searched as one list, '4' first, so its row would win if the same pair stood
   * in both. Kind and task must both match, as a task number alone may recur in another kind.
   */
  getTrial(kind: number, taskId: number): ZhanLingTaskConfig | undefined {
    return [...this.passRows('4'), ...this.passRows('5')].find(({ id, task_id }) => id === kind && task_id === taskId);
  }

  /** Experience for the pass that a daily task brings. */
  getZLRCRewardByIdAndTaskId(kind: number, taskId: number): number {
    // The key joins both numbers: kind 2 and task 5 give 205. This holds only for task numbers
    // below 100, since kind 1 with task 105 would also give 205.
    return ResMgr.getInstance().getTable(warOrderData)?.['6'][kind * 100 + taskId]?.award ?? 0;
  }
}
