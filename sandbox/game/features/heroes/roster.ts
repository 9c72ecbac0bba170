import { mapFighting } from '../../../../src/common/global/combatPower';
import type { Payload } from '../../../../src/net/schema';
import type { ownHeroSchema } from '../../../../src/player/heroes/heroMessages';
import { RAISED_BY } from '../../../../src/player/heroes/heroWorth';
import { EDeed } from '../../../world/deeds';
import { morePlaces } from '../../../world/vip';
import { type Change, ETold } from '../../Outbox';
import { partOf, type Player } from '../../Player';
import { setRole } from '../../wealth';
import { type Bonus, bonusOf, lineUpBonus, type LineUpBonus } from './bonuses';
import { LOCKED_HERO, NEWCOMERS_HERO, STARTING_GEAR, STARTING_LINE_UP, STARTING_RESERVE } from './startingHeroes';
import { type Growth, SHEETS, worthOf } from './worth';
import { undress } from './wardrobe';

/** A player's hero exactly as the client is told it. */
export type Hero = Payload<typeof ownHeroSchema>;
/** Who stands in which place. */
export type LineUp = readonly { pos: number; id: number }[];

/** The type of the line-up whose power is the player's. */
export const MAIN_LINE_UP = 1;
export const MOST_PLACES = 300;
const FIRST_PLACES = 100;

export function newHero(id: number, growth: Growth): Hero {
  const { realm, career, name } = SHEETS.get(growth.base_id)!;
  const marks = { lock_status: 0, replace_status: 0, arena_status: 0 };
  const bare = { eqm_list: [], weapon_list: [], jinnang_list: [], seal_list: [] };
  return { id, ...growth, realm, career, name, ...worthOf(growth), ...marks, ...bare, field_list: [] };
}

/** A player's heroes and line-ups. Whoever changes them does it with the functions below: they tell the client. */
class Roster {
  private nextId = 1;
  readonly heroes: Hero[] = [];
  readonly lineUps = new Map<number, LineUp>();
  /** The highest star at which the player has had a hero, by what the hero is. */
  readonly reached = new Map<number, number>();
  places: number;
  /** How often places were bought. */
  purchases = 0;

  constructor({ isNewcomer, role }: Player) {
    this.places = FIRST_PLACES + morePlaces(role.vip_lev);
    const standing = (isNewcomer ? [NEWCOMERS_HERO] : STARTING_LINE_UP).map((hero) => this.add(hero));
    for (const hero of standing) hero.field_list = [{ type: MAIN_LINE_UP }];
    this.lineUps.set(
      MAIN_LINE_UP,
      standing.map(({ id }, i) => ({ pos: i + 1, id })),
    );
    if (isNewcomer) return;
    for (const hero of STARTING_RESERVE) this.add(hero);
    standing.forEach((hero, i) => Object.assign(hero, STARTING_GEAR[i], worthOf({ ...hero, ...STARTING_GEAR[i] })));
    this.heroes.find(({ base_id }) => base_id === LOCKED_HERO)!.lock_status = 1;
  }

  add(growth: Growth): Hero {
    const hero = newHero(this.nextId++, growth);
    this.heroes.push(hero);
    this.remember(hero);
    return hero;
  }

  remember({ base_id, star }: Growth): void {
    this.reached.set(base_id, Math.max(star, this.reached.get(base_id) ?? 0));
  }

  find(id: number): Hero | undefined {
    return this.heroes.find((hero) => hero.id === id);
  }

  /** A type that was never saved stands as the main line-up does. */
  lineUp(type: number): LineUp {
    return this.lineUps.get(type) ?? this.lineUps.get(MAIN_LINE_UP)!;
  }
}

export const rosterOf = partOf((player) => new Roster(player));

enum ENews {
  gained,
  changed,
}

const HEROES: Change<Hero, ENews> = {
  order: ETold.heroes,
  tell(news, client) {
    for (const flag of new Set(news.values())) {
      client.send(20002, { flag, list: [...news].flatMap(([hero, its]) => (its === flag ? [hero] : [])) });
    }
  },
};

const HEROES_GONE: Change<number, true> = {
  order: ETold.heroesGone,
  tell: (gone, client) => client.send(20003, { ids: [...gone.keys()].map((id) => ({ id })) }),
};

export const hasRoomFor = (player: Player, count: number): boolean =>
  rosterOf(player).heroes.length + count <= rosterOf(player).places;

/** New heroes as the catalogue has them; the caller has made sure that there is room. */
export function gainHeroes(player: Player, baseIds: readonly number[]): void {
  const roster = rosterOf(player);
  const news = player.outbox.changed(HEROES);
  for (const base_id of baseIds) {
    const hero = roster.add({ base_id, lev: 1, stage: 0, star: SHEETS.get(base_id)!.star });
    news.set(hero, ENews.gained);
    player.did(EDeed.stars, hero.star);
  }
}

/** These heroes are no longer what they were: what they are worth is worked out anew. */
export function heroesChanged(player: Player, heroes: readonly Hero[]): void {
  const news = player.outbox.changed(HEROES);
  for (const hero of heroes) {
    Object.assign(hero, worthOf(hero));
    rosterOf(player).remember(hero);
    if (!news.has(hero)) news.set(hero, ENews.changed);
  }
  countPower(player);
}

/** These heroes leave the player, and every line-up; what they wore stays. */
export function loseHeroes(player: Player, heroes: readonly Hero[]): void {
  const roster = rosterOf(player);
  for (const [type, places] of roster.lineUps) {
    setLineUp(
      player,
      type,
      places.filter(({ id }) => !heroes.some((hero) => hero.id === id)),
    );
  }
  for (const hero of heroes) {
    undress(player, hero);
    roster.heroes.splice(roster.heroes.indexOf(hero), 1);
    player.outbox.changed(HEROES).delete(hero);
    player.outbox.changed(HEROES_GONE).set(hero.id, true);
  }
}

/** Saves a line-up that the caller has checked. Every hero that comes into it or leaves it hears of it. */
export function setLineUp(player: Player, type: number, places: LineUp): void {
  const { heroes, lineUps } = rosterOf(player);
  lineUps.set(type, places);
  const news = player.outbox.changed(HEROES);
  for (const hero of heroes) {
    const stood = hero.field_list.some((field) => field.type === type);
    const stands = places.some(({ id }) => id === hero.id);
    if (stood === stands) continue;
    hero.field_list = stands ? [...hero.field_list, { type }] : hero.field_list.filter((field) => field.type !== type);
    if (!news.has(hero)) news.set(hero, ENews.changed);
  }
  countPower(player);
}

/** A bonus, and what it is worth to the heroes who stand for the player. */
export function bonusWith(player: Player, attrs: readonly Bonus[]): LineUpBonus {
  const roster = rosterOf(player);
  const gained = roster.lineUp(MAIN_LINE_UP).map(({ id }) => {
    const hero = roster.find(id);
    if (!hero) return 0;
    const bonus = bonusOf(hero, attrs);
    const valueOf = (key: number) => bonus.find((one) => one.key === key)?.value ?? 0;
    const gains = hero.attr_list.map(({ key, value }) => [key, (value * valueOf(RAISED_BY[key])) / 10_000 + valueOf(key)]);
    return mapFighting(Object.fromEntries(gains));
  });
  return { attrs, power: Math.floor(gained.reduce((sum, power) => sum + power, 0)) };
}

/** The player's power is that of his main line-up, and of what that gains as a whole. */
export function countPower(player: Player): void {
  const roster = rosterOf(player);
  const heroes = roster.lineUp(MAIN_LINE_UP).reduce((sum, { id }) => sum + (roster.find(id)?.fc ?? 0), 0);
  const fc = heroes + lineUpBonus(player).power;
  if (fc !== player.role.fc) setRole(player, { fc });
}
