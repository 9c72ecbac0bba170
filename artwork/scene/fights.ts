/*
 * Renders the backgrounds of fights and the written names of skills into image files. Each scene
 * is a function that returns SVG. All but the first pass their colours and scenery through one
 * shared ground, which gives them the same horizon and the same place to stand. Every scene
 * becomes a job of its own, while all names are made in a single job; a job returns a map from
 * file path to encoded image.
 */
import { SKILLS } from '../../sandbox/world/skills';
import type { Files, Jobs } from '../job';
import { randomFrom } from '../kit/random';
import { draw, encodeFlat, encodeJpeg } from '../kit/render';
import { linear, radial, text } from '../kit/svg';
import { archedGate, banner, lantern, rampart } from './architecture';
import { battlefield, TALL } from './backgrounds';
import { brushKnows } from './logo';
import { mountains } from './mountains';
import { path } from './path';
import { pine, willow } from './plants';
import { cloud, sun } from './sky';
import { boat, waves } from './water';

/** Heroes stand on pale ground from here down to the lower end. */
const HORIZON = 700;
/** The river ends well above their feet. */
const SHORE = 664;

/**
 * `sky` and `earth` are gradient stops from top to bottom, and `tufts` is a stroke colour. Each
 * `earth` here begins with a stop of opacity 0, so the ground fades in over the distance instead
 * of starting with a hard line.
 */
interface Ground {
  sky: string[];
  /** From the horizon down; pale where fighters stand. */
  earth: string[];
  /** What the ground is covered with. */
  tufts: string;
}

/**
 * Stacks sky, `distance`, earth, tufts and `near`. What is passed as `distance` is paled to .7 and
 * lies under the earth; what is passed as `near` keeps its full strength and stands in front of
 * the tufts.
 */
function ground({ sky, earth, tufts }: Ground, distance: string, near = ''): string {
  const { width, height } = TALL;
  // The generator is made anew with a fixed seed on each call, so all scenes get the same tufts.
  // One generator shared between calls would make them depend on the order in which scenes are
  // drawn.
  const random = randomFrom(17);
  // Each mark takes three numbers in turn: x, y and bend. One more call in here would move all
  // marks after it. They start between 730 and 1510, below the curved edge of the ground.
  const marks = Array.from({ length: 34 }, () => {
    const [x, y] = [random() * width, HORIZON + 30 + random() * 780];
    return path`M${x - 12},${y}q12,${-5 - random() * 6} 24,0`;
  }).join('');
  // The ground's edge is a low hill: 700 at the left, 696 at the right and about 684 half way
  // along the curve. Things in the distance with their feet near `HORIZON` therefore sink slightly
  // behind it.
  return (
    `<rect width="${width}" height="${height}" fill="${linear(sky)}"/><g opacity=".7">${distance}</g>` +
    path`<path d="M0,${HORIZON}C200,${HORIZON - 26} 500,${HORIZON - 16} ${width},${HORIZON - 4}V${height}H0Z" fill="${linear(earth)}"/>` +
    `<path d="${marks}" fill="none" stroke="${tufts}" stroke-width="2.2" stroke-linecap="round" opacity=".4"/>${near}`
  );
}

/** Foam, wet sand, and the dry sand on which the ground goes on. */
const shore = () =>
  [
    { up: 16, colour: '#f7f3dc', opacity: 0.45 },
    { up: 8, colour: '#fffbe8', opacity: 0.8 },
    { up: 0, colour: '#e6d3a0', opacity: 1 },
    { up: -12, colour: '#f3e8c6', opacity: 1 },
  ]
    .map(({ up, colour, opacity }) => {
      // The bands begin at 648, 656, 664 and 676. Each later one covers the one before it except
      // for a strip of 8, 8 or 12, so the order of the list decides what is seen.
      const y = SHORE - up;
      return path`<path d="M0,${y}C90,${y - 14} 170,${y + 10} 280,${y - 2}S470,${y - 16} 560,${y + 2}S680,${y + 6} 720,${y - 6}V${HORIZON + 60}H0Z" fill="${colour}" opacity="${opacity}"/>`;
    })
    .join('');

/**
 * The water reaches from 556 to 676, and the shore has to follow it to hide its straight lower
 * end. As the shore is part of the distance, the earth fades in over its dry sand.
 */
const river = () =>
  ground(
    {
      sky: ['#bfe0d6', '#f3ecca@.4', '#f6dfae'],
      earth: ['#f3ecc8@0@0', '#f1e4b4@.12', '#ddc68a@.7', '#b99a5e'],
      tufts: '#7a8a4a',
    },
    sun(520, 420, 70, '#e8714a') +
      mountains(360, 620, 940, 200, 21, { count: 10, mist: '#f3ecca' }) +
      waves(0, 556, 720, 120, 0.9) +
      boat(170, 612, { scale: 0.8 }) +
      boat(560, 632, { scale: 1.05, mirrored: true }) +
      shore(),
    willow(24, HORIZON + 10, 3, { scale: 1.5 }) + willow(704, HORIZON, 8, { scale: 1.3 }),
  );

const snow = () =>
  ground(
    {
      sky: ['#a9c4d6', '#dfe9ec@.42', '#f3f1e6'],
      earth: ['#f6f6f0@0@0', '#f7f7f2@.1', '#e3ebee@.7', '#b6c9d4'],
      tufts: '#8fa9b8',
    },
    sun(360, 430, 62, '#e9a07a') +
      mountains(360, 660, 960, 270, 33, { colours: ['#8fb0c2', '#a9c4cf', '#7fa2b6'], count: 9, mist: '#eef2f0' }),
    pine(36, HORIZON + 6, 5, { scale: 1.5, colour: '#3f6a70' }) + pine(690, HORIZON, 9, { scale: 1.3, colour: '#4a7478' }),
  );

/**
 * The wall stands at 692 and is 130 high, so its top is at 562. The banners' feet at 570 overlap
 * it by 8 and leave no gap.
 */
const gate = () =>
  ground(
    {
      sky: ['#e8b878', '#f6d9a0@.4', '#f8e6bc'],
      earth: ['#f4dfae@0@0', '#f2dcaa@.1', '#dcbb80@.7', '#b08850'],
      tufts: '#a87a3a',
    },
    sun(150, 400, 74, '#e0603c') +
      mountains(360, 600, 940, 150, 41, { count: 8, mist: '#f6d9a0' }) +
      rampart(360, HORIZON - 8, 760, 130) +
      archedGate(360, HORIZON - 8, 92, 104) +
      [150, 570].map((x) => banner(x, HORIZON - 130, 96, '#b3261e', '汉', 1)).join(''),
  );

/**
 * The tents grow by 4 from one to the next, with peaks at 604, 600, 596 and 592, and their two
 * colours alternate.
 */
const camp = () =>
  ground(
    {
      sky: ['#33466a', '#6a7794@.36', '#d9b98a@.46'],
      earth: ['#d8c298@0@0', '#dcc79c@.1', '#bfa37a@.6', '#7a6250'],
      tufts: '#7a6248',
    },
    `<circle cx="540" cy="360" r="52" fill="#fdf3cf"/><circle cx="540" cy="360" r="80" fill="${radial(['#fdf3cf@0@.4', '#fdf3cf@1@0'])}"/>` +
      mountains(360, 650, 940, 190, 51, { colours: ['#3f5878', '#4a6480'], count: 9, mist: '#c9ad84' }) +
      [90, 250, 470, 640]
        .map(
          (x, i) =>
            path`<path d="M${x - 70},${HORIZON - 6}L${x},${HORIZON - 96 - i * 4}L${x + 70},${HORIZON - 6}Z" fill="${i % 2 ? '#8a5a3c' : '#a06a44'}" stroke="#2a1610" stroke-width="3"/>`,
        )
        .join('') +
      cloud(170, 560, { scale: 1.1, colour: '#8a94ac' }),
    lantern(44, HORIZON - 20, 1.6) + lantern(676, HORIZON - 20, 1.6),
  );

/** A pale hall under the earth: columns that nobody has seen for centuries. */
const tombHall = () =>
  ground(
    {
      sky: ['#3a4a4c', '#7d8f86@.3', '#c9cdb4'],
      earth: ['#d9d8bd@0@0', '#dcdabf@.1', '#b9bb9f@.6', '#7d8672'],
      tufts: '#8f9880',
    },
    [70, 214, 506, 650]
      .map(
        (x, i) =>
          path`<path d="M${x - 30},120h60v${HORIZON - 120}h-60Z" fill="${linear(['#8f9c90', '#dfe0c8@.35', '#8a968a@.8', '#5a6a66'], 0, 0, 1, 0)}" stroke="#2c3a3a" stroke-width="3"/>` +
          path`<path d="M${x - 42},${HORIZON - 34}h84v34h-84ZM${x - 42},${300 + (i % 2) * 4}h84v18h-84Z" fill="#c2c6ac" stroke="#2c3a3a" stroke-width="3"/>`,
      )
      .join('') +
      path`<path d="M268,${HORIZON}V420Q360,330 452,420V${HORIZON}Z" fill="${linear(['#1c2a2c', '#3a4c4a'])}" stroke="#c9b06a" stroke-width="5"/>`,
    lantern(142, HORIZON - 30, 1.5) + lantern(578, HORIZON - 30, 1.5),
  );

/**
 * The number becomes part of the file's name. Every scene is rendered at the size of `TALL`, so a
 * new one has to fill that.
 */
const SCENES: Record<number, () => string> = { 101: battlefield, 102: river, 103: snow, 104: gate, 105: camp, 106: tombHall };

/** The back row stands so close to the edge that a name may be no wider. */
const NAME = { most: 200, height: 66, letter: 34 };

/** Golden brush letters on a torn stroke of ink. */
function skillName(words: string, isBrush: boolean): { body: string; width: number } {
  // Spreading counts whole code points, where `length` would count a rare character outside the
  // basic plane twice.
  const count = [...words].length;
  // Up to four letters keep the full size of 34: four need 4 * 34 + 44 = 180. Five would be too
  // wide, so they shrink to 164 / 5 = 32.8, and the width stops at 200.
  const size = Math.min(NAME.letter, (NAME.most - 36) / count);
  const width = Math.round(Math.min(count * size + 44, NAME.most));
  // The left end is fixed and the right end is measured from `width`, so a longer name stretches
  // the middle and keeps both torn ends in shape.
  const torn = path`M6,18L30,10L${width * 0.5},14L${width - 22},6L${width - 4},20L${width - 12},30L${width - 2},44L${width - 34},52L${width * 0.4},50L22,58L10,46L16,34Z`;
  // The dark stroke is slightly smaller and lies over the pale one, which remains visible as a
  // thin golden edge.
  return {
    width,
    body:
      `<path d="${torn}" fill="#f6e2ae" transform="translate(0,2)"/><path d="${torn}" fill="#17100d" transform="translate(2,0) scale(.97,.94)"/>` +
      text(width / 2, 30 + size * 0.36, words, {
        face: isBrush ? 'brush' : 'serif',
        size,
        anchor: 'middle',
        colour: linear(['#fff3c0', '#f2b64a']),
      }),
  };
}

const names = SKILLS.filter(({ kind }) => kind === 'anger').map(({ id, name }) => ({ id, name }));

/** Where fights take place, and what is written over them. */
export const jobs: Jobs = () => [
  ...Object.entries(SCENES).map(([id, scene]) => ({
    name: `fight scene ${id}`,
    make: async (): Promise<Files> => {
      const pixels = await draw(scene(), TALL.width, TALL.height);
      return new Map([[`assets/unpack/fightbg/roundfightbg${id}.jpg`, await encodeJpeg(pixels, { quality: 74 })]]);
    },
  })),
  {
    name: 'names of great skills',
    input: names,
    // The brush face is asked for once and then tested name by name. A name that fails the test is
    // set wholly in the serif face, so the two never mix within one name.
    make: async (): Promise<Files> => {
      const files: Files = new Map();
      const isKnown = await brushKnows();
      for (const { id, name } of names) {
        const { body, width } = skillName(name, isKnown(name));
        // Files are keyed by the skill's id, so a second skill with the same id would replace the
        // first. The width differs from name to name; the height is fixed.
        files.set(`assets/unpack/skillname/${id}skill.png`, await encodeFlat(await draw(body, width, NAME.height, 1.5)));
      }
      return files;
    },
  },
];
