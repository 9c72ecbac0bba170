import { type AnimationData, type ArmatureData, type BoneKey, KEY_EASES } from '../formats/skeleton';

/** How the values of a bone lie in a pose. */
const VALUES = ['x', 'y', 'rotation', 'scaleX', 'scaleY'] as const;
export const STRIDE = VALUES.length;

/** The course of one value of one bone. */
interface Track {
  slot: number;
  times: number[];
  values: number[];
  eases: ((t: number) => number)[];
}

export interface Animation {
  data: AnimationData;
  tracks: Track[];
  fades: Track[];
}

/** A skeleton document made ready to play; all armatures built from it share it. */
export interface Model {
  data: ArmatureData;
  parents: Int16Array;
  rest: Float32Array;
  animations: Map<string, Animation>;
}

export function prepare(data: ArmatureData): Model {
  const indexes = new Map(data.bones.map(({ name }, i) => [name, i]));
  const rest = new Float32Array(data.bones.length * STRIDE);
  data.bones.forEach(({ x, y, rotation = 0, scaleX = 1, scaleY = 1 }, i) => {
    rest.set([x, y, rotation, scaleX, scaleY], i * STRIDE);
  });
  const slots = new Map(data.slots.map(({ name }, i) => [name, i]));
  const animations = new Map(
    Object.entries(data.animations).map(([name, animation]) => [
      name,
      {
        data: animation,
        tracks: Object.entries(animation.bones).flatMap(([bone, keys]) =>
          VALUES.flatMap((value, offset) => {
            const index = indexes.get(bone);
            const own = keys.filter((key) => key[value] !== undefined);
            return index === undefined || !own.length ? [] : [track(index * STRIDE + offset, own, (key) => key[value]!)];
          }),
        ),
        fades: Object.entries(animation.slots ?? {}).flatMap(([slot, keys]) => {
          const index = slots.get(slot);
          return index === undefined ? [] : [track(index, keys, (key) => key.alpha)];
        }),
      },
    ]),
  );
  const parents = Int16Array.from(data.bones, ({ parent }) => (parent === undefined ? -1 : (indexes.get(parent) ?? -1)));
  return { data, rest, animations, parents };
}

type Key = Pick<BoneKey, 'time' | 'ease'>;

const track = <K extends Key>(slot: number, keys: K[], value: (key: K) => number): Track => ({
  slot,
  times: keys.map(({ time }) => time),
  values: keys.map(value),
  eases: keys.map(({ ease = 'linear' }) => KEY_EASES[ease]),
});

export function sample({ times, values, eases }: Track, time: number): number {
  const last = times.length - 1;
  if (time >= times[last]) return values[last];
  if (time <= times[0]) return values[0];
  let i = 0;
  while (times[i + 1] <= time) i++;
  return values[i] + (values[i + 1] - values[i]) * eases[i]((time - times[i]) / (times[i + 1] - times[i]));
}
