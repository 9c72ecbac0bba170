import { Schedule } from '../../core/Schedule';

/** Shows waiting things one after the other, at a steady pace. */
export class TipQueue<T> {
  private readonly waiting: T[] = [];
  private nextStep = 0;

  constructor(
    private readonly pace: number,
    private readonly show: (item: T) => void,
    private readonly becameIdle: () => void,
  ) {}

  get isIdle(): boolean {
    return this.nextStep === 0;
  }

  add(item: T): void {
    this.waiting.push(item);
    if (this.isIdle) this.step();
  }

  private step(): void {
    if (!this.waiting.length) {
      this.nextStep = 0;
      this.becameIdle();
      return;
    }
    this.nextStep = Schedule.getInstance().onceCall(this.pace, this.step, this);
    this.show(this.waiting.shift()!);
  }

  stop(): void {
    Schedule.getInstance().removeTimesCall(this.nextStep);
  }
}
