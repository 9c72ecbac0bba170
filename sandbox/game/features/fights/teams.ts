/*
 * Fits teams of heroes to a wished strength, by total power or by single attributes, and makes
 * enemies into profiles that can fight like players. `teamProfile` builds its heroes and scales
 * them with `withPower`. Both ways of scaling return new heroes and leave those they were given as
 * they were.
 */
import { int64 } from '../../../../src/net/int64';
import { ATTR, type AttrName } from '../../../world/awards';
import type { TrialBuff } from '../../../world/buffs';
import type { Profile } from '../../people';
import { type Hero, newHero } from '../heroes/roster';
import type { Growth } from '../heroes/worth';

/** The same heroes, stronger or weaker: together they have this power. */
export function withPower<One extends Pick<Hero, 'fc' | 'attr_list'>>(heroes: readonly One[], power: number): One[] {
  // Heroes worth 300 and 100 become 600 and 200 for a power of 800. Only the first four attributes
  // grow with it, and they are found by their place in the list. Rounding can leave the sum
  // slightly off.
  const share = power / heroes.reduce((sum, { fc }) => sum + fc, 0);
  return heroes.map((hero) => ({
    ...hero,
    fc: Math.round(hero.fc * share),
    attr_list: hero.attr_list.map((attr, i) => (i < 4 ? { ...attr, value: Math.ceil(attr.value * share) } : attr)),
  }));
}

export function strengthenedTeam(team: Profile, { times = {}, plus = {} }: Pick<TrialBuff, 'times' | 'plus'>): Profile {
  const ids = new Set(Object.keys({ ...times, ...plus }) as AttrName[]);
  const hero_list = team.hero_list.map((hero) => {
    // The factor comes before the addition: 100 with times 1.5 and plus 20 gives 170. An attribute
    // that the hero lacks starts from 0, so `plus` can still bring it in.
    const changed = [...ids].map((name) => {
      const value = hero.attr_list.find(({ key }) => key === ATTR[name])?.value ?? 0;
      return { key: ATTR[name], value: Math.round(value * (times[name] ?? 1)) + (plus[name] ?? 0) };
    });
    // Changed attributes move to the end of the list, so `withPower` would find others among the
    // first four afterwards.
    return { ...hero, attr_list: [...hero.attr_list.filter(({ key }) => !changed.some((one) => one.key === key)), ...changed] };
  });
  return { ...team, hero_list };
}

/** Enemies, as if they were a player whom one could meet: together they have this power, whatever they are worth. */
export function teamProfile(name: string, lev: number, power: number, team: readonly (Growth & { pos: number })[]): Profile {
  // The ids count from 1 in the order of `team`, and `pos_list` below numbers them the same way;
  // both have to change together.
  const raw = team.map(({ base_id, lev, stage, star }, i) => newHero(i + 1, { base_id, lev, stage, star }));
  const heroes = withPower(raw, power);
  return {
    rid: new int64(),
    zone_id: 0,
    name,
    sex: 0,
    classes: 0,
    platform: '',
    lev,
    fc: Math.round(power),
    guild_name: '',
    vip: 0,
    hero_list: heroes,
    pos_list: team.map(({ pos }, i) => ({ pos, id: i + 1 })),
    looks: [],
    guild_skill_list: [],
    ga_list: [],
  };
}
