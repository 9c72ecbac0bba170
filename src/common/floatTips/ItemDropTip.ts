import type { ItemDataConfig } from '../tables/playerTables';

/** Goods that float up over the screen. */
export interface ItemDropTip {
  base_id: number;
  count: number;
  propsVo: ItemDataConfig;
}
