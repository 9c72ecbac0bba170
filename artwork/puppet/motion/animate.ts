import type { AnimationData, BoneKey } from '../../../src/engine/formats/skeleton';
import { BONE_ORDER, LOOSE, turns } from '../rig';
import { courseOf, type Body } from './course';
import type { KeyPose, Motion } from './motion';

/** Turns a motion into the keys of a skeleton: as few as give it back. */

const round = (value: number, digits = 0) => Math.round(value * 10 ** digits) / 10 ** digits;

/** The frames that are needed to give a course back within `tolerance`. */
function thin(values: number[], tolerance: number): number[] {
  const kept = [0, values.length - 1];
  const split = (from: number, to: number) => {
    let worst = tolerance;
    let at = -1;
    for (let i = from + 1; i < to; i++) {
      const straight = values[from] + ((values[to] - values[from]) * (i - from)) / (to - from);
      const error = Math.abs(values[i] - straight);
      if (error > worst) [worst, at] = [error, i];
    }
    if (at < 0) return;
    kept.push(at);
    split(from, at);
    split(at, to);
  };
  split(0, values.length - 1);
  return kept.sort((a, b) => a - b);
}

/** `shoots` is the way in which an arrow leaves what the hand holds. */
export function animate(body: Body, motion: Motion, shoots: 'across' | 'up' = 'across'): Omit<AnimationData, 'events'> {
  const { duration, keys, loops = false, remains = false, shots, flips = [] } = motion;
  const { times, keyed, hips, loose } = courseOf(body, motion);
  const standing = turns(body.stance);
  const at = (frame: number) => Math.round(times[frame]);

  const bones: Record<string, BoneKey[]> = {};
  for (const bone of BONE_ORDER) {
    if (bone === 'figure' || (LOOSE as readonly string[]).includes(bone)) continue;
    const course = keyed.map((one) => round(one[bone]));
    const home = round(standing[bone]);
    if (course.every((angle) => angle === home)) continue;
    bones[bone] = jointKeys(keys, course);
    if (!loops && !remains && course.at(-1) !== home) wentRound(bones[bone], duration, home);
  }
  bones.hips = [
    ...(bones.hips ?? []),
    ...thin(
      hips.map(({ x }) => x),
      0.7,
    ).map((i) => ({ time: at(i), x: round(hips[i].x, 1) })),
    ...thin(
      hips.map(({ y }) => y),
      0.5,
    ).map((i) => ({ time: at(i), y: round(hips[i].y, 1) })),
    ...flips.flatMap(flip),
  ].sort((a, b) => a.time - b.time);
  for (const bone of LOOSE) bones[bone] = thin(loose[bone], 1.1).map((i) => ({ time: at(i), rotation: round(loose[bone][i]) }));
  if (shots) bones.arrow = shots.flatMap((shot) => flight(shot, shoots));
  return { duration, playTimes: loops ? 0 : 1, bones, ...(shots && { slots: { arrow: shots.flatMap(glimpse) } }) };
}

/** What eases through the same value needs no key in between. */
const jointKeys = (keys: KeyPose[], course: number[]): BoneKey[] =>
  keys
    .map(({ time, ease }, i): BoneKey => ({
      time: Math.round(time),
      rotation: course[i],
      ...(ease !== 'linear' && i < keys.length - 1 && { ease }),
    }))
    .filter((_, i) => i === 0 || i === course.length - 1 || course[i] !== course[i - 1] || course[i] !== course[i + 1]);

/** A weapon that went all the way round is set back to where it started, which looks the same. */
function wentRound(keys: BoneKey[], duration: number, home: number): void {
  Object.assign(keys.at(-1)!, { time: duration - 1, ease: 'hold' });
  keys.push({ time: duration, rotation: home });
}

/** The figure turns like a card: narrower, away, and wide again, seen from its other side. */
const FLIP = 190;
const flip = (time: number, i: number): BoneKey[] => {
  const side = i % 2 ? -1 : 1;
  return [
    { time: time - FLIP, scaleX: side, ease: 'inOut' },
    { time: time + FLIP, scaleX: -side },
  ];
};

/** Where an arrow lies before the grip when nocked and when drawn, and how far it is seen flying. */
const NOCKED = 46;
const DRAWN = 14;
const FLOWN = 420;
const FLIGHT = 110;

const flight = ([nocked, drawn, loosed]: [number, number, number], shoots: 'across' | 'up'): BoneKey[] =>
  [
    [nocked, NOCKED],
    [drawn, DRAWN],
    [loosed, DRAWN],
    [loosed + FLIGHT, FLOWN],
  ].map(([time, distance]) => ({ time, ...(shoots === 'up' ? { y: -distance } : { x: distance }) }));

const glimpse = ([nocked, , loosed]: [number, number, number]) => [
  { time: nocked, alpha: 0 },
  { time: nocked + 40, alpha: 1 },
  { time: loosed + FLIGHT - 30, alpha: 1 },
  { time: loosed + FLIGHT, alpha: 0 },
];
