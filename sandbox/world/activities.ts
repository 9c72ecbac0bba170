/** What runs for a time: races, markets, packs, and rewards for levels and payments. */
import {
  accDayChargeData,
  activityAccChargeData,
  activityData,
  activityExchangeData,
  activityGiftSnapUpData,
  activityTaxData,
  opLevAwardData,
} from '../../src/features/activities/activityTables';
import { activityIds } from '../../src/features/activities/DesenoActivityConst';
import { EAchieveType } from '../../src/player/goals/EAchieveType';
import { byKey, given, type Goods, range } from './awards';
import { type DeedKind, EDeed } from './deeds';
import { sample } from './sample';

const { activity_id3, activity_id5, activity_id6, activity_id7, activity_id103, activity_id104, activity_id105, activity_id106 } =
  activityIds;
const { activity_id1301, activity_id1401, activity_id1501, activity_id2401 } = activityIds;

const GOLD = 2;
const COIN = 4;
const HERO_EXP = 13;
const ARTIFACT_SOUL = 16;
const STRATEGY = 17;

// ---- Races

export interface Race {
  id: activityIds;
  name: string;
  counts: DeedKind;
  /** What decides the ranking, where that is something else; and what the strongest of the others reaches. */
  ranks?: DeedKind;
  /** Without it the places are those that a ranking of the same deeds has already. */
  top?: number;
  targets: readonly { times: number; goods: Goods }[];
}

/** Each target gives gold and more of the race's own goods. */
const targets = (times: readonly number[], token: number, each: number) =>
  times.map((one, i) => ({
    times: one,
    goods: [
      [GOLD, 50 + i * 50],
      [token, each * (i + 1)],
      [COIN, 50_000 * (i + 1)],
    ] as Goods,
  }));

export const RACES: readonly Race[] = [
  {
    id: activity_id3,
    name: '税金征收',
    counts: EAchieveType.taxesLevy,
    top: 140,
    targets: targets([1, 5, 10, 20, 35, 50, 75, 100], 1000050, 20),
  },
  {
    id: activity_id1301,
    name: '快速作战',
    counts: EAchieveType.quicklyFight,
    top: 70,
    targets: targets([1, 3, 6, 10, 18, 28, 42, 60], 1000100, 1),
  },
  {
    id: activity_id1401,
    name: '游历天下',
    counts: EAchieveType.traveList2,
    top: 40,
    targets: targets([1, 3, 5, 8, 12, 17, 23, 30], 1000160, 2),
  },
  {
    id: activity_id1501,
    name: '火烧赤壁',
    counts: EDeed.expeditionWins,
    ranks: EDeed.expeditionPoints,
    top: 300,
    targets: targets([3, 9, 15, 25, 40, 55, 70, 90], 1000070, 2),
  },
  { id: activity_id2401, name: '大汉皇陵', counts: EDeed.layers, targets: targets([1, 2, 4, 6, 9, 12, 16, 20], 1000110, 2) },
];

export const raceOf = (id: number): Race | undefined => RACES.find((race) => race.id === id);
const LEVIES = raceOf(activity_id3)!;

/** First and last place, and what they bring: famous tokens, gold, and strategy for the first three. */
const BRACKETS: readonly [from: number, to: number, tokens: number, gold: number, strategy?: number][] = [
  [1, 1, 10, 1000, 4000],
  [2, 2, 8, 800, 3000],
  [3, 3, 7, 500, 2000],
  [4, 10, 6, 300],
  [11, 20, 5, 150],
  [21, 50, 4, 100],
  [51, 100, 3, 100],
  [101, 200, 2, 100],
  [201, 9999, 1, 50],
];
const forPlace = ([, , tokens, gold, strategy]: (typeof BRACKETS)[number]): Goods => [
  [1000090, tokens],
  [GOLD, gold],
  ...(strategy ? [[STRATEGY, strategy] as const] : []),
];

export const rewardOfPlace = (place: number): Goods => forPlace(BRACKETS.find(([from, to]) => from <= place && place <= to)!);

/** The server's races have a round of the tables each, and keys for its brackets. */
export const roundOf = (race: number): number => race * 1000 + 1;
const keyOf = (race: number, bracket: number): number => race * 100 + 11 + bracket;
const ranked = RACES.filter((race) => race !== LEVIES);

// ---- Markets

export const TOKENS: Readonly<Record<number, number>> = {
  [activity_id7]: 53,
  [activity_id103]: 54,
  [activity_id104]: 61,
  [activity_id105]: 53,
  [activity_id106]: 53,
};

type Offer = readonly [baseId: number, num: number, price: number, most: number];

/** The dearest is worth four days of tokens, all together some three weeks of them. */
const COMMON: readonly Offer[] = [
  [1000120, 1, 300, 3],
  [1000240, 1, 120, 5],
  [1000150, 1, 100, 10],
  [1000080, 1, 60, 15],
  [1000090, 1, 40, 10],
  [1000100, 1, 25, 10],
  [1000070, 1, 20, 12],
  [1000160, 2, 15, 10],
  [1000050, 20, 10, 15],
  [COIN, 50_000, 5, 12],
];
/** What three more goods take of the common ones, so that all cost as much. */
const MORE: readonly Offer[] = [
  [1000120, 1, 300, 2],
  [ARTIFACT_SOUL, 1000, 50, 4],
  [STRATEGY, 200, 20, 3],
  [HERO_EXP, 50_000, 4, 10],
];
const larger = (best: number): readonly Offer[] => [[best, 1, 1350, 1], ...MORE, ...COMMON.slice(1)];

const LISTS: readonly { first: number; offers: readonly Offer[] }[] = [
  { first: 100_001, offers: [[9040080, 1, 1350, 1], ...COMMON] },
  { first: 200_001, offers: larger(2000005) },
  { first: 300_001, offers: larger(9040080) },
];
/** They cost few tokens for what they are worth elsewhere. */
const BARGAINS = [1000080, 1000090];
const WARES = LISTS.flatMap(({ first, offers }) =>
  offers.map(([baseId, num, price, purchase_times], i) => ({
    id: first + i,
    price,
    purchase_times,
    value: Number(BARGAINS.includes(baseId)),
    award: given([[baseId, num]]),
  })),
);

const TWO_DAYS = 2 * 86_400;
const market = (activity_id: activityIds, name: string, list: number) => {
  const { first, offers } = LISTS[list];
  return {
    activity_id,
    name,
    delay: TWO_DAYS,
    item_id: TOKENS[activity_id],
    list: offers.map((_, i) => first + i).join(','),
    show_id: offers
      .slice(0, 4)
      .map(([baseId]) => baseId)
      .join(','),
  };
};
const MARKETS = [
  market(activity_id7, '庆典集市', 0),
  market(activity_id103, '木牛集市', 1),
  market(activity_id104, '流马集市', 2),
  market(activity_id105, '贺岁集市', 0),
  market(activity_id106, '上元集市', 0),
];

// ---- Gifts for levels

const LEVELS: readonly [lev: number, num: number, goods: Goods][] = [
  [
    15,
    5000,
    [
      [GOLD, 100],
      [1000070, 3],
      [COIN, 50_000],
      [1000050, 50],
    ],
  ],
  [
    25,
    3000,
    [
      [GOLD, 200],
      [1000080, 1],
      [COIN, 100_000],
      [1000050, 100],
    ],
  ],
  [
    35,
    1500,
    [
      [GOLD, 300],
      [1000080, 2],
      [COIN, 200_000],
      [1000050, 200],
    ],
  ],
  [
    45,
    500,
    [
      [GOLD, 500],
      [1000080, 4],
      [COIN, 400_000],
      [1000150, 1],
    ],
  ],
  [
    50,
    100,
    [
      [GOLD, 800],
      [1000120, 1],
      [COIN, 600_000],
      [1000150, 2],
    ],
  ],
  [
    55,
    10,
    [
      [GOLD, 1200],
      [1000120, 2],
      [COIN, 1_000_000],
      [1000150, 4],
    ],
  ],
];

// ---- Packs

/** The products that packs are paid for as, with their prices in yuan. */
export const PACK_PRODUCTS: readonly (readonly [id: number, price: number])[] = [
  [41, 30],
  [42, 68],
  [43, 98],
  [44, 128],
  [45, 198],
  [46, 30],
  [47, 68],
  [48, 328],
  [49, 448],
  [50, 648],
  [201, 50],
  [202, 198],
];
const priceOf = (product: number) => PACK_PRODUCTS.find(([id]) => id === product)![1];

const SETS: readonly [name: string, goods: (worth: number) => Goods][] = [
  [
    '招募礼包',
    (worth) => [
      [1000080, Math.ceil(worth / 20)],
      [1000070, Math.ceil(worth / 10)],
    ],
  ],
  [
    '进阶礼包',
    (worth) => [
      [1000050, worth * 8],
      [HERO_EXP, worth * 8000],
    ],
  ],
  [
    '寻宝礼包',
    (worth) => [
      [1000090, Math.ceil(worth / 25)],
      [1000100, Math.ceil(worth / 10)],
    ],
  ],
  [
    '神兵礼包',
    (worth) => [
      [1000150, Math.ceil(worth / 25)],
      [ARTIFACT_SOUL, worth * 60],
    ],
  ],
  [
    '锦囊礼包',
    (worth) => [
      [STRATEGY, worth * 15],
      [1000120, Math.ceil(worth / 60)],
    ],
  ],
];
/** By windows: the products in their order, and from which level on the last ones are offered. */
const WINDOWS: readonly { lower: number; upper: number; products: readonly number[]; levels: readonly number[] }[] = [
  { lower: 1, upper: 7, products: [41, 42, 43, 44, 45], levels: [] },
  { lower: 8, upper: 999, products: [46, 47, 201, 43, 44, 45, 202, 48, 49, 50], levels: [56, 75, 80] },
];
const FIRST_PACK = 100_001;
const packs = WINDOWS.flatMap(({ products, levels }) =>
  products.map((gift_id, i) => {
    const price = priceOf(gift_id);
    const [name, goods] = SETS[i % SETS.length];
    return {
      name,
      gift_id,
      gift_type: 1,
      old_price: price * 3,
      price,
      purchase_time: price > 100 ? 2 : 3,
      lev: levels[i - products.length + levels.length] ?? 1,
      award: given([[GOLD, price * 10], ...goods(price), [COIN, price * 10_000]]),
    };
  }),
).map((row, i) => ({ id: FIRST_PACK + i, activity_id: activity_id5 as number, ...row }));

// ---- Payments

const FIRST_TIER = 100_001;
const TIERS: readonly [yuan: number, goods: Goods][] = [
  [
    100,
    [
      [1000080, 3],
      [1000050, 200],
      [COIN, 300_000],
    ],
  ],
  [
    448,
    [
      [1000120, 2],
      [1000080, 8],
      [COIN, 1_000_000],
    ],
  ],
  [
    648,
    [
      [1000150, 6],
      [1000120, 4],
      [COIN, 2_000_000],
    ],
  ],
];
const CHARGE_WEEK = range(1, 7);
const tiers = CHARGE_WEEK.flatMap((day) =>
  TIERS.map(([value, goods], i) => ({
    id: FIRST_TIER + (day - 1) * TIERS.length + i,
    activity_id: activity_id6 as number,
    name: `累计充值${value}元`,
    value,
    // Every day brings a little more of the first thing.
    award: given(goods.map(([baseId, num], at) => [baseId, at ? num : num + day - 1])),
  })),
);

const LADDER: Goods = [
  [1000100, 2],
  [1000080, 1],
  [1000160, 3],
  [1000110, 3],
  [1000150, 1],
];
const STEPS = range(1, 15).map((day) => {
  const [baseId, num] = LADDER[(day - 1) % LADDER.length];
  const round = Math.ceil(day / LADDER.length);
  return {
    id: 100_000 + day,
    cycle_start: 1,
    cycle_end: 9999,
    day,
    award: given([
      [GOLD, day === 15 ? 1500 : 60 + day * 20],
      [baseId, num * round],
      [COIN, 50_000 * day],
    ]),
  };
});

export const activityTables = () => ({
  levels: {
    '1': byKey(
      LEVELS,
      ([lev]) => lev,
      ([lev, num, goods]) => ({ lev, num, award: given(goods) }),
    ),
  },
  levies: {
    '2': byKey(
      LEVIES.targets,
      (target) => 1 + LEVIES.targets.indexOf(target),
      (target) => ({
        id: 1 + LEVIES.targets.indexOf(target),
        activity_id: activity_id3 as number,
        type: EAchieveType.taxesLevy as number,
        name: `税金征收${target.times}次`,
        value: target.times,
        client_value: target.times,
        award: given(target.goods),
      }),
    ),
    '3': byKey(
      BRACKETS,
      (row) => 1 + BRACKETS.indexOf(row),
      (row) => ({ id: 1 + BRACKETS.indexOf(row), lower: row[0], upper: row[1], award: given(forPlace(row)) }),
    ),
  },
  markets: {
    '1': byKey(
      MARKETS,
      ({ activity_id }) => activity_id,
      (row) => row,
    ),
    '2': byKey(
      WARES,
      ({ id }) => id,
      (row) => row,
    ),
  },
  packs: {
    '1': byKey(
      WINDOWS,
      (row) => 1 + WINDOWS.indexOf(row),
      ({ lower, upper, products }) => {
        const first = packs.findIndex(({ gift_id }) => gift_id === products[0]);
        return {
          activity_id: activity_id5 as number,
          name: '礼包抢购',
          delay: 0,
          lower,
          upper,
          gift_id_list: products.map((_, i) => FIRST_PACK + first + i).join(','),
        };
      },
    ),
    '2': byKey(
      packs,
      ({ id }) => id,
      (row) => row,
    ),
  },
  payments: {
    '1': byKey(
      CHARGE_WEEK,
      (day) => day,
      (day) => ({
        activity_id: activity_id6 as number,
        name: '累计充值',
        delay: 0,
        lower: day,
        upper: day,
        task_id_list: TIERS.map((_, i) => FIRST_TIER + (day - 1) * TIERS.length + i).join(','),
      }),
    ),
    '2': byKey(
      tiers,
      ({ id }) => id,
      (row) => row,
    ),
  },
  days: {
    '1': byKey(
      STEPS,
      ({ id }) => id,
      (row) => row,
    ),
  },
  rounds: {
    '2': byKey(
      ranked,
      ({ id }) => roundOf(id),
      ({ id, name }) => ({
        id: roundOf(id),
        activity_id: id as number,
        name,
        rules2: `[${BRACKETS.map(([from, to], i) => `{${from},${to},${keyOf(id, i)}}`).join(',')}]`,
      }),
    ),
    '3': Object.fromEntries(
      ranked.flatMap(({ id }) => BRACKETS.map((row, i) => [keyOf(id, i), { id: keyOf(id, i), award: given(forPlace(row)) }])),
    ),
  },
});

const all = activityTables();

export const tables = [
  sample(opLevAwardData, () => all.levels),
  sample(activityTaxData, () => all.levies),
  sample(activityExchangeData, () => all.markets),
  sample(activityGiftSnapUpData, () => all.packs),
  sample(activityAccChargeData, () => all.payments),
  sample(accDayChargeData, () => all.days),
  sample(activityData, () => all.rounds),
];
