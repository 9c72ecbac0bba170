import type { RoleField } from '../../common/global/RoleInfo';

/** Qualities of goods and heroes. */
export enum qualityColor {
  color1 = 1,
  color2 = 2,
  color3 = 3,
  color4 = 4,
  color5 = 5,
  color6 = 6,
  color7 = 7,
}

const BASE_IDS = {
  BASE_ID_EXP: 1,
  BASE_ID_GOLD: 2,
  BASE_ID_ICON: 4,
  BASE_ID_HERO_SOUL: 5,
  BASE_ID_PRESTIGE: 6,
  BASE_ID_EXPLOIT: 7,
  BASE_ID_EXPLORE: 8,
  BASE_ID_CONTRIBUTION: 9,
  BASE_ID_ENERGY: 10,
  BASE_ID_VIP_EXP: 12,
  BASE_ID_HERO_EXP: 13,
  BASE_ID_TRAVEL: 14,
  BASE_ID_GUILD_EXP: 15,
  BASE_ID_ARTIFACT_SOUL: 16,
  BASE_ID_STRATEGY: 17,
  BASE_ID_JADE: 18,
  BASE_ID_WARE_SOUL: 20,
  BASE_ID_ZL_SCORE: 21,
  /** Points for silk bags, and those that the lucky beast gives. */
  BASE_ID_SECRET: 55,
  BASE_ID_DEVOTE_SCORE: 56,
  BASE_ID_ANCIENT_ICRON: 62,
  BASE_ID_KNIFE_STONE: 63,
} as const;

interface Currency {
  /** How tables of awards and prices call it. */
  label: string;
  baseId: number;
  name?: string;
  /** Where the role keeps the amount. */
  field?: RoleField;
  icon?: string;
}

export const CURRENCIES: readonly Currency[] = [
  { label: 'exp', baseId: BASE_IDS.BASE_ID_EXP, name: '经验' },
  { label: 'gold', baseId: BASE_IDS.BASE_ID_GOLD, name: '元宝', field: 'gold', icon: 'tubiao_2' },
  { label: 'coin', baseId: BASE_IDS.BASE_ID_ICON, name: '铜币', field: 'coin', icon: 'tubiao_4' },
  { label: 'hero_soul', baseId: BASE_IDS.BASE_ID_HERO_SOUL, name: '将魂', field: 'hero_soul' },
  { label: 'prestige', baseId: BASE_IDS.BASE_ID_PRESTIGE, name: '威望', field: 'prestige' },
  { label: 'exploit', baseId: BASE_IDS.BASE_ID_EXPLOIT, name: '功勋', field: 'exploit' },
  { label: 'explore', baseId: BASE_IDS.BASE_ID_EXPLORE, name: '探宝积分', field: 'explore' },
  { label: 'contribution', baseId: BASE_IDS.BASE_ID_CONTRIBUTION, name: '军团贡献', field: 'contribution' },
  { label: 'energy', baseId: BASE_IDS.BASE_ID_ENERGY, name: '友情点', field: 'energy' },
  { label: 'vip_exp', baseId: BASE_IDS.BASE_ID_VIP_EXP, name: 'VIP经验', field: 'vip_exp' },
  { label: 'hero_exp', baseId: BASE_IDS.BASE_ID_HERO_EXP, name: '武将经验', field: 'hero_exp', icon: 'tubiao_13' },
  { label: 'travel', baseId: BASE_IDS.BASE_ID_TRAVEL, name: '游历', field: 'travel' },
  { label: 'guild_exp', baseId: BASE_IDS.BASE_ID_GUILD_EXP, name: '军团经验' },
  { label: 'artifact_soul', baseId: BASE_IDS.BASE_ID_ARTIFACT_SOUL, name: '兵魂', field: 'artifact_soul' },
  { label: 'strategy', baseId: BASE_IDS.BASE_ID_STRATEGY, name: '谋略', field: 'strategy' },
  { label: 'jade', baseId: BASE_IDS.BASE_ID_JADE, name: '玉符', field: 'jade' },
  { label: 'ware_soul', baseId: BASE_IDS.BASE_ID_WARE_SOUL, field: 'ware_soul' },
  { label: 'ancient_iron', baseId: BASE_IDS.BASE_ID_ANCIENT_ICRON, field: 'attr_assets_ancient_iron' },
  { label: 'knife_stone', baseId: BASE_IDS.BASE_ID_KNIFE_STONE, field: 'knife_stone', icon: 'tubiao_36' },
];

/** What the player is paid in, though it is no currency to the tables of awards. */
const POINTS: Readonly<Record<number, RoleField>> = {
  [BASE_IDS.BASE_ID_ZL_SCORE]: 'attr_assets_zl_score',
  [BASE_IDS.BASE_ID_SECRET]: 'attr_assets_secret',
  [BASE_IDS.BASE_ID_DEVOTE_SCORE]: 'attr_assets_devote_score',
};

/** Where the role keeps how much the player has; nothing for goods, which lie in the bag. */
export const roleFieldOf = (baseId: number): RoleField | undefined =>
  POINTS[baseId] ?? CURRENCIES.find((one) => one.baseId === baseId)?.field;

const styles = (...numbers: number[]): readonly string[] => numbers.map((number) => `newfontStyle${number}`);

/** What all features need to know of goods: groups, qualities and their text styles, currencies, special goods. */
export const PropsConst = {
  ITEM_GROUP_1: 1,
  /** Equipment; the type is the place where it is worn. */
  ITEM_GROUP_3: 3,
  /** Hero fragments. */
  ITEM_GROUP_4: 4,
  /** Silk bags. */
  ITEM_GROUP_5: 5,
  /** Divine weapons. */
  ITEM_GROUP_11: 11,
  /** God animals and their fragments. */
  ITEM_GROUP_13: 13,
  ITEM_GROUP_14: 14,
  /** Seals. */
  ITEM_GROUP_22: 22,
  EQUIP_POS_TYPE_LIST: { 1: '武器', 2: '上衣', 3: '下装', 4: '鞋子' } as Readonly<Record<number, string>>,

  qualityColor,
  COLOR_WHITE: 0,
  COLOR_GREEN: 1,
  COLOR_BLUE: 2,
  COLOR_PUPLE: 3,
  COLOR_ORANGE: 4,
  COLOR_RED: 5,

  // Text styles by quality, 0 to 6. Bright ones are for dark ground, dark ones for paper.
  /** Bright, 20 px. */
  STYLE_COLOR_LIST: styles(23, 28, 27, 26, 25, 24, 183),
  /** Dark, 24 px. */
  STYLE_COLOR_LIST1: styles(23, 34, 33, 32, 31, 30, 184),
  /** Dark, 20 px. */
  STYLE_COLOR_LIST2: styles(23, 45, 44, 43, 42, 41, 185),
  /** Bright, 24 px. */
  STYLE_COLOR_LIST3: styles(23, 61, 60, 59, 58, 57, 186),
  /** Bright, 18 px. */
  STYLE_COLOR_LIST4: styles(23, 76, 75, 74, 73, 72, 187),

  ...BASE_IDS,
  /** Goods whose amount is the role's, not the bag's; the two lists beside it run parallel. */
  moneyTypeBaseIdList: CURRENCIES.map(({ baseId }) => baseId) as readonly number[],
  moneyTypeKeyList: CURRENCIES.map(({ label }) => label) as readonly string[],
  moneyTypeNameList: CURRENCIES.map(({ name }) => name ?? '') as readonly string[],
  TO_ID: Object.fromEntries(CURRENCIES.map(({ label, baseId }) => [label, baseId])) as Readonly<Record<string, number>>,

  BASE_ID_COMMON_MAGICAL: 1000150,
  BASE_ID_REFRESH_GOODS: 1000160,
  BASE_ID_HERO_RECRUIT_ID: 1000180,
  BASE_ID_KIT_RECRUIT_ID: 1000190,
  BASE_ID_GODANIMAL_LOTTO_ID: 1000240,
  BASE_ID_GODANIMAL_NUGGET: 1000270,
  BASE_ID_RAIN_WINE: 1000290,
} as const;
