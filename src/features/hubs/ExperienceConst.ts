import { eventOf } from '../../core/event';
import type { HubEntry } from './hubEntries';

/** The daily modes, by their rows in the hub's table. */
export enum IExperienceType {
  daily = 1,
  /** The tower. */
  ggzj = 2,
  /** The endless trial. */
  swjz = 3,
  /** The expedition. */
  hscb = 4,
  /** The guild's boss. */
  jtboss = 5,
}

export const ExperienceConst = {
  IExperienceType,

  SET_EXPERIENCE_DATA: eventOf<[entries: readonly HubEntry[]]>('SET_EXPERIENCE_DATA'),
  /** Shows while any mode has a red dot; each mode's own is followed by its type. */
  EXPERIENCE_SYSTEM_RED_MAIN: 'EXPERIENCE_SYSTEM_RED_MAIN',
  EXPERIENCE_SYSTEM_RED_ITEM_: 'EXPERIENCE_SYSTEM_RED_ITEM_',
} as const;
