/** What searches for artifacts cost, and what they bring. */
import {
  type GodAnimalLottoProbRow,
  type GodAnimalLottoRow,
  searchArtifactData,
} from '../../src/features/artifacts/artifactTables';
import { byKey, item, money } from './awards';
import { ARTIFACTS } from './items/artifacts';
import { ABOVE_ARTIFACT } from './items/fragments';
import { COLOUR } from './items/goods';
import { sample } from './sample';

/** What is searched for, in the order of the window's cards. */
export const SEARCH_TARGETS = [13040030, 13040040, 13040050, 13040060];

const COMPASS = 1000240;
const SOUL = 1000260;
const IRON = 62;
const STONE = 63;
const once = (entry: ReturnType<typeof money>) => ({ 0: entry });

const targetRow = (god_animal_id: number, i: number): GodAnimalLottoRow => ({
  type: i + 1,
  god_animal_id,
  free_times: 3,
  pri_free: 3,
  gold_times: 10,
  pri_gold: 0,
  single_award: once(money('gain', 'knife_stone', 5000)),
  multi_award: once(money('gain', 'knife_stone', 50_000)),
  single_gold_loss: once(money('loss', 'gold', 220)),
  multi_gold_loss: once(money('loss', 'gold', 2000)),
  single_item_loss: once(item('loss', COMPASS, 1)),
  multi_item_loss: once(item('loss', COMPASS, 10)),
});

/** What is won: its id, how much of it, and how often in a hundred. */
type Odds = readonly [id: number, number: number, percent: number];

/** Fragments of the target come so many times as often. */
const AIMED = 4;
const FRAGMENTS: readonly (readonly [number: number, percent: number])[] = [
  [40, 0.05],
  [20, 0.1],
  [10, 0.4],
  [5, 0.8],
];
const kinds = (color: number) => ARTIFACTS.filter((one) => one.color === color).map(({ id }) => id);

/** Whole ones, then their fragments. */
const lesser = (color: number, whole: number, ...fragments: readonly (readonly [number: number, percent: number])[]): Odds[] => [
  ...kinds(color).map((id): Odds => [id, 1, whole]),
  ...fragments.flatMap(([number, percent]) => kinds(color).map((id): Odds => [id + ABOVE_ARTIFACT, number, percent])),
];

const SECTIONS: readonly (readonly [title: string, odds: (target: number) => Odds[]])[] = [
  [
    '上古神器',
    (target) => [
      ...SEARCH_TARGETS.map((id): Odds => [id, 1, 0.05]),
      ...FRAGMENTS.flatMap(([number, percent]) =>
        SEARCH_TARGETS.map((id): Odds => [id + ABOVE_ARTIFACT, number, id === target ? percent * AIMED : percent]),
      ),
    ],
  ],
  ['传说神器', () => lesser(COLOUR.purple, 0.5, [10, 1.5], [3, 4])],
  ['稀有神器', () => lesser(COLOUR.blue, 1.5, [10, 3], [3, 7.5])],
  [
    '材料',
    () => [
      [STONE, 20_000, 8],
      [STONE, 5000, 25],
      [SOUL, 3, 3.35],
      [SOUL, 1, 12],
      [IRON, 200, 6],
    ],
  ],
];

const rowsFor = (target: number, i: number): GodAnimalLottoProbRow[] =>
  SECTIONS.flatMap(([award_title, odds], section) =>
    odds(target).map(([item_id, number, percent]) => ({
      id: 0,
      type: i + 1,
      award_type: section + 1,
      award_title,
      item_id,
      number,
      prob: `${Number(percent.toFixed(2))}%`,
    })),
  ).map((row, place) => ({ ...row, id: (i + 1) * 100 + place + 1 }));

export const tables = [
  sample(searchArtifactData, () => ({
    1: byKey(
      SEARCH_TARGETS.map(targetRow),
      ({ type }) => type,
      (row) => row,
    ),
    4: byKey(
      SEARCH_TARGETS.flatMap(rowsFor),
      ({ id }) => id,
      (row) => row,
    ),
  })),
];
