/** The burning of the fleet: three difficulties of fifteen ships, what they bring, and the chests between them. */
import { expeditionData, type ExpeditionTable } from '../../src/features/expedition/expeditionTables';
import { awards, byKey, item, money, range } from './awards';
import { sample } from './sample';

export const LAST_SHIP = 15;
/** A chest stands behind every so many ships. */
export const SHIPS_FOR_A_CHEST = 3;
/** The power that the player must have, by difficulty. */
const POWERS = [250_000, 1_400_000, 4_000_000];
const DIFFICULTIES = POWERS.map((fc, i) => ({ diff: i + 1, fc }));

/** The guards' power, as a share of the difficulty's: on the first ship and on the last. */
const SHARES = { first: 0.4, last: 0.78 };
export const guardPower = (difficulty: number, ship: number): number =>
  POWERS[difficulty - 1] * (SHARES.first + ((SHARES.last - SHARES.first) * (ship - 1)) / (LAST_SHIP - 1));

const [STAGE_PILL, RECRUIT_TOKEN, FAMOUS_TOKEN, MAP, TICKET] = [1000050, 1000070, 1000080, 1000100, 1000160];
/** What lies in the chests, the first one first. */
const CHESTS = [
  [RECRUIT_TOKEN, 1],
  [TICKET, 2],
  [MAP, 2],
  [RECRUIT_TOKEN, 2],
  [FAMOUS_TOKEN, 1],
];

const all = <Row>(last: number, row: (diff: number, id: number) => Row): Row[] =>
  DIFFICULTIES.flatMap(({ diff }) => range(1, last).map((id) => row(diff, id)));

export const expeditionTable = (): ExpeditionTable => ({
  '2': byKey(
    all(LAST_SHIP, (diff, id) => ({ diff, id })),
    ({ diff, id }) => diff * 100 + id,
    ({ diff, id }) => ({
      diff,
      id,
      key: id,
      c_location: (id + 1) % 2,
      c_lv: Math.floor((id - 1) / 5),
      award: awards(
        money('gain', 'exploit', diff * (30 + 10 * Math.ceil(id / 5))),
        money('gain', 'coin', diff * (8000 + 2000 * id)),
        item('gain', STAGE_PILL, id % 5 ? 0 : 10 * diff),
      ),
    }),
  ),
  '3': byKey(
    all(CHESTS.length, (diff, id) => ({ diff, id })),
    ({ diff, id }) => diff * 100 + id,
    ({ diff, id }) => {
      const [goods, count] = CHESTS[id - 1];
      return {
        diff,
        id: id * SHIPS_FOR_A_CHEST,
        award: awards(money('gain', 'gold', 10 * diff * id), item('gain', goods, count)),
      };
    },
  ),
  '5': byKey(
    DIFFICULTIES,
    ({ diff }) => diff,
    ({ diff, fc }) => ({
      diff,
      fc,
      award: awards(
        money('gain', 'exploit', diff * 750),
        money('gain', 'gold', diff * 150),
        item('gain', STAGE_PILL, diff * 30),
        item('gain', FAMOUS_TOKEN, 1),
        item('gain', RECRUIT_TOKEN, 3),
      ),
    }),
  ),
});

export const tables = [sample(expeditionData, expeditionTable)];
