import { beforeEach, vi } from 'vitest';
import { ticker } from '../src/engine/time/Ticker';

/** Time passes only when the test says so: frames of the given lengths, in milliseconds. */
export function useTime(): (...frames: number[]) => void {
  let now = 0;
  beforeEach(() => {
    vi.spyOn(performance, 'now').mockImplementation(() => now);
    return () => vi.restoreAllMocks();
  });
  return (...frames) => {
    for (const elapsed of frames) {
      now += elapsed;
      ticker.tick(elapsed);
    }
  };
}
