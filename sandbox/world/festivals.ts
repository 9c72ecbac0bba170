/** What festivals ask for, give and sell. */
import { activityIds } from '../../src/features/activities/DesenoActivityConst';
import { activeTaskData } from '../../src/features/activities/festivals/festivalTables';
import { EAchieveType } from '../../src/player/goals/EAchieveType';
import { awards, byKey, type Goods, item } from './awards';
import { type DeedKind, EDeed } from './deeds';
import { sample } from './sample';

const GOLD = 2;
const COIN = 4;
const HERO_EXP = 13;
const SOUL = 16;
const STRATEGY = 17;
const PILL = 1000050;
const RECRUIT = 1000070;
const FAMOUS = 1000080;
const COMPASS = 1000090;
const MAP = 1000100;
const SUMMONS = 1000120;
const WEAPON = 1000150;
/** What the festivals' draws take: for famous heroes, silk bags, the new hero. */
const LETTER = 1000180;
const KIT = 1000190;
const WINE = 1000290;

// ---- Tasks

export interface FestivalTask {
  /** From this day of the festival on. */
  day: number;
  /** As the table calls it, and as the server counts it. */
  type: string;
  counts: DeedKind;
  goal: number;
  title: string;
  desc: string;
  /** The place where it is done, by its key in the table of ways. */
  link: number;
  reward: readonly [baseId: number, num: number];
}

const task = (
  day: number,
  type: string,
  counts: DeedKind,
  goal: number,
  title: string,
  desc: string,
  link: number,
  ...reward: [baseId: number, num: number]
): FestivalTask => ({ day, type, counts, goal, title, desc, link, reward });

const { login, taxesLevy, quicklyFight, traveList2, guildFete, treasure, generalCall } = EAchieveType;

/** Five on the first day, three more every other day; `draw` is what the festival's own draw takes, and `heroes` the way there. */
const tasksWith = (draw: number, heroes: number): readonly FestivalTask[] => [
  task(1, 'login', login, 1, '如期而至', '登录1次', 0, draw, 1),
  task(1, 'fin_coin_dun', EDeed.coinDungeons, 3, '富甲一方', '通关3次铜钱副本', 210, COIN, 200_000),
  task(1, 'fin_exp_dun', EDeed.expDungeons, 3, '日进千里', '通关3次经验副本', 220, HERO_EXP, 200_000),
  task(1, 'tax', taxesLevy, 3, '税赋充盈', '税金征收3次', 270, KIT, 1),
  task(1, 'quick_fight', quicklyFight, 8, '兵贵神速', '快速作战8次', 200, GOLD, 100),
  task(3, 'arena_win', EDeed.arenaWins, 5, '擂台扬威', '擂台获胜5次', 310, draw, 2),
  task(3, 'travel', traveList2, 5, '云游四方', '接取游历5次', 240, PILL, 100),
  task(3, 'new_hero_call', EDeed.festivalHeroes, 5, '广纳贤才', '节日招募武将5次', heroes, KIT, 2),
  task(5, 'tower', EDeed.floors, 10, '过关斩将', '挑战过关斩将10次', 280, KIT, 2),
  task(5, 'treasure', treasure, 20, '时来运转', '幸运寻宝20次', 530, MAP, 5),
  task(5, 'kit_call', EDeed.festivalKits, 5, '囊中取宝', '开启东汉秘宝5次', 0, draw, 2),
  task(7, 'guild_fete', guildFete, 1, '同心祭旗', '军团祭祀1次', 150, draw, 2),
  task(7, 'general_call', generalCall, 3, '求贤若渴', '将军府召唤3次', 250, SUMMONS, 1),
  task(7, 'new_hero_call', EDeed.festivalHeroes, 20, '群贤毕至', '节日招募武将20次', heroes, WEAPON, 3),
];

/** By activity; their numbers in the table run on from the first one. */
const TASKS = [
  { id: activityIds.activity_id1902, first: 8001, tasks: tasksWith(LETTER, 0) },
  { id: activityIds.activity_id1901, first: 9001, tasks: tasksWith(WINE, 710) },
];

export const FESTIVAL_TASKS: ReadonlyMap<number, readonly (FestivalTask & { id: number })[]> = new Map(
  TASKS.map(({ id, first, tasks }) => [id, tasks.map((one, i) => ({ ...one, id: first + i }))]),
);

const activeTaskTable = () => ({
  '1': Object.assign(
    {},
    ...[...FESTIVAL_TASKS].map(([activity, tasks]) =>
      byKey(
        tasks,
        ({ id }) => id,
        (row) => ({
          task_id: row.id,
          level: 1,
          id: activity,
          day_start: row.day,
          day_end: 7,
          type: row.type,
          value: row.goal,
          client_value: row.goal,
          title: row.title,
          desc: row.desc,
          link: row.link,
          award: awards(item('gain', ...row.reward)) || {},
        }),
      ),
    ),
  ),
});

// ---- Days, stars and payments

/** Two cups or letters a day, and ten on the last: a great draw for nothing. */
export const SIGN_IN: readonly number[] = [2, 2, 2, 2, 2, 2, 10];
export const signInToken = (isFirstFestival: boolean): number => (isFirstFestival ? WINE : LETTER);

const forStars = (token: number): readonly { star: number; goods: Goods }[] => [
  {
    star: 6,
    goods: [
      [token, 3],
      [PILL, 200],
    ],
  },
  {
    star: 7,
    goods: [
      [token, 5],
      [PILL, 400],
    ],
  },
  {
    star: 8,
    goods: [
      [token, 8],
      [WEAPON, 2],
    ],
  },
  {
    star: 9,
    goods: [
      [token, 12],
      [WEAPON, 4],
    ],
  },
  {
    star: 10,
    goods: [
      [token, 20],
      [WEAPON, 8],
    ],
  },
];
export const STARS: Readonly<Record<number, readonly { star: number; goods: Goods }[]>> = {
  [activityIds.activity_id1701]: forStars(LETTER),
  [activityIds.activity_id2901]: forStars(WINE),
};

/** Yuan in a festival, and what they bring on top of what was bought. */
export const SUMS: readonly { money: number; goods: Goods }[] = [
  {
    money: 6,
    goods: [
      [WINE, 1],
      [COIN, 100_000],
    ],
  },
  {
    money: 30,
    goods: [
      [WINE, 2],
      [RECRUIT, 5],
    ],
  },
  {
    money: 68,
    goods: [
      [WINE, 3],
      [PILL, 200],
    ],
  },
  {
    money: 128,
    goods: [
      [WINE, 5],
      [SUMMONS, 1],
    ],
  },
  {
    money: 328,
    goods: [
      [WINE, 10],
      [FAMOUS, 5],
    ],
  },
  {
    money: 648,
    goods: [
      [WINE, 15],
      [WEAPON, 5],
    ],
  },
  {
    money: 1000,
    goods: [
      [WINE, 20],
      [COMPASS, 5],
    ],
  },
  {
    money: 2000,
    goods: [
      [WINE, 40],
      [SUMMONS, 10],
    ],
  },
];

/** Days with so many yuan; those of `more` bring something else besides. */
export const LEAST_A_DAY = 68;
const FOR_DAYS: readonly Goods[] = [
  [
    [LETTER, 2],
    [COIN, 300_000],
  ],
  [
    [KIT, 2],
    [PILL, 100],
  ],
  [
    [LETTER, 2],
    [RECRUIT, 5],
  ],
  [
    [KIT, 3],
    [HERO_EXP, 500_000],
  ],
  [
    [LETTER, 3],
    [MAP, 5],
  ],
  [
    [KIT, 3],
    [STRATEGY, 500],
  ],
  [
    [LETTER, 5],
    [SUMMONS, 2],
  ],
];
export const PAYMENT_DAYS: readonly { day: number; goods: Goods }[] = FOR_DAYS.map((goods, i) => ({ day: i + 1, goods }));
export const MILESTONES: readonly { day: number; goods: Goods }[] = [
  { day: 1, goods: [[RECRUIT, 5]] },
  { day: 2, goods: [[PILL, 300]] },
  { day: 3, goods: [[FAMOUS, 3]] },
  { day: 5, goods: [[WEAPON, 5]] },
  { day: 7, goods: [[SUMMONS, 10]] },
];

// ---- What is sold

/** In gold. */
const WORTH: Readonly<Record<number, number>> = {
  [GOLD]: 1,
  [COIN]: 0.0004,
  [HERO_EXP]: 0.001,
  [SOUL]: 0.1,
  [STRATEGY]: 0.5,
  [PILL]: 1,
  [RECRUIT]: 40,
  [FAMOUS]: 250,
  [COMPASS]: 300,
  [MAP]: 60,
  [SUMMONS]: 250,
  [WEAPON]: 150,
  [LETTER]: 220,
  [KIT]: 120,
  [WINE]: 220,
};
const GOLD_PER_YUAN = 10;

export interface FestivalPack {
  charge_id: number;
  name: string;
  price: number;
  limit: number;
  goods: Goods;
}

type Share = readonly [baseId: number, times: number];

/** Each share is worth so many times the gold of the price; all together four times. */
const packed = (
  firstId: number,
  packs: readonly (readonly [name: string, price: number, limit: number, ...shares: Share[]])[],
): FestivalPack[] =>
  packs.map(([name, price, limit, ...shares], i) => ({
    charge_id: firstId + i,
    name,
    price,
    limit,
    goods: shares.map(([baseId, times]) => [baseId, Math.max(Math.round((price * GOLD_PER_YUAN * times) / WORTH[baseId]), 1)]),
  }));

const MARKET = packed(1201, [
  ['群英宴', 198, 2, [GOLD, 1], [SUMMONS, 1.5], [PILL, 0.5], [COIN, 1]],
  ['行军酒', 30, 5, [GOLD, 1], [RECRUIT, 1], [COIN, 2]],
  ['锦囊匣', 68, 3, [GOLD, 1], [KIT, 2], [STRATEGY, 1]],
  ['练兵册', 98, 3, [GOLD, 1], [HERO_EXP, 1.5], [PILL, 1.5]],
  ['铸剑炉', 128, 2, [GOLD, 1], [WEAPON, 2], [SOUL, 1]],
  ['寻宝船', 328, 2, [GOLD, 1], [COMPASS, 2], [MAP, 1]],
  ['天下宴', 648, 1, [GOLD, 1], [FAMOUS, 1.5], [SUMMONS, 1], [WEAPON, 0.5]],
]);

const GIFTS = packed(1401, [
  ['强力晋升·上', 68, 2, [GOLD, 1], [LETTER, 1.3], [PILL, 1], [COIN, 0.7]],
  ['名将养成礼·上', 98, 2, [GOLD, 1], [WINE, 1.3], [HERO_EXP, 1], [RECRUIT, 0.7]],
  ['强力晋升·下', 128, 2, [GOLD, 1], [LETTER, 1.4], [WEAPON, 1], [PILL, 0.6]],
  ['名将养成礼·下', 198, 2, [GOLD, 1], [WINE, 1.4], [SUMMONS, 1], [PILL, 0.6]],
  ['节日厚礼', 328, 2, [GOLD, 1], [SUMMONS, 2], [COIN, 1]],
  ['节日重礼', 648, 2, [GOLD, 1], [SUMMONS, 2], [WEAPON, 1]],
]);

const KINGS = packed(1501, [['王者进阶包', 328, 2, [GOLD, 1], [SUMMONS, 1], [WEAPON, 1], [PILL, 0.5], [STRATEGY, 0.5]]]);

const MERCHANTS = packed(1601, [
  ['行商薄礼', 1, 1, [GOLD, 2], [COIN, 2]],
  ['坐贾好礼', 6, 1, [GOLD, 1], [RECRUIT, 2], [COIN, 1]],
  ['巨贾重礼', 30, 1, [GOLD, 1], [FAMOUS, 0.9], [RECRUIT, 1.1], [COIN, 1]],
]);

/** By the kind of their products. */
export const PRODUCTS: Readonly<Record<number, readonly FestivalPack[]>> = { 12: MARKET, 14: GIFTS, 15: KINGS, 16: MERCHANTS };

/** What each activity has on offer. */
export const OFFERED: Readonly<Record<number, readonly FestivalPack[]>> = {
  [activityIds.activity_id801]: MARKET,
  [activityIds.activity_id802]: MARKET,
  [activityIds.activity_id1001]: [GIFTS[0]],
  [activityIds.activity_id1002]: [GIFTS[1]],
  [activityIds.activity_id1003]: [GIFTS[2]],
  [activityIds.activity_id1004]: [GIFTS[3]],
  [activityIds.activity_id2601]: KINGS,
  [activityIds.activity_id2701]: MERCHANTS,
};

export const tables = [sample(activeTaskData, activeTaskTable)];
