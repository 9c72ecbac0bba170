import type { AwardList } from '../../../common/tables/playerTables';
import { tableOf } from '../../../core/table';

/** A chest that luck fills. */
export interface LuckRow {
  id: number;
  /** Its wheel. */
  type: number;
  luck_value: number;
  /** Only the first entry counts. */
  award: AwardList;
}

/** One line of the published odds. */
export interface OddsRow {
  id: number;
  type: number;
  /** The role levels for which it holds. */
  level_lower: number;
  level_upper: number;
  item_name: string;
  /** As it is shown, such as "0.3%". */
  item_pro: string;
}

export interface TreasureTable {
  '2': Record<string, LuckRow>;
  '5': Record<string, OddsRow>;
}

export const treasureData = tableOf<TreasureTable>('treasure_data');
