import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { PropsConst } from '../../player/items/PropsConst';
import { rewardsIn } from '../../player/items/RewardVo';
import type { EndlessAccumulatedReward, EndlessRankRewardRow, FirstClearRewardEntry } from './trialRecords';
import { trialData, type TrialRankRewardRow, type TrialStageRow, type TrialTable } from './trialTables';

/** So many stages a day bring what their rows say, all further ones the same. */
const FULL_PAY = 5;
const FURTHER_PAY = { coin: 2000, exp: 2500 };

/** Knows the stages of the endless trial and what they bring, and tells the windows of changes. */
export class EndlessTrialModel extends ModelBase {
  private get table(): TrialTable | undefined {
    return ResMgr.getInstance().getTable(trialData);
  }

  getTriaGuanKa(stage: number): TrialStageRow | undefined {
    return this.table?.['2'][stage];
  }

  getSTRewardData(): TrialTable['3'] | undefined {
    return this.table?.['3'];
  }

  getRankData(): TrialTable['4'] | undefined {
    return this.table?.['4'];
  }

  /** The first victories that are rewarded, from the first on. */
  get firstClears(): FirstClearRewardEntry[] {
    return Object.entries(this.getSTRewardData() ?? {}).map(([id, rewardData]) => ({ id: Number(id), rewardData }));
  }

  get rankRewards(): EndlessRankRewardRow[] {
    const row = ({ min, max, award }: TrialRankRewardRow) => ({ min, max, rewardList: rewardsIn(award) });
    return Object.values(this.getRankData() ?? {}).map(row);
  }

  /** What so many stages bring that were won on one day. */
  rewardFor(stages: readonly number[]): EndlessAccumulatedReward {
    const goods = stages.slice(0, FULL_PAY).flatMap((stage) => rewardsIn(this.getTriaGuanKa(stage)?.award ?? {}));
    const sum = (baseId: number) => goods.reduce((all, one) => (one.base_id === baseId ? all + one.quantity : all), 0);
    const further = Math.max(stages.length - FULL_PAY, 0);
    return {
      coin: sum(PropsConst.BASE_ID_ICON) + further * FURTHER_PAY.coin,
      exp: sum(PropsConst.BASE_ID_HERO_EXP) + further * FURTHER_PAY.exp,
    };
  }
}
