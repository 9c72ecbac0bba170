import type { AwardList, OrEmpty } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';

/** What one purchase costs, by how many were made before. */
export interface ShopPriceTier {
  key: number;
  min_count: number;
  max_count: number;
  loss: AwardList;
  /** In tenths; 0 for none. */
  discount: number;
}

/** Goods of a shop whose price list is fixed. */
export interface ShopGoodsEntry {
  id: number;
  /** What is sold, and how many pieces at once. */
  base_id: number;
  num: number;
  shop_type: number;
  tab: number;
  page: number;
  page_name: string;
  bind: number;
  /** The role level that sees the goods. */
  lv_limit: number;
  vip_limit: number;
  shop_desc: string;
  today_buy_loss: OrEmpty<Record<string, ShopPriceTier>>;
}

export interface ShopTable {
  '1': Record<string, ShopGoodsEntry>;
}

export const shopData = tableOf<ShopTable>('shop_data');
