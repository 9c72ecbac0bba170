import { eventOf } from '../../core/event';
import type { ItemShowData } from '../../player/bag/ItemShowData';

/** Kinds of equipment. */
export enum combBarIndex {
  wuqi = 1,
  yifu = 2,
  maozi = 3,
  xiezi = 4,
}

/** Seals by kingdom. */
export enum combGuanIndex {
  wei = 1,
  shu = 2,
  wu = 3,
  qun = 4,
}

export enum combBarType {
  equip = 1,
  seal = 2,
}

/** Something that can be forged, as the list shows it. */
export interface CombTargetEntry {
  base_id: number;
  is_select: boolean;
  /** There is material for it. */
  is_red: boolean;
}

/** What one piece costs. */
export interface CombCostInfo {
  /** The recipe. */
  hecheng_id: number;
  /** The material, how much of it one piece takes, and how much there is that nothing was spent on. */
  base_id: number;
  num: number;
  hasNum: number;
  needMoney: number;
}

/** A target, and what it costs. */
export interface CombTarget {
  base_id: number;
  need_data: CombCostInfo | null;
}

/** What forging everything of one kind would bring and cost. */
export interface CombAutoPreview {
  coin: number;
  type: combBarIndex;
  goodsList: { base_id: number; num: number }[];
}

/** A silk bag that will be used up. */
export interface CombSilkMaterial {
  item_data: ItemShowData;
  base_id: number;
}

/** The forge's rules, and what it tells its windows. */
export const CombConst = {
  COLUMN_MAX_COUNT: 4,
  COMB_SILK_NEED_NUM: 3,
  /** Role levels from which silk bags and seals can be forged. */
  COMB_SILK_TAB_LEV: 90,
  COMB_GUAN_TAB_LEV: 75,

  GET_COMB_EQUIP_LIST: eventOf<[bar: combBarIndex]>('GET_COMB_EQUIP_LIST'),
  SET_COMB_EQUIP_LIST: eventOf<[targets: CombTargetEntry[]]>('SET_COMB_EQUIP_LIST'),
  SET_COMB_SELECT_EQUIP: eventOf<[target: CombTarget]>('SET_COMB_SELECT_EQUIP'),
  GET_COMB_GUAN_LIST: eventOf<[bar: combGuanIndex]>('GET_COMB_GUAN_LIST'),
  SET_COMB_GUAN_LIST: eventOf<[targets: CombTargetEntry[]]>('SET_COMB_GUAN_LIST'),
  SET_COMB_SELECT_GUAN: eventOf<[target: CombTarget]>('SET_COMB_SELECT_GUAN'),
  /** Something was forged by a recipe. */
  BACK_17050_HANDLER: eventOf('BACK_17050_HANDLER'),
  SET_COMB_AUTO_YU_LAN_DATA: eventOf<[preview: CombAutoPreview]>('SET_COMB_AUTO_YU_LAN_DATA'),

  GET_COMB_SILK_SILK: eventOf('GET_COMB_SILK_SILK'),
  SET_COMB_SILK_LIST: eventOf<[targets: number[]]>('SET_COMB_SILK_LIST'),
  SET_COMB_SELECT_SILK: eventOf<[target: number, coin: number]>('SET_COMB_SELECT_SILK'),
  SET_COMB_CHOICE_SILK_UI_DATA: eventOf<[candidates: ItemShowData[]]>('SET_COMB_CHOICE_SILK_UI_DATA'),
  UPDATE_CHOICE_SILK_SELECT_ITEM: eventOf<[id: number, ticked: number]>('UPDATE_CHOICE_SILK_SELECT_ITEM'),
  UPDATE_SELECT_SILK_MATERIALS: eventOf<[materials: CombSilkMaterial[]]>('UPDATE_SELECT_SILK_MATERIALS'),
  /** A silk bag was made. */
  BACK_17054_HANDLER: eventOf('BACK_17054_HANDLER'),
} as const;
