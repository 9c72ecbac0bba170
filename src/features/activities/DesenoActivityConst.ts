import { eventOf } from '../../core/event';
import type { Received } from '../../net/received';

/** Activities, by the server's numbers. */
export enum activityIds {
  /** Gifts for levels. */
  activity_id2 = 2,
  /** A race in levies. */
  activity_id3 = 3,
  /** Packs for money. */
  activity_id5 = 5,
  /** Rewards for a day's payments. */
  activity_id6 = 6,
  /** Markets that take a token of their own. */
  activity_id7 = 7,
  activity_id103 = 103,
  activity_id104 = 104,
  activity_id105 = 105,
  activity_id106 = 106,
  /** Races in quick fights, trips, burnt ships and layers of the tomb. */
  activity_id1301 = 1301,
  activity_id1401 = 1401,
  activity_id1501 = 1501,
  activity_id2401 = 2401,
  /** Festivals: markets, packs, rewards for logins, famous heroes, sums and days of payments. */
  activity_id801 = 801,
  activity_id802 = 802,
  activity_id1001 = 1001,
  activity_id1002 = 1002,
  activity_id1003 = 1003,
  activity_id1004 = 1004,
  activity_id1010 = 1010,
  activity_id1101 = 1101,
  activity_id1102 = 1102,
  activity_id1201 = 1201,
  activity_id1202 = 1202,
  activity_id1601 = 1601,
  activity_id1602 = 1602,
  activity_id1603 = 1603,
  /** Stars, the sign-in calendar, tasks, silk bags, the beast. */
  activity_id1701 = 1701,
  activity_id1801 = 1801,
  activity_id1901 = 1901,
  activity_id1902 = 1902,
  activity_id2001 = 2001,
  activity_id2002 = 2002,
  activity_id2201 = 2201,
  /** An artifact, a pack for high levels, three merchants, a new hero and his stars. */
  activity_id2501 = 2501,
  activity_id2601 = 2601,
  activity_id2701 = 2701,
  activity_id2801 = 2801,
  activity_id2901 = 2901,
}

/** Days with a payment are always counted: they belong to no activity. */
export const CHARGE_DAYS = 0;

export enum activityStatus {
  close = 0,
  open = 1,
  /** It is over, but what it has brought can still be used. */
  end = 2,
  close2 = 3,
}

/** The pages of the window. */
export enum tabType {
  upLevelGift = 1,
  taxes = 2,
  cycleExchange = 3,
  giftBagSnapUp = 4,
  amassCharge = 5,
  amassChargeDays = 6,
  quick = 7,
  travel = 8,
  fire = 9,
  maoxian = 10,
}

/** Goods of a market. */
export interface Ware {
  activity_id: number;
  shop_id: number;
}

export const DesenoActivityConst = {
  activityIds,
  activityStatus,
  tabType,

  /** All activities there are. */
  SCMD_19002: eventOf<[isFirst: boolean]>('SCMD_19002'),
  /** Something is new of an activity: it has begun or ended, or the player has got on with it. */
  UPDATE_ACTIVITY_SINGLE_EVT: eventOf<[activity: number]>('UPDATE_ACTIVITY_SINGLE_EVT'),
  /** What can be claimed has changed. */
  UPDATE_DESENO_ACTIVITY_RED: eventOf('UPDATE_DESENO_ACTIVITY_RED'),
  /** What is known of the draws for an artifact, and that something was drawn. */
  SCMD_19071: eventOf('SCMD_19071'),
  SCMD_19072: eventOf<[draw: Received<19072>]>('SCMD_19072'),
  /** The page that the window shall show, or the market; none leaves the window as it is. */
  SELECT_TAB: eventOf<[page?: number]>('DESENO_ACTIVITY_SELECT_TAB'),
  SELECT_MARKET: eventOf<[activity: number]>('DESENO_ACTIVITY_SELECT_MARKET'),
  /** Goods of which the player may buy several at once. */
  CYCLE_EXCHANGE_SHOP_BATCH_BUY_EVT: eventOf<[goods: Ware]>('CYCLE_EXCHANGE_SHOP_BATCH_BUY_EVT'),
} as const;
