import { Touch } from '../../engine/events/TouchEvent';
import { Collection } from '../../engine/ui/Collection';
import { skinned } from '../../engine/ui/skin';
import { clientTables } from '../clientTables';
import { backButton, group, image, label, list, panel, scroller } from '../kit/elements';
import { SoundMgr } from '../SoundMgr';
import { CommonUtils } from '../utils/CommonUtils';
import type { TabData } from './TabData';
import { UiTabRenderer5 } from './UiTabRenderers';
import { type ViewClass, ViewUiBase } from './ViewUiBase';

const SystemBaseWinSkin = group({}, [
  group({ id: 'contentGroup', left: 0, top: 0 }),
  group({ id: 'resizeGroup', horizontalCenter: 0, verticalCenter: 0, width: 720, height: 1092 }, [
    panel({ left: 6, right: 6, top: 40, bottom: 0 }),
    image({ source: 'plaque_title', horizontalCenter: 0, top: 0, width: 320 }),
    label({ id: 'systemName', styleName: 'title', horizontalCenter: 0, top: 14, size: 38 }),
    backButton({ id: 'backBtn', x: 8, y: 6 }),
    scroller({ id: 'tabScroll', left: 24, right: 24, top: 84, height: 76, horizontal: true, vertical: false }, [
      list({ id: 'tabList', virtual: false, layout: { direction: 'across' } }),
    ]),
  ]),
]);

/** A full-screen window with a title, a back button and a row of tabs, each with a page that is made when it is first chosen. */
export class SystemBaseWin extends skinned(ViewUiBase, SystemBaseWinSkin) {
  protected DEFAULT_SIZE_W = 720;
  protected DEFAULT_SIZE_H = 1092;
  /** The title follows the chosen tab. */
  protected m_isCanSetName = false;
  protected m_listCollection: Collection<TabData> | undefined = new Collection<TabData>();
  protected m_nameGroup: string[] | undefined;
  protected m_pageClassGroup: ViewClass[] | undefined;
  protected m_pageGroup: (ViewUiBase | undefined)[] = [];

  constructor() {
    super();
    this.showMask();
    this.setMaskClickFunc(this.clickBacktn, this);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tabList.itemRenderer = UiTabRenderer5;
    this.tabList.dataProvider = this.m_listCollection;
    CommonUtils.regUiClickEffect(this.backBtn);
    this.addObjEvtListener(this.backBtn, Touch.tap, this.closeView, this);
    this.resizeGroup.setSize(this.DEFAULT_SIZE_W, this.DEFAULT_SIZE_H);
  }

  /** A tap beside the window, which a running tutorial must not lose. */
  clickBacktn(): void {
    if (!clientTables().isGuiding()) this.closeView();
  }

  closeView(): void {
    super.onHide();
  }

  hideBackBtn(): void {
    this.backBtn.visible = false;
  }

  /** The tabs by name, with the class of each page; both optional lists go by the same places. */
  addTabGroup(names: readonly string[] | undefined, pages: readonly ViewClass[] | undefined, btnTypes?: readonly number[], extraData?: readonly unknown[]): void {
    if (!names || !pages) return;
    this.m_nameGroup = [...names];
    names.forEach((tabName, i) => this.m_listCollection?.addItem({
      tabName, btnType: btnTypes ? btnTypes[i] : 0, extraData: extraData?.[i], isSelect: false, isVisible: true, isRedVisible: false,
      clickCb: () => this.tabClick(i),
    }));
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

  selectTab(position: number): void {
    this.m_listCollection?.source.forEach((tab, i) => {
      tab.isSelect = i === position;
      this.setPageVisible(i, tab.isSelect);
    });
    this.m_listCollection?.refresh();
  }

  setPageVisible(position: number, visible: boolean): void {
    let page = this.m_pageGroup[position];
    if (!page) {
      const type = visible ? this.m_pageClassGroup?.[position] : undefined;
      if (!type) return;
      page = new type();
      page.setCtrl(this.m_curCtrl);
      page.setModel(this.m_curModel);
      this.m_pageGroup[position] = page;
      this.addChild(page);
    }
    page.visible = visible;
    if (!visible) {
      page.onHide();
      return;
    }
    page.onShow();
    if (this.m_isCanSetName) this.setTitle(this.m_nameGroup?.[position] ?? '');
  }

  setTitle(title: string): void {
    this.systemName.text = title;
  }

  protected tabClick(position: number): void {
    this.selectTab(position);
    if (!this.m_curCtrl) return;
    this.m_curCtrl.pageSelect(position);
    SoundMgr.getInstance().playSound('ui/viewclick');
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.contentGroup.setSize(width, height);
    for (const page of this.m_pageGroup) page?.resize(width, height);
  }

  /** Before the window is shown, from a subclass's constructor. */
  override setSize(width: number, height: number): void {
    if (this.isBuilt) {
      super.setSize(width, height);
      return;
    }
    this.DEFAULT_SIZE_W = width;
    this.DEFAULT_SIZE_H = height;
  }

  override onDestroy(): void {
    super.onDestroy();
    this.m_listCollection?.removeAll();
    this.m_listCollection = undefined;
    this.tabList.dataProvider = undefined;
    CommonUtils.unRegUiClickEffect(this.backBtn);
    this.m_pageClassGroup = undefined;
    for (const page of [...this.m_pageGroup].reverse()) {
      page?.onDestroy();
      page?.destroy();
    }
    this.m_pageGroup = [];
  }
}
