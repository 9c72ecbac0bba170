import { randomFrom } from '../kit/random';
import { linear, place, radial } from '../kit/svg';
import { BUILDINGS, tripod } from './buildings';
import { mountains } from './mountains';
import { path } from './path';
import { cloud } from './sky';

/** As tall as the tallest phones; the middle 1280 are seen on every one. */
export const ALTAR = { width: 720, height: 1600 };

/** The round terrace that heroes stand on: its middle, half its width and half its depth. */
const DISC = { x: 360, y: 630, rx: 430, ry: 152 };
const TEMPLE_GROUND = 470;
const TEMPLE = 4;
/** Whole and broken lines, from the inner one to the outer one, as they follow each other around the circle. */
const TRIGRAMS = ['111', '011', '101', '001', '000', '100', '010', '110'];

const ellipse = (share: number, look: string, y = 0) =>
  path`<ellipse cx="${DISC.x}" cy="${DISC.y + y}" rx="${DISC.rx * share}" ry="${DISC.ry * share}" ${look}/>`;

/** A point of the terrace: its way around the circle in turns and its share of the way to the rim. */
function on(turn: number, share: number): string {
  const angle = turn * Math.PI * 2;
  return path`${DISC.x + Math.cos(angle) * DISC.rx * share},${DISC.y + Math.sin(angle) * DISC.ry * share}`;
}

/** A bar that lies on the terrace along a circle. */
const bar = (from: number, to: number, share: number) => {
  const middle = (from + to) / 2;
  return `M${on(from, share)}Q${on(middle, share * 1.012)} ${on(to, share)}`;
};

const trigrams = () =>
  TRIGRAMS.flatMap((lines, i) => {
    const middle = i / TRIGRAMS.length;
    return [...lines].map((line, row) => {
      const share = 0.4 + row * 0.035;
      return line === '1'
        ? bar(middle - 0.036, middle + 0.036, share)
        : bar(middle - 0.036, middle - 0.008, share) + bar(middle + 0.008, middle + 0.036, share);
    });
  }).join('');

const joints = () => Array.from({ length: 24 }, (_, i) => `M${on((i + 0.5) / 24, 0.54)}L${on((i + 0.5) / 24, 0.96)}`).join('');

function stars(): string {
  const random = randomFrom(27);
  return Array.from({ length: 46 }, () => {
    const [x, y] = [random() * ALTAR.width, random() * 420];
    return path`<circle cx="${x}" cy="${y}" r="${0.8 + random() * 1.6}" fill="#fff3cf" fill-opacity="${0.4 + random() * 0.6}"/>`;
  }).join('');
}

const terrace = () =>
  ellipse(1.13, `fill="${linear(['#5f8f88', '#27504f'])}" stroke="#122422" stroke-width="3"`, 60) +
  ellipse(1.13, 'fill="none" stroke="#e9c06a" stroke-width="1.6" opacity=".7"', 55) +
  ellipse(1, `fill="${linear(['#3f7470', '#1c3f40'])}" stroke="#122422" stroke-width="3"`, 26) +
  ellipse(1, `fill="${radial(['#fdf3d2', '#e6ead0@.3', '#b4d2bf@.7', '#7fb0a2'])}" stroke="#1a302c" stroke-width="3"`) +
  ellipse(0.975, 'fill="none" stroke="#e9c06a" stroke-width="2.4"') +
  `<path d="${joints()}" stroke="#7fa595" stroke-width="1.6" opacity=".7"/>` +
  ellipse(0.54, 'fill="none" stroke="#c2924a" stroke-width="2.4"') +
  ellipse(0.36, 'fill="none" stroke="#c2924a" stroke-width="1.6"') +
  `<path d="${trigrams()}" fill="none" stroke="#a5762f" stroke-width="4.2" opacity=".85"/>`;

/** All that reaches the upper and the lower end. */
export const altarNight = () =>
  `<rect width="${ALTAR.width}" height="${ALTAR.height}" fill="${linear(['#0f1f3a', '#1d3d5c@.14', '#3a6f80@.27', '#1d4248@.5', '#0d2024'])}"/>` +
  stars() +
  `<circle cx="360" cy="318" r="210" fill="${radial(['#ffe9b0@0@.75', '#ffd98a@.55@.3', '#ffd98a@1@0'])}"/>`;

/** The terrace before the temple of the ancestors. */
export const altar = () =>
  altarNight() +
  `<circle cx="360" cy="318" r="122" fill="#fbeec2" stroke="#e9c06a" stroke-width="2"/>` +
  mountains(360, 520, 980, 210, 14, { colours: ['#2a5a72', '#2f6a6a', '#234e68'], count: 10, mist: '#6f9c98', mistOpacity: 1 }) +
  cloud(90, 440, { scale: 1.2, colour: '#a9c9bc' }) +
  cloud(640, 428, { scale: 1.3, colour: '#a9c9bc', mirrored: true }) +
  place(360, TEMPLE_GROUND, BUILDINGS[TEMPLE](), { scale: 1.5 }) +
  cloud(180, 486, { scale: 1.3, colour: '#c6dac6' }) +
  cloud(550, 490, { scale: 1.2, colour: '#c6dac6', mirrored: true }) +
  terrace() +
  ellipse(0.34, `fill="${radial(['#ffd27a@0@.9', '#ffb84a@.5@.4', '#ffb84a@1@0'])}"`, 10) +
  place(360, 650, tripod(0, 0), { scale: 1.35 });
