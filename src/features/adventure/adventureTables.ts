import type { AwardList } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';

/** A chest for guards that were killed. */
export interface KillChestRow {
  key: number;
  /** So many have to fall for it. */
  num: number;
  desc: string;
  award: AwardList;
}

export interface AdventureTable {
  target: Record<string, KillChestRow>;
}

export const adventureData = tableOf<AdventureTable>('adventure_data');
