/*
 * Draws a button as an SVG string in layers: a notched face with its gloss, a hairline inside it,
 * and two optional diamonds. The kind picks the colours from one table, and the pressed state
 * changes the fill and drops gloss and shadow. Letters are left to the caller, who must add them
 * after this string to have them on top.
 */
import { mix } from '../../kit/colours';
import { linear, piece, softShadow } from '../../kit/svg';
import { diamond, notched } from './outlines';

interface ButtonDye {
  fill: [light: string, base: string, deep: string];
  line: string;
}

/** Gold: the one thing to do next. Red: fight or spend. Jade: everything else. Off: not yet. */
export const BUTTON = {
  gold: { fill: ['#ffedb0', '#f0b94f', '#b8731f'], line: '#fff6d6' },
  red: { fill: ['#f0705a', '#c43023', '#7d1410'], line: '#ffcaa0' },
  jade: { fill: ['#7cc4ac', '#2f8a76', '#175246'], line: '#c9f2de' },
  off: { fill: ['#b5aea2', '#8a8378', '#5f594f'], line: '#d5cfc2' },
} satisfies Record<string, ButtonDye>;

export type ButtonKind = keyof typeof BUTTON;

/**
 * Pressed leaves out the light stop and blends only base and deep, so no bright upper edge
 * remains.
 */
export const buttonFill = (kind: ButtonKind, pressed = false) => {
  const [light, base, deep] = BUTTON[kind].fill;
  return linear(
    pressed ? [mix(base, deep, 0.35), `${mix(base, deep, 0.2)}@.5`, mix(base, deep, 0.55)] : [light, `${base}@.42`, deep],
  );
};

export interface ButtonOptions {
  radius?: number;
  shadow?: boolean;
  /** Sunk and darker, as under a finger. */
  pressed?: boolean;
  /** The two small diamonds beside the letters; short buttons have no room for them. */
  jewels?: boolean;
}

/** A button without its letters. */
export function button(
  x: number,
  y: number,
  width: number,
  height: number,
  kind: ButtonKind,
  options: ButtonOptions = {},
): string {
  // A height of 72 gives a radius of 12. At a width of exactly 130 there are no jewels unless the
  // caller asks for them.
  const { radius = Math.round(height * 0.17), shadow = true, pressed = false, jewels = width > 130 } = options;
  const { line } = BUTTON[kind];
  const outline = notched(width, height, radius, x, y);
  // Its upper corners are square while the outline's are notched, so it goes into the piece as
  // `inside` instead of on top.
  const gloss =
    `<path d="M${x},${y + height * 0.46}C${x + width * 0.3},${y + height * 0.54} ${x + width * 0.7},${y + height * 0.38} ` +
    `${x + width},${y + height * 0.46}V${y}H${x}Z" fill="#fff" opacity=".16"/>`;
  const face = piece(outline, {
    fill: buttonFill(kind, pressed),
    inline: line,
    inlineWidth: 2,
    rim: 3.6,
    inside: pressed ? '' : gloss,
  });
  // Runs 8 inside the outline; the lower limit keeps a notch of 1 even for a radius of 2 or less.
  const hairline =
    `<path d="${notched(width - 16, height - 16, Math.max(radius - 2, 1), x + 8, y + 8)}" fill="none" stroke="${line}" ` +
    `stroke-width="1.1" opacity=".55"/>`;
  // With x 0, width 200 and radius 12 the centres lie at 19 and 181, clear of the notches.
  const diamonds = jewels
    ? [x + radius + 7, x + width - radius - 7]
        .map((cx) => `<path d="${diamond(cx, y + height / 2, 5)}" fill="${line}" ` + `opacity=".8"/>`)
        .join('')
    : '';
  // Only the face lies in the filter, so hairline and diamonds cast no shadow. `pressed` wins over
  // `shadow: true`.
  return (shadow && !pressed ? `<g filter="${softShadow()}">${face}</g>` : face) + hairline + diamonds;
}
