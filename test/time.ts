import { beforeEach, vi } from 'vitest';
import { ticker } from '../src/engine/time/Ticker';

/** Time passes only when the test says so: frames of the given lengths, in milliseconds. */
export function useTime(): (...frames: number[]) => void {
  // Later than the engine's clock began, however long the tests before this one took.
  let now = 1_000_000_000;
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
