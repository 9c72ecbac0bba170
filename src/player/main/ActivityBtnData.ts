import type { TownIconRow } from './mainTables';

/** What stands under an icon: a countdown to a server time, or a text. `timeType` chooses wording and letters. */
export type IconCaption =
  | { is_showTime: true; time: number; timeType: string }
  | { is_showTime: false; desc: string; timeType: string };

/** An activity icon: its row of the table and what its feature has said since the player entered. */
export interface ActivityBtnData extends TownIconRow {
  /** Its feature wants it shown. */
  isAdded: boolean;
  timeData?: IconCaption;
}
