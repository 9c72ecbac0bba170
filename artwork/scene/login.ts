import { KINGDOM } from '../kit/colours';
import { randomFrom } from '../kit/random';
import { linear, place } from '../kit/svg';
import { banner, hall, platform, roof, TILES } from './architecture';
import { mountains, ROCKS } from './mountains';
import { path } from './path';
import { cloud, sun } from './sky';

export const LOGIN = { width: 720, height: 1280 };
export const LOGIN_SUN = { x: 360, y: 330, radius: 236 };

const BEAMS = 28;

/** Rays of light around the sun. */
function beams(): string {
  const { x, y } = LOGIN_SUN;
  const tip = (angle: number) => path`${x + Math.cos(angle) * 900},${y + Math.sin(angle) * 900}`;
  return Array.from({ length: BEAMS }, (_, i) => {
    const angle = (i / BEAMS) * Math.PI * 2;
    return `<path d="M${x},${y}L${tip(angle - 0.06)}L${tip(angle + 0.05)}Z"/>`;
  }).join('');
}

const SPEAR = (length: number) => `M15,60V${-length}M15,-90L19,-78L15,-68L11,-78Z`;
const SOLDIER = 'M-24,440V90C-20,26 -11,19 -6,17L-7,9C-11,2 -9,-11 -1,-15L0,-22L1,-15C9,-11 11,2 7,9L6,17C11,19 20,26 24,90V440Z';

/** The dark rows of an army that waits in the mist. */
function army(): string {
  const random = randomFrom(4);
  return Array.from(
    { length: 22 },
    (_, i) =>
      path`<g transform="translate(${-10 + i * 36},${846 + Math.sin(i * 1.3) * 10})">` +
      `<path d="${SPEAR(Math.floor(50 + random() * 30))}" stroke="#3a1a14" stroke-width="3"/><path d="${SOLDIER}" ` +
      `fill="#3a1a14"/>` +
      `</g>`,
  ).join('');
}

const palace = () =>
  platform(0, 0, 330, 16, { steps: false }) +
  hall(0, 0, 260, 54, { bays: 7 }) +
  roof(0, -52, 340, 36, TILES.night, { ridge: 0.75 }) +
  hall(0, -86, 170, 30, { bays: 5, door: false }) +
  roof(0, -114, 250, 50, TILES.night, { ridge: 0.5 });

/**
 * The land behind the login screen. Tall phones show no more than its middle 590 units. `gathered` adds the army and its banners: the heroes stand before them, the
 * middle one at x 360, their feet in the bank of clouds. Without it the valley lies in morning mist.
 */
export function loginScene({ gathered }: { gathered: boolean }): string {
  const { width, height } = LOGIN;
  const mist = '#efc680';
  return (
    `<rect width="${width}" height="${height}" fill="${linear(['#f7e3b0', '#f9dfa0@.3', '#eec37a@.62', '#a9653a'])}"/>` +
    `<g fill="#fff3c4" opacity=".28">${beams()}</g>` +
    sun(LOGIN_SUN.x, LOGIN_SUN.y, LOGIN_SUN.radius) +
    mountains(360, 640, 980, 230, 5, { colours: ['#3f7f96', '#4f9a86', '#2f6f8e'], count: 10, mist: '#f0cd88' }) +
    cloud(120, 560, { scale: 1.3 }) +
    cloud(610, 585, { scale: 1.5, mirrored: true }) +
    place(360, 700, palace()) +
    mountains(70, 800, 420, 220, 21, { colours: ROCKS.near.slice().reverse(), count: 5, mist }) +
    mountains(660, 810, 400, 230, 28, { colours: ROCKS.near.slice(1), count: 5, mist }) +
    cloud(250, 770, { scale: 1.3 }) +
    cloud(480, 790, { scale: 1.2, mirrored: true }) +
    (gathered
      ? `<g opacity=".55">${army()}</g>` +
        banner(100, 900, 210, KINGDOM.wei.base, KINGDOM.wei.sign, 1.5) +
        banner(582, 900, 210, KINGDOM.wu.base, KINGDOM.wu.sign, 1.5)
      : '') +
    `<rect y="820" width="${width}" height="${height - 820}" fill="${linear(['#5a2418@0@0', '#4a1b13@.35@.8', '#1f0d0a@1'])}"/>` +
    (gathered ? '' : morningMist())
  );
}

const morningMist = () =>
  cloud(80, 880, { scale: 1.7, colour: '#f9e8bf' }) +
  cloud(640, 896, { scale: 1.8, colour: '#f9e8bf', mirrored: true }) +
  cloud(380, 938, { scale: 2.2, colour: '#fbeecb' }) +
  CLOUD_BANK.map(({ x, y, mirrored }) => cloud(x, y, { ...BANK_CLOUD, mirrored })).join('');

export const BANK_CLOUD = { scale: 1.7, colour: '#fdf0cc' };
/** Hides the heroes' feet, and ends above the bars of the screens that lie over the scene. */
export const CLOUD_BANK = [
  { x: 236, y: 976, mirrored: true },
  { x: 486, y: 978, mirrored: false },
  { x: 80, y: 990, mirrored: false },
  { x: 640, y: 992, mirrored: true },
  { x: 360, y: 994, mirrored: false },
];
