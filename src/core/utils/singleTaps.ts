import { clock } from '../../engine/time/clock';

/** Sooner than this, a second tap belongs to a double tap. Milliseconds. */
const DOUBLE_TAP = 400;

/** For a button in whose place another one appears: a double tap is meant for the first. Requests wait by `sendOnce`. */
export function singleTaps<Thing extends unknown[]>(handler: (...thing: Thing) => void): (...thing: Thing) => void {
  let last = -Infinity;
  return (...thing) => {
    const now = clock();
    if (now - last < DOUBLE_TAP) return;
    last = now;
    handler(...thing);
  };
}
