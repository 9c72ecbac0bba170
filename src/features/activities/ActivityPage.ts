import { countdown, group, image, label, list, scroller } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { RendererClass } from '../../engine/ui/List';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { OFFERS } from '../../player/widgets/OfferWindow';
import { timeLeft } from '../../player/widgets/timeLeft';
import { activityStatus, DesenoActivityConst } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';
import type { Stall } from './stalls';

const BANNER = { width: OFFERS.width, height: 156 };
/** Where rows begin. */
export const BELOW_BANNER = OFFERS.top + BANNER.height + 6;

const BannerPageSkin = group({}, [
  group({ id: 'headGroup', x: OFFERS.left, y: OFFERS.top - 6, ...BANNER }, [
    image({ id: 'bannerImg', ...BANNER }),
    image({ id: 'emblemImg', x: 318, y: 14, width: 128, height: 128 }),
    image({ id: 'frameImg', source: 'hd_frame', ...BANNER }),
    label({ id: 'titleLab', styleName: 'title', size: 40, letterSpacing: 4, x: 24, y: 16 }),
    label({ id: 'countLab', styleName: 'nameOnPicture', size: 22, x: 26, y: 76 }),
    countdown({ id: 'timeLab', styleName: 'nameOnPicture', size: 19, x: 26, y: 112 }),
  ]),
]);

/** A banner that says what a page is about, and for how long. */
export abstract class BannerPage extends skinned(ViewUiBase, BannerPageSkin) {
  protected present({ title, banner, emblem }: Stall): void {
    this.titleLab.text = title;
    this.bannerImg.source = loadedPicture(banner);
    this.emblemImg.source = emblem;
  }
}

/** A page of an activity. */
export abstract class ActivityPage extends BannerPage {
  protected abstract readonly activity: number;
  protected abstract readonly stall: Stall;
  protected readonly activities = DesenoActivityCtrl.getInstance().getCurlModel();

  /** How far the player is has changed. */
  protected abstract refresh(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.present(this.stall);
    this.hear(DesenoActivityCtrl.getInstance(), DesenoActivityConst.UPDATE_ACTIVITY_SINGLE_EVT, this.activityChanged);
    this.hear(DesenoActivityCtrl.getInstance(), DesenoActivityConst.SCMD_19002, this.showTime);
  }

  private activityChanged(activity: number): void {
    if (activity === this.activity) this.refresh();
  }

  override onShow(): void {
    super.onShow();
    DesenoActivityCtrl.getInstance().askFor(this.activity);
  }

  /** Seconds to the end; nothing for what never ends. */
  private get secondsLeft(): number | undefined {
    const end = this.activities.getEndTime(this.activity);
    return end === undefined ? undefined : end - NetMgr.getInstance().getTime();
  }

  /** The server says so by its own clock. */
  protected get isOver(): boolean {
    const { secondsLeft: left } = this;
    return left !== undefined && (left < 0 || this.activities.getActivityStatus(this.activity) !== activityStatus.open);
  }

  /** As it is now: it doesn't count down. */
  protected showTime(): void {
    const { secondsLeft: left, isOver } = this;
    if (left !== undefined) this.timeLab.text = timeLeft(left, isOver);
  }
}

/** The rows of a page, below its banner. */
export const rowsOfPage = <Row>(itemRenderer: RendererClass<Row>) =>
  scroller({ id: 'content', left: OFFERS.left, right: OFFERS.right, top: BELOW_BANNER, bottom: OFFERS.bottom }, [
    list({ id: 'list', itemRenderer: itemRenderer as RendererClass<unknown> }),
  ]);
