import { eventOf } from '../../../core/event';
import type { Received } from '../../../net/received';

export const SwingGiftConst = {
  /** The page that the open window shall show. */
  CHANGE_SELECT_SWING_GIFT_MAIN_INDEX: eventOf<[tab: number]>('CHANGE_SELECT_SWING_GIFT_MAIN_INDEX'),
  /** A red dot of this model's activities may have changed. */
  UPDATE_SWING_GIFT_ACTIVITY_RED: eventOf('UPDATE_SWING_GIFT_ACTIVITY_RED'),
  /** What the merchants have on offer. */
  SCMD_19074: eventOf('SCMD_19074'),

  /** What is known of the draws of famous heroes, and of the new one; and that somebody was drawn. */
  SCMD_19036: eventOf('SCMD_19036'),
  SCMD_19037: eventOf<[draw: Received<19037>]>('SCMD_19037'),
  SCMD_19078: eventOf('SCMD_19078'),
  SCMD_19079: eventOf<[draw: Received<19079>]>('SCMD_19079'),
} as const;
