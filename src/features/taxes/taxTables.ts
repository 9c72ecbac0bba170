import { tableOf } from '../../core/table';
import type { AwardEntry, AwardList, OrEmpty } from '../../common/tables/playerTables';

/** Rows of the table of taxes, as the file holds them. */
interface TaxTierRow {
  type: number;
  /** The hours of the day at which the levies are renewed, joined by ",". */
  hour: string;
  add_times: number;
  activity_add: number;
  loss: OrEmpty<AwardList>;
}

/** What one levy brings at these role levels; its first entry is the coins. */
interface TaxAwardRow {
  id: number;
  type: number;
  level_lower: number;
  level_upper: number;
  award: { '0': AwardEntry };
}

export interface TaxTable {
  '1': Record<string, TaxTierRow>;
  '2': Record<string, TaxAwardRow>;
}

export const taxData = tableOf<TaxTable>('tax_data');
