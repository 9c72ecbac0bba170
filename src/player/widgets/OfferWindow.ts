import { backButton, group, image, label, list, panel, scroller } from '../../core/kit/elements';
import { sharedGround, showSharedGround } from '../../core/kit/scenery';
import type { TabData } from '../../core/views/TabData';
import { TabbedWin } from '../../core/views/TabbedWin';
import { UiTabRenderer4 } from '../../core/views/UiTabRenderers';
import type { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';

/** Where the pages of offers lie, below the tabs and above the notices: the paper, and what stands on it. */
const PAPER = { left: 2, right: 2, top: 270, bottom: 168 };
export const OFFERS = { left: 22, right: 22, top: 290, bottom: 186, width: 676 } as const;

const OfferWindowSkin = group({}, [
  ...sharedGround,
  panel(PAPER),
  group({ id: 'contentGroup', left: 0, right: 0, top: 0, bottom: 0 }),
  backButton({ id: 'backBtn', x: 16, y: 134 }),
  image({ source: 'plaque_title', x: 104, y: 128, width: 220 }),
  label({ id: 'titleLabel', styleName: 'title', size: 36, letterSpacing: 2, align: 'center', x: 104, y: 140, width: 220 }),
  scroller({ id: 'tabScroll', left: 10, right: 10, y: 206, height: 72, horizontal: true, vertical: false }, [
    list({ id: 'tabList', virtual: false, layout: { direction: 'across' }, itemRenderer: UiTabRenderer4 }),
  ]),
]);

/** What is on offer, a page each: the recharge hall, the welfare window, and those of activities. */
export abstract class OfferWindow extends skinned(TabbedWin, OfferWindowSkin) {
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

  protected tabAt(position: number): TabData | undefined {
    return this.m_listCollection?.getItemAt(position);
  }
}
