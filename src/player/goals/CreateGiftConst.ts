import { eventOf } from '../../core/event';

export const CreateGiftConst = {
  /** What has been claimed, or the time that counts, has changed. */
  SCMD_30110: eventOf('SCMD_30110'),
} as const;
