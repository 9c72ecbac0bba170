import { COLOUR, lighter } from '../../kit/colours';
import { linear, piece, place, type PieceLook } from '../../kit/svg';

/** The small marks that all parts of a puppet share. */

/** The dyes that the parts of one puppet are cut in. */
export interface Dyes {
  cloth: string;
  accent: string;
  hair: string;
  skin: string;
}

export const line = (path: string, colour: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A line with an ink rim, like a rod or a cord. */
export const cord = (path: string, colour: string, width: number, rim = 2.6) =>
  line(path, COLOUR.ink, width + rim) + line(path, colour, width);

export const area = (path: string, colour: string, opacity = 1) =>
  `<path d="${path}" fill="${colour}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

export const dot = (x: number, y: number, radius: number, colour: string, rim = 1.6) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}"${rim ? ` stroke="${COLOUR.ink}" stroke-width="${rim}"` : ''}/>`;

/** An open ring of metal with an ink rim. */
export const ring = (x: number, y: number, radius: number, colour: string, width = 2.4) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="${COLOUR.ink}" stroke-width="${width + 2.6}"/>` +
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;

export const RED = '#d8402f';
export const JADE = '#7fd1b0';

const GOLD = linear(['#fff0bd', '#e8b85c', '#a56a22'], 0, 0, 0.3, 1);
const STEEL = linear(['#f7fbff', '#b8c6d2', '#66788a'], 0, 0, 1, 0.2);
export const STEEL_SHADE = '#66788a';

export const gilt = (path: string, look: PieceLook = {}) =>
  piece(path, { fill: GOLD, inline: '#fff3c8', inlineWidth: 1.2, rim: 2.4, ...look });

export const steel = (path: string, look: PieceLook = {}) =>
  piece(path, { fill: STEEL, inline: '#ffffff', inlineWidth: 1, rim: 2.4, ...look });

/** A round mirror of polished steel in a gold ring. */
export const mirror = (x: number, y: number, radius: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${GOLD}" stroke="${COLOUR.ink}" stroke-width="2.2"/>` +
  `<circle cx="${x}" cy="${y}" r="${radius * 0.62}" fill="${linear(['#ffffff', '#a9bccb'], 0, 0, 1, 1)}" ` +
  `stroke="${COLOUR.goldDeep}" stroke-width="1.4"/>`;

export function tassel(x: number, y: number, colour: string, length = 30, rotate = 0): string {
  const fringe = piece(`M-3,0L3,0L7,${length}L3,${length - 3}L0,${length + 2}L-3,${length - 3}L-7,${length}Z`, {
    colour,
    inlineWidth: 0,
    rim: 2,
  });
  const threads = line(`M0,6L0,${length - 4}M-2,8L-4,${length - 5}M2,8L4,${length - 5}`, lighter(colour, 0.5), 0.9);
  return place(x, y, fringe + threads + dot(0, 0, 4, COLOUR.gold), { rotate });
}

/** The shaft of a weapon from `top` to `end`, with three gold rings. */
export function pole(end: number, top: number, colour = '#7a1d16', width = 7): string {
  const rings = [end + 8, top - 6, (end + top) / 2 - 30].map(
    (y) =>
      `<rect x="${-width / 2 - 1}" y="${y - 3}" width="${width + 2}" height="6" rx="2" fill="${COLOUR.gold}" ` +
      `stroke="${COLOUR.ink}" stroke-width="1.2"/>`,
  );
  return (
    cord(`M0,${end}L0,${top}`, colour, width - 1, 4) +
    line(`M-1.4,${end}L-1.4,${top}`, lighter(colour, 0.45), 1.4) +
    rings.join('')
  );
}
