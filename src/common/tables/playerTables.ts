/** Rows of the configuration tables about items, currencies, levels and looks, as the files hold them. */
import { tableOf } from '../../core/table';

/** Tables write an empty object or list as the empty text. */
export type OrEmpty<T> = T | '';
/** Attribute id to value, the value as decimal text. */
export type AttrMap = Record<string, string>;
/** Entries keyed "0", "1", ... in order. */
export type AwardList = Record<string, AwardEntry>;

export interface AwardEntry {
  type: 'gain' | 'loss' | 'cond';
  /** "item", a currency label, or the kind of a condition. */
  label: string;
  base_id?: number;
  /** The base id of entries that have no `base_id`. */
  icon?: number;
  bind?: number;
  num?: number;
  target?: string;
  target_value?: string;
}

/** One item of the catalogue, `item_data.get_data`. */
export interface ItemDataConfig {
  name: string;
  icon: number;
  group: number;
  type: number;
  /** Quality 0 to 6: white, green, blue, purple, orange, red, gold. */
  color: number;
  overlap: number;
  use_type: number;
  drop: number;
  smelt: number;
  lev: number;
  realm: number;
  career: number;
  career_subtype: number;
  sex: number;
  star: OrEmpty<number>;
  condition: string;
  effect: OrEmpty<object>;
  attr: OrEmpty<AttrMap>;
  extra: string;
  rand_attr: string;
  can_sell: number;
  sell_prize: OrEmpty<AwardList>;
  desc: string;
  desc_output: string;
  /** Where-to-get key of the view that the use button opens, 0 for none. */
  openview: number;
  isuseall: number;
  isredpoint: number;
  sort: string;
  /** Where-to-get keys, joined by ",". */
  link: string;
  treasure_effect: number;
  select_items: OrEmpty<Record<string, { item_id: number; bind: number; num: number }>>;
  /** Not in the file: the lookup writes the row's key here. */
  base_id?: number;
}

export interface ItemTable {
  get_data: Record<string, ItemDataConfig>;
}

/** Sets of equipment, `hero_eqm_data`. */
export interface EquipSetTable {
  suitMap: Record<string, { suit_id: number }>;
  suitBase: Record<string, { name: string }>;
  suitAttr: Record<string, { suit_id: number; num: number; attr: AttrMap }>;
}

/** A better piece of equipment or a better seal, and what it is forged of: each list has one entry. */
export interface CombRecipe {
  /** Where the forge shows it: kind of equipment or kingdom. */
  type1: number;
  /** 1 equipment, 2 a seal. */
  type2: number;
  loss: OrEmpty<AwardList>;
  currency_loss: OrEmpty<AwardList>;
  gain: OrEmpty<AwardList>;
}

/** What the forge makes ("1", and "5" of silk bags), and what fragments are composed into: "2" heroes, "6" divine beasts. */
export interface CombTable {
  '1': Record<string, CombRecipe>;
  '2': Record<string, { num: number; hero_id: number }>;
  /** By the silk bag that comes of it; any of this group and type will do. */
  '5': Record<string, { num: number; group: number; type: number; currency_loss: OrEmpty<AwardList> }>;
  '6': Record<string, { num: number; god_animal_id: number }>;
}

/** A place where items are obtained and the jump to it. */
export interface GetWayEntry {
  value: number;
  name: string;
  is_recommend: number;
}

export interface ClientTable {
  '1': Record<string, GetWayEntry>;
}

export interface ChargeProduct {
  id: number;
  /** In yuan. */
  price: number;
  gift: number;
  gold: number;
  name: string;
  /** 0 plain top-up, 1 daily, 2 weekly, 3 monthly pack, 4 weekly activity, 5 growth fund, ... */
  type: number;
  /** The store's price tier: products of one price share it. */
  ios_id: number;
}

export interface ChargeTable {
  product: Record<string, ChargeProduct>;
}

/** An enemy team: who represents it, and who stands in it. */
export interface UnitRow {
  id: number;
  name: string;
  hero_base_id: number;
}

export interface UnitHeroRow {
  id: number;
  hero_base_id: number;
  lev: number;
  stage: number;
  star: number;
}

export interface UnitTable {
  unit: Record<string, UnitRow>;
  hero: Record<string, UnitHeroRow>;
}

export const chargeData = tableOf<ChargeTable>('charge_data');

export const combData = tableOf<CombTable>('comb_data');

export const itemData = tableOf<ItemTable>('item_data');

export const heroEqmData = tableOf<EquipSetTable>('hero_eqm_data');

export const unitData = tableOf<UnitTable>('unit_data');

export const clientData = tableOf<ClientTable>('client_data');
