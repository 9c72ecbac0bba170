import { tableOf } from '../../core/table';
import type { AwardList, OrEmpty } from '../../common/tables/playerTables';

/** Rows of the table of what thanks for payments, as the file holds them. */
export interface RechargeTypeConfig {
  type: number;
  /** Yuan. */
  charge: number;
  value: OrEmpty<number>;
  imme_award: string;
  /** The rewards, joined by ",". */
  award_id: string | number;
  mail_id: number;
}

export interface RechargeAwardConfig {
  id: number;
  type: number;
  day: number;
  award: AwardList;
}

export interface RechargeTable {
  '1': Record<string, RechargeTypeConfig>;
  '2': Record<string, RechargeAwardConfig>;
}

export const chargeFirstAccData = tableOf<RechargeTable>('charge_first_acc_data');
