/*
 * Keeps how many levies of each type a player has left. The refill happens when `at` is read after
 * the refresh hour, so `at` has to run before `take`, which finds no counts otherwise.
 */
import { REFRESH_HOURS, TIERS } from '../world/taxes';

/** What a player may still levy, and until when. */
export class TaxState {
  private readonly left = new Map<number, number>();
  private until = 0;

  /** Renewed at its hours. */
  at(now: number): { left_refresh_time: number; tax_list: { type: number; left_times: number }[] } {
    if (now >= this.until) {
      this.until = nextRefresh(now);
      for (const { type, times } of TIERS) this.left.set(type, times);
    }
    return { left_refresh_time: this.until, tax_list: TIERS.map(({ type }) => ({ type, left_times: this.left.get(type)! })) };
  }

  take(type: number): number {
    const left = this.left.get(type)! - 1;
    this.left.set(type, left);
    return left;
  }
}

function nextRefresh(now: number): number {
  const time = new Date(now * 1000);
  // Relies on ascending hours. Were they 8 and 20, 21:30 would find none and give 32, which
  // `setHours` carries over to 8 o'clock tomorrow.
  const next = REFRESH_HOURS.find((hour) => hour > time.getHours()) ?? 24 + REFRESH_HOURS[0];
  return time.setHours(next, 0, 0, 0) / 1000;
}
