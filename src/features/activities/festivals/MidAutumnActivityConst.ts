import { eventOf } from '../../../core/event';

export const MidAutumnActivityConst = {
  /** The page that the open window shall show. */
  CHANGE_SELECT_MAIN_INDEX: eventOf<[tab: number]>('CHANGE_SELECT_MAIN_INDEX'),
  /** A red dot of this model's activities may have changed. */
  UPDATE_MID_AUTUMN_ACTIVITY_RED: eventOf('UPDATE_MID_AUTUMN_ACTIVITY_RED'),
  /** The milestone whose reward the preview shows, by its days. */
  INIT_AWARD_PREVIEW_INFO: eventOf<[day: number]>('INIT_AWARD_PREVIEW_INFO'),
} as const;
