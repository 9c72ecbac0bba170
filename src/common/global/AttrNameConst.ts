import type { RoleField } from './RoleInfo';
import type { AttrMap, OrEmpty } from '../tables/playerTables';

/** One attribute of a list. */
export interface AttrEntry {
  key: number;
  value: number;
  /** Place among the four base attributes, -1 for all others. */
  index?: number;
}

/** Keys by which the server names the fields of the player's role. */
const ROLE = {
  Player_Exp: [-1, 'exp'],
  Player_Coin: [-2, 'coin'],
  Player_Gold: [-3, 'gold'],
  Player_Level: [-10, 'lev'],
  Player_Max_Exp: [-11, 'exp_max'],
  Player_Fc: [-21, 'fc'],
  Player_Hero_Energy: [-26, 'energy'],
  Player_VipLv: [-32, 'vip_lev'],
  Player_GuildId: [-36, 'guild_id'],
  Player_GuildName: [-37, 'guild_name'],
  Player_GuildPos: [-38, 'guild_job'],
  Player_Hero_Soul: [-45, 'hero_soul'],
  Player_Prestige: [-46, 'prestige'],
  Player_Exploit: [-47, 'exploit'],
  Player_Explore: [-48, 'explore'],
  Player_Contribution: [-49, 'contribution'],
  Player_Hero_Exp: [-50, 'hero_exp'],
  Player_Travel: [-51, 'travel'],
  Player_Artifact_Soul: [-53, 'artifact_soul'],
  Player_Strategy: [-54, 'strategy'],
  Player_jade: [-55, 'jade'],
  Player_active: [-56, 'active'],
  recruid_point: [-57, 'call_score'],
  recruid_point_max: [-58, 'call_score_max'],
  PLAYER_MONEY: [-59, 'money'],
  EveryDay_CHARGE: [-61, 'every_day_charge'],
  PLAYER_NAME: [-66, 'name'],
  PLAYER_RENAME_CNT: [-69, 'rename_cnt'],
  PLAYER_PROVINCE: [-70, 'attr_role_province'],
  PLAYER_CITY: [-71, 'attr_role_city'],
  PLAYER_SECRET: [-74, 'attr_assets_secret'],
  PLAYER_DEVOTE_SCORE: [-75, 'attr_assets_devote_score'],
  PLAYER_WARE_SOUL: [-76, 'ware_soul'],
  PLAYER_KNIFE_STONE: [-77, 'knife_stone'],
  PLAYER_WARLORDS_SCORE: [-79, 'attr_assets_zl_score'],
  PLAYER_ANCIENT_IRON: [-80, 'attr_assets_ancient_iron'],
  PLAYER_VIP_EXP: [-109, 'vip_exp'],
} as const satisfies Record<string, readonly [key: number, field: RoleField]>;

/** Attributes of heroes and of what they wear. */
const COMBAT = {
  Player_hp_max: [11, '生命'],
  Player_dmg: [13, '攻击'],
  Player_critdmg: [18, '暴伤加成'],
  Player_dmg_enhance: [22, '伤害加成'],
  Player_dmg_reduce: [23, '伤害减免'],
  Player_phy_def_per: [27, '物防加成'],
  Player_spell_def_per: [28, '法防加成'],
  Player_phy_def: [29, '物防'],
  Player_spell_def: [30, '法防'],
  Player_hp_max_per: [51, '生命加成'],
  Player_dmg_per: [53, '攻击加成'],
  Player_defence_per: [54, ''],
  Player_critdmg_reduce: [70, '暴伤减免'],
  Player_crit_pro_per: [77, '暴击几率'],
  Player_again_crit_per: [78, '抗暴几率'],
  Player_evasion_pro_per: [79, '闪避几率'],
  Player_hit_pro_per: [80, '会心几率'],
  Player_block_pro_per: [81, '格挡几率'],
  Player_hitrate_pro_per: [82, '命中几率'],
  Player_cure_pro_per: [84, '治疗几率'],
  Player_dosis_curativa_per: [85, '被治疗量'],
  Player_pvp_dmg_enhance: [86, 'PVP增伤'],
  Player_pvp_dmg_reduce: [87, 'PVP减伤'],
} as const satisfies Record<string, readonly [id: number, name: string]>;

/** The guild's skill levels, listed among a hero's attributes; in the order of the heroes' careers. */
const GUILD = {
  Player_guild_shuchu_lev: [1000001, '军团技能等级-输出'],
  Player_guild_kongzhi_lev: [1000002, '军团技能等级-控制'],
  Player_guild_roudun_lev: [1000003, '军团技能等级-肉盾'],
  Player_guild_fuzhu_lev: [1000004, '军团技能等级-辅助'],
} as const satisfies Record<string, readonly [id: number, name: string]>;

type Keys<T extends Record<string, readonly [number, string]>> = { readonly [Name in keyof T]: T[Name][0] };
const keysOf = <T extends Record<string, readonly [number, string]>>(table: T) =>
  Object.fromEntries(Object.entries(table).map(([name, [key]]) => [name, key])) as Keys<T>;

const id = { ...keysOf(COMBAT), ...keysOf(GUILD) };
const names: ReadonlyMap<number, string> = new Map<number, string>(Object.values(COMBAT));

const ATTR_POS_INDEX: readonly number[] = [id.Player_dmg, id.Player_hp_max, id.Player_phy_def, id.Player_spell_def];
const BASE_ATTR_LIST: readonly number[] = [
  id.Player_dmg,
  id.Player_dmg_per,
  id.Player_hp_max,
  id.Player_hp_max_per,
  id.Player_phy_def,
  id.Player_phy_def_per,
  id.Player_spell_def,
  id.Player_spell_def_per,
];
const SPECIAL_ATTR_LIST: readonly number[] = [
  id.Player_crit_pro_per,
  id.Player_again_crit_per,
  id.Player_critdmg,
  id.Player_critdmg_reduce,
  id.Player_hitrate_pro_per,
  id.Player_evasion_pro_per,
  id.Player_dmg_enhance,
  id.Player_dmg_reduce,
  id.Player_cure_pro_per,
  id.Player_dosis_curativa_per,
  id.Player_pvp_dmg_enhance,
  id.Player_pvp_dmg_reduce,
];
const THOUSAND_ATTR_LIST: readonly number[] = [
  ...SPECIAL_ATTR_LIST,
  id.Player_dmg_per,
  id.Player_hp_max_per,
  id.Player_phy_def_per,
  id.Player_spell_def_per,
  id.Player_defence_per,
];

const ICONS: Readonly<Record<number, string>> = {
  [id.Player_hp_max]: 'sys_attr_icon_11',
  [id.Player_hp_max_per]: 'sys_attr_icon_11',
  [id.Player_dmg]: 'sys_attr_icon_13',
  [id.Player_dmg_per]: 'sys_attr_icon_13',
  [id.Player_phy_def]: 'sys_attr_icon_29',
  [id.Player_spell_def]: 'sys_attr_icon_30',
};

/** The vocabulary of attributes: what the server calls the fields of a role, and what heroes fight with. */
export const AttrNameConst = {
  ...keysOf(ROLE),
  ...id,
  /** The role's field by its key. */
  roleConst: Object.fromEntries(Object.values(ROLE)) as Readonly<Record<number, RoleField>>,

  ATTR_POS_INDEX,
  BASE_ATTR_LIST,
  SPECIAL_ATTR_LIST,
  THOUSAND_ATTR_LIST,
  ADDITION_ATTR_LIST: Object.values(GUILD).map(([key]) => key) as readonly number[],
  ADDITION_ATTR_NAME_LIST: Object.values(GUILD).map(([, name]) => name) as readonly string[],

  GETATTRNAME: (attrId: number): string => names.get(attrId) ?? '',

  GETATTRTYPEICONIMG: (attrId: number): string => ICONS[attrId] ?? '',

  /** The value counts hundredths of a percent. */
  ISSPECIALPROPETRY: (attrId: number): boolean => THOUSAND_ATTR_LIST.includes(attrId),

  /** As panels write a value: 2150 of a percentage is 21.5%. */
  getAttrValueText: (attrId: number, value: number): string =>
    THOUSAND_ATTR_LIST.includes(attrId) ? `${value / 100}%` : String(value),

  /** The four base attributes in their order; with `all`, the others stand before them. */
  GETATTRLISTBYATTR(attr: OrEmpty<AttrMap | Readonly<Record<number, number>>> | undefined, all = false): AttrEntry[] {
    return Object.entries(attr || {})
      .map(([key, value]) => ({ index: ATTR_POS_INDEX.indexOf(Number(key)), key: Number(key), value: Math.trunc(Number(value)) }))
      .filter(({ index }) => all || index >= 0)
      .sort((a, b) => a.index - b.index || a.key - b.key);
  },
} as const;
