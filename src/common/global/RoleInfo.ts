import type { int64 } from '../../net/int64';

/** One part of a player's appearance: head, border, figure, title, office, chat bubble. */
export interface LookEntry {
  key: number;
  val: number;
  str: string;
}

/**
 * The player's own role. One record serves from entering the game until leaving it; currencies included. Every field is
 * there from the start: the server's message fills the fields that it finds.
 */
export class RoleInfo {
  rid: int64 | undefined = undefined;
  name = '';
  account = '';
  reg_pf = '';
  zone_aid = 0;
  zone_id = 0;
  zone_name = '';
  lev = 0;
  exp: int64 | undefined = undefined;
  exp_max: int64 | undefined = undefined;
  /** Combat power. */
  fc = 0;
  vip_lev = 0;
  vip_exp = 0;
  guild_id: int64 | undefined = undefined;
  /** Empty without a guild. */
  guild_name = '';
  guild_job = 0;
  /** Activity points; unknown until the server first changes them. */
  active: number | undefined = undefined;
  call_score = 0;
  call_score_max = 0;
  gold = 0;
  coin = 0;
  hero_soul = 0;
  prestige = 0;
  exploit = 0;
  explore = 0;
  contribution = 0;
  energy = 0;
  hero_exp = 0;
  travel = 0;
  jade = 0;
  ware_soul = 0;
  knife_stone = 0;
  artifact_soul = 0;
  strategy = 0;
  charge = 0;
  /** Yuan recharged in total, and today. */
  money = 0;
  every_day_charge = 0;
  looks: LookEntry[] = [];
  rename_cnt = 0;
  attr_role_province = '';
  attr_role_city = '';
  attr_assets_secret = 0;
  attr_assets_devote_score = 0;
  attr_assets_zl_score = 0;
  attr_assets_ancient_iron = 0;
}

export type RoleField = keyof RoleInfo;
export type RoleValue = number | string | int64;
/** What `update_role_attribute` carries; the old value is missing when the field had none. */
export type RoleAttributeChange = [field: RoleField, value: RoleValue, before?: RoleValue];
