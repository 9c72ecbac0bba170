import { DialogUi } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { rewardsIn } from '../../player/items/RewardVo';
import { places, rankRewardsSkin, rewardRow } from '../../player/widgets/RankReward';
import type { ContestCtrl } from './ContestCtrl';
import { WarlordsConst } from './WarlordsConst';
import { WarlordsCtrl } from './WarlordsCtrl';
import type { ContestAwardRow } from './warlordsTables';

const rewardsOf = (band: ContestAwardRow | undefined) => rewardsIn(band?.award ?? band?.show_award);

const WarlordsAwardRankItemRenderer = rewardRow<ContestAwardRow>((band) => ({
  rank: places(band.low, band.up),
  rewards: rewardsOf(band),
}));

const WarlordsAwardRankSkin = rankRewardsSkin('排名奖励', WarlordsAwardRankItemRenderer);

/** What the ranks bring, and what the player's own has brought. */
export class WarlordsAwardRankUi extends skinned(DialogUi, WarlordsAwardRankSkin) {
  constructor(private readonly ctrl: ContestCtrl = WarlordsCtrl.getInstance()) {
    super(ctrl);
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.show(this.ctrl.getCurlModel().getRankAwardList());
    this.addDataEventListener(WarlordsConst.UPDATE_TOP_EVT, this.showOwn, this);
    this.showOwn();
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askTop();
  }

  private showOwn(): void {
    const model = this.ctrl.getCurlModel();
    const rank = model.top?.rank ?? 0;
    this.own.show({ rank, rewards: rewardsOf(model.getRankAawardConfigByRank(rank)) });
  }
}
