/** What the ranks of tournaments bring. */
import type { AwardList } from '../../src/common/tables/playerTables';
import { type ContestTable, kfwarlordsData, warlordsData } from '../../src/features/warlords/warlordsTables';
import { PropsConst } from '../../src/player/items/PropsConst';
import { awards, byKey, item } from './awards';
import { sample } from './sample';

/** The last rank of each band, its prestige and coins, and the title of the best. */
const BANDS: [up: number, prestige: number, coins: number, title?: number][] = [
  [1, 6000, 240_000, 3000005],
  [2, 5000, 200_000, 3000011],
  [3, 4500, 180_000, 3000012],
  [4, 4000, 160_000, 3000013],
  [8, 3600, 140_000],
  [16, 3200, 120_000],
  [32, 3000, 120_000],
  [50, 2600, 100_000],
  [80, 2200, 88_000],
  [100, 2000, 80_000],
  [128, 1800, 72_000],
];

export const warlordsTable = (): ContestTable => ({
  '2': byKey(
    BANDS.map((band, i) => ({ band, id: i + 1 })),
    ({ id }) => id,
    ({ band: [up, prestige, coins, title], id }) => {
      const money = [item('gain', PropsConst.BASE_ID_PRESTIGE, prestige), item('gain', PropsConst.BASE_ID_ICON, coins)];
      return {
        id,
        low: (BANDS[id - 2]?.[0] ?? 0) + 1,
        up,
        award: awards(...money) as AwardList,
        designation_id: title ?? '',
        show_award: awards(...(title ? [item('gain', title, 1)] : []), ...money) as AwardList,
      };
    },
  ),
});

/** Where several servers meet: the last rank of each band, its points and coins, and the title of the best. */
const FAR_BANDS: typeof BANDS = [
  [1, 9000, 540_000, 3000016],
  [2, 7500, 450_000, 3000017],
  [4, 6000, 360_000, 3000018],
  [8, 4800, 288_000],
  [16, 4000, 240_000],
  [32, 3200, 192_000],
];

export const kfwarlordsTable = (): ContestTable => ({
  '2': byKey(
    FAR_BANDS.map((band, i) => ({ band, id: i + 1 })),
    ({ id }) => id,
    ({ band: [up, points, coins, title], id }) => ({
      id,
      low: (FAR_BANDS[id - 2]?.[0] ?? 0) + 1,
      up,
      show_award: awards(
        ...(title ? [item('gain', title, 1)] : []),
        item('gain', PropsConst.BASE_ID_ZL_SCORE, points),
        item('gain', PropsConst.BASE_ID_ICON, coins),
      ) as AwardList,
    }),
  ),
});

export const tables = [sample(warlordsData, warlordsTable), sample(kfwarlordsData, kfwarlordsTable)];
