import { COLOUR } from '../kit/colours';
import { randomFrom } from '../kit/random';
import { linear, pattern, radial } from '../kit/svg';
import { CONTOUR, mountains, ROCKS } from './mountains';
import { path } from './path';
import { pine } from './plants';
import { cloud, sun } from './sky';
import { waves } from './water';

/** As tall as the tallest phones: the middle 1280 are seen on every one. */
export const TALL = { width: 720, height: 1600 };

const GROUND_EDGE = 720;

/** The pale field that fights take place on: nothing on it competes with the fighters. */
export function battlefield(): string {
  const { width, height } = TALL;
  const random = randomFrom(11);
  const grass = Array.from({ length: 42 }, () => {
    const x = random() * width;
    const y = GROUND_EDGE + random() * 700;
    return (
      path`<g transform="translate(${x},${y}) scale(${0.6 + (y - GROUND_EDGE) / 900})">` +
      '<path d="M0,0C-2,-8 -8,-12 -13,-13M0,0C0,-10 -2,-16 -4,-20M0,0C2,-8 7,-13 12,-14" fill="none" stroke="#7a8a4a" ' +
      'stroke-width="2" stroke-linecap="round" opacity=".55"/></g>'
    );
  }).join('');
  const distance =
    sun(360, 480, 92, '#e8714a') +
    mountains(360, 660, 900, 220, 5, { colours: ROCKS.far, count: 9, mist: '#f5dc9e' }) +
    cloud(130, 630, { scale: 1.2 }) +
    cloud(600, 642, { scale: 1.2, mirrored: true });
  const folds = [780, 1000, 1220].map((y) => `M-10,${y}C180,${y - 16} 540,${y + 20} 730,${y - 6}`).join('');
  return (
    `<rect width="${width}" height="${height}" ` +
    `fill="${radial(['#fff4d0', '#f7dfa0@.45', '#e6b468@.8', '#b9783c@1'], 0.5, 0.47, 0.72)}"/>` +
    `<g opacity=".62">${distance}</g>` +
    `<path d="M0,${GROUND_EDGE}C200,${GROUND_EDGE - 30} 500,${GROUND_EDGE - 20} ${width},${GROUND_EDGE - 4}V${height}H0Z" ` +
    `fill="${linear(['#f3dc9c@0@0', '#d9c07a@.2@.7', '#b98c4a'])}"/>` +
    `<path d="${folds}" fill="none" stroke="#a87a3a" stroke-width="1.6" opacity=".4"/>${grass}` +
    pine(30, GROUND_EDGE, 2) +
    pine(694, GROUND_EDGE + 6, 4) +
    waves(0, 1400, width, 200, 0.95) +
    cloud(150, 1442, { scale: 1.1 }) +
    cloud(560, 1450, { scale: 1.2, mirrored: true })
  );
}

/** Distant mountains in evening light, dark enough for panels to stand out: what full-screen windows lie on. */
export function quietValley(): string {
  const { width, height } = TALL;
  const dusk = { mist: '#a87a4c' };
  return (
    `<rect width="${width}" height="${height}" ` +
    `fill="${linear(['#5f8a88', '#b9a878@.24', '#c79a5c@.5', '#8a5230@.8', '#4a2418'])}"/>` +
    sun(520, 430, 70, '#d2573a') +
    mountains(360, 720, 940, 260, 9, { colours: ['#4a7f8c', '#58907e', '#3f7286'], count: 10, ...dusk }) +
    cloud(150, 660, { scale: 1.2, colour: '#ead3a0' }) +
    cloud(600, 690, { scale: 1.3, colour: '#ead3a0', mirrored: true }) +
    mountains(90, 940, 480, 260, 13, { colours: ['#285f74', '#347461'], count: 5, ...dusk }) +
    mountains(650, 960, 460, 270, 19, { colours: ['#347461', '#285f74'], count: 5, ...dusk }) +
    cloud(330, 960, { scale: 1.4, colour: '#e2c48c' }) +
    mountains(560, 1260, 620, 220, 23, { colours: ['#1f4a58', '#275a4c'], count: 6, mist: '#7a4628' }) +
    mountains(120, 1330, 560, 200, 31, { colours: ['#275a4c', '#1f4a58'], count: 5, mist: '#6a3a22' }) +
    cloud(420, 1290, { scale: 1.5, colour: '#c99a64', mirrored: true }) +
    `<rect width="${width}" height="${height}" fill="${linear(['#2a120e@0@.18', '#2a120e@.5@.1', '#1c0c09@1@.62'])}"/>`
  );
}

export const SIDE_BAR = { width: 128, height: 1280 };
/** The pillar's own part of the bar, beside the game; what lies left of it stretches. */
const PILLAR = 72;

/**
 * The lacquer beside the game on wide windows. Its second pair of pixels is stretched to the window's edge, so
 * everything left of the pillar runs in level lines.
 */
export function sideBar(): string {
  const { width, height } = SIDE_BAR;
  const left = width - PILLAR;
  const line = (x: number, thickness: number, colour: string) =>
    `<rect x="${x}" width="${thickness}" height="${height}" ` + `fill="${colour}"/>`;
  return (
    `<rect width="${width}" height="${height}" fill="${linear(['#24100c', '#1c0c09@.5', '#130806'])}"/>` +
    `<rect x="${left}" width="${PILLAR}" height="${height}" ` +
    `fill="${linear(['#3a140f', '#7d1d15@.35', '#a52c20@.6', '#5e100d'], 0, 0, 1, 0)}"/>` +
    `<rect x="${left}" width="${PILLAR}" height="${height}" ` +
    `fill="${pattern('cloud', { colour: '#ffb46a', width: 1.2, opacity: 0.3, scale: 1.5 })}"/>` +
    line(left - 4, 4, COLOUR.ink) +
    line(left, 2.6, COLOUR.gold) +
    line(left + 7, 1.2, CONTOUR) +
    line(width - 10, 1.2, CONTOUR) +
    line(width - 6.6, 2.6, COLOUR.gold) +
    line(width - 4, 4, COLOUR.ink)
  );
}
