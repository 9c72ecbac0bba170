import type { KeyEase } from '../../../src/engine/formats/skeleton';
import type { Build } from '../look';
import { hipsOf, joints, LOOSE, place, turns, type BoneName, type Joint, type LooseBone } from '../rig';
import type { Headdress } from '../shapes/headdress';
import { follow } from './follow';
import type { Motion } from './motion';
import type { Pose } from './pose';

/** What a motion needs to know of the figure that makes it. */
export interface Body {
  build: Build;
  hat: Headdress;
  stance: Pose;
}

/** A motion worked out at 60 frames a second: joints as posed, feet on the ground, loose parts trailing. */
export interface Course {
  times: number[];
  /** The turns of all joints at each key pose; what swings by itself is in `loose`. */
  keyed: Record<BoneName, number>[];
  angles: Record<BoneName, number>[];
  hips: Joint[];
  loose: Record<LooseBone, number[]>;
}

const FRAME = 1000 / 60;

const EASE: Record<KeyEase, (t: number) => number> = {
  linear: (t) => t,
  in: (t) => t * t,
  out: (t) => t * (2 - t),
  inOut: (t) => t * t * (3 - 2 * t),
  hold: () => 0,
};

/** The nearest way round from one direction to the next, so that no weapon takes the long way. */
const unwound = (angle: number, before: number) => angle - Math.round((angle - before) / 360) * 360;

function unwind(poses: Pose[]): Pose[] {
  const result: Pose[] = [];
  for (const pose of poses) {
    const before = result.at(-1);
    result.push(
      before ? { ...pose, weapon: unwound(pose.weapon, before.weapon), offhand: unwound(pose.offhand, before.offhand) } : pose,
    );
  }
  return result;
}

export function courseOf({ build, hat, stance }: Body, { duration, keys, loops = false, speed }: Motion): Course {
  const rest = joints(build, hat);
  const poses = unwind(keys.map(({ pose }) => ({ ...stance, ...pose })));
  const keyed = poses.map(turns);
  const last = Math.round(duration / FRAME);
  const times = Array.from({ length: last + 1 }, (_, i) => (i * duration) / last);

  const between = times.map((time) => {
    let i = keys.length - 2;
    while (i > 0 && keys[i].time > time) i--;
    const { time: from, ease = 'linear' } = keys[i];
    const share = EASE[ease](Math.min((time - from) / (keys[i + 1].time - from), 1));
    const blend = (before: number, after: number) => before + (after - before) * share;
    const [pose, next] = [poses[i], poses[i + 1]];
    return {
      angles: Object.fromEntries(
        Object.entries(keyed[i]).map(([bone, turn]) => [bone, blend(turn, keyed[i + 1][bone as BoneName])]),
      ) as Record<BoneName, number>,
      body: {
        ...stance,
        shift: blend(pose.shift, next.shift),
        lift: blend(pose.lift, next.lift),
        turn: blend(pose.turn, next.turn),
      },
    };
  });
  const angles = between.map((one) => one.angles);
  const hips = between.map((one) => hipsOf(rest, one.angles, build, one.body));
  const placed = angles.map((turned, i) => place(rest, turned, hips[i]));
  const loose = follow(
    placed,
    between.map(({ body }) => body.turn),
    duration / last / 1000,
    { sway: hat.tail?.sway ?? 'cloth', speed, loops },
  );
  return { times, keyed, angles, hips, loose };
}

/** All joints at one frame, the loose ones included. */
export const angledAt = ({ angles, loose }: Course, frame: number): Record<BoneName, number> => ({
  ...angles[frame],
  ...Object.fromEntries(LOOSE.map((bone) => [bone, loose[bone][frame]])),
});
