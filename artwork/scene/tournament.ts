import { KINGDOM } from '../kit/colours';
import { linear, pattern, piece, radial } from '../kit/svg';
import { archedGate, banner, beam, glow, hall, lantern, rampart, roof, TILES } from './architecture';
import { FLAGS } from './flags';
import { mountains } from './mountains';
import { path } from './path';
import { cloud, sun } from './sky';
import { hallGround } from './throneHall';

/** As high as the tallest phones. */
const [WIDTH, HEIGHT] = [720, 1600];
/** The foot of the wall around the ground; all below it is sand. */
const FOOT = 560;

const sky = () =>
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(['#2f6f86', '#6fa79c@.16', '#f0d79c@.34', '#f6e3b4@.4'])}"/>`;

const sand = () =>
  path`<path d="M0,${FOOT - 4}H${WIDTH}V${HEIGHT}H0Z" fill="${linear(['#e9cf9c', '#dcbb84@.3', '#c99f68@.7', '#a97c4c'])}"/>`;

/** The course is marked by two ropes that run towards the spectators. */
const course = () =>
  [-1, 1]
    .map(
      (side) =>
        path`<path d="M${360 + side * 150},${FOOT}L${360 + side * 520},${HEIGHT}" stroke="#8d5b2f" stroke-width="5" opacity=".3"/>`,
    )
    .join('') +
  [640, 760, 930, 1150]
    .map(
      (y) =>
        `<ellipse cx="360" cy="${y}" rx="${(y - 480) * 0.9}" ry="${(y - 520) * 0.1}" fill="none" stroke="#fff2cf" stroke-width="2.4" opacity=".3"/>`,
    )
    .join('');

const STANDS = [
  [86, 'wei'],
  [242, 'shu'],
  [478, 'wu'],
  [634, 'qun'],
] as const;

const stands = () =>
  rampart(360, FOOT, 780, 92) +
  [150, 570]
    .map((x) => hall(x, FOOT - 84, 190, 40, { bays: 5, door: false }) + roof(x, FOOT - 118, 246, 46, TILES.red))
    .join('') +
  archedGate(360, FOOT, 96, 82) +
  STANDS.map(([x, name]) => banner(x - 24, FOOT + 8, 76, KINGDOM[name].base, FLAGS[name].sign, 1.9)).join('');

/** All that reaches the upper and the lower end. */
export const tournamentEdges = (): string => sky() + sand();

/** The field before the city wall, calm where the teams stand. */
export const tournamentField = (): string =>
  sky() +
  glow(360, 430, 265, 0.7, '#fff0bc') +
  sun(560, 300, 40, '#e8694a') +
  cloud(140, 280, { scale: 1.1 }) +
  cloud(420, 330, { scale: 0.9, mirrored: true }) +
  mountains(360, 530, 980, 190, 21, { count: 8, mist: '#f0d79c' }) +
  sand() +
  course() +
  stands();

// ---- The hall of the champions

/** Where the best four stand, on the screen of every phone. */
const STEPS = [
  { x: 360, y: 448, dye: '#e3b15a' },
  { x: 130, y: 630, dye: '#c9d2da' },
  { x: 590, y: 670, dye: '#d39a62' },
  { x: 360, y: 856, dye: '#b98f6a' },
];
const EDGE = 160;
const STEP = { half: 108, high: 110 };

/** A round block of stone with a rim of metal. */
function step({ x, y, dye }: (typeof STEPS)[number]): string {
  const { half, high } = STEP;
  const top = y + EDGE;
  const side = path`M${x - half},${top}V${top + high}A${half},24 0 0 0 ${x + half},${top + high}V${top}Z`;
  const face = path`M${x - half},${top}A${half},24 0 0 1 ${x + half},${top}A${half},24 0 0 1 ${x - half},${top}Z`;
  return (
    `<ellipse cx="${x}" cy="${top + high + 10}" rx="${half + 16}" ry="28" fill="#120705" opacity=".5"/>` +
    piece(side, { fill: linear(['#6a3a28', '#8a5236@.3', '#4a2119'], 0, 0, 1, 0), inline: dye, inlineWidth: 2.4, rim: 3 }) +
    `<path d="${side}" fill="${pattern('cloud', { colour: dye, opacity: 0.22, scale: 1.3 })}"/>` +
    piece(face, { fill: radial(['#fff2cf', dye]), inline: '#fff6da', inlineWidth: 1.8, rim: 3 })
  );
}

export const championsHall = (): string =>
  hallGround() +
  beam(250, 30) +
  STEPS.map(({ x, y }, i) => glow(x, y + EDGE - 100, i ? 130 : 200, i ? 0.35 : 0.6, '#ffd98a')).join('') +
  [60, 660].map((x) => glow(x, 430, 70, 0.5) + lantern(x, 400)).join('') +
  STEPS.map(step).join('');
