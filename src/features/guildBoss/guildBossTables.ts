import type { AwardList, OrEmpty } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';

/** What places in a ranking bring, both ends included. */
interface RankRewardRow {
  id: number;
  lower: number;
  upper: number;
  award: OrEmpty<AwardList>;
}

/** Of guilds: by the boss of the day and the level of the world. */
interface GuildRankRewardRow extends RankRewardRow {
  unit_id: number;
  world_lev_lower: number;
  world_lev_upper: number;
}

/** Times in seconds of the day; the end of the fights is their last second. */
interface GuildBossBaseRow {
  open_day: number;
  boss_start_time: number;
  boss_end_time: number;
  snatch_start_time: number;
  snatch_end_time: number;
  boss_times: number;
  snatch_times: number;
  boss_cd: number;
  snatch_cd: number;
  /** The share of somebody's points that a won plunder takes, in ten-thousandths. */
  snatch_rate: number;
}

export interface GuildBossTable {
  '1': Record<string, GuildBossBaseRow>;
  '2': Record<string, GuildRankRewardRow>;
  '3': Record<string, RankRewardRow>;
}

export const guildBossData = tableOf<GuildBossTable>('guild_boss_data');
