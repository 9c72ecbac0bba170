import type { BoxAwardItem } from './GlobalCtrl';
import type { RoleAttributeChange } from './RoleInfo';
import { eventOf } from '../../core/event';
/** The role level from which on a feature is open. */
export const EFunOpenLevel = {
  passAward: 2,
  rank: 4,
  recommondBattle: 4,
  tie: 5,
  email: 5,
  friend: 5,
  dailyTask: 6,
  scsm: 6,
  arena: 8,
  warlords: 8,
  crossFight: 10,
  wqsIcon: 10,
  taiMiao: 12,
  lilian: 15,
  guild: 18,
  jiangjunfu: 20,
  adventure: 55,
  shijieLevel: 60,
  godAnimal: 80,
  fairyland: 95,
} as const;

export enum ECountryType {
  none = 0,
  wei = 1,
  shu = 2,
  wu = 3,
  qun = 4,
}

/** How a hero is thrown when it is hit. */
export enum EFightShowType {
  fly = 0,
  air = 1,
  die = 2,
}

export enum EBlendType {
  normal = 1,
  add = 2,
}

/** How fast the heroes of the idle map move. */
export enum EAddSpeedType {
  normal = 0,
  ten = 1,
}

/** What every feature shares: opening levels, paths of models and effects, events of the role and of the widgets. */
export const GlobalConst = {
  EFunOpenLevel,
  ECountryType,
  EFightShowType,
  EBlendType,
  EAddSpeedType,

  RES_PRE_PATH: 'assets/model/',
  BONES_POST_PATH: '_ske.json',
  TEX_POST_PATH: '_tex.png',
  DATA_POST_PATH: '_tex.json',
  EFFECT_PRE_PATH: 'assets/effect/',
  /** The clip in an effect's file. */
  ANI_NAME: 'action',
  PNG_POST_PATH: '.png',
  JSON_POST_PATH: '.json',

  /** One field of the player's role has changed: its name, the new value, the old value if there was one. */
  update_role_attribute: eventOf<RoleAttributeChange>('update_role_attribute'),
  /** The whole role has arrived. */
  update_role_data: eventOf('update_role_data'),
  /** The key of the look that has changed. */
  UPDATE_ROLE_LOOK: eventOf<[look: number]>('UPDATE_ROLE_LOOK'),
  /** The step of speed that the player watches fights at, to be remembered. */
  SAVE_FIGHT_SPEED_EVT: eventOf<[step: number]>('SAVE_FIGHT_SPEED_EVT'),
  COMMON_NUMBER_BAR_CHANGE: 'COMMON_NUMBER_BAR_CHANGE',
  COMMON_HSLIDER_BAR_CHANGE: 'COMMON_HSLIDER_BAR_CHANGE',
  /** The entries of a box preview. */
  UPDATE_BOX_AWARDS_EVT: eventOf<[items: BoxAwardItem[]]>('UPDATE_BOX_AWARDS_EVT'),
} as const;
