import { eventOf } from '../../core/event';
import type { CrossFightRow } from './crossFightTables';

/** The competitions of several servers, by their rows in the hub's table. */
export enum IFightType {
  /** The tournament. */
  zhulu = 1,
  /** Only announced. */
  duanwei = 2,
}

/** A competition as its hub offers it. */
export type CrossFightEntry = Omit<CrossFightRow, 'cond1'>;

export const CrossFightConst = {
  IFightType,

  SET_CROSSFIGHT_DATA: eventOf<[entries: readonly CrossFightEntry[]]>('SET_CROSSFIGHT_DATA'),
} as const;
