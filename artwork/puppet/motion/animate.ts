import type { AnimationData, BoneKey, KeyEase } from '../../../src/engine/formats/skeleton';
import type { Build } from '../look';
import { BONE_ORDER, hipsOf, joints, LOOSE, place, turns, type BoneName, type Joint } from '../rig';
import type { Headdress } from '../shapes/headdress';
import { follow } from './follow';
import type { KeyPose, Motion } from './motion';
import type { Pose } from './pose';

/** Turns key poses into the keys of a skeleton: joints as posed, feet on the ground, loose parts trailing. */

const FRAME = 1000 / 60;

const EASE: Record<KeyEase, (t: number) => number> = {
  linear: (t) => t, in: (t) => t * t, out: (t) => t * (2 - t), inOut: (t) => t * t * (3 - 2 * t), hold: () => 0,
};

type Numbers = Record<'shift' | 'lift' | 'turn', number>;

/** The nearest way round from one direction to the next, so that no weapon takes the long way. */
const unwound = (angle: number, before: number) => angle - Math.round((angle - before) / 360) * 360;

function unwind(poses: Pose[]): Pose[] {
  const result: Pose[] = [];
  for (const pose of poses) {
    const before = result.at(-1);
    result.push(before ? { ...pose, weapon: unwound(pose.weapon, before.weapon), offhand: unwound(pose.offhand, before.offhand) } : pose);
  }
  return result;
}

const round = (value: number, digits = 0) => Math.round(value * 10 ** digits) / 10 ** digits;

/** Keeps as few frames as give the course back within `tolerance`. */
function thin(values: number[], tolerance: number): number[] {
  const kept = new Set([0, values.length - 1]);
  const split = (from: number, to: number) => {
    let worst = tolerance, at = -1;
    for (let i = from + 1; i < to; i++) {
      const straight = values[from] + ((values[to] - values[from]) * (i - from)) / (to - from);
      const error = Math.abs(values[i] - straight);
      if (error > worst) [worst, at] = [error, i];
    }
    if (at < 0) return;
    kept.add(at);
    split(from, at);
    split(at, to);
  };
  split(0, values.length - 1);
  return [...kept].sort((a, b) => a - b);
}

export interface Body {
  build: Build;
  hat: Headdress;
  stance: Pose;
  /** Which way an arrow leaves what the hand holds. */
  shoots?: 'across' | 'up';
}

export function animate({ build, hat, stance, shoots }: Body, motion: Motion): Omit<AnimationData, 'events'> {
  const { duration, keys, loops = false, remains = false } = motion;
  const rest = joints(build, hat);
  const standing = turns(stance);
  const poses = unwind(keys.map(({ pose }) => ({ ...stance, ...pose })));
  const angles = poses.map(turns);
  const lastFrame = Math.round(duration / FRAME);
  const frames = Array.from({ length: lastFrame + 1 }, (_, i) => i * (duration / lastFrame));

  const at = <T extends string>(time: number, course: Record<T, number>[]): Record<T, number> => {
    let i = keys.length - 2;
    while (i > 0 && keys[i].time > time) i--;
    const share = EASE[keys[i].ease ?? 'linear'](Math.min((time - keys[i].time) / (keys[i + 1].time - keys[i].time), 1));
    return Object.fromEntries((Object.keys(course[i]) as T[]).map((name) => [name, course[i][name] + (course[i + 1][name] - course[i][name]) * share])) as Record<T, number>;
  };
  const bodies: Numbers[] = poses.map(({ shift, lift, turn }) => ({ shift, lift, turn }));
  const courses = frames.map((time) => ({ angles: at<BoneName>(time, angles), body: at(time, bodies) }));
  const hips: Joint[] = courses.map(({ angles: turned, body }) => hipsOf(rest, turned, build, { ...stance, ...body }));
  const placed = courses.map(({ angles: turned }, i) => place(rest, turned, hips[i]));

  const bones: Record<string, BoneKey[]> = {};
  for (const bone of BONE_ORDER) {
    if (bone === 'figure' || (LOOSE as readonly string[]).includes(bone)) continue;
    const course = angles.map((one) => round(one[bone]));
    if (course.every((angle) => angle === round(standing[bone]))) continue;
    bones[bone] = keyed(keys, course);
    // A weapon that went all the way round comes back to where it started without being seen to.
    const home = round(standing[bone]);
    if (!loops && !remains && course.at(-1) !== home) {
      bones[bone].at(-1)!.time = duration - 1;
      bones[bone].at(-1)!.ease = 'hold';
      bones[bone].push({ time: duration, rotation: home });
    }
  }
  const across = thin(hips.map(({ x }) => x), 0.7), upright = thin(hips.map(({ y }) => y), 0.5);
  const moving = [...new Set([...across, ...upright])].sort((a, b) => a - b);
  const hipKeys: BoneKey[] = moving.map((i) => ({
    time: Math.round(frames[i]), ...(across.includes(i) && { x: round(hips[i].x, 1) }), ...(upright.includes(i) && { y: round(hips[i].y, 1) }),
  }));
  bones.hips = merge([...(bones.hips ?? []), ...hipKeys, ...flipped(motion.flips ?? [])]);

  const loose = follow(placed, courses.map(({ body }) => body.turn), duration / lastFrame / 1000, { sway: hat.tail?.sway ?? 'cloth', speed: motion.speed, loops });
  for (const bone of LOOSE) bones[bone] = thin(loose[bone], 1.1).map((i) => ({ time: Math.round(frames[i]), rotation: round(loose[bone][i]) }));
  if (motion.shots) bones.arrow = motion.shots.flatMap((shot) => flight(shot, shoots === 'up' ? 'y' : 'x'));
  return { duration, playTimes: loops ? 0 : 1, bones, ...(motion.shots && { slots: { arrow: motion.shots.flatMap(glimpse) } }) };
}

/** Keys of one joint; what eases through the same value needs no key in between. */
const keyed = (keys: KeyPose[], course: number[]): BoneKey[] => keys
  .map(({ time, ease }, i): BoneKey => ({ time: Math.round(time), rotation: course[i], ...(ease && ease !== 'linear' && i < keys.length - 1 && { ease }) }))
  .filter((_, i) => i === 0 || i === course.length - 1 || course[i] !== course[i - 1] || course[i] !== course[i + 1]);

/** Several courses of one bone in the order of time; each holds values of its own. */
const merge = (keys: BoneKey[]): BoneKey[] => keys.sort((a, b) => a.time - b.time);

/** The figure turns like a card: narrower, away, and wide again, seen from its other side. */
const FLIP = 190;
const flipped = (flips: number[]): BoneKey[] => flips.flatMap((time, i): BoneKey[] => {
  const side = i % 2 ? -1 : 1;
  return [{ time: time - FLIP, scaleX: side, ease: 'inOut' }, { time: time + FLIP, scaleX: -side }];
});

/** Where an arrow lies before the grip when nocked and when drawn, and how far it is seen flying. */
const NOCKED = 46, DRAWN = 14, FLOWN = 420, FLIGHT = 110;

function flight([nocked, drawn, loosed]: [number, number, number], axis: 'x' | 'y'): BoneKey[] {
  const away = axis === 'x' ? 1 : -1;
  return [[nocked, NOCKED], [drawn, DRAWN], [loosed, DRAWN], [loosed + FLIGHT, FLOWN]].map(([time, distance]) => ({ time, [axis]: distance * away }));
}

const glimpse = ([nocked, , loosed]: [number, number, number]) => [
  { time: nocked, alpha: 0 }, { time: nocked + 40, alpha: 1 }, { time: loosed + FLIGHT - 30, alpha: 1 }, { time: loosed + FLIGHT, alpha: 0 },
];
