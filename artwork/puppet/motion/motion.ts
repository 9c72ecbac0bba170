import type { KeyEase } from '../../../src/engine/formats/skeleton';
import type { Pose } from './pose';

/** One key pose; whatever it leaves out is as the figure stands. It eases into the next. */
export interface KeyPose {
  time: number;
  pose: Partial<Pose>;
  ease?: KeyEase;
}

/** A course of key poses. It starts and ends as the figure stands unless it loops or falls. */
export interface Motion {
  duration: number;
  keys: KeyPose[];
  loops?: boolean;
  /** Stays in its last pose. */
  remains?: boolean;
  /** When a blow lands. */
  blows?: number[];
  /** When the ground shakes, and for how long. */
  shakes?: [time: number, duration: number][];
  /** When an arrow is laid on the string, when it is drawn back, and when it flies. */
  shots?: [nocked: number, drawn: number, loosed: number][];
  /** Units a second that the figure runs through the air, for what flutters behind it. */
  speed?: number;
  /** Times at which the figure is seen from its other side: it turns like a card. */
  flips?: number[];
}

export const key = (time: number, pose: Partial<Pose> = {}, ease: KeyEase = 'inOut'): KeyPose => ({ time, pose, ease });

/** The same motion with something that points another way, as a crossbow does. */
export const tilted = (motion: Motion, by: number): Motion => ({
  ...motion,
  keys: motion.keys.map((one) =>
    one.pose.weapon === undefined ? one : { ...one, pose: { ...one.pose, weapon: one.pose.weapon + by } },
  ),
});

/** A loop played several times as one: figures with breaths of different length share an animation. */
export const repeated = (motion: Motion, times: number): Motion => ({
  ...motion,
  duration: motion.duration * times,
  keys: Array.from({ length: times }, (_, i) =>
    motion.keys.slice(i ? 1 : 0).map((one) => ({ ...one, time: one.time + i * motion.duration })),
  ).flat(),
});
