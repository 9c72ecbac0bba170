/** Rows of the tables of timed activities, as the files hold them. */
import type { AwardList } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';

type Rows<Row> = Record<string, Row>;

/** Something to reach, and what it gives. */
interface Tier {
  id: number;
  activity_id: number;
  name: string;
  value: number;
  award: AwardList;
}

/** Days of the server on which other rows are on offer, both included; their ids are joined by ",". */
export interface ServerDays {
  lower: number;
  upper: number;
}

export interface LevelGiftConfig {
  lev: number;
  num: number;
  award: AwardList;
}
export const opLevAwardData = tableOf<{ '1': Rows<LevelGiftConfig> }>('op_lev_award_data');

interface LevyTargetConfig extends Tier {
  type: number;
  /** How many levies the player sees asked for. */
  client_value: number;
}

/** What places of a ranking bring. */
interface LevyBracketConfig {
  id: number;
  lower: number;
  upper: number;
  award: AwardList;
}
export const activityTaxData = tableOf<{ '2': Rows<LevyTargetConfig>; '3': Rows<LevyBracketConfig> }>('activity_tax_data');

export interface MarketConfig {
  activity_id: number;
  name: string;
  /** Seconds that it stays open once its activity is over. */
  delay: number;
  /** The token that it takes. */
  item_id: number;
  /** Its goods, and the best of what they are, joined by ",". */
  list: string;
  show_id: string;
}

export interface WareConfig {
  id: number;
  price: number;
  purchase_times: number;
  /** 1 for a bargain. */
  value: number;
  award: AwardList;
}
export const activityExchangeData = tableOf<{ '1': Rows<MarketConfig>; '2': Rows<WareConfig> }>('activity_exchange_data');

export interface PackConfig {
  id: number;
  activity_id: number;
  name: string;
  /** The product that is paid for. */
  gift_id: number;
  old_price: number;
  price: number;
  purchase_time: number;
  lev: number;
  award: AwardList;
}
export const activityGiftSnapUpData = tableOf<{ '1': Rows<ServerDays & { gift_id_list: string }>; '2': Rows<PackConfig> }>(
  'activity_gift_snap_up_data',
);

export const activityAccChargeData = tableOf<{ '1': Rows<ServerDays & { task_id_list: string }>; '2': Rows<Tier> }>(
  'activity_acc_charge_data',
);

interface ChargeDayConfig {
  id: number;
  cycle_start: number;
  cycle_end: number;
  day: number;
  award: AwardList;
}
export const accDayChargeData = tableOf<{ '1': Rows<ChargeDayConfig> }>('acc_day_charge_data');

/** A round of an activity. */
interface RoundConfig {
  id: number;
  activity_id: number;
  name: string;
  /** First place, last place and reward of each bracket: "[{1,1,130111},{2,2,130112}]". */
  rules2: string;
}
export const activityData = tableOf<{ '2': Rows<RoundConfig>; '3': Rows<{ id: number; award: AwardList }> }>('activity_data');
