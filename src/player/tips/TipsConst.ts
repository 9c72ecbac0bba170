import type { EquipTipsData, SealTipsData, ShenBingTipsData, SilkTipsData, SkillTipsData, StringTipsData } from './tipRecords';
import type { HeroTalent } from '../heroes/talents';
import { eventOf } from '../../core/event';
import type { DescSection } from './rules';

/** Where an item's or a hero's cell is: decides what a tap on it does and which buttons its tip has. */
export enum EWayType {
  normal = 0,
  backpack = 1,
  hero_equip = 2,
  comb = 3,
  resolve = 4,
  embattle = 5,
  travel = 6,
  travel2 = 7,
  herofuse = 8,
  heroFuseChoiceUi = 9,
  generalOfficeUi = 10,
  /** The chat's picker: a tap puts the goods into the message. */
  facePanel = 11,
  handbook = 12,
  expedition = 13,
  /** Another player's heroes. */
  roleInfoUi = 14,
  heroChoiceUi = 15,
  warEmbattle = 16,
  expeditionPray = 17,
  combChoiceSilk = 18,
  /** An empty place: a tap on it calls the cell's callback. */
  heroEquipSeal = 19,
}

/** Where a player's head is: decides what a tap on it does. */
export enum EHeadWayType {
  setting = 0,
  normal = 1,
  mainUpUi = 2,
  chat_province = 3,
  chat_mixWorld = 4,
  warlordsFirst = 5,
}

/** Where a divine weapon's or a silk bag's cell is; the numbers agree with `EWayType`. */
export enum EShenBingWayType {
  normal = 0,
  backpack = 1,
  hero_equip = 2,
}

/** Which seal tip is shown. */
export enum tipsType {
  normal = 0,
  backpack = 1,
  /** With buttons. */
  heroEquip = 2,
}

export const NSealTips = { tipsType } as const;

export const TipsConst = {
  EWayType,
  EHeadWayType,
  EShenBingWayType,

  // Each carries the record that the tip shows.
  SHOW_EQUIP_TIPS: eventOf<[record: EquipTipsData]>('SHOW_EQUIP_TIPS'),
  SHOW_SKILL_TIPS: eventOf<[skill: SkillTipsData]>('SHOW_SKILL_TIPS'),
  SHOW_COMBINATION_SKILL_TIPS: eventOf<[skill: SkillTipsData]>('SHOW_COMBINATION_SKILL_TIPS'),
  SHOW_HERO_TALENT_TIPS: eventOf<[talents: HeroTalent[]]>('SHOW_HERO_TALENT_TIPS'),
  SHOW_STRING_TIPS: eventOf<[text: StringTipsData]>('SHOW_STRING_TIPS'),
  SHOW_SHENBING_TIPS: eventOf<[record: ShenBingTipsData]>('SHOW_SHENBING_TIPS'),
  SHOW_SILK_TIPS: eventOf<[record: SilkTipsData]>('SHOW_SILK_TIPS'),
  SHOW_WORLDLEVEL_TIPS: eventOf<[place: { x: number; y: number }]>('SHOW_WORLDLEVEL_TIPS'),
  SHOW_SEAL_TIPS: eventOf<[record: SealTipsData]>('SHOW_SEAL_TIPS'),
  SET_ENDLESS_TRIAL_DESC_UI_DATA: eventOf<[sections: readonly DescSection[]]>('SET_ENDLESS_TRIAL_DESC_UI_DATA'),
} as const;
