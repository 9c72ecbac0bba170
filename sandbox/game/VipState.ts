import type { Payload, RecvSchemas } from '../../src/net/schema';
import { vipTable } from '../world/vip';

type VipTasks = Payload<RecvSchemas[12401]>['task_list'];

const TABLE = vipTable();

/** A player's tasks for the next VIP level. */
export class VipState {
  private tasks: VipTasks = [];
  private level = -1;

  /** The first task of every level is reached, the others are half done. */
  at(level: number): VipTasks {
    if (level !== this.level) {
      this.level = level;
      const ids = TABLE['1'][level]?.task_list.split(',').filter(Boolean).map(Number) ?? [];
      this.tasks = ids.map((task_id, i) => {
        const needed = TABLE['3'][task_id].client_value;
        return { task_id, progress: i ? Math.floor(needed / 2) : needed, status: i ? 0 : 1 };
      });
    }
    return this.tasks;
  }

  /** Answers whether the reward was there to be claimed. */
  claim(taskId: number): boolean {
    const task = this.tasks.find(({ task_id, status }) => task_id === taskId && status === 1);
    this.tasks = this.tasks.filter((one) => one !== task);
    return task !== undefined;
  }
}
