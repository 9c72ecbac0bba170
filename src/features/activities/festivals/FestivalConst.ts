import { eventOf } from '../../../core/event';

export const FestivalConst = {
  /** How far the player is with a festival's activity, or what he has bought there. */
  STATE_CAME: eventOf<[activity: number]>('FESTIVAL_STATE_CAME'),
} as const;
