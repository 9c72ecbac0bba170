/*
 * Builds bars as SVG strings that callers join and place in a larger drawing. A progress bar takes
 * two calls, the track first and the fill after it, because later SVG elements cover earlier ones.
 * The currency bar is complete in one call and borrows its plus from `addButton`.
 */
import { COLOUR } from '../../kit/colours';
import { linear, piece, place, text } from '../../kit/svg';
import { FILL } from './fills';
import { addButton } from './marks';
import { rounded } from './outlines';

/**
 * The keys make up `BarKind`, so an entry added here is at once a kind that `barFill` accepts.
 */
export const BAR = {
  green: linear(['#c6f58a', '#4fae45', '#2a7a2c']),
  gold: linear(['#ffe58e', '#f2b04a@.5', '#e07f1e']),
  red: linear(['#ffb27a', '#e0502a', '#a81c14']),
  blue: linear(['#a6d6ff', '#3987e0', '#143f86']),
} as const;

export type BarKind = keyof typeof BAR;

/** The hollow that a bar's fill lies in. */
export const barTrack = (x: number, y: number, width: number, height: number) =>
  `<path d="${rounded(width - 2, height - 2, height / 2 - 1, x + 1, y + 1)}" fill="${FILL.groove}" stroke="${COLOUR.ink}" ` +
  `stroke-width="2.2"/>` +
  `<path d="${rounded(width - 4.6, height - 4.6, height / 2 - 2.3, x + 2.3, y + 2.3)}" fill="none" stroke="#c79a52" ` +
  `stroke-width="1.2"/>`;

/**
 * The ends are half circles, so `width` must be at least `height`. For 200 x 20 the white gloss is
 * 186 x 5.2 and starts 7 from the left and 2.4 from the top.
 */
export const barFill = (x: number, y: number, width: number, height: number, kind: BarKind) =>
  `<path d="${rounded(width, height, height / 2, x, y)}" fill="${BAR[kind]}"/>` +
  `<path d="${rounded(width - height * 0.7, height * 0.26, height * 0.13, x + height * 0.35, y + height * 0.12)}" fill="#fff" ` +
  `opacity=".5"/>`;

/** How much of a currency the player has, its icon (100 x 100 around 0,0) on the left end and a plus on the right. */
export const coinBar = (x: number, y: number, width: number, icon: string, amount = '') =>
  piece(rounded(width, 38, 19, x, y), { fill: linear(['#150a07', '#3a1d15']), inlineWidth: 1.6, inline: '#a8752f', rim: 2.6 }) +
  place(x + 16, y + 18, icon, { scale: 0.5 }) +
  (amount && text(x + width - 38, y + 27, amount, { size: 23, anchor: 'end', colour: '#fff2cf' })) +
  addButton(x + width - 18, y + 19, 1.05);
