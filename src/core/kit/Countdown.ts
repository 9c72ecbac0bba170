import { clock } from '../../engine/time/clock';
import { ticker } from '../../engine/time/Ticker';
import { Label } from '../../engine/ui/Label';
import { CommonUtils } from '../utils/CommonUtils';
import { HtmlUtil } from '../utils/HtmlUtil';

const SECOND = 1000;

/** A text that counts down: `timeLab.run(secondsLeft, () => askAgain())`. It works only while it is on the screen. */
export class Countdown extends Label {
  /** What stands there with so many seconds left; it may hold markup. */
  words: (left: number) => string = CommonUtils.getTimeFormat;
  private end: number | undefined;
  private ended: (() => void) | undefined;
  private shownSeconds = -1;
  private endedAt = -Infinity;

  /**
   * `ended` is told once, at the earliest in the next frame; whoever isn't on the screen then hears it when he is back. Where
   * it asks the server, whose answer may be that no time is left, it does so once a second at most.
   */
  run(seconds: number, ended?: () => void): void {
    this.end = clock() + seconds * SECOND;
    this.ended = ended;
    this.shownSeconds = -1;
    this.showTime();
    if (this.stage) ticker.add(this.count, this);
  }

  halt(): void {
    this.end = undefined;
    ticker.remove(this.count, this);
  }

  protected override addedToStage(): void {
    super.addedToStage();
    if (this.end !== undefined) ticker.add(this.count, this);
  }

  protected override removedFromStage(): void {
    super.removedFromStage();
    ticker.remove(this.count, this);
  }

  private showTime(): number {
    const left = Math.max(Math.ceil((this.end! - clock()) / SECOND), 0);
    if (left !== this.shownSeconds) this.runs = HtmlUtil.parser(this.words((this.shownSeconds = left)));
    return left;
  }

  private count(): void {
    if (this.showTime() || clock() - this.endedAt < SECOND) return;
    this.endedAt = clock();
    this.halt();
    this.ended?.();
  }
}
