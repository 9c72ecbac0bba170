/** What players are asked for: each day's tasks, and achievements for ever. */
import { achieveData, type AchieveConfig, dailyTaskData, type DailyTaskConfig } from '../../src/features/tasks/taskTables';
import { EAchieveType } from '../../src/player/goals/EAchieveType';
import { byKey, given, type Goods } from './awards';
import { type DeedKind, EDeed } from './deeds';
import { COLOUR } from './items/goods';
import { sample } from './sample';

const GOLD = 2;
const COIN = 4;
const CONTRIBUTION = 9;
const FRIENDSHIP = 10;
/** Fills the day's chests. */
export const ACTIVITY = 19;

// ---- Tasks of the day

interface DailyTask {
  counts: DeedKind;
  /** The role's level that opens its feature. */
  level: number;
}

const daily = (
  name: string,
  value: number,
  reward: Goods[number],
  activity: number,
  counts: DeedKind,
  level = 1,
): DailyTask & Omit<DailyTaskConfig, 'task_id'> => ({ name, value, award: given([reward, [ACTIVITY, activity]]), counts, level });

const { arenaQueue1, dailyTimes, friendGift, guildBoss, guildFete, login, quicklyFight, traveList2 } = EAchieveType;

export const DAILY_TASKS = [
  daily('日常登录1次', 1, [GOLD, 20], 5, login),
  daily('赠送好友友情点5次', 5, [FRIENDSHIP, 100], 5, friendGift),
  daily('进行3次酒肆招募', 3, [GOLD, 20], 10, EDeed.draws),
  daily('参与3次擂台挑战', 3, [1000110, 2], 15, arenaQueue1, 8),
  daily('快速作战5次', 5, [GOLD, 30], 15, quicklyFight),
  daily('挑战或扫荡过关斩将任意层3次', 3, [1000050, 20], 10, EDeed.floors, 16),
  daily('挑战任意军团副本3次', 3, [CONTRIBUTION, 50], 15, guildBoss, 18),
  daily('进行1次军团祭祀', 1, [1000070, 1], 10, guildFete, 18),
  daily('参加1次守卫荆州', 1, [1000100, 1], 10, EDeed.trials, 25),
  daily('接取3次游历任务', 3, [COIN, 40_000], 10, traveList2, 12),
  daily('参与2次日常副本', 2, [1000100, 1], 10, dailyTimes, 15),
  daily('火烧赤壁胜利3次', 3, [COIN, 30_000], 15, EDeed.expeditionWins, 30),
  daily('军团援助5次', 5, [CONTRIBUTION, 50], 5, EDeed.aids, 18),
].map((task, i) => ({ task_id: i + 1, ...task }));

/** The points that open each of the day's chests, and what is in them. */
export const CHESTS = [
  {
    activity: 25,
    goods: [
      [GOLD, 20],
      [COIN, 10_000],
    ] as Goods,
  },
  {
    activity: 50,
    goods: [
      [GOLD, 30],
      [1000070, 2],
    ] as Goods,
  },
  {
    activity: 75,
    goods: [
      [GOLD, 50],
      [1000100, 1],
    ] as Goods,
  },
  {
    activity: 100,
    goods: [
      [GOLD, 100],
      [COIN, 50_000],
    ] as Goods,
  },
].map(({ activity, goods }, i) => ({ id: i + 1, activity, award: given(goods) }));

// ---- Achievements

/** How one is counted: by deeds, or by the heroes that the player has. */
export type Count = { deed: DeedKind; atLeast?: number } | { heroes: 'stars' | 'levels'; atLeast: number } | { weapons: number };

export interface Achievement extends AchieveConfig {
  count: Count;
}

/** Goals of one kind that follow each other: the first one's id, and each with what it counts and is called. */
interface Series {
  first: number;
  type: EAchieveType;
  goals: { target: number; name: string; count: Count }[];
}

const series = (
  first: number,
  type: EAchieveType,
  targets: number[],
  name: (target: number) => string,
  deed: DeedKind = type,
): Series => ({ first, type, goals: targets.map((target) => ({ target, name: name(target), count: { deed } })) });

/** The player only sees whether something was reached. */
const reached = (
  first: number,
  type: EAchieveType,
  values: number[],
  name: (value: number) => string,
  count: (value: number) => Count,
): Series => ({ first, type, goals: values.map((value) => ({ target: 1, name: name(value), count: count(value) })) });

const steps = (from: number, to: number, by: number) => Array.from({ length: (to - from) / by + 1 }, (_, i) => from + i * by);
const WAN = 10_000;
const inWan = (value: number) => `${value / WAN}万`;
const T = EAchieveType;

const PIECES: [first: number, colour: number, name: string, targets: number[]][] = [
  [901, COLOUR.purple, '紫色', [5, 10, 20, 50, 100, 200, 500]],
  [1001, COLOUR.orange, '橙色', [5, 10, 20, 50, 100, 200, 500]],
  [1101, COLOUR.red, '红色', [5, 10, 20, 50, 100, 200]],
];
const HEROES: [first: number, stars: number, targets: number[]][] = [
  [1201, 4, [1, 3, 5, 10, 15, 20, 30, 50]],
  [1301, 5, [1, 3, 5, 10, 15, 20, 30, 50]],
  [1401, 6, [1, 3, 6, 10, 15, 20]],
  [2301, 9, [1, 3, 6, 10]],
  [2401, 10, [1]],
];
const BAGS: [first: number, colour: number, name: string, targets: number[]][] = [
  [3001, COLOUR.purple, '紫色', [1, 5]],
  [3101, COLOUR.orange, '橙色', [1, 5, 10]],
  [3201, COLOUR.red, '红色', [1, 5, 10, 20]],
];
const DIFFICULTIES = ['普通', '困难', '地狱'];

const SERIES: Series[] = [
  series(101, T.level, steps(10, 120, 5), (level) => `主公达到${level}级`),
  series(
    201,
    T.fightValue,
    [10, 50, 100, 200, 400, 600].map((one) => one * WAN),
    (power) => `总战力达到${inWan(power)}`,
  ),
  series(301, T.haveFriend, [1, 5, 10], (count) => `拥有${count}名好友`),
  series(304, T.friendGift, [10, 50, 100, 200, 500, 1000], (count) => `赠送友情点${count}次`),
  {
    first: 401,
    type: T.heroLevel,
    goals: [30, 60, 100].flatMap((level) =>
      [1, 3, 6].map((target) => ({
        target,
        name: `${target}名武将达到${level}级`,
        count: { heroes: 'levels' as const, atLeast: level },
      })),
    ),
  },
  series(501, T.joinGuild, [1], () => '加入军团'),
  ...DIFFICULTIES.map((name, i) =>
    series(601 + i * 100, T.fireAccess, [6, 9, 12, 15], (stage) => `火烧赤壁${name}通关第${stage}关`, EDeed.expeditionStage + i),
  ),
  ...PIECES.map(([first, colour, name, targets]) =>
    series(first, T.haveEquip, targets, (count) => `获得${count}件${name}装备`, EDeed.equipment + colour),
  ),
  ...HEROES.map(([first, stars, targets]) => ({
    first,
    type: T.haveStarHero,
    goals: targets.map((target) => ({
      target,
      name: `拥有${target}名${stars}星武将`,
      count: { heroes: 'stars' as const, atLeast: stars },
    })),
  })),
  reached(
    1501,
    T.arenaPoint,
    [1500, 2000, 2500, 3000],
    (score) => `擂台积分达到${score}`,
    (atLeast) => ({ deed: T.arenaPoint, atLeast }),
  ),
  series(1601, T.dailyTimes, [20, 50, 100, 200, 500], (count) => `参与日常副本${count}次`),
  series(1701, T.generalCall, [5, 10, 20, 50, 100], (count) => `将军府召唤${count}次`),
  series(1801, T.traveList, [1, 10, 20, 50, 100, 200, 300, 500], (count) => `接取游历任务${count}次`, T.traveList2),
  series(1901, T.traveList, [1, 10, 20, 50, 100, 200, 300], (count) => `接取橙色以上游历${count}次`, T.traveList1),
  series(2001, T.sacrificeHero, [10, 50, 100, 200, 300, 500], (count) => `献祭武将${count}名`),
  series(2101, T.guildBoss, [5, 10, 20, 50, 100, 200], (count) => `挑战军团副本${count}次`),
  series(2201, T.killGuildBoss, [1, 10], (count) => `击败军团副本首领${count}次`),
  // A better place counts more.
  ...[10, 3, 2, 1].map((place, i) =>
    reached(
      2501 + i * 100,
      T.arenaQueue,
      [place],
      () => (place > 1 ? `擂台进入前${place}名` : '擂台夺得第一名'),
      () => ({ deed: T.arenaQueue, atLeast: 1000 - place }),
    ),
  ),
  reached(
    2901,
    T.fullSpecialEquip,
    steps(5, 75, 5),
    (level) => `上阵六名武将的神兵均达到${level}级`,
    (weapons) => ({ weapons }),
  ),
  ...BAGS.map(([first, colour, name, targets]) =>
    series(first, T.haveBags, targets, (count) => `获得${count}个${name}锦囊`, EDeed.silkBags + colour),
  ),
  series(3301, T.trainFloor, steps(100, 600, 100), (floor) => `过关斩将通关${floor}层`),
  series(3401, T.heroFar, steps(100, 500, 100), (stage) => `守卫荆州通关${stage}关`),
];

/** The first is easy, the last one worth a week's work. */
const GOLD_STEPS = [10, 20, 30, 50, 80, 120, 180, 250, 350, 500];
const TOKENS = [1000050, 1000070, 1000100, 1000160];

const rowsOf = ({ first, type, goals }: Series, at: number): Achievement[] =>
  goals.map(({ target, name, count }, i) => ({
    id: first + i,
    type,
    name,
    client_value: target,
    award: given([
      [GOLD, GOLD_STEPS[Math.min(i, GOLD_STEPS.length - 1)]],
      [TOKENS[at % TOKENS.length], 1 + Math.floor(i / 3)],
    ]),
    count,
  }));

/** By series, in their order. */
export const ACHIEVEMENTS: readonly (readonly Achievement[])[] = SERIES.map(rowsOf);

export const tables = [
  sample(achieveData, () => ({
    achieve: byKey(
      ACHIEVEMENTS.flat(),
      ({ id }) => id,
      ({ count: _count, ...row }) => row,
    ),
  })),
  sample(dailyTaskData, () => ({
    daily_task: byKey(
      DAILY_TASKS,
      ({ task_id }) => task_id,
      ({ task_id, name, value, award }) => ({ task_id, name, value, award }),
    ),
    task_preview: byKey(
      CHESTS,
      ({ id }) => id,
      (row) => row,
    ),
  })),
];
