/** What the tips show. */
import type { SkillRow } from '../../common/tables/battleTables';
import type { HeroGearEntry } from '../heroes/HeroRecord';
import type { CatalogueHero } from '../heroes/sharedSkills';
import type { ItemExattr, ItemShowData } from '../bag/ItemShowData';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import type { AttrEntry } from '../../common/global/AttrNameConst';
import type { EShenBingWayType, EWayType, tipsType } from './TipsConst';

export interface EquipTipsData {
  /** Missing when a row of the catalogue is shown, not a piece that somebody has. */
  id?: number;
  base_id: number;
  quantity?: number;
  base_data?: ItemDataConfig;
  /** Who wears it. */
  hero_id?: number;
  wayType?: EWayType;
  /** How many pieces of the set its wearer has on. */
  suitNum?: number;
}

export interface SilkTipsData {
  base_id: number;
  /** The wearer and the place there, 0 for none. */
  hero_id: number;
  pos: number;
  wayType?: EShenBingWayType;
  /** 0 when a row of the catalogue is shown. */
  id: number;
}

/** A talent that a divine weapon wakes at a level. */
export interface ShenBingTalentLine {
  lev: number;
  desc: string;
  isActivate: boolean;
}

export interface ShenBingTipsData {
  base_id: number;
  /** Nothing when a row of the catalogue is shown. */
  itemShowData: ItemShowData | null;
  wayType: EShenBingWayType;
  /** Whose weapon it is, 0 for nobody's. */
  hero_id: number;
  /** At the weapon's own level. */
  attr_list: AttrEntry[];
  talent_list: ShenBingTalentLine[];
}

/** A seal that a hero wears, or one from the bag or the catalogue. */
export type SealEntry = HeroGearEntry | { base_id: number; exattr?: readonly ItemExattr[] };

export interface SealTxtLine {
  string: string;
  /** The number of the text's style. */
  style: number;
}

export enum ESealBlock {
  strengthen = 1,
  refine = 2,
}

/** What one way of improving a seal has brought. */
export interface SealAttrBlock {
  type: ESealBlock;
  attrList: SealTxtLine[];
  lev: number;
  /** The wearer's level as a master of its seals. */
  ds_lev: number;
  is_show_line: boolean;
  /** What the master gains. */
  dsAttrList: SealTxtLine[];
}

export interface SealTipsData {
  base_id: number;
  sealData: SealEntry;
  hero_id: number | undefined;
  pos: number | undefined;
  jl_lev: number;
  jl_ds_lev: number;
  streng_lev: number;
  streng_ds_lev: number;
  arrtList: SealAttrBlock[];
  tips_type: tipsType;
}

export interface SkillTipsData {
  skill_id: number;
  skill_base: SkillRow;
  leftHero?: CatalogueHero;
  rightHero?: CatalogueHero;
}

export interface TalentTipsData {
  base_id: number;
  /** The talents that are awake. */
  talentLevList: readonly { level: number }[];
}

export interface StringTipsData {
  /** May hold markup; texts from outside are escaped before they are put in. */
  str: string;
  /** The top of the box on the screen; without it the box stands in the middle. */
  y?: number;
}
