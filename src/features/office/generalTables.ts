import type { AwardList } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';

/** One thing that a summon may bring. */
export interface SummonRow {
  id: number;
  /** The kingdom, 1 to 4. */
  realm: number;
  item_id: number;
  number: number;
  /** Its weight among the rows of the kingdom: ten-thousandths. */
  tex: number;
}

export interface GeneralTable {
  /** By kingdom: what every summon costs, and what comes on top. */
  '1': Record<string, { loss: AwardList; award: AwardList }>;
  '5': Record<string, SummonRow>;
  /** By stars: what an exchange costs. */
  '6': Record<string, { loss: AwardList }>;
}

export const generalData = tableOf<GeneralTable>('general_data');
