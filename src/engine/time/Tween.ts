import { contained } from '../errors';
import { type Easing, ease } from './ease';
import { ticker } from './Ticker';

type NumericKeys<T> = { [K in keyof T]-?: T[K] extends number | undefined ? K : never }[keyof T];
export type Goals<T> = { [K in NumericKeys<T>]?: number };

const running = new Set<Tween<object>>();
let frame = 0;

interface Step {
  duration: number;
  goals?: Record<string, number>;
  easing?: Easing;
  call?: () => void;
}

/**
 * Moves the numbers of any object through a row of steps:
 * `tween(node).to({ alpha: 0 }, 300, ease.sineOut).wait(100).call(this.close, this)`.
 * A step reads where it starts from when it begins. Several can run on one object; the later one wins.
 */
export class Tween<T extends object> {
  private readonly steps: Step[] = [];
  private index = 0;
  private time = 0;
  private from: Record<string, number> | undefined;
  private repeats = false;
  /** The frame it was made in; it moves from the next. */
  readonly birth = frame;

  constructor(readonly object: T) {}

  /** 0 ms sets the values at once, when the step's turn comes. */
  to(goals: Goals<T>, duration: number, easing: Easing = ease.linear): this {
    this.steps.push({ goals: goals as Record<string, number>, duration, easing });
    return this;
  }

  wait(duration: number): this {
    this.steps.push({ duration });
    return this;
  }

  call(callback: () => void, target?: object): this {
    this.steps.push({ duration: 0, call: () => callback.call(target) });
    return this;
  }

  /** Starts over after the last step, until it is removed. */
  loop(): this {
    this.repeats = true;
    return this;
  }

  /** @internal Gives false when it has ended. */
  advance(elapsed: number): boolean {
    this.time += elapsed;
    let rounds = 0;
    for (;;) {
      const step = this.steps[this.index];
      if (!step) return false;
      if (step.goals) this.apply(step.goals, step.duration > 0 ? Math.min(this.time / step.duration, 1) : 1, step.easing!);
      if (this.time < step.duration) return true;
      this.time -= step.duration;
      this.from = undefined;
      this.index++;
      if (step.call) {
        contained('a tween', step.call);
        if (!running.has(this as Tween<object>)) return false;
      }
      if (this.index === this.steps.length && this.repeats) {
        this.index = 0;
        // A loop without any duration would never come back.
        if (++rounds > 1 && this.time <= 0) return true;
        if (this.steps.every(({ duration }) => duration <= 0)) return true;
      }
    }
  }

  private apply(goals: Record<string, number>, share: number, easing: Easing): void {
    const object = this.object as Record<string, number>;
    if (!this.from) {
      this.from = {};
      for (const key in goals) this.from[key] = object[key];
    }
    const moved = share === 1 ? 1 : easing(share);
    for (const key in goals) object[key] = moved === 1 ? goals[key] : this.from[key] + (goals[key] - this.from[key]) * moved;
  }
}

function advanceAll(elapsed: number): void {
  frame++;
  for (const one of running) if (one.birth < frame && !one.advance(elapsed)) running.delete(one);
  if (!running.size) ticker.remove(advanceAll);
}

/** Starts a new tween on the object in the next frame. */
export function tween<T extends object>(object: T): Tween<T> {
  const one = new Tween(object);
  if (!running.size) ticker.add(advanceAll);
  running.add(one as Tween<object>);
  return one;
}

/** Drops all tweens of the object, their waits and calls too; values stay where they are. */
export function removeTweens(object: object): void {
  for (const one of running) if (one.object === object) running.delete(one);
}

export const hasTweens = (object: object): boolean => [...running].some((one) => one.object === object);

/** How many tweens run: what is left after a window has closed is a leak. */
export const tweenCount = (): number => running.size;
