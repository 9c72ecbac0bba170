/*
 * Composes two tall backdrops for a wheel of eight fields, a valley at dusk and a red chamber, as
 * strings of SVG. Both are stacked from back to front: scenery, floor, heaps of coins, a shade
 * over the ends, and the wheel last so that nothing darkens it. The wheel takes its middle and
 * radius from the shop's own layout, and the two scenes differ in the dyes they hand to it. Each
 * scene also has a plain ground built from the same backdrop, floor and shade.
 */
import { WHEEL } from '../../src/features/shops/treasure/wheelPlaces';
import { MOTIFS } from '../icons/motifs';
import { COLOUR, darker, lighter } from '../kit/colours';
import { randomFrom } from '../kit/random';
import { linear, pattern, piece, place, radial } from '../kit/svg';
import { beam, glow, lantern } from './architecture';
import { mountains } from './mountains';
import { path } from './path';
import { cloud } from './sky';

/** As tall as the tallest phones; the middle 1280 are seen on every one. */
const [WIDTH, HEIGHT, EDGE] = [720, 1600, 160];
/**
 * WHEEL counts from the top of the middle 1280, this picture from 160 higher up, hence the added
 * EDGE.
 */
const MIDDLE = { x: WHEEL.x, y: WHEEL.y + EDGE };
const HUB = 112;

interface WheelLook {
  /** The dyes of its fields, which take turns. */
  fields: readonly [string, string];
  rim: readonly string[];
  studs: string;
}

const ring = (radius: number, look: string) => path`<circle cx="${MIDDLE.x}" cy="${MIDDLE.y}" r="${radius}" ${look}/>`;

/**
 * One field, an eighth of the circle. Angles start at the top and run clockwise, and field i has
 * its middle at i / 8 of a turn: field 0 spans -22.5 to 22.5 degrees, field 2 points straight
 * right.
 */
function field(i: number, colour: string): string {
  const at = (turn: number, reach: number) => {
    const angle = ((i + turn) / 8) * Math.PI * 2;
    return path`${MIDDLE.x + Math.sin(angle) * reach},${MIDDLE.y - Math.cos(angle) * reach}`;
  };
  const outer = WHEEL.radius - 22;
  // Runs out along one side, clockwise over the outer arc, back in, and counter-clockwise along
  // the hub. The sweep flags 1 and 0 belong to these directions; swapped, the arcs would bulge the
  // wrong way.
  const outline = `M${at(-0.5, HUB)}L${at(-0.5, outer)}A${outer},${outer} 0 0 1 ${at(0.5, outer)}L${at(0.5, HUB)}A${HUB},${HUB} 0 0 0 ${at(-0.5, HUB)}Z`;
  return piece(outline, {
    fill: radial([lighter(colour, 0.3), colour, darker(colour, 0.35)]),
    pattern: 'cloud',
    patternColour: lighter(colour, 0.7),
    patternOpacity: 0.22,
    patternScale: 1.3,
    inline: COLOUR.goldLight,
    inlineWidth: 1.6,
    rim: 2.6,
  });
}

/** Eight fields around a hub, in a studded rim. */
function wheel({ fields, rim, studs }: WheelLook): string {
  // The studs sit halfway across the rim, which is 22 wide. The half step puts them at 5.6, 16.9
  // and 28.1 degrees and so on, so the border of two fields at 22.5 falls between two studs.
  const nails = Array.from({ length: 32 }, (_, i) => {
    const angle = ((i + 0.5) / 32) * Math.PI * 2;
    const [x, y] = [MIDDLE.x + Math.sin(angle) * (WHEEL.radius - 11), MIDDLE.y - Math.cos(angle) * (WHEEL.radius - 11)];
    return path`<circle cx="${x}" cy="${y}" r="5" fill="${studs}" stroke="${COLOUR.ink}" stroke-width="1.6"/>`;
  }).join('');
  // Larger discs go first and smaller ones cover their middles. The dark disc ends where the
  // fields end, at radius - 22, so both numbers must change together.
  return (
    ring(WHEEL.radius + 24, `fill="${radial(['#0a0403@.86@.6', '#0a0403@1@0'])}"`) +
    ring(WHEEL.radius, `fill="${linear([...rim])}" stroke="${COLOUR.ink}" stroke-width="5"`) +
    ring(WHEEL.radius - 22, `fill="#1c0c09" stroke="${COLOUR.ink}" stroke-width="3"`) +
    nails +
    Array.from({ length: 8 }, (_, i) => field(i, fields[i % 2])).join('') +
    ring(HUB, `fill="${linear(['#4a2119', '#1c0c09'])}" stroke="${COLOUR.ink}" stroke-width="4"`) +
    ring(
      HUB - 6,
      `fill="${pattern('cloud', { colour: '#d88a4a', opacity: 0.18, scale: 1.4 })}" stroke="${COLOUR.gold}" stroke-width="3"`,
    ) +
    ring(HUB - 14, `fill="none" stroke="${COLOUR.gold}" stroke-width="1.2" opacity=".6"`)
  );
}

/** Coins and more in a heap around (x, y). */
function hoard(x: number, y: number, side: 1 | -1, seed: number): string {
  const random = randomFrom(seed);
  // Each coin takes three random numbers in a fixed order: distance, height, turn. Another call in
  // between would rearrange the heap.
  const coins = Array.from({ length: 34 }, () => {
    const out = random();
    // The heap slopes down towards the middle of the picture. For x = 76, y = 1030 and side 1, a
    // coin with out = 0 lies at x = 6 and up to y = 966; with out = 1 it lies at x = 156, y =
    // 1040.
    return { x: x - side * 70 + side * out * 150, y: y - (1 - out) * 74 * random() + 10, turn: random() * 360 };
  })
    .sort((a, b) => a.y - b.y)
    .map((one) => place(one.x, one.y, MOTIFS.coin(), { scale: 0.26, rotate: one.turn }));
  // Sorted by y, lower coins overlap those behind them. A side of -1 mirrors the chest; scaleY
  // stays positive so that it is not turned upside down.
  return coins.join('') + place(x - side * 34, y - 52, MOTIFS.chest(4, '#7a1f1a'), { scale: 0.95 * side, scaleY: 0.95 });
}

const floor = (colours: string[], line: string) => {
  // Joints spread from 90 apart at the far edge to 230 at the near one, and the rows below widen
  // as well, which makes the floor recede.
  const joints = Array.from({ length: 11 }, (_, i) => path`M${360 + (i - 5) * 90},980L${360 + (i - 5) * 230},${HEIGHT}`).join('');
  const rows = [1040, 1130, 1260, 1430].map((y) => `M0,${y}H${WIDTH}`).join('');
  return (
    path`<rect y="980" width="${WIDTH}" height="${HEIGHT - 980}" fill="${linear(colours)}"/>` +
    `<path d="${joints}${rows}" stroke="${line}" stroke-width="2.4" stroke-opacity=".5"/>`
  );
};

/**
 * Dark at both ends and clear from .18 to .66 of the height.
 */
const shade = () =>
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(['#07060c@0@.5', '#07060c@.18@0', '#07060c@.66@0', '#07060c@1@.5'])}"/>`;

// ---- A valley that a map leads to

const dusk = () =>
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(['#12294a', '#245a78@.2', '#6f9c98@.38', '#d9b878@.52', '#8a6a3c'])}"/>`;
const sand = () => floor(['#b98f52', '#7a5a30@.4', '#2c1d14'], '#3a2412');

export const valleyGround = () => dusk() + sand() + shade();

/**
 * The sand covers everything from 980 down, so it hides the foot of the nearer mountains at 1010
 * and has to come after them.
 */
export const valley = () =>
  dusk() +
  glow(360, 420, 330, 0.6, '#ffe2a0') +
  mountains(360, 760, 1060, 420, 21, { colours: ['#3a7490', '#4f8f86', '#2f6484'], count: 9, mist: '#d9b878', mistOpacity: 1 }) +
  cloud(110, 430, { scale: 1.2 }) +
  cloud(620, 470, { scale: 1.3, mirrored: true }) +
  mountains(360, 1010, 980, 330, 8, { colours: ['#1f5c5a', '#28485c', '#2f6a5a'], count: 8, mist: '#8a6a3c', mistOpacity: 1 }) +
  sand() +
  hoard(76, 1030, 1, 4) +
  hoard(644, 1030, -1, 9) +
  shade() +
  wheel({ fields: ['#2a6a8a', '#3f9078'], rim: ['#f6d79a', '#b9772a@.5', '#6e3f14'], studs: '#ffe6a6' });

// ---- The emperor's own treasury

function chamber(): string {
  const boards = Array.from({ length: 13 }, (_, i) => `M${i * 60},0V980`).join('');
  // Pillars run to 1000, past the wall's end at 980; the floor drawn afterwards cuts them off
  // cleanly.
  const pillar = (x: number) =>
    piece(path`M${x - 26},-10H${x + 26}V1000H${x - 26}Z`, {
      fill: linear(['#5e100d', '#d8402c@.4', '#8d1d16@.7', '#3c0a08'], 0, 0, 1, 0),
      inlineWidth: 0,
      rim: 3.4,
    });
  return (
    `<rect width="${WIDTH}" height="980" fill="${linear(['#2a0a0a', '#7a1a12@.4', '#a8361c@.75', '#5a150e'])}"/>` +
    `<path d="${boards}" stroke="#2a0705" stroke-width="2.4" stroke-opacity=".5"/>` +
    `<rect width="${WIDTH}" height="980" fill="${pattern('coin', { colour: '#ffd27a', opacity: 0.16, scale: 2.6 })}"/>` +
    pillar(18) +
    pillar(702)
  );
}

const carpet = () => floor(['#8a2a18', '#5a150e@.4', '#1c0705'], '#2a0705');

export const treasuryGround = () => chamber() + carpet() + shade();

/**
 * The carpet follows the lights, so the large glow ends at the edge of the floor.
 */
export const treasury = () =>
  chamber() +
  glow(360, 700, 480, 0.6, '#ffc45a') +
  beam(206, 30) +
  [120, 600]
    .map(
      (x) => path`<path d="M${x},200V330" stroke="#120705" stroke-width="2.4"/>` + glow(x, 350, 110, 0.4) + lantern(x, 330, 2.6),
    )
    .join('') +
  carpet() +
  hoard(76, 1030, 1, 14) +
  hoard(644, 1030, -1, 5) +
  shade() +
  wheel({ fields: ['#b32a1e', '#c8902c'], rim: ['#fff4c4', '#f2bd55@.4', '#a9661c'], studs: '#ff8a6a' });
