import type { AttrMap, AwardList, OrEmpty } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';

/** Rows of the guild's tables, as the files hold them. */
export interface GuildTable {
  /** What a level asks for until the next, and how many may be in the guild. */
  '4': Record<string, { exp: number; member_num: number }>;
  cfg: Record<string, { val: number | string; remark: string }>;
}

export interface GuildFeteRow {
  loss: AwardList;
  contribution: number;
  guild_exp: number;
}

export interface GuildFeteTable {
  '1': Record<string, GuildFeteRow>;
  '2': Record<string, { count: number; award: AwardList }>;
}

export interface GuildSkillTable {
  /** By career and position; the attribute's value is that of one level. */
  '1': Record<string, { career: number; pos: number; base_attr: AttrMap }>;
  /** What it takes to reach a level. */
  '2': Record<string, { pos: number; lev: number; need_lev: number; loss: AwardList }>;
  /** What a reset gives back, by the levels of a career. */
  '3': Record<string, { return: AwardList }>;
}

export interface GuildActiveRow {
  value: number;
  limit: number;
  clear: number;
  desc: string;
}

export interface GuildActiveTable {
  '1': Record<string, GuildActiveRow>;
  '2': Record<string, { exp: number; attr: AttrMap; award: OrEmpty<AwardList> }>;
}

export const guildData = tableOf<GuildTable>('guild_data');
export const guildFeteData = tableOf<GuildFeteTable>('guild_fete_data');
export const guildSkillData = tableOf<GuildSkillTable>('guild_skill_data');
export const guildActiveData = tableOf<GuildActiveTable>('guild_active_data');

/** Rows of the table `cfg`. */
export const GUILD_CFG = {
  foundingPrice: 1,
  foundingLevel: 2,
  renamePrice: 5,
  recruitPrice: 7,
  helpPlaces: 9,
  freeAids: 10,
  helpGoods: 11,
  aidReward: 13,
  finalReward: 15,
  paidAids: 16,
  aidPrice: 17,
  aidsEach: 18,
  foundingMoney: 21,
} as const;
