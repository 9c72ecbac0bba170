import { dialog } from '../../../core/views/DialogUi';
import { skinned } from '../../../engine/ui/skin';
import type { Received } from '../../../net/received';
import { rewardsIn } from '../../../player/items/RewardVo';
import { places, rankRewardsSkin, rewardRow } from '../../../player/widgets/RankReward';
import { RankConst, RankType } from '../../rank/RankConst';
import { RankCtrl } from '../../rank/RankCtrl';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';
import type { SecretAreaRankConfig } from '../dungeonTables';

const FairyLandAwardItemRenderer = rewardRow<SecretAreaRankConfig>((tier) => ({
  rank: places(tier.min, tier.max),
  rewards: rewardsIn(tier.award),
}));

const FairyLandAwardSkin = rankRewardsSkin('排行奖励', FairyLandAwardItemRenderer);

/** What the week's places in the secret areas bring, and what the player's own would. */
export class FairyLandAwardUi extends skinned(dialog(DailyDungeonCtrl, { grows: false }), FairyLandAwardSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.show(DailyDungeonCtrl.getInstance().getCurlModel().getFairylandAward());
    this.own.show({ rank: 0, rewards: [] });
    this.hear(RankCtrl.getInstance(), RankConst.SCMD_15001_HANDLER, this.showOwn);
  }

  private showOwn({ type, self_rank: rank }: Received<15001>): void {
    if (type !== RankType.fairyland) return;
    const tiers = DailyDungeonCtrl.getInstance().getCurlModel().getFairylandAward();
    const own = tiers.find(({ min, max }) => rank >= min && rank <= max);
    this.own.show({ rank, rewards: own ? rewardsIn(own.award) : [] });
  }
}
