import type { AwardList, OrEmpty } from '../../../common/tables/playerTables';
import { tableOf } from '../../../core/table';

export interface GuildDungeonChapterRow {
  id: number;
  name: string;
  /** For every fight or sweep, and for the last blow. */
  hurt_award: OrEmpty<AwardList>;
  kill_award: OrEmpty<AwardList>;
  /** What the guild gains when its boss falls. */
  kill_guild_exp: number;
  unit_id: number;
}

/** What places in a chapter's ranking bring, both ends included. */
export interface GuildDungeonRankAwardRow {
  dungeon_id: number;
  min: number;
  max: number;
  award: OrEmpty<AwardList>;
}

export interface GuildDungeonTable {
  '1': Record<string, GuildDungeonChapterRow>;
  '2': Record<string, GuildDungeonRankAwardRow>;
  /** Prices of further attempts, by the number of the purchase within the day. */
  '3': Record<string, { gold: number }>;
}

export const guildDungeonData = tableOf<GuildDungeonTable>('guild_dungeon_data');

/** All members strike harder for a while: in ingots, and in percent for each level. */
export const CHEER = { price: 20, percent: 2, most: 10 };
