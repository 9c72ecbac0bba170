import { eventOf } from '../../core/event';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type {
  AssistHeroEntry,
  EndlessAccumulatedReward,
  EndlessBuffPanelData,
  EndlessFightResult,
  EndlessRankRow,
  EndlessTrialState,
} from './trialRecords';

/** How far today's run is. */
export enum statusType {
  prepare = 1,
  /** It waits for a buff. */
  fighting = 2,
  end = 3,
}

/** Lists of lent heroes: friends' that the player has chosen, the others that friends lend, and his own. */
export enum assistType {
  selectType = 1,
  friendType = 2,
  myType = 3,
}

/** The pages on which they are shown. */
export enum showPageType {
  friendType = 0,
  myType = 1,
}

export const EndlessTrialConst = {
  ENDLESS_TRIAL_OPEN_LEV: 25,
  statusType,
  assistType,
  showPageType,

  // ---- The trial
  UPDATE_ENDLESS_TRIAL_DATA: eventOf<[state: EndlessTrialState]>('UPDATE_ENDLESS_TRIAL_DATA'),
  SET_BUFF_AND_HERO_LIST_DATA: eventOf<[panel: EndlessBuffPanelData]>('SET_BUFF_AND_HERO_LIST_DATA'),
  SET_ENDLESS_FIGHT_RESULT_DATA: eventOf<[result: EndlessFightResult]>('SET_ENDLESS_FIGHT_RESULT_DATA'),
  /** A first-clear reward was claimed, or another stage is fought for. */
  UPDATE_ST_REWARD_DATA: eventOf('UPDATE_ST_REWARD_DATA'),
  UPDATE_ACCUMULATIVE_REWARD_DATA: eventOf<[reward: EndlessAccumulatedReward]>('UPDATE_ACCUMULATIVE_REWARD_DATA'),

  // ---- Its ranking: the player's own place is 0 for none
  SET_ENDLESS_TRIAL_RANK_DATA: eventOf<[rows: readonly EndlessRankRow[], own: number]>('SET_ENDLESS_TRIAL_RANK_DATA'),
  SET_ENDLESS_RANK_SYSTEM_MY_DATA: eventOf<[own: number]>('SET_ENDLESS_RANK_SYSTEM_MY_DATA'),

  // ---- Lent heroes, of the trial and of the expedition
  /** A page asks for its list. */
  GET_HERO_LIST_DATA_BY_TYPE: eventOf<[page: showPageType]>('GET_HERO_LIST_DATA_BY_TYPE'),
  SET_HERO_LIST_DATA_BY_TYPE: eventOf<[page: showPageType, heroes: readonly AssistHeroEntry[]]>('SET_HERO_LIST_DATA_BY_TYPE'),
  /** The player's own heroes that he could lend. */
  SET_MY_HERO_LIST_DATA: eventOf<[heroes: readonly HeroRecord[]]>('SET_MY_HERO_LIST_DATA'),
  /** The server has told all lists anew. */
  UPDATE_HERO_ASSIST_LIST_DATA: eventOf('UPDATE_HERO_ASSIST_LIST_DATA'),

  // ---- Red dots
  ENDLESS_TRIAL_SYSTEM_RED_MAIN: 'ENDLESS_TRIAL_SYSTEM_RED_MAIN',
  /** Today's run waits to begin. */
  ENDLESS_TRIAL_SYSTEM_RED_FIGHT: 'ENDLESS_TRIAL_SYSTEM_RED_FIGHT',
  /** No hero is lent: followed by the `embattleHelpType`. */
  ENDLESS_TRIAL_SYSTEM_RED_DISPATCH_: 'ENDLESS_TRIAL_SYSTEM_RED_DISPATCH_',
  ENDLESS_EXPEDITION_SYSTEM_RED_MAIN: 'ENDLESS_EXPEDITION_SYSTEM_RED_MAIN',
} as const;
