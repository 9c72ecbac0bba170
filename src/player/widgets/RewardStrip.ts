import type { ItemDataConfig } from '../../common/tables/playerTables';
import { Group } from '../../engine/ui/Group';
import { element } from '../../engine/ui/skin';
import { PropsCtrl } from '../items/PropsCtrl';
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
      const isNamed = 'base_id' in reward;
      const row = isNamed ? PropsCtrl.getInstance().getItemDataConfigByBaseId(reward.base_id) : reward.data;
      this.slots[i].updateData([], row);
      this.slots[i].setNum((isNamed ? (reward.num ?? reward.quantity) : reward.count) ?? 0);
    });
  }
}

export const rewardStrip = element(RewardStrip);
