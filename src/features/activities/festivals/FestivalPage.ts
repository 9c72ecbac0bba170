import { NetMgr } from '../../../net/NetMgr';
import { timeLeft } from '../../../player/widgets/timeLeft';
import { BannerPage } from '../ActivityPage';
import { type activityIds, activityStatus, DesenoActivityConst } from '../DesenoActivityConst';
import { DesenoActivityCtrl } from '../DesenoActivityCtrl';
import { FestivalConst } from './FestivalConst';
import type { FestivalCtrl } from './FestivalCtrl';
import { FESTIVAL_STATES } from './festivalStates';
import { MidAutumnActivityCtrl } from './MidAutumnActivityCtrl';
import { SwingGiftCtrl } from './SwingGiftCtrl';

/** A page of a festival. It looks like the window that shows it. */
export abstract class FestivalPage extends BannerPage {
  /** Those whose page it is; only one of them is ever open. */
  protected abstract readonly activities: readonly activityIds[];
  /** What it is called, where that isn't what its tab says. */
  protected readonly title: string | undefined;
  /** A picture of its own in place of the festival's. */
  protected readonly picture: string | undefined;

  /** What was told last, maybe of another activity of the same kind. */
  protected abstract get kept(): { activity_id: number; end_time: number } | undefined;

  /** Shows what is kept. */
  protected abstract refresh(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.timeLab.words = (left) => timeLeft(left, !left);
    for (const ctrl of [SwingGiftCtrl.getInstance(), MidAutumnActivityCtrl.getInstance()]) {
      this.hear(ctrl, FestivalConst.STATE_CAME, (activity) => this.activities.includes(activity) && this.showState());
    }
    this.hear(DesenoActivityCtrl.getInstance(), DesenoActivityConst.UPDATE_ACTIVITY_SINGLE_EVT, () => {
      if (this.isOver) this.timeLab.run(0);
    });
  }

  /** The one of its activities that runs. */
  private get running(): activityIds | undefined {
    const list = DesenoActivityCtrl.getInstance().getCurlModel();
    return this.activities.find((activity) => list.getActivityStatus(activity) === activityStatus.open);
  }

  private get isOver(): boolean {
    return this.running === undefined;
  }

  override onShow(): void {
    super.onShow();
    const { tabs, banner, face } = (this.m_curCtrl as FestivalCtrl).window;
    const tab = tabs.find(({ activities }) => activities.some((activity) => this.activities.includes(activity)));
    const title = this.title ?? tab?.title ?? '';
    this.present(this.picture ? { title, banner: this.picture } : { title, banner, emblem: `emblem_${face}` });
    this.showState();
    const asked = this.running ?? (this.isKnown ? this.kept!.activity_id : this.activities[0]);
    FESTIVAL_STATES[asked]?.(asked);
  }

  private get isKnown(): boolean {
    return this.activities.includes(this.kept?.activity_id ?? 0);
  }

  /** What has ended stays as it was, and says so. */
  private showState(): void {
    if (this.isOver) this.timeLab.run(0);
    else if (this.isKnown) this.timeLab.run(Math.max(this.kept!.end_time - NetMgr.getInstance().getTime(), 0));
    if (this.isKnown) this.refresh();
  }
}
