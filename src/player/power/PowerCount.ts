import type { ChangePowerData } from './ChangePowerConst';

/** A large change takes about this many steps. */
const STEPS = 50;

/** Runs from the old combat power to the new one, a step in each frame. */
export class PowerCount {
  private temp_power: number;
  private readonly gap: number;

  constructor(private readonly change: ChangePowerData) {
    const { cur_power, last_power } = change;
    const difference = cur_power - last_power;
    this.temp_power = last_power;
    this.gap = difference > 0 ? Math.ceil(difference / STEPS) : -Math.max(1, Math.floor(-difference / STEPS));
  }

  /** What the next frame shows. */
  next(): { power: number; isLast: boolean } {
    const { cur_power } = this.change;
    const isLast = this.gap > 0 ? cur_power < this.temp_power : cur_power >= this.temp_power;
    if (isLast) return { power: cur_power, isLast };
    const power = this.temp_power;
    this.temp_power += this.gap;
    return { power, isLast };
  }
}
