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
  /** The slab's picture: it tells where this happens. */
  iconId: number;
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
  data: Received<11061>;
  /** When it closes. */
  time: number;
}

/** Who came by himself stands on a slab, who was called with a token doesn't. */
export enum EMerchant {
  met = 0,
  called = 1,
}

export type MerchantData = { type: EMerchant.met; data: Received<11067> } | { type: EMerchant.called; data: Received<11082> };

export enum ETombShop {
  treasury = 1,
  met = 2,
  called = 3,
}

type Price = Pick<AdventureShopGoods, 'loss_item' | 'loss_num' | 'gain_item' | 'gain_num'>;

export type TombPurchase =
  | { type: ETombShop.treasury; data: AdventureShopGoods }
  | { type: ETombShop.met; data: Price & { id: number; grid_id: number } }
  | { type: ETombShop.called; data: Price & { id: number } };

/** Potions, of which several can be bought at once. */
export interface PotionOffer {
  goods_name: string;
  goods_color: number;
  price: number;
  priceType: number;
}
