import { eventOf } from '../../../core/event';

export const MidAutumnActivityConst = {
  /** The page that the open window shall show. */
  CHANGE_SELECT_MAIN_INDEX: eventOf<[tab: number]>('CHANGE_SELECT_MAIN_INDEX'),
  /** A red dot of this model's activities may have changed. */
  UPDATE_MID_AUTUMN_ACTIVITY_RED: eventOf('UPDATE_MID_AUTUMN_ACTIVITY_RED'),
  /** The milestone whose reward the preview shows, by its days. */
  INIT_AWARD_PREVIEW_INFO: eventOf<[day: number]>('INIT_AWARD_PREVIEW_INFO'),

  /** What is known of the silk bags' chest, that it was opened, and what was bought for its points. */
  SCMD_19055: eventOf('SCMD_19055'),
  SCMD_19056: eventOf('SCMD_19056'),
  SCMD_19058: eventOf('SCMD_19058'),
  /** Goods of which the player may buy several at once. */
  CYCLE_EXCHANGE_SHOP_BATCH_BUY_EVT: eventOf<[goods: number]>('CYCLE_EXCHANGE_SHOP_BATCH_BUY_EVT'),
} as const;
