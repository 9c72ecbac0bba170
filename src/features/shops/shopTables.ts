import type { AwardList, OrEmpty } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';
import type { Received } from '../../net/received';

/** What one purchase costs, by how many were made before. */
export interface ShopPriceTier {
  key: number;
  min_count: number;
  max_count: number;
  loss: AwardList;
  /** In tenths; 0 for none. */
  discount: number;
}

/** Goods of a shop whose price list is fixed, as the file holds them. */
export interface ShopGoodsRow {
  id: number;
  /** What is sold, and how many pieces at once. */
  base_id: number;
  num: number;
  shop_type: number;
  tab: number;
  page: number;
  page_name: string;
  sort: number;
  bind: number;
  /** The currency and the price; what counts is the price list. */
  label: string;
  price: number;
  /** The role level that sees the goods. */
  lv_limit: number;
  /** The VIP level that may buy them. */
  vip_limit: number;
  vip_buy_limit: string;
  /** Purchases in a day, a week and altogether, 0 for any number. The server says what holds for the player. */
  limit: number;
  week_limit: number;
  total_limit: number;
  opentime_limit: string;
  conds: string;
  /** What must be reached before the goods can be bought. */
  shop_desc: string;
  goods_tips: string;
  today_buy_loss: OrEmpty<Record<string, ShopPriceTier>>;
}

/** How often the player has bought something, and how often he may; at most 0 times means any number. */
type PurchaseCounts = Omit<Received<12100>['goods'][number], 'id'>;

/** Goods with a fixed price, and what the server has told of the player's purchases. */
export interface ShopGoodsEntry extends ShopGoodsRow, Partial<PurchaseCounts> {
  is_refresh_shop?: false;
}

/** Something that a shop has laid out for this player alone. */
export interface RefreshShopGoodsEntry extends Readonly<Received<12110>['list'][number]> {
  /** The shop. */
  type: number;
  is_refresh_shop: true;
}

export type Goods = ShopGoodsEntry | RefreshShopGoodsEntry;

/** What such a shop has laid out, in its order, and how often it still lays out other goods. */
export interface RefreshShopData extends Omit<Received<12110>, 'list'> {
  list: RefreshShopGoodsEntry[];
}

/** What it costs when a shop shall lay out other goods. */
export interface RefreshCostRow {
  shop_type: number;
  refresh_loss_1: AwardList;
  refresh_loss_2: '';
}

export interface ShopTable {
  '1': Record<string, ShopGoodsRow>;
  refresh_shop: Record<string, RefreshCostRow>;
}

export const shopData = tableOf<ShopTable>('shop_data');
