import { GameWorld } from '../../core/GameWorld';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { backButton, countdown, group, image, label, list, plaque, scroller } from '../../core/kit/elements';
import { sharedGround, showSharedGround } from '../../core/kit/scenery';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Button } from '../../engine/ui/Button';
import type { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import { inRows } from '../../player/heroes/heroRow';
import { priceButton } from '../../player/widgets/PriceButton';
import { purseBox } from '../../player/widgets/PurseBox';
import { ABREAST, ROW_HEIGHT } from '../../player/widgets/SaleCell';
import { shopCurrency } from './currencies';
import type { ShopPage } from './pages';
import { showRefreshPrice } from './refreshPrice';
import { ShopRow } from './ShopCell';
import { refreshShopType, ShopConst } from './ShopConst';
import { ShopCtrl } from './ShopCtrl';
import type { Goods } from './shopTables';

const BOARDS = { top: 280, bottom: 184 };
const RIGHT = { x: 500, width: 204 };

const ShopWindowSkin = group({}, [
  ...sharedGround,
  image({ id: 'wallImg', left: 2, right: 2, top: BOARDS.top - 14, bottom: BOARDS.bottom - 16, touchEnabled: true }),
  scroller({ id: 'goodsScroll', left: 12, right: 12, ...BOARDS }, [list({ id: 'goodsList' })]),
  group({ id: 'group', width: 720, height: 206 }, [
    backButton({ id: 'backBtn', x: 16, y: 134 }),
    group({ x: 104, y: 128, width: 204 }, plaque({ id: 'titleLabel', width: 204 })),
    label({ id: 'countLabel', styleName: 'nameOnPicture', size: 19, align: 'right', x: 306, y: 138, width: 184 }),
    countdown({ id: 'timeLabel', styleName: 'nameOnPicture', size: 19, align: 'right', x: 306, y: 166, width: 184 }),
    purseBox({ id: 'purse', ...RIGHT, y: 78 }),
    // Free refreshes and their count need the room that gems would take.
    priceButton({ id: 'refreshBtn', look: buttonLooks.jadeSmall, ...RIGHT, y: 132, height: 66 }),
  ]),
]);

/** Shops, a page each: goods on their boards, what the player pays with, and the way to other goods. */
export abstract class ShopWindow extends skinned(ViewUiBase, ShopWindowSkin) {
  /** From the skin. */
  declare readonly tabGroup: Group;
  /** In the order of their buttons. */
  protected abstract readonly pages: readonly ShopPage[];
  protected page: ShopPage | undefined;
  protected readonly shops = ShopCtrl.getInstance().getCurlModel();

  constructor() {
    super();
    this.follow(ShopCtrl.getInstance());
  }

  /** The one that was asked for. */
  protected get firstTab(): number {
    return this.shops.currentMain;
  }

  protected showRoom(): void {
    showSharedGround(this);
    this.wallImg.source = 'panel_paper';
    this.titleLabel.text = '商城';
    this.goodsList.itemRenderer = ShopRow;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showRoom();
    this.pages.forEach((page, i) => this.addClick(this.tabGroup.children[i], () => this.clickTab(page)));
    this.addClick(this.backBtn, this.onHide);
    this.addClick(this.refreshBtn, () => this.hasJustCome || this.clickRefresh());
    this.addDataEventListener(ShopConst.SHOP_DATA_UPDATE, this.showGoods, this);
    this.addDataEventListener(
      ShopConst.REFRESH_SHOP_UPDATE,
      (type) => type === this.page?.refresh?.type && this.listCame(),
      this,
    );
    this.addDataEventListener(ShopConst.SHOP_DATA_SINGLE, ({ id }) => this.redraw((one) => 'id' in one && one.id === id), this);
    this.addDataEventListener(
      ShopConst.REFRESH_SHOP_SINGLE,
      (pos) => this.redraw((one) => 'pos' in one && one.pos === pos),
      this,
    );
    this.select(this.pages.find(({ tab }) => tab === this.firstTab) ?? this.pages[0]);
  }

  protected clickTab(page: ShopPage): void {
    this.select(page);
  }

  protected select(page: ShopPage): void {
    this.page = page;
    this.pages.forEach((one, i) => {
      const button = this.tabGroup.children[i] as Button;
      button.enabled = one !== page;
      button.getChildByName('select')!.visible = one === page;
    });
    const { currency, refresh } = page;
    for (const part of [this.refreshBtn, this.countLabel, this.timeLabel]) part.visible = refresh !== undefined;
    this.purse.show(shopCurrency(currency).baseId, currency);
    this.goodsScroll.scrollToTop();
    if (refresh && this.shops.getRefreshShopDataByType(refresh.type)) this.showList();
    else this.showGoods();
    if (refresh) ShopCtrl.getInstance().send12110(refresh.type);
  }

  protected clickRefresh(): void {
    if (this.page?.refresh) ShopCtrl.getInstance().send12112(this.page.refresh.type);
  }

  /** What the page sells now. */
  protected goods(): readonly Goods[] {
    if (!this.page) return [];
    const { refresh, tab } = this.page;
    const goods = refresh
      ? this.shops.getRefreshShopDataByType(refresh.type)?.list
      : this.shops.getCfgShopListByTypeAndPage(tab, 1);
    return goods ?? [];
  }

  private get room(): number {
    const { top = 0, bottom = 0 } = this.goodsScroll;
    return GameWorld.winHeight - top - bottom;
  }

  /** As the goods stand on the boards; empty ones fill the wall. */
  private rows(): Goods[][] {
    const rows = inRows(this.goods(), ABREAST);
    while ((rows.length + 1) * ROW_HEIGHT <= this.room) rows.push([]);
    return rows;
  }

  protected showGoods(): void {
    const rows = this.rows();
    const gap = Math.max(this.room / rows.length - ROW_HEIGHT, 0);
    if (gap !== this.goodsList.layout.gap) this.goodsList.layout = { gap };
    this.goodsList.refresh(rows);
  }

  /** The page's shop has told what it has laid out. */
  protected listCame(): void {
    this.showList();
  }

  /** What the shop has laid out, and when it will do so again for nothing: heroes always cost something. */
  protected showList(): void {
    this.showGoods();
    const { refresh } = this.page!;
    const shop = this.shops.getRefreshShopDataByType(refresh!.type)!;
    showRefreshPrice(this.refreshBtn, shop, refresh!.word);
    this.timeLabel.halt();
    this.timeLabel.text = '';
    if (shop.type !== refreshShopType.Hero && shop.free__count_left < shop.total_free_refresh) {
      this.timeLabel.run(shop.free_refresh_time, () => ShopCtrl.getInstance().send12110(refresh!.type));
    }
  }

  /** Something was bought: only its row changes. */
  private redraw(isIt: (goods: Goods) => boolean): void {
    const at = this.goodsList.shown.findIndex((row) => (row as Goods[]).some(isIt));
    if (at >= 0) this.goodsList.dataProvider!.replaceItemAt(this.rows()[at], at);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.showGoods();
  }
}
