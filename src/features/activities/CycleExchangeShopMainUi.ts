import { DesenoActivityConst, activityStatus } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';
import { marketPages } from './CycleExchangeShopUi';
import { MarketWindow } from './MarketWindow';

/** All markets that are open, each with tokens of its own. */
export class CycleExchangeShopMainUi extends MarketWindow {
  constructor() {
    super();
    this.follow(DesenoActivityCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { firstMarket } = DesenoActivityCtrl.getInstance();
    const activities = DesenoActivityCtrl.getInstance().getCurlModel();
    this.openMarkets(
      marketPages.map((market) => ({ ...market, isLeftOut: activities.getActivityStatus(market.id) === activityStatus.close2 })),
      firstMarket,
    );
    this.addDataEventListener(DesenoActivityConst.SELECT_MARKET, this.goToPage, this);
  }
}
