import { COLOUR, darker, lighter, mix } from '../kit/colours';
import { randomFrom } from '../kit/random';
import { linear } from '../kit/svg';
import { path } from './path';

/** The gold contour of everything that nature made. */
export const CONTOUR = '#e9c06a';

/** The contour goes with the rock where that dissolves. */
const FADING_CONTOUR = linear([`${CONTOUR}@0`, `${CONTOUR}@.5`, `${CONTOUR}@.8@0`]);

/** Malachite and azurite, near and far. */
export const ROCKS = { near: ['#2f7f96', '#3f9078', COLOUR.azurite], far: ['#5a98a8', '#6fae96', '#4f8ba6'] };

export interface RockLook {
  colour: string;
  /** What the rock dissolves into downwards, and how much of that colour stays. */
  mist?: string;
  mistOpacity?: number;
  contourWidth?: number;
}

/** A dome of a few shoulders that fades downwards into mist. */
export function rock(cx: number, base: number, width: number, height: number, seed: number, look: RockLook): string {
  const { colour, mist = '#e9cf94', mistOpacity = 0, contourWidth = 1.4 } = look;
  const random = randomFrom(seed);
  const count = 7;
  const points = Array.from({ length: count + 1 }, (_, i) => {
    const along = i / count;
    const rise = Math.sin(Math.PI * Math.min(1, along * 0.9 + 0.05)) ** (0.8 + random() * 0.5);
    const x = cx - width / 2 + width * along + (random() - 0.5) * width * 0.05;
    return { x, y: base - height * rise * (0.82 + random() * 0.3) };
  });
  points[0].y = points[count].y = base;

  let outline = path`M${points[0].x},${points[0].y}`;
  for (let i = 0; i < count; i++) outline += shoulder(points[i], points[i + 1]);

  const folds = points
    .slice(2, count)
    .map(({ x, y }) => {
      const length = height * (0.25 + random() * 0.35);
      const lean = ((x - cx) / width) * 30;
      const side = x + width * 0.04;
      return (
        path`M${x - 2},${y + 3}C${x + lean * 0.3 - 4},${y + length * 0.3} ${x + lean + 5},${y + length * 0.6} ` +
        path`${x + lean * 1.2},${y + length}` +
        path`M${side},${y + height * 0.1}C${side + lean * 0.3},${y + length * 0.4} ` +
        path`${side + width * 0.01 + lean},${y + length * 0.5} ${side - width * 0.01 + lean},${y + length * 0.75}`
      );
    })
    .join('');

  const fold = darker(colour, 0.35);
  return (
    `<path d="${outline}Z" fill="${fading(colour, mist, mistOpacity)}"/>` +
    `<path d="${folds}" fill="none" stroke="${linear([`${fold}@0@.45`, `${fold}@.5@.4`, `${fold}@.85@0`])}" stroke-width="1.6" ` +
    `stroke-linecap="round"/>` +
    `<path d="${outline}" fill="none" stroke="${FADING_CONTOUR}" stroke-width="${contourWidth}" stroke-linejoin="round"/>`
  );
}

interface Point {
  x: number;
  y: number;
}

/** Steep where it climbs, round where it arrives. */
function shoulder(from: Point, to: Point): string {
  const dx = to.x - from.x;
  const dy = to.y - from.y;
  return dy < 0
    ? path`C${from.x + dx * 0.12},${from.y + dy * 0.62} ${from.x + dx * 0.5},${to.y - 2} ${to.x},${to.y}`
    : path`C${from.x + dx * 0.5},${from.y - 2} ${from.x + dx * 0.88},${from.y + dy * 0.38} ${to.x},${to.y}`;
}

const fading = (colour: string, mist: string, opacity: number) =>
  linear([`${lighter(colour, 0.12)}@0`, `${colour}@.32`, `${mix(colour, mist, 0.55)}@.68`, `${mist}@1@${opacity}`]);

export interface RangeLook extends Partial<Omit<RockLook, 'colour'>> {
  colours?: string[];
  count?: number;
}

/** A row of rocks, highest in the middle. */
export function mountains(cx: number, base: number, width: number, height: number, seed: number, look: RangeLook = {}): string {
  const { colours = ROCKS.near, count = 7, ...rockLook } = look;
  const random = randomFrom(seed);
  return Array.from({ length: count }, (_, i) => {
    const along = (i + 0.5) / count;
    return {
      i,
      x: cx - width / 2 + width * along + (random() - 0.5) * width * 0.12,
      base: base + random() * 0.1 * height,
      width: width * (0.28 + random() * 0.16),
      height: height * (0.35 + 0.65 * Math.sin(Math.PI * along)) * (0.75 + random() * 0.35),
    };
  })
    .sort((a, b) => b.height - a.height)
    .map((one) =>
      rock(one.x, one.base, one.width, one.height, seed * 31 + one.i, { ...rockLook, colour: colours[one.i % colours.length] }),
    )
    .join('');
}

export interface IsleLook {
  colours?: string[];
  mist?: string;
  ground?: string;
}

/** A flat-topped rock that carries a house; `y` is the middle of its ground. */
export function isle(cx: number, y: number, width: number, height: number, seed: number, look: IsleLook = {}): string {
  const { colours = ROCKS.near.slice(0, 2), mist = '#ecd49a', ground = '#d9cf8c' } = look;
  const random = randomFrom(seed);
  const depth = width * 0.055 + 6;
  const count = Math.max(4, Math.round(width / 46));
  const cliffs = Array.from({ length: count }, (_, i) => {
    const along = (i + 0.5) / count;
    const outward = Math.abs(along - 0.5) * 2;
    return {
      outward,
      width: (width / count) * (1.25 + random() * 0.5),
      x: cx - width / 2 + width * along + (random() - 0.5) * 8,
      height: height * (0.55 + 0.45 * Math.sin(Math.PI * along)) * (0.8 + random() * 0.3),
      top: y + depth * Math.sqrt(1 - outward * outward) * 0.72 - 2,
      colour: colours[(i + seed) % colours.length],
    };
  }).sort((a, b) => b.outward - a.outward);

  return (
    cliffs.map((one) => cliff(one.x, one.top, one.width, one.height, one.colour, mist)).join('') +
    path`<ellipse cx="${cx}" cy="${y}" rx="${width / 2}" ry="${depth}" ` +
    path`fill="${linear([lighter(ground, 0.5), ground, mix(ground, '#6f9a6a', 0.55)])}" stroke="#8a6a2c" stroke-width="1.8"/>` +
    path`<ellipse cx="${cx}" cy="${y + 1}" rx="${width / 2 - 7}" ry="${depth - 4}" fill="none" stroke="#fff3c8" ` +
    path`stroke-width="1.2" ` +
    path`opacity=".7"/>`
  );
}

function cliff(x: number, top: number, width: number, height: number, colour: string, mist: string): string {
  const left = x - width / 2;
  const right = x + width / 2;
  const edge = top + 4;
  const crown = top - 6;
  const inset = width * 0.1;
  const body =
    path`M${left},${edge}C${left + inset},${crown} ${right - inset},${crown} ${right},${edge}` +
    path`C${right + 3},${top + height * 0.4} ${right - inset},${top + height * 0.7} ${right - inset * 2},${top + height}` +
    path`L${left + inset * 2},${top + height}C${left + inset},${top + height * 0.7} ${left - 3},${top + height * 0.4} ` +
    path`${left},${edge}Z`;
  const contour =
    path`M${left + 1},${top + height * 0.62}C${left - 3},${top + height * 0.35} ${left},${top + 10} ${left},${edge}` +
    path`C${left + inset},${crown} ${right - inset},${crown} ${right},${edge}` +
    path`C${right + 3},${top + height * 0.2} ${right + 1},${top + height * 0.35} ${right - 1},${top + height * 0.5}`;
  const folds =
    path`M${x - width * 0.18},${top + 8}q-4,${height * 0.2} ` +
    path`2,${height * 0.45}M${x + width * 0.14},${top + 10}q4,${height * 0.16} 0,${height * 0.34}`;
  const fill = linear([`${lighter(colour, 0.22)}@0`, `${colour}@.28`, `${mix(colour, mist, 0.6)}@.7`, `${mist}@1@0`]);
  return (
    `<path d="${body}" fill="${fill}"/><path d="${contour}" fill="none" stroke="${CONTOUR}" stroke-width="1.4"/>` +
    `<path d="${folds}" stroke="${darker(colour, 0.35)}" stroke-width="1.6" fill="none" opacity=".5" stroke-linecap="round"/>`
  );
}
