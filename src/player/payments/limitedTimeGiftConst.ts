import type { AwardList } from '../../common/tables/playerTables';
import { eventOf } from '../../core/event';
import { tableOf } from '../../core/table';

/** What makes a pack available. */
export enum giftType {
  star = 1,
  level = 2,
}

export interface LimitedGiftConfig {
  gift_id: number;
  type: giftType;
  /** The product that is paid for. */
  charge_id: number;
  name: string;
  price: number;
  /** The stars or the level. */
  active: number;
  /** Seconds. */
  time: number;
  award: AwardList;
}
export const chargeTimeLimitGiftData = tableOf<{ '1': Record<string, LimitedGiftConfig> }>('charge_time_limit_gift_data');

export const limitedTimeGiftConst = {
  giftType,

  /** Other packs are on offer. */
  SCMD_12305: eventOf('SCMD_12305'),
  /** A pack was bought. */
  SCMD_12307: eventOf<[giftId: number]>('SCMD_12307'),
  /** The pack that the window shall show. */
  SELECT_GIFT: eventOf<[giftId?: number]>('SELECT_LIMITED_GIFT'),
} as const;
