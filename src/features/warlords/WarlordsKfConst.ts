import { eventOf } from '../../core/event';
import type { KfServerScoreEntry, WarlordsKfRankEntry } from './warlordsKfMessages';
import { tabType } from './WarlordsConst';

/** What everybody guesses before several servers meet. */
export enum EVote {
  champion = 0,
  firstServer = 1,
  lastServer = 2,
}

/** What the tournament of several servers tells beside what every tournament does. */
export const WarlordsKfConst = {
  tabType,

  /** Whether there is anything to bet or to vote on. */
  UPDATE_WARLORDS_KF_RED_EVT: eventOf<[isRed: boolean]>('UPDATE_WARLORDS_KF_RED_EVT'),
  UPDATE_VOTES_EVT: eventOf<[vote: EVote]>('UPDATE_VOTES_EVT'),
  UPDATE_RANKS_EVT: eventOf<[ranked: readonly WarlordsKfRankEntry[]]>('UPDATE_RANKS_EVT'),
  UPDATE_SCORES_EVT: eventOf<[servers: readonly KfServerScoreEntry[]]>('UPDATE_SCORES_EVT'),
};
