/*
 * Draws the sun, which also serves as a moon, and the scroll cloud that the scenes repeat. Both
 * return markup and keep no state. The sun is written directly at its coordinates, while a cloud
 * is drawn around (0, 0) and then placed.
 */
import { COLOUR, lighter, mix } from '../kit/colours';
import { linear, place, radial } from '../kit/svg';
import { CONTOUR } from './mountains';

/** A disc with a gold ring in a soft halo. */
export function sun(cx: number, cy: number, radius: number, colour: string = COLOUR.sun): string {
  // Halo, disc and ring are painted in that order. The halo grows with the radius but the ring
  // stays 7 outside the disc: a radius of 56 gives a halo of 106.4 and a ring of 63.
  return (
    `<circle cx="${cx}" cy="${cy}" r="${radius * 1.9}" fill="${radial(['#fff0bd@0@.95', '#ffd98a@.5@.55', '#ffd98a@1@0'])}"/>` +
    `<circle cx="${cx}" cy="${cy}" r="${radius}" ` +
    `fill="${linear([lighter(colour, 0.12), colour, mix(colour, '#f0a050', 0.55)])}"/>` +
    `<circle cx="${cx}" cy="${cy}" r="${radius + 7}" fill="none" stroke="${CONTOUR}" stroke-width="1.6"/>`
  );
}

export interface CloudLook {
  scale?: number;
  /**
   * Fills the body; outline and scrolls keep CONTOUR.
   */
  colour?: string;
  opacity?: number;
  mirrored?: boolean;
}

/**
 * Reaches from -120 to 130, so a mirrored cloud extends 10 further to the left of its anchor than
 * a plain one.
 */
const CLOUD =
  'M-120,16C-96,16 -92,6 -80,4C-78,-14 -52,-18 -44,-4C-40,-26 -4,-30 4,-8C14,-20 36,-16 36,0C52,-8 66,2 62,12C84,10 110,14 ' +
  '130,18C90,26 -80,26 -120,16Z';
const CLOUD_SCROLLS =
  'M-62,14C-72,12 -72,0 -62,-1C-54,-1 -53,8 -60,8M-22,14C-36,12 -36,-10 -20,-11C-8,-11 -8,4 -18,4C-24,4 -24,-3 ' +
  '-19,-3M18,14C8,12 8,-4 20,-4C28,-4 28,6 20,6M44,14C42,8 50,4 54,8';

/** A scroll cloud, 250 x 50. */
export function cloud(
  x: number,
  y: number,
  { scale = 1, colour = '#fff4d6', opacity = 1, mirrored = false }: CloudLook = {},
): string {
  const drawing =
    `<path d="${CLOUD}" fill="${colour}" stroke="${CONTOUR}" stroke-width="1.8" stroke-linejoin="round"/>` +
    `<path d="${CLOUD_SCROLLS}" fill="none" stroke="${CONTOUR}" stroke-width="1.7" stroke-linecap="round"/>`;
  const placed = place(x, y, drawing, { scale: mirrored ? -scale : scale, scaleY: scale });
  // The opacity sits on a group, so body and lines fade as one and the fill does not show through
  // the strokes.
  return opacity < 1 ? `<g opacity="${opacity}">${placed}</g>` : placed;
}
