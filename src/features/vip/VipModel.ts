import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import type { Payload, RecvSchemas } from '../../net/schema';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import type { VipLevelConfig, VipPrivilegeConfig, VipTable, VipTaskConfig } from './vipTables';
import { vipData } from './vipTables';
import { VipConst } from './VipConst';

type VipState = Payload<RecvSchemas[12401]>;
export type VipTask = VipState['task_list'][number];

/** A task whose reward waits. */
const REACHED = 1;

/** The player's VIP level and its tasks; those that were claimed are no longer listed. */
export class VipModel extends ModelBase {
  private scmd12401Data: VipState | undefined;

  private get table(): VipTable | undefined {
    return ResMgr.getInstance().getTable(vipData);
  }

  scmd12401Handler(state: VipState): void {
    this.scmd12401Data = state;
    MainCtrl.getInstance().setFuncRedPointVisible(funcGroup.vip, this.getVipRedStatus());
    this.sendEvent(VipConst.SCMD_12401_HANDLER);
  }

  scmd12402Handler({ task_id, progress }: { task_id: number; progress: number }): void {
    const state = this.scmd12401Data;
    if (!state) return;
    const task = this.getTaskDataByTaskId(task_id);
    const needed = this.getTaskConfig(task_id)?.client_value;
    if (task && needed !== undefined) {
      task.progress = progress;
      if (progress >= needed) task.status = REACHED;
    }
    this.scmd12401Handler(state);
  }

  /** The reward has been claimed. */
  scmd12403Handler({ task_id }: { task_id: number }): void {
    const state = this.scmd12401Data;
    if (state) this.scmd12401Handler({ ...state, task_list: state.task_list.filter((task) => task.task_id !== task_id) });
  }

  /** A task of the current level is reached and waits to be claimed. */
  getVipRedStatus(): boolean {
    return this.firstReached !== undefined;
  }

  /** The one to claim next. */
  get firstReached(): number | undefined {
    return this.currentTasks.find((id) => this.getTaskDataByTaskId(id)?.status === REACHED);
  }

  /** Those that lead to the next level. */
  get currentTasks(): number[] {
    const list = this.getLevelConfigByLev(this.scmd12401Data?.vip_lv ?? -1)?.task_list;
    return list ? String(list).split(',').map(Number) : [];
  }

  getTaskConfig(taskId: number): VipTaskConfig | null {
    return this.table?.['3'][taskId] ?? null;
  }

  getLevelConfigByLev(level: number): VipLevelConfig | null {
    return Object.values(this.table?.['1'] ?? {}).find(({ lev }) => lev === level) ?? null;
  }

  get state(): Readonly<VipState> | undefined {
    return this.scmd12401Data;
  }

  /** What a level brings: the newest first. */
  getTeQuanListByLev(level: number): VipPrivilegeConfig[] {
    return Object.values(this.table?.['2'] ?? {})
      .filter(({ lev, remark }) => lev === level && remark !== '')
      .sort((a, b) => b.logo - a.logo || a.key - b.key);
  }

  /** Its reward has been claimed. */
  getTaskCompleteStatus(taskId: number): boolean {
    return this.scmd12401Data !== undefined && !this.getTaskDataByTaskId(taskId);
  }

  getTaskDataByTaskId(taskId: number): VipTask | null {
    return this.scmd12401Data?.task_list.find(({ task_id }) => task_id === taskId) ?? null;
  }

  clear(): void {
    this.scmd12401Data = undefined;
  }
}
