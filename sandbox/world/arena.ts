/** The arena's rewards: by place each evening and at the end of a season, and chests for challenges. */
import { arenaData, type ArenaTable } from '../../src/features/arena/arenaTables';
import { awards, byKey, item, money } from './awards';
import { sample } from './sample';

type Sum = [gold: number, prestige: number];

/** The first and the last place of each band. */
const BANDS: [low: number, up: number, daily: Sum, season: Sum][] = [
  [1, 1, [200, 500], [600, 5000]],
  [2, 2, [150, 400], [400, 4000]],
  [3, 3, [120, 300], [300, 3000]],
  [4, 5, [100, 250], [260, 2500]],
  [6, 10, [80, 220], [200, 2000]],
  [11, 20, [60, 200], [160, 1500]],
  [21, 50, [50, 180], [140, 1000]],
  [51, 100, [40, 160], [120, 750]],
  [101, 200, [30, 140], [100, 500]],
  [201, 500, [20, 120], [80, 400]],
  [501, 1000, [10, 100], [60, 300]],
  [1001, 9999, [5, 80], [40, 200]],
];

const [TRAVEL_TICKET, FAMOUS_TOKEN, TREASURE_TOKEN, TALENT_TOKEN] = [1000160, 1000080, 1000090, 1000120];
const CHESTS: [challenges: number, baseId: number, count: number][] = [
  [10, TRAVEL_TICKET, 5],
  [20, FAMOUS_TOKEN, 1],
  [35, FAMOUS_TOKEN, 1],
  [50, TREASURE_TOKEN, 1],
  [70, TREASURE_TOKEN, 1],
  [90, TALENT_TOKEN, 1],
  [120, TALENT_TOKEN, 1],
];

const rewards = (column: 2 | 3) =>
  byKey(
    BANDS.map((band, i) => ({ band, key: i + 1 })),
    ({ key }) => key,
    ({ band }) => {
      const [gold, prestige] = band[column];
      return { low: band[0], up: band[1], award: awards(money('gain', 'gold', gold), money('gain', 'prestige', prestige)) || {} };
    },
  );

export const arenaTable = (): ArenaTable => ({
  rankreward: rewards(2),
  seasonreward: rewards(3),
  targetreward: byKey(
    CHESTS,
    ([challenges]) => challenges,
    ([, baseId, count]) => ({ award: awards(item('gain', baseId, count)) || {} }),
  ),
});

export const tables = [sample(arenaData, arenaTable)];
