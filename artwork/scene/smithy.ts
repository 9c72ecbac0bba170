/*
 * Paints the forge in three forms: the whole scene, and two reduced ones that hold just the wall
 * with a beam, or just the floor. These reuse the same wall, floor and shade functions with their
 * fixed seeds, so stones and tones agree with the full scene. Coordinates are absolute within
 * SMITHY, and later parts cover earlier ones. The masonry helper serves both the wall and the
 * chimney's hood, and random lengths are allowed to run over because a clip path trims them.
 */
import { MOTIFS } from '../icons/motifs';
import { randomFrom } from '../kit/random';
import { clip, linear, piece, place, radial } from '../kit/svg';
import { flame } from '../effect/shapes';
import { beam, glow } from './architecture';
import { mountains } from './mountains';
import { path } from './path';

/**
 * The forge at night, as tall as the tallest phones: the middle 1280 are seen on every one. What is forged lies on the
 * anvil in front of the fire, the material at its foot.
 */
export const SMITHY = { width: 720, height: 1600, edge: 160 };

/**
 * The wall ends and the flags begin here. The tub and the anvil's block reach below this line, to
 * 770 and 790, and so stand on the floor.
 */
const FLOOR = 742;
/**
 * The arch springs from top + 100, which is 496, and its crown lies 110 higher at 386. The radius
 * is half the width of the opening, so the fire spans x = 184 to 536.
 */
const HEARTH = { x: 360, top: 396, foot: 680, radius: 176 };
/**
 * The height of the anvil's face. Its lower edge and the oak block have fixed numbers, so a change
 * here stretches or squashes the iron instead of moving it.
 */
const ANVIL = 536;
/**
 * Stones pick from this list by its length; adding a tone is possible but recolours the masonry
 * for the existing seeds.
 */
const STONE = ['#3d3338', '#463a3c', '#352c33', '#4d3f3d'];
const MORTAR = '#17100f';

/** Rows of dressed stones; the seed says which is which. */
function masonry(x: number, y: number, width: number, height: number, seed: number, size = 46): string {
  const random = randomFrom(seed);
  let stones = '';
  // Rows are 30 high and the last may hang over: a height of 742 takes 25 rows, reaching 750, and
  // the clip cuts off the rest.
  for (let row = 0; row * 30 < height; row++) {
    // Starting up to one size left of x keeps the upright joints of the rows from lining up. The
    // size must be above 0, since at would otherwise not advance and the loop would not end.
    for (let at = x - random() * size; at < x + width;) {
      const long = size * (0.8 + random() * 0.7);
      // A stone is inset by 1.4 on every side, which leaves 2.8 of mortar between neighbours. The
      // height 27.2 is the row's 30 less that gap, so the two change together.
      stones +=
        path`<rect x="${at + 1.4}" y="${y + row * 30 + 1.4}" width="${long - 2.8}" height="27.2" rx="4" ` +
        `fill="${STONE[Math.floor(random() * STONE.length)]}"/>` +
        path`<path d="M${at + 6},${y + row * 30 + 4.6}H${at + long - 8}" stroke="#8a7068" stroke-width="1.4" stroke-opacity=".35"/>`;
      at += long;
    }
  }
  const outline = path`M${x},${y}H${x + width}V${y + height}H${x}Z`;
  // The mortar lies under the stones and shows in the gaps.
  return `<path d="${outline}" fill="${MORTAR}"/><g clip-path="${clip(outline)}">${stones}</g>`;
}

const wall = () =>
  masonry(0, 0, SMITHY.width, FLOOR, 8) +
  `<rect width="${SMITHY.width}" height="${FLOOR}" fill="${linear(['#0b0a14@0@.82', '#140d12@.3@.5', '#1a0d0c@1@.35'])}"/>`;

/** The moon over the hills, behind bars. */
function night(): string {
  const [x, y, width, height] = [34, 384, 104, 150];
  // The curve's control point is at y - 30, but the arch itself peaks at 389, halfway between that
  // point and its ends at 424.
  const opening = path`M${x},${y + height}V${y + 40}Q${x + width / 2},${y - 30} ${x + width},${y + 40}V${y + height}Z`;
  // Sky, moon and hills are clipped to the opening. The frame is stroked along the same outline
  // afterwards and covers the cut edge.
  return (
    `<g clip-path="${clip(opening)}">` +
    path`<rect x="${x}" y="${y - 20}" width="${width}" height="${height + 20}" fill="${linear(['#0d1c3c', '#23467a', '#6a78a0'])}"/>` +
    path`<circle cx="${x + 68}" cy="${y + 44}" r="40" fill="${radial(['#fff2c4@0@.6', '#fff2c4@1@0'])}"/>` +
    path`<circle cx="${x + 68}" cy="${y + 44}" r="17" fill="#fff4cc"/>` +
    mountains(x + 52, y + 150, 180, 60, 4, { colours: ['#27476a', '#1f3c5c'], count: 4, mist: '#6a78a0' }) +
    '</g>' +
    path`<path d="M${x + 35},${y - 6}V${y + height}M${x + 69},${y - 6}V${y + height}M${x},${y + 78}H${x + width}" stroke="#120c0c" stroke-width="5"/>` +
    `<path d="${opening}" fill="none" stroke="#1a1210" stroke-width="14"/>` +
    `<path d="${opening}" fill="none" stroke="#5a463e" stroke-width="7"/>`
  );
}

/** The chimney's hood, the arch and the fire below it. */
function hearth(): string {
  const { x, top, foot, radius } = HEARTH;
  // Grows the opening by out at the sides and the crown while the foot stays put. The stone
  // surround uses 38 and the fire 0, so painting the second over the first leaves a ring 38 wide.
  const arch = (out: number) =>
    path`M${x - radius - out},${foot}V${top + 100}A${radius + out},${110 + out} 0 0 1 ${x + radius + out},${top + 100}V${foot}Z`;
  const mantel = top - 74;
  const hood = path`M${x - 226},${mantel}L${x - 140},190H${x + 140}L${x + 226},${mantel}Z`;
  const random = randomFrom(14);
  // Fifteen flames from x = 214 to 506, tallest in the middle. For draws from 0 to 1 the middle
  // one is 170 to 260 high and the outermost 51 to 78, which fits the falling arch.
  const flames = Array.from({ length: 15 }, (_, i) => {
    const side = i / 7 - 1;
    const height = (1 - side * side * 0.7) * (170 + random() * 90);
    return flame(x + side * 146, foot - 20, 60 + random() * 30, height, (random() - 0.5) * 26, ['#a8280e', '#ec6f16', '#ffc04a']);
  });
  // Joints between the arch stones, fanned over the upper half turn. They run from 3 to 36 outside
  // the opening, just within the ring of 38; the middle one goes from y = 383 up to 350.
  const stones = Array.from({ length: 13 }, (_, i) => {
    const angle = Math.PI * (1 + i / 12);
    const at = (out: number) => [x + Math.cos(angle) * (radius + out), top + 100 + Math.sin(angle) * (110 + out)] as const;
    const [[ax, ay], [bx, by]] = [at(3), at(36)];
    return path`M${ax},${ay}L${bx},${by}`;
  }).join('');
  // The hood's masonry is larger than the hood and is clipped to it. Flames and embers are clipped
  // to the opening, whose edge is stroked afterwards, and the mantel comes last to cover the lower
  // end of the hood.
  return (
    `<g clip-path="${clip(hood)}">${masonry(x - 240, 180, 480, 150, 5, 54)}</g>` +
    `<path d="${hood}" fill="${linear(['#0c0a10@0@.55', '#7a3a1a@1@.35'])}" stroke="#120c0b" stroke-width="5"/>` +
    piece(arch(38), { fill: linear(['#5c4740', '#3a2a28']), inline: '#a8704a', inlineWidth: 1.4, rim: 4 }) +
    `<path d="${stones}" stroke="#1a1110" stroke-width="3"/>` +
    `<path d="${arch(0)}" fill="${radial(['#ffd27a', '#f0801e@.34', '#7a1e0a@.72', '#2c0b07'], 0.5, 0.86, 0.86)}"/>` +
    `<g clip-path="${clip(arch(0))}">${flames.join('')}` +
    path`<ellipse cx="${x}" cy="${foot - 10}" rx="${radius}" ry="46" fill="${radial(['#fff2b0@0@.95', '#ffb03a@.5@.7', '#ff8a1e@1@0'])}"/></g>` +
    `<path d="${arch(0)}" fill="none" stroke="#1c0d0a" stroke-width="6"/>` +
    piece(path`M${x - 240},${mantel}H${x + 240}V${mantel + 20}H${x - 240}Z`, {
      fill: linear(['#8a5230', '#4a2616']),
      inline: '#d8a45a',
      inlineWidth: 1.2,
      rim: 3,
    })
  );
}

/** Iron on a block of oak. */
const anvil = () =>
  piece(path`M252,604H468L482,790H238Z`, {
    fill: linear(['#7a4a2a', '#4a2815@.5', '#2a150c']),
    inline: '#a8693a',
    inlineWidth: 1.4,
    rim: 3.4,
  }) +
  '<path d="M284,612L276,786M330,612V786M392,612V786M438,612L448,786" stroke="#241109" stroke-width="2.6" opacity=".6"/>' +
  piece('M244,628H476L478,644H242Z', { fill: linear(['#8a98a0', '#3a444a']), inlineWidth: 0, rim: 2.6 }) +
  piece(
    path`M262,${ANVIL}H470V${ANVIL + 22}C444,${ANVIL + 26} 424,${ANVIL + 32} 414,${ANVIL + 44}L430,606H290L306,${ANVIL + 44}` +
      path`C292,${ANVIL + 32} 214,${ANVIL + 30} 194,${ANVIL + 2}C222,${ANVIL + 8} 244,${ANVIL + 6} 262,${ANVIL}Z`,
    { fill: linear(['#e0e8ea', '#8a98a2@.22', '#4f5b64@.6', '#262d33']), inline: '#fff3d0', inlineWidth: 1.4, rim: 3.6 },
  ) +
  path`<path d="M270,${ANVIL + 4}H464" stroke="#ffd9a0" stroke-width="4" opacity=".85"/>`;

/** A smith's hammer, hung up by its head. */
const tool = (x: number, y: number, side = 1) =>
  piece(path`M${x - 3},${y}H${x + 4}V${y + 84}H${x - 3}Z`, { colour: '#a5622a', inlineWidth: 0, rim: 2.4 }) +
  piece(path`M${x - 20 * side},${y - 9}H${x + 15 * side}L${x + 20 * side},${y + 11}H${x - 20 * side}Z`, {
    fill: linear(['#c8d2d8', '#4f5b64']),
    inlineWidth: 0,
    rim: 2.6,
  });

/** Finished work hangs on the right, tools on the left. */
const walls = () =>
  piece('M586,388H712V400H586Z', { colour: '#6a3a1e', inlineWidth: 0, rim: 2.6 }) +
  place(622, 462, MOTIFS.sabre(3), { rotate: 135, scale: 1.05 }) +
  place(676, 468, MOTIFS.axe(4), { rotate: -38, scale: 1.1 }) +
  place(650, 584, MOTIFS.shield(4, '#2f62a8'), { scale: 1.05 }) +
  tool(62, 562) +
  tool(112, 562, -1);

/** Water to quench the iron. */
const beside = () =>
  piece('M40,672H160L150,770H50Z', { fill: linear(['#6a3f24', '#3a1f12']), inlineWidth: 0, rim: 3 }) +
  '<ellipse cx="100" cy="674" rx="59" ry="13" fill="#2f6a8a" stroke="#17100d" stroke-width="3"/>' +
  '<path d="M66,672Q84,666 104,670M92,678Q116,674 134,677" stroke="#a8e0ec" stroke-width="2.2" fill="none" opacity=".8"/>' +
  '<path d="M41,700H159M47,742H154" stroke="#8a98a0" stroke-width="5"/>';

function floor(): string {
  const { width, height } = SMITHY;
  const flags = Array.from({ length: 13 }, (_, i) => path`M${360 + (i - 6) * 74},${FLOOR}L${360 + (i - 6) * 190},${height}`).join(
    '',
  );
  // The gaps widen from 72 to 230 towards the viewer for the same sense of depth. These heights
  // are fixed and do not move with FLOOR.
  const joints = [790, 862, 968, 1110, 1300, 1530].map((y) => `M0,${y}H${width}`).join('');
  return (
    path`<rect y="${FLOOR}" width="${width}" height="${height - FLOOR}" fill="${linear(['#4c3a34', '#32252a@.3', '#1a1316@.75', '#0e0a0c'])}"/>` +
    `<path d="${flags}${joints}" stroke="#120c0d" stroke-width="3" opacity=".7"/>`
  );
}

/**
 * Spans the full height in each of the three exports, so the darkening at a given y is the same in
 * them.
 */
const shade = () =>
  `<rect width="${SMITHY.width}" height="${SMITHY.height}" fill="${linear(['#07060c@0@.55', '#07060c@.2@0', '#07060c@.6@0', '#07060c@1@.55'])}"/>`;
const fireOnFloor = () => glow(360, 850, 380, 0.42, '#ff9a3a');

/**
 * The wall is opaque and must come first. Tub and anvil follow the floor because they overlap it,
 * and the shade goes over everything, beams included.
 */
export const smithy = (): string =>
  wall() +
  night() +
  hearth() +
  glow(360, 560, 430, 0.3, '#ff8a2a') +
  walls() +
  floor() +
  fireOnFloor() +
  beside() +
  anvil() +
  beam(30, 40) +
  beam(196, 26) +
  shade();

/** All that reaches the ends of tall phones. */
export const smithyRoof = (): string => wall() + beam(30, 40) + shade();
/**
 * Without a wall, the part above FLOOR holds no more than what the glow and the shade paint there.
 */
export const smithyFloor = (): string => floor() + fireOnFloor() + shade();
