import { eventOf } from '../../../core/event';

/** The wheels; on the wire and in the tables each is one more. */
export enum treasureTab {
  normal = 0,
  advanced = 1,
}

export const TreasureConst = {
  treasureTab,
  /** What is known of the wheels has changed. */
  SCMD_30601: eventOf('SCMD_30601'),
  /** A draw was answered: the number of the slot where the wheel stops. */
  SCMD_30602: eventOf<[stop: number | 'fail']>('SCMD_30602'),
  /** The odds of this wheel are to be listed. */
  INIT_PROBABILITY_DATA: eventOf<[kind: number]>('INIT_PROBABILITY_DATA'),
} as const;
