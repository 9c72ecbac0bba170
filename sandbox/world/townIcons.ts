/** The icons of timed activities in the town. */
import { EActivityId, townIconName } from '../../src/player/main/EActivityId';
import { systemData, type SystemTable } from '../../src/player/main/mainTables';
import { byKey } from './awards';
import { sample } from './sample';

/** Those that are always there come as soon as the level is reached; features show the others for a time. */
type Icon = [type: number, sort: number, lev: number, effect: number, isAlways?: true];

const ICONS: Record<EActivityId, Icon> = {
  [EActivityId.rechargeGroup]: [1, 1, 6, 0, true],
  [EActivityId.welfareGroup]: [1, 2, 7, 0, true],
  [EActivityId.LimitedTimeActivities]: [1, 3, 10, 0, true],
  [EActivityId.sevenDays]: [1, 10, 7, 0],
  [EActivityId.sevenDayTarget]: [1, 9, 10, 0],
  [EActivityId.premiumFund]: [1, 8, 10, 0],
  [EActivityId.LimitedTimeGift]: [1, 13, 5, 0],
  [EActivityId.luckyRoulette]: [2, 1, 10, 0, true],
  [EActivityId.dailyRecharge]: [3, 1, 10, 0],
  [EActivityId.firstCharge]: [4, 1, 6, 1000167],
  [EActivityId.guideWar]: [1, 5, 18, 0],
  [EActivityId.noobActivities]: [1, 11, 21, 0],
  [EActivityId.wangzhe]: [1, 4, 18, 0],
  [EActivityId.warlords]: [1, 6, 8, 0],
  [EActivityId.autumnGift]: [1, 12, 10, 0],
  [EActivityId.zhanling1]: [1, 7, 10, 0],
  [EActivityId.zhanling2]: [1, 7, 10, 0],
  [EActivityId.zhanling3]: [1, 7, 10, 0],
  [EActivityId.zhongqiuActivity]: [1, 12, 10, 0],
  [EActivityId.propitiousActivity]: [1, 12, 10, 0],
  [EActivityId.propitiousMoney]: [2, 2, 10, 0],
  [EActivityId.singDrinking]: [1, 12, 10, 0],
  [EActivityId.crossWarlords]: [1, 6, 10, 0],
  [EActivityId.jingShop]: [1, 12, 10, 0],
};

export const systemTable = (): SystemTable => ({
  system_icon: byKey(
    Object.entries(ICONS),
    ([id]) => id,
    ([key, [icon_type, sort, lev, effect, isAlways]]) => {
      const id = Number(key);
      return { id, icon_name: townIconName(id), icon_type, sort, lev, effect, is_always: isAlways ? 1 : 0 };
    },
  ),
});

export const tables = [sample(systemData, systemTable)];
