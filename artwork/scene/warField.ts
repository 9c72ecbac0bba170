/*
 * Paints the battlefield in layers, ground and far mountains, river, roads, bridges, then hills,
 * trees and clouds, and separately the castles and ruins that can stand on it. River, roads and
 * bridges share one set of measures, so a bridge follows when its road or the river moves. Castle
 * and ruin are drawn around the middle of their foot, with y negative upwards, and take their
 * colours from one table of sides.
 */
import { linear, piece, place } from '../kit/svg';
import { SCENE } from '../ui/scenery';
import { archedGate, banner, hall, platform, rampart, roof, TILES } from './architecture';
import { stroked } from './buildings';
import { mountains } from './mountains';
import { path } from './path';
import { bamboo, pine } from './plants';
import { cloud } from './sky';

/** Where guilds go to war: three roads from the blue cities below over a river to the red ones above. */

const { width: WIDTH, height: HEIGHT } = SCENE;
/** The screen's upper edge on the common phone. */
const TOP = (HEIGHT - 1280) / 2;
/**
 * River, roads and clouds count from TOP and move with the scene's height. The hills and trees
 * further down have fixed places in the whole picture and do not.
 */
const RIVER = TOP + 613;
const ROADS = [
  { x: 150, bend: -26, from: TOP + 370, to: TOP + 970 },
  { x: 360, bend: 0, from: TOP + 300, to: TOP + 1060 },
  { x: 570, bend: 26, from: TOP + 370, to: TOP + 970 },
];

const ground = () =>
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(['#f0d3a6', '#ecdcae@.3', '#dde2b6@.5', '#d3e0c0@.72', '#c6dccb'])}"/>`;

/**
 * The line starts at -20 and ends at 740 to keep the cut ends of the strokes out of sight. Around
 * (360, RIVER) the control points lie opposite each other, 120 across and 34 up or down, so the
 * two curves join without a kink.
 */
const course = path`M-20,${RIVER - 14}C120,${RIVER - 50} 240,${RIVER + 34} 360,${RIVER}C480,${RIVER - 34} 600,${RIVER + 46} 740,${RIVER + 8}`;
/**
 * The same line is stroked from wide to narrow, and each stroke leaves a margin of the one before:
 * 92 under 86 shows a bank of 3 on either side. Another order would bury the narrower strokes.
 */
const river = () =>
  [
    ['#6f8f7a', 92],
    ['#f3ead0', 86],
    ['#8cc0c4', 78],
    ['#a6d2d0', 44],
  ]
    .map(([colour, width]) => `<path d="${course}" fill="none" stroke="${colour}" stroke-width="${width}"/>`)
    .join('') + `<path d="${course}" fill="none" stroke="#f6f8ec" stroke-width="2.4" stroke-dasharray="34 26"/>`;

const road = ({ x, bend, from, to }: (typeof ROADS)[number]) => {
  // Both control points are shifted by the full bend, so the curve is off by three quarters of it
  // halfway down. Hence the 0.75 for the bridge: the road at 150 with a bend of -26 is crossed at
  // 130.5.
  const way = path`M${x},${from}C${x + bend},${from + 120} ${x + bend},${to - 120} ${x},${to}`;
  return [
    ['#a88a58', 58],
    ['#f3e4bc', 52],
    ['#fbf2d6', 34],
  ]
    .map(([colour, width]) => `<path d="${way}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`)
    .join('');
};

/** Planks over the river, as wide as the road that they carry. */
const crossing = ({ x, bend }: (typeof ROADS)[number]) =>
  place(
    x + bend * 0.75,
    RIVER,
    piece('M-34,-58H34V58H-34Z', { fill: linear(['#d8b06c', '#b9884a']), inlineWidth: 0, rim: 2.4 }) +
      `<path d="${Array.from({ length: 11 }, (_, i) => `M-33,${-50 + i * 10}H33`).join('')}" stroke="#7a5226" stroke-width="1.6"/>` +
      stroked('M-34,-60V60M34,-60V60', '#c23a28', 3),
  );

/**
 * A small group of three peaks; the seed is what sets groups of the same colours apart.
 */
const hills = (x: number, y: number, seed: number, colours: string[]) =>
  mountains(x, y, 104, 74, seed, { count: 3, colours, mist: '#e4dfb4' });
const REDDISH = ['#b9805e', '#a8936a', '#c08a5e'];
const BLUISH = ['#6f9fa6', '#6fa08c', '#5f92a4'];

/** What tall phones see above and below. */
export const warGround = () =>
  ground() +
  mountains(360, 210, 940, 190, 41, { count: 9, colours: ['#b98a6a', '#a89a78', '#c2926a'], mist: '#f0d3a6' }) +
  mountains(360, HEIGHT + 40, 940, 150, 44, { count: 9, colours: ['#5a92a8', '#6aa28e', '#4f8ba6'], mist: '#c6dccb' });

/**
 * All roads come before all bridges, so that planks lie over both water and road. The hills at 256
 * and 466 stand between the roads at 150, 360 and 570, the other two of each colour outside them.
 */
export const warField = () =>
  warGround() +
  river() +
  ROADS.map(road).join('') +
  ROADS.map(crossing).join('') +
  [
    [256, 560, 3],
    [466, 520, 5],
    [42, 640, 6],
    [684, 668, 8],
  ]
    .map(([x, y, seed]) => hills(x, y, seed, REDDISH))
    .join('') +
  [
    [256, 960, 11],
    [470, 1010, 13],
    [40, 1010, 15],
    [688, 1060, 17],
  ]
    .map(([x, y, seed]) => hills(x, y, seed, BLUISH))
    .join('') +
  pine(258, 668, 2, { scale: 0.9, colour: '#5a7a52' }) +
  pine(474, 690, 4, { scale: 1, colour: '#5a7a52' }) +
  bamboo(250, 1120, 3, { scale: 0.7 }) +
  bamboo(476, 1150, 5, { scale: 0.7 }) +
  pine(36, 1180, 6, { scale: 1 }) +
  pine(690, 1210, 8, { scale: 1 }) +
  cloud(96, TOP + 196, { scale: 0.7 }) +
  cloud(640, TOP + 216, { scale: 0.7, mirrored: true });

// ---- The cities

const SIDES = { lan: { roof: TILES.blue, flag: '#2f62a8' }, hong: { roof: TILES.red, flag: '#b3261e' } } as const;
/**
 * Taken from the table, so a side added there is accepted by castle and ruin alike.
 */
export type WarSide = keyof typeof SIDES;

/** 150 x 112 around the middle of its foot. */
export function warCastle(side: WarSide): string {
  const { roof: tiles, flag } = SIDES[side];
  // The roof sits at -60 on a tower 62 high; the overlap of 2 leaves no gap between them.
  const tower = (x: number) => rampart(x, 0, 38, 62) + roof(x, -60, 54, 22, tiles, { horns: false });
  // Drawn from back to front: the hall stands on top of the wall at -44, the towers come after it,
  // and the gate after the wall that it opens.
  return (
    platform(0, 0, 146, 9, { steps: false }) +
    rampart(0, 0, 120, 44) +
    hall(0, -44, 62, 18, { bays: 3, door: false }) +
    roof(0, -60, 92, 30, tiles, { ridge: 0.5 }) +
    tower(-46) +
    tower(46) +
    archedGate(0, 0, 34, 34) +
    banner(-10, -86, 30, flag, '', 0.8)
  );
}

/** What is left of it. */
export function warRuin(side: WarSide): string {
  // The flag's colour is all that tells the sides apart here; stone and beams are the same for
  // both.
  const { flag } = SIDES[side];
  const stone = linear(['#8a7c6c', '#5c5046', '#3a302a']);
  // The platform has the castle's size and the dark opening the width of its gate, 34, so a ruin
  // can take the castle's place without a shift. The pole leans to (60, -52), where the fallen
  // flag begins; move both together.
  return (
    platform(0, 0, 146, 9, { colour: '#9a8c74', steps: false }) +
    piece(path`M-70,0V-30L-58,-34L-52,-66L-40,-46L-34,-22L-18,-30L-8,-14L10,-24L22,-18L32,-40L42,-70L54,-38L62,-42L70,-20V0Z`, {
      fill: stone,
      inlineWidth: 0,
      rim: 3,
    }) +
    piece('M-17,0V-16A17,15 0 0 1 17,-16V0Z', { colour: '#1c1310', inlineWidth: 0, rim: 2.4 }) +
    stroked('M-62,-6L-22,-34M20,-8L58,-30M-6,-4L24,-22', '#4a2c1c', 4) +
    stroked('M46,-4L60,-52', '#8a5a30', 2.4) +
    piece('M60,-52L38,-44L46,-36L36,-28L56,-36Z', { colour: flag, inlineWidth: 0, rim: 1.8 }) +
    '<path d="M-50,-20h10M-30,-12h12M26,-12h12M46,-18h8" stroke="#2a201a" stroke-width="2"/>'
  );
}
