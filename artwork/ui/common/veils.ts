/*
 * Draws the flat veils that cover the screen and the wheel shown while loading. A veil is a single
 * even colour, so a tiny square is enough to be stretched over any size. The wheel is built from
 * petals and a coin around 0,0, which lets it turn without wobbling.
 */
import { COLOUR } from '../../kit/colours';
import type { Picture } from '../../kit/sheet';
import { linear, radial } from '../../kit/svg';
import { centred, stretching } from '../picture';

/**
 * The rectangle reaches 1 past the picture on each side, so that no half-clear pixels form a
 * border when it is stretched.
 */
const veil = (name: string, size: number, margin: number, colour: string, opacity: number) =>
  stretching(
    name,
    size,
    size,
    margin,
    `<rect x="-1" y="-1" width="${size + 2}" height="${size + 2}" fill="${colour}" ` + `fill-opacity="${opacity}"/>`,
  );

/** Turns about its centre while something loads: an old coin, and the light that runs around it. */
function loading(): Picture {
  const beams = 12;
  const petals = Array.from({ length: beams }, (_, i) => {
    // Squaring the share keeps the first petals faint and lets the last ones rise quickly: opacity
    // is 0.13 for the first, 0.34 for the sixth and 1.00 for the twelfth. The jump from the last
    // to the first makes the light seem to run clockwise.
    const share = (i + 1) / beams;
    return (
      `<path d="M-4.6,-47L0,-70L4.6,-47C2.6,-44 -2.6,-44 -4.6,-47Z" fill="${linear(['#fffbe2', '#f0b95a'])}" ` +
      `stroke="${COLOUR.ink}" ` +
      `stroke-width="1.6" opacity="${(0.12 + share * share * 0.88).toFixed(2)}" transform="rotate(${(i * 360) / beams})"/>`
    );
  }).join('');
  const coin =
    `<circle r="35" fill="${radial(['#ffe9b0', '#e0a03c@.6', '#8d5b1f'])}" stroke="${COLOUR.ink}" stroke-width="3.6"/>` +
    '<circle r="30.4" fill="none" stroke="#fff3c8" stroke-width="2.4"/><circle r="24" fill="#b9772c" stroke="#6e3610" ' +
    'stroke-width="1.4"/>' +
    '<path d="M-9,-9H9V9H-9Z" fill="#1c0c08" stroke="#ffe6a6" stroke-width="3"/>' +
    [0, 90, 180, 270]
      .map(
        (angle) =>
          `<path d="M-5,-17.5H5" stroke="#ffe6a6" stroke-width="2.6" stroke-linecap="round" ` + `transform="rotate(${angle})"/>`,
      )
      .join('');
  return centred('sys_pic_loading', 154, 154, petals + coin);
}

/** What hides or dims the screen. Callers slice the veils with margins of 5, the side bars with 2. */
export const veils: Picture[] = [
  veil('maskbg', 16, 5, '#140a07', 0.62),
  veil('sys_mask_hei', 16, 5, '#0a0403', 0.82),
  veil('sys_mask_hei1', 20, 5, '#0a0403', 0.6),
  veil('fixbg', 8, 2, COLOUR.lacquerDeep, 1),
  loading(),
];
