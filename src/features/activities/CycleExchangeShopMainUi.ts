import { buttonLooks } from '../../core/kit/buttonLooks';
import { button, group, remoteIcon } from '../../core/kit/elements';
import type { TabData } from '../../core/views/TabData';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import type { RendererClass } from '../../engine/ui/List';
import { skinned } from '../../engine/ui/skin';
import { OfferWindow } from '../../player/widgets/OfferWindow';
import { marketPages } from './CycleExchangeShopUi';
import { activityStatus, DesenoActivityConst } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';

const MarketTabSkin = group({ width: 120, height: 72 }, [
  button({ id: 'tabBtn', look: buttonLooks.tab, x: 4, width: 112, height: 72 }, [
    remoteIcon({ id: 'iconImg', horizontalCenter: 0, y: 3, width: 62, height: 62 }),
  ]),
]);

/** A market's sign. */
class MarketTab extends skinned(ItemRenderer<TabData>, MarketTabSkin) {
  constructor() {
    super();
    this.tabBtn.addEventListener(Touch.tap, () => this.data?.clickCb?.());
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { tabName, isSelect, isVisible } = this.data;
    this.iconImg.icon = marketPages.find(({ name }) => name === tabName)?.icon ?? '';
    this.tabBtn.enabled = !isSelect;
    this.tabBtn.visible = isVisible;
  }
}

/** All markets that are open, each with tokens of its own. */
export class CycleExchangeShopMainUi extends OfferWindow {
  constructor() {
    super();
    this.follow(DesenoActivityCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { firstMarket } = DesenoActivityCtrl.getInstance();
    const activities = DesenoActivityCtrl.getInstance().getCurlModel();
    this.tabList.itemRenderer = MarketTab as RendererClass<unknown>;
    this.openPages(
      marketPages.map((market) => ({ ...market, isLeftOut: activities.getActivityStatus(market.id) === activityStatus.close2 })),
      firstMarket,
    );
    this.addDataEventListener(DesenoActivityConst.SELECT_MARKET, this.goToPage, this);
  }

  /** The signs have no words. */
  override selectTab(position: number): void {
    super.selectTab(position);
    this.titleLabel.text = this.m_nameGroup?.[position] ?? '';
  }
}
