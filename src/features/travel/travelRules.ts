import type { TravelConditionRow, TravelSpeedUpRow } from './travelTables';

interface Traveller {
  base_id: number;
  realm: number;
  star: number;
}

type Condition = Pick<TravelConditionRow, 'realm' | 'star'>;

export const isMetBy = ({ realm, star }: Condition, hero: Traveller): boolean =>
  star ? hero.star >= star : hero.realm === realm;

/** What an early end costs with so many seconds left. */
export function speedUpPrice(rows: readonly TravelSpeedUpRow[], seconds: number): number {
  return rows.find(({ min_time, max_time }) => seconds > min_time * 60 && seconds <= max_time * 60)?.expend ?? 0;
}

/** The least experienced heroes who will do: whoever has the stars, if possible from a kingdom that is asked for, then the others. */
export function pickTravellers<Hero extends Traveller>(idle: readonly Hero[], conditions: readonly Condition[]): Hero[] {
  const heroes = [...idle].sort((a, b) => a.star - b.star || a.base_id - b.base_id);
  const stars = conditions.findLast(({ star }) => star)?.star ?? 0;
  const strong = heroes.filter(({ star }) => star >= stars);
  const ofKingdom = conditions.map(({ realm }) => strong.find((hero) => hero.realm === realm)).find(Boolean);
  const team = new Map<number, Hero>();
  const add = (hero: Hero | undefined) => hero && !team.has(hero.realm) && team.set(hero.realm, hero);
  add(ofKingdom ?? strong[0]);
  for (const { realm } of conditions) add(heroes.find((hero) => hero.realm === realm));
  return [...team.values()];
}
