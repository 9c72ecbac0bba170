import type { ClipFile, ClipFrame } from '../../src/engine/formats/clip';
import type { Files, Jobs } from '../job';
import { draw, encodeFlat } from '../kit/render';
import { pack } from '../kit/sheet';

/** One moment of an effect: SVG elements around the clip's origin, and how far the whole has moved. */
export interface Moment {
  drawing: string;
  x?: number;
  y?: number;
}

export interface EffectClip {
  /** The size of its pictures. */
  width: number;
  height: number;
  /** Where the clip's origin lies in its pictures; in the middle unless given. */
  originX?: number;
  originY?: number;
  frameRate?: number;
  /** Pixels to a design unit. */
  resolution?: number;
  moments: Moment[];
}

/** `count` moments of a movement that starts again where it ends; `time` runs from 0 to just before 1. */
export const loop = (count: number, drawing: (time: number) => string): Moment[] =>
  Array.from({ length: count }, (_, i) => ({ drawing: drawing(i / count) }));

/** `count` moments of a movement with an end; `time` runs from 0 to 1. */
export const once = (count: number, drawing: (time: number) => string): Moment[] =>
  Array.from({ length: count }, (_, i) => ({ drawing: drawing(i / (count - 1)) }));

/**
 * The effects of a file, by their own files below assets/effect/. New ones: `clips/NAME.ts` with
 * `export const jobs = effects({…})`, drawn with what `drawing.ts` offers. `sandbox/world/effects.ts` gives them their ids.
 */
export const effects =
  (clips: Record<string, () => EffectClip>): Jobs =>
  () =>
    Object.entries(clips).map(([path, clip]) => ({ name: `effect ${path}`, input: null, make: () => clipFiles(path, clip()) }));

/** Every effect is one clip called "action" that plays by the label "run". Moments that look alike share a picture. */
async function clipFiles(path: string, clip: EffectClip): Promise<Files> {
  const { width, height, originX = width / 2, originY = height / 2, frameRate = 15, resolution = 1, moments } = clip;
  const names = new Map<string, string>();
  const frames: ClipFrame[] = moments.map(({ drawing, x = 0, y = 0 }) => {
    if (!names.has(drawing)) names.set(drawing, `f${names.size}`);
    return { picture: names.get(drawing)!, x: round(x - originX), y: round(y - originY) };
  });
  const pictures = await Promise.all(
    [...names].map(async ([drawing, name]) => ({
      name,
      bitmap: await draw(`<g transform="translate(${originX},${originY})">${drawing}</g>`, width, height, resolution),
    })),
  );
  const packed = pack(pictures, path);
  const file: ClipFile = {
    ...(resolution !== 1 && { resolution }),
    clips: { action: { frameRate, frames, labels: [{ name: 'run', first: 1, last: frames.length }] } },
    pictures: packed.frames,
  };
  return new Map<string, Uint8Array | string>([
    [`assets/effect/${path}.json`, JSON.stringify(file)],
    [`assets/effect/${path}.png`, await encodeFlat(packed.texture, { quality: 85 })],
  ]);
}

const round = (value: number) => Math.round(value * 10) / 10;
