import { eventOf } from '../../core/event';

const DAY = 86_400;

export const EmailConst = {
  /** Letters stay so many seconds. */
  LASTS: 15 * DAY,

  // The list has changed: it has arrived or grown, letters were deleted, one was emptied, letters were read.
  SCMD_16000_HANDLER: eventOf('SCMD_16000_HANDLER'),
  SCMD_16003_HANDLER: eventOf('SCMD_16003_HANDLER'),
  SCMD_16005_HANDLER: eventOf('SCMD_16005_HANDLER'),
  SCMD_16006_HANDLER: eventOf('SCMD_16006_HANDLER'),
} as const;
