import { eventOf } from '../../core/event';

export const SevenTargetConst = {
  /** Points, goals, bargains or boxes have changed. */
  SCMD_30901: eventOf('SCMD_30901'),
} as const;
