import { linear, place } from '../kit/svg';
import { BUILDINGS, tripod } from './buildings';
import { mountains } from './mountains';
import { path } from './path';
import { pine, plum } from './plants';
import { cloud, sun } from './sky';

/** The general's office by day, from the sky above the tallest phones to the courtyard's end. */
export const COURTYARD = { width: 720, height: 1830 };

const GENERALS_OFFICE = 1;
const GROUND = 790;
/** Where the lines of the pavement meet. */
const EYE = { x: 360, y: 490 };

function pavement(): string {
  const { width, height } = COURTYARD;
  const slabs = Array.from({ length: 13 }, (_, i) => path`M0,${GROUND + 26 + i * i * 6.6}H${width}`).join('');
  const joints = [-7, -6, -5, -4, -3, -2, 2, 3, 4, 5, 6, 7].map((i) => {
    const at = (y: number) => EYE.x + (i * 46 * (y - EYE.y)) / (GROUND - EYE.y);
    return path`M${at(GROUND)},${GROUND}L${at(height)},${height}`;
  });
  return (
    `<rect y="${GROUND}" width="${width}" height="${height - GROUND}" fill="${linear(['#f6e8c2', '#e9d3a0@.3', '#c9a46a'])}"/>` +
    `<path d="${slabs}${joints.join('')}" fill="none" stroke="#b8955c" stroke-width="2" stroke-opacity=".5"/>`
  );
}

/** From the hall's steps to the lower end. */
function carpet(): string {
  const { height } = COURTYARD;
  const edge = (half: number) => {
    const at = (y: number) => (half * (y - EYE.y)) / (GROUND - EYE.y);
    return path`M${EYE.x - at(GROUND)},${GROUND}H${EYE.x + at(GROUND)}L${EYE.x + at(height)},${height}H${EYE.x - at(height)}Z`;
  };
  return (
    `<path d="${edge(50)}" fill="${linear(['#c8402e', '#8d1d16'])}" stroke="#3a0d08" stroke-width="2.4"/>` +
    `<path d="${edge(44)}" fill="none" stroke="#e9c06a" stroke-width="2.4"/>`
  );
}

// Nothing of what follows reaches the strips that only tall phones show.

const distance = () =>
  sun(560, 330, 58, '#e8714a') +
  `<g opacity=".8">${mountains(360, 760, 980, 300, 47, { count: 10, mist: '#f6e3ac' })}</g>` +
  cloud(110, 470, { scale: 1.2 }) +
  cloud(640, 500, { scale: 1.1, mirrored: true });

const buildings = () =>
  pine(44, GROUND + 18, 2, { scale: 2.1 }) +
  plum(676, GROUND + 20, 5, { scale: 1.9 }) +
  place(360, GROUND, BUILDINGS[GENERALS_OFFICE](), { scale: 1.72 });

/** Where heroes are called; its fire burns over the rim. It stands at `y` in its picture. */
export const TRIPOD = { width: 272, height: 230, y: 196 };
export const greatTripod = () =>
  path`<ellipse cx="${TRIPOD.width / 2}" cy="${TRIPOD.y + 2}" rx="128" ry="26" fill="#5a1a10" opacity=".35"/>` +
  place(TRIPOD.width / 2, TRIPOD.y, tripod(0, 0), { scale: 2.3 });

/** Empty it is sky, pavement and carpet alone. */
export function courtyard({ empty = false } = {}): string {
  const { width, height } = COURTYARD;
  const unless = (drawing: () => string) => (empty ? '' : drawing());
  return (
    `<rect width="${width}" height="${height}" fill="${linear(['#7fb9c6', '#b9d8c4@.16', '#f6e3ac@.36', '#f6e3ac'])}"/>` +
    unless(distance) +
    pavement() +
    unless(buildings) +
    carpet()
  );
}
