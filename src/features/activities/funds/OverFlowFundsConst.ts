import type { AwardList, OrEmpty } from '../../../common/tables/playerTables';
import { eventOf } from '../../../core/event';
import { tableOf } from '../../../core/table';

export interface FundConfig {
  fund_id: number;
  /** The month card that has to run when the fund is bought. */
  month_id: number;
  price: number;
  value: number;
  day: number;
}

export interface FundDayConfig {
  id: number;
  fund_id: number;
  day: number;
  award: AwardList;
  /** What all days together bring of one kind. */
  preview_award: OrEmpty<AwardList>;
}
export const chargeFundData = tableOf<{ '1': Record<string, FundConfig>; '2': Record<string, FundDayConfig> }>(
  'charge_fund_data',
);

export const OverFlowFundsConst = {
  /** The funds of the player, their days or what he has had of them. */
  SCMD_12303: eventOf('SCMD_12303'),
  INIT_AWARD_INFO_EVT: eventOf<[fundId: number]>('INIT_AWARD_INFO_EVT'),
} as const;
