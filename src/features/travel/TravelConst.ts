import { eventOf } from '../../core/event';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { Dispatch, TravelEvent } from './travelRecords';

/** Heroes who are sent out, and what the travel windows hear. */
export const TravelConst = {
  /** Nobody can hold more travel. */
  MAX_TRAVEL_VALUE: 22_000,
  TRAVEL_OPEN_LEV: 12,

  /** The events lie anew on the table. */
  SCMD_30201: eventOf('SCMD_30201'),
  /** Heroes have left for one of them. */
  SCMD_30202: eventOf<[dispatch: Dispatch]>('SCMD_30202'),
  UPDATE_TRAVEL_VIEW_RED: eventOf('UPDATE_TRAVEL_VIEW_RED'),
  INIT_TRAVEL_DISPATCH_INFO: eventOf<[event: TravelEvent]>('INIT_TRAVEL_DISPATCH_INFO'),
  /** A hero is chosen for the trip, or stays at home after all. */
  CLICK_TRAVEL_HERO_ITEM: eventOf<[hero: HeroRecord]>('CLICK_TRAVEL_HERO_ITEM'),
  CANCEL_SELECT_TRAVEL_HERO: eventOf<[hero: HeroRecord]>('CANCEL_SELECT_TRAVEL_HERO'),
} as const;
