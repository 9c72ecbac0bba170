import { tableOf } from '../../core/table';
import type { AwardList, OrEmpty } from '../../common/tables/playerTables';

/** Rows of the tables of welfare, as the files hold them. Most hold for the cycles between two. */
interface Cycles {
  cycle_start: number;
  cycle_end: number;
}

export interface SignInConfig extends Cycles {
  id: number;
  /** A `signType`. */
  sign_type: number;
  day: number;
  award: AwardList;
}

export interface MonthCardConfig {
  month_id: number;
  price: number;
  purchase_time: number;
  immediately_award: AwardList;
  days_award: AwardList;
}

export interface WelfareGiftConfig extends Cycles {
  id: number;
  /** The product that buys it; 0 for one that is free. */
  gift_id: number;
  /** A `giftType`. */
  gift_type: number;
  lev: number;
  price: number;
  gold: number;
  purchase_time: number;
  award: AwardList;
}

export interface GrowUpFundConfig {
  id: number;
  level: number;
  /** The fund's grade. */
  type: number;
  price: number;
  award: AwardList;
  /** What the whole grade gives. */
  text: number;
}

export interface FundGradeConfig {
  /** The product that buys it. */
  id: number;
  type: number | string;
  fund_id: string;
}

export interface WelfareTable {
  '1': Record<string, SignInConfig>;
  '2': Record<string, MonthCardConfig>;
  '3': Record<string, WelfareGiftConfig>;
  '4': Record<string, CreateGiftConfig>;
  '5': Record<string, GrowUpFundConfig>;
  '6': Record<string, FundGradeConfig>;
}

/** A gift for time online. */
export interface CreateGiftConfig {
  id: number;
  /** Seconds after the one before. */
  ol_time: number;
  award: AwardList;
}

/** Growth gifts for gold, open to those who have paid so much in total. */
export interface GrowGiftConfig {
  id: number;
  gift_id: number;
  price: number;
  /** Paid in total from which it is listed. */
  show_price: number;
  original_price: number;
  present_price: number;
  purchase_time: number;
  award: AwardList;
}

export interface PrivilegeGiftConfig {
  id: number;
  name: string;
  /** Marked up. */
  desc: string;
  lev: number;
  sort: number;
  /** Its price in gold; those without one cost money. */
  loss: OrEmpty<AwardList>;
  /** How long it lasts; 0 for ever. */
  day: number;
  limit: number;
  box_num: number;
  color: number;
  award: AwardList;
  /** Goods that stand for what it allows. */
  desc_item: OrEmpty<number>;
}

export const welfareData = tableOf<WelfareTable>('welfare_data');
export const growGiftData = tableOf<{ '1': Record<string, GrowGiftConfig> }>('grow_gift_data');
export const privilegeData = tableOf<{ '1': Record<string, PrivilegeGiftConfig> }>('privilege_data');
