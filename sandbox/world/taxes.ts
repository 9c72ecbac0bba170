/** What the player's land pays: three tiers, renewed three times a day. */
import { taxData, type TaxTable } from '../../src/features/taxes/taxTables';
import { awards, byKey, money, range, round2 } from './awards';
import { sample } from './sample';

export const REFRESH_HOURS = [0, 9, 19];
/** By tier: levies between two renewals, and the price of one in ingots. */
export const TIERS = [
  { type: 1, times: 1, price: 0 },
  { type: 2, times: 3, price: 20 },
  { type: 3, times: 3, price: 50 },
];

/** Coins of one free levy at level 1; each further tier brings three times as much. */
const FIRST_LEVY = 8000;
const LEVELS_A_ROW = 5;
const HIGHEST_LEVEL = 200;

const coins = (type: number, level: number) => round2(FIRST_LEVY * 3 ** (type - 1) * (1 + level / 12));

const LEVY_ROWS = TIERS.flatMap(({ type }) =>
  range(0, HIGHEST_LEVEL / LEVELS_A_ROW - 1).map((step) => ({ id: type * 1000 + step, type, level: step * LEVELS_A_ROW + 1 })),
);

export const taxTable = (): TaxTable => ({
  '1': byKey(
    TIERS,
    ({ type }) => type,
    ({ type, times, price }) => ({
      type,
      hour: REFRESH_HOURS.join(','),
      add_times: times,
      activity_add: 0,
      loss: awards(money('loss', 'gold', price)),
    }),
  ),
  '2': byKey(
    LEVY_ROWS,
    ({ id }) => id,
    ({ id, type, level }) => ({
      id,
      type,
      level_lower: level,
      level_upper: level + LEVELS_A_ROW - 1,
      award: { '0': money('gain', 'coin', coins(type, level - 1)) },
    }),
  ),
});

export const tables = [sample(taxData, taxTable)];
