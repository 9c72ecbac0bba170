import { ResMgr } from '../../core/resources/ResMgr';
import { Schedule } from '../../core/Schedule';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { tips } from './hangupTables';
import type { Squads } from './squad/Squads';

export enum EHangupBubbleType {
  none = 0,
  prepare = 1,
  wait = 2,
}

const SHOWN = 3000;
const PAUSE = 30_000;
const DRAWN = 10;

/** Now and then a hero of the squad says something useful. */
export class Hints {
  private m_showBubbleStatus = EHangupBubbleType.prepare;
  private timer = 0;

  constructor(private readonly squads: Squads) {}

  /** With the next enemies, unless somebody has spoken lately. */
  prepare(): void {
    if (this.m_showBubbleStatus === EHangupBubbleType.prepare) this.m_showBubbleStatus = EHangupBubbleType.wait;
  }

  show(): void {
    if (this.m_showBubbleStatus !== EHangupBubbleType.wait) return;
    this.m_showBubbleStatus = EHangupBubbleType.none;
    this.squads.showGhostBubble(this.getHgTips());
    this.after(SHOWN, () => {
      this.squads.hideGhostBubble();
      this.after(PAUSE, () => (this.m_showBubbleStatus = EHangupBubbleType.prepare));
    });
  }

  private getHgTips(): string {
    return ResMgr.getInstance().getTable(tips)?.[CommonUtils.randomArrayIndex(DRAWN)]?.describe ?? '';
  }

  private after(delay: number, action: () => void): void {
    this.timer = Schedule.getInstance().onceCall(delay, action);
  }

  clear(): void {
    Schedule.getInstance().removeTimesCall(this.timer);
    this.m_showBubbleStatus = EHangupBubbleType.prepare;
  }
}
