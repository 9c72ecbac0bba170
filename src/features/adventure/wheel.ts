/** Prizes on the wheel. */
export const PLACES = 12;
const ROUNDS = 6;
const SPEED = { least: 300, most: 500, change: 10 };

/** A light that runs round the wheel, faster and faster, and slowly reaches its goal after some rounds. */
export class Spin {
  hasStopped = false;
  private steps = 0;
  private speed = SPEED.least;
  private slowsDown = false;

  constructor(
    private readonly goal: number,
    private last: number,
  ) {}

  /** The place that the light reaches at this time; nothing while it rests where it is. */
  turn(now: number): number | undefined {
    if (this.hasStopped || now - this.last < SPEED.most - this.speed) return undefined;
    this.last = now;
    const isEnding = this.steps >= PLACES * ROUNDS;
    if (this.slowsDown) this.speed = Math.max(this.speed - SPEED.change, SPEED.least);
    else if (isEnding && this.speed >= SPEED.most) {
      this.speed = SPEED.most;
      this.slowsDown = true;
    } else this.speed += SPEED.change;
    const place = (this.steps++ % PLACES) + 1;
    this.hasStopped = isEnding && this.speed === SPEED.least && place === this.goal;
    return place;
  }
}
