export const SLOTS = 8;
/** Full turns before it slows down. */
const LAPS = 4;
/** So many slots before its goal. */
const BRAKING = 3;
/** Milliseconds a slot. */
const PACE = { walking: 500, running: 50 };

/** The light on a wheel: it walks on until it is sent to a slot, runs, slows down before it, and stands there. */
export class WheelLight {
  /** From 1; 0 before the first step. */
  slot = 0;
  private goal = 0;
  private laps = 0;
  private isRunning = false;
  private waited = 0;

  /** It is on its way to a slot. */
  get isSent(): boolean {
    return this.goal > 0;
  }

  sendTo(slot: number): void {
    Object.assign(this, { goal: slot, laps: 0, isRunning: true, waited: 0 });
  }

  /** Lets time pass; returns whether the light has reached its goal. What is left of the time it spends standing there. */
  pass(elapsed: number): boolean {
    this.waited += elapsed;
    for (let pace = this.pace; this.waited >= pace; pace = this.pace) {
      this.waited -= pace;
      if (this.step()) return true;
    }
    return false;
  }

  private get pace(): number {
    return this.isRunning ? PACE.running : PACE.walking;
  }

  private step(): boolean {
    this.slot = (this.slot % SLOTS) + 1;
    const { slot, goal } = this;
    if (!goal) return false;
    if (!this.isRunning) {
      if (slot === goal) this.goal = this.waited = 0;
      return slot === goal;
    }
    if (slot === goal) this.laps++;
    if (this.laps >= LAPS && (slot + BRAKING - goal) % SLOTS === 0) this.isRunning = false;
    return false;
  }
}
