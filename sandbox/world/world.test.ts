import { expect, test } from 'vitest';
import { effectData, skillData } from '../../src/common/tables/battleTables';
import {
  type HeroTable,
  heroData,
  heroJinnangData,
  heroSealData,
  heroTalentData,
  heroWeaponData,
} from '../../src/common/tables/heroTables';
import { type AwardEntry, clientData, combData, heroEqmData, itemData, unitData } from '../../src/common/tables/playerTables';
import { type TableName, tableOf } from '../../src/core/table';
import { vipData } from '../../src/features/vip/vipTables';
import { designationData, figureData, imageData, imageFrameData } from '../../src/player/looks/lookTables';
import { systemData } from '../../src/player/main/mainTables';
import { contentOf, TABLE_NAMES } from './tables';

/** A table as the client reads it from its file. */
const read = <Content extends object>(name: TableName<Content>): Content => JSON.parse(JSON.stringify(contentOf(name)));
const hero = read(heroData);
const items = read(itemData).get_data;
const effects = read(effectData);
const skills = read(skillData).skillData;

const CURRENCIES = [
  'exp',
  'gold',
  'coin',
  'hero_soul',
  'prestige',
  'exploit',
  'explore',
  'contribution',
  'energy',
  'vip_exp',
  'hero_exp',
  'travel',
  'guild_exp',
  'artifact_soul',
  'strategy',
  'jade',
  'ware_soul',
  'ancient_iron',
  'knife_stone',
  'zl_score',
];

type Key = string | number | '';
const column = <R>(rows: Record<string, R>, of: (row: R, key: string) => Key | Key[]): Key[] =>
  Object.entries(rows)
    .flatMap(([key, row]) => of(row, key))
    .filter((key) => key !== '' && key !== 0);
const parts = (text: string, by = ','): string[] => text.split(by).filter(Boolean);

function references(): [what: string, keys: Key[], target: object][] {
  const weapons = read(heroWeaponData);
  const seals = read(heroSealData);
  const silk = read(heroJinnangData);
  const sets = read(heroEqmData);
  const comb = read(combData);
  const units = read(unitData);
  const vip = read(vipData);
  const ways = read(clientData)['1'];
  const { aniData, skillEffectData, cityEffectData, hangupmapEffectData } = effects;
  return [
    ['skills of heroes', column(hero.heroBase, (row) => [row.normal_skill, row.anger_skill, row.combo_skill]), skills],
    ['companions of heroes', column(hero.heroBase, (row) => [row.combination, row.point_hero]), hero.heroBase],
    ['skins of heroes', column(hero.heroBase, (_, id) => [1, 2, 3].map((step) => Number(id) * 100 + step)), hero.heroQuality],
    ['models of skins', column(hero.heroQuality, ({ modelId }) => modelId), hero.model],
    ['idle models', column(hero.heroBase, (row) => row.hangup_modelId), hero.hangupModel],
    ['idle skills', column(hero.heroBase, (row) => row.hangup_skill), hero.hangupSkill],
    ['line-ups', column(hero['13'], ({ array }) => parts(array)), hero.heroBase],
    [
      'line-ups of guides',
      column(hero.heroStrategy, (guide) =>
        Object.values(guide)
          .filter((text) => text.includes('|'))
          .flatMap((text) => parts(text.split(';')[1], '|').map((entry) => entry.split(',')[0])),
      ),
      hero.heroBase,
    ],
    ['fragments of heroes', Object.keys(hero.heroBase), items],
    ['talents', column(read(heroTalentData).talent, (row) => row.base_id), hero.heroBase],
    ['members of teams', column(units.hero, (row) => row.hero_base_id), hero.heroBase],
    ['teams of members', column(units.hero, ({ id }) => id), units.unit],
    ['leaders of teams', column(units.unit, (row) => row.hero_base_id), hero.heroBase],
    ['owners of weapons', Object.keys(weapons.base_info), hero.heroBase],
    ['weapons', column(weapons.base_info, (row) => row.weapon_id), items],
    ['talents of weapons', column(weapons.base_info, (row) => row.weapon_id), weapons.strengthen_talent],
    ['seals', Object.keys(seals['1']), items],
    ['seals of other colours', column(seals['6'], (row) => row.to_bid), seals['1']],
    ['silk bags', Object.keys(silk.infoBase), items],
    ['silk bags with an effect of their own', column(silk.desc, (row) => row.item_id), silk.infoBase],
    ['wearers of silk bags', column(silk.infoBase, ({ limit }) => Object.values(limit)), hero.heroBase],
    ['heroes that a silk bag names', column(silk.desc, (row) => Object.values(row.hero)), hero.heroBase],
    ['equipment of sets', Object.keys(sets.suitMap), items],
    ['sets of equipment', column(sets.suitMap, (row) => row.suit_id), sets.suitBase],
    ['sets of bonuses', column(sets.suitAttr, (row) => row.suit_id), sets.suitBase],
    ['fragments', Object.keys(comb['2']), items],
    ['heroes of fragments', column(comb['2'], (row) => row.hero_id), hero.heroBase],
    ['places of items', column(items, ({ link, openview }) => [...parts(link), openview]), ways],
    ['choices of gifts', column(items, (row) => Object.values(row.select_items || {}).map((choice) => choice.item_id)), items],
    ['effects of items', column(items, (row) => row.treasure_effect), aniData],
    ['effects of town icons', column(read(systemData).system_icon, (row) => row.effect), aniData],
    ['head borders', Object.keys(read(imageFrameData)['1']), aniData],
    ['heads', column(read(imageData)['1'], (row) => row.icon), hero.heroBase],
    ['figures', column(read(figureData)['1'], (row) => row.base_id), hero.heroBase],
    ['models of figures', Object.keys(read(figureData)['1']), hero.heroQuality],
    ['titles', Object.keys(read(designationData)['1']), items],
    [
      'animations',
      [skillEffectData, cityEffectData, hangupmapEffectData].flatMap((rows) =>
        column<{ ani_id: number }>(rows, (row) => row.ani_id),
      ),
      aniData,
    ],
    ['effects of skills', column(skills, (row) => parts(`${row.atk_eft_group};${row.hit_eft_group}`, ';')), skillEffectData],
    ['VIP tasks', column(vip['1'], ({ task_list }) => parts(task_list)), vip['3']],
  ];
}

test('every table that the client reads has rows', () => {
  const sources = import.meta.glob<string>('../../src/**/*.ts', { eager: true, query: '?raw', import: 'default' });
  const declared = Object.values(sources).flatMap((text) =>
    [...text.matchAll(/^export const \w+ = tableOf<.+>\('(\w+)'/gm)].map(([, name]) => name),
  );
  expect(declared).toContain(itemData);
  expect(declared.filter((name) => !Object.keys(contentOf(name)).length)).toEqual([]);
});

test('every id that a table names has its row', () => {
  for (const [what, keys, target] of references()) {
    expect(keys.length, `${what}: none at all`).toBeGreaterThan(0);
    expect(
      keys.filter((key) => !Object.hasOwn(target, key)),
      what,
    ).toEqual([]);
  }
});

/** Every value of a table with the path to it. */
function* values(value: unknown, path: string): Generator<[path: string, value: unknown]> {
  yield [path, value];
  if (!value || typeof value !== 'object') return;
  for (const [key, inner] of Object.entries(value)) yield* values(inner, `${path}.${key}`);
}

test('no table holds a failed calculation, an unknown currency or an unknown item', () => {
  const faults = TABLE_NAMES.flatMap((name) => [...values(read(tableOf(name)), name)]).flatMap(([path, value]) => {
    if (value === null || (typeof value === 'string' && /undefined|NaN|\[object/.test(value))) return [`${path}: ${value}`];
    const award = value as AwardEntry;
    if (typeof value !== 'object' || !('label' in award) || award.type === 'cond') return [];
    const known = award.label === 'item' ? Object.hasOwn(items, award.base_id!) : CURRENCIES.includes(award.label);
    // Some bargains cost nothing.
    const isNumber = award.num! > 0 || (award.type === 'loss' && award.num === 0);
    return known && isNumber ? [] : [`${path}: ${JSON.stringify(award)}`];
  });
  expect(faults).toEqual([]);
});

test('rows of a sub-table have the same columns', () => {
  const tables = {
    item_data: ['get_data'],
    hero_data: ['heroBase', 'heroQuality', 'model', 'lev', 'careerstage', 'star'],
    skill_data: ['skillData'],
    charge_data: ['product'],
    unit_data: ['unit', 'hero'],
    vip_data: ['1', '2', '3'],
    hero_weapon_data: ['strengthen'],
  };
  for (const [name, subTables] of Object.entries(tables)) {
    for (const subTable of subTables) {
      const rows = read(tableOf<Record<string, Record<string, object>>>(name))[subTable];
      const shapes = new Set(Object.values(rows).map((row) => Object.keys(row).sort().join()));
      expect([...shapes], `${name} ${subTable}`).toHaveLength(1);
    }
  }
});

test('heroes can grow to the end: no stage asks for a level that it does not allow', () => {
  for (const { star, stage, lev_limit } of Object.values(hero.lev_limit)) {
    if (stage === Math.min(star, 6)) continue;
    expect(lev_limit, `star ${star}, stage ${stage}`).toBeGreaterThanOrEqual(hero.stage[stage].need_lev);
  }
  for (const [id, { combination, combo_skill, realm, point_hero }] of Object.entries(hero.heroBase)) {
    if (combination) expect(hero.heroBase[combination]).toMatchObject({ combination: Number(id), combo_skill, realm });
    if (point_hero) expect(hero.heroBase[point_hero].star, `companion of ${id}`).toBeLessThanOrEqual(4);
  }
});

test('every star that a hero can gain below seven is made by fusion, too, whose dot speaks of it', () => {
  const { heroBase, star: steps } = contentOf(heroData) as HeroTable;
  const rising = Object.values(heroBase).filter(({ star, max_star }) => max_star > star);
  expect(rising.length).toBeGreaterThan(0);
  expect(rising.filter(({ star }) => star < 4)).toEqual([]);
  // Beside who rises there are three kinds of others.
  expect([4, 5].map((star) => steps[star].loss.match(/\{/g)!.length)).toEqual([3, 3]);
});
