import type { AnimationNode } from '../../core/anim/AnimationNode';
import { eventOf } from '../../core/event';
import type { HeroInfoData } from '../heroes/HeroRecord';

/** From so many stars on a hero is shown by itself before the cards fall. */
export const PREVIEW_STAR = 4;

/** The lights of the show: eight of the burst, then ten each that carry a card down, turn it, and turn one of five stars. */
export type ShowLights = [
  burst: readonly AnimationNode[],
  fall: readonly AnimationNode[],
  turn: readonly AnimationNode[],
  specialTurn: readonly AnimationNode[],
];

/** What the open show hears, whoever has drawn. */
export const DrawShowConst = {
  SET_TEN_EFFECT_EVT: eventOf<ShowLights>('SET_TEN_EFFECT_EVT'),
  SHOW_TEN_EFFECT_EVT: eventOf<[heroes: readonly HeroInfoData[]]>('SHOW_TEN_EFFECT_EVT'),
  PREVIEW_END_HANDLER: eventOf('PREVIEW_END_HANDLER'),
};
