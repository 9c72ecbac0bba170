import { eventOf } from '../../core/event';
export const VipConst = {
  /** The VIP level or its tasks have changed. */
  SCMD_12401_HANDLER: eventOf('SCMD_12401_HANDLER'),
} as const;
