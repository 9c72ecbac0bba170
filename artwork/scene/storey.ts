/*
 * Builds SVG markup, as strings, for a tower stacked from equal pieces and for the sky behind it.
 * The parts draw at fixed places in one 720 by 360 frame and take most of their edges from the
 * shared constants, so that they fit without being told about each other. storey() joins them from
 * back to front, and since later markup covers earlier, that order is part of the drawing. night()
 * stands apart, with its own taller frame.
 */
import { COLOUR } from '../kit/colours';
import { randomFrom } from '../kit/random';
import { linear, pattern, piece, radial } from '../kit/svg';
import { TILES } from './architecture';
import { mountains } from './mountains';
import { path } from './path';
import { cloud, sun } from './sky';

/** One storey of the great tower: it ends above and below as it begins, so that any number stand on each other without a seam. */
export const STOREY = { width: 720, height: 360 };

/** The wall's edges; the eaves reach further. */
const WALL = { left: 96, right: 624 };
/**
 * The tips reach 82 beyond the wall on both sides (96 - 14 and 706 - 624). y is the lower edge;
 * the tips curl up to 16 above it.
 */
const EAVES = { left: 14, right: 706, y: 62 };
/**
 * The balcony's board begins at 322 too, but as a number of its own: move floor and that number
 * together.
 */
const ROOM = { left: 124, right: 596, top: 92, floor: 322 };
const WOOD = '#7d2418';

/**
 * The outline leaves y 0 at the wall's own width and flares from there. The balcony of the storey
 * above ends at 360 between the same edges, 96 and 624, which is why the two meet.
 */
function eaves(): string {
  const { left, right, y } = EAVES;
  const outline =
    path`M${WALL.left},0H${WALL.right}C${WALL.right + 14},26 ${right - 34},${y - 18} ${right},${y - 16}` +
    path`C${right - 26},${y - 2} ${right - 50},${y} ${right - 70},${y}H${left + 70}` +
    path`C${left + 50},${y} ${left + 26},${y - 2} ${left},${y - 16}C${left + 34},${y - 18} ${WALL.left - 14},26 ${WALL.left},0Z`;
  // Dividing by 48 keeps the 47 lines off both edges. The middle one (i = 23) runs straight down
  // at 360, while the first goes from 107 above to about 53 below, so the rows fan out with the
  // roof.
  const tiles = Array.from({ length: 47 }, (_, i) => {
    const along = (i + 1) / 48;
    return path`M${WALL.left + (WALL.right - WALL.left) * along},-2L${left + 26 + (right - left - 52) * along},${y}`;
  }).join('');
  // The lower edge is stroked twice along the same curve: ink 8 wide, then gold 4 wide, which
  // leaves 2 of ink on either side. In the other order the gold would vanish.
  return (
    piece(outline, {
      fill: linear(['#1c4358', TILES.night, '#3f86a0']),
      inlineWidth: 0,
      rim: 3,
      inside: `<path d="${tiles}" stroke="#12303f" stroke-width="3" opacity=".7"/><path d="${tiles}" stroke="#8ac0cc" stroke-width="1" opacity=".6" transform="translate(-2,0)"/>`,
    }) +
    path`<path d="M${left + 2},${y - 15}C${left + 28},${y} ${left + 50},${y + 1} ${left + 70},${y + 1}H${right - 70}` +
    path`C${right - 50},${y + 1} ${right - 28},${y} ${right - 2},${y - 15}" fill="none" stroke="${COLOUR.ink}" stroke-width="8" stroke-linecap="round"/>` +
    path`<path d="M${left + 2},${y - 15}C${left + 28},${y} ${left + 50},${y + 1} ${left + 70},${y + 1}H${right - 70}` +
    path`C${right - 50},${y + 1} ${right - 28},${y} ${right - 2},${y - 15}" fill="none" stroke="${COLOUR.gold}" stroke-width="4" stroke-linecap="round"/>`
  );
}

const box = (x: number, y: number, width: number, height: number) => path`M${x},${y}h${width}v${height}h${-width}Z`;

function room(): string {
  const { left, right, top, floor } = ROOM;
  const width = right - left;
  // 472 / 4 = 118 for each window. Taking 8 off at both sides leaves 102 of light and 16 of wall
  // between neighbours.
  const bay = width / 4;
  const windows = [0, 1, 2, 3].map(
    (i) =>
      `<path d="${box(left + i * bay + 8, top + 16, bay - 16, 130)}" fill="${linear(['#f7dfa0', '#dfa85a'])}"/>` +
      `<path d="${box(left + i * bay + 8, top + 16, bay - 16, 130)}" fill="${pattern('weave', { colour: '#6a2a1a', width: 2, opacity: 0.75, scale: 1.5 })}" stroke="#4a1710" stroke-width="3"/>`,
  );
  // The joints of the floor lean away from the middle: the fifth (i = 4) is upright at 360, the
  // last goes from 580 to 592 and so stays inside the right edge, 596.
  return (
    `<path d="${box(left, top, width, floor - top)}" fill="${linear(['#a8583a', '#c98a5a@.62', '#8a4a2c'])}"/>` +
    windows.join('') +
    `<path d="${box(left, floor - 62, width, 62)}" fill="${linear(['#b9854e', '#e0b878'])}"/>` +
    path`<path d="M${left},${floor - 62}H${right}" stroke="#5a2a18" stroke-width="3"/>` +
    Array.from(
      { length: 9 },
      (_, i) =>
        path`<path d="M${left + 40 + i * 49 - (4 - i) * 6},${floor - 60}L${left + 40 + i * 49 + (i - 4) * 9},${floor}" stroke="#8a5a34" stroke-width="1.6" opacity=".6"/>`,
    ).join('')
  );
}

/**
 * x is the middle of the shaft. The gradient runs across, not down, with its brightest stop at .4,
 * which makes the shaft look round. The foot comes second so that it covers the shaft's end.
 */
const pillar = (x: number) =>
  piece(box(x - 13, 66, 26, 262), {
    fill: linear(['#5e100d', '#c23a28@.4', '#8d1d16@.7', '#3c0a08'], 0, 0, 1, 0),
    inlineWidth: 0,
    rim: 2.6,
  }) + piece(box(x - 18, 312, 36, 16), { colour: '#d9c49a', inlineWidth: 0, rim: 2.2 });

/**
 * The board juts out 14 beyond the wall, but the band below it keeps to the wall's edges and ends
 * at 336 + 24 = 360, the height of a storey. The posts run from 106 to 612.
 */
function balcony(): string {
  const posts = Array.from({ length: 23 }, (_, i) => path`M${WALL.left + 10 + i * 23},334V350`).join('');
  return (
    piece(box(WALL.left - 14, 322, WALL.right - WALL.left + 28, 14), {
      fill: linear(['#e8c98a', '#a8743c']),
      inlineWidth: 1,
      inline: '#fff0c0',
      rim: 2.6,
    }) +
    `<path d="${box(WALL.left, 336, WALL.right - WALL.left, 24)}" fill="${linear([WOOD, '#3a100b'])}"/>` +
    `<path d="${posts}" stroke="#e3b15a" stroke-width="3" opacity=".8"/>`
  );
}

/**
 * The green beam hides the tops of the pillars, the balcony crosses their feet, and the eaves come
 * last to cover the wall's upper edge, which starts at 56, above their lower edge at 62.
 */
export const storey = (): string =>
  `<path d="${box(WALL.left, 56, WALL.right - WALL.left, 304)}" fill="${linear(['#4a1710', WOOD, '#5a1c12'])}"/>` +
  room() +
  [WALL.left + 16, WALL.right - 16].map(pillar).join('') +
  `<path d="${box(WALL.left, 66, WALL.right - WALL.left, 22)}" fill="${linear(['#2f7a68', '#1c4f44'])}" stroke="${COLOUR.ink}" stroke-width="2.4"/>` +
  `<path d="${box(WALL.left, 68, WALL.right - WALL.left, 18)}" fill="${pattern('coin', { colour: COLOUR.goldLight, width: 1.2, opacity: 0.8, scale: 0.6 })}"/>` +
  balcony() +
  eaves();

/** The night around the tower, as high as the tallest phones. */
export const NIGHT = { width: 720, height: 1600 };

export function night(): string {
  const { width, height } = NIGHT;
  const random = randomFrom(12);
  // Each star takes four numbers in turn: across, down, radius, opacity. One draw more or less
  // would move all the stars after it.
  const stars = Array.from(
    { length: 90 },
    () =>
      path`<circle cx="${random() * width}" cy="${random() * 900}" r="${0.8 + random() * 1.6}" fill="#fff4c8" opacity="${0.4 + random() * 0.6}"/>`,
  );
  return (
    `<rect width="${width}" height="${height}" fill="${linear(['#0d1830', '#1c3a5e@.45', '#3f6a86@.75', '#6a8a96'])}"/>` +
    stars.join('') +
    `<circle cx="620" cy="330" r="120" fill="${radial(['#fff2c4@0@.35', '#fff2c4@1@0'])}"/>` +
    sun(636, 330, 40, '#ffe9a8') +
    mountains(120, 1180, 560, 320, 9, { colours: ['#1f3f5c', '#28506a'], mist: '#5a7a8a' }) +
    mountains(640, 1230, 520, 300, 14, { colours: ['#28506a', '#1f3f5c'], mist: '#5a7a8a' }) +
    cloud(40, 620, { scale: 1.2, colour: '#4f7088' }) +
    cloud(690, 760, { scale: 1.2, colour: '#4f7088', mirrored: true }) +
    cloud(60, 1010, { scale: 1.4, colour: '#6a8a9c' }) +
    cloud(680, 1120, { scale: 1.5, colour: '#6a8a9c', mirrored: true }) +
    cloud(120, 1420, { scale: 1.8, colour: '#8aa6b0' }) +
    cloud(620, 1480, { scale: 1.9, colour: '#8aa6b0', mirrored: true })
  );
}
