import { eventOf } from '../../core/event';
export interface ChangePowerData {
  cur_power: number;
  last_power: number;
}

export const ChangePowerConst = {
  /** The popup's new change: one `ChangePowerData`. */
  SHOW_CHANGE_POWER_VIEW: eventOf<[change: ChangePowerData]>('SHOW_CHANGE_POWER_VIEW'),
} as const;
