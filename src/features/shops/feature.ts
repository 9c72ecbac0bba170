import type { GameFeature } from '../../player/main/doors';
import { EActivityId, EFuncType } from '../../player/main/NCityConst';
import { MarketCtrl } from './market/MarketCtrl';
import { marketTab, tabType } from './ShopConst';
import { ShopCtrl } from './ShopCtrl';
import { shopMessages } from './shopMessages';
import { treasureTab } from './treasure/TreasureConst';
import { TreasureCtrl } from './treasure/TreasureCtrl';
import { treasureMessages } from './treasure/treasureMessages';

const shop = (tab?: tabType) => () => ShopCtrl.getInstance().openShopUi(tab);
const market = (tab?: marketTab) => () => ShopCtrl.getInstance().openMarketUi(tab);
const treasure = (tab?: treasureTab) => () => TreasureCtrl.getInstance().showTreasureView(tab);

export const feature: GameFeature = {
  controllers: { ShopCtrl, MarketCtrl, TreasureCtrl },
  messages: [shopMessages, treasureMessages],
  doors: {
    funcs: { [EFuncType.shop]: shop(), [EFuncType.market]: market() },
    icons: { [EActivityId.luckyRoulette]: treasure() },
    ways: {
      1: shop(tabType.Normal),
      2: shop(tabType.Hero),
      3: shop(tabType.Expedition),
      4: shop(tabType.Arena),
      5: shop(tabType.Guild),
      6: shop(tabType.Treasure),
      7: market(marketTab.Spirit),
      8: market(marketTab.Weapon),
      9: market(marketTab.Kit),
      37: treasure(treasureTab.normal),
      40: treasure(treasureTab.advanced),
    },
  },
};
