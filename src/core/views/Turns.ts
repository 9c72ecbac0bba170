import { contained } from '../../engine/errors';
import { clock } from '../../engine/time/clock';
import { Schedule } from '../Schedule';

/**
 * What comes up by itself, the most urgent first. Whatever is on the screen holds up one of them and all that follow: see
 * `holdsUp` of `ViewUiBase`.
 */
export enum ETurn {
  power,
  reward,
  level,
  guide,
  /** What the next city pays. */
  income,
  offer,
  /** Reminders, and what is good to know. */
  news,
}

/** So many milliseconds of quiet come before an offer and before news: something better may be on its way. */
const QUIET = 1000;

interface Waiting {
  turn: ETurn;
  asker: object;
  show: () => void;
}

/** The one place that knows whether the stage is free. What the player opens himself waits for nothing, and doesn't ask. */
export class Turns {
  private waiting: Waiting[] = [];
  private readonly holders: ((turn: ETurn) => boolean)[] = [];
  private quietSince = 0;
  /** What opens now comes unasked. */
  isShowing = false;

  /** For what takes the stage without a window: `isHeldUp` tells whether a turn must wait for it now. */
  heldUpBy(isHeldUp: (turn: ETurn) => boolean): void {
    this.holders.push(isHeldUp);
  }

  isFree(turn: ETurn): boolean {
    return !this.holders.some((isHeldUp) => isHeldUp(turn));
  }

  /**
   * Shows something as soon as it is its turn, at once where the stage is free. Of one asker only the last wish for a turn
   * counts. Whether it still makes sense by then `show` must know.
   */
  take(turn: ETurn, asker: object, show: () => void): void {
    if (!this.waiting.length) {
      this.quietSince = clock();
      Schedule.getInstance().addFrameCall(this.look, this);
    }
    const others = this.waiting.filter((one) => one.turn !== turn || one.asker !== asker);
    this.waiting = [...others, { turn, asker, show }].sort((one, other) => one.turn - other.turn);
    this.look();
  }

  isWaiting(asker: object): boolean {
    return this.waiting.some((one) => one.asker === asker);
  }

  /** What comes unasked takes away no window that the player has opened, and gives way to none. */
  show(what: () => void): void {
    const outer = this.isShowing;
    this.isShowing = true;
    contained('showing what comes by itself', what);
    this.isShowing = outer;
  }

  clear(): void {
    this.waiting = [];
    Schedule.getInstance().removeFrameCall(this.look, this);
  }

  private look(): void {
    if (!this.isFree(ETurn.offer)) this.quietSince = clock();
    while (this.waiting.length && this.isDue(this.waiting[0])) {
      const { turn, show } = this.waiting.shift()!;
      if (turn >= ETurn.offer) this.quietSince = clock();
      // A guide leads on as the player's own taps would.
      if (turn === ETurn.guide) contained('the next guide', show);
      else this.show(show);
    }
    if (!this.waiting.length) this.clear();
  }

  private isDue({ turn }: Waiting): boolean {
    return this.isFree(turn) && (turn < ETurn.offer || clock() - this.quietSince >= QUIET);
  }
}
