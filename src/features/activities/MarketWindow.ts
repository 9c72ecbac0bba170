import { buttonLooks } from '../../core/kit/buttonLooks';
import { button, group, remoteIcon } from '../../core/kit/elements';
import type { TabData } from '../../core/views/TabData';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import type { RendererClass } from '../../engine/ui/List';
import { skinned } from '../../engine/ui/skin';
import { type NumberedPage, OfferWindow } from '../../player/widgets/OfferWindow';

const MarketTabSkin = group({ width: 120, height: 72 }, [
  button({ id: 'tabBtn', look: buttonLooks.tab, x: 4, width: 112, height: 72 }, [
    remoteIcon({ id: 'iconImg', horizontalCenter: 0, y: 3, width: 62, height: 62 }),
  ]),
]);

/** A market's sign: its picture is what the tab is called. */
class MarketTab extends skinned(ItemRenderer<TabData>, MarketTabSkin) {
  constructor() {
    super();
    this.tabBtn.addEventListener(Touch.tap, () => this.data?.clickCb?.());
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { tabName, isSelect, isVisible } = this.data;
    this.iconImg.icon = tabName ?? '';
    this.tabBtn.enabled = !isSelect;
    this.tabBtn.visible = isVisible;
  }
}

/** Markets and shops whose tabs are signs. */
export abstract class MarketWindow extends OfferWindow {
  private names: ReadonlyMap<number | undefined, string> = new Map();

  protected openMarkets(markets: readonly (NumberedPage & { icon: string })[], first?: number): void {
    this.tabList.itemRenderer = MarketTab as RendererClass<unknown>;
    this.names = new Map(markets.map(({ id, name }) => [id, name]));
    this.openPages(
      markets.map((market) => ({ ...market, name: market.icon })),
      first,
    );
  }

  /** The signs have no words. */
  override selectTab(position: number): void {
    super.selectTab(position);
    this.titleLabel.text = this.names.get(this.shownPage) ?? '';
  }
}
