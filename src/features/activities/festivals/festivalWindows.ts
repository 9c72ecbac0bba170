import { loadedPicture } from '../../../core/kit/loadedPicture';
import { ViewMgr } from '../../../core/views/ViewMgr';
import type { RendererClass } from '../../../engine/ui/List';
import { OfferWindow } from '../../../player/widgets/OfferWindow';
import { OVER } from '../../../player/widgets/timeLeft';
import { activityIds } from '../DesenoActivityConst';
import { type FestivalCtrl, isTabOpen } from './FestivalCtrl';
import { type FestivalModel, keeperOf } from './FestivalModel';
import { type FestivalPages, KNOT_PAGES, PAGES } from './festivalPages';
import { festivalTabs } from './FestivalTabRenderer';
import { FIRST_TAB, type FestivalTab } from './festivalTabs';
import { MidAutumnActivityConst } from './MidAutumnActivityConst';
import { MidAutumnActivityCtrl } from './MidAutumnActivityCtrl';
import { PropitiousActivityCtrl } from './PropitiousActivityCtrl';
import { SwingGiftConst } from './SwingGiftConst';
import { SwingGiftCtrl } from './SwingGiftCtrl';

/** All that a festival has, a page each. It keeps the pages with which it was opened. */
abstract class FestivalWindow extends OfferWindow {
  protected abstract readonly ctrl: FestivalCtrl;
  protected readonly pageClasses: FestivalPages = PAGES;

  protected override childrenCreated(): void {
    this.follow(this.ctrl);
    super.childrenCreated();
    const { title, tabs, select, head, face } = this.ctrl.window;
    this.titleLabel.text = title;
    this.headImg.source = loadedPicture(head);
    this.tabList.itemRenderer = festivalTabs(tabs, face) as RendererClass<unknown>;
    this.hear(this.ctrl, select, this.goToTabOrFirst);
    this.hear(SwingGiftCtrl.getInstance(), SwingGiftConst.UPDATE_SWING_GIFT_ACTIVITY_RED, this.showReds);
    this.hear(MidAutumnActivityCtrl.getInstance(), MidAutumnActivityConst.UPDATE_MID_AUTUMN_ACTIVITY_RED, this.showReds);
    this.openPages(this.shownPages(), this.first);
    this.showReds();
  }

  private shownPages() {
    return this.ctrl.window.tabs.flatMap((tab) => {
      const page = this.pageClasses[tab.activities[0]];
      return page && isTabOpen(tab) ? [{ id: tab.id, name: tab.title, page, isLeftOut: false }] : [];
    });
  }

  /** What has ended stays as it was last seen; what nobody has looked at before has nothing to show any more. */
  protected override tabClick(position: number): void {
    const tab = this.ctrl.window.tabs.find(({ title }) => title === this.tabAt(position)?.tabName);
    if (this.m_pageGroup[position] || (tab && isTabOpen(tab))) super.tabClick(position);
    else ViewMgr.getInstance().showTips(OVER);
  }

  private get first(): number | undefined {
    const { cur_select_index } = this.ctrl.getCurlModel() as FestivalModel;
    return cur_select_index === FIRST_TAB ? undefined : cur_select_index;
  }

  private goToTabOrFirst(tab: number): void {
    if (tab === FIRST_TAB) this.goToTab(0);
    else this.goToPage(tab);
  }

  protected isRed({ activities }: FestivalTab): boolean {
    return activities.some((activity) => keeperOf(activity)?.getRedById(activity));
  }

  private showReds(): void {
    for (const tab of this.ctrl.window.tabs) this.setPageRed(tab.id, this.isRed(tab));
  }
}

/** Wine and a spring evening. */
export class SwingGiftMainUi extends FestivalWindow {
  protected readonly ctrl = SwingGiftCtrl.getInstance();
}

/** Moon and lanterns. */
export class MidAutumnActivityMainUi extends FestivalWindow {
  protected readonly ctrl = MidAutumnActivityCtrl.getInstance();
}

/** Red knots and cranes. */
export class PropitiousActivityMainUi extends FestivalWindow {
  protected readonly ctrl = PropitiousActivityCtrl.getInstance();
  protected override readonly pageClasses = KNOT_PAGES;

  /** Silk bags have a dot of their own here, which only claimed stages change. */
  protected override isRed(tab: FestivalTab): boolean {
    const { activity_id2002 } = activityIds;
    return tab.activities.includes(activity_id2002) ? this.ctrl.getCurlModel().getRedById(activity_id2002) : super.isRed(tab);
  }
}
