import { CtrlBase } from '../../../core/CtrlBase';
import type { EventName } from '../../../core/event';
import { SHARED_GROUND } from '../../../core/kit/scenery';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { OVER } from '../../../player/widgets/timeLeft';
import { activityStatus } from '../DesenoActivityConst';
import { DesenoActivityModel } from '../DesenoActivityModel';
import type { FestivalModel } from './FestivalModel';
import { FIRST_TAB, type FestivalTab } from './festivalTabs';

interface FestivalWindow {
  viewId: string;
  title: string;
  tabs: readonly FestivalTab[];
  /** What turns the open window to another page. */
  select: EventName<[tab: number]>;
  /** What it looks like: the land behind title and tabs, that of its pages' banners, and what stands for it. */
  head: string;
  banner: string;
  face: 'spring' | 'moon' | 'knot';
  /** What its pages need beside. */
  pictures: readonly string[];
}

/** Whether the player can go there now. */
export function isTabOpen({ activities, lev = 0 }: FestivalTab): boolean {
  const list = DesenoActivityModel.getInstance();
  return (
    RoleCtrl.getInstance().level >= lev &&
    activities.some((activity) => list.getActivityStatus(activity) !== activityStatus.close2)
  );
}

/** Whether an activity still gives and sells; if not, the player hears so. */
export function isOpenOrSaysSo(activity: number): boolean {
  const isOpen = DesenoActivityModel.getInstance().getActivityStatus(activity) === activityStatus.open;
  if (!isOpen) ViewMgr.getInstance().showTips(OVER);
  return isOpen;
}

/** A festival's window, and the messages of its activities. */
export abstract class FestivalCtrl<Model extends FestivalModel = FestivalModel> extends CtrlBase<Model> {
  protected abstract override m_curModel: Model;
  abstract readonly window: FestivalWindow;

  override clearCtrlState(): void {
    this.m_curModel.clear();
  }

  /** Opens the window with this page, or with the first one there is. */
  selectTab(tab: number): void {
    const { viewId, head, banner, pictures } = this.window;
    const shown = this.findTab(tab);
    if (!shown) return;
    this.m_curModel.cur_select_index = shown;
    ViewMgr.getInstance().showView(viewId, ['activityTabIcon.json', 'welfare3.json', SHARED_GROUND, head, banner, ...pictures]);
  }

  /** Who asks for what isn't there comes to the first page; a festival that is over says so. */
  private findTab(tab: number): number | undefined {
    const open = this.window.tabs.filter(isTabOpen);
    if (!open.length) ViewMgr.getInstance().showTips(OVER);
    return open.some(({ id }) => id === tab) ? tab : open.length ? FIRST_TAB : undefined;
  }
}
