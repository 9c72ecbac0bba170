/*
 * Queues notices and shows them one at a time in a clipped area. `add` starts the run if the strip
 * is idle; from then on `startNext` schedules itself until the queue is empty, then hides the
 * strip and marks it idle again.
 */
import { element, group, image, label } from '../../core/kit/elements';
import { Schedule } from '../../core/Schedule';
import type { Node } from '../../engine/display/Node';
import { tween } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import type { ChatData } from '../../player/chat/ChatData';
import { NOTICE_STRIP } from '../../player/main/MainConst';
import { MainNoticeUi } from './MainNoticeUi';

/** A line runs in from the right, rests, and makes room for the next. */
const RUN = { from: 720, time: 5000 };
/**
 * Counted from the start of the run, so a line that takes 5000 to arrive rests for 1000. It must
 * not be shorter than RUN.time, or lines would be cut off while still moving.
 */
const LINE_TIME = 6000;

const SIZE = { width: 720, height: NOTICE_STRIP.height };
/** The chat's button floats at the strip's beginning. */
const BADGE = 76;
/**
 * With the badge at 76 the lines begin at 144 and are 568 wide, ending at 712.
 */
const ROOM = { x: BADGE + 68, width: 712 - BADGE - 68 };

const NoticeStripSkin = group(SIZE, [
  image({ source: 'main_notice', left: 0, right: 0, top: 0, bottom: 0 }),
  image({ source: 'badge_channel', x: BADGE, y: 5, width: 62 }),
  label({ styleName: 'nameOnDark', size: 20, text: '公告', x: BADGE + 11, y: 7 }),
  group({ id: 'lines', ...ROOM, height: SIZE.height, clipRect: { x: 0, y: 0, width: ROOM.width, height: SIZE.height } }),
]);

/** Runs the server's notices through one after another; hidden while there are none. */
export class NoticeStrip extends skinned(Group, NoticeStripSkin) {
  /** Notices that wait. */
  private readonly m_strTipsGroup: ChatData[] = [];
  private m_preStrTipsNode: MainNoticeUi | undefined;
  /**
   * True while no line is running, that is, when `add` has to start one itself.
   */
  private isStrBegan = true;
  private nextLine = 0;

  constructor() {
    super();
    this.visible = this.touchEnabled = this.touchChildren = false;
  }

  add(notice: ChatData): void {
    this.visible = true;
    this.m_strTipsGroup.push(notice);
    if (!this.isStrBegan) return;
    this.isStrBegan = false;
    this.startNext();
  }

  private startNext(): void {
    this.m_preStrTipsNode?.destroy();
    const notice = this.m_strTipsGroup.shift();
    if (!notice) {
      this.m_preStrTipsNode = undefined;
      this.isStrBegan = true;
      this.visible = false;
      return;
    }
    const line = (this.m_preStrTipsNode = this.lines.addChild(new MainNoticeUi(notice, ROOM.width)));
    // Beyond the clipped width of 568, so the line starts out of sight.
    line.x = RUN.from;
    tween<Node>(line).to({ x: 0 }, RUN.time);
    this.nextLine = Schedule.getInstance().onceCall(LINE_TIME, this.startNext, this);
  }

  override destroy(): void {
    // Otherwise a pending `startNext` would still run on the destroyed strip.
    Schedule.getInstance().removeTimesCall(this.nextLine);
    super.destroy();
  }
}

export const noticeStrip = element(NoticeStrip);
