import { expect, it } from 'vitest';
import { randomFrom } from '../../../../artwork/kit/random';
import {
  artifactDrawData,
  type DrawTable,
  eastHanData,
  famousCallData,
  type GoodsPrizeRow,
  newHeroCallData,
} from '../../../../src/features/activities/festivals/draws/drawTables';
import { contentOf } from '../../../world/tables';
import { Lottery } from './lottery';

const DRAWS = 100_000;

/** What is promised, as its rules tell it: within how many draws which ids come. */
const reds = (id: number) => Math.floor(id / 10_000) === 905;
const bags = (id: number) => reds(id) || Math.floor(id / 10_000) === 904;
/** A hero of four stars or more. */
const isRare = (id: number) => Math.floor(id / 1000) % 10 > 3;
const lotteries = [
  [
    'a new hero',
    newHeroCallData,
    2801,
    [
      [100, (id: number) => id === 205120],
      [10, isRare],
    ],
  ],
  [
    'famous heroes',
    famousCallData,
    1102,
    [
      [50, (id: number) => [105010, 205020, 305020].includes(id)],
      [10, isRare],
    ],
  ],
  [
    'silk bags',
    eastHanData,
    2001,
    [
      [80, reds],
      [20, bags],
    ],
  ],
  [
    'silk bags of the second edition',
    eastHanData,
    2002,
    [
      [80, reds],
      [20, bags],
    ],
  ],
  ['an artifact', artifactDrawData, 2501, [[100, (id: number) => id === 13040040]]],
] as const;

it.each(lotteries)(
  '%s: nobody waits longer than told, and the odds are those that are published',
  (_, name, activity, promises) => {
    const table = contentOf(name) as DrawTable<GoodsPrizeRow & { hero_id?: number }>;
    const lottery = new Lottery(table, activity);
    const waits = new Map<number, number>();
    const chance = randomFrom(7);
    const since = promises.map(() => 0);
    const longest = promises.map(() => 0);
    const drawn = new Map<string, number>();
    let free = 0;
    for (let i = 0; i < DRAWS; i++) {
      const isPromised = promises.some(([within], n) => since[n] === within - 1);
      const { base_id, num } = lottery.draw(waits, chance);
      promises.forEach(([, isKept], n) => {
        since[n] = isKept(base_id) ? 0 : since[n] + 1;
        longest[n] = Math.max(longest[n], since[n]);
      });
      if (isPromised) continue;
      free++;
      drawn.set(`${base_id} ${num}`, (drawn.get(`${base_id} ${num}`) ?? 0) + 1);
    }
    // The draw after the longest wait brought what was promised.
    expect(longest).toEqual(promises.map(([within]) => within - 1));

    const { unique_id } = Object.values(table['1']).find((row) => row.activity_id === activity)!;
    const published = Object.values(table['5']).filter((row) => row.unique_id === unique_id);
    expect(drawn.size).toBe(published.length);
    for (const { hero_id, item_id, number = 1, prob } of published) {
      const share = parseFloat(prob) / 100;
      const count = drawn.get(`${hero_id ?? item_id} ${number}`) ?? 0;
      // Five standard deviations, and what the last figure of the published odds leaves open.
      const slack = 5 * Math.sqrt(free * share) + free * share * 0.05;
      expect(Math.abs(count - free * share), `${hero_id ?? item_id} at ${prob}`).toBeLessThan(slack);
    }
  },
);
