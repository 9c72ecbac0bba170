/** What the two wheels of treasures bring, how often, and what luck fills their chests with. */
import { treasureData, type TreasureTable } from '../../src/features/shops/treasure/treasureTables';
import { byKey, item } from './awards';
import { ITEMS } from './items';
import { sample } from './sample';

export interface Prize {
  base_id: number;
  num: number;
  /** In per cent, of all that the wheel brings. */
  odds: number;
  /** Of each group one thing lies on the wheel. */
  group: number;
}

export interface PrizeBlock {
  kind: number;
  /** The role levels for which it holds. */
  levels: readonly [from: number, to: number];
  prizes: readonly Prize[];
}

/** Of these groups a thing can be won once; the player sees it go. */
export const PRECIOUS: readonly number[] = [0, 1];
export const GROUPS = 8;

const prize = (base_id: number, num: number, odds: number, group: number): Prize => ({ base_id, num, odds, group });

const COIN = 4,
  HERO_EXP = 13;

/** Higher levels win more of what everybody needs. */
const normal = (more: number): Prize[] => [
  prize(100070, 10, 0.3, 0),
  prize(100080, 10, 0.16, 0),
  prize(100090, 10, 0.16, 0),
  prize(100100, 10, 0.16, 0),
  prize(100110, 10, 0.16, 0),
  prize(100020, 10, 0.06, 1),
  prize(1000150, 1, 0.1, 1),
  prize(2000006, 1, 0.1, 1),
  prize(2000022, 1, 0.3, 1),
  prize(COIN, 10_000 * more, 28.5, 2),
  prize(1000050, 5 * more, 9, 3),
  prize(1002030, 4 * more, 5, 3),
  prize(1000070, 1, 3, 4),
  prize(1000080, 1, 0.5, 4),
  prize(1000100, 1, 2.5, 4),
  prize(HERO_EXP, 10_000 * more, 28, 5),
  prize(1000110, 1, 5, 6),
  prize(1000160, 1, 4, 6),
  prize(1000130, 1, 2, 6),
  prize(1003010, more, 6, 7),
  prize(1003020, 1, 3, 7),
  prize(2000001, 1, 1.5, 7),
  prize(2000002, 1, 0.5, 7),
];

const advanced = (more: number): Prize[] => [
  prize(100020, 15, 1, 0),
  prize(100030, 15, 0.6, 0),
  prize(100040, 15, 0.6, 0),
  prize(100050, 15, 0.6, 0),
  prize(100060, 15, 0.6, 0),
  prize(2000005, 1, 0.1, 1),
  prize(2000007, 1, 0.3, 1),
  prize(2000023, 1, 0.6, 1),
  prize(1000150, 2, 1.6, 1),
  prize(1000130, 10, 20, 2),
  prize(COIN, 60_000 * more, 14, 3),
  prize(HERO_EXP, 60_000 * more, 12, 3),
  prize(1000120, 1, 6, 4),
  prize(1000080, 1, 6, 4),
  prize(1000070, 3, 4, 4),
  prize(1003020, more, 5, 5),
  prize(1003030, 1, 3, 5),
  prize(1003040, 1, 0.4, 5),
  prize(2000008, 1, 2, 5),
  prize(1000050, 20 * more, 7, 6),
  prize(1002030, 15 * more, 3, 6),
  prize(1002060, 2, 1.6, 6),
  prize(2000003, 1, 2, 6),
  prize(100070, 15, 4, 7),
  prize(2000022, 1, 2, 7),
  prize(2000020, 1, 0.7, 7),
  prize(2000021, 1, 0.7, 7),
  prize(2000006, 1, 0.6, 7),
];

export const PRIZE_BLOCKS: readonly PrizeBlock[] = [
  { kind: 1, levels: [1, 30], prizes: normal(1) },
  { kind: 1, levels: [31, 55], prizes: normal(3) },
  { kind: 1, levels: [56, 999], prizes: normal(6) },
  { kind: 2, levels: [1, 55], prizes: advanced(1) },
  { kind: 2, levels: [56, 999], prizes: advanced(2) },
];

const LUCK: [kind: number, luck: number, baseId: number, num: number][] = [
  [1, 100, 1000110, 2],
  [1, 300, 1000160, 3],
  [1, 500, 1000080, 1],
  [1, 700, 1000090, 1],
  [1, 1000, 2000006, 1],
  [2, 100, 1000100, 10],
  [2, 300, 1000120, 1],
  [2, 500, 1000120, 2],
  [2, 700, 1000120, 3],
  [2, 1000, 2000007, 1],
];

/** Players call the coins by another name than the catalogue. */
const nameOf = (baseId: number): string => (baseId === COIN ? '铜钱' : ITEMS[baseId].name);

const oddsRows = PRIZE_BLOCKS.flatMap(({ kind, levels, prizes }) =>
  prizes.map(({ base_id, odds }) => ({
    type: kind,
    level_lower: levels[0],
    level_upper: levels[1],
    item_name: nameOf(base_id),
    item_pro: `${odds}%`,
  })),
);

const treasureTable = (): TreasureTable => ({
  '2': byKey(
    LUCK.map((row, i) => ({ id: i + 1, row })),
    ({ id }) => id,
    ({ id, row: [type, luck_value, baseId, num] }) => ({ id, type, luck_value, award: { '0': item('gain', baseId, num) } }),
  ),
  '5': byKey(
    oddsRows.map((row, i) => ({ id: i + 1, ...row })),
    ({ id }) => id,
    (row) => row,
  ),
});

export const tables = [sample(treasureData, treasureTable)];
