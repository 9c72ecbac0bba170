/** Offers that a success brings, funds of thirty days, and a newcomer's three tasks. */
import { chargeFundData, type FundDayConfig } from '../../src/features/activities/funds/OverFlowFundsConst';
import { newData } from '../../src/features/activities/newcomer/NewbieActivityConst';
import { EAchieveType } from '../../src/player/goals/EAchieveType';
import { chargeTimeLimitGiftData, giftType, type LimitedGiftConfig } from '../../src/player/payments/limitedTimeGiftConst';
import { byKey, given, type Goods, range } from './awards';
import { sample } from './sample';

const GOLD = 2;
const COIN = 4;
const HERO_EXP = 13;
const ARTIFACT_SOUL = 16;

// ---- Packs for new stars and levels

const NUMBERS = '一二三四五六七八九十';
const STARS: readonly [star: number, price: number][] = [
  [5, 30],
  [6, 68],
  [7, 128],
  [8, 328],
  [9, 328],
  [10, 448],
];
const LEVELS: readonly [level: number, price: number][] = [
  [18, 18],
  [48, 68],
  [68, 128],
  [78, 128],
  [88, 328],
  [98, 328],
  [108, 328],
  [118, 448],
  [128, 448],
  [138, 648],
  [150, 648],
];

/** Several times the gold of the price, for raising heroes. */
const forStars = (price: number): Goods => [
  [GOLD, price * 15],
  [1000050, price * 12],
  [1000080, Math.ceil(price / 15)],
  [HERO_EXP, price * 10_000],
];
/** A little of everything. */
const forLevel = (price: number): Goods => [
  [GOLD, price * 12],
  [COIN, price * 20_000],
  [HERO_EXP, price * 8000],
  [1000050, price * 6],
  [1000080, Math.ceil(price / 25)],
  [1000100, Math.ceil(price / 10)],
  [1000160, Math.ceil(price / 12)],
  [ARTIFACT_SOUL, price * 40],
];
const HOUR = 3600;

export const GROWTH_OFFERS: readonly LimitedGiftConfig[] = [
  ...STARS.map(([active, price], i) => ({
    type: giftType.star,
    charge_id: 1001 + i,
    name: `${NUMBERS[active - 1]}星养成礼`,
    price,
    active,
    time: (i ? 4 : 2) * HOUR,
    award: given(forStars(price)),
  })),
  ...LEVELS.map(([active, price], i) => ({
    type: giftType.level,
    charge_id: 1101 + i,
    name: `${active}级礼包`,
    price,
    active,
    time: 2 * HOUR,
    award: given(forLevel(price)),
  })),
].map((row, i) => ({ gift_id: i + 1, ...row, purchase: 1 }));

// ---- Funds

export const FUNDS = [
  { fund_id: 81, price: 128 },
  { fund_id: 82, price: 328 },
];
export const FUND_DAYS = 30;
export const FUND_CARD = 103_002;
/** In turn, for the smaller fund; every seventh day brings the last one. */
const KINDS: Goods = [
  [GOLD, 200],
  [1000050, 60],
  [COIN, 200_000],
  [1000100, 2],
  [HERO_EXP, 200_000],
  [1000160, 3],
  [1000080, 3],
];
const SHOWN_ON = [2, 3, 7, 14, 21, 28, 29];

const goodsOf = (fund: number, day: number) => {
  const [baseId, num] = KINDS[(day - 1) % KINDS.length];
  return [baseId, num * (fund ? 3 : 1)] as const;
};

/** What all days together bring of a kind. */
const sumOf = (fund: number, kind: number) => {
  const days = range(1, FUND_DAYS)
    .map((day) => goodsOf(fund, day))
    .filter(([baseId]) => baseId === KINDS[kind][0]);
  return [KINDS[kind][0], days.reduce((sum, [, num]) => sum + num, 0)] as const;
};

export const FUND_ROWS: readonly FundDayConfig[] = FUNDS.flatMap(({ fund_id }, fund) =>
  range(1, FUND_DAYS).map((day) => {
    const kind = SHOWN_ON.indexOf(day);
    return {
      id: fund * FUND_DAYS + day,
      fund_id,
      day,
      award: given([goodsOf(fund, day)]),
      preview_award: kind < 0 ? ('' as const) : given([sumOf(fund, kind)]),
    };
  }),
);

// ---- A newcomer's tasks

export const NEWCOMER = { id: 1, time: 259_200, task_number: 3, task_list: '101,102,103', extra_award: given([[405020, 50]]) };
export const NEWCOMER_TASKS = (
  [
    [101, EAchieveType.level1, '征战[0]/75关', 75, 100020],
    [102, EAchieveType.login, '次日登录', 2, 405060],
    [103, EAchieveType.activeMonthCard, '激活至尊月卡', 1, 405100],
  ] as const
).map(([id, type, name, value, baseId]) => ({ id, type, name, value, front_ward: given([[baseId, 50]]) }));

export const tables = [
  sample(chargeTimeLimitGiftData, () => ({
    '1': byKey(
      GROWTH_OFFERS,
      ({ gift_id }) => gift_id,
      (row) => row,
    ),
  })),
  sample(chargeFundData, () => ({
    '1': byKey(
      FUNDS,
      ({ fund_id }) => fund_id,
      ({ fund_id, price }) => ({ fund_id, month_id: FUND_CARD, price, value: price * 200, day: FUND_DAYS, mail_id: 0, desc: '' }),
    ),
    '2': byKey(
      FUND_ROWS,
      ({ id }) => id,
      (row) => row,
    ),
  })),
  sample(newData, () => ({
    '1': { 1: NEWCOMER },
    '2': byKey(
      NEWCOMER_TASKS,
      ({ id }) => id,
      (row) => row,
    ),
  })),
];
