import { eventOf } from '../../../core/event';

export const PropitiousActivityConst = {
  /** The page that the open window shall show. */
  CHANGE_SELECT_TAB_INDEX: eventOf<[tab: number]>('CHANGE_SELECT_TAB_INDEX'),
  /** A red dot of this model's activities may have changed. */
  UPDATE_PROPITIOUS_ACTIVITY_RED: eventOf('UPDATE_PROPITIOUS_ACTIVITY_RED'),
} as const;
