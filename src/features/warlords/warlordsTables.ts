import type { AwardList, OrEmpty } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';

/** What the ranks from `low` to `up` bring. */
export interface ContestAwardRow {
  id: number;
  low: number;
  up: number;
  /** With the title, where there is one. */
  show_award: AwardList;
  /** Without it. */
  award?: AwardList;
  designation_id?: OrEmpty<number>;
}

export interface ContestTable {
  '2': Record<string, ContestAwardRow>;
}

export const warlordsData = tableOf<ContestTable>('warlords_data');
/** Of the tournament of several servers. */
export const kfwarlordsData = tableOf<ContestTable>('kfwarlords_data');
