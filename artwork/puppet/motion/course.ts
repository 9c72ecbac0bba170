import { KEY_EASES } from '../../../src/engine/formats/skeleton';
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

/** A full cut may turn a weapon by more than half a circle; what turns further than this was meant to go the other way. */
const WIDEST_CUT = 200;

/**
 * Directions that follow each other without a detour. Poses are written for themselves, so that one may say -52 where
 * the one before, a stance with the weapon behind, says 238: whole circles are added from there on.
 */
function unwound(directions: number[]): number[] {
  let circles = 0;
  let before = directions[0];
  return directions.map((direction) => {
    const way = direction + circles - before;
    if (Math.abs(way) > WIDEST_CUT) circles -= Math.round(way / 360) * 360;
    return (before = direction + circles);
  });
}

function unwind(poses: Pose[]): Pose[] {
  const weapons = unwound(poses.map(({ weapon }) => weapon));
  const offhands = unwound(poses.map(({ offhand }) => offhand));
  return poses.map((pose, i) => ({ ...pose, weapon: weapons[i], offhand: offhands[i] }));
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
    const share = KEY_EASES[ease](Math.min((time - from) / (keys[i + 1].time - from), 1));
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
