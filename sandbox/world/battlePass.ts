/** The battle pass: what its levels give and cost, and the trials that lift it. */
import {
  type WarOrderTable,
  warOrderData,
  type ZhanLingKindConfig,
  type ZhanLingLevConfig,
  type ZhanLingTaskConfig,
} from '../../src/features/tasks/taskTables';
import { EAchieveType } from '../../src/player/goals/EAchieveType';
import { byKey, given, type Goods, range } from './awards';
import { type DeedKind, EDeed } from './deeds';
import { tinted } from './items/goods';
import { PASS_BUBBLES } from './passLooks';
import { PASS_TITLES } from './items/titles';
import { sample } from './sample';

export const KINDS = [1, 2, 3];
export const TOP_LEVEL = 50;
export const LEVEL_EXP = 1000;
const PASS_PRODUCT = 1301;
/** The advanced pass lifts it by so many levels. */
export const LIFT = 15;
const LEVEL_PRICE = 600;
const FIRST_EXP_ITEM = 57;

// ---- Levels

/** What plain levels give in turn, for nothing and to buyers; every fifth one brings buyers something more. */
const FREE: Goods = [
  [1000100, 2],
  [4, 50_000],
  [1000050, 15],
  [13, 60_000],
  [1000070, 1],
  [1000160, 2],
  [2, 50],
  [4, 80_000],
  [1000110, 2],
  [1000090, 1],
];
const ADVANCED: Goods = [
  [1000120, 1],
  [2, 80],
  [1000050, 40],
  [1000070, 3],
  [4, 200_000],
  [1000100, 3],
  [13, 200_000],
  [16, 300],
  [17, 300],
  [100020, 50],
];
const LAST_FREE_LEVEL = 35;
const EVERY = 5;
const TOKEN: Goods[number] = [1000080, 1];
const LAST: Goods[number] = [1000150, 1];

const levelRow = (id: number, lev: number): ZhanLingLevConfig => {
  const at = (lev - 1) % FREE.length;
  const more: Goods = lev === TOP_LEVEL ? [LAST] : lev === 1 || lev % EVERY === 0 ? [TOKEN] : [];
  return {
    id,
    lev,
    exp: LEVEL_EXP,
    all_exp: LEVEL_EXP * lev,
    award: lev <= LAST_FREE_LEVEL ? given([FREE[at]]) : '',
    award2: given([lev === TOP_LEVEL ? ADVANCED[0] : ADVANCED[at], ...more]),
  };
};

// ---- Trials

export interface Trial extends ZhanLingTaskConfig {
  counts: DeedKind;
}

/** Something to do, what it asks for within two evenings, five, and the whole week, and the place where it is done. */
const DEEDS: [title: string, words: string, counts: DeedKind, weekly: number[], link: number][] = [
  ['风雨无阻', '登录游戏#天', EAchieveType.login, [2, 5, 7], 400],
  ['酒逢知己', '赠送友情点#次', EAchieveType.friendGift, [10, 25, 40], 540],
  ['广纳贤才', '酒肆招募#次', EDeed.draws, [8, 20, 35], 260],
  ['兵贵神速', '快速作战#次', EAchieveType.quicklyFight, [4, 10, 16], 200],
  ['过关斩将', '挑战或扫荡过关斩将#次', EDeed.floors, [4, 10, 14], 280],
  ['勤学苦练', '参与日常副本#次', EAchieveType.dailyTimes, [10, 25], 210],
  ['一夫当关', '参加守卫荆州#次', EDeed.trials, [2, 5], 300],
  ['开源节流', '征收#次', EAchieveType.taxesLevy, [4, 10], 270],
  ['踏破铁鞋', '幸运寻宝#次', EAchieveType.treasure, [3, 8], 530],
  ['解甲归田', '献祭武将#名', EAchieveType.sacrificeHero, [5, 15], 520],
  ['货比三家', '集市购买#件商品', EDeed.bargains, [4, 12], 80],
  ['百尺竿头', '武将升星#次', EDeed.rises, [1, 2], 580],
];
const WEEKLY_EXP = [500, 600, 800];
const MONTHLY = { exp: 2000, times: 4 };

const trialRow = (
  id: number,
  task_id: number,
  [title, words, counts, , link]: (typeof DEEDS)[number],
  value: number,
  tier: number,
): Trial => {
  const isMonthly = tier >= WEEKLY_EXP.length;
  return {
    id,
    task_id,
    type: counts,
    value,
    link,
    counts,
    title: `【${isMonthly ? '赛季' : '每周'}】${title}`,
    desc: words.replace('#', String(value)),
    award: isMonthly ? MONTHLY.exp : WEEKLY_EXP[tier],
  };
};

const weeklyOf = (kind: number): Trial[] =>
  WEEKLY_EXP.flatMap((_, tier) =>
    DEEDS.flatMap((deed) => (deed[3][tier] === undefined ? [] : [{ deed, value: deed[3][tier], tier }])),
  ).map(({ deed, value, tier }, i) => trialRow(kind, kind * 1000 + i + 1, deed, value, tier));

/** Of each kind a few more. */
const monthlyOf = (kind: number): Trial[] =>
  DEEDS.slice(0, 7 + kind).map((deed, i) =>
    trialRow(
      kind,
      kind * 1000 + 101 + i,
      deed,
      (deed[3][2] ?? deed[3][1] + Math.ceil(deed[3][1] / 3)) * MONTHLY.times,
      WEEKLY_EXP.length,
    ),
  );

export const WEEKLY: Readonly<Record<number, readonly Trial[]>> = Object.fromEntries(KINDS.map((kind) => [kind, weeklyOf(kind)]));
export const MONTHLY_TRIALS: Readonly<Record<number, readonly Trial[]>> = Object.fromEntries(
  KINDS.map((kind) => [kind, monthlyOf(kind)]),
);

/** Experience for the pass from each daily task. */
const DAILY_EXP = [30, 30, 50, 30, 50, 50, 50, 50, 50, 50, 50, 30, 30];

// ---- Kinds

const RULES = [
  `1、完成日常任务与试炼可获得战令经验，每${LEVEL_EXP}点提升${tinted(1, '一级')}，最高${TOP_LEVEL}级。`,
  `2、购买进阶战令立即提升${tinted(1, `${LIFT}级`)}，并可领取每一级的进阶奖励和每周赠礼。`,
  `3、每个自然月为一期，结束后等级、经验与${tinted(5, '未领取的奖励')}不再保留，请及时领取。`,
].join('\n');

const AT_ONCE: Goods = [
  [2, 1980],
  [1000080, 5],
  [1000120, 2],
  [1000050, 100],
];
const ON_THE_WAY: Goods = [
  [1000150, 1],
  [1000080, 10],
  [1000120, 6],
  [1000100, 15],
  [1000070, 15],
  [100020, 200],
  [16, 1500],
  [17, 1500],
  [1000050, 200],
];
const MORE: Goods = [
  [13, 1_000_000],
  [4, 1_000_000],
];

const kindRow = (id: number): ZhanLingKindConfig => ({
  id,
  lev_price: LEVEL_PRICE,
  charge_id: PASS_PRODUCT,
  max_lev: TOP_LEVEL,
  exp_item_id: FIRST_EXP_ITEM + id - 1,
  week_exp: 1500,
  buy_preview: given(id === 1 ? AT_ONCE : [...AT_ONCE, [PASS_TITLES[id - 2], 1], [PASS_BUBBLES[id - 2], 1]]),
  preview: given(id === 1 ? [...ON_THE_WAY, ...MORE] : ON_THE_WAY),
  explain: RULES,
});

const plain = ({ counts: _counts, ...row }: Trial): ZhanLingTaskConfig => row;

export const warOrderTable = (): WarOrderTable => ({
  '2': byKey(KINDS, (kind) => kind, kindRow),
  '3': byKey(
    KINDS.flatMap((kind) => range(1, TOP_LEVEL).map((lev) => levelRow(kind, lev))),
    ({ id, lev }) => (id - 1) * TOP_LEVEL + lev,
    (row) => row,
  ),
  '4': byKey(Object.values(WEEKLY).flat(), ({ task_id }) => task_id, plain),
  '5': byKey(Object.values(MONTHLY_TRIALS).flat(), ({ task_id }) => task_id, plain),
  '6': byKey(
    KINDS.flatMap((id) => DAILY_EXP.map((award, i) => ({ id, task_id: i + 1, award }))),
    ({ id, task_id }) => id * 100 + task_id,
    (row) => row,
  ),
});

export const tables = [sample(warOrderData, warOrderTable)];
