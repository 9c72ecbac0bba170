import { eventOf } from '../../core/event';
import type { Received } from '../../net/received';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { FieldedTeam, WarFighter } from './guildWarMessages';

/** How far a war is. What lies below `zhandou` comes before the battle. */
export enum EGuildWarType {
  noopen = 0,
  normal = 1,
  biandui = 2,
  xingjun = 3,
  zhandou = 4,
  jiesu = 5,
}

/** The player's teams: they are line-ups of the same numbers. */
export enum EGuildWarTeamType {
  duiwu1 = 11,
  duiwu2 = 12,
}

export enum EBoxType {
  gold = 1,
  bronze = 2,
}

export enum EWorship {
  none = 0,
  waits = 1,
  done = 2,
}

/** From left to right. */
export const ROADS = [1, 2, 3] as const;
export const ROAD_NAMES = ['', '左路', '中路', '右路'];
/** Heroes below it stay at home. */
export const LEAST_LEVEL = 80;
/** Letters of a declaration. */
export const LONGEST_DECLARATION = 40;

export enum EFightState {
  running = 1,
  waiting = 2,
  fought = 3,
}

/** A fight of the war, whatever has become of it. */
export interface WarFight {
  type: EFightState;
  /** Nothing while it waits. */
  record_id?: Received<18104>['fight_list'][number]['record_id'];
  role_list: readonly WarFighter[];
}

/** A team on its road; places count from 1. */
export interface WarTeam extends FieldedTeam {
  line_id: number;
  index: number;
}

export const GuildWarConst = {
  EGuildWarType,
  EGuildWarTeamType,

  GUILD_WAR_RED_MAIN: 'GUILD_WAR_RED_MAIN',
  GUILD_WAR_RED_BIAN_DUI: 'GUILD_WAR_RED_BIAN_DUI',
  GUILD_WAR_RED_REWARD_BOX: 'GUILD_WAR_RED_REWARD_BOX',
  GUILD_WAR_RED_MO_BAI: 'GUILD_WAR_RED_MO_BAI',

  /** The phase may be another one. */
  CHANGE_GUILD_WAR_STATUS: eventOf('CHANGE_GUILD_WAR_STATUS'),
  /** The two guilds have come, or what stands on their roads. */
  SET_ENEMY_GUILD_INFO: eventOf('SET_ENEMY_GUILD_INFO'),
  SET_GUILD_WAR_SCENE_DATA: eventOf('SET_GUILD_WAR_SCENE_DATA'),
  SET_GUILD_WAR_BOARD_DATA: eventOf<[board: string]>('SET_GUILD_WAR_BOARD_DATA'),
  SET_ROLE_CIRCUIT_UI_DATA: eventOf('SET_ROLE_CIRCUIT_UI_DATA'),
  SET_FIGHT_INFO_SYS_DATA: eventOf('SET_FIGHT_INFO_SYS_DATA'),
  SET_REWARD_BOX_UI_DATA: eventOf<[boxes: Received<18115>]>('SET_REWARD_BOX_UI_DATA'),
  SET_END_WIN_UI_DATA: eventOf<[peak: Received<18106>]>('SET_END_WIN_UI_DATA'),
  SET_PRE_QUALIFYING_UI_DATA: eventOf<[peak: Received<18106>]>('SET_PRE_QUALIFYING_UI_DATA'),
  UPDATE_WORSHIP_STATUS_DATA: eventOf<[worship: Received<18120>]>('UPDATE_WORSHIP_STATUS_DATA'),
  SET_GUILD_WAR_LOOK_ROLE_INFO_DATA: eventOf<[team: WarTeam]>('SET_GUILD_WAR_LOOK_ROLE_INFO_DATA'),
  SET_GUILD_WAR_ROLE_FIGHT_UI_DATA: eventOf<[fight: WarFight]>('SET_GUILD_WAR_ROLE_FIGHT_UI_DATA'),

  /** Another team is edited, or the same one anew. */
  SET_GUILD_WAR_BATTLE: eventOf('SET_GUILD_WAR_BATTLE'),
  /** Places count from 0. */
  ADD_GUILD_WAR_EMBATTLE_HERO: eventOf<[hero: HeroRecord, place: number]>('ADD_GUILD_WAR_EMBATTLE_HERO'),
  DEL_GUILD_WAR_EMBATTLE_HERO: eventOf('DEL_GUILD_WAR_EMBATTLE_HERO'),
} as const;
