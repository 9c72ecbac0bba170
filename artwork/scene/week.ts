import { linear } from '../kit/svg';
import { glow, lantern, rampart } from './architecture';
import { mountains } from './mountains';
import { pine, plum } from './plants';
import { cloud, sun } from './sky';

/** What lies behind a player's first week, as high as the tallest phones. */

const sky = (colours: string[], height = 1600) => `<rect width="720" height="${height}" fill="${linear(colours)}"/>`;

/** A round stone stage, seen from a little above; whoever stands on it stands at `y`. */
const dais = (cx: number, y: number, radius: number) => {
  const depth = radius * 0.13;
  const oval = (share: number) => `cx="${cx}" cy="${y}" rx="${radius * share}" ry="${depth * share}"`;
  const rim = 'stroke="#2b1a12" stroke-width="2.6"';
  return (
    `<path d="M${cx - radius},${y}V${y + 20}A${radius},${depth} 0 0 0 ${cx + radius},${y + 20}V${y}Z" ` +
    `fill="${linear(['#b08a58', '#6e4a2c'])}" ${rim}/>` +
    `<ellipse ${oval(1)} fill="${linear(['#f8e8c0', '#d9b87c'])}" ${rim}/>` +
    `<ellipse ${oval(0.95)} fill="none" stroke="#e3b15a" stroke-width="2.2"/>` +
    `<ellipse ${oval(0.62)} fill="none" stroke="#c09a5c" stroke-width="1.6"/>`
  );
};

/** A stage between lanterns, where the day's guest or gift is presented. */
export const welcomeStage = (): string =>
  sky(['#3a0f1c', '#8a2a22@.4', '#e08a3c@.62', '#5a1c14@.64', '#2a0e0c']) +
  glow(360, 620, 340, 0.9, '#ffd98a') +
  mountains(360, 960, 820, 250, 14, { colours: ['#7a2a24', '#8f3a2a'], mist: '#e8a85a' }) +
  cloud(120, 760, { scale: 1.6, colour: '#f0c08a' }) +
  cloud(610, 700, { scale: 1.8, colour: '#f0c08a', mirrored: true }) +
  [
    [112, 340, 2],
    [186, 190, 1.5],
    [534, 190, 1.5],
    [608, 340, 2],
  ]
    .map(([x, y, scale]) => lantern(x, y, scale))
    .join('') +
  dais(360, 906, 280);

/** The sky and the ground of the road ahead. */
export const roadGround = (): string => sky(['#4a9ab0', '#bfe0cc@.3', '#fbe6b0@.42', '#8fc09a@.46', '#4f8a66']);

/** A morning at the gate: the road begins. */
export const road = (): string =>
  roadGround() +
  sun(540, 330, 70, '#f0805a') +
  mountains(360, 700, 900, 260, 31, { colours: ['#5a9aa0', '#74b0a0'], mist: '#f6e8c0' }) +
  rampart(360, 700, 760, 90) +
  pine(60, 760, 4, { scale: 1.6 }) +
  plum(650, 770, 6, { scale: 1.6 }) +
  cloud(180, 420, { scale: 1.5 }) +
  cloud(600, 470, { scale: 1.2, mirrored: true });
