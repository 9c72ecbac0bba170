import { eventOf } from '../../core/event';
import type { FloorRecordInfo } from './dungeonMessages';
import type { DungeonState } from './DungeonState';

/** The kinds of dungeons. */
export enum dailyDungeonType {
  /** The tower. */
  runningMan = 1,
  coin = 2,
  exp = 3,
  hero = 4,
  shenqi = 5,
  fuwen = 6,
  /** The secret areas. */
  fairyland = 7,
}

/** The pages of the daily dungeons' window. */
export enum dailyDungeonPage {
  coin = 0,
  exp = 1,
  hero = 2,
  shenqi = 3,
  fuwen = 4,
}

/** The secret areas, by their kingdoms. */
export enum IFairylandCopyType {
  wei = 1,
  shu = 2,
  wu = 3,
  qun = 4,
}

/** What an entry is bought for. */
export enum buyType {
  nothing = 0,
  tiaozhan = 1,
  saodang = 2,
}

export const DailyDungeonConst = {
  dailyDungeonType,
  dailyDungeonPage,
  IFairylandCopyType,
  buyType,

  /** The role levels that open the kinds: the daily dungeons by page, then the secret areas. */
  dailyDungeonOpenLev: [15, 15, 18, 20, 56, 80],
  runningManOpenLev: 16,

  /** One kind of dungeon has changed; whoever shows another one looks away. */
  SET_DUNGEON_DATA: eventOf<[state: DungeonState]>('SET_DUNGEON_DATA'),
  DAILY_DUNGEON_PAGE_EVT: eventOf<[page: dailyDungeonPage]>('DAILY_DUNGEON_PAGE_EVT'),

  /** A floor of the tower is looked at, then who has cleared it. */
  INIT_RUNNING_MAN_CHALLENGE_INFO: eventOf<[floor: number]>('INIT_RUNNING_MAN_CHALLENGE_INFO'),
  SCMD_11015: eventOf<[info: FloorRecordInfo]>('SCMD_11015'),
  INIT_RUNNING_MAN_VEDIO_INFO: eventOf<[info: FloorRecordInfo]>('INIT_RUNNING_MAN_VEDIO_INFO'),
  /** The award of this floor has been claimed. */
  SCMD_11006: eventOf<[floor: number]>('SCMD_11006'),

  /** Shows while a daily kind has free tries or an award; each kind's own two are followed by its number. */
  DAILY_DUNGEON_SYSTEM_RED_MAIN: 'DAILY_DUNGEON_SYSTEM_RED_MAIN',
  DAILY_DUNGEON_SYSTEM_RED_TYPE_: 'DAILY_DUNGEON_SYSTEM_RED_TYPE_',
  DAILY_DUNGEON_RED_AWARD_: 'DAILY_DUNGEON_RED_AWARD_',
} as const;
