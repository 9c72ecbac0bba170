/*
 * Two waits, one for a time and one for a condition: each starts when it is given `done`, and
 * returns the function that calls it off.
 */
import { ticker } from '../../engine/time/Ticker';
import { removeTweens, tween } from '../../engine/time/Tween';
import type { Wait } from './Script';

export const pause =
  (milliseconds: number): Wait =>
  (done) => {
    // The empty object is just a handle by which the tween can be found and removed.
    const timer = {};
    tween(timer).wait(milliseconds).call(done);
    return () => removeTweens(timer);
  };

/** Looks once in every frame. */
export const until =
  (holds: () => boolean): Wait =>
  (done) => {
    const check = () => holds() && done();
    ticker.add(check);
    return () => ticker.remove(check);
  };
