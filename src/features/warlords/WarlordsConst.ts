import type { LookEntry } from '../../common/global/RoleInfo';
import { eventOf } from '../../core/event';
import type { int64 } from '../../net/int64';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { ContestBracketEntry, ContestGameEntry } from './warlordsMessages';

/** The pages of a tournament's window. */
export enum tabType {
  /** The best four of the last one. */
  tabIndex_1 = 0,
  /** The player's own match. */
  tabIndex_2 = 1,
  /** The match on which everybody bets. */
  tabIndex_3 = 2,
  /** The last 32. */
  tabIndex_4 = 3,
  /** The last four. */
  tabIndex_5 = 4,
}

export enum EContestStatus {
  none = 0,
  running = 1,
  ended = 2,
  /** For the next one; where several servers meet, for votes. */
  waiting = 3,
  /** Only where several servers meet. */
  far = 4,
}

/** What is fought; the first are rounds of the selection. */
export enum EContestStage {
  selection = 1,
  last32 = 2,
  last16 = 3,
  last8 = 4,
  last4 = 5,
  final = 6,
  champion = 7,
}

export enum EBattleStatus {
  /** Bets, or a pause between two games. */
  before = 1,
  fighting = 2,
}

/** One side of a match, with its heroes by their places. */
export interface ContestSideData {
  role_id: int64;
  /** With his server, where several meet. */
  name: string;
  lev: number;
  fc: number;
  win: number;
  looks: readonly LookEntry[];
  heroes: readonly (HeroRecord | undefined)[];
}

/** What a tournament tells its windows. Each tournament has a model of its own. */
export const WarlordsConst = {
  tabType,

  /** What they read of the model has changed. */
  UPDATE_STATUS_EVT: eventOf('UPDATE_STATUS_EVT'),
  UPDATE_TOP_EVT: eventOf('UPDATE_TOP_EVT'),
  UPDATE_LIKES_EVT: eventOf('UPDATE_LIKES_EVT'),
  UPDATE_BET_EVT: eventOf('UPDATE_BET_EVT'),
  UPDATE_WARLORDS_RED_EVT: eventOf('UPDATE_WARLORDS_RED_EVT'),

  /** No sides where there is no match. */
  UPDATE_MATCH_EVT: eventOf<[sides: readonly ContestSideData[]]>('UPDATE_MATCH_EVT'),
  UPDATE_GUESS_EVT: eventOf<[sides: readonly ContestSideData[]]>('UPDATE_GUESS_EVT'),
  UPDATE_BRACKET_EVT: eventOf<[places: readonly ContestBracketEntry[]]>('UPDATE_BRACKET_EVT'),
  UPDATE_GAMES_EVT: eventOf<[games: readonly ContestGameEntry[]]>('UPDATE_GAMES_EVT'),
  UPDATE_RESULT_EVT: eventOf<[rank: number, games: number, victories: number]>('UPDATE_RESULT_EVT'),

  /** A game has begun: the page that shows its match plays it. */
  PLAY_MY_CONTEST_RECORD: eventOf<[record: int64]>('PLAY_MY_CONTEST_RECORD'),
  PLAY_GUESS_RECORD: eventOf<[record: int64]>('PLAY_GUESS_RECORD'),

  /** On the left or on the right one. */
  INIT_GUESS_SELECT_EVT: eventOf<[side: 0 | 1]>('INIT_GUESS_SELECT_EVT'),
  INIT_VEDIO_INFO_EVT: eventOf<[pair: readonly ContestBracketEntry[]]>('INIT_VEDIO_INFO_EVT'),
};
