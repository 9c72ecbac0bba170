import { eventOf } from '../../core/event';
import { ViewConst } from '../../core/views/ViewConst';

export interface ChangePowerData {
  cur_power: number;
  last_power: number;
}

export const ChangePowerConst = {
  /** The popup's new change: one `ChangePowerData`. */
  SHOW_CHANGE_POWER_VIEW: eventOf<[change: ChangePowerData]>('SHOW_CHANGE_POWER_VIEW'),
} as const;

/** Windows that tell themselves what the power has become: beside them it needs no popup. */
export const TELL_POWER: readonly string[] = [ViewConst.heroAttributeResultUi];
