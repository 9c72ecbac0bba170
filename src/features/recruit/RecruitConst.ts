import type { ItemDataConfig } from '../../common/tables/playerTables';
import { eventOf } from '../../core/event';
import type { DrawAgain } from '../../player/draws/DrawShowUi';
import { DrawShowConst } from '../../player/draws/DrawShowConst';
import { EShowType } from '../../player/main/goldDraws';

/** The kinds of draws; the last two are those of festivals. */
export enum ERecruitType {
  none = 0,
  war = 1,
  friend = 2,
  famous = 3,
  point = 4,
  swingGift = 5,
  swingGiftNew = 6,
}

/** What the player has for drawing heroes, and when draws are free. */
export interface RecruitBaseInfo {
  war_item_count: number;
  famous_item_count: number;
  /** 1 when a draw costs nothing. */
  free_war: number;
  free_famous: number;
  /** When the next free draw comes, on the engine's clock; 0 while it is there. */
  next_war_time: number;
  next_famous_time: number;
  /** 0 while the first famous ten-draw, with its five-star hero, is still to come. */
  flag: number;
}

/** One draw, and what it costs to do the same again. */
export interface RecruitAgainInfo extends DrawAgain {
  recruitType: ERecruitType;
  /** Such a draw isn't repeated. */
  isPoint: boolean;
}

/** Prices of draws, and what the tavern tells its windows. */
export const RecruitConst = {
  ERecruitType,
  EShowType,
  FRIEND_ONCE_COUNT: 100,
  FRIEND_TEN_COUNT: 1000,
  RECRUIT_TEN_COUNT: 10,
  FAMOUS_ONCE_GOLD: 220,
  FAMOUS_TEN_GOLD: 2000,
  /** What comes with each draw that gold buys. */
  GOLD_GOODS_COUNT: 5000,
  /** For one draw with points, and how much the player must have recharged. */
  POINT_COUNT: 1000,
  POINT_MONEY: 100,

  UPDATE_FREE_VIEW_EVT: eventOf<[isWarFree: boolean, isFamousFree: boolean, needsGold: boolean]>('UPDATE_FREE_VIEW_EVT'),
  UPDATE_TIME_VIEW_EVT: eventOf<[warSeconds: number, famousSeconds: number]>('UPDATE_TIME_VIEW_EVT'),
  UPDATE_CURRENY_VIEW_EVT: eventOf<[war: number, friendship: number, famous: number]>('UPDATE_CURRENY_VIEW_EVT'),
  UPDATE_POINT_VIEW_EVT: eventOf<[points: number, most: number]>('UPDATE_POINT_VIEW_EVT'),
  UPDATE_ITEM_VIEW_EVT:
    eventOf<[row: ItemDataConfig | undefined, mayDraw: boolean, mustRecharge: boolean]>('UPDATE_ITEM_VIEW_EVT'),
  VIEW_VISIBLE_EVT: eventOf<[isVisible: boolean]>('VIEW_VISIBLE_EVT'),
  UPDATE_TEN_RECRUIT_EVT: eventOf<[needsGold: boolean]>('UPDATE_TEN_RECRUIT_EVT'),
  UPDATE_RED_POINT_EVT: eventOf<[war: boolean, famous: boolean]>('UPDATE_RED_POINT_EVT'),
  IS_RECRUIT_RET_EVT: eventOf<[mayLeave: boolean]>('IS_RECRUIT_RET_EVT'),
  MUST_IS_SHOW_EVT: eventOf<[isShown: boolean]>('MUST_IS_SHOW_EVT'),
  UPDATE_TIPS_VIEW_EVT: eventOf<[price: string, purchase: string, showType: EShowType, isShort: boolean]>('UPDATE_TIPS_VIEW_EVT'),
  UPDATE_AGAIN_VIEW_EVT: eventOf<[again: RecruitAgainInfo]>('UPDATE_AGAIN_VIEW_EVT'),
  ...DrawShowConst,
};
