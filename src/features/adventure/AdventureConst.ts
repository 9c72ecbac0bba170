import { eventOf } from '../../core/event';
import type {
  AdventureBoardData,
  AdventureBuffData,
  AdventureFightData,
  AdventureGridData,
  AdventureHeroData,
  AdventureKillTarget,
  FoundGoods,
  PickSlots,
  PotionTold,
  TargetAwardData,
} from './adventureRecords';
import type {
  AdventureAnswerData,
  AdventureLotteryData,
  AdventureMorraData,
  AdventureTalkData,
  TombWare,
  TreasuryData,
} from './encounterRecords';
import type { Received } from '../../net/received';
import type { HeroRecord } from '../../player/heroes/HeroRecord';

export enum btnType {
  /** Chests for guards that were killed. */
  funbtn1 = 1,
  /** The potion that heals. */
  funbtn2 = 2,
  /** The one that kills. */
  funbtn3 = 3,
  /** A token that calls the merchant. */
  funbtn4 = 4,
  /** The treasury. */
  funbtn5 = 5,
  funbtn6 = 6,
  rankBtn = 7,
  wenhaoBtn = 8,
}

export enum potionType {
  /** Gives a hero half of his life back. */
  life = 1,
  /** Kills a guard. */
  soul = 2,
}

/** The tomb's events, and what lies on its slabs. */
export const AdventureConst = {
  btnType,
  /** A slab with nothing on it. */
  NULL_EVENT: 100000,
  /** The way down. */
  NEXT_TIER: 99999,
  EVENT_TYPE_1: 1,
  EVENT_TYPE_2: 2,
  EVENT_TYPE_3: 3,
  EVENT_TYPE_4: 4,
  EVENT_TYPE_5: 5,
  EVENT_TYPE_7: 7,
  /** Two kinds of riddles, a talk, a choice, a chest, finger-guessing. */
  EVENT_TYPE_9: 9,
  EVENT_TYPE_10: 10,
  EVENT_TYPE_14: 14,
  EVENT_TYPE_15: 15,
  EVENT_TYPE_17: 17,
  EVENT_TYPE_22: 22,
  EVENT_TYPE_23: 23,
  /** A merchant, and a wheel of prizes. */
  EVENT_TYPE_24: 24,
  EVENT_TYPE_25: 25,
  EVENT_TYPE_100: 100,
  /** Healers: nobody would ever fall. */
  NOT_FIGHT_HERO_LIST: [105050, 205030, 305030, 405030] as readonly number[],
  /** What a potion that kills costs in gold. */
  GOODS_MONEY: 30,

  SET_ADVENTURE_MAIN_UI_DATA: eventOf<[board: AdventureBoardData]>('SET_ADVENTURE_MAIN_UI_DATA'),
  /** Who fights next; with what is known of him when the player has just chosen him. */
  CHANGE_FIGHT_UI_SELECT_HERO: eventOf<[id: number, hero: AdventureHeroData | null]>('CHANGE_FIGHT_UI_SELECT_HERO'),
  UPDATE_ADVENTURE_ONE_GRID_DATA: eventOf<[slab: AdventureGridData]>('UPDATE_ADVENTURE_ONE_GRID_DATA'),
  UPDATE_ADVENTURE_MAIN_UI_KILL_BOSS_DATA: eventOf<[kills: number, next: number, isOver: boolean]>(
    'UPDATE_ADVENTURE_MAIN_UI_KILL_BOSS_DATA',
  ),
  UPDATE_ADVENTURE_MAIN_UI_RED: eventOf<[{ targetRed: boolean }]>('UPDATE_ADVENTURE_MAIN_UI_RED'),
  UPDATE_ADVENTURE_MAIN_UI_ASSET_DATA: eventOf<
    [lifePotions: number, soulPotions: number, tokens: number, lifeLeft: number, soulLeft: number]
  >('UPDATE_ADVENTURE_MAIN_UI_ASSET_DATA'),
  UPDATE_ADVENTURE_MAIN_UI_BUFF_DATA: eventOf<[buffs: readonly AdventureBuffData[]]>('UPDATE_ADVENTURE_MAIN_UI_BUFF_DATA'),
  UPDATE_ADVENTURE_TARGET_DATA: eventOf<[chests: readonly AdventureKillTarget[]]>('UPDATE_ADVENTURE_TARGET_DATA'),
  SET_ADVENTURE_HERO_MAIN_UI_DATA: eventOf<[slots: PickSlots, hero: HeroRecord]>('SET_ADVENTURE_HERO_MAIN_UI_DATA'),
  SET_ADVENTURE_FIGHT_UI_DATA: eventOf<[duel: AdventureFightData]>('SET_ADVENTURE_FIGHT_UI_DATA'),
  SET_ADVENTURE_USE_SPECIAL_UI_DATA: eventOf<PotionTold>('SET_ADVENTURE_USE_SPECIAL_UI_DATA'),
  SELECT_USE_SPECIAL_CHOICE_HERO: eventOf<[id: number]>('SELECT_USE_SPECIAL_CHOICE_HERO'),
  SELECT_USE_SPECIAL_CHOICE_BOSS: eventOf<[slab: number]>('SELECT_USE_SPECIAL_CHOICE_BOSS'),
  SET_ADVENTURE_BUFF_UI_DATA: eventOf<[buffs: readonly AdventureBuffData[], status: number]>('SET_ADVENTURE_BUFF_UI_DATA'),
  SET_ADVENTURE_SET_FAIL_UI_DATA: eventOf<[number, number]>('SET_ADVENTURE_SET_FAIL_UI_DATA'),
  SET_ADVENTURE_RESULT_UI_DATA: eventOf<[goods: readonly FoundGoods[]]>('SET_ADVENTURE_RESULT_UI_DATA'),
  SET_ADVENTURE_TARGET_AWARD_DATA: eventOf<[TargetAwardData]>('SET_ADVENTURE_TARGET_AWARD_DATA'),
  SET_ADVENTURE_RANK_DATA: eventOf<[page: Received<15001>]>('SET_ADVENTURE_RANK_DATA'),

  SET_ADVENTURE_ANSWER_UI_DATA: eventOf<[AdventureAnswerData]>('SET_ADVENTURE_ANSWER_UI_DATA'),
  UPDATE_ADVENTURE_ANSWER_UI_DATA: eventOf<[chosen: number, right: number]>('UPDATE_ADVENTURE_ANSWER_UI_DATA'),
  SET_ADVENTURE_TALK_DATA: eventOf<[AdventureTalkData]>('SET_ADVENTURE_TALK_DATA'),
  SET_ADVENTURE_BOX_DATA: eventOf<[slab: number]>('SET_ADVENTURE_BOX_DATA'),
  SET_ADVENTURE_MORRA_UI_DATA: eventOf<[AdventureMorraData]>('SET_ADVENTURE_MORRA_UI_DATA'),
  UPDATE_ADVENTURE_MORRA_DATA: eventOf<[own: number, rival: number]>('UPDATE_ADVENTURE_MORRA_DATA'),
  SET_ADVENTURE_LOTTERY_UI_DATA: eventOf<[AdventureLotteryData]>('SET_ADVENTURE_LOTTERY_UI_DATA'),
  SET_ADVENTURE_LOTTERY_SELECT_GOODS: eventOf<[place: number]>('SET_ADVENTURE_LOTTERY_SELECT_GOODS'),
  SET_ADVENTURE_SHOP_DATA: eventOf<[TreasuryData]>('SET_ADVENTURE_SHOP_DATA'),
  /** These goods have been sold, wherever they are shown. */
  UPDATE_ADVENTURE_SHOP_DATA: eventOf<[aid: number]>('UPDATE_ADVENTURE_SHOP_DATA'),
  SET_ADVENTURE_MYSTIC_SHOP_DATA: eventOf<[wares: TombWare[]]>('SET_ADVENTURE_MYSTIC_SHOP_DATA'),
  SET_ADVENTURE_SHOP_BUY_DATA: eventOf<[TombWare]>('SET_ADVENTURE_SHOP_BUY_DATA'),
} as const;
