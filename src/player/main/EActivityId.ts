/** The icons of timed activities, by their rows in the town's icon table. */
export enum EActivityId {
  rechargeGroup = 1,
  welfareGroup = 2,
  LimitedTimeActivities = 3,
  sevenDays = 4,
  sevenDayTarget = 5,
  premiumFund = 6,
  LimitedTimeGift = 7,
  luckyRoulette = 8,
  dailyRecharge = 9,
  firstCharge = 10,
  guideWar = 11,
  noobActivities = 12,
  wangzhe = 13,
  warlords = 14,
  autumnGift = 15,
  zhanling1 = 16,
  zhanling2 = 17,
  zhanling3 = 18,
  zhongqiuActivity = 19,
  propitiousActivity = 20,
  propitiousMoney = 21,
  singDrinking = 22,
  crossWarlords = 23,
  jingShop = 24,
}

/** What the icon table and their pictures call these. */
const OTHER_NAMES: Readonly<Partial<Record<EActivityId, string>>> = {
  [EActivityId.guideWar]: 'guildWar',
  [EActivityId.zhanling1]: 'warOrder1',
  [EActivityId.zhanling2]: 'warOrder2',
  [EActivityId.zhanling3]: 'warOrder3',
};

export const townIconName = (id: EActivityId): string => OTHER_NAMES[id] ?? EActivityId[id];

export const TOWN_ICONS = Object.values(EActivityId)
  .filter((id) => typeof id === 'number')
  .map(townIconName);
