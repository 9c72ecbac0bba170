import { Schedule } from '../../core/Schedule';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';

const RETRY = 1000;

/** Has the player choose a name. Guides wait for it: what drops the window while it loads doesn't get rid of it. */
export class RoleNaming {
  private timer = 0;

  get isDue(): boolean {
    return this.timer !== 0;
  }

  begin(): void {
    if (this.isDue) return;
    this.timer = Schedule.getInstance().timesCall(RETRY, 0, this.show, this);
    this.show();
  }

  private show(): void {
    const views = ViewMgr.getInstance();
    const isComing = views.getViewByName(ViewConst.guideNameUi) || views.viewIsLoading(ViewConst.guideNameUi);
    if (!isComing) views.showView(ViewConst.guideNameUi, ['guide2.json']);
  }

  end(): void {
    Schedule.getInstance().removeTimesCall(this.timer);
    this.timer = 0;
    ViewMgr.getInstance().closeView(ViewConst.guideNameUi);
  }
}
