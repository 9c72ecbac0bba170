import { COLOUR } from '../kit/colours';
import { linear, piece, type PieceLook, text } from '../kit/svg';

/** Small strokes that all icons share. Icons lie in a 100 x 100 box around 0,0. */

export const GOLD_FILL = linear(['#fff4c4', '#f2bd55@.45', '#a9661c'], 0, 0, 0.2, 1);
export const PAPER_FILL = linear(['#fff6dc', '#e6cf9a']);

/** A part of gold: beaten edge, light inner line. */
export const gold = (path: string, look: PieceLook = {}) =>
  piece(path, { fill: GOLD_FILL, inline: '#fff3c8', inlineWidth: 1.6, rim: 3.2, ...look });

export const line = (path: string, colour: string, width: number, opacity = 1) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"` +
  `${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

/** A rod or cord with a rim of ink. */
export const cord = (path: string, colour: string, width: number) =>
  line(path, COLOUR.ink, width + 4) + line(path, colour, width);

export const bead = (cx: number, cy: number, radius: number, fill: string, rim = 2.2) =>
  `<circle cx="${cx}" cy="${cy}" r="${radius}" fill="${fill}" stroke="${COLOUR.ink}" stroke-width="${rim}"/>`;

/** A circle without a fill. */
export const ring = (cx: number, cy: number, radius: number, colour: string, width: number, opacity = 1) =>
  `<circle cx="${cx}" cy="${cy}" r="${radius}" fill="none" stroke="${colour}" stroke-width="${width}" opacity="${opacity}"/>`;

/** A polished stone with its spark of light. */
export const jewel = (cx: number, cy: number, radius: number, colour = '#d8402f') =>
  bead(cx, cy, radius, colour, Math.max(1.4, radius * 0.34)) +
  `<circle cx="${cx - radius * 0.3}" cy="${cy - radius * 0.34}" r="${radius * 0.3}" fill="#fff" opacity=".8"/>`;

/** One brush letter, its middle at (cx, cy). */
export const letter = (
  cx: number,
  cy: number,
  sign: string,
  size: number,
  colour: string = COLOUR.textOnLacquer,
  outline?: string,
) =>
  text(cx, cy + size * 0.35, sign, {
    face: 'brush',
    size,
    anchor: 'middle',
    colour,
    ...(outline && { outline, outlineWidth: size * 0.14 }),
  });

/** A glint: a star of four thin rays. */
export const glint = (cx: number, cy: number, radius: number, colour = '#fffbe6') => {
  const waist = radius * 0.16;
  return (
    `<path d="M${cx},${cy - radius}L${cx + waist},${cy - waist}L${cx + radius},${cy}L${cx + waist},${cy + waist}` +
    `L${cx},${cy + radius}L${cx - waist},${cy + waist}L${cx - radius},${cy}L${cx - waist},${cy - waist}Z" fill="${colour}"/>`
  );
};
