import type { BagCell } from '../../player/bag/ItemShowData';
import { group, jadeButton, list } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Component } from '../../engine/ui/Component';
import type { RendererClass } from '../../engine/ui/List';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { NOTICE_STRIP } from '../../player/main/MainConst';
import { BackpackConst, type EItemType } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import type { BagRow } from '../../player/bag/bagCells';
import { pageScroller } from '../../player/widgets/pageScroller';

/** Where the list begins. */
const TOP = 218;
/** A button below the list stays in sight while notices run. */
const BUTTON = { bottom: NOTICE_STRIP.bottom + NOTICE_STRIP.height + 4, gap: 8 };

const below = { width: 240, horizontalCenter: 0, bottom: BUTTON.bottom, visible: false } as const;

const BackpackUiSkin = group({}, [
  pageScroller({ id: 'itemScroll', left: 20, right: 20, top: TOP }, [list({ id: 'goodsList' })]),
  jadeButton({ id: 'sellBtn', label: '批量出售', ...below }),
  jadeButton({ id: 'linkBtn', label: '锦囊图鉴', ...below }),
]);

/** One page of the bag: a grid of the goods of one kind, five abreast. */
export abstract class BagPage extends skinned(ViewUiBase, BackpackUiSkin) {
  abstract readonly bagType: EItemType;
  protected abstract readonly rowRenderer: RendererClass<BagRow>;
  protected readonly rowHeight: number = 134;
  /** The goods have changed since the page was built. */
  private isStale = false;
  /** Not when they were only told again: then whoever looks through them stays at his row. */
  private hasNews = false;
  private rowsInSight = 1;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.itemRenderer = this.rowRenderer;
  }

  /** The list makes room for the button below it. */
  protected showBelow(button: Component): void {
    button.visible = true;
    this.itemScroll.bottom = BUTTON.bottom + button.height + BUTTON.gap;
    this.itemScroll.footRoom = 0;
  }

  override onShow(): void {
    super.onShow();
    this.updateGoods();
  }

  /** The rows in sight share what is left of the height. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    const { top = 0, bottom = 0, footRoom } = this.itemScroll;
    const room = height - top - bottom - footRoom;
    this.rowsInSight = Math.max(Math.floor(room / this.rowHeight), 1);
    this.goodsList.layout = { gap: Math.floor((room % this.rowHeight) / this.rowsInSight) };
    if (this.visible) this.updateGoods();
  }

  /** Before the next frame is drawn, once for all that changes till then. */
  updateGoods(): void {
    this.isStale = true;
    this.hasNews ||= !NetMgr.getInstance().isRepeating;
    this.invalidateLayout();
  }

  /** Asks for the page's cells; they come as an event. */
  protected override arrange(width: number, height: number): void {
    if (this.isStale) BackpackCtrl.getInstance().selectBagType(this.bagType);
    this.isStale = false;
    super.arrange(width, height);
  }

  showBagItem(told: readonly BagCell[]): void {
    this.isStale = false;
    const { COLUMN_MAX_COUNT: abreast } = BackpackConst;
    const cells = [...told];
    // Empty cells fill the page, however tall the phone is.
    while (cells.length < this.rowsInSight * abreast) cells.push([]);
    const rows: BagRow[] = [];
    for (let first = 0; first < cells.length; first += abreast) rows.push(cells.slice(first, first + abreast));
    if (this.hasNews) this.goodsList.show(rows);
    else this.goodsList.refresh(rows);
    this.hasNews = false;
  }
}
