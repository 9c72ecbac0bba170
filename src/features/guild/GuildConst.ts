import { eventOf } from '../../core/event';
import type { Received } from '../../net/received';
import type { GuildListEntry, GuildMemberEntry } from './GuildModel';

/** Posts by their rank: whoever has a higher one decides over those below. */
export enum Positions {
  Member = 10,
  Elder = 60,
  ScoutLeader = 80,
  Leader = 100,
}

/** How players join. */
export enum EJoinType {
  atOnce = 1,
  byApproval = 2,
}

/** Houses of the camp in which something may wait for the player: their places in the tree of red dots. */
export enum GuildRed {
  hall = 'GUILD_RED_HALL',
  fete = 'GUILD_RED_FETE',
  skills = 'GUILD_RED_SKILLS',
  help = 'GUILD_RED_HELP',
  activity = 'GUILD_RED_ACTIVITY',
  dungeon = 'GUILD_RED_DUNGEON',
}

export const GuildConst = {
  Positions,
  PositionName: {
    [Positions.Member]: '团员',
    [Positions.Elder]: '长老',
    [Positions.ScoutLeader]: '副团长',
    [Positions.Leader]: '团长',
  } as Readonly<Record<number, string>>,

  /** The player's own guild has changed. */
  SCMD_18000: eventOf('SCMD_18000'),
  SCMD_18001: eventOf<[members: readonly GuildMemberEntry[]]>('SCMD_18001'),
  /** All guilds that may be joined. */
  SCMD_18006: eventOf<[guilds: readonly GuildListEntry[]]>('SCMD_18006'),
  SCMD_18014: eventOf<[applications: Received<18014>]>('SCMD_18014'),
  SCMD_18025: eventOf<[activity: Received<18025>]>('SCMD_18025'),
  SCMD_18030: eventOf('SCMD_18030'),
  SCMD_18035: eventOf<[fete: Received<18035>]>('SCMD_18035'),
  SCMD_18040: eventOf('SCMD_18040'),
  /** Of the dungeon: its chapters, the boss of one, and what the player may still do. */
  SCMD_18050: eventOf('SCMD_18050'),
  SCMD_18051: eventOf('SCMD_18051'),
  SCMD_18052: eventOf('SCMD_18052'),
  /** The player has encouraged everybody. */
  SCMD_18055: eventOf('SCMD_18055'),
  /** An attempt was bought, and what for. */
  SCMD_18057: eventOf<[type: number]>('SCMD_18057'),

  /** Whom the window of posts is about. */
  INITIATE_MANAGER: eventOf<[member: GuildMemberEntry]>('INITIATE_MANAGER'),
  /** The box of the fete that is looked into, from 1. */
  INIT_FATE_AWARD_INFO: eventOf<[box: number]>('INIT_FATE_AWARD_INFO'),
  /** The place for which fragments are chosen, from 1. */
  INIT_GUILD_HELP_INFO: eventOf<[place: number]>('INIT_GUILD_HELP_INFO'),
  INIT_GUILD_SKILL_RESET_INFO: eventOf<[about: { career: number; level: number }]>('INIT_GUILD_SKILL_RESET_INFO'),
  /** The chapter whose rewards by place are shown. */
  INIT_GUILD_DUNGEON_AWARD_INFO: eventOf<[chapter: number]>('INIT_GUILD_DUNGEON_AWARD_INFO'),
} as const;
