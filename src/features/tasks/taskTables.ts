/** Rows of the tables of tasks, achievements and the battle pass, as the files hold them. */
import type { AwardList, OrEmpty } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';
import type { EAchieveType } from '../../player/goals/EAchieveType';

export interface AchieveConfig {
  id: number;
  type: EAchieveType;
  name: string;
  /** What is to be reached, as the player sees it count. */
  client_value: number;
  award: AwardList;
}

export interface DailyTaskConfig {
  task_id: number;
  name: string;
  value: number;
  award: AwardList;
}

/** A chest that the day's points open. */
export interface TaskChestConfig {
  id: number;
  activity: number;
  award: AwardList;
}

/** What one kind of battle pass costs, and shows before it is bought. */
export interface ZhanLingKindConfig {
  id: number;
  /** Gold for a level. */
  lev_price: number;
  charge_id: number;
  max_lev: number;
  /** Goods that stand for its experience. */
  exp_item_id: number;
  week_exp: number;
  buy_preview: AwardList;
  preview: AwardList;
  explain: string;
}

export interface ZhanLingLevConfig {
  id: number;
  lev: number;
  exp: number;
  all_exp: number;
  award: OrEmpty<AwardList>;
  /** For those who have bought the advanced pass. */
  award2: AwardList;
}

export interface ZhanLingTaskConfig {
  id: number;
  task_id: number;
  type: number;
  value: number;
  title: string;
  desc: string;
  award: number;
  link: number;
}

export interface ZhanLingDailyExpConfig {
  id: number;
  task_id: number;
  award: number;
}

type Rows<Row> = Record<string, Row>;

export const achieveData = tableOf<{ achieve: Rows<AchieveConfig> }>('achieve_data');
export const dailyTaskData = tableOf<{ daily_task: Rows<DailyTaskConfig>; task_preview: Rows<TaskChestConfig> }>(
  'daily_task_data',
);

export interface WarOrderTable {
  '2': Rows<ZhanLingKindConfig>;
  '3': Rows<ZhanLingLevConfig>;
  /** Trials of the week, and of the month. */
  '4': Rows<ZhanLingTaskConfig>;
  '5': Rows<ZhanLingTaskConfig>;
  /** Experience that daily tasks bring, by 100 times the kind and the task. */
  '6': Rows<ZhanLingDailyExpConfig>;
}
export const warOrderData = tableOf<WarOrderTable>('war_order_data');
