import type { Picture } from '../kit/sheet';
import { place } from '../kit/svg';
import { fixed } from './picture';

/** What lies behind a whole screen, as high as the tallest phones. */
export const SCENE = { width: 720, height: 1600 };
/** Every phone shows this much of it. */
const MIDDLE = 1280;
const EDGE = (SCENE.height - MIDDLE) / 2;
/** Callers show the middle at 1.25 of its size. */
export const SHRUNK = 0.8;

/** A level strip of a drawing. */
export const cut = (name: string, drawing: string, from: number, height: number, scale = 1): Picture =>
  fixed(name, SCENE.width * scale, height * scale, place(0, -from * scale, drawing, { scale }));

/**
 * The scenery in the three pictures that callers put together: its middle, and what tall phones see above and below. These
 * are cut from `ground`, the scenery without what doesn't reach them: nothing with a clip, a filter or an `opacity` may lie outside of a picture.
 */
export function cuts([middle, above, below]: readonly [string, string, string], scenery: string, ground: string): Picture[] {
  return [cut(middle, scenery, EDGE, MIDDLE, SHRUNK), cut(above, ground, 0, EDGE), cut(below, ground, SCENE.height - EDGE, EDGE)];
}
