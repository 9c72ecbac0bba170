import { eventOf } from '../../core/event';
export const TaxesLevyConst = {
  /** What is left to levy has changed. */
  SCMD_30701_HANDLER: eventOf('SCMD_30701_HANDLER'),
} as const;
