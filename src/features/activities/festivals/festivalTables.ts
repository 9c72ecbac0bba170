import type { AwardList } from '../../../common/tables/playerTables';
import { tableOf } from '../../../core/table';

/** A task of a festival. */
export interface ActiveTaskConfig {
  task_id: number;
  /** The activity that it belongs to, and the days on which it begins and ends there. */
  id: number;
  day_start: number;
  day_end: number;
  level: number;
  /** What the server counts, and how often. */
  type: string;
  value: number;
  client_value: number;
  title: string;
  desc: string;
  /** The key of the place where it is done; 0 for none. */
  link: number;
  award: AwardList;
}
export const activeTaskData = tableOf<{ '1': Record<string, ActiveTaskConfig> }>('activity_active_task_data');
