/** What players get for coming every day, and what is sold beside plain gold. */
import { giftType, signType } from '../../src/player/payments/WelfareConst';
import {
  type CreateGiftConfig,
  type FundGradeConfig,
  type GrowGiftConfig,
  growGiftData,
  type GrowUpFundConfig,
  type MonthCardConfig,
  type PrivilegeGiftConfig,
  privilegeData,
  type SignInConfig,
  welfareData,
  type WelfareGiftConfig,
  type WelfareTable,
} from '../../src/player/payments/welfareTables';
import type { AwardEntry, AwardList } from '../../src/common/tables/playerTables';
import { awards, byKey, type Goods, item, money, range } from './awards';
import { FUND_PRICES, GOLD_PER_YUAN, GROWTH_GIFTS } from './charges';
import { sample } from './sample';
import { tinted } from './items/goods';

const EVER = { cycle_start: 1, cycle_end: 9999 };

const entries = (goods: Goods): AwardEntry[] => goods.map(([baseId, num]) => item('gain', baseId, num));
const list = (...all: AwardEntry[]): AwardList => awards(...all) || {};
const inGold = (num: number): AwardEntry => money('gain', 'gold', num);

// ---- Signing in

/** A week of the calendar; later ones give more of it. The fifth day of each row is the best. */
const CALENDAR: Goods = [
  [1000050, 20],
  [4, 50_000],
  [1000160, 2],
  [13, 60_000],
  [2, 50],
  [1000100, 2],
  [1000110, 2],
  [4, 80_000],
  [1000050, 30],
  [1000080, 1],
];
const DAYS = 30;
/** Days in a row, and what their boxes hold. */
const BOXES: readonly [day: number, goods: Goods][] = [
  [
    3,
    [
      [2, 50],
      [1000070, 2],
      [4, 100_000],
    ],
  ],
  [
    7,
    [
      [2, 100],
      [1000080, 1],
      [1000050, 100],
    ],
  ],
];
const BOX_CYCLES = [
  { cycle_start: 1, cycle_end: 2 },
  { cycle_start: 3, cycle_end: 9999 },
];

const signIns: SignInConfig[] = [
  ...range(1, DAYS).map((day) => {
    const round = Math.ceil(day / CALENDAR.length);
    const [baseId, num] = CALENDAR[(day - 1) % CALENDAR.length];
    return { sign_type: signType.day, ...EVER, day, award: list(item('gain', baseId, num > 1 ? num * round : num)) };
  }),
  ...BOX_CYCLES.flatMap((cycles) =>
    BOXES.map(([day, goods]) => ({ sign_type: signType.box, ...cycles, day, award: list(...entries(goods)) })),
  ),
].map((row, i) => ({ id: i + 1, ...row }));

// ---- Time online

/** Seconds after the one before, and the gift. */
const ONLINE: readonly [seconds: number, baseId: number, num: number][] = [
  [60, 2, 50],
  [60, 4, 50_000],
  [60, 13, 50_000],
  [240, 1001010, 1],
  [300, 2, 100],
  [600, 4, 150_000],
  [800, 13, 150_000],
  [1200, 1001020, 1],
  [1800, 2, 200],
  [1800, 4, 300_000],
  [3600, 13, 300_000],
  [3600, 1000080, 5],
];
const online: CreateGiftConfig[] = ONLINE.map(([ol_time, baseId, num], i) => ({
  id: 100_001 + i,
  ol_time,
  award: list(item('gain', baseId, num)),
}));

// ---- Month cards

/** Yuan, and the gold that a card gives at once and each day. */
const card = (month_id: number, price: number, atOnce: number, daily: number): MonthCardConfig => ({
  month_id,
  price,
  purchase_time: 30,
  immediately_award: list(inGold(atOnce)),
  days_award: list(inGold(daily)),
});

const CARDS = [card(103001, 30, 300, 80), card(103002, 98, 980, 150)];

// ---- Gifts for money

type Gift = Omit<WelfareGiftConfig, 'id'>;
const HIGH_LEVEL = 56;

const gift = (
  gift_type: giftType,
  gift_id: number,
  price: number,
  gold: number,
  goods: Goods,
  more: Partial<Gift> = {},
): Gift => ({
  gift_id,
  gift_type,
  ...EVER,
  lev: 1,
  price,
  gold,
  purchase_time: 1,
  award: list(inGold(gold), ...entries(goods)),
  ...more,
});

/** For 1, 6 and 12 yuan; a server's later days bring other goods. */
const DAILY: { cycles: typeof EVER; tiers: Goods[] }[] = [
  {
    cycles: { cycle_start: 1, cycle_end: 14 },
    tiers: [
      [
        [1000100, 4],
        [1000160, 3],
        [13, 100_000],
      ],
      [
        [1000080, 1],
        [1000160, 5],
        [13, 200_000],
      ],
      [
        [1000080, 2],
        [1000100, 6],
        [13, 300_000],
      ],
    ],
  },
  {
    cycles: { cycle_start: 15, cycle_end: 45 },
    tiers: [
      [
        [1000100, 4],
        [1000160, 3],
        [13, 100_000],
      ],
      [
        [1000080, 1],
        [1000160, 5],
        [13, 200_000],
      ],
      [
        [1000240, 2],
        [1000100, 6],
        [13, 300_000],
      ],
    ],
  },
  {
    cycles: { cycle_start: 46, cycle_end: 9999 },
    tiers: [
      [
        [1000100, 4],
        [1000160, 3],
        [1000050, 100],
      ],
      [
        [1000080, 1],
        [1000160, 5],
        [1000050, 200],
      ],
      [
        [1000240, 2],
        [1000100, 6],
        [1000050, 300],
      ],
    ],
  },
];
const DAILY_PRICES = [1, 6, 12];

/** Of weeks and months, by price. */
const PERIODIC: [price: number, goods: Goods][] = [
  [
    30,
    [
      [1000080, 1],
      [1000050, 200],
      [4, 300_000],
    ],
  ],
  [
    68,
    [
      [1000080, 3],
      [1000050, 400],
      [4, 600_000],
    ],
  ],
  [
    98,
    [
      [1000080, 4],
      [1000120, 1],
      [13, 1_000_000],
    ],
  ],
  [
    128,
    [
      [1000080, 5],
      [1000120, 1],
      [1000050, 800],
    ],
  ],
  [
    198,
    [
      [1000150, 4],
      [1000120, 2],
      [1000050, 1200],
    ],
  ],
  [
    328,
    [
      [1000150, 8],
      [1000120, 3],
      [1000080, 8],
    ],
  ],
  [
    648,
    [
      [1000150, 16],
      [1000120, 6],
      [1000080, 15],
    ],
  ],
];
const periodic = (type: giftType, firstId: number, share: number): Gift[] =>
  PERIODIC.map(([price, goods], i) =>
    gift(
      type,
      firstId + i,
      price,
      price * GOLD_PER_YUAN,
      goods.map(([baseId, num]) => [baseId, num * share]),
      { lev: i === PERIODIC.length - 1 ? HIGH_LEVEL : 1 },
    ),
  );

const GROWTH_GOODS: Goods[] = [
  [
    [1000100, 5],
    [1000160, 5],
    [13, 200_000],
  ],
  [
    [1000080, 2],
    [1000050, 200],
    [13, 400_000],
  ],
  [
    [1000080, 4],
    [1000050, 400],
    [4, 800_000],
  ],
  [
    [1000080, 6],
    [1000120, 1],
    [4, 1_200_000],
  ],
  [
    [1000150, 6],
    [1000120, 2],
    [1000050, 1000],
  ],
  [
    [1000150, 9],
    [1000120, 3],
    [1000050, 1500],
  ],
  [
    [1000150, 14],
    [1000120, 5],
    [1000050, 2000],
  ],
];

const gifts: WelfareGiftConfig[] = [
  ...DAILY.flatMap(({ cycles, tiers }) =>
    tiers.map((goods, i) =>
      gift(giftType.day, 11 + i, DAILY_PRICES[i], DAILY_PRICES[i] * 20, goods, { ...cycles, purchase_time: 3 }),
    ),
  ),
  ...periodic(giftType.week, 21, 1),
  ...periodic(giftType.month, 31, 2),
  gift(giftType.growUp, 0, 0, 0, [
    [1000100, 2],
    [4, 200_000],
    [13, 100_000],
  ]),
  ...GROWTH_GIFTS.map((price, i) => gift(giftType.growUp, 91 + i, price, price * GOLD_PER_YUAN, GROWTH_GOODS[i])),
].map((row, i) => ({ id: i + 1, ...row }));

// ---- Growth fund

/** Role levels at which the grades pay. */
const FUND_LEVELS = FUND_PRICES.map((_, grade) =>
  grade ? range(0, 5).map((step) => 65 + (grade - 1) * 20 + step * 5) : range(1, 10).map((step) => step * 10),
);
/** A grade gives so many times the gold that its price buys. */
const FUND_GAIN = 10;

const fund: GrowUpFundConfig[] = FUND_LEVELS.flatMap((levels, type) => {
  const price = FUND_PRICES[type];
  const text = price * GOLD_PER_YUAN * FUND_GAIN;
  const shares = (levels.length * (levels.length + 1)) / 2;
  const all = levels.map((_, i) => Math.floor((text * (i + 1)) / shares / 10) * 10);
  all[all.length - 1] += text - all.reduce((sum, num) => sum + num, 0);
  return levels.map((level, i) => ({ id: type * 100 + i + 1, level, type, price, award: list(inGold(all[i])), text }));
});

const grades: FundGradeConfig[] = FUND_PRICES.map((_, type) => ({
  id: 51 + type,
  type,
  fund_id: fund
    .filter((row) => row.type === type)
    .map(({ id }) => id)
    .join(','),
}));

export const welfareTable = (): WelfareTable => ({
  '1': byKey(
    signIns,
    ({ id }) => id,
    (row) => row,
  ),
  '2': byKey(
    CARDS,
    ({ month_id }) => month_id,
    (row) => row,
  ),
  '3': byKey(
    gifts,
    ({ id }) => id,
    (row) => row,
  ),
  '4': byKey(
    online,
    ({ id }) => id,
    (row) => row,
  ),
  '5': byKey(
    fund,
    ({ id }) => id,
    (row) => row,
  ),
  '6': byKey(
    grades,
    ({ id }) => id,
    (row) => row,
  ),
});

// ---- Growth gifts for gold

const GROWTH: [price: number, show: number, original: number, present: number][] = [
  [0, 0, 238, 0],
  [6, 0, 888, 238],
  [30, 0, 2888, 688],
  [100, 0, 4288, 988],
  [200, 0, 8888, 1888],
  [500, 0, 10_888, 2288],
  [1000, 0, 18_888, 3888],
  [1500, 0, 20_888, 4188],
  [2000, 1000, 23_888, 4688],
  [3000, 1500, 26_888, 4888],
  [5000, 2000, 38_888, 6888],
  [10_000, 3000, 48_888, 8888],
  [15_000, 5000, 88_888, 15_888],
  [30_000, 10_000, 98_888, 16_888],
];

/** Each is worth more than the one before, and than its price. */
const growthGoods = (step: number, price: number): Goods => [
  step < 4 ? [1000080, step + 1] : [1000150, Math.ceil(price / 300)],
  step < 3 ? [1000100, 3 + step * 2] : [1000120, Math.ceil(step / 3)],
  [1000050, 100 * (step + 1)],
  step % 2 ? [4, 200_000 * (step + 1)] : [13, 200_000 * (step + 1)],
];

const growthGifts: GrowGiftConfig[] = GROWTH.map(([price, show_price, original_price, present_price], i) => ({
  id: 100_001 + i,
  gift_id: i ? 1_000_000 - i : 999_800,
  price,
  show_price,
  original_price,
  present_price,
  purchase_time: 1,
  award: list(...entries(growthGoods(i, present_price))),
}));

// ---- Privileges

const red = (text: string | number) => tinted(5, text);

const PRIVILEGES: PrivilegeGiftConfig[] = [
  {
    id: 71,
    name: '招贤令礼包',
    desc: `7日内每日通过邮件获得${red('招贤令×1')}`,
    loss: '',
    limit: 1,
    lev: 1,
    day: 7,
    sort: 1,
    box_num: 1,
    color: 3,
    award: list(
      ...entries([
        [2, 300],
        [1000120, 1],
      ]),
    ),
    desc_item: '',
  },
  {
    id: 72,
    name: '快速战斗礼包',
    desc: `每日免费快速作战${red(3)}次，可再购买${red(8)}次`,
    loss: '',
    limit: 2,
    lev: 1,
    day: 30,
    sort: 2,
    box_num: 2,
    color: 3,
    award: list(
      ...entries([
        [2, 680],
        [1000080, 1],
      ]),
    ),
    desc_item: 50,
  },
  {
    id: 73,
    name: '九州秘境礼包',
    desc: `九州秘境每日可多挑战${red(1)}次`,
    loss: '',
    limit: 2,
    lev: 75,
    day: 30,
    sort: 3,
    box_num: 5,
    color: 3,
    award: list(
      ...entries([
        [2, 300],
        [1000050, 300],
      ]),
    ),
    desc_item: 60,
  },
  {
    id: 74,
    name: '搜寻神器礼包',
    desc: `元宝搜寻神器享${red('8折')}`,
    loss: '',
    limit: 3,
    lev: 80,
    day: 15,
    sort: 4,
    box_num: 6,
    color: 3,
    award: list(
      ...entries([
        [2, 680],
        [1000240, 5],
      ]),
    ),
    desc_item: 64,
  },
  {
    id: 101,
    name: '游历高级礼包',
    desc: `每日首次用刷新券或元宝刷新游历，必出${tinted(3, '紫色')}任务`,
    loss: list(money('loss', 'gold', 980)),
    limit: 0,
    lev: 1,
    day: 0,
    sort: 5,
    box_num: 3,
    color: 4,
    award: list(
      ...entries([
        [1000160, 20],
        [14, 500],
      ]),
    ),
    desc_item: 51,
  },
  {
    id: 102,
    name: '游历豪华礼包',
    desc: `每日第三次用刷新券或元宝刷新游历，必出${tinted(4, '橙色')}任务`,
    loss: list(money('loss', 'gold', 1980)),
    limit: 0,
    lev: 1,
    day: 0,
    sort: 6,
    box_num: 4,
    color: 5,
    award: list(
      ...entries([
        [1000160, 50],
        [14, 1000],
      ]),
    ),
    desc_item: 52,
  },
];

export const privilegeTable = () => ({
  '1': byKey(
    PRIVILEGES,
    ({ id }) => id,
    (row) => row,
  ),
});

export const tables = [
  sample(welfareData, welfareTable),
  sample(growGiftData, () => ({
    '1': byKey(
      growthGifts,
      ({ id }) => id,
      (row) => row,
    ),
  })),
  sample(privilegeData, privilegeTable),
];
