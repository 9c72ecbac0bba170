import type { AwardList } from '../../../common/tables/playerTables';
import { eventOf } from '../../../core/event';
import { tableOf } from '../../../core/table';
import type { EAchieveType } from '../../../player/goals/EAchieveType';

/** How a task stands. */
export enum ENewcomerTask {
  doing = 0,
  finish = 1,
  gain = 3,
}

export interface NewcomerConfig {
  id: number;
  /** Seconds. */
  time: number;
  task_number: number;
  /** Joined by ",". */
  task_list: string;
  extra_award: AwardList;
}

export interface NewcomerTaskConfig {
  id: number;
  type: EAchieveType;
  /** "[0]" stands for how far it is. */
  name: string;
  value: number;
  front_ward: AwardList;
}
export const newData = tableOf<{ '1': Record<string, NewcomerConfig>; '2': Record<string, NewcomerTaskConfig> }>('new_data');

export const NewbieActivityConst = {
  /** The tasks, or what was claimed of them. */
  SCMD_30101: eventOf('NEWBIE_SCMD_30101'),
} as const;
