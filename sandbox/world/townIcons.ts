/** The icons of timed activities in the town. */
import { systemData, type SystemTable } from '../../src/player/main/mainTables';
import { byKey } from './awards';
import { sample } from './sample';

/** Those that are always there come as soon as the level is reached; features show the others for a time. */
type Icon = [id: number, name: string, type: number, sort: number, lev: number, effect: number, isAlways?: true];

const ICONS: Icon[] = [
  [1, 'rechargeGroup', 1, 1, 6, 0, true],
  [2, 'welfareGroup', 1, 2, 7, 0, true],
  [3, 'LimitedTimeActivities', 1, 3, 10, 0, true],
  [4, 'sevenDays', 1, 10, 7, 0],
  [5, 'sevenDayTarget', 1, 9, 10, 0],
  [6, 'premiumFund', 1, 8, 10, 0],
  [7, 'LimitedTimeGift', 1, 13, 5, 0],
  [8, 'luckyRoulette', 2, 1, 10, 0, true],
  [9, 'dailyRecharge', 3, 1, 10, 0],
  [10, 'firstCharge', 4, 1, 6, 1000167],
  [11, 'guildWar', 1, 5, 18, 0],
  [12, 'noobActivities', 1, 11, 21, 0],
  [13, 'wangzhe', 1, 4, 18, 0],
  [14, 'warlords', 1, 6, 8, 0],
  [15, 'autumnGift', 1, 12, 10, 0],
  [16, 'warOrder1', 1, 7, 10, 0],
  [17, 'warOrder2', 1, 7, 10, 0],
  [18, 'warOrder3', 1, 7, 10, 0],
  [19, 'zhongqiuActivity', 1, 12, 10, 0],
  [20, 'propitiousActivity', 1, 12, 10, 0],
  [21, 'propitiousMoney', 2, 2, 10, 0],
  [22, 'singDrinking', 1, 12, 10, 0],
  [23, 'crossWarlords', 1, 6, 10, 0],
  [24, 'jingShop', 1, 12, 10, 0],
];

export const systemTable = (): SystemTable => ({
  system_icon: byKey(
    ICONS,
    ([id]) => id,
    ([id, icon_name, icon_type, sort, lev, effect, isAlways]) => ({
      id,
      icon_name,
      icon_type,
      sort,
      lev,
      effect,
      is_always: isAlways ? 1 : 0,
    }),
  ),
});

export const tables = [sample(systemData, systemTable)];
