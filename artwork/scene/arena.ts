/*
 * Paints an evening arena at full height and, on a small framed stage, a piece of the same ring.
 * FOOT and RING fix where the wall ends and the slab lies, and the drawing functions reckon from
 * them. `arenaRing` joins the layers from the sky forwards, `arenaSky` returns its first layer
 * alone, and `arenaStage` shrinks the output of `ring` instead of drawing another.
 */
import { COLOUR, KINGDOM } from '../kit/colours';
import { clip, linear, pattern, piece, place, radial } from '../kit/svg';
import { archedGate, banner, glow, hall, rampart, roof, TILES } from './architecture';
import { FLAGS } from './flags';
import { flames } from './modes';
import { mountains } from './mountains';
import { path } from './path';
import { cloud, sun } from './sky';

/** The stone ring in the evening, as high as the tallest phones. */
const [WIDTH, HEIGHT] = [720, 1600];
/** The foot of the wall around it. */
const FOOT = 776;
/**
 * The centre of the slab; `width` and `height` are half axes, so it spans 14 to 706 across. `step`
 * is the thickness of the stone.
 */
const RING = { x: 360, y: 1010, width: 346, height: 158, step: 26 };

/**
 * A positive inset shrinks the ring, a negative one widens it. The factor 0.46 is close to 158 /
 * 346, which keeps the perspective: an inset of 200 leaves 146 x 66.
 */
const ellipse = (inset: number, down = 0) => {
  const { x, y, width, height } = RING;
  const [rx, ry] = [width - inset, height - inset * 0.46];
  // Two half arcs, since a single arc that ends where it starts draws nothing.
  return path`M${x - rx},${y + down}A${rx},${ry} 0 0 1 ${x + rx},${y + down}A${rx},${ry} 0 0 1 ${x - rx},${y + down}Z`;
};

const sky = () =>
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(['#2a2748', '#5c3f62@.18', '#b3694f@.33', '#eab573@.43', '#f6d9a0@.5'])}"/>` +
  glow(360, 596, 300, 0.6, '#ffd98a') +
  sun(360, 590, 54, '#f0784a') +
  cloud(130, 452, { scale: 1.1, colour: '#b77a70' }) +
  cloud(610, 508, { scale: 1.2, colour: '#cf9068', mirrored: true }) +
  mountains(360, 720, 940, 170, 35, { colours: ['#6a5a78', '#7d6a80'], count: 9, mist: '#eab573' });

/**
 * The towers' feet are 8 below the top of the wall, so they must come after it. The ground later
 * covers the lowest 4 units of the wall.
 */
const wall = () =>
  rampart(360, FOOT, 760, 84) +
  [96, 624]
    .map((x) => hall(x, FOOT - 76, 96, 34, { bays: 3, door: false }) + roof(x, FOOT - 106, 146, 36, TILES.night))
    .join('') +
  archedGate(360, FOOT, 84, 74);

const ground = () =>
  path`<path d="M0,${FOOT - 4}H${WIDTH}V${HEIGHT}H0Z" fill="${linear(['#d8a66c', '#b98550@.2', '#7a5234@.55', '#3a2418'])}"/>` +
  glow(360, 900, 380, 0.35, '#ffe0a0');

/** Flags around a slab: its stones run outwards from a seal in the middle. */
function ring(): string {
  const { x, y, width, height, step } = RING;
  // One every 18 degrees. They start at 0.42 of the radius, about 145 units, which is where the
  // seal with its 146 ends.
  const spokes = Array.from({ length: 20 }, (_, i) => {
    const angle = (i / 20) * Math.PI * 2;
    const at = (share: number) => path`${x + Math.cos(angle) * width * share},${y + Math.sin(angle) * height * share}`;
    return `M${at(0.42)}L${at(0.92)}`;
  }).join('');
  const lines = [ellipse(30), ellipse(118), ellipse(200)];
  // Shadow, side and top are stacked in this order: the top hides the side except for the 26 units
  // by which it lies lower.
  return (
    `<path d="${ellipse(-14, step + 12)}" fill="#2a160e" opacity=".45"/>` +
    piece(ellipse(0, step), { fill: linear(['#8d7a62', '#4a382c']), inlineWidth: 1.4, inline: '#c9b28a', rim: 3 }) +
    piece(ellipse(0), { fill: linear(['#f0dcb4', '#dcc094@.5', '#c09c6c']), inline: '#fff2cf', inlineWidth: 2, rim: 3 }) +
    `<path d="${spokes}" stroke="#8d6c48" stroke-width="2" opacity=".5"/>` +
    `<g clip-path="${clip(ellipse(200))}"><path d="${ellipse(200)}" fill="${pattern('cloud', { colour: '#a5502c', opacity: 0.5, scale: 1.6 })}"/></g>` +
    lines.map((line) => `<path d="${line}" fill="none" stroke="#8d5b2f" stroke-width="3" opacity=".65"/>`).join('') +
    `<path d="${ellipse(34)}" fill="none" stroke="${COLOUR.gold}" stroke-width="1.6" opacity=".8"/>`
  );
}

/**
 * The x of each pole; the cloth hangs to its right. `as const` keeps the names literal, so they
 * can index KINGDOM and FLAGS.
 */
const FLAG_PLACES = [
  [22, 'wei'],
  [222, 'shu'],
  [470, 'wu'],
  [636, 'qun'],
] as const;
const banners = () =>
  FLAG_PLACES.map(([x, name]) => banner(x, FOOT + 22, 84, KINGDOM[name].base, FLAGS[name].sign, 2.4)).join('');

/**
 * The bowl comes after the stand and overlaps its upper 6 units; the flames start 2 below the rim.
 */
const brazier = (x: number, y: number) =>
  glow(x, y - 30, 90, 0.6, '#ffb040') +
  piece(path`M${x - 5},${y - 18}H${x + 5}L${x + 12},${y + 26}H${x - 12}Z`, { colour: '#4a3a34', inlineWidth: 0.8, rim: 2.4 }) +
  piece(path`M${x - 26},${y - 30}H${x + 26}L${x + 16},${y - 12}H${x - 16}Z`, {
    colour: '#6a4a34',
    inline: COLOUR.gold,
    inlineWidth: 1.4,
    rim: 2.6,
  }) +
  flames(x, y - 28, 0.72);

export const arenaRing = (): string => sky() + wall() + ground() + banners() + ring() + brazier(40, 880) + brazier(680, 880);

/** The sky above, for tall phones. */
export const arenaSky = (): string => sky();

/** Where somebody stands alone: a piece of the ring with the light behind it. */
export const STAGE = { width: 312, height: 430 };

export function arenaStage(): string {
  const { width, height } = STAGE;
  // The arcs' sweep flag of 0 bends the corners inwards; with 1 they would be rounded outwards.
  const frame = path`M14,2H${width - 14}A12,12 0 0 0 ${width - 2},14V${height - 14}A12,12 0 0 0 ${width - 14},${height - 2}H14A12,12 0 0 0 2,${height - 14}V14A12,12 0 0 0 14,2Z`;
  // `ring` draws around RING's centre, so the shrunken centre is subtracted to bring it to
  // 156,352. At 0.42 the slab is about 145 to either side and fits the width of 312.
  const scene =
    `<rect width="${width}" height="${height}" fill="${linear(['#5c3f62', '#c27a58@.34', '#f3cf94@.66', '#d8a66c@.7', '#8a5f3c'])}"/>` +
    glow(width / 2, 210, 170, 0.8, '#ffe6ac') +
    banner(34, 318, 84, KINGDOM.shu.base, '', 2.2) +
    banner(226, 318, 84, KINGDOM.wu.base, '', 2.2) +
    place(width / 2 - RING.x * 0.42, 352 - RING.y * 0.42, ring(), { scale: 0.42 });
  return piece(frame, { fill: radial(['#5c3f62', '#2a2748']), inside: scene, inline: COLOUR.gold, inlineWidth: 2.4, rim: 3.4 });
}
