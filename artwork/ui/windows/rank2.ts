/*
 * Draws the terrace smaller than its scene. The picture's frame and the drawing in it shrink by
 * the same factor, so nothing is cut off.
 */
import { TERRACE, terrace } from '../../scene/terrace';
import { fixed, type Picture, place } from '../drawing';

/** The window shows it larger. */
export const TERRACE_SCALE = 0.66;

export const terraceOf = (name: string, scene: string): Picture =>
  fixed(name, TERRACE.width * TERRACE_SCALE, TERRACE.height * TERRACE_SCALE, place(0, 0, scene, { scale: TERRACE_SCALE }));

export const sheet: Picture[] = [terraceOf('pm_terrace', terrace())];
