import type { ItemDataConfig } from '../../common/tables/playerTables';
import { Group } from '../../engine/ui/Group';
import { element } from '../../engine/ui/skin';
import { GoodsCell } from './goodsCell';
import { ItemSlot } from './ItemSlot';

/** As the server and the tables name it, or with its row at hand. */
export type StripReward = { base_id: number; num?: number; quantity?: number } | { data?: ItemDataConfig; count?: number };

/** Goods side by side, as its layout says; a tap on one tells what it is. */
export class RewardStrip extends Group {
  /** One for each reward that is shown, to mark it. */
  slots: readonly ItemSlot[] = [];

  show(rewards: readonly StripReward[]): void {
    for (const spare of this.children.slice(rewards.length)) spare.destroy();
    this.slots = rewards.map((_, i) => this.slots[i] ?? new ItemSlot(this.addChild(new GoodsCell())));
    rewards.forEach((reward, i) => {
      if ('base_id' in reward) this.slots[i].updateData({ quantity: reward.num, ...reward });
      else {
        this.slots[i].updateData([], reward.data);
        this.slots[i].setNum(reward.count ?? 0);
      }
    });
  }
}

export const rewardStrip = element(RewardStrip);
