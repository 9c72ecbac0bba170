/** Rows of the tables of a player's first week, as the files hold them. */
import type { AwardList, OrEmpty } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';
import type { EAchieveType } from '../../player/goals/EAchieveType';

type Rows<Row> = Record<string, Row>;

export interface SevenLoginConfig {
  day: number;
  award: AwardList;
}
export const sevenDayLoginData = tableOf<{ '1': Rows<SevenLoginConfig> }>('seven_day_login_data');

/** A day of the goals: its tabs by id and name, joined by ",". From 100 on a tab holds goals, else the day's bargains. */
export interface TargetDayConfig {
  day: number;
  icon_id: OrEmpty<number>;
  tab_id: string;
  tab_name: string;
}

export interface TargetTaskConfig {
  task_id: number;
  /** Its tab. */
  goal_type: number;
  task_type: EAchieveType;
  name: string;
  client_value: number;
  award: AwardList;
}

export interface TargetGiftConfig {
  gift_id: number;
  day: number;
  name: string;
  origin_price: AwardList;
  current_price: AwardList;
  award: AwardList;
  buy_times: number;
}

/** A box, and the points that open it. */
export interface TargetBoxConfig {
  id: number;
  num: number;
  award: AwardList;
}

export interface SevenDayGoalTable {
  '1': Rows<TargetDayConfig>;
  '2': Rows<TargetTaskConfig>;
  '3': Rows<TargetGiftConfig>;
  '4': Rows<TargetBoxConfig>;
}
export const sevenDayGoalData = tableOf<SevenDayGoalTable>('seven_day_goal_data');
