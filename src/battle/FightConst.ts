import type { ItemDataConfig } from '../common/tables/playerTables';
import { eventOf } from '../core/event';
import type { int64 } from '../net/int64';
import type { FightRecord, FightRoleEntry } from './fightMessages';

/** The feature that a fight belongs to. */
export enum ERoundFightType {
  test = 0,
  hangup = 1,
  /** Two players try their strength. */
  chanllage = 2,
  dungeon = 3,
  guild = 4,
  endlessTrial = 5,
  expedition = 6,
  arena = 7,
  guildWar = 8,
  guildBoss = 9,
  guildBossSnatch = 10,
  warlords = 11,
  adventure = 12,
  fairyland_wei = 13,
  fairyland_shu = 14,
  fairyland_wu = 15,
  fairyland_qun = 16,
  warlordsKf = 17,
  none = 10000,
}

/** What the exchange window tells of. */
export enum EFinghtExchangType {
  qiecuo = 0,
  guildJg = 1,
  guildQd = 2,
}

/** How the blows of a skill share its damage: alike, or the last one most. */
export enum EFrameType {
  almost = 1,
  maxLast = 2,
}

/** What a blow does to whom it hits. */
export enum EShowType {
  none = 0,
  fly = 1,
  air = 2,
  both = 3,
  /** Falls and rises where it stands. */
  local = 4,
}

export enum ESkillType {
  none = 0,
  normal = 1,
  /** A great skill: its name appears, and the stage grows dark. */
  anger = 2,
}

export enum EEftTweenType {
  scale = 1,
  move = 2,
  rotate = 3,
}

/** An attack's effect stands once on the stage, or once for every target. */
export enum EEftAtkType {
  none = 0,
  single = 1,
}

export enum EBuffActType {
  none = 0,
  dizzy = 1,
  poison = 2,
  reduceHurt = 3,
  addHp = 4,
  benumb = 5,
  silent = 6,
  invincible = 7,
  burn = 8,
  /** A shield that swallows blows. */
  hpInvincible = 15,
  addHurt = 16,
}

/** What the one who puts a buff on shows. */
export enum ECasterEffectType {
  none = 0,
  enchant = 1,
  beburn = 2,
}

/** What a fight has brought. */
export interface FightAward {
  itemId: number;
  data: ItemDataConfig | undefined;
  count: number;
  name: string;
}

/** What the window of a victory shows. */
export interface FightSuccessInfo {
  lv?: number;
  curExp?: int64;
  maxExp?: int64;
  /** As it was before the fight; `lastMaxExp` is 0 unless the player has gained a level since. */
  lastCurExp?: number;
  lastMaxExp?: number;
  awardsInfo?: FightAward[];
  hurt?: int64;
}

/** What fights tell their windows. */
export const FightConst = {
  /** A fight is shown, it is over, and the player has seen its result: features that live beside fights hear these. */
  FIGHT_BEGINS_EVT: eventOf<[record: FightRecord]>('FIGHT_BEGINS_EVT'),
  FIGHT_ENDS_EVT: eventOf('FIGHT_ENDS_EVT'),
  FIGHT_LEFT_EVT: eventOf<[record: FightRecord, staysThere: boolean]>('FIGHT_LEFT_EVT'),

  UPDATE_SUCCESS_RESULT_EVT: eventOf<[info: FightSuccessInfo]>('UPDATE_SUCCESS_RESULT_EVT'),
  UPDATE_GUILD_DUNGEON_SUCCESS_RESULT_EVT: eventOf<[info: FightSuccessInfo]>('UPDATE_GUILD_DUNGEON_SUCCESS_RESULT_EVT'),
  UPDATE_EXPEDITION_SUCCESS_RESULT_EVT: eventOf<[info: FightSuccessInfo]>('UPDATE_EXPEDITION_SUCCESS_RESULT_EVT'),
  /** A fight whose deeds are listed. */
  INIT_COUNT_UI_EVT: eventOf<[record: FightRecord]>('INIT_COUNT_UI_EVT'),
  /** The chosen tab of that list, from 1. */
  SELECT_COUNT_EVT: eventOf<[tab: number]>('SELECT_COUNT_EVT'),
  /** The window closes by itself after a while. */
  FIGHT_FAIL_START_TIME_EVT: eventOf('FIGHT_FAIL_START_TIME_EVT'),
  SET_FIGHT_FAIL_TYPE: eventOf<[kind: ERoundFightType]>('SET_FIGHT_FAIL_TYPE'),
  SET_FIGHT_EXCHANG_END_EVT: eventOf<[sides: readonly FightRoleEntry[]]>('SET_FIGHT_EXCHANG_END_EVT'),
  SET_FIGHT_EXCHANG_TYPE:
    eventOf<[kind: EFinghtExchangType, values?: { value1: number; value2?: number }]>('SET_FIGHT_EXCHANG_TYPE'),
} as const;
