import { drawInPlaceOf } from '../../engine/app';
import { contained } from '../../engine/errors';
import { Collection } from '../../engine/ui/Collection';
import type { Group } from '../../engine/ui/Group';
import type { List } from '../../engine/ui/List';
import { SoundMgr } from '../SoundMgr';
import type { TabData } from './TabData';
import { OPEN_FAILED, ViewMgr } from './ViewMgr';
import { type ViewClass, ViewUiBase } from './ViewUiBase';

/** One tab of a window, and all that belongs to it. */
export interface TabPage {
  name: string;
  page: ViewClass;
  /** The tab's red dot, by its place in the tree. */
  red?: string;
  /** 1 picks the tab's second look. */
  btnType?: number;
}

/** A window with a row of tabs, each with a page that is made when it is first chosen and then only shown and hidden. */
export abstract class TabbedWin extends ViewUiBase {
  /** From the skin. */
  declare readonly tabList: List;
  protected m_listCollection: Collection<TabData> | undefined = new Collection<TabData>();
  protected m_nameGroup: string[] | undefined;
  protected m_pageClassGroup: ViewClass[] | undefined;
  protected m_pageGroup: (ViewUiBase | undefined)[] = [];
  protected cur_select_index = -1;

  /** What the pages lie in. */
  protected get pageHolder(): Group {
    return this;
  }

  /** Shows these tabs and chooses the first. The skin's `tabList` says what they look like. */
  protected openTabs(tabs: readonly TabPage[], first = 0): void {
    this.tabList.dataProvider = this.m_listCollection;
    this.addTabGroup(
      tabs.map(({ name }) => name),
      tabs.map(({ page }) => page),
      tabs.map(({ btnType = 0 }) => btnType),
    );
    tabs.forEach(({ red }, i) => this.changeTab(i, { red }));
    this.selectTab(first);
  }

  /** The tabs by name, with the class of each page; both optional lists go by the same places. */
  addTabGroup(
    names: readonly string[] | undefined,
    pages: readonly ViewClass[] | undefined,
    btnTypes?: readonly number[],
    extraData?: readonly unknown[],
  ): void {
    if (!names || !pages) return;
    this.m_nameGroup = [...names];
    names.forEach((tabName, i) =>
      this.m_listCollection?.addItem({
        tabName,
        btnType: btnTypes ? btnTypes[i] : 0,
        extraData: extraData?.[i],
        isSelect: false,
        isVisible: true,
        isRedVisible: false,
        clickCb: () => this.tabClick(i),
      }),
    );
    this.m_pageClassGroup = [...pages];
  }

  setTagIsVisible(position: number, isVisible: boolean): void {
    this.changeTab(position, { isVisible });
  }

  setTagRedIsVisible(position: number, isRedVisible: boolean): void {
    this.changeTab(position, { isRedVisible });
  }

  private changeTab(position: number, change: Partial<TabData>): void {
    const tab = this.m_listCollection?.getItemAt(position);
    if (!tab) return;
    Object.assign(tab, change);
    this.m_listCollection!.refresh();
  }

  protected get selectedPage(): ViewUiBase | undefined {
    return this.m_pageGroup[this.cur_select_index];
  }

  selectTab(position: number): void {
    const before = this.selectedPage;
    this.m_listCollection?.source.forEach((tab, i) => {
      tab.isSelect = i === position;
      if (tab.isSelect) this.cur_select_index = i;
      const isDone = contained(`page "${tab.tabName}" of ${this.m_viewName}`, () => {
        this.setPageVisible(i, tab.isSelect);
        return true;
      });
      if (!isDone) ViewMgr.getInstance().showTips(OPEN_FAILED);
    });
    this.m_listCollection?.refresh();
    const page = this.selectedPage;
    // The tab answers the finger at once, whatever its page needs.
    if (before && page && page !== before) drawInPlaceOf(before, page);
  }

  setPageVisible(position: number, visible: boolean): void {
    let page = this.m_pageGroup[position];
    if (!page) {
      const type = visible ? this.m_pageClassGroup?.[position] : undefined;
      if (!type) return;
      page = new type();
      // It lies over the window's tabs and buttons, which stay in reach around what it shows.
      page.touchEnabled = false;
      page.setCtrl(this.m_curCtrl);
      page.setModel(this.m_curModel);
      this.m_pageGroup[position] = page;
      this.pageHolder.addChild(page);
    }
    page.visible = visible;
    if (visible) page.onShow();
    else page.onHide();
  }

  protected tabClick(position: number): void {
    this.selectTab(position);
    if (!this.m_curCtrl) return;
    this.m_curCtrl.pageSelect(position);
    SoundMgr.getInstance().playSound('ui/viewclick');
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    for (const page of this.m_pageGroup) page?.resize(width, height);
  }

  /** Takes all tabs and their pages away; others may follow. */
  removeTabs(): void {
    this.m_listCollection?.removeAll();
    this.m_pageClassGroup = undefined;
    for (const page of [...this.m_pageGroup].reverse()) {
      if (page) contained(`closing a page of ${this.m_viewName}`, () => page.onDestroy());
      page?.destroy();
    }
    this.m_pageGroup = [];
    this.cur_select_index = -1;
  }

  override onDestroy(): void {
    super.onDestroy();
    this.removeTabs();
    this.m_listCollection = undefined;
    this.tabList.dataProvider = undefined;
  }
}
