import type { AnimationNode } from '../../core/anim/AnimationNode';
import { Group } from '../../engine/ui/Group';
import { element } from '../../engine/ui/skin';
import { playEffect } from './playEffect';

/** An effect that plays without end while it is lit. */
export class Glow extends Group {
  effect = 0;
  private playing: AnimationNode | undefined;

  /** Never for an effect that the tables don't know. */
  get isLit(): boolean {
    return this.playing !== undefined;
  }

  set isLit(isLit: boolean) {
    if (isLit) this.playing ??= playEffect(this, this.effect, { count: -1 });
    else {
      this.playing?.destroy();
      this.playing = undefined;
    }
  }
}

export const glow = element(Glow, { width: 0, height: 0 });
