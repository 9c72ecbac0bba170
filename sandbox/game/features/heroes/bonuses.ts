import type { AttrEntry } from '../../../../src/common/global/AttrNameConst';
import { RAISED_BY } from '../../../../src/player/heroes/heroWorth';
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

/** What a hero comes into a fight with: shares raise what it has of its own. */
export function strengthened(attrs: readonly AttrEntry[], bonus: readonly AttrEntry[]): AttrEntry[] {
  const shareOf = (key: number) => bonus.find((one) => one.key === RAISED_BY[key])?.value ?? 0;
  return addedAttrs([...attrs.map(({ key, value }) => ({ key, value: raisedBy(shareOf(key), value) })), ...bonus]);
}

const raisedBy = (share: number, value: number) => (share ? Math.ceil(value * (1 + share / 10_000)) : value);

/** One entry for each attribute. */
export function addedAttrs(attrs: readonly AttrEntry[]): AttrEntry[] {
  const sums = new Map<number, number>();
  for (const { key, value } of attrs) sums.set(key, (sums.get(key) ?? 0) + value);
  return [...sums].map(([key, value]) => ({ key, value }));
}
