/** The tomb: what its chests hold, how strong its guards are, and what lies under its slabs. */
import { type AdventureTable, adventureData } from '../../src/features/adventure/adventureTables';
import { awards, byKey, item, range } from './awards';
import { sample } from './sample';

const SOULS = 16,
  COIN = 4;

const CHESTS: readonly [kills: number, souls: number, coin: number][] = [
  [5, 1500, 50_000],
  [10, 3000, 80_000],
  [15, 4500, 120_000],
  [20, 6000, 160_000],
  [30, 7500, 200_000],
];

export const adventureTable = (): AdventureTable => ({
  target: byKey(
    CHESTS.map((row, i) => ({ row, key: i + 1 })),
    ({ key }) => key,
    ({ row: [num, souls, coin], key }) => ({
      key,
      num,
      desc: `击杀${num}名守陵卫`,
      award: awards(item('gain', SOULS, souls), item('gain', COIN, coin)) || {},
    }),
  ),
});

/** Each layer's guards are so much stronger than those above them, and what lies there is worth so much more. */
const GROWTH = { strength: 1.08, worth: 1.05 };
/** What a guard of the first layer has of life, attack and both defences. */
const FIRST_GUARD = [60_600, 10_450, 1440, 1500];
/** By the guard's level; the last one is the leader. */
const SHARES = [0.9, 1, 1.1, 1.2, 1.4];

export const LEADER = 5;
export const attributesOfGuard = (layer: number, level: number): number[] =>
  FIRST_GUARD.map((value) => Math.round(value * SHARES[level - 1] * GROWTH.strength ** (layer - 1)));

/** Who has so much power comes to the first layer's end; 0 for who doesn't. */
const FIRST_POWER = 244_000;
export const deepestLayerOf = (power: number): number =>
  Math.max(1, Math.floor(Math.log(power / FIRST_POWER) / Math.log(GROWTH.strength)) + 1);

export const grown = (num: number, layer: number) => Math.round(num * GROWTH.worth ** (layer - 1));
/** Goods that are picked up as soon as the slab has broken. */
export const findsOf = (layer: number) =>
  range(1, 8).map((place) =>
    place % 2 ? { base_id: SOULS, num: grown(120, layer) } : { base_id: COIN, num: grown(2700, layer) },
  );
/** Heaps that a tap gives. */
export const heapsOf = (layer: number) => [
  { base_id: SOULS, num: grown(420, layer) },
  { base_id: COIN, num: grown(10_000, layer) },
];
export const carriedBy = (layer: number, level: number) => ({ base_id: SOULS, num: grown(8 * level, layer) });

export const TOMB_BUFFS = [21101, 21201, 21301, 21401, 21501, 21601];

export const tables = [sample(adventureData, adventureTable)];
