import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import type { Payload, RecvSchemas } from '../../net/schema';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import type { VipLevelConfig, VipTable, VipTaskConfig } from './vipTables';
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
    const state = this.scmd12401Data;
    if (!state) return false;
    const current = this.getLevelConfigByLev(state.vip_lv)?.task_list.split(',') ?? [];
    return state.task_list.some(({ task_id, status }) => status === REACHED && current.includes(String(task_id)));
  }

  getTaskConfig(taskId: number): VipTaskConfig | null {
    return this.table?.['3'][taskId] ?? null;
  }

  getLevelConfigByLev(level: number): VipLevelConfig | null {
    return Object.values(this.table?.['1'] ?? {}).find(({ lev }) => lev === level) ?? null;
  }

  getTaskDataByTaskId(taskId: number): VipTask | null {
    return this.scmd12401Data?.task_list.find(({ task_id }) => task_id === taskId) ?? null;
  }

  clear(): void {
    this.scmd12401Data = undefined;
  }
}
