/** What the windows of heroes' gear show. */
import type { AttrEntry } from '../../common/global/AttrNameConst';
import type { ItemShowData } from '../bag/ItemShowData';
import type { HeroGearEntry } from '../heroes/HeroRecord';

/** Which kind of gear is chosen. */
enum itemType {
  equip = 0,
  shenbing = 1,
  seal1 = 2,
  seal2 = 3,
}
export const NHeroChoiceEquipUi = { itemType } as const;

/** A piece of the bag that fits a place of a hero, and whether it is better than what is worn there. */
export type GearCandidate = ItemShowData & { showRed: boolean };

/** What a hero wears in a place, and what else fits there. */
export interface GearChoice {
  putOnData: HeroGearEntry | ItemShowData | null;
  equipList: readonly GearCandidate[];
  chioce_type: itemType;
}

/** Copies of a weapon that its next level lacks: weapons of any hero can take their place. */
export interface WeaponShortage {
  base_id: number;
  needNum: number;
  pos: number;
}

/** One attribute before and after a step; `key` 999 is the level itself, and 0 stands for no next value. */
export interface WeaponPreviewRow {
  key: number;
  curValue: number;
  nextValue: number;
  itemIndex: number;
  /** The row flashes: the step has just been made. */
  needEffect: boolean;
}

/** How a seal gets better, and what both seals make of their hero. */
export enum ESealWay {
  strengthen = 0,
  refine = 1,
}

export interface SealAttrStep {
  key: number;
  curValue: number;
  /** 0 where there is no next level. */
  nextValue: number;
  isMax: boolean;
  addValue: number;
}

export interface SealCostEntry {
  base_id: number;
  curNum: number;
  needNum: number;
}

/** One seal, and what its next level brings and costs. */
export interface SealCultivateUiData {
  base_id: number;
  hero_id: number;
  type: ESealWay;
  id: number;
  sealData: HeroGearEntry;
  max_lev: number;
  lev: number;
  attr_list: SealAttrStep[];
  cost_list: SealCostEntry[];
}

/** How far a seal is on the way to the next master. */
export interface SealDsProgressEntry {
  cur_value: number;
  max_value: number;
  /** Nothing where no seal is worn. */
  sealData: HeroGearEntry | null;
  name: string;
  type: ESealWay;
  pos: number;
}

/** A hero as master of its seals, now and next. Beyond the last master there is no next. */
export interface SealDsUiData {
  hero_id: number;
  type: ESealWay;
  cur_ds_lev: number;
  next_ds_lev: number;
  cur_target_lev?: number;
  cur_attr_list: AttrEntry[];
  next_target_lev?: number;
  next_attr_list?: AttrEntry[];
  progressList: SealDsProgressEntry[];
}

/** A step has made a hero the next master of its seals. */
export interface SealDsLevUpData {
  /** The lower of the two seals' levels. */
  lev: number;
  lastLev: number;
  curLev: number;
  type: ESealWay;
  attr_list: { key: number; curValue: number; nextValue: number; addValue: number }[];
}
