/*
 * Composes tall festival backdrops as SVG strings. Three of them are sums of layers from back to
 * front: an opaque gradient, scenery, a halo, and last a dais that covers what reaches below the
 * floor line. They share the middle and the floor, so halo and dais stay aligned in all three. The
 * cavern is instead a larger picture, shifted until its one ledge lies on the same middle line.
 */
import { COLOUR } from '../kit/colours';
import { linear, piece, place, radial } from '../kit/svg';
import { hall, lantern } from './architecture';
import { depths } from './cavern';
import { mountains } from './mountains';
import { path } from './path';
import { pine, plum } from './plants';
import { cloud, sun } from './sky';
import { stars } from './modes';

/** Where festivals show what can be drawn: as high as the tallest phones need it. The floor lies above the lower edge. */
export const FESTIVAL_HALL = { width: 676, height: 880, floor: 804 };
const { width: WIDTH, height: HEIGHT, floor: FLOOR } = FESTIVAL_HALL;
const MIDDLE = WIDTH / 2;

/**
 * Covers the whole picture, so it has to come first in a sum. Stops are parts of the height: `@.4`
 * lies at 352 of 880.
 */
const fill = (colours: string[]) => `<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(colours)}"/>`;

/** Rays and a ring of light behind whoever stands there. */
function halo(colour: string, strength = 1): string {
  // Twenty rays stand 18 degrees apart, and the extra 9 turns them to 9, 27, 45 and so on, so that
  // none points straight up. `strength` dims the rays alone; the disc and the rings keep their
  // opacity.
  const rays = Array.from(
    { length: 20 },
    (_, i) =>
      `<path d="M0,0L-26,-420L26,-420Z" transform="rotate(${i * 18 + 9})" fill="${linear([`${colour}@0@0`, `${colour}@.6@.3`])}" opacity="${strength}"/>`,
  ).join('');
  // The centre lies at 804 - 190 = 614. The disc of radius 330 would reach 944, past the lower
  // edge at 880, and the dais drawn later covers its lower part.
  return place(
    MIDDLE,
    FLOOR - 190,
    `<circle r="330" fill="${radial([`${colour}@0@.9`, `${colour}@.45@.45`, `${colour}@1@0`])}"/>${rays}` +
      `<circle r="196" fill="none" stroke="${colour}" stroke-width="3" opacity=".75"/>` +
      `<circle r="208" fill="none" stroke="${colour}" stroke-width="1.4" opacity=".6"/>`,
  );
}

/** A round dais of lacquer and gold. */
const dais = (width = 270) => {
  // Both arcs run through the front half of an ellipse, first to the right at `from`, then back to
  // the left at `to`. So `side(0, 36)` is a curved band 36 high.
  const side = (from: number, to: number) =>
    `M${-width},${from}A${width},34 0 0 0 ${width},${from}V${to}A${width},34 0 0 1 ${-width},${to}Z`;
  // `width` is a radius: the default 270 makes a dais 540 across. The shadow comes first and is a
  // tenth wider. The top follows the side, whose upper edge it hides.
  return place(
    MIDDLE,
    FLOOR,
    `<ellipse cy="50" rx="${width * 1.1}" ry="32" fill="${radial(['#120705@0@.6', '#120705@1@0'])}"/>` +
      piece(side(0, 36), {
        fill: linear(['#5a160e', '#c23a2a@.4', '#8a1e14@.7', '#4a100a'], 0, 0, 1, 0),
        rim: 3.6,
        inlineWidth: 2,
      }) +
      `<path d="M${-width},14A${width},34 0 0 0 ${width},14" fill="none" stroke="#e3b15a" stroke-width="5"/>` +
      `<ellipse rx="${width}" ry="34" fill="${linear(['#d8a860', '#fbe8b8'])}" stroke="${COLOUR.ink}" stroke-width="3.6"/>` +
      `<ellipse rx="${width - 16}" ry="28" fill="none" stroke="#b8863a" stroke-width="2"/>` +
      `<ellipse rx="${width * 0.62}" ry="19" fill="none" stroke="#b8863a" stroke-width="1.4" opacity=".7"/>`,
  );
};

/** Wine under peach blossoms, on a spring evening. */
export const peachGarden = (): string =>
  fill(['#3a1f52', '#8a3f6a@.34', '#e88a6a@.68', '#fbd08a@.86', '#8a5a3a']) +
  sun(130, 520, 46, '#ff9a6a') +
  mountains(MIDDLE, 770, 860, 250, 12, { colours: ['#6a3a66', '#8a4f6a'], mist: '#f8c08a' }) +
  cloud(80, 590, { scale: 1.2, colour: '#f8c8a8' }) +
  cloud(600, 620, { scale: 1.3, colour: '#f8c8a8', mirrored: true }) +
  halo('#ffe9b8') +
  plum(44, FLOOR + 30, 3, { scale: 2.3, colour: '#f7a0b0' }) +
  plum(636, FLOOR + 30, 8, { scale: 2.5, colour: '#f7a0b0' }) +
  dais();

/** Full moon over the roofs: famous guests are expected. */
export const moonTerrace = (): string =>
  fill(['#0c1a3a', '#1f3f70@.4', '#4a7a9a@.72', '#c8b88a@.9', '#4a4a4a']) +
  stars(HEIGHT, 8) +
  sun(MIDDLE, 520, 150, '#fff0c0') +
  mountains(MIDDLE, 780, 860, 190, 27, { colours: ['#1f3a5a', '#2f5470'], mist: '#8fb0b8' }) +
  cloud(110, 560, { scale: 1.3, colour: '#9fb8c8' }) +
  cloud(580, 510, { scale: 1.2, colour: '#9fb8c8', mirrored: true }) +
  hall(84, FLOOR + 10, 190, 170, { colour: '#2a4a6a', bays: 3, light: '#ffd98a' }) +
  hall(592, FLOOR + 10, 190, 170, { colour: '#2a4a6a', bays: 3, light: '#ffd98a' }) +
  halo('#fff3d0', 0.5) +
  pine(16, FLOOR + 40, 5, { scale: 1.5 }) +
  pine(664, FLOOR + 40, 9, { scale: 1.5 }) +
  dais(290);

/**
 * The gradient runs across the width, which makes the shaft look round. Columns may pass the
 * picture's edge: one at 24 with width 74 starts at -13.
 */
const column = (x: number, width: number) =>
  path`<rect x="${x - width / 2}" width="${width}" height="${HEIGHT}" fill="${linear(['#4a100c', '#a3301f@.4', '#6a1a12@.8', '#3a0c08'], 0, 0, 1, 0)}" stroke="#1a0805" stroke-width="3"/>` +
  [90, 420, 700]
    .map(
      (y) =>
        path`<rect x="${x - width / 2}" y="${y}" width="${width}" height="16" fill="#e3b15a" stroke="#1a0805" stroke-width="2.4"/>`,
    )
    .join('');

/** The inner room where the emperors of the Han kept what nobody should read. */
export const hanVault = (): string =>
  fill(['#1c0c0c', '#4a1a14@.35', '#8a4a22@.7', '#4a2414']) +
  [
    [196, 34],
    [480, 34],
    [120, 52],
    [556, 52],
    [24, 74],
    [652, 74],
  ]
    .map(([x, width]) => column(x, width))
    .join('') +
  halo('#ffcf70') +
  [
    [206, 470, 1.7],
    [470, 470, 1.7],
  ]
    .map(([x, y, scale]) => `<path d="M${x},0V${y}" stroke="#1a0805" stroke-width="2.4"/>` + lantern(x, y, scale))
    .join('') +
  dais(220);

/** One ledge in the cavern, and what hovers over it. */
const CAVERN_EDGE = 160;
/**
 * The shift is -22 and -256, which brings the ledge from 360,892 to 338,636. The 360 taken off is
 * the ledge's own x, so the two must change together.
 */
export const artifactCavern = (): string => place(MIDDLE - 360, FLOOR - 900 - CAVERN_EDGE, depths([{ x: 360, y: 892 }]));
