import type { ActivityBtnData } from './ActivityBtnData';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { eventOf } from '../../core/event';
import { EActivityId } from './EActivityId';

export { EActivityId };

/** The buildings, by their places in the panorama. */
export enum EFuncType {
  generalOffice = 1,
  recruit = 2,
  shop = 3,
  heroresolve = 4,
  heroFuse = 5,
  market = 6,
  adventure = 7,
  combEquip = 8,
  warlords = 9,
  arena = 10,
  crossFight = 11,
  /** The watchtower: the operator's commands, in in-house builds. */
  key12 = 12,
}

/** The side buttons. */
export enum EActType {
  friend = 1,
  email = 2,
  rank = 3,
  achieveact = 4,
  recommondBattle = 5,
  godAnimal = 6,
}

/** The daily gift for players who start the game from the app store. */
export enum EWQSAwardState {
  /** Today the player hasn't come from the store yet. */
  notLink = 0,
  canGain = 1,
  hasGain = 2,
}

export enum EWQSOperateType {
  getState = 1,
  openLink = 2,
  gainAward = 3,
}

/** What the town tells its screen, and the names of its red dots. */
export const NCityConst = {
  EFuncType,
  EActType,
  EActivityId,
  EWQSAwardState,
  EWQSOperateType,

  /** The animations that play over the panorama. */
  SHOW_EFFECT_EVT: eventOf<[effects: readonly AnimationNode[]]>('SHOW_EFFECT_EVT'),
  /** All activity icons that are shown, in their order. */
  SHOW_ACTIVITY_BTN_EVT: eventOf<[icons: readonly ActivityBtnData[]]>('SHOW_ACTIVITY_BTN_EVT'),
  /** The icon whose countdown or text has changed. */
  SET_ACTIVITY_BTN_TIME_EVT: eventOf<[icon: ActivityBtnData]>('SET_ACTIVITY_BTN_TIME_EVT'),
  SET_ACTIVITY_BTN_DESC_EVT: eventOf<[icon: ActivityBtnData]>('SET_ACTIVITY_BTN_DESC_EVT'),
  /** Whether the icon is shown: questionnaire, announcement, version notice, gift for players from the app store. */
  SHOW_SURVEY_BTN_EVT: eventOf<[shown: boolean]>('SHOW_SURVEY_BTN_EVT'),
  SHOW_SCSM_BTN_EVT: eventOf<[shown: boolean]>('SHOW_SCSM_BTN_EVT'),
  NOTICE_BTN_VISIBLE_EVT: eventOf<[shown: boolean]>('NOTICE_BTN_VISIBLE_EVT'),
  SHOW_WQS_ICON_EVT: eventOf<[shown: boolean]>('SHOW_WQS_ICON_EVT'),
  /** How far today's gift is. */
  UPDATE_WQS_AWARD_STATE_EVT: eventOf<[state: EWQSAwardState]>('UPDATE_WQS_AWARD_STATE_EVT'),

  /** Shows when any dot in the town does. */
  CITY_SYSTEM_RED_MAIN: 'CITY_SYSTEM_RED_MAIN',
  /** Followed by the number of the icon, the building or the side button. */
  CITY_SYSTEM_RED_ACTIVITY_BTN_: 'CITY_SYSTEM_RED_ACTIVITY_BTN_',
  CITY_SYSTEM_RED_FUNC_BTN_: 'CITY_SYSTEM_RED_FUNC_BTN_',
  CITY_SYSTEM_RED_ACT_BTN_: 'CITY_SYSTEM_RED_ACT_BTN_',
} as const;
