import { eventOf } from '../../core/event';
import type { WoundedHero } from './expeditionRecords';

export enum EPrayer {
  /** A dead hero comes back. */
  revive = 1,
  /** A wounded one is whole again. */
  heal = 2,
}

export const ExpeditionConst = {
  EXPEDITION_OPEN_LEV: 30,

  /** The day's state is there, or a new day has begun. */
  SCMD_11041: eventOf('SCMD_11041'),
  /** A chest has been opened. */
  SCMD_11044: eventOf<[stage: number]>('SCMD_11044'),
  /** Blessings and incense are others. */
  SCMD_11045: eventOf('SCMD_11045'),
  SCMD_11046: eventOf<[prayer: EPrayer]>('SCMD_11046'),
  /** A prayer has brought this blessing. */
  SCMD_11048: eventOf<[blessing: number]>('SCMD_11048'),
  INIT_FIGHT_DATA: eventOf<[stage: number]>('INIT_FIGHT_DATA'),
  /** Which blessing is told about, from 1. */
  INIT_BUFF_TIPS_DATA_EVT: eventOf<[position: number]>('INIT_BUFF_TIPS_DATA_EVT'),
  CLICK_PRAY_HERO_ITEM: eventOf<[hero: WoundedHero]>('CLICK_PRAY_HERO_ITEM'),
} as const;
