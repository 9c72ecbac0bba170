import type { EventName } from '../../../core/event';
import { OfferWindow } from '../../../player/widgets/OfferWindow';
import { activityIds } from '../DesenoActivityConst';
import type { FestivalCtrl } from './FestivalCtrl';
import { isTabOpen } from './FestivalCtrl';
import { type FestivalModel, keeperOf } from './FestivalModel';
import { PAGES } from './festivalPages';
import { FIRST_TAB, type FestivalTab, KNOT_TABS, MOON_TABS, SPRING_TABS } from './festivalTabs';
import { MidAutumnActivityConst } from './MidAutumnActivityConst';
import { MidAutumnActivityCtrl } from './MidAutumnActivityCtrl';
import { PropitiousActivityConst } from './PropitiousActivityConst';
import { PropitiousActivityCtrl } from './PropitiousActivityCtrl';
import { SwingGiftConst } from './SwingGiftConst';
import { SwingGiftCtrl } from './SwingGiftCtrl';

/** All that a festival has, a page each. It keeps the pages with which it was opened. */
abstract class FestivalWindow extends OfferWindow {
  protected abstract readonly title: string;
  protected abstract readonly tabs: readonly FestivalTab[];
  protected abstract readonly select: EventName<[tab: number]>;
  protected abstract readonly ctrl: FestivalCtrl;

  protected override childrenCreated(): void {
    this.follow(this.ctrl);
    super.childrenCreated();
    this.titleLabel.text = this.title;
    this.hear(this.ctrl, this.select, this.goToTabOrFirst);
    this.hear(SwingGiftCtrl.getInstance(), SwingGiftConst.UPDATE_SWING_GIFT_ACTIVITY_RED, this.showReds);
    this.hear(MidAutumnActivityCtrl.getInstance(), MidAutumnActivityConst.UPDATE_MID_AUTUMN_ACTIVITY_RED, this.showReds);
    this.openPages(this.shownPages(), this.first);
    this.showReds();
  }

  private shownPages() {
    return this.tabs.flatMap((tab) => {
      const page = PAGES[tab.activities[0]];
      return page && isTabOpen(tab) ? [{ id: tab.id, name: tab.name, page, isLeftOut: false }] : [];
    });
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
    for (const tab of this.tabs) this.setPageRed(tab.id, this.isRed(tab));
  }
}

/** Wine and a spring evening. */
export class SwingGiftMainUi extends FestivalWindow {
  protected readonly title = '对酒当歌';
  protected readonly tabs = SPRING_TABS;
  protected readonly select = SwingGiftConst.CHANGE_SELECT_SWING_GIFT_MAIN_INDEX;
  protected readonly ctrl = SwingGiftCtrl.getInstance();
}

/** Moon and lanterns. */
export class MidAutumnActivityMainUi extends FestivalWindow {
  protected readonly title = '中秋佳节';
  protected readonly tabs = MOON_TABS;
  protected readonly select = MidAutumnActivityConst.CHANGE_SELECT_MAIN_INDEX;
  protected readonly ctrl = MidAutumnActivityCtrl.getInstance();
}

/** Red knots and cranes. */
export class PropitiousActivityMainUi extends FestivalWindow {
  protected readonly title = '祥瑞活动';
  protected readonly tabs = KNOT_TABS;
  protected readonly select = PropitiousActivityConst.CHANGE_SELECT_TAB_INDEX;
  protected readonly ctrl = PropitiousActivityCtrl.getInstance();

  /** Silk bags have a dot of their own here, which only claimed stages change. */
  protected override isRed(tab: FestivalTab): boolean {
    const { activity_id2002 } = activityIds;
    return tab.activities.includes(activity_id2002) ? this.ctrl.getCurlModel().getRedById(activity_id2002) : super.isRed(tab);
  }
}
