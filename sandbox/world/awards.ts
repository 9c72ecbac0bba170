import type { AttrMap, AwardEntry, AwardList, OrEmpty } from '../../src/common/tables/playerTables';

/** Ids of the combat attributes that the tables speak of. */
export const ATTR = {
  life: 11,
  attack: 13,
  physicalDefence: 29,
  spellDefence: 30,
  // In ten-thousandths:
  lifePercent: 51,
  attackPercent: 53,
  physicalPercent: 27,
  spellPercent: 28,
  critDamage: 18,
  damageUp: 22,
  damageDown: 23,
  crit: 77,
  evasion: 79,
  cure: 84,
  // Between players only:
  duelUp: 86,
  duelDown: 87,
} as const;
export type AttrName = keyof typeof ATTR;

export const attrs = (values: Partial<Record<AttrName, number>>): AttrMap =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [ATTR[name as AttrName], String(Math.round(value))]));

type Kind = AwardEntry['type'];

export const money = (type: Kind, label: string, num: number): AwardEntry => ({ type, label, num });
export const item = (type: Kind, baseId: number, num: number): AwardEntry => ({
  type,
  label: 'item',
  base_id: baseId,
  bind: 1,
  num,
});

/** The entries as the tables write them, without those of nothing. */
export function awards(...entries: AwardEntry[]): OrEmpty<AwardList> {
  const kept = entries.filter((entry) => entry.num !== 0);
  return kept.length ? Object.fromEntries(kept.map((entry, i) => [i, entry])) : '';
}

/** Goods that come together: what, and how many. */
export type Goods = readonly (readonly [baseId: number, num: number])[];
export const given = (goods: Goods): AwardList => awards(...goods.map(([baseId, num]) => item('gain', baseId, num))) || {};

/** Two leading digits and zeros: prices as a shop writes them. */
export function round2(value: number): number {
  const unit = 10 ** Math.max(0, Math.floor(Math.log10(Math.max(1, value))) - 1);
  return Math.round(value / unit) * unit;
}

export const range = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, i) => from + i);
/** Rows by their keys. Two with the same one are a slip: the second would take the first one's place. */
export function byKey<T, R>(list: readonly T[], key: (entry: T) => number | string, row: (entry: T) => R): Record<string, R> {
  const rows: Record<string, R> = {};
  for (const entry of list) {
    const own = key(entry);
    if (Object.hasOwn(rows, own)) throw new Error(`Two rows have the key ${own}`);
    rows[own] = row(entry);
  }
  return rows;
}
