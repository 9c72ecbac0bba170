import { COLOUR, mix } from '../kit/colours';
import { randomFrom } from '../kit/random';
import { blur, radial } from '../kit/svg';
import { path } from '../scene/path';
import type { notched } from '../ui/shapes/outlines';

/** What effects are made of. Everything lies around 0,0. */

export const INK = '#1c0f0b';
export const EMBER = '#f08a1e';
export const SPARK = '#fff7d0';

export const TURN = Math.PI * 2;
export const mixed = (from: number, to: number, share: number) => from + (to - from) * share;
/** Fast at first, then slower. */
export const easeOut = (time: number) => 1 - (1 - time) ** 3;
export const easeIn = (time: number) => time ** 2;
/** 0 at both ends, 1 between `rise` and `fall`. */
export const swell = (time: number, rise = 0.3, fall = 0.6) => Math.max(0, Math.min(1, time / rise, (1 - time) / (1 - fall)));
/** Up and down once in a loop, never sudden. */
export const breath = (time: number) => (1 - Math.cos(time * TURN)) / 2;

export const faded = (opacity: number, drawing: string) =>
  opacity <= 0.01 ? '' : opacity >= 0.99 ? drawing : `<g opacity="${opacity.toFixed(2)}">${drawing}</g>`;

export interface Rays {
  count: number;
  from: number;
  to: number;
  width: number;
  colour: string;
  seed?: number;
  /** How unlike each other they are, 0 to 1. */
  wild?: number;
  turn?: number;
}

/** Pointed strokes that fly apart. */
export function rays({ count, from, to, width, colour, seed = 5, wild = 0.6, turn = 0 }: Rays): string {
  const random = randomFrom(seed);
  let d = '';
  for (let i = 0; i < count; i++) {
    const angle = (i / count) * TURN + turn + (random() - 0.5) * wild * 0.5;
    const reach = to * (1 - wild * 0.7 + random() * wild);
    const half = width * (1 - wild * 0.5 + random() * wild);
    const cos = Math.cos(angle);
    const sin = Math.sin(angle);
    const root = half * 0.3;
    const belly = mixed(from, reach, 0.45);
    if (reach <= from) continue;
    d +=
      path`M${cos * from - sin * root},${sin * from + cos * root}Q${cos * belly - sin * half},${sin * belly + cos * half} ` +
      path`${cos * reach},${sin * reach}` +
      path`Q${cos * belly + sin * half},${sin * belly - cos * half} ${cos * from + sin * root},${sin * from - cos * root}Z`;
  }
  return d && `<path d="${d}" fill="${colour}"/>`;
}

/** Drops thrown outwards. */
export function splash(count: number, from: number, to: number, size: number, colours: string[], seed = 9): string {
  const random = randomFrom(seed);
  return Array.from({ length: count }, (_, i) => {
    const angle = random() * TURN;
    const reach = mixed(from, to, random());
    const r = size * (0.4 + random() * 0.8);
    return (
      path`<circle cx="${Math.cos(angle) * reach}" cy="${Math.sin(angle) * reach}" r="${r}" ` +
      path`fill="${colours[i % colours.length]}"/>`
    );
  }).join('');
}

/** A soft ball of light. Its core is never quite white: that would turn grey where it fades. */
export const light = (radius: number, colour: string, strength = 0.9, cx = 0, cy = 0) => {
  const solid = Math.min(1, strength * 1.25).toFixed(2);
  return path`<circle cx="${cx}" cy="${cy}" r="${radius}" fill="${radial([
    `${mix(colour, '#fffbd8', 0.85)}@0@${solid}`,
    `${mix(colour, '#fff3c0', 0.6)}@.16@${solid}`,
    `${colour}@.42@${(strength * 0.55).toFixed(2)}`,
    `${colour}@1@0`,
  ])}"/>`;
};

export const ring = (radius: number, width: number, colour: string) =>
  width < 0.3 ? '' : path`<circle r="${radius}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;

/** A star of four thin rays. */
export const twinkle = (cx: number, cy: number, radius: number, colour = SPARK) =>
  radius < 0.6
    ? ''
    : path`<path d="M${cx},${cy - radius}Q${cx + radius * 0.08},${cy - radius * 0.08} ` +
      path`${cx + radius},${cy}Q${cx + radius * 0.08},${cy + radius * 0.08} ${cx},${cy + radius}` +
      path`Q${cx - radius * 0.08},${cy + radius * 0.08} ${cx - radius},${cy}Q${cx - radius * 0.08},${cy - radius * 0.08} ` +
      path`${cx},${cy - radius}Z" fill="${colour}"/>`;

/**
 * The trace of a blade or a light: a sickle around 0,0 from one angle to another (degrees, 0 to the right, clockwise),
 * thin where it began and widest near its head.
 */
export function crescent(radius: number, from: number, to: number, thickness: number, colour: string): string {
  const steps = Math.ceil(Math.abs(to - from) / 12);
  if (steps < 2) return '';
  const at = (share: number, r: number) => {
    const angle = (mixed(from, to, share) / 360) * TURN;
    return path`${Math.cos(angle) * r},${Math.sin(angle) * r}`;
  };
  const outer = Array.from({ length: steps + 1 }, (_, i) => at(i / steps, radius));
  const inner = outer.map((_, i) => {
    const share = 1 - i / steps;
    return at(share, radius - thickness * 1.5 * share * Math.sqrt(1 - share));
  });
  return `<path d="M${outer.join('L')}L${inner.join('L')}Z" fill="${colour}"/>`;
}

/** A tongue of fire with its root at (x, y). */
export function flame(
  x: number,
  y: number,
  width: number,
  height: number,
  lean = 0,
  colours = ['#d8401c', EMBER, '#ffe27a'],
): string {
  const tongue = (scale: number, colour: string) => {
    const w = (width / 2) * scale;
    const h = height * scale;
    return (
      path`<path d="M${x - w},${y}C${x - w * 1.3},${y - h * 0.4} ${x - w * 0.2 + lean * 0.4},${y - h * 0.5} ${x + lean},${y - h}` +
      path`C${x + w * 0.3 + lean * 0.6},${y - h * 0.7} ${x + w * 1.5},${y - h * 0.35} ` +
      path`${x + w},${y}C${x + w * 0.5},${y + w * 0.6} ${x - w * 0.5},${y + w * 0.6} ${x - w},${y}Z" fill="${colour}"/>`
    );
  };
  return colours.map((colour, i) => tongue(1 - i * 0.28, colour)).join('');
}

/** A closed outline, and how long it is. */
export interface Way {
  outline: string;
  length: number;
}

/** Along a box with cut or rounded corners; its middle is 0,0 unless it begins at another height. */
export const wayRound = (shape: typeof notched, width: number, height: number, radius: number, top = -height / 2): Way => ({
  outline: shape(width, height, radius, -width / 2, top),
  length: (width + height) * 2 - radius * 8 + radius * TURN,
});

/**
 * A light that runs along its way: soft at both ends, brightest near its head. It is laid up of thin veils, each shorter,
 * narrower and whiter than the one below.
 */
export function runner(
  { outline, length }: Way,
  time: number,
  { colour = COLOUR.goldLight as string, width = 4, tail = 0.3 } = {},
): string {
  const veils = 18;
  const light = Array.from({ length: veils }, (_, i) => {
    const depth = i / (veils - 1);
    const dash = tail * length * (1 - depth * 0.92);
    const start = time * length - (tail * length - dash) * 0.25 - dash;
    return (
      path`<path d="${outline}" stroke="${mix(colour, SPARK, depth)}" stroke-width="${width * mixed(1.8, 0.7, depth)}" ` +
      path`stroke-dasharray="${dash} ${length - dash}" stroke-dashoffset="${((-start % length) + length) % length}" ` +
      `opacity="${mixed(0.05, 0.28, depth).toFixed(2)}"/>`
    );
  }).join('');
  return `<g fill="none" filter="${blur(1.2)}">${light}</g>`;
}

/** Two lights that chase each other along a way. */
export const chase = (...[way, time, look]: Parameters<typeof runner>): string =>
  runner(way, time, look) + runner(way, time + 0.5, look);
