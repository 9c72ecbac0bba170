import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, label, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { rewardsIn } from '../../player/items/RewardVo';
import { places, rankReward, rewardRow } from '../../player/widgets/RankReward';
import { RankConst, RankType } from '../rank/RankConst';
import { RankCtrl } from '../rank/RankCtrl';
import { activityIds } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';
import type { Bracket } from './DesenoActivityModel';
import { PropitiousActivityCtrl } from './festivals/PropitiousActivityCtrl';

export class TaxesActivityRankAwardItemRender extends rewardRow<Bracket>(({ from, to, rewards }) => ({
  rank: places(from, to),
  rewards,
})) {}

const RankAwardSkin = group({}, [
  group({ id: 'group', width: 680, height: 960, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('排行奖励'),
    label({ styleName: 'body', text: '活动结束后，按排名以邮件发放', horizontalCenter: 0, y: 92 }),
    scroller({ id: 'dailyScroller', x: 24, width: 632, top: 132, bottom: 158 }, [
      list({ id: 'dailyListView', itemRenderer: TaxesActivityRankAwardItemRender, layout: { gap: 8 } }),
    ]),
    rankReward({ id: 'own', isOwn: true, x: 24, bottom: 30 }),
  ]),
]);

/** What the places of a race bring, and what the player's own would. */
abstract class RankAwardUi extends skinned(dialog(DesenoActivityCtrl), RankAwardSkin) {
  protected abstract readonly activity: number;
  protected abstract readonly type: RankType;

  protected get brackets(): Bracket[] {
    return DesenoActivityCtrl.getInstance().getCurlModel().getBrackets(this.activity);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.dailyListView.show(this.brackets);
    this.hear(RankCtrl.getInstance(), RankConst.SCMD_15001_HANDLER, ({ type, self_rank }) => {
      if (type === this.type) this.showOwn(self_rank);
    });
  }

  override onShow(): void {
    super.onShow();
    RankCtrl.getInstance().send15001(this.type);
  }

  private showOwn(rank: number): void {
    const own = this.brackets.find(({ from, to }) => from <= rank && rank <= to);
    this.own.show({ rank, rewards: own?.rewards ?? [] });
  }
}

export class TaxesActivityRankAwardUi extends RankAwardUi {
  protected readonly activity = activityIds.activity_id3;
  protected readonly type = RankType.taxes;
}

export class QuickActivityRankAwardUi extends RankAwardUi {
  protected readonly activity = activityIds.activity_id1301;
  protected readonly type = RankType.quick;
}

export class TravelActivityRankAwardUi extends RankAwardUi {
  protected readonly activity = activityIds.activity_id1401;
  protected readonly type = RankType.travel;
}

export class FireActivityRankAwardUi extends RankAwardUi {
  protected readonly activity = activityIds.activity_id1501;
  protected readonly type = RankType.expedition;
}

/** For those who fed the lucky beast most. */
export class PropitiousActivityRankAwardUi extends RankAwardUi {
  protected readonly activity = activityIds.activity_id2201;
  protected readonly type = RankType.propitious;

  protected override get brackets(): Bracket[] {
    const places = PropitiousActivityCtrl.getInstance().getCurlModel().getRankConfigList();
    return places.map(({ lower, upper, award }) => ({ from: lower, to: upper, rewards: rewardsIn(award) }));
  }
}

/** Its places are those of the tomb itself. */
export class MaoXianActivityRankAwardUi extends RankAwardUi {
  protected readonly activity = activityIds.activity_id2401;
  protected readonly type = RankType.adventure;
}
