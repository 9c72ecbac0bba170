import type { Received } from '../../net/received';

export interface AdventureAnswerAward {
  base_id: number;
  quantity: number;
}

/** One of the heroes to choose from. */
export interface AnswerOption {
  grid_id: number;
  /** The hero's id, as text. */
  base_id: string;
  /** From 1 on. */
  index: number;
}

export interface AdventureAnswerData {
  grid_id: number;
  txt: string;
  answerList: AnswerOption[];
  curIndex: number;
  maxIndex: number;
  /** For the right answers so far, and for nothing but right ones. */
  curAward: AdventureAnswerAward[];
  allAward: AdventureAnswerAward[];
}

export interface AdventureTalkData {
  /** Where it happens. */
  picture: string;
  data: Received<11072>;
}

/** Stakes, two of coin and two of gold, on this slab. */
export interface AdventureMorraData {
  money1: number;
  money2: number;
  money3: number;
  money4: number;
  id: number;
}

export interface WheelPrize {
  base_id: number;
  pos: number;
  num: number;
}

export interface AdventureLotteryData {
  id: number;
  eid: number;
  /** By their places. */
  list: WheelPrize[];
}

export type AdventureShopGoods = Received<11061>['list'][number];

export interface TreasuryData {
  wares: TombWare[];
  /** When it closes. */
  time: number;
}

/** Where goods are sold: in the treasury, by a merchant on a slab, by one who was called with a token. */
export enum ETombShop {
  treasury = 1,
  met = 2,
  called = 3,
}

export interface TombWare {
  shop: ETombShop;
  goods: AdventureShopGoods;
  /** Where the merchant stands; 0 without one. */
  slab: number;
}
