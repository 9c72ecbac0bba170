import type { Image, SKRSContext2D } from '@napi-rs/canvas';
import type { SheetData } from '../src/engine/formats/sheet';
import {
  type AnimationData,
  type ArmatureData,
  KEY_EASES,
  type KeyEase,
  type SkeletonData,
} from '../src/engine/formats/skeleton';
import { type Cell, paintFrame } from './contactCells';

/** Skeletons put together, as they move. */

const MOMENTS = 7;
/** Figures larger than this are scaled down. */
const ROOM = 190;

type Matrix = [a: number, b: number, c: number, d: number, x: number, y: number];

interface Placed {
  picture: string;
  alpha: number;
  matrix: Matrix;
}

export function puppetCells({ armatures }: SkeletonData, { frames, resolution = 1 }: SheetData, image: Image): Cell[] {
  const cornersOf = ({ picture, matrix }: Placed) => {
    const { w, h, offX = 0, offY = 0 } = frames[picture];
    return [
      [0, 0],
      [w, 0],
      [0, h],
      [w, h],
    ].map(([x, y]) => apply(matrix, (offX + x) / resolution, (offY + y) / resolution));
  };
  return Object.values(armatures).flatMap((armature) =>
    Object.entries(armature.animations).flatMap(([name, animation]) => {
      const moments = Array.from({ length: MOMENTS }, (_, i) => Math.round((animation.duration * i) / (MOMENTS - 1)));
      const poses = moments.map((time) => pose(armature, animation, time));
      const corners = poses.flat().flatMap(cornersOf);
      const [left, top] = [0, 1].map((axis) => Math.min(...corners.map((corner) => corner[axis])));
      const [width, height] = [left, top].map((low, axis) => Math.max(...corners.map((corner) => corner[axis])) - low);
      const scale = Math.min(ROOM / Math.max(width, height), 1);
      return poses.map((parts, i): Cell => ({
        caption: `${name} ${moments[i]}`,
        width: width * scale,
        height: height * scale,
        paint(context) {
          context.scale(scale, scale);
          context.translate(-left, -top);
          for (const { picture, alpha, matrix } of parts)
            paintPart(context, matrix, alpha, () => paintFrame(context, image, frames[picture], resolution));
        },
      }));
    }),
  );
}

function paintPart(context: SKRSContext2D, matrix: Matrix, alpha: number, paint: () => void): void {
  context.save();
  context.transform(...matrix);
  context.globalAlpha = alpha;
  paint();
  context.restore();
}

/** Every visible part and where it stands. */
function pose({ bones, slots }: ArmatureData, animation: AnimationData, time: number): Placed[] {
  const placed: Record<string, Matrix> = {};
  for (const { name, parent, ...rest } of bones) {
    const keys = animation.bones[name] ?? [];
    const at = (value: 'x' | 'y' | 'rotation' | 'scaleX' | 'scaleY', otherwise: number) =>
      valueAt(
        keys.flatMap((key) => (key[value] === undefined ? [] : [{ ...key, value: key[value] }])),
        time,
      ) ??
      rest[value] ??
      otherwise;
    const turn = (at('rotation', 0) * Math.PI) / 180,
      scaleX = at('scaleX', 1),
      scaleY = at('scaleY', 1);
    const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
    const own: Matrix = [cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY, at('x', 0), at('y', 0)];
    placed[name] = parent ? multiply(placed[parent], own) : own;
  }
  return slots.flatMap(({ name, bone, picture, x, y, scale = 1, hidden }) => {
    const fades = (animation.slots?.[name] ?? []).map(({ time: when, alpha }) => ({ time: when, value: alpha }));
    const alpha = valueAt(fades, time) ?? (hidden ? 0 : 1);
    return alpha ? [{ picture, alpha, matrix: multiply(placed[bone], [scale, 0, 0, scale, x, y]) }] : [];
  });
}

function valueAt(keys: { time: number; value: number; ease?: KeyEase }[], time: number): number | undefined {
  const next = keys.findIndex((key) => key.time > time);
  if (next <= 0) return keys.at(next)?.value;
  const [from, to] = [keys[next - 1], keys[next]];
  return from.value + (to.value - from.value) * KEY_EASES[from.ease ?? 'linear']((time - from.time) / (to.time - from.time));
}

const apply = ([a, b, c, d, x, y]: Matrix, px: number, py: number) => [a * px + c * py + x, b * px + d * py + y];

function multiply(outer: Matrix, [a, b, c, d, x, y]: Matrix): Matrix {
  const [outerA, outerB, outerC, outerD] = outer;
  const [atX, atY] = apply(outer, x, y);
  return [outerA * a + outerC * b, outerB * a + outerD * b, outerA * c + outerC * d, outerB * c + outerD * d, atX, atY];
}
