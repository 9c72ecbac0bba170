import { group, list, scroller } from '../../core/kit/elements';
import type { TabData } from '../../core/views/TabData';
import { type TabItem, UiTabRenderer5 } from '../../core/views/UiTabRenderers';
import { Collection } from '../../engine/ui/Collection';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';

const ComTabBarUISkin = group({ width: 680, height: 76 }, [
  scroller({ id: 'tabScroll', left: 0, right: 0, top: 0, bottom: 0, horizontal: true, vertical: false }, [
    list({ id: 'tabList', layout: { direction: 'across' } }),
  ]),
]);

/** A strip of tabs made of their names; it tells which one was chosen. Its owner chooses the first. */
export class ComTabBarUi extends skinned(Group, ComTabBarUISkin) {
  private m_listCollection = new Collection<TabItem>();

  constructor(
    private m_nameGroup: readonly string[] = [],
    public backFun?: (index: number) => void,
  ) {
    super();
    this.tabList.itemRenderer = UiTabRenderer5;
    this.tabList.dataProvider = this.m_listCollection;
    this.addTabGroup(m_nameGroup);
  }

  addTabGroup(names: readonly string[]): void {
    this.m_nameGroup = names;
    this.m_listCollection.source = names.map((tabName, index): TabData => ({
      tabName,
      isSelect: false,
      isVisible: true,
      isRedVisible: false,
      clickCb: () => this.tabClick(index),
    }));
  }

  /** A place without a tab leaves none chosen. */
  selectTab(index: number): void {
    this.m_listCollection.source.forEach((tab, i) => ((tab as TabData).isSelect = i === index));
    if (index in this.m_nameGroup) this.backFun?.(index);
    this.m_listCollection.refresh();
  }

  tabClick(index: number): void {
    this.selectTab(index);
  }
}

export const tabBar = element(ComTabBarUi);
