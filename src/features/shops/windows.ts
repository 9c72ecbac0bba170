/*
 * Ties the view ids of the shops, the market and the treasure wheels to the window classes behind
 * them, so that a window's class can be found by its `ViewConst` id.
 */
import { ViewConst } from '../../core/views/ViewConst';
import { MarketUi } from './market/MarketUi';
import { ShopBatchBuyUi } from './ShopBatchBuyUi';
import { ShopKfUi } from './ShopKfUi';
import { ShopUi } from './ShopUi';
import { TreasureProbabilityUi } from './treasure/TreasureProbabilityUi';
import { TreasureUI } from './treasure/TreasureUI';

export const windows = {
  [ViewConst.shopUi]: ShopUi,
  [ViewConst.shopKfUi]: ShopKfUi,
  [ViewConst.shopBatchBuyUi]: ShopBatchBuyUi,
  [ViewConst.marketUi]: MarketUi,
  [ViewConst.treasureUi]: TreasureUI,
  [ViewConst.treasureProbabilityUi]: TreasureProbabilityUi,
};
