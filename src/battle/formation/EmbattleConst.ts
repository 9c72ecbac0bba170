import { eventOf } from '../../core/event';
import type { HeroRecord } from '../../player/heroes/HeroRecord';

/** Each of a player's teams. A hero's `field_list` names those in which it stands. */
export enum embattleType {
  /** The main one: its power is the player's. */
  base = 1,
  type2 = 2,
  type3 = 3,
  type4 = 4,
  type5 = 5,
  arena = 6,
  trial = 7,
  expedition = 8,
  runningMan = 9,
  guildDungeon = 10,
  key11 = 11,
  key12 = 12,
  warlords = 13,
  guildBossJg = 14,
  guildBossQd = 15,
  fairyland_wei = 16,
  fairyland_shu = 17,
  fairyland_wu = 18,
  fairyland_qun = 19,
}

/** Where the player came from: it decides what follows when the team is saved. */
export enum embattleSecType {
  none = 0,
  hangup = 1,
  expedition = 2,
  runningMan = 3,
  guildDungeon = 4,
  guildBossJg = 5,
  guildBossQd = 6,
  fairyland_wei = 7,
  fairyland_shu = 8,
  fairyland_wu = 9,
  fairyland_qun = 10,
}

/** For which mode friends lend each other heroes. */
export enum embattleHelpType {
  emdless = 1,
  expedition = 2,
}

/** A halo in the list of all. */
export interface MatrixItemData {
  id: number;
  name: string;
  describe: string;
  buffdescribe: string;
  /** The one that the shown team has. */
  isSelect: boolean;
}

export const EmbattleConst = {
  COLUMN_MAX_COUNT: 4,
  EMBATTLE_MAX_COUNT: 6,

  /** The main team, as it is saved: base ids by places, from 1 on. */
  BASE_TEAM_EVT: eventOf<[heroes: ReadonlyMap<number, number>]>('BASE_TEAM_EVT'),
  /** The stored team has come: everything is shown anew. */
  SET_HERO_EMBATTLE_DATA: eventOf('SET_HERO_EMBATTLE_DATA'),
  /** A hero has joined or left; places count from 0. */
  ADD_EMBATTLE_HERO_DATA: eventOf<[hero: HeroRecord, place: number]>('ADD_EMBATTLE_HERO_DATA'),
  DEL_EMBATTLE_HERO_DATA: eventOf<[hero: HeroRecord, place: number]>('DEL_EMBATTLE_HERO_DATA'),
  UPDATE_MATRIX_VIEW_EVT: eventOf<[halos: readonly MatrixItemData[]]>('UPDATE_MATRIX_VIEW_EVT'),
} as const;
