import { reportError } from '../../engine/errors';
import { removeTweens, tween } from '../../engine/time/Tween';

/** Begins something and calls back when it is over; may give back what is to be done when nobody waits any more. */
export type Wait = (done: () => void) => void | (() => void);
/** What happens one after the other. Each `yield` tells whether the waiting took too long. */
export type Steps = Generator<Wait, void, boolean>;

/** Plays steps, and goes on after `limit` milliseconds where one never comes to its end. */
export class Script {
  private steps: Steps | undefined;
  /** The running wait; what an earlier one tells is no news. */
  private waiting: { release?: void | (() => void) } | undefined;

  constructor(private readonly limit: number) {}

  /** `finish` runs also when a step has failed, but not after `stop`. */
  run(steps: Steps, finish: () => void): void {
    this.stop();
    this.steps = steps;
    this.goOn(steps, false, finish);
  }

  stop(): void {
    this.endWaiting();
    this.steps = undefined;
  }

  private endWaiting(): void {
    const { waiting } = this;
    if (!waiting) return;
    this.waiting = undefined;
    removeTweens(waiting);
    waiting.release?.();
  }

  private goOn(steps: Steps, isLate: boolean, finish: () => void): void {
    this.endWaiting();
    let next: IteratorResult<Wait, void>;
    try {
      next = steps.next(isLate);
    } catch (error) {
      reportError(error, 'a script');
      next = { done: true, value: undefined };
    }
    // A step may have stopped the script, or begun another one.
    if (this.steps !== steps) return;
    if (next.done) {
      this.steps = undefined;
      finish();
      return;
    }
    const waiting: NonNullable<typeof this.waiting> = {};
    this.waiting = waiting;
    const end = (late: boolean) => {
      if (this.waiting === waiting) this.goOn(steps, late, finish);
    };
    tween(waiting)
      .wait(this.limit)
      .call(() => end(true));
    const release = next.value(() => end(false));
    // It may be over already.
    if (this.waiting === waiting) waiting.release = release;
    else release?.();
  }
}
