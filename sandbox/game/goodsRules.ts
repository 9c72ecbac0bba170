import type { AwardList, OrEmpty } from '../../src/common/tables/playerTables';
import { PropsConst } from '../../src/player/items/PropsConst';
import { rewardVo } from '../../src/player/items/RewardVo';
import { COMPOSITIONS, ITEMS } from '../world/items';
import { GROUP } from '../world/items/goods';
import { HEROES } from '../world/heroes';

export interface Reward {
  base_id: number;
  num: number;
}

/** Gifts of this type give one of the things inside, the others give all. */
const RANDOM_GIFT = 2;

/** Draws one of a list. */
export type Pick = <T>(list: readonly T[]) => T;

export const fragmentNeeds = (fragmentId: number): number => COMPOSITIONS['2'][fragmentId]?.num ?? 0;

/** The hero that fragments become; those of a kingdom or of all become any hero of their stars. */
export function heroOf(fragmentId: number, pick: Pick): number {
  const { hero_id } = COMPOSITIONS['2'][fragmentId];
  const { star, realm } = ITEMS[fragmentId];
  return hero_id || pick(HEROES.filter((hero) => hero.star === star && (!realm || hero.realm === realm))).id;
}

/** What is in one piece. A random gift gives one of these. */
export const contentsOf = (baseId: number): Reward[] =>
  Object.entries(ITEMS[baseId].effect || {}).map(([id, num]) => ({ base_id: Number(id), num: Number(num) }));

/** What using so many pieces gives; nothing for goods that can't be used. */
export function usedFor(baseId: number, quantity: number, pick: Pick): Reward[] | undefined {
  const { group, type, use_type } = ITEMS[baseId];
  if (use_type !== 1) return undefined;
  const contents = contentsOf(baseId);
  if (group !== GROUP.gift || type !== RANDOM_GIFT) return times(contents, quantity);
  return merged(Array.from({ length: quantity }, () => pick(contents)));
}

/** What a table's list names, as prices or gains. The client's tables of currencies leave the tournament's score out. */
export const rewardsOf = (list: OrEmpty<AwardList>): Reward[] =>
  Object.values(list || {}).map((entry) => {
    const { base_id, quantity } = rewardVo(entry)!;
    return { base_id: entry.label === 'zl_score' ? PropsConst.BASE_ID_ZL_SCORE : base_id, num: quantity };
  });

/** What most prices are in, and many gains. */
export const gold = (num: number): Reward[] => [{ base_id: PropsConst.BASE_ID_GOLD, num }];

export const times = (rewards: readonly Reward[], count: number): Reward[] =>
  rewards.map(({ base_id, num }) => ({ base_id, num: num * count }));

/** One entry for each base id. */
export function merged(rewards: readonly Reward[]): Reward[] {
  const sums = new Map<number, number>();
  for (const { base_id, num } of rewards) sums.set(base_id, (sums.get(base_id) ?? 0) + num);
  return [...sums].map(([base_id, num]) => ({ base_id, num }));
}

/** What one piece sells for; nothing for goods that can't be sold. */
export function priceOf(baseId: number): Reward | undefined {
  const { can_sell, sell_prize } = ITEMS[baseId];
  return can_sell ? rewardsOf(sell_prize)[0] : undefined;
}

/** One of them by their odds; `chance` runs from 0 up to 1. */
export function drawByOdds<Prize extends { odds: number }>(prizes: readonly Prize[], chance: number): Prize {
  let left = chance * prizes.reduce((sum, { odds }) => sum + odds, 0);
  return prizes.find(({ odds }) => (left -= odds) < 0) ?? prizes.at(-1)!;
}
