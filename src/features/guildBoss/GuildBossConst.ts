import { eventOf } from '../../core/event';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { RewardVo } from '../../player/items/RewardVo';
import type { Received } from '../../net/received';

export type GuildBossInfo = Received<31201>;

export interface GuildBossRankRow {
  rank: number;
  name: string;
  score: number;
  /** Of a guild. */
  roleNum?: number;
  /** Of a player. */
  vip_lev?: number;
}

/** Guilds or players; without a name the player's own line is missing. */
export interface GuildBossRankData {
  isSingle: boolean;
  rank_list: readonly GuildBossRankRow[];
  my_rank: number;
  my_score: number;
  my_name: string;
}

/** Somebody of another guild, with those who defend him. */
export interface GuildBossSnatchTarget extends Omit<
  Received<31205>['snatch_list'][number],
  'boss_score' | 'snatch_score' | 'pos_list' | 'hero_list'
> {
  score: number;
  /** What a victory over him brings. */
  prize: number;
  /** By places, from the first on. */
  heroList: readonly (HeroRecord | undefined)[];
}

export interface GuildBossRewardBand {
  minRank: number;
  maxRank: number;
  goods_list: readonly RewardVo[];
}

export type GuildBossLogDay = Received<31213>['log_list'][number];
export type GuildBossLogEntry = GuildBossLogDay['day_log_list'][number];

export enum EPhase {
  challenge = 1,
  plunder = 2,
  closed = 3,
}

export const GuildBossConst = {
  /** Challenges a day, and as many plunders. */
  TIMES: 3,
  OPEN_DAY: 2,

  SET_GUILD_BOSS_INFO_DATA: eventOf<[info: GuildBossInfo]>('SET_GUILD_BOSS_INFO_DATA'),
  UPDATE_GUILD_BOSS_RANK_DATA: eventOf<[ranking: GuildBossRankData]>('UPDATE_GUILD_BOSS_RANK_DATA'),
  SET_GUILD_BOSS_SCORE_RANK_UI_DATA: eventOf<[targets: readonly GuildBossSnatchTarget[], ownRank: number, ownScore: number]>(
    'SET_GUILD_BOSS_SCORE_RANK_UI_DATA',
  ),
  /** Of guilds or of players. */
  SET_GUILD_BOSS_REWARD_DATA:
    eventOf<[bands: readonly GuildBossRewardBand[], ownRank: number, isSingle: boolean]>('SET_GUILD_BOSS_REWARD_DATA'),
  /** Texts that cross the screen: all of them, or one more. */
  SET_GUILD_BOSS_DAN_MU_LIST: eventOf<[texts: readonly string[]]>('SET_GUILD_BOSS_DAN_MU_LIST'),
  ADD_GUILD_BOSS_DAN_MU_TXT: eventOf<[text: string]>('ADD_GUILD_BOSS_DAN_MU_TXT'),
  SET_RECORD_TXT_UI_DATA: eventOf<[days: readonly GuildBossLogDay[]]>('SET_RECORD_TXT_UI_DATA'),
} as const;

/** Starts belong to a phase, ends to the next one. */
export function phaseOf(info: GuildBossInfo | undefined, now: number): EPhase {
  if (!info) return EPhase.closed;
  if (now >= info.challenge_stime && now < info.challenge_etime) return EPhase.challenge;
  return now >= info.snatch_stime && now < info.snatch_etime ? EPhase.plunder : EPhase.closed;
}
