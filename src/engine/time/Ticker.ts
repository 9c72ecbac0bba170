import { contained, reportError } from '../errors';

interface Entry {
  readonly callback: FrameCallback;
  readonly target: object | undefined;
  readonly isLast: boolean;
  removed: boolean;
}

/** Receives the milliseconds since the previous frame. */
export type FrameCallback = (elapsed: number) => void;

/** While the page is hidden browsers draw no frames; this often the loop then runs by a timer. */
const HIDDEN_INTERVAL = 250;

/**
 * Screens that show more than a hundred pictures a second get every other one: the battery lasts longer for it. A frame of 100
 * a second takes 10 milliseconds; one of 120 takes 8.3, and Safari counts 8 or 9.
 */
const SHORTEST_FRAME = 9.2;

/**
 * The engine's heartbeat: calls everybody once per frame, in the order of registration. One added in a frame runs
 * from the next, one removed is not called any more, and one that fails stops neither the others nor the loop.
 */
export class Ticker {
  /** Runs after everybody's callbacks, whenever they were registered: layout and drawing. */
  afterFrame: (() => void) | undefined;
  /** Milliseconds that frames have brought: the same for everybody within a frame, and at rest while paused. */
  time = 0;
  private entries: Entry[] = [];
  private added: Entry[] = [];
  private holes = false;
  private ticking = false;
  private paused = false;
  private lastTime = 0;
  private frameRequest = 0;
  private timeout: ReturnType<typeof setTimeout> | undefined;

  /** `isLast` is for who looks at what the others move: he comes behind all of them, whenever they were added. */
  add(callback: FrameCallback, target?: object, isLast = false): void {
    if (this.find(callback, target)) return;
    const entry = { callback, target, isLast, removed: false };
    if (this.ticking) this.added.push(entry);
    else this.insert(entry);
  }

  private insert(entry: Entry): void {
    let at = this.entries.length;
    if (!entry.isLast) while (this.entries[at - 1]?.isLast) at--;
    this.entries.splice(at, 0, entry);
  }

  remove(callback: FrameCallback, target?: object): void {
    const entry = this.find(callback, target);
    if (!entry) return;
    entry.removed = true;
    this.holes = true;
    if (!this.ticking) this.compact();
  }

  private find(callback: FrameCallback, target: object | undefined): Entry | undefined {
    const same = (entry: Entry) => !entry.removed && entry.callback === callback && entry.target === target;
    return this.entries.find(same) ?? this.added.find(same);
  }

  get size(): number {
    return this.entries.length + this.added.length;
  }

  /** One frame. The loop calls it; tests call it to let time pass. Looping by index leaves no garbage behind. */
  tick(elapsed: number): void {
    this.ticking = true;
    this.time += elapsed;
    const { entries } = this;
    for (let i = 0; i < entries.length; i++) {
      const entry = entries[i];
      if (entry.removed) continue;
      try {
        entry.callback.call(entry.target, elapsed);
      } catch (error) {
        reportError(error, 'a frame callback');
      }
    }
    this.ticking = false;
    if (this.added.length) {
      for (const entry of this.added) this.insert(entry);
      this.added.length = 0;
    }
    if (this.holes) this.compact();
  }

  private compact(): void {
    this.holes = false;
    this.entries = this.entries.filter(({ removed }) => !removed);
    this.added = this.added.filter(({ removed }) => !removed);
  }

  start(): void {
    this.lastTime = performance.now();
    document.addEventListener('visibilitychange', () => this.schedule());
    this.schedule();
  }

  private schedule(): void {
    cancelAnimationFrame(this.frameRequest);
    clearTimeout(this.timeout);
    if (document.hidden) this.timeout = setTimeout(this.step, HIDDEN_INTERVAL);
    else this.frameRequest = requestAnimationFrame(this.step);
  }

  /** The browser tells when the frame began: that is even, however late it calls. A timer tells nothing. */
  private readonly step = (time = performance.now()): void => {
    this.schedule();
    const elapsed = time - this.lastTime;
    if (elapsed < SHORTEST_FRAME) return;
    this.lastTime = time;
    if (!this.paused) this.tick(elapsed);
    if (this.afterFrame) contained('drawing', this.afterFrame);
  };

  /** Frame callbacks, timers and tweens stand still until `resume`; the time in between doesn't count. */
  pause(): void {
    this.paused = true;
  }

  resume(): void {
    this.paused = false;
    this.lastTime = performance.now();
  }
}

export const ticker = new Ticker();
