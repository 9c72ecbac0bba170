/** Rows of the hero tables, as the files hold them. */
import { tableOf } from '../../core/table';
import type { AttrMap, AwardList, OrEmpty } from './playerTables';

export interface HeroBaseRow {
  name: string;
  /** 1 Wei, 2 Shu, 3 Wu, 4 the free lords. */
  realm: number;
  /** 1 damage, 2 control, 3 tank, 4 support. */
  career: number;
  position: string;
  position2: string;
  /** What the hero gains at six and at ten stars, marked-up; empty below five starting stars. */
  position3: string;
  star: number;
  max_star: number;
  /** The hero that "realm_point" materials of a star-up ask for. */
  point_hero: OrEmpty<number>;
  /** 1: listed in the handbook. */
  manual: number;
  normal_skill: number;
  anger_skill: number;
  combo_skill: OrEmpty<number>;
  /** The partner of the combination skill. */
  combination: OrEmpty<number>;
  attr: AttrMap;
  hangup_skill: number;
  hangup_modelId: number;
  /** 1 close, 2 far. */
  hangup_atk: number;
  /** Not in the file: a lookup by skill writes the row's key here. */
  base_id?: string;
}

/** How a hero looks from some star on; keyed by 100 times the hero's id plus 1, 2 or 3. */
export interface HeroSkinRow {
  modelId: number;
  icon: number;
  /** Distance in pixels and time in milliseconds of being thrown: "80;433". */
  fly_params: string;
  air_params: string;
  die_params: string;
}

export interface HeroModelRow {
  /** Path of the skeleton's files below assets/model/, without their endings. */
  filePath: string;
  /** "x;y;width;height": y is the foot line, the head is height above it. */
  rect: string;
  /** Effect ids joined by ";" that surround the hero at rest. */
  free_effects: string;
}

/** The walking clips of the idle map, below assets/model/ without their endings. */
export interface HangupModelRow {
  front_path: string;
  back_path: string;
  scale: number;
}

export interface HangupSkillRow {
  distance: number;
  /** Animation ids joined by ";". */
  fly_effect: string;
  /** "x;y". */
  down_fix_pos: string;
  /** For skirmishes in turns: 0 steps up to the enemy, 1 strikes where it stands. */
  use_type: number;
  /** There, too: ids of effects joined by ";", for a hero who is seen from the front and from behind. */
  front_effect: string;
  back_effect: string;
}

export interface HeroLevelRow {
  loss: OrEmpty<AwardList>;
  attr: OrEmpty<AttrMap>;
  return: OrEmpty<AwardList>;
}

export interface CareerStageRow extends HeroLevelRow {
  career: number;
  stage: number;
}

/** What the step from this star to the next costs. */
export interface HeroStarRow {
  item_loss: OrEmpty<AwardList>;
  /** Heroes consumed: "{self,1},{realm_rand,5,2}". */
  loss: string;
  lev_limit: number;
  decompose: OrEmpty<AwardList>;
}

export interface CareerStarRow {
  career: number;
  star: number;
  attr: OrEmpty<AttrMap>;
  /** Attack and life on top, in ten-thousandths. */
  dmg: number;
  hp: number;
  ratio: number;
}

export interface LevelLimitRow {
  star: number;
  stage: number;
  lev_limit: number;
}

/** The guide to one hero; line-ups are "bat_1", "bat_2", ...: "title;id,name|id,name;description". */
export type HeroStrategyRow = { hero_loc: string; hero_fea: string } & { [lineup: `bat_${number}`]: string };

export interface RecommendedLineupRow {
  id: number;
  array_id: number;
  name: string;
  /** Six hero ids joined by ",". */
  array: string;
}

export interface HeroTable {
  heroBase: Record<string, HeroBaseRow>;
  heroQuality: Record<string, HeroSkinRow>;
  model: Record<string, HeroModelRow>;
  hangupModel: Record<string, HangupModelRow>;
  hangupSkill: Record<string, HangupSkillRow>;
  stage: Record<string, { need_lev: number }>;
  /** Keyed by 10000 times the career plus the level. */
  lev: Record<string, HeroLevelRow>;
  careerstage: Record<string, CareerStageRow>;
  star: Record<string, HeroStarRow>;
  careerstar: Record<string, CareerStarRow>;
  lev_limit: Record<string, LevelLimitRow>;
  heroStrategy: Record<string, HeroStrategyRow>;
  '13': Record<string, RecommendedLineupRow>;
  /** What heroes of the same kingdoms gain together. */
  halo: Record<string, { id: number; name: string; desc: string; buff_desc: string }>;
}

export interface TalentRow {
  base_id: number;
  level: number;
  /** 1: a talent that changes how the hero fights, shown with a mark. */
  performance: number;
  /** All talents up to this one together. */
  attr: AttrMap;
  dec: string;
}

export interface TalentTable {
  /** Keyed by 100 times the hero's id plus the talent's level. */
  talent: Record<string, TalentRow>;
  /** Which talent a growth step unlocks; keyed by 10 times the star plus the stage. */
  talent_level: Record<string, { level: number; stage: number }>;
}

export interface WeaponLevelRow {
  /** Copies of the same weapon that the next level consumes. */
  num: number;
  loss: OrEmpty<AwardList>;
  attr: OrEmpty<AttrMap>;
  /** What recycling returns. */
  back: AwardList;
}

export interface WeaponTable {
  base_info: Record<string, { weapon_id: number; need_star: number }>;
  strengthen: Record<string, WeaponLevelRow>;
  strengthen_talent: Record<string, { lev: number; desc: string }>;
  talent_info: Record<string, { desc: string }>;
}

export interface SilkBagTable {
  infoBase: Record<
    string,
    {
      /** The heroes that may wear it, by running number; empty for all. */
      limit: Record<string, string>;
      fc: number;
      desc: string;
      desc2: string;
    }
  >;
  pos: Record<string, { need_role_lev: number }>;
  desc: Record<string, { item_id: number; hero: Record<string, string>; desc: string }>;
}

export interface SealInfoRow {
  country_type: number;
  resolve_soul: number;
  max_lev: number;
  max_refine_lev: number;
}

export interface SealLevelRow {
  type: number;
  color: number;
  lev: number;
  loss: OrEmpty<AwardList>;
  attr: OrEmpty<AttrMap>;
  back: OrEmpty<AwardList>;
}

export interface SealRefineRow extends SealLevelRow {
  /** Colour and count of the plain seals consumed: "{3,2}". */
  num: string;
  /** The seals spent so far: "{1,2},{2,1}". */
  return_num: string;
}

export interface SealTable {
  /** Seals by base id. */
  '1': Record<string, SealInfoRow>;
  /** Strengthening; keyed by 10000 times the type plus 1000 times the colour plus the level. */
  '2': Record<string, SealLevelRow>;
  /** Refining, keyed alike. */
  '3': Record<string, SealRefineRow>;
  /** What a hero gains when both seals are refined, and when both are strengthened, this far. */
  '4': Record<string, { refine_lev: number; attr: AttrMap }>;
  '5': Record<string, { stren_lev: number; attr: AttrMap }>;
  /** The seal of the same line in another colour; keyed by 10 times the seal's id plus the colour. */
  '6': Record<string, { to_bid: number }>;
}

export const heroData = tableOf<HeroTable>('hero_data');

export const heroTalentData = tableOf<TalentTable>('hero_talent_data');

export const heroJinnangData = tableOf<SilkBagTable>('hero_jinnang_data');

export const heroSealData = tableOf<SealTable>('hero_seal_data');

export const heroWeaponData = tableOf<WeaponTable>('hero_weapon_data');
