import { int64 } from '../../../../src/net/int64';
import type { Profile } from '../../people';
import { type Hero, newHero } from '../heroes/roster';
import type { Growth } from '../heroes/worth';

/** The same heroes, stronger or weaker: together they have this power. */
export function withPower(heroes: readonly Hero[], power: number): Hero[] {
  const share = power / heroes.reduce((sum, { fc }) => sum + fc, 0);
  return heroes.map((hero) => ({
    ...hero,
    fc: Math.round(hero.fc * share),
    attr_list: hero.attr_list.map((attr, i) => (i < 4 ? { ...attr, value: Math.ceil(attr.value * share) } : attr)),
  }));
}

/** Enemies, as if they were a player whom one could meet: together they have this power, whatever they are worth. */
export function teamProfile(name: string, lev: number, power: number, team: readonly (Growth & { pos: number })[]): Profile {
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
