/** The role's own levels: experience, gold for reaching them, and what they open. */
import { tableOf } from '../../src/core/table';
import type { ExpTable } from '../../src/player/main/mainTables';
import { byKey, range, round2 } from './awards';
import { sample } from './sample';

const TOP_LEVEL = 200;
/** Gold for reaching a level, by the last level that gives it. */
const GOLD: [upTo: number, gold: number][] = [
  [1, 0],
  [5, 10],
  [15, 20],
  [25, 30],
  [35, 40],
  [TOP_LEVEL, 50],
];

/** Level, feature, and the line that makes one look forward to it. */
const FEATURES: [level: number, name: string, teaser: string][] = [
  [4, 'VIP特权', '完成任务即可激活，特权人人可得'],
  [5, '铁匠铺', '三件旧装备，打出一件更好的'],
  [8, '擂台', '与各路主公一较高下'],
  [8, '群雄逐鹿', '天下英雄，谁能问鼎'],
  [10, '跨服战场', '走出本服，会战九州豪杰'],
  [12, '游历', '派遣武将寻访四方，满载而归'],
  [12, '太庙', '送别旧将，培养的心血全数归还'],
  [15, '日常副本', '每日试炼，铜币、经验取之不尽'],
  [16, '过关斩将', '层层守将拦路，看谁登得更高'],
  [18, '军团', '结交同道，共建军团'],
  [20, '将军府', '召唤各国名将，置换心仪武将'],
  [25, '守卫荆州', '层层挑战，强者无尽'],
  [30, '火烧赤壁', '借一阵东风，烧尽江上战船'],
  [55, '大汉皇陵', '深入皇陵，探寻失落珍宝'],
  [56, '锦囊', '锦囊妙计，为六星武将添翼'],
  [75, '宝器', '佩戴宝器、战鼓，重铸武将锋芒'],
  [75, '九州秘境', '四国秘境，等你一探究竟'],
  [80, '神器', '搜寻上古神器，临阵助战'],
];

/**
 * The power that a player of this level usually has, by diligent play: what newcomers meet elsewhere is measured by it. His
 * six heroes have four to five stars up to level 50 and ten at 80.
 */
export const usualPower = (level: number): number => Math.round(Math.max(12_400 * level, 39 * level ** 2.5));

/** Each is announced from the one before it on, until its own level opens it. */
function previews(): ExpTable['2'] {
  const before = (level: number) => Math.max(1, ...FEATURES.map(([other]) => other).filter((other) => other < level));
  return byKey(
    [...FEATURES.entries()],
    ([i]) => 1010 + i * 8,
    ([, [level, name, txt]]) => ({ lv_min: before(level), lv_max: level, function: name, fun_icon: '', open_lv: level, txt }),
  );
}

export const expTable = (): ExpTable => ({
  '1': byKey(
    range(1, TOP_LEVEL),
    (level) => level,
    (level) => ({ exp: round2(40 * level ** 1.65), gold: GOLD.find(([upTo]) => level <= upTo)![1] }),
  ),
  '2': previews(),
});

export const tables = [sample(tableOf<ExpTable>('exp_data'), expTable)];
