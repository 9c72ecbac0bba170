import type { HeroGearEntry } from '../heroes/HeroRecord';

/** One place of a hero for silk bags. */
export interface SilkPosEntry {
  pos: number;
  /** Absent where nothing is worn. */
  itemData?: HeroGearEntry;
  /** The bag holds something better for it. */
  red: boolean;
  /** Only of the next place that isn't open yet: the role's level that opens it. */
  openLev?: number;
}

/** The pages of the choice: what lies in the bag, and what other heroes wear. */
export enum ESilkPage {
  bag = 0,
  worn = 1,
}

/** Where a silk bag is to be had. */
export type SilkSource =
  | { pageIndex: ESilkPage.bag; silk_id: number }
  | { pageIndex: ESilkPage.worn; hero_id: number; hero_name: string; silk_pos: number };

/** A silk bag that could be put into a place of a hero. */
export type SilkChoiceEntry = SilkSource & {
  silk_base_id: number;
  silk_desc: string;
  is_usable: boolean;
  target_id: number;
  target_pos: number;
};
