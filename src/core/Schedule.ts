import { reportError } from '../engine/errors';
import { clock } from '../engine/time/clock';
import { ticker } from '../engine/time/Ticker';

interface TimedCall {
  itemIndex: number;
  /** Firings still to come; one that began at 0 never ends. */
  count: number;
  delayTime: number;
  calculateTime: number;
  target: object | undefined;
  callback: () => void;
}

interface FrameCall {
  objFunc: () => void;
  obj: object | null;
  callback: () => void;
}

const LAST_ID = 10_000_000;

/** The client's timers: calls in every frame, and calls after a delay. On the engine's ticker only while it holds any. */
export class Schedule {
  private static gSchedule: Schedule | undefined;
  private static gIndex = 1;

  static getInstance(): Schedule {
    return (this.gSchedule ??= new Schedule());
  }

  /** Oldest first; a removed entry leaves a gap until the end of the tick. */
  private m_waitInfoGroup: (TimedCall | undefined)[] = [];
  /** Newest first, with gaps likewise. */
  private m_frameInfos: (FrameCall | undefined)[] = [];
  private m_waitAddFrameInfos: FrameCall[] = [];
  private m_isTicking = false;
  private m_isExecuting = false;
  private m_curSystemTime = 0;

  /** Calls back every `delayMs`, `count` times or, with 0, without end. The id removes it; 0 is none. */
  timesCall(delayMs: number, count: number, callback: (() => void) | undefined, target?: object): number {
    if (!callback) return 0;
    const itemIndex = Schedule.gIndex;
    Schedule.gIndex = itemIndex >= LAST_ID ? 1 : itemIndex + 1;
    const entry = { itemIndex, count, delayTime: delayMs, calculateTime: delayMs, target, callback: () => callback.call(target) };
    this.m_waitInfoGroup.push(entry);
    this.startTicking();
    return itemIndex;
  }

  onceCall(delayMs: number, callback: (() => void) | undefined, target?: object): number {
    return this.timesCall(delayMs, 1, callback, target);
  }

  removeTimesCall(id: number | undefined): void {
    if (!id || id < 1) return;
    const at = this.m_waitInfoGroup.findIndex((entry) => entry?.itemIndex === id);
    if (at >= 0) this.m_waitInfoGroup[at] = undefined;
  }

  /** Whoever is gone isn't called any more. */
  removeTimesCallsOf(target: object): void {
    this.m_waitInfoGroup = this.m_waitInfoGroup.map((entry) => (entry?.target === target ? undefined : entry));
  }

  addFrameCall(callback: () => void, target: object | null = null): void {
    const entry = { objFunc: callback, obj: target, callback: () => callback.call(target) };
    if (this.m_isExecuting) this.m_waitAddFrameInfos.push(entry);
    else this.m_frameInfos.unshift(entry);
    this.startTicking();
  }

  removeFrameCall(callback: () => void, target: object | null = null): void {
    const matches = (entry: FrameCall | undefined) => entry?.objFunc === callback && entry.obj === target;
    this.m_frameInfos = this.m_frameInfos.map((entry) => (matches(entry) ? undefined : entry));
    this.m_waitAddFrameInfos = this.m_waitAddFrameInfos.filter((entry) => !matches(entry));
  }

  /** The time that the app was paused doesn't count. */
  exeResume(): void {
    if (this.m_isTicking) this.m_curSystemTime = clock();
  }

  private startTicking(): void {
    if (this.m_isTicking) return;
    this.m_isTicking = true;
    this.m_curSystemTime = clock();
    ticker.add(this.tick, this);
  }

  private tick(): void {
    this.m_isExecuting = true;
    const now = clock();
    const elapsed = now - this.m_curSystemTime;
    // What the calls below add waits for the next frame.
    const newest = this.m_waitInfoGroup.length - 1;
    for (let i = this.m_frameInfos.length - 1; i >= 0; i--) this.run(this.m_frameInfos[i]?.callback);
    for (let i = newest; i >= 0; i--) {
      const entry = this.m_waitInfoGroup[i];
      if (!entry) continue;
      entry.calculateTime -= elapsed;
      if (entry.calculateTime > 0) continue;
      entry.count--;
      if (entry.count === 0) this.m_waitInfoGroup[i] = undefined;
      else entry.calculateTime += entry.delayTime;
      this.run(entry.callback);
    }
    this.compact();
    for (const entry of this.m_waitAddFrameInfos) this.m_frameInfos.unshift(entry);
    this.m_waitAddFrameInfos.length = 0;
    if (this.m_waitInfoGroup.length || this.m_frameInfos.length) this.m_curSystemTime = now;
    else {
      ticker.remove(this.tick, this);
      this.m_isTicking = false;
    }
    this.m_isExecuting = false;
  }

  private compact(): void {
    if (this.m_frameInfos.includes(undefined)) this.m_frameInfos = this.m_frameInfos.filter((entry) => entry !== undefined);
    if (this.m_waitInfoGroup.includes(undefined)) {
      this.m_waitInfoGroup = this.m_waitInfoGroup.filter((entry) => entry !== undefined);
    }
  }

  private run(callback: (() => void) | undefined): void {
    try {
      callback?.();
    } catch (error) {
      reportError(error, 'a timed call');
    }
  }

  /** For tests: how many entries wait. */
  get size(): number {
    return [...this.m_waitInfoGroup, ...this.m_frameInfos, ...this.m_waitAddFrameInfos].filter(Boolean).length;
  }
}
