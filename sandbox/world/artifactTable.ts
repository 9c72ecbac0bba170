/** How artifacts grow, which of them belong together, and what they look like. */
import {
  godAnimalData,
  type GodAnimalHandbookRow,
  type GodAnimalLevelRow,
  type GodAnimalStarRow,
  type GodAnimalTable,
} from '../../src/features/artifacts/artifactTables';
import { type AttrName, attrs, awards, byKey, item, money, range } from './awards';
import { artifactSkillKey, FIGHT_PARTS, HIGHEST_STAR, STAR_SKILLS } from './artifactSkills';
import { ARTIFACTS, fourAttrs, GROUND } from './items/artifacts';
import { ABOVE_ARTIFACT, ARTIFACT_NEEDED } from './items/fragments';
import { COLOUR, type Goods } from './items/goods';
import { sample } from './sample';

const HIGHEST_LEVEL = 200;
/** Iron for one that is melted down. */
const IRON: Record<number, number> = { [COLOUR.blue]: 120, [COLOUR.purple]: 720, [COLOUR.orange]: 9600 };
/** Defence that a step brings, and how much dearer levels are than those of blue ones. */
const GROWTH: Record<number, { step: number; price: number }> = {
  [COLOUR.blue]: { step: 16, price: 1 },
  [COLOUR.purple]: { step: 26, price: 1.5 },
  [COLOUR.orange]: { step: 40, price: 2 },
};

/** A level brings one step; from each of these on one more. */
const STEPS_FROM = [2, 41, 81, 121, 161];
/** The next level costs so much more than the last, from these levels on. */
const DEARER: readonly (readonly [from: number, by: number])[] = [
  [1, 200],
  [50, 400],
  [103, 600],
  [179, 800],
];

function levelRows(color: number): GodAnimalLevelRow[] {
  const { step, price } = GROWTH[color];
  let [cost, spent, steps] = [0, 0, 0];
  return range(1, HIGHEST_LEVEL).map((lev) => {
    steps += STEPS_FROM.filter((from) => from <= lev).length;
    const attr = steps ? fourAttrs(steps * step) : '';
    const row: GodAnimalLevelRow = { color, lev, item_cost: '', return: awards(money('gain', 'knife_stone', spent)), attr };
    if (lev === HIGHEST_LEVEL) return row;
    cost += DEARER.findLast(([from]) => from <= lev)![1];
    spent += cost * price;
    return { ...row, item_cost: awards(money('loss', 'knife_stone', cost * price)) };
  });
}

/** Materials for a star, and copies of the artifact itself. */
const SOUL = 1000260;
const STARS = [
  { share: 0, copies: 1, souls: 5 },
  { share: 1000, copies: 1, souls: 10 },
  { share: 2200, copies: 2, souls: 20 },
  { share: 3600, copies: 2, souls: 40 },
  { share: 5200, copies: 3, souls: 80 },
  { share: 7000, copies: 0, souls: 0 },
];

const starRow = (star: number): GodAnimalStarRow => {
  const { share, copies, souls } = STARS[star];
  const paid = STARS.slice(0, star);
  const sum = (what: 'copies' | 'souls') => paid.reduce((all, row) => all + row[what], 0);
  return {
    attr_per: share,
    loss: copies ? `{self,${copies}}` : '',
    item_loss: awards(item('loss', SOUL, souls)),
    num: 1 + sum('copies'),
    return: awards(item('gain', SOUL, sum('souls'))),
  };
};

const pair = (
  god_animal_id1: number,
  god_animal_id2: number,
  title: string,
  power: number,
  values: Partial<Record<AttrName, number>>,
): GodAnimalHandbookRow => ({ god_animal_id1, god_animal_id2, title, attr: attrs(values), power });

const PAIRS: Record<number, GodAnimalHandbookRow> = {
  1: pair(13020010, 13020020, '青竹碧伞', 1500, { life: 2000, attack: 200 }),
  2: pair(13030010, 13030020, '葫中有镜', 6000, { life: 4000, attack: 400, duelDown: 600 }),
  3: pair(13020010, 13030010, '杖头挂葫', 3000, { life: 3000, attack: 300 }),
  4: pair(13020020, 13030020, '伞下照影', 3000, { life: 3000, physicalDefence: 100, spellDefence: 100 }),
  7: pair(13040030, 13040040, '剑胆琴心', 15_000, { attack: 1200, duelUp: 500 }),
  8: pair(13040030, 13040050, '人皇农皇', 15_000, { life: 12_000, attack: 900 }),
  9: pair(13040030, 13040060, '断石补天', 18_000, { attack: 1200, physicalDefence: 300, spellDefence: 300 }),
  10: pair(13040040, 13040050, '琴鼎和鸣', 15_000, { life: 12_000, duelDown: 500 }),
  11: pair(13040040, 13040060, '伏羲女娲', 20_000, { life: 16_000, duelUp: 800, duelDown: 800 }),
  12: pair(13040050, 13040060, '炉中五色', 18_000, { life: 12_000, physicalDefence: 300, spellDefence: 300 }),
};

/** Role levels that open the places in a fight. */
const PLACES = [80, 85, 90, 100, 110, 125];

const COLOURS = [COLOUR.blue, COLOUR.purple, COLOUR.orange];

const baseRow = ({ id, name, color }: Goods): GodAnimalTable['1'][string] => ({
  name,
  position: FIGHT_PARTS[id] ?? '',
  modelId: id,
  max_lev: HIGHEST_LEVEL,
  soul_score: { 0: money('gain', 'ancient_iron', IRON[color]) },
  return: { 0: item('gain', id + ABOVE_ARTIFACT, ARTIFACT_NEEDED[color]) },
  base_attr: fourAttrs(GROUND[color]),
});

export const tables = [
  sample(godAnimalData, (): GodAnimalTable => ({
    1: byKey(ARTIFACTS, ({ id }) => id, baseRow),
    2: PAIRS,
    3: byKey(
      COLOURS.flatMap(levelRows),
      ({ color, lev }) => color * 1000 + lev,
      (row) => row,
    ),
    4: Object.fromEntries(COLOURS.flatMap((color) => range(0, HIGHEST_STAR).map((star) => [color * 100 + star, starRow(star)]))),
    5: Object.fromEntries(PLACES.map((role_lv, i) => [i + 1, { role_lv }])),
    6: byKey(
      STAR_SKILLS,
      ({ id, star }) => artifactSkillKey(id, star),
      ({ id, star, desc }) => ({ skill_id: artifactSkillKey(id, star), star, skill_desc: desc }),
    ),
    7: byKey(
      ARTIFACTS,
      ({ id }) => id,
      ({ id }) => ({ filePath: `artifact/${id}` }),
    ),
  })),
];
