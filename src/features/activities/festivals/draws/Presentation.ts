import { Schedule } from '../../../../core/Schedule';

/** The moments in which a draw is shown and nothing can be tapped. Whoever leaves meanwhile sees what he got all the same. */
export class Presentation {
  private timer = 0;
  private end: (() => void) | undefined;

  run(time: number, end: () => void): void {
    this.finish();
    this.end = end;
    this.timer = Schedule.getInstance().onceCall(time, this.finish, this);
  }

  finish(): void {
    Schedule.getInstance().removeTimesCall(this.timer);
    const { end } = this;
    this.end = undefined;
    end?.();
  }
}
