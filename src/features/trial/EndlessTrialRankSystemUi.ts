import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { places, rankRewardsSkin, rewardRow } from '../../player/widgets/RankReward';
import { EndlessTrialConst } from './EndlessTrialConst';
import { EndlessTrialCtrl } from './EndlessTrialCtrl';
import type { EndlessRankRewardRow } from './trialRecords';

const EndlessTrialRankRewadRendererItem = rewardRow<EndlessRankRewardRow>(({ min, max, rewardList }) => ({
  rank: places(min, max),
  rewards: rewardList,
}));

const EndlessTrialRankSystemUiSkin = rankRewardsSkin('奖励一览', EndlessTrialRankRewadRendererItem);

/** What the day's places in the trial's ranking bring, and what the player's own would. */
export class EndlessTrialRankSystemUi extends skinned(dialog(EndlessTrialCtrl), EndlessTrialRankSystemUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.show(EndlessTrialCtrl.getInstance().getCurlModel().rankRewards);
    this.addDataEventListener(EndlessTrialConst.SET_ENDLESS_RANK_SYSTEM_MY_DATA, this.showOwn, this);
  }

  private showOwn(rank: number): void {
    this.own.show({ rank, rewards: EndlessTrialCtrl.getInstance().getRankRewardData(rank)?.rewardList ?? [] });
  }
}
