import type { CombTable } from '../../../src/common/tables/playerTables';
import { awards, byKey, money } from '../awards';
import { SOLD_HEROES } from '../generalOffice';
import { HEROES } from '../heroes';
import { ARTIFACTS, FEATURED_ARTIFACT } from './artifacts';
import { COLOUR, from, GROUP, type Goods, REALM_DYES, REALM_NAMES } from './goods';

/** Fragments of one hero, and those that leave the hero to chance. */
const KIND = { hero: 1, chance: 2 };
/** Fragments that make a hero, by its stars. */
const NEEDED = [0, 10, 15, 20, 30, 50];

/** Heroes of one and two stars share a colour. */
const colorOf = (star: number): number => Math.max(COLOUR.green, star - 1);

/** The general's office calls all heroes of five stars, and those of four whom it sells. */
const isSummoned = (id: number, star: number) => star === 5 || SOLD_HEROES.some(({ base_id }) => base_id === id);

const ofHeroes: Goods[] = HEROES.map(({ id, name, star, realm }) => ({
  id,
  name: `${name}碎片`,
  group: GROUP.heroFragment,
  type: KIND.hero,
  color: colorOf(star),
  star,
  realm,
  desc: `集齐${NEEDED[star]}个可合成${star}星武将${name}。`,
  ...from(260, ...(isSummoned(id, star) ? [250] : []), ...(star >= 4 ? [20, 240] : [])),
  look: { hero: id },
}));

/** By stars: where fragments for a hero of any kingdom are found, and where those for one of a certain kingdom. */
const CHANCE_PLACES: Record<number, { any: number[]; certain: number[] }> = {
  5: { any: [280, 560, 30], certain: [250, 120, 560, 50] },
  4: { any: [280, 530, 30], certain: [530] },
  3: { any: [], certain: [] },
};

const chance = (id: number, star: number, realm: number): Goods => ({
  id,
  name: `${star}星${REALM_NAMES[realm] || '随机'}碎片`,
  group: GROUP.heroFragment,
  type: KIND.chance,
  color: colorOf(star),
  star,
  realm,
  ...from(...CHANCE_PLACES[star][realm ? 'certain' : 'any']),
  desc: `集齐${NEEDED[star]}个可随机合成一名${star}星${REALM_NAMES[realm]}武将。谁来，看缘分。`,
  look: { motif: 'helmet', tier: star, dye: REALM_DYES[realm] || '#8a5ac8', isShard: true },
});

/** By stars: the id of the random fragment; those of the kingdoms follow it in steps of 10. */
const CHANCE_IDS: Record<number, number> = { 5: 100020, 4: 100070, 3: 100120 };
const ofChance: Goods[] = Object.entries(CHANCE_IDS).flatMap(([star, first]) =>
  REALM_NAMES.map((_, realm) => chance(first + realm * 10, Number(star), realm)),
);

export const ARTIFACT_NEEDED: Record<number, number> = { [COLOUR.blue]: 20, [COLOUR.purple]: 30, [COLOUR.orange]: 80 };
/** A fragment's id lies this far above its artifact's. */
export const ABOVE_ARTIFACT = 1000000;
/** Iron for a fragment that is melted down. */
const ARTIFACT_IRON: Record<number, number> = { [COLOUR.blue]: 6, [COLOUR.purple]: 24, [COLOUR.orange]: 120 };

const ofArtifacts: Goods[] = ARTIFACTS.map(({ id, name, color, look }) => ({
  id: id + ABOVE_ARTIFACT,
  name: `${name}碎片`,
  group: GROUP.artifactFragment,
  color,
  desc: `集齐${ARTIFACT_NEEDED[color]}个可合成神器${name}。`,
  ...from(670, ...(color < COLOUR.orange || id === FEATURED_ARTIFACT ? [690] : [])),
  look: { ...look, isShard: true },
  can_sell: 1,
  sell_prize: awards(money('gain', 'ancient_iron', ARTIFACT_IRON[color])),
}));

export const FRAGMENTS: Goods[] = [...ofChance, ...ofHeroes, ...ofArtifacts];

export const fragmentCompositions = (): Pick<CombTable, '2' | '6'> => ({
  '2': byKey(
    [...ofChance, ...ofHeroes],
    ({ id }) => id,
    ({ id, type, star }) => ({ num: NEEDED[Number(star)], hero_id: type === KIND.hero ? id : 0 }),
  ),
  '6': byKey(
    ofArtifacts,
    ({ id }) => id,
    ({ id, color }) => ({ num: ARTIFACT_NEEDED[color], god_animal_id: id - ABOVE_ARTIFACT }),
  ),
});
