import type { AttrEntry } from '../../../../src/common/global/AttrNameConst';
import { RAISED_BY } from '../../../../src/player/heroes/heroWorth';
import type { Player } from '../../Player';

interface Hero {
  career: number;
  attr_list: readonly AttrEntry[];
}

/** Something that all heroes gain, or only those of a career. */
export interface Bonus extends AttrEntry {
  career?: number;
}

/** What the whole line-up of a player gains beside what each hero has of its own: fights count it, `attr_list` doesn't show it. */
export interface LineUpBonus {
  attrs: readonly Bonus[];
  /** Combat power of the player. */
  power: number;
}

/** Of all features together. */
export function lineUpBonus(player: Player): LineUpBonus {
  const bonuses = player.world.features.list.flatMap(({ lineUpBonus: bonus }) => bonus?.(player) ?? []);
  return { attrs: bonuses.flatMap(({ attrs }) => attrs), power: bonuses.reduce((sum, { power }) => sum + power, 0) };
}

/** All that this hero gains: one entry for each attribute. */
export const bonusOf = ({ career }: Hero, bonuses: readonly Bonus[]): AttrEntry[] =>
  addedAttrs(bonuses.filter((one) => one.career === undefined || one.career === career));

/** What a hero comes into a fight with: shares raise what it has of its own. */
export function strengthened(hero: Hero, bonuses: readonly Bonus[]): AttrEntry[] {
  const bonus = bonusOf(hero, bonuses);
  const shareOf = (key: number) => bonus.find((one) => one.key === RAISED_BY[key])?.value ?? 0;
  return addedAttrs([...hero.attr_list.map(({ key, value }) => ({ key, value: raisedBy(shareOf(key), value) })), ...bonus]);
}

const raisedBy = (share: number, value: number) => (share ? Math.ceil(value * (1 + share / 10_000)) : value);

/** One entry for each attribute. */
function addedAttrs(attrs: readonly AttrEntry[]): AttrEntry[] {
  const sums = new Map<number, number>();
  for (const { key, value } of attrs) sums.set(key, (sums.get(key) ?? 0) + value);
  return [...sums].map(([key, value]) => ({ key, value }));
}
