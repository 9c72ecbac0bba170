/*
 * Draws a bronze sparrow and the terrace where heroes are fused. The terrace is a stack of markup
 * strings joined from back to front: sky, distance, towers, floor, balustrade, dais, braziers and
 * a last darkening. Its parts are placed from two shared anchors, the far edge and the middle of
 * the dais. Sky, floor and darkening are used again without the rest as the second drawing for
 * cuts.
 */
import { flame } from '../../effect/shapes';
import { hall, roof } from '../../scene/architecture';
import { sparrow } from '../../scene/buildings';
import { CONTOUR, mountains } from '../../scene/mountains';
import { path } from '../../scene/path';
import { cloud, sun } from '../../scene/sky';
import { centred, COLOUR, linear, pattern, type Picture, piece, place, radial } from '../drawing';
import { cuts, SCENE } from '../scenery';

/** The bronze sparrow of the terrace: it hovers where a hero will stand. */
const feathers =
  'M-8,-6C-16,-13 -22,-22 -26,-30M-6,-10C-12,-16 -16,-22 -19,-28M13,-25C17,-29 20,-33 23,-36M20,-25C22,-29 23,-32 24,-35' +
  'M-3,-8q4,4 8,0M-5,-3q4,4 8,0M3,-3q4,4 8,0M-13,7L-6,5';
export const sheet: Picture[] = [
  centred(
    'tqt_sparrow',
    190,
    170,
    place(
      6,
      46,
      `${sparrow(0, 0, 1.1)}<path d="${feathers}" fill="none" stroke="#d8f0c8" stroke-width=".8" stroke-linecap="round"/>`,
      { scale: 2.9 },
    ),
  ),
];

const { width, height } = SCENE;
/** The terrace's far edge, and the middle of the dais. */
const EDGE = 690;
/**
 * The dais lies 58 below EDGE, but as a fixed number: moving the edge moves the floor and the
 * towers, not this.
 */
const DAIS = { x: 360, y: 748 };
const STONE = ['#d8a384', '#a9706a@.35', '#5c3a52'];

const whole = (fill: string) => `<rect width="${width}" height="${height}" fill="${fill}"/>`;

/**
 * The look follows from the index, so the sky comes out the same on each run. Indices 0, 3, 6 and
 * 9 get the larger radius, and opacity steps through .4, .54, .68 and .82.
 */
const stars = [
  [70, 60],
  [190, 130],
  [300, 40],
  [420, 110],
  [560, 70],
  [660, 150],
  [120, 230],
  [610, 250],
  [250, 200],
  [480, 210],
]
  .map(
    ([x, y], i) =>
      path`<circle cx="${x}" cy="${y}" r="${i % 3 ? 1.6 : 2.4}" fill="#ffe9c0" fill-opacity="${0.4 + (i % 4) * 0.14}"/>`,
  )
  .join('');

const sky = whole(linear(['#1d1940', '#33275e@.14', '#7a3a68@.27', '#d4605a@.37', '#f5a85c@.43', '#ffdf9a@.47'])) + stars;

/**
 * The hills come last and hide the lower part of the sun, which reaches down to 736. The clouds
 * take x from a second list by index: 170,470, then 590,520 mirrored, then 330,590.
 */
const distance =
  `<circle cx="360" cy="560" r="380" fill="${radial(['#f8a060@.5', '#c8505e@.72@.7', '#7a3a68@1@0'])}"/>` +
  sun(360, 560, 176, '#e8502e') +
  [470, 520, 590]
    .map((y, i) => cloud([170, 590, 330][i], y, { scale: 1.2 + i * 0.2, colour: '#f0a884', opacity: 0.75, mirrored: i === 1 }))
    .join('') +
  mountains(360, EDGE + 30, 1040, 190, 27, { colours: ['#5a4478', '#7a4a78', '#46396c'], count: 10, mist: '#f0a872' });

/** One of the two towers at the terrace's ends, its lamps lit. */
const tower = (x: number) =>
  hall(x, EDGE + 20, 190, 130, { bays: 3, colour: '#7d1d15' }) +
  roof(x, EDGE - 100, 270, 62, '#2c5f5a', { ridge: 0.5, lift: 16 }) +
  hall(x, EDGE - 158, 116, 62, { bays: 3, door: false, colour: '#7d1d15' }) +
  roof(x, EDGE - 212, 190, 70, '#2c5f5a', { ridge: 0.34, lift: 16 });

/**
 * Nine posts stand 90 apart from 0 to 720, so the outer two are halved by the picture's sides. The
 * rails run 10 past both sides to keep their ends out of sight, and they come before the posts,
 * which stand in front.
 */
const balustrade = () => {
  const posts = Array.from({ length: 9 }, (_, i) => i * 90);
  return (
    piece(path`M-10,${EDGE - 30}H730V${EDGE - 20}H-10Z`, { colour: '#b98070', inlineWidth: 1.2, rim: 2.4 }) +
    piece(path`M-10,${EDGE - 14}H730V${EDGE + 14}H-10Z`, {
      colour: '#9a6468',
      inlineWidth: 1.2,
      rim: 2.4,
      pattern: 'cloud',
      patternColour: '#ffd9a0',
      patternOpacity: 0.5,
    }) +
    posts
      .map((x) =>
        piece(path`M${x - 9},${EDGE + 18}V${EDGE - 44}Q${x},${EDGE - 62} ${x + 9},${EDGE - 44}V${EDGE + 18}Z`, {
          colour: '#c48c78',
          inlineWidth: 1.2,
          rim: 2.4,
        }),
      )
      .join('')
  );
};

/**
 * Rows lie further apart as they come nearer, with gaps of 26, 38, 54 and so on up to 124, which
 * makes the floor recede. The joints fan out from 76 to 210 apart around the middle one at 360.
 * The fill starts 10 below the edge, where the balustrade's lower rail, painted later, covers the
 * gap.
 */
const floor = (() => {
  const rows = [16, 42, 80, 134, 208, 306, 430].map((y) => path`M0,${EDGE + y}H${width}`).join('');
  const joints = Array.from({ length: 13 }, (_, i) => path`M${360 + (i - 6) * 76},${EDGE}L${360 + (i - 6) * 210},${height}`).join(
    '',
  );
  return (
    `<rect y="${EDGE + 10}" width="${width}" height="${height - EDGE}" fill="${linear(STONE)}"/>` +
    `<path d="${rows}${joints}" fill="none" stroke="#4a2c44" stroke-width="2" stroke-opacity=".4"/>`
  );
})();

/** The round step where heroes are made of heroes. */
const dais = () => {
  // The ellipses share the centre of the dais; dy pushes one down.
  const disc = (dy: number, rx: number, ry: number, look: string) =>
    path`<ellipse cx="${DAIS.x}" cy="${DAIS.y + dy}" rx="${rx}" ry="${ry}" ` + `${look}/>`;
  // The order builds the step: shadow, side, top, then the inlays. Side and top have equal radii,
  // so the 18 between them shows as the step's thickness.
  return (
    disc(26, 232, 44, `fill="#2a1630" opacity=".45"`) +
    disc(18, 214, 38, `fill="${linear(['#8a5a5c', '#4a2c40'])}" stroke="${COLOUR.ink}" stroke-width="3"`) +
    disc(0, 214, 38, `fill="${radial(['#fff0c0', '#f3bf8a@.5', '#c98a78'])}" stroke="${COLOUR.ink}" stroke-width="3"`) +
    disc(0, 206, 35, `fill="none" stroke="${COLOUR.gold}" stroke-width="2.4"`) +
    disc(
      0,
      172,
      28,
      `fill="${pattern('coin', { colour: '#8d5b1f', width: 1.2, opacity: 0.5, scale: 0.7 })}" stroke="#3f8a74" stroke-width="5"`,
    ) +
    disc(0, 120, 19, `fill="${radial(['#fff6d0', '#ffd48a'])}" stroke="${CONTOUR}" stroke-width="2"`)
  );
};

/**
 * Drawn standing on its origin, with the foot at 0 and the bowl's mouth at -84. The bowl follows
 * the flame and hides where it begins.
 */
const brazier = (x: number) =>
  place(
    x,
    EDGE + 44,
    `<circle cy="-96" r="70" fill="${radial(['#ffb45a@0@.6', '#ffb45a@1@0'])}"/>` +
      flame(0, -84, 30, 52, 4) +
      piece('M-22,-84H22C22,-68 12,-62 5,-60L8,-6H16V0H-16V-6H-8L-5,-60C-12,-62 -22,-68 -22,-84Z', {
        fill: linear(['#9fd0b0', '#3f8a74@.45', '#1c4a40'], 0, 0, 0.3, 1),
        inlineWidth: 1.2,
        rim: 2.4,
      }),
  );

/**
 * Clear as far as half of the radius, then darker towards the rim, which leaves the dais in the
 * light.
 */
const dusk = whole(radial(['#1d1230@.5@0', '#1d1230@1@.5'], 0.5, 0.42, 0.75));

/** A terrace high above the land, at the hour when the lamps are lit. */
const terrace = sky + distance + tower(58) + tower(662) + floor + balustrade() + dais() + brazier(196) + brazier(524) + dusk;

export const singles: Picture[] = cuts(
  ['common/tqt_bg_tongquetai.jpg', 'common/tqt_bg_tongquetai_shang.jpg', 'common/tqt_bg_tongquetai_xia.jpg'],
  terrace,
  sky + floor + dusk,
);
