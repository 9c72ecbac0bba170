import { randomFrom } from '../../artwork/kit/random';
import { int64 } from '../../src/net/int64';
import type { Payload, RecvSchemas } from '../../src/net/schema';
import { lookType } from '../../src/player/looks/SettingConst';
import { levelLimit, MAX_STAR, stageFor, topStage } from '../world/heroGrowth';
import { HEROES, type HeroSheet } from '../world/heroes';
import { ARTIFACTS } from '../world/items/artifacts';
import { BUBBLE_IDS, figureOf, HEAD_BORDER_IDS } from '../world/looks';
import { usualPower } from '../world/roleLevels';
import { NEWCOMERS_ZONE, OTHER_ZONES, SERVER_LIST } from '../world/servers';
import type { Refusal } from './answers';
import { placedArtifacts, placesAt } from './features/artifacts/owned';
import { withPower } from './features/fights/teams';
import { guildOf } from './features/guild/guilds';
import { skillTotals } from './features/guild/skills';
import { type Bonus, lineUpBonus } from './features/heroes/bonuses';
import { type Hero, MAIN_LINE_UP, newHero, rosterOf } from './features/heroes/roster';
import { nextHour } from './Clock';
import type { World } from './World';

/** What everybody may see of somebody, and what fights must know besides. */
export type Profile = Payload<RecvSchemas[12064]> & { bonus?: readonly Bonus[] };

/** So many people live on each server beside those who play here. */
export const PEOPLE = 300;
/** Their ids: the server's number, then their own. */
const IDS_OF_A_SERVER = 1000;
const HOUR = 3600;

const SURNAMES = [...'赵马黄关张孙陆周诸徐庞姜魏郭荀'];
const GIVEN = [
  ...['子龙归来', '醉卧沙场', '青梅煮酒', '南山隐者', '一骑当千', '小桥流水', '云中君', '不语书生', '长风破浪', '铁马冰河'],
  ...['踏雪无痕', '纵横四海', '秋水长天', '夜雨听风', '剑胆琴心', '白衣渡江', '江东少主', '北地枪王', '西凉锦骑', '洛水清歌'],
];
const TITLES = [3000007, 3000015, 0];
const LEVEL = { least: 20, most: 95 };
/** Where everybody has begun but lately; the weakest are half as strong as is usual at their level. */
const LEVEL_OF_NEWCOMERS = { least: 8, most: 50 };
const LEAST_SHARE = 0.5;
/** Levels of the role in which his heroes gain up to one star, and how far they are ahead of it. */
const LEVELS_FOR_A_STAR = 14;
const HEROES_AHEAD = 2;

/** The people of a server, by their ids. */
export const peopleOn = (zoneId: number): number[] => Array.from({ length: PEOPLE }, (_, i) => zoneId * IDS_OF_A_SERVER + i + 1);

const zones = new Set(SERVER_LIST.message.server_list.map(({ zone_id }) => zone_id));
/** So many people of each other server are known here. */
const STRANGERS = 40;
/** No two of them have the same name. */
export const strangersFrom = (zoneId: number): number[] =>
  Array.from({ length: STRANGERS }, (_, i) => zoneId * IDS_OF_A_SERVER + OTHER_ZONES.indexOf(zoneId) * STRANGERS + i + 1);

const isSomebody = (id: number): boolean => {
  const number = id % IDS_OF_A_SERVER;
  if (OTHER_ZONES.includes(zoneOf(id))) return strangersFrom(zoneOf(id)).includes(id);
  return zones.has(zoneOf(id)) && number >= 1 && number <= PEOPLE;
};

/** No two of a server have the same name. */
export const nameOf = (id: number): string => {
  const number = id % IDS_OF_A_SERVER;
  return SURNAMES[number % SURNAMES.length] + GIVEN[Math.floor(number / SURNAMES.length) % GIVEN.length];
};

const LETTERS = /^[\p{L}\p{N}]*$/u;
const NAME_LENGTH = { least: 2, most: 7 };
const namesOfPeople = new Set(peopleOn(0).map(nameOf));

/** Why no player can be called so. */
export function nameRefusal(name: string, world: World): Refusal {
  if (!LETTERS.test(name)) return '名字只能使用文字和数字';
  const { length } = [...name];
  if (length < NAME_LENGTH.least || length > NAME_LENGTH.most) return '名字应为二至七个字';
  const isTaken = namesOfPeople.has(name) || world.players.some(({ role }) => role.name === name);
  return isTaken ? '角色名已被使用' : undefined;
}

/** At which hour of the day somebody comes, and for how many he stays: whatever his level, which begins the other series. */
function visitOf(id: number): [comes: number, stays: number] {
  const random = randomFrom(-id);
  return [Math.floor(random() * 24), 2 + Math.floor(random() * 8)];
}

/** Now, for whoever is here. Most people come at their hour and stay for some. */
export function lastSeen(id: number, world: World): number {
  const now = world.now();
  const player = world.findById(id);
  if (player) return player.session ? now : player.lastSeen;
  const [comes, stays] = visitOf(id);
  const hours = (new Date(now * 1000).getHours() - comes + 24) % 24;
  return hours < stays ? now : now - (now % HOUR) - (hours - stays) * HOUR;
}

export const isHere = (id: number, world: World): boolean => lastSeen(id, world) === world.now();

/** When somebody can next do something: now, if he is here. */
export const nextSeen = (id: number, world: World): number =>
  isHere(id, world) ? world.now() : nextHour(world.now(), [visitOf(id)[0]]);

export const zoneOf = (id: number): number => Math.floor(id / IDS_OF_A_SERVER);
const isNewcomer = (id: number): boolean => zoneOf(id) === NEWCOMERS_ZONE;

export function levelOf(id: number): number {
  const { least, most } = isNewcomer(id) ? LEVEL_OF_NEWCOMERS : LEVEL;
  return least + Math.floor(randomFrom(id)() * (most - least + 1));
}

/** The heroes of somebody who began lately: few at first, and all together as strong as his level says. */
function newcomersHeroes(lev: number, sheets: readonly HeroSheet[]): Hero[] {
  const { least, most } = LEVEL_OF_NEWCOMERS;
  const heroes = sheets
    .slice(0, 2 + Math.floor(lev / 8))
    .map(({ id, star }, i) => newHero(i + 1, { base_id: id, lev, stage: stageFor(star, lev), star }));
  const share = LEAST_SHARE + ((1 - LEAST_SHARE) * (lev - least)) / (most - least);
  return withPower(heroes, share * usualPower(lev));
}

function veteransHeroes(lev: number, sheets: readonly HeroSheet[], number: (from: number, to: number) => number): Hero[] {
  return sheets.map((sheet, i) => {
    const star = Math.min(sheet.star + number(0, Math.floor(lev / LEVELS_FOR_A_STAR)), MAX_STAR[sheet.star]);
    const heroLev = Math.min(lev * HEROES_AHEAD, levelLimit(star, topStage(star)));
    return newHero(i + 1, { base_id: sheet.id, lev: heroLev, stage: stageFor(star, heroLev), star });
  });
}

/** People stay as they are. */
const known = new Map<number, Profile>();

function person(id: number): Profile {
  if (!known.has(id)) known.set(id, makePerson(id));
  return known.get(id)!;
}

/** Made from the person's number: the same after each start. */
function makePerson(id: number): Profile {
  const random = randomFrom(id);
  // The first number has decided his level: people of one level don't lead the same heroes.
  random();
  const number = (from: number, to: number) => from + Math.floor(random() * (to - from + 1));
  const of = <T>(list: readonly T[]): T => list[number(0, list.length - 1)];
  const lev = levelOf(id);
  const strong = HEROES.filter(({ star }) => star >= 4);
  const first = number(0, strong.length - 1);
  const sheets = [1, 2, 3, 4, 5, 6].map((place) => strong[(first + place * 13) % strong.length]);
  const heroes = isNewcomer(id) ? newcomersHeroes(lev, sheets) : veteransHeroes(lev, sheets, number);
  const looks: [lookType, number][] = [
    [lookType.head, heroes[0].base_id],
    [lookType.headBorder, of(HEAD_BORDER_IDS)],
    [lookType.figure, figureOf(heroes[0].base_id)],
    [lookType.title, of(TITLES)],
    [lookType.vip, number(0, 13)],
    [lookType.bubble, of(BUBBLE_IDS)],
  ];
  return {
    rid: int64.from(id),
    zone_id: zoneOf(id),
    name: nameOf(id),
    sex: number(0, 1),
    classes: 0,
    platform: 'release',
    lev,
    fc: heroes.reduce((sum, { fc }) => sum + fc, 0),
    guild_name: '',
    vip: number(0, 9),
    hero_list: heroes,
    pos_list: heroes.map(({ id: hero }, i) => ({ pos: i + 1, id: hero })),
    looks: looks.map(([key, val]) => ({ key, val, str: '' })),
    guild_skill_list: [1, 2, 3, 4].map((career) => ({ career, lev: number(5, 15) })),
    ga_list: artifactsFor(lev, number),
  };
}

/** As many as his level has places for, the rarest first; few people have raised them far. */
function artifactsFor(lev: number, number: (from: number, to: number) => number): Profile['ga_list'] {
  const places = placesAt(lev);
  const first = number(0, ARTIFACTS.length - 1);
  return ARTIFACTS.map((_, i) => ARTIFACTS[(first + i * 3) % ARTIFACTS.length])
    .slice(0, places && number(1, places))
    .sort((a, b) => b.color - a.color)
    .map(({ id, color }) => ({ base_id: id, lev: number(1, lev - 50), star: Math.max(number(0, 5 - color), 0) }));
}

/** Anybody's public profile, player or not; nothing for ids that nobody has. A player's other line-ups stand where they fight. */
export function profileOf(id: number, world: World, lineUp = MAIN_LINE_UP): Profile | undefined {
  const player = world.findById(id);
  if (!player) return isSomebody(id) ? { ...person(id), guild_name: guildOf(id, world)?.name ?? '' } : undefined;
  const { rid, zone_id, name, sex, lev, guild_name, vip_lev, looks } = player.role;
  const roster = rosterOf(player);
  const pos_list = [...roster.lineUp(lineUp)];
  const hero_list = pos_list.map((place) => roster.find(place.id)!);
  const { attrs: bonus, power } = lineUpBonus(player);
  const fc = hero_list.reduce((sum, hero) => sum + hero.fc, power);
  const ga_list = placedArtifacts(player);
  return {
    ...person(id),
    rid,
    zone_id,
    name,
    sex,
    lev,
    fc,
    guild_name,
    vip: vip_lev,
    looks,
    hero_list,
    pos_list,
    guild_skill_list: skillTotals(player),
    ga_list,
    bonus,
  };
}

/** The power in somebody's profile. */
export const powerOf = (id: number, world: World): number => world.findById(id)?.role.fc ?? person(id).fc;
