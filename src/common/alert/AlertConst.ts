import { eventOf } from '../../core/event';
export enum alertType {
  normal = 0,
  /** Adds the lines of the fairyland privilege for players who hold it. */
  fairyland = 1,
}

export const AlertConst = {
  alertType,
  /** The dialog's new request: one `NormalAlertData`. */
  SET_NORMAL_ALERT_DATA: eventOf<[request: NormalAlertData]>('SET_NORMAL_ALERT_DATA'),
} as const;

/** What a feature asks the player to confirm. */
export interface NormalAlertData {
  type: alertType;
  title?: string;
  /** May hold markup; names and other texts from outside are escaped before they are put in. */
  str: string;
  leftName?: string;
  rightName?: string;
  /** The player holds the privilege of the secret areas: requests of their type say so. */
  hasPrivilege?: boolean;
  /** Only the OK button. */
  isSingle?: boolean;
  /** A tap beside the dialog does nothing. */
  isEmptyClose?: boolean;
  /** Runs when the player agrees, once the dialog has closed. Where it returns false it could do nothing yet: the question stays. */
  backFun?: () => unknown;
  /**
   * What has led to the question, where it names what may change meanwhile, such as a price. It runs first when the player
   * agrees: he has agreed to the same question alone.
   */
  again?: () => void;
}
