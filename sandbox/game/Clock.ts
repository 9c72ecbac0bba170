import { contained } from '../../src/engine/errors';

interface Due {
  time: number;
  run: () => void;
}

/** Node's timers can't wait longer. */
const LONGEST_WAIT = 86_400_000;

/** Seconds: nobody needs to hear any more what was said then. */
const LONG_AGO = 60;

/**
 * The one clock of the world, in seconds. What is due stands in one list by time. The clock can be moved on: then all that
 * falls due on the way happens in its order, each at its own time.
 */
export class Clock {
  private offset: number;
  /** Where it stands still. */
  private held: number | undefined;
  private readonly list: Due[] = [];
  /** The time of what runs right now. */
  private current: number | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;

  /** It begins now, or at another time. */
  constructor(start?: number) {
    this.offset = start === undefined ? 0 : start - Math.floor(Date.now() / 1000);
  }

  private get time(): number {
    return this.held ?? Math.floor(Date.now() / 1000) + this.offset;
  }

  now(): number {
    return this.current ?? this.time;
  }

  /** From now on time passes only by `moveTo`: for tests that must not hurry. */
  hold(): void {
    this.held = this.time;
  }

  /** It has been moved on, and what happens now lies behind already. */
  get isBehind(): boolean {
    return this.current !== undefined && this.isPast(this.current + LONG_AGO);
  }

  /** Also while what was due before it still happens. */
  isPast(time: number): boolean {
    return time < this.time;
  }

  at(time: number, run: () => void): void {
    const after = this.list.findIndex((due) => due.time > time);
    this.list.splice(after < 0 ? this.list.length : after, 0, { time, run });
    this.wait();
  }

  /** Again and again, at the times that `next` names. */
  repeat(next: (now: number) => number, run: () => void): void {
    this.at(next(this.now()), () => {
      this.repeat(next, run);
      run();
    });
  }

  /** Does what has fallen due. Whatever fails of it, the world goes on. */
  catchUp(): void {
    if (this.current !== undefined) return;
    const end = this.now();
    while (this.list.length && this.list[0].time <= end) {
      const { time, run } = this.list.shift()!;
      this.current = time;
      contained('in the world', run);
    }
    this.current = undefined;
    this.wait();
  }

  moveTo(time: number): void {
    if (this.held === undefined) this.offset += Math.max(time - this.now(), 0);
    else this.held = Math.max(time, this.held);
    this.catchUp();
  }

  stop(): void {
    this.list.length = 0;
    clearTimeout(this.timer);
  }

  private wait(): void {
    clearTimeout(this.timer);
    if (!this.list.length || this.current !== undefined) return;
    const pause = Math.max(this.list[0].time - this.now(), 0) * 1000;
    this.timer = setTimeout(() => this.catchUp(), Math.min(pause, LONGEST_WAIT)).unref();
  }
}

/** Days are counted by the server's own midnight. */
export const dayOf = (time: number): number => Math.floor(time / 86_400 - new Date(time * 1000).getTimezoneOffset() / 1440);

/** The midnight before a time, or so many days after that one. */
export function midnight(time: number, days = 0): number {
  const date = new Date(time * 1000);
  date.setDate(date.getDate() + days);
  return date.setHours(0, 0, 0, 0) / 1000;
}

/** Weeks begin on Monday. */
export const weekOf = (time: number): number => Math.floor((dayOf(time) + 3) / 7);

/** When the next week or month begins. */
export const nextWeek = (now: number): number => midnight(now, 7 - ((new Date(now * 1000).getDay() + 6) % 7));
export const nextMonth = (now: number): number => {
  const time = new Date(now * 1000);
  return new Date(time.getFullYear(), time.getMonth() + 1).getTime() / 1000;
};

/** Months since the year 0. */
export const monthOf = (time: number): number => {
  const date = new Date(time * 1000);
  return date.getFullYear() * 12 + date.getMonth();
};

/** The first time after `now` at which one of these hours of the day strikes. */
export function nextHour(now: number, hours: readonly number[]): number {
  const time = new Date(now * 1000);
  const next = hours.find((hour) => hour > time.getHours()) ?? 24 + hours[0];
  return time.setHours(next, 0, 0, 0) / 1000;
}

/** The first time after `now` on this day of the week, 0 for Sunday, at which the clock shows this. */
export function nextWeekday(now: number, day: number, hour: number, minute = 0): number {
  const time = new Date(now * 1000);
  time.setDate(time.getDate() + ((day - time.getDay() + 7) % 7));
  time.setHours(hour, minute, 0, 0);
  if (time.getTime() <= now * 1000) time.setDate(time.getDate() + 7);
  return time.getTime() / 1000;
}
