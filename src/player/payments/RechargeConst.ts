import { eventOf } from '../../core/event';

/** The pages of the recharge hall. */
export enum tabType {
  charge = 0,
  dayGift = 1,
  privilegeShop = 2,
  growUpGift = 3,
}

/** What thanks for payments: two series for all of them, and one reward a day. */
export enum chargeType {
  /** For 6 yuan. */
  type1 = 1,
  /** For 100 yuan. */
  type2 = 2,
  /** For today's. */
  type3 = 3,
}

export const RechargeConst = {
  tabType,
  chargeType,

  /** The gold that comes with the first purchase of a product, by the products that still bring it. */
  UPDATE_RECHARGE_STATUS: eventOf<[gifts: ReadonlyMap<number, number>]>('UPDATE_RECHARGE_STATUS'),
  /** The page that the recharge hall shall show. */
  SELECT_TAB: eventOf<[tab: tabType]>('SELECT_TAB'),
  /** What thanks for payments has been looked at anew. */
  SCMD_12301: eventOf('SCMD_12301'),
} as const;
