import { ticker } from './Ticker';

/**
 * Calls back every `delay` milliseconds, `repeat` times or, with 0, until stopped. Runs on the ticker: at most one
 * call a frame, and a long frame brings no burst.
 */
export class Timer {
  private remaining = 0;
  private left = 0;
  private active = false;

  constructor(
    private period: number,
    private readonly repeat: number,
    private readonly callback: () => void,
    private readonly target?: object,
  ) {}

  get running(): boolean {
    return this.active;
  }

  get delay(): number {
    return this.period;
  }

  set delay(period: number) {
    this.period = period;
    this.remaining = Math.min(this.remaining, period);
  }

  /** Begins anew, also when it is running. */
  start(): this {
    this.remaining = this.period;
    this.left = this.repeat;
    if (!this.active) ticker.add(this.advance, this);
    this.active = true;
    return this;
  }

  stop(): void {
    if (this.active) ticker.remove(this.advance, this);
    this.active = false;
  }

  private advance(elapsed: number): void {
    this.remaining -= elapsed;
    if (this.remaining > 0) return;
    // Keeps its beat; what a long frame swallowed is not made up for.
    this.remaining = this.period + (this.remaining % this.period);
    if (this.repeat > 0 && --this.left === 0) this.stop();
    this.callback.call(this.target);
  }
}
