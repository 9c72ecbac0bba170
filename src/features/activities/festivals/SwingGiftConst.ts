import { eventOf } from '../../../core/event';

export const SwingGiftConst = {
  /** The page that the open window shall show. */
  CHANGE_SELECT_SWING_GIFT_MAIN_INDEX: eventOf<[tab: number]>('CHANGE_SELECT_SWING_GIFT_MAIN_INDEX'),
  /** A red dot of this model's activities may have changed. */
  UPDATE_SWING_GIFT_ACTIVITY_RED: eventOf('UPDATE_SWING_GIFT_ACTIVITY_RED'),
  /** What the merchants have on offer. */
  SCMD_19074: eventOf('SCMD_19074'),
} as const;
