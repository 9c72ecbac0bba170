/*
 * Draws the light that marks a place on the wheel, and the backdrops of two wheels, a valley and a
 * treasury, as three files each.
 */
import { treasury, treasuryGround, valley, valleyGround } from '../../scene/treasure';
import { centred, COLOUR, notched, type Picture, rounded } from '../drawing';
import { cuts } from '../scenery';

const LIGHT = 132;
/**
 * Draws a square line set in by inset from each side, around the origin: an inset of 9 gives 114
 * by 114, starting at -57. Several calls with one inset and falling widths lay a bright core over
 * a darker edge.
 */
const frame = (inset: number, colour: string, width: number, opacity = 1) =>
  `<path d="${notched(LIGHT - inset * 2, LIGHT - inset * 2, 13, inset - LIGHT / 2, inset - LIGHT / 2)}" fill="none" stroke="${colour}" ` +
  `stroke-width="${width}" opacity="${opacity}"/>`;

/** Runs over the wheel. */
const light = centred(
  'xb_light',
  LIGHT,
  LIGHT,
  `<path d="${rounded(LIGHT - 8, LIGHT - 8, 16, 4 - LIGHT / 2, 4 - LIGHT / 2)}" fill="none" stroke="#ffd97a" stroke-width="8" opacity=".35"/>` +
    frame(9, COLOUR.ink, 9) +
    frame(9, '#ffb03a', 6) +
    frame(9, '#fffbe0', 2.6),
);

export const sheet: Picture[] = [light];

/**
 * The cast is needed because map returns string[], while cuts gets exactly three names. Wheel 1
 * gives xb_bg_1.jpg, xb_bg_1_shang.jpg and xb_bg_1_xia.jpg, in that order.
 */
const files = (wheel: number) =>
  ['', '_shang', '_xia'].map((part) => `treasure/xb_bg_${wheel}${part}.jpg`) as [string, string, string];

export const singles: Picture[] = [...cuts(files(1), valley(), valleyGround()), ...cuts(files(2), treasury(), treasuryGround())];
