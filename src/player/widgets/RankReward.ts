import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, label, list, scroller } from '../../core/kit/elements';
import type { List } from '../../engine/ui/List';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { RankPlate, rowsOf } from './RankPlate';
import { rewardStrip, type StripReward } from './RewardStrip';

export interface RewardedRank {
  /** One place, or several: "4-10". */
  rank: number | string;
  rewards: readonly StripReward[];
}

const RankRewardSkin = group({}, [
  rewardStrip({ id: 'rewards', x: 112, y: 9, scale: 0.78, layout: row({ gap: 14 }) }),
  label({ id: 'noneLab', text: '暂无奖励', x: 118, verticalCenter: -2 }),
]);

/** What a place in a ranking brings. */
export class RankReward extends skinned(RankPlate<RewardedRank>, RankRewardSkin) {
  override show({ rank, rewards }: RewardedRank): void {
    this.showRank(rank);
    this.rewards.show(rewards);
    this.noneLab.styleName = this.isOwn ? 'bodyOnDark' : 'body';
    this.noneLab.visible = !rewards.length;
  }
}

export const rankReward = element(RankReward);

/** The row of a list of rewards by place: `rewardRow<Band>(({ from, to, award }) => ({ rank: places(from, to), rewards: award }))`. */
export const rewardRow = rowsOf<RewardedRank, RankReward>(RankReward);

/** A dialog with what the places of a ranking bring, and below it what the player's own would. */
export const rankRewardsSkin = (title: string, itemRenderer: List['itemRenderer']) =>
  group({}, [
    group({ id: 'group', width: 680, height: 900, horizontalCenter: 0, verticalCenter: 0 }, [
      ...dialogFrame(title),
      scroller({ id: 'itemScroll', x: 24, width: 632, top: 100, bottom: 158 }, [
        list({ id: 'itemList', itemRenderer, layout: { gap: 8 } }),
      ]),
      rankReward({ id: 'own', isOwn: true, x: 24, bottom: 30 }),
    ]),
  ]);

/** As a reward's places are written. */
export const places = (from: number, to: number, dash = '-'): number | string => (from === to ? from : `${from}${dash}${to}`);
