import type { AttrEntry } from '../../../../src/common/global/AttrNameConst';
import type { Player } from '../../Player';

/** What the whole line-up of a player gains beside what each hero has of its own: fights count it, `attr_list` doesn't show it. */
export interface LineUpBonus {
  attrs: readonly AttrEntry[];
  /** Combat power of the player. */
  power: number;
}

/** Of all features together. */
export function lineUpBonus(player: Player): LineUpBonus {
  const bonuses = player.world.features.list.flatMap(({ lineUpBonus: bonus }) => bonus?.(player) ?? []);
  return { attrs: addedAttrs(bonuses.flatMap(({ attrs }) => attrs)), power: bonuses.reduce((sum, { power }) => sum + power, 0) };
}

/** One entry for each attribute. */
export function addedAttrs(attrs: readonly AttrEntry[]): AttrEntry[] {
  const sums = new Map<number, number>();
  for (const { key, value } of attrs) sums.set(key, (sums.get(key) ?? 0) + value);
  return [...sums].map(([key, value]) => ({ key, value }));
}
