import type { AttrEntry } from '../../common/global/AttrNameConst';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import type { RewardVo } from '../../player/items/RewardVo';
import type { GodAnimalSkillRow } from './artifactTables';
import type { EGodAnimalListUiType } from './GodAnimalConst';

/** One of the player's artifacts in a list. */
export interface GodAnimalListEntry {
  type: EGodAnimalListUiType;
  id: number;
  base_id: number;
  name: string;
  color: number;
  strengLev: number;
  starLev: number;
  item_data: ItemShowData;
  /** It would be better than what stands in the place that is to be filled. */
  red: boolean;
  /** It stands in a place. */
  is_sz: boolean;
}

export interface GodAnimalListData {
  type: EGodAnimalListUiType;
  data_list: readonly GodAnimalListEntry[];
}

/** A place of the main screen: filled, empty, or the next one to open. */
export interface GodAnimalPosEntry {
  pos: number;
  is_open: boolean;
  red: boolean;
  artifact?: { id: number; base_id: number; name: string; color: number; lev: number; star: number };
  /** The role's level that opens it. */
  open_lev?: number;
}

/** The artifact that its window shows. */
export interface GodAnimalMainInfo {
  /** 0 for a kind that is only looked at. */
  id: number;
  base_id: number;
  name: string;
  color: number;
  lev: number;
  star: number;
  /** Its place, 0 for none. */
  pos: number;
  showLeft: boolean;
  showRight: boolean;
  /** Something better could stand in its place; it can gain a star, or a level. */
  gh_red: boolean;
  sxRed: boolean;
  sjRed: boolean;
}

export interface GodAnimalDebrisEntry {
  base_id: number;
  num: number;
  /** So many make an artifact. */
  needNum: number;
  itemData: ItemShowData;
}

export interface GodAnimalCultivateInfo {
  id: number;
  base_id: number;
  lev: number;
  maxLev: number;
  star: number;
  attrList: readonly AttrEntry[];
  /** Of the next level. */
  costList: readonly RewardVo[];
  skill: GodAnimalSkillRow | undefined;
}

export interface GodAnimalStarUpInfo {
  id: number;
  star: number;
  /** What this star and the next add to the attributes. */
  shares: readonly [now: string, next: string];
  skills: readonly [now: GodAnimalSkillRow, next: GodAnimalSkillRow];
  costList: readonly StarCost[];
}

export interface StarCost {
  base_id: number;
  quantity: number;
}

/** Shares are in ten-thousandths. */
export interface GodAnimalStarResultInfo {
  base_id: number;
  last_star: number;
  cur_star: number;
  last_add: number;
  cur_add: number;
  /** The skill as it is now. */
  name: string;
  tx_desc: string;
}

export interface GodAnimalHandbookEntry {
  id: number;
  /** 0 incomplete, 1 can be activated, 2 active. */
  status: number;
  titleName: string;
  /** The two kinds, and whether the player has had them. */
  kinds: readonly { base_id: number; isKnown: boolean }[];
  attrList: readonly AttrEntry[];
}

export interface GodAnimalSkillEntry {
  name: string;
  desc: string;
  /** The star that wakes it. */
  lv: number;
}
