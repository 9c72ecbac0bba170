/*
 * Reads the boss's table for the controller: the share a plunder takes and the reward bands by
 * place. Table rows become bands through `bandOf`. While the table is missing, the share is 0 and
 * the lists are empty.
 */
import type { AwardList, OrEmpty } from '../../common/tables/playerTables';
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { rewardsIn } from '../../player/items/RewardVo';
import type { GuildBossRewardBand } from './GuildBossConst';
import { guildBossData, type GuildBossTable } from './guildBossTables';

const bandOf = ({ lower, upper, award }: { lower: number; upper: number; award: OrEmpty<AwardList> }): GuildBossRewardBand => ({
  minRank: lower,
  maxRank: upper,
  goods_list: rewardsIn(award),
});

/** What the daily boss brings by its table. */
export class GuildBossModel extends ModelBase {
  private get table(): GuildBossTable | undefined {
    return ResMgr.getInstance().getTable(guildBossData);
  }

  /** What a won plunder takes of so many points. */
  prizeOf(score: number): number {
    // `snatch_rate` counts in ten-thousandths and the result is rounded down: at a rate of 500, a
    // score of 1,250 gives 62.
    return Math.floor((score * (this.table?.['1'][1]?.snatch_rate ?? 0)) / 10_000);
  }

  getGuildGroupRankReward(worldLevel: number, unitId: number): GuildBossRewardBand[] {
    // Both ends of the world level's range belong to the row.
    const isMeant = (row: GuildBossTable['2'][string]) =>
      row.unit_id === unitId && worldLevel >= row.world_lev_lower && worldLevel <= row.world_lev_upper;
    return Object.values(this.table?.['2'] ?? {})
      .filter(isMeant)
      .map(bandOf);
  }

  getGuildSingleRankReward(): GuildBossRewardBand[] {
    return Object.values(this.table?.['3'] ?? {}).map(bandOf);
  }
}
