import { eventOf } from '../../core/event';
import type { HubEntry } from './hubEntries';

/** The modes behind the town's relics, by their rows in the hub's table. */
export enum IFightType {
  /** The tomb. */
  dahan = 1,
  /** The secret areas. */
  penglai = 2,
}

export const RelicsAdvConst = {
  IFightType,

  SET_RELICSADV_DATA: eventOf<[entries: readonly HubEntry[]]>('SET_RELICSADV_DATA'),
  /** Followed by the mode's type. */
  RELICSADV_RED_ITEM_: 'RELICSADV_RED_ITEM_',
} as const;
