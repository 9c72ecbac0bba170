import type { AnimationNode } from '../../core/anim/AnimationNode';
import type { ChatData } from '../chat/ChatData';
import { eventOf } from '../../core/event';
import type { EActivityId } from './NCityConst';

/** The seven functions of the bottom bar. The value is also the place of the function's button and red dot. */
export enum funcGroup {
  city = 0,
  hero = 1,
  bag = 2,
  /** The trials. */
  lilian = 3,
  guild = 4,
  vip = 5,
  /** The idle campaign, and every fight that is replayed. */
  fight = 6,
}

/** Where notices run, above the bottom bar. A window's buttons stand higher. */
export const NOTICE_STRIP = { height: 42, bottom: 130 } as const;

/** What the frame around every screen tells and hears. */
export const MainConst = {
  funcGroup,

  /** A function has been chosen; it may still be on its way. */
  SELECT_MAIN_FUNC_EVT: eventOf('SELECT_MAIN_FUNC_EVT'),
  /** The function that is shown now. */
  updateFuncSelectEvent: eventOf<[func: funcGroup]>('updateFuncSelectEvent'),
  /** Red dots in the frame: followed by the number of the function, or by the base id of the currency. */
  FUNC_RED_: 'FUNC_RED_',
  MONEY_RED_: 'MONEY_RED_',
  /** The base ids of the currencies in the top bar, one a slot. */
  SET_MAIN_UP_MONEY_TYPE: eventOf<number[]>('SET_MAIN_UP_MONEY_TYPE'),
  /** The currencies before the last change come back. */
  RESTORE_MAIN_UP_MONEY_TYPE: eventOf('RESTORE_MAIN_UP_MONEY_TYPE'),
  /** Whether the top bar is shown. */
  MAIN_UP_VISIBLE_EVT: eventOf<[shown: boolean]>('MAIN_UP_VISIBLE_EVT'),
  /** The animation of the chosen fight button. */
  MAIN_INIT_FIGHT_EFFECT_EVT: eventOf<[effect: AnimationNode]>('MAIN_INIT_FIGHT_EFFECT_EVT'),
  /** An icon of the town, whether it has a red dot, and whether it is there at all. */
  SET_TOWN_ICON: eventOf<[id: EActivityId, isRed: boolean, isShown: boolean, end?: number]>('SET_TOWN_ICON'),
  /** One line for the notice strip. */
  CHAT_SHOW_NOTICE_SCROLL: eventOf<[notice: ChatData]>('CHAT_SHOW_NOTICE_SCROLL'),
} as const;
