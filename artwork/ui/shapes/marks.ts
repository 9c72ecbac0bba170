/*
 * Draws the small signs that sit on other shapes: stars, the red dot, seals and the plus button.
 * Each function returns an SVG string centred on the point it is given. Seal and plus are first
 * drawn around 0,0 and then moved by `place`, while stars and dot put the centre straight into
 * their coordinates.
 */
import { COLOUR, KINGDOM, type Kingdom, lighter } from '../../kit/colours';
import { linear, piece, place, radial, text } from '../../kit/svg';
import { notched, rounded, starOutline } from './outlines';

export type StarKind = 'gold' | 'red' | 'empty';

/**
 * `width` is a share of the star's radius, so the edge grows with the star: a gold one of radius 9
 * has a stroke of 2.16.
 */
const STAR = {
  gold: { fill: linear(['#fff6c0', '#ffc94a', '#d9821c']), edge: '#2a0f06', width: 0.24 },
  red: { fill: linear(['#ffc09a', '#e8301f', '#9a0f0c']), edge: '#ffefc8', width: 0.3 },
  empty: { fill: 'rgba(59,36,23,.14)', edge: '#a8895a', width: 0.2 },
} satisfies Record<StarKind, { fill: string; edge: string; width: number }>;

export function star(cx: number, cy: number, radius: number, kind: StarKind = 'gold'): string {
  const { fill, edge, width } = STAR[kind];
  const outline = starOutline(cx, cy, radius);
  // The edge comes first and the fill covers its inner half, so about 1.08 of those 2.16 shows
  // outside. The fill of `empty` is translucent and lets the inner half show through.
  return (
    `<path d="${outline}" fill="none" stroke="${edge}" stroke-width="${radius * width}" stroke-linejoin="round"/>` +
    `<path d="${outline}" fill="${fill}"/>`
  );
}

/** A centred row of stars. */
export const stars = (cx: number, cy: number, count: number, radius = 9, kind: StarKind = 'gold', gap = 1.9) =>
  Array.from({ length: count }, (_, i) => star(cx + (i - (count - 1) / 2) * radius * gap, cy, radius, kind)).join('');

/** Something new waits here; with a number, how much of it. */
export function redDot(cx: number, cy: number, count = ''): string {
  // `count` is a string: '' gives the small plain dot, but '0' isn't empty and gives the large one
  // with a 0 in it.
  const radius = count ? 12 : 8.2;
  const dot =
    `<circle cx="${cx}" cy="${cy}" r="${radius + 2}" fill="#fff3cf"/>` +
    `<circle cx="${cx}" cy="${cy}" r="${radius}" fill="${radial(['#ff8a6a', '#e5231c', '#a80f0c'], 0.4, 0.35, 0.7)}"/>`;
  // An empty `count` adds an empty string here, so the dot stays without letters.
  return dot + (count && text(cx, cy + 6, count, { face: 'sans', weight: 700, size: 16, anchor: 'middle', colour: '#fff' }));
}

/** A kingdom's sign, cut into a seal of its colour. */
export function kingdomSeal(cx: number, cy: number, kingdom: Kingdom, size = 30): string {
  const { base, deep, sign } = KINGDOM[kingdom];
  return seal(cx, cy, size, sign, linear([lighter(base, 0.15), base, deep]));
}

/** A square stamp with one brush letter. */
export function seal(cx: number, cy: number, size: number, sign: string, fill: string): string {
  // The lower limits keep the lines visible on small seals: size 30 has an inline of 1.35 and a
  // rim of 2.4, size 20 gets 1 and 2.
  const stamp = piece(notched(size, size, size * 0.16, -size / 2, -size / 2), {
    fill,
    inline: COLOUR.textOnLacquer,
    inlineWidth: Math.max(1, size * 0.045),
    rim: Math.max(2, size * 0.08),
  });
  return place(
    cx,
    cy,
    stamp + text(0, size * 0.26, sign, { face: 'brush', size: size * 0.74, anchor: 'middle', colour: '#fff6da' }),
  );
}

/** The gold plus beside a currency. */
export function addButton(cx: number, cy: number, scale = 1): string {
  const face = piece(rounded(24, 24, 4, -12, -12), {
    fill: linear(['#ffedb0', '#e8a93f', '#a9651a']),
    inlineWidth: 1,
    inline: '#fff6d6',
    rim: 2,
  });
  // The plus is drawn around the same 0,0 as the face, so `scale` resizes both together; 1.05
  // makes the face 25.2 wide.
  return place(cx, cy, `${face}<path d="M-6,0H6M0,-6V6" stroke="#5a2408" stroke-width="3.6" stroke-linecap="round"/>`, { scale });
}
