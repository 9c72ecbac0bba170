/** What a player's first week gives: a package for each day, goals, bargains, and boxes for the points. */
import {
  type SevenDayGoalTable,
  sevenDayGoalData,
  sevenDayLoginData,
  type TargetGiftConfig,
  type TargetTaskConfig,
} from '../../src/features/firstWeek/firstWeekTables';
import { EAchieveType } from '../../src/player/goals/EAchieveType';
import { byKey, given, type Goods, item, range } from './awards';
import { type DeedKind, EDeed } from './deeds';
import { sample } from './sample';

const GOLD = 2;
const COIN = 4;
const HERO_EXP = 13;

// ---- A package for each day

const PACKAGES: Goods[] = [
  [
    [GOLD, 200],
    [1000050, 100],
    [COIN, 20_000],
    [HERO_EXP, 20_000],
  ],
  [
    [405060, 50],
    [1000050, 150],
    [COIN, 30_000],
    [HERO_EXP, 30_000],
  ],
  [
    [305030, 50],
    [1000050, 200],
    [COIN, 50_000],
    [HERO_EXP, 50_000],
  ],
  [
    [2000004, 1],
    [16, 10_000],
    [COIN, 80_000],
    [HERO_EXP, 80_000],
  ],
  [
    [5008010, 1],
    [5008040, 1],
    [COIN, 100_000],
    [HERO_EXP, 100_000],
  ],
  [
    [1000090, 1],
    [1000160, 5],
    [COIN, 120_000],
    [HERO_EXP, 120_000],
  ],
  [
    [1000120, 1],
    [1000050, 300],
    [9030020, 1],
    [9030030, 1],
  ],
];

export const loginTable = () => ({
  '1': byKey(
    range(1, PACKAGES.length),
    (day) => day,
    (day) => ({ day, award: given(PACKAGES[day - 1]) }),
  ),
});

// ---- Goals

/** How a goal counts: deeds since the role began, the highest value ever, or what the player's heroes are. */
export type TargetCount = { deeds: DeedKind } | { highest: DeedKind } | { of: 'weapons' | 'stars' };

export interface Target extends TargetTaskConfig {
  day: number;
  count: TargetCount;
}

/** A tab of six goals: its name, what it counts, their words, targets, and what they pay beside coins or experience. */
interface Tab {
  name: string;
  type: EAchieveType;
  count: TargetCount;
  words: string;
  targets: number[];
  token: number;
}

const T = EAchieveType;
const tab = (name: string, type: EAchieveType, count: TargetCount, words: string, targets: number[], token: number): Tab => ({
  name,
  type,
  count,
  words,
  targets,
  token,
});

const TABS: readonly (readonly [Tab, Tab])[] = [
  [
    tab('征战关卡', T.level1, { highest: T.level1 }, '通关征战关卡第#关', [5, 10, 15, 20, 25, 30], 1000050),
    tab('级级攀升', T.level, { highest: T.level }, '主公达到#级', [10, 15, 20, 25, 30, 35], 1000070),
  ],
  [
    tab('过关斩将', T.trainFloor, { highest: T.trainFloor }, '过关斩将通关#层', [3, 6, 9, 12, 16, 20], 1000050),
    tab('幸运招募', T.haveStarHero1, { deeds: T.haveStarHero1 }, '名将招募#次', [1, 3, 6, 10, 15, 20], 1000080),
  ],
  [
    tab('擂台比武', T.arenaQueue1, { deeds: T.arenaQueue1 }, '擂台挑战#次', [3, 6, 10, 15, 20, 30], 1000110),
    // Few newcomers draw what six new stars take.
    tab('融合生辉', T.synthHero, { deeds: EDeed.fusions }, '武将合成或升星#次', [1, 2, 3, 4, 5, 6], 1000050),
  ],
  [
    tab('游历之路', T.traveList2, { deeds: T.traveList2 }, '接取游历任务#次', [3, 6, 10, 15, 20, 30], 1000160),
    tab('游历任务', T.traveList1, { deeds: T.traveList1 }, '接取橙色以上游历#次', [1, 2, 3, 4, 6, 8], 1000160),
  ],
  [
    tab('百变神兵', T.weapone, { of: 'weapons' }, '上阵武将神兵总等级达到#级', [5, 10, 20, 30, 45, 60], 1000150),
    tab('军团发展', T.guildBoss, { deeds: T.guildBoss }, '挑战军团副本#次', [1, 3, 5, 8, 11, 15], 1000070),
  ],
  [
    tab('守卫荆州', T.heroFar1, { highest: T.heroFar }, '守卫荆州通关#关', [10, 15, 20, 27, 35, 45], 1000050),
    tab('幸运达人', T.treasure, { deeds: T.treasure }, '幸运寻宝#次', [1, 5, 10, 18, 28, 40], 1000100),
  ],
  [
    tab('火烧赤壁', T.fireAccess, { deeds: EDeed.expeditionWins }, '火烧赤壁胜利#次', [3, 6, 10, 15, 20, 30], 1000050),
    tab('武将荣耀', T.haveStarHero2, { of: 'stars' }, '拥有#名五星武将', [1, 2, 3, 4, 6, 8], 1000080),
  ],
];
const RECHARGES = [100, 200, 500, 1000, 2000, 3000, 5000];
const ICONS = [1000050, 1000080, 1000120, 1000150, 1000100, 9040080];
const FIRST_TAB = 101;
const TABS_A_DAY = 3;

const goal = (
  day: number,
  tabId: number,
  type: EAchieveType,
  count: TargetCount,
  name: string,
  client_value: number,
  goods: Goods,
) => ({ day, goal_type: tabId, task_type: type, count, name, client_value, award: given(goods) });

/** Seven days of fourteen goals. */
export const TARGETS: readonly Target[] = TABS.flatMap((tabs, at) => {
  const day = at + 1;
  const first = FIRST_TAB + at * TABS_A_DAY;
  return [
    goal(day, first, T.login, { deeds: T.login }, '登录一次', 1, [
      [GOLD, 50],
      [COIN, 20_000 * day],
    ]),
    goal(day, first, T.totalCharge, { deeds: T.totalCharge }, `开服累充${RECHARGES[at]}元`, RECHARGES[at], [
      [1000080, day],
      [GOLD, 100 * day],
    ]),
    ...tabs.flatMap(({ type, count, words, targets, token }, i) =>
      targets.map((value, step) =>
        goal(day, first + 1 + i, type, count, words.replace('#', String(value)), value, [
          [i ? HERO_EXP : COIN, 20_000 * (step + 1)],
          [token, token === 1000050 ? 10 * (step + 1) : 1 + Math.floor(step / 3)],
        ]),
      ),
    ),
  ];
}).map((row, i) => ({ task_id: i + 1, ...row }));

// ---- Bargains and boxes

const BARGAINS: readonly [full: number, price: number, baseId: number, num: number][] = [
  [50, 0, 1000050, 20],
  [300, 150, 1000050, 300],
  [600, 300, 404030, 30],
  [50, 0, 1000110, 1],
  [600, 300, 100070, 30],
  [4000, 2000, 1000120, 4],
  [50, 0, 1000160, 1],
  [1000, 500, 1000080, 4],
  [5000, 2500, 100020, 50],
  [50, 0, 7, 50],
  [2000, 1000, 16, 20_000],
  [5000, 2500, 1000150, 10],
  [50, 0, 1000100, 1],
  [1000, 500, 1000080, 4],
  [2000, 1000, 1000100, 40],
  [50, 0, COIN, 100_000],
  [3000, 1500, 9040080, 1],
  [5000, 2500, 1000090, 5],
  [50, 0, 1000070, 1],
  [5000, 2500, 100020, 50],
  [6000, 3000, 2000005, 1],
];
const NAMES = ['全民福利礼包', '全民超值小礼包', '全民超值大礼包'];
const inGold = (num: number) => ({ '0': item('loss', GOLD, num) });

export const GIFTS: readonly TargetGiftConfig[] = BARGAINS.map(([full, price, baseId, num], i) => ({
  gift_id: i + 1,
  day: Math.floor(i / NAMES.length) + 1,
  name: NAMES[i % NAMES.length],
  origin_price: inGold(full),
  current_price: inGold(price),
  award: given([[baseId, num]]),
  buy_times: 1,
}));

export const BOXES = (
  [
    [20, 1000160, 5],
    [50, 1000080, 1],
    [70, 1000090, 2],
    [100, GOLD, 3000],
  ] as const
).map(([num, baseId, count], i) => ({ id: i + 1, num, award: given([[baseId, count]]) }));

const goalTable = (): SevenDayGoalTable => ({
  '1': byKey(
    range(1, TABS.length),
    (day) => day,
    (day) => {
      const first = FIRST_TAB + (day - 1) * TABS_A_DAY;
      return {
        day,
        icon_id: ICONS[day - 1] ?? '',
        tab_id: [first, first + 1, first + 2, day].join(','),
        tab_name: ['福利领取', ...TABS[day - 1].map(({ name }) => name), '福利礼包'].join(','),
      };
    },
  ),
  '2': byKey(
    TARGETS,
    ({ task_id }) => task_id,
    ({ day: _day, count: _count, ...row }) => row,
  ),
  '3': byKey(
    GIFTS,
    ({ gift_id }) => gift_id,
    (row) => row,
  ),
  '4': byKey(
    BOXES,
    ({ id }) => id,
    (row) => row,
  ),
});

export const tables = [sample(sevenDayLoginData, loginTable), sample(sevenDayGoalData, goalTable)];
