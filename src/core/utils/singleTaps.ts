import { clock } from '../../engine/time/clock';

/** Sooner than this, a second tap belongs to a double tap. Milliseconds. */
const DOUBLE_TAP = 400;

/** For buttons that spend or claim something: a double tap does it once. */
export function singleTaps(handler: () => void): () => void {
  let last = -Infinity;
  return () => {
    const now = clock();
    if (now - last < DOUBLE_TAP) return;
    last = now;
    handler();
  };
}
