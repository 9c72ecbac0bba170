/** Rows of the VIP table, as the file holds them. */
import { tableOf } from '../../core/table';
import type { AttrMap, AwardList, OrEmpty } from '../../common/tables/playerTables';

export interface VipLevelConfig {
  lev: number;
  attr: OrEmpty<AttrMap>;
  task_num: OrEmpty<number>;
  /** The tasks that lead to the next level, joined by ",". */
  task_list: string;
  desc: string;
}

export interface VipPrivilegeConfig {
  key: number;
  lev: number;
  remark: string;
  type: string;
  value: number;
  /** 1: new at this level. */
  logo: number;
}

export interface VipTaskConfig {
  task_id: number;
  type: number;
  trigger_type: string;
  name: string;
  unlock_role_lv: number;
  update_type: number;
  sort: number;
  target: string;
  value: number;
  client_value: number;
  award: AwardList;
}

export interface VipTable {
  '1': Record<string, VipLevelConfig>;
  '2': Record<string, VipPrivilegeConfig>;
  '3': Record<string, VipTaskConfig>;
}

export const vipData = tableOf<VipTable>('vip_data');
