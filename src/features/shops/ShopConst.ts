import { eventOf } from '../../core/event';
import type { Received } from '../../net/received';
import type { Goods } from './shopTables';

/** Shops whose goods and prices are fixed. Ids of goods begin with the number of their shop. */
export enum shopType {
  Normal = 101,
  Expedition = 301,
  Arena = 401,
  Guild = 501,
  General = 601,
  Warlords = 801,
  GodAnimalLotto = 901,
}

/** Shops that lay out other goods for each player, each to be bought once. The last three are the halls of the bazaar. */
export enum refreshShopType {
  Hero = 1,
  Treasure = 2,
  Spirit = 3,
  Weapon = 4,
  Kit = 5,
}

/** Pages of the shops' window. */
export enum tabType {
  Normal = 1,
  Hero = 2,
  Expedition = 3,
  Arena = 4,
  Guild = 5,
  Treasure = 6,
}

/** Pages of the window of shops that several servers share. */
export enum kfTabType {
  warlords = 8,
}

/** Halls of the bazaar. */
export enum marketTab {
  Spirit = 0,
  Weapon = 1,
  Kit = 2,
}

export const ShopConst = {
  shopType,
  refreshShopType,
  tabType,
  kfTabType,
  marketTab,

  /** How much of a shop's goods the player may still buy is known anew. */
  SHOP_DATA_UPDATE: eventOf('SHOP_DATA_UPDATE'),
  /** The player has bought something whose price is fixed. */
  SHOP_DATA_SINGLE: eventOf<[purchase: Received<12101>]>('SHOP_DATA_SINGLE'),
  /** What the quantity dialog asks about. */
  SHOP_BATCH_USE_SET_DATA: eventOf<[goods: Goods]>('SHOP_BATCH_USE_SET_DATA'),
  /** A shop has laid out other goods. */
  REFRESH_SHOP_UPDATE: eventOf<[type: refreshShopType]>('REFRESH_SHOP_UPDATE'),
  /** One of them was bought. */
  REFRESH_SHOP_SINGLE: eventOf<[pos: number]>('REFRESH_SHOP_SINGLE'),
} as const;
