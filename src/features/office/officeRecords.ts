import type { AttrEntry } from '../../common/global/AttrNameConst';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { wayType } from './GeneraloConst';

/** The two heroes of an exchange, and what can be done with them. */
export interface ExchangeViewData {
  /** Who goes; nobody was picked yet. */
  hero_data: HeroRecord | null;
  /** Who is proposed in its place, 0 for nobody. */
  base_id: number;
  is_show_cancel: boolean;
  is_show_save: boolean;
  /** The proposal has just been made. */
  is_zhihuan_back?: boolean;
}

/** What the dialog asks about. */
export interface GeneralBuyGoodsData {
  wayType: wayType;
  /** 1 buys, everything else sells. */
  type: number;
  base_id: number;
  hasNum: number;
  canBuyNum: number;
  price: number;
  priceType: string | undefined;
  itemNum: number;
  shopId: number;
  shopType: number;
}

export interface ProbabilityEntry {
  base_id: number;
  num: number;
  /** In ten-thousandths. */
  probability: number;
}

/** What a summon may bring of heroes of these stars. */
export interface ProbabilityGroup {
  star: number;
  realm: number;
  itemList: ProbabilityEntry[];
}

/** A hero as the popup shows it, somebody's own or as the catalogue has it. */
export interface HeroTipsData {
  base_id: number;
  star: number;
  lev: number;
  curStage: number;
  maxStage: number;
  skillList: number[];
  /** Attack, life and both defences. */
  attrList: AttrEntry[];
  power: number;
  talent_num: number;
  talent_tips_data: { base_id: number; talentLevList: { level: number }[] };
  /** Absent for a hero that nobody owns. */
  hero_data?: HeroRecord;
}
