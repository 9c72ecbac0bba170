import { GameConfig } from '../../core/GameConfig';

const FIRST_SPEED = 1.2;

/** The steps of speed at which the player may watch fights, and the chosen one. Steps count from 1. */
export class FightSpeed {
  private steps = [FIRST_SPEED];
  private chosen = 1;

  constructor() {
    this.reset();
  }

  get step(): number {
    return this.chosen;
  }

  /** Steps that don't exist change nothing. */
  set step(step: number) {
    const speed = this.steps[step - 1];
    if (speed === undefined) return;
    GameConfig.globalSpeed = speed;
    this.chosen = step;
  }

  get count(): number {
    return this.steps.length;
  }

  reset(): void {
    this.steps = [FIRST_SPEED];
    this.step = 1;
  }

  /** A higher VIP level may watch faster. A wanted step that isn't there any more becomes the first. */
  allow(vipLevel: number, wanted = this.chosen): void {
    const config = GameConfig.getInstance();
    const faster = [vipLevel >= 1 && config.getDynamicValue('scale1'), vipLevel >= 5 && config.getDynamicValue('scale5')];
    this.steps = [FIRST_SPEED, ...faster.filter((speed) => typeof speed === 'number')];
    this.step = wanted <= this.count ? wanted : 1;
  }
}
