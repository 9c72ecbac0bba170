/** VIP levels: the tasks that lead to the next one, and what each brings. */
import { vipData, type VipPrivilegeConfig, type VipTable, type VipTaskConfig } from '../../src/features/vip/vipTables';
import { attrs, awards, byKey, money, range } from './awards';
import { sample } from './sample';

const TOP_LEVEL = 13;
/** Tasks of one level stand this far apart: level 0 has 1, 14, 27 and 40. */
const TASKS_PER_ROW = 13;

/** What a task counts, by the achievement kinds that the goals share. */
const KINDS = {
  roleLevel: 1,
  power: 2,
  heroLevel: 5,
  guildDungeon: 15,
  tower: 20,
  stage: 22,
  travel: 23,
  arena: 24,
  recruit: 26,
  compose: 29,
};

const task = (type: number, name: string, target: number, shown = target) => ({ type, name, value: target, client_value: shown });

const STAGES = [3, 20, 45, 75, 110, 150, 195, 240, 290, 340, 395, 450, 510];
const TRAVELS = [1, 5, 10, 20, 35, 55, 80, 110, 145, 180];
const POWERS = [100000, 250000, 500000, 900000, 1500000, 2300000, 3300000, 4600000, 6000000, 7700000];
const FLOORS = [10, 30, 60, 100, 150, 210, 270, 330, 400, 480, 570];

const TASKS = [
  ...STAGES.map((count) => task(KINDS.stage, `通关征战关卡${count}关`, count)),
  ...[5, 15, 25].map((level) => task(KINDS.roleLevel, `主公达到${level}级`, level)),
  ...TRAVELS.map((count) => task(KINDS.travel, `完成橙色以上游历${count}次`, count)),
  task(KINDS.heroLevel, '1个武将达到20级', 20, 1),
  task(KINDS.arena, '擂台挑战3次', 3),
  task(KINDS.guildDungeon, '挑战1次军团副本', 1),
  ...POWERS.map((power) => task(KINDS.power, `总战力达到${power / 10000}万`, power, 1)),
  task(KINDS.recruit, '进行2次名将招募', 2),
  task(KINDS.tower, `过关斩将通关${FLOORS[0]}层`, FLOORS[0]),
  task(KINDS.compose, '合成1个5星武将', 1),
  ...FLOORS.slice(1).map((floor) => task(KINDS.tower, `过关斩将通关${floor}层`, floor)),
];

const taskRow = (id: number): VipTaskConfig => ({
  task_id: id,
  trigger_type: '',
  unlock_role_lv: 1,
  update_type: 1,
  sort: id,
  target: '',
  award: awards(money('gain', 'gold', 20 + Math.floor(((id - 1) % TASKS_PER_ROW) / 3) * 20)) || {},
  ...TASKS[id - 1],
});

/** Levies bring so much more, in hundredths. */
export const levyShare = (level: number): number => Math.max(0, level - 2) * 10;
export const morePlaces = (level: number): number => Math.max(0, level - 4) * 10;
/** Percent of damage between players. */
const duelShare = (level: number): number => Math.max(0, level - 5);

/** What a level brings; a text that first appears at a level is marked as new there. Some are worth a line only then. */
const PRIVILEGES: { from: number; only?: readonly number[]; text: (level: number) => string }[] = [
  {
    from: 1,
    text: (level) => `全体武将攻击+${level}%，生命+${level}%${duelShare(level) ? `，PVP增伤+${duelShare(level)}%` : ''}`,
  },
  // As the button in the fight calls it.
  { from: 1, only: [1, 5], text: (level) => `战斗可加速至x${level < 5 ? 2 : 3}` },
  { from: 1, text: (level) => `集市每日免费刷新+${level}次` },
  { from: 1, text: (level) => `离线征战时长+${level}小时` },
  { from: 2, text: (level) => `日常副本每日可多购买${level - 1}次` },
  { from: 4, text: (level) => `征战经验、铜币收益+${(level - 3) * 5}%` },
  { from: 3, text: (level) => `征收铜币+${levyShare(level)}%` },
  { from: 5, text: (level) => `武将背包+${morePlaces(level)}格` },
];

const privileges: VipPrivilegeConfig[] = range(1, TOP_LEVEL)
  .flatMap((lev) =>
    PRIVILEGES.filter(({ from, only }) => (only ? only.includes(lev) : from <= lev)).map(({ from, only, text }, i) => ({
      lev,
      remark: text(lev),
      type: '',
      value: 0,
      logo: i === 0 || only || from === lev ? 1 : 0,
    })),
  )
  .map((row, i) => ({ key: i + 1, ...row }));

export const vipTable = (): VipTable => ({
  '1': byKey(
    range(0, TOP_LEVEL),
    (lev) => lev,
    (lev) => ({
      lev,
      attr: lev ? attrs({ attackPercent: 100 * lev, lifePercent: 100 * lev, duelUp: 100 * duelShare(lev) }) : '',
      task_num: lev < TOP_LEVEL ? 4 : '',
      task_list:
        lev < TOP_LEVEL
          ? range(0, 3)
              .map((row) => lev + 1 + row * TASKS_PER_ROW)
              .join(',')
          : '',
      desc: '',
    }),
  ),
  '2': byKey(
    privileges,
    ({ key }) => key,
    (row) => row,
  ),
  '3': byKey(range(1, TOP_LEVEL * 4), (id) => id, taskRow),
});

export const tables = [sample(vipData, vipTable)];
