import { eventOf } from '../../core/event';

export const SevenLoginConst = {
  /** Another day has come, or one was claimed. */
  SCMD_30801: eventOf('SCMD_30801'),
} as const;
