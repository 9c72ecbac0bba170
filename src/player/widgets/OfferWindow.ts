import { backButton, group, image, list, panel, plaque, scroller } from '../../core/kit/elements';
import { sharedGround, showSharedGround } from '../../core/kit/scenery';
import type { TabData } from '../../core/views/TabData';
import { TabbedWin, type TabPage } from '../../core/views/TabbedWin';
import { UiTabRenderer4 } from '../../core/views/UiTabRenderers';
import type { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';

/** Where the pages of offers lie, below the tabs and above the notices: the paper, and what stands on it. */
const PAPER = { left: 2, right: 2, top: 270, bottom: 168 };
export const OFFERS = { left: 22, right: 22, top: 290, bottom: 186, width: 676 } as const;

const HEAD = 290;

const OfferWindowSkin = group({}, [
  ...sharedGround,
  // A land of its own behind title and tabs, where a window has one.
  image({ id: 'headImg', width: 720, height: HEAD }),
  panel(PAPER),
  group({ id: 'contentGroup', left: 0, right: 0, top: 0, bottom: 0 }),
  backButton({ id: 'backBtn', x: 16, y: 134 }),
  group({ x: 104, y: 128, width: 220 }, plaque({ id: 'titleLabel', width: 220 })),
  scroller({ id: 'tabScroll', left: 10, right: 2, y: 206, height: 72, horizontal: true, vertical: false }, [
    list({ id: 'tabList', virtual: false, layout: { direction: 'across' }, itemRenderer: UiTabRenderer4 }),
  ]),
]);

/** A page that isn't always there; its number stays the same whichever others are. */
export interface NumberedPage extends TabPage {
  id: number;
  isLeftOut: boolean;
}

/** What is on offer, a page each: the recharge hall, the welfare window, and those of activities. */
export abstract class OfferWindow extends skinned(TabbedWin, OfferWindowSkin) {
  private pages: readonly NumberedPage[] = [];

  protected override get pageHolder(): Group {
    return this.contentGroup;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showSharedGround(this);
    this.addClick(this.backBtn, this.onHide);
  }

  /** The page that the player is led to, unless he sees it already. */
  protected goToTab(tab: number): void {
    if (tab !== this.cur_select_index) this.selectTab(tab);
  }

  /** Shows these pages but those that are left out now; whoever is led to one of them sees it all the same. */
  protected openPages(pages: readonly NumberedPage[], first?: number): void {
    const isShown = ({ id, isLeftOut }: NumberedPage) => !isLeftOut || id === first;
    // Behind the others nobody sees that its tab is missing.
    this.pages = pages.filter(isShown).sort((a, b) => Number(a.isLeftOut) - Number(b.isLeftOut));
    this.openTabs(this.pages, Math.max(this.placeOf(first), 0));
    this.pages.forEach(({ isLeftOut }, i) => this.setTagIsVisible(i, !isLeftOut));
  }

  /** The number of the page that is shown. */
  protected get shownPage(): number | undefined {
    return this.pages[this.cur_select_index]?.id;
  }

  private placeOf(id: number | undefined): number {
    return this.pages.findIndex((page) => page.id === id);
  }

  protected goToPage(id?: number): void {
    const place = this.placeOf(id);
    if (place >= 0) this.goToTab(place);
  }

  protected setPageRed(id: number, isRed: boolean): void {
    this.setTagRedIsVisible(this.placeOf(id), isRed);
  }

  protected tabAt(position: number): TabData | undefined {
    return this.m_listCollection?.getItemAt(position);
  }
}
