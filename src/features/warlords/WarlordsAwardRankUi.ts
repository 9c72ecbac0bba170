import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, list, scroller } from '../../core/kit/elements';
import { DialogUi } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { rewardsIn } from '../../player/items/RewardVo';
import { places, rankReward, rewardRow } from '../../player/widgets/RankReward';
import type { ContestCtrl } from './ContestCtrl';
import { WarlordsConst } from './WarlordsConst';
import { WarlordsCtrl } from './WarlordsCtrl';
import type { ContestAwardRow } from './warlordsTables';

const rewardsOf = (band: ContestAwardRow | undefined) => rewardsIn(band?.award ?? band?.show_award);

const WarlordsAwardRankItemRenderer = rewardRow<ContestAwardRow>((band) => ({
  rank: places(band.low, band.up),
  rewards: rewardsOf(band),
}));

const WarlordsAwardRankSkin = group({}, [
  group({ id: 'group', width: 680, height: 900, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('排名奖励'),
    scroller({ id: 'itemScroll', x: 24, width: 632, top: 100, bottom: 158 }, [
      list({ id: 'itemList', itemRenderer: WarlordsAwardRankItemRenderer, layout: { gap: 8 } }),
    ]),
    rankReward({ id: 'own', isOwn: true, x: 24, bottom: 30 }),
  ]),
]);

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
