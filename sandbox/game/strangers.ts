/*
 * Makes up a public profile from a role id by arithmetic alone, so nothing has to be stored for
 * strangers. If the world knows the role, its own name, level, looks and other fields take the
 * place of invented ones, while the heroes are still derived from the id and scaled by the level.
 */
import { int64 } from '../../src/net/int64';
import type { Payload, RecvSchemas } from '../../src/net/schema';
import { HEROES, type HeroSheet } from '../world/heroes';
import { baseAttrs } from '../world/heroGrowth';
import { HEAD_BORDER_IDS } from '../world/looks';
import type { World } from './World';

/**
 * Each surname is a single UTF-16 unit, so plain indexing of the string works.
 */
const SURNAMES = '赵马黄关张孙陆周诸徐';
const NAMES = [
  '子龙归来',
  '醉卧沙场',
  '青梅煮酒',
  '南山隐者',
  '一骑当千',
  '小桥流水',
  '云中君',
  '不语书生',
  '长风破浪',
  '铁马冰河',
];
const GUILDS = ['桃园义军', '虎牢雄关', '', '赤壁水师', '洛阳旧部'];
const LEVEL = 62;

/** The same for the same player each time it is asked for. */
function lineUp(seed: number): HeroSheet[] {
  const strong = HEROES.filter(({ star }) => star >= 4);
  return [0, 1, 2, 3, 4, 5].map((place) => strong[(seed * 7 + place * 13) % strong.length]);
}

/**
 * Both lists have ten entries and share the index, so names repeat every ten seeds: 3 and 13 are
 * both 关南山隐者. The seed must be a whole number from 0 up.
 */
export const strangerName = (seed: number): string => SURNAMES[seed % SURNAMES.length] + NAMES[seed % NAMES.length];

/** Players who aren't here live only as long as somebody looks at them. */
export function profileOf(roleId: int64, world: World): Payload<RecvSchemas[12064]> {
  // Keeps the seed from 0 to 9972, fit for every remainder below. Id 10000 gives 27, hence level
  // 62 + 3 = 65 and the name 周不语书生.
  const seed = Math.abs(roleId.dataNum) % 9973;
  const role = world.findById(roleId.dataNum)?.role;
  const lev = role?.lev ?? LEVEL + (seed % 24);
  const heroes = lineUp(seed).map((hero, i) => {
    const { id, realm, career, name, star } = hero;
    // Grows in proportion to the level: a base value of 10 is 650 at level 65. The hero's fc is
    // the plain sum of these.
    const attr_list = Object.entries(baseAttrs(hero)).map(([key, value]) => ({ key: Number(key), value: Number(value) * lev }));
    return {
      id: i + 1,
      base_id: id,
      realm,
      career,
      name,
      lev,
      stage: Math.min(6, star),
      star: Math.min(10, star + ((seed + i) % 3)),
      fc: attr_list.reduce((sum, { value }) => sum + value, 0),
      attr_list,
      eqm_list: [],
      weapon_list: [],
      jinnang_list: [],
      seal_list: [],
    };
  });
  return {
    rid: roleId,
    zone_id: role?.zone_id ?? 1 + (seed % 2),
    name: role?.name ?? strangerName(seed),
    sex: role?.sex ?? seed % 2,
    classes: 0,
    platform: 'release',
    lev,
    fc: role?.fc ?? heroes.reduce((sum, { fc }) => sum + fc, 0),
    guild_name: role?.guild_name ?? GUILDS[seed % GUILDS.length],
    vip: role?.vip_lev ?? seed % 9,
    hero_list: heroes,
    pos_list: heroes.map(({ id }, i) => ({ pos: i + 1, id })),
    looks: role?.looks ?? [
      { key: 1, val: heroes[0].base_id, str: '' },
      { key: 2, val: HEAD_BORDER_IDS[seed % HEAD_BORDER_IDS.length], str: '' },
    ],
    guild_skill_list: [1, 2, 3, 4].map((career) => ({ career, lev: 5 + ((seed + career) % 10) })),
    ga_list:
      lev < 80
        ? []
        : [
            { base_id: 13040030, lev: 24, star: 2 },
            { base_id: 13030010, lev: 12, star: 1 },
          ],
  };
}
