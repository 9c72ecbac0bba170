import { apply, LOOSE, type BoneName, type LooseBone, type Matrix } from '../rig';
import type { Sway } from '../shapes/headdress';

/** How capes, flags, feathers, hair and beards trail behind the body: each a damped pendulum on its joint. */

interface Cloth {
  /** Swings a second, and how fast they die away: 1 doesn't swing back. */
  rate: number;
  damping: number;
  /** How much of the body's leaning it takes over at rest. */
  leaning: number;
  /** Turning by a push of the joint; below 0 for what stands up instead of hanging. */
  push: number;
  /** Turning by the air that runs against it. */
  air: number;
  /** How far it can turn against the body. */
  range: [number, number];
  /** What the ground does to it under a fallen body: its turn for each degree that the body has turned. */
  lying: number;
}

const HANGING: Cloth = { rate: 1.5, damping: 0.42, leaning: 0.6, push: 0.045, air: 0.09, range: [-30, 62], lying: 0.32 };

const CLOTH: Record<LooseBone, Cloth> = {
  cape: HANGING,
  back: { rate: 3.2, damping: 0.3, leaning: 0.8, push: -0.03, air: -0.025, range: [-16, 60], lying: -0.58 },
  tail: HANGING,
  beard: { rate: 2, damping: 0.4, leaning: 0.25, push: 0.03, air: 0.05, range: [-30, 46], lying: 0 },
};

const TAIL: Record<Sway, Cloth> = {
  cloth: { rate: 1.7, damping: 0.36, leaning: 0.4, push: 0.05, air: 0.12, range: [-26, 74], lying: 0.1 },
  hair: { rate: 1.6, damping: 0.5, leaning: 0.4, push: 0.04, air: 0.1, range: [-20, 58], lying: 0.1 },
  feather: { rate: 2.3, damping: 0.22, leaning: 1, push: -0.035, air: -0.03, range: [-26, 60], lying: -0.5 },
};

/** A light wind, in degrees, for figures that stand and wait. */
const BREEZE = 3.2;

const turned = ([a, b]: Matrix) => (Math.atan2(b, a) * 180) / Math.PI;

/**
 * The turning of every loose bone against its parent at each frame. `frames` are the placed joints; a loop is run
 * until it repeats.
 */
export function follow(
  frames: Record<BoneName, Matrix>[],
  turns: number[],
  step: number,
  { sway, speed = 0, loops = false }: { sway: Sway; speed?: number; loops?: boolean },
): Record<LooseBone, number[]> {
  return Object.fromEntries(
    LOOSE.map((bone) => {
      const cloth = bone === 'tail' ? TAIL[sway] : CLOTH[bone];
      const parent: BoneName = bone === 'cape' || bone === 'back' ? 'torso' : 'head';
      const joint = frames.map((frame) => apply(frame[bone], 0, 0));
      const held = frames.map((frame) => turned(frame[parent]));
      const omega = cloth.rate * 2 * Math.PI;
      const last = frames.length - 1;
      const at = (i: number) => (loops ? (i + last) % last : Math.min(Math.max(i, 0), last));
      const breeze = (i: number) => (loops && !speed ? BREEZE * Math.sin((i / last) * 4 * Math.PI - (cloth.rate - 1.5) * 2) : 0);
      const restAt = (i: number) =>
        turns[i] * (1 + cloth.lying) + (held[i] - turns[i]) * cloth.leaning + cloth.air * speed + breeze(i);
      let angle = restAt(0);
      let spin = 0;
      let result: number[] = [];
      for (let round = loops ? 4 : 1; round > 0; round--) {
        result = [];
        for (let i = 0; i <= last; i++) {
          const before = joint[at(i - 1)];
          const here = joint[at(i)];
          const after = joint[at(i + 1)];
          const velocity = (after.x - before.x) / (2 * step);
          const pushX = (after.x - 2 * here.x + before.x) / step ** 2;
          const pushY = (after.y - 2 * here.y + before.y) / step ** 2;
          const radians = (angle * Math.PI) / 180;
          const across = pushX * Math.cos(radians) + pushY * Math.sin(radians);
          const rest = restAt(at(i)) + cloth.air * velocity;
          if (i > 0 || loops) {
            spin += (omega ** 2 * (rest - angle) - 2 * cloth.damping * omega * spin + cloth.push * across * 6) * step;
            angle += spin * step;
          }
          const [low, high] = cloth.range;
          const local = Math.min(Math.max(angle - held[i], low), high);
          if (local !== angle - held[i]) {
            angle = held[i] + local;
            spin *= 0.4;
          }
          result.push(local);
        }
      }
      if (loops) result[last] = result[0];
      return [bone, result];
    }),
  ) as Record<LooseBone, number[]>;
}
