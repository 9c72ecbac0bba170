import { eventOf } from '../../../core/event';
import type { Received } from '../../../net/received';

export const PropitiousActivityConst = {
  /** The page that the open window shall show. */
  CHANGE_SELECT_TAB_INDEX: eventOf<[tab: number]>('CHANGE_SELECT_TAB_INDEX'),
  /** A red dot of this model's activities may have changed. */
  UPDATE_PROPITIOUS_ACTIVITY_RED: eventOf('UPDATE_PROPITIOUS_ACTIVITY_RED'),

  /** What is known of the beast, of its bag and of its shop; and that it was fed. */
  SCMD_19060: eventOf('SCMD_19060'),
  SCMD_19062: eventOf<[answer: Received<19062>]>('SCMD_19062'),
  SCMD_19063: eventOf('SCMD_19063'),
  SCMD_19066: eventOf('SCMD_19066'),
  /** Goods of which the player may buy several at once. */
  CYCLE_EXCHANGE_SHOP_BATCH_BUY_EVT: eventOf<[goods: number]>('CYCLE_EXCHANGE_SHOP_BATCH_BUY_EVT'),
} as const;
