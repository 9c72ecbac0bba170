import type { AwardEntry, AwardList, OrEmpty } from '../../common/tables/playerTables';
import { PropsConst } from './PropsConst';

/** Goods or a currency and how much of it, for cells and lists. */
export interface RewardVo {
  base_id: number;
  bind: number;
  quantity: number;
}

/** These are never bound. */
const UNBOUND = ['exp', 'guild_exp', 'contribution', 'coin'];

const int = (text = ''): number => parseInt(text, 10) || 0;

/** Of a table's entry, of "label,amount" or of "base id,bind,amount"; null where there is nothing. */
export function rewardVo(reward: AwardEntry | string | undefined): RewardVo | null {
  if (!reward) return null;
  if (typeof reward === 'string') {
    const [first, second, third] = reward.split(',');
    return UNBOUND.includes(first)
      ? { base_id: PropsConst.TO_ID[first], bind: 0, quantity: int(second) }
      : { base_id: int(first), bind: int(second), quantity: int(third) };
  }
  const { base_id, icon, bind = 1, num = 0, label = base_id ? 'item' : '' } = reward;
  if (!label) return null;
  if (label === 'item') return { base_id: base_id || icon || 0, bind, quantity: num };
  return { base_id: PropsConst.TO_ID[label] ?? 0, bind: UNBOUND.includes(label) ? 0 : 1, quantity: num };
}

/** The tables' lists as they were read before: red dots ask for the same ones all the time. */
const known = new WeakMap<AwardList, readonly RewardVo[]>();

/** All that a table's list gives. */
export function rewardsIn(list: OrEmpty<AwardList> | undefined): readonly RewardVo[] {
  if (!list) return [];
  let rewards = known.get(list);
  if (!rewards) known.set(list, (rewards = Object.values(list).flatMap((entry) => rewardVo(entry) ?? [])));
  return rewards;
}
