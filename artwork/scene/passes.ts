import { silhouette } from '../icons/silhouettes';
import { clip, linear, place } from '../kit/svg';
import { notched } from '../ui/shapes';
import { banner, glow } from './architecture';
import { crane } from './crane';
import { hero } from './modes';
import { mountains } from './mountains';
import { pine, plum } from './plants';
import { cloud, sun } from './sky';
import { waves } from './water';

/** The lands of the battle passes: calm on the left, where the player reads, and told apart at a glance. */

/** Wide enough for a page that shows it smaller. */
const LAND = { width: 800, height: 250 };
const sky = (colours: string[]) => `<rect width="${LAND.width}" height="${LAND.height}" fill="${linear(colours)}"/>`;

/** The five tiger generals in the evening light. */
const tigers = () =>
  sky(['#4a120c', '#b8401f@.55', '#f0a04a']) +
  sun(430, 84, 58, '#e8503c') +
  mountains(440, 214, 620, 110, 12, { colours: ['#7a2418', '#8d3420'], mist: '#e08a4a' }) +
  [350, 392, 480, 522].map((x, i) => banner(x, 168, 74, i % 2 ? '#8d1d16' : '#2f8a4e', '', 0.8)).join('') +
  [
    ['黄忠', 342, 0.44],
    ['马超', 382, 0.46],
    ['张飞', 468, 0.46],
    ['赵云', 504, 0.44],
    ['关羽', 426, 0.52],
  ]
    .map(([name, x, scale]) => hero(name as string, x as number, 238, scale as number))
    .join('');

/** Cranes over a garden in the morning. */
const beasts = () =>
  sky(['#2f7a72', '#a8d8b4@.5', '#fbe6b0']) +
  sun(520, 70, 40, '#f0805a') +
  mountains(420, 196, 660, 110, 27, { colours: ['#5aa08a', '#7ab498'], mist: '#f6e8c0' }) +
  pine(632, 236, 4, { scale: 1.1 }) +
  plum(366, 240, 6, { scale: 1 }) +
  plum(580, 246, 3, { scale: 0.8 }) +
  crane(420, 92, { scale: 1.2 }) +
  crane(504, 130, { scale: 0.9, raised: -0.6 }) +
  crane(350, 60, { scale: 0.7 }) +
  cloud(470, 206, { scale: 1.2 }) +
  cloud(640, 160, { scale: 0.9, mirrored: true });

/** The azure dragon rises from the sea at night. */
const dragon = () =>
  sky(['#0a1630', '#1f4a78@.55', '#5aa0b8']) +
  sun(566, 62, 34, '#f4f0d0') +
  glow(436, 118, 150, 0.7, '#8fe0ff') +
  place(436, 116, silhouette('dragon-head', 178, { fill: linear(['#dff8ff', '#4ab0d8@.5', '#17507a']), inline: '#eaffff' })) +
  waves(0, 186, LAND.width, 64, 0.8) +
  cloud(346, 200, { scale: 1, colour: '#a8d0e0' }) +
  cloud(560, 208, { scale: 1.2, colour: '#a8d0e0', mirrored: true });

const LANDS = { zl: tigers, xr: beasts, ql: dragon };
export type PassSign = keyof typeof LANDS;

/** A picture with notched corners in a golden frame. */
export function framed(width: number, height: number, drawing: string): string {
  const outline = notched(width - 6, height - 6, 12, 3, 3);
  return (
    `<g clip-path="${clip(outline)}">${drawing}</g>` +
    `<path d="${outline}" fill="none" stroke="#17100d" stroke-width="5"/><path d="${outline}" fill="none" stroke="#e3b15a" stroke-width="2.2"/>`
  );
}

/** A pass's land without so much of its sky. */
export function passLand(sign: PassSign, width: number, height: number, top = 0, scale = 1): string {
  const shade = `<rect width="${width}" height="${height}" fill="${linear(['#140806@0@.66', '#140806@.4@.4', '#140806@.6@0'], 0, 0, 1, 0)}"/>`;
  return framed(width, height, place(0, -top, LANDS[sign](), { scale }) + shade);
}
