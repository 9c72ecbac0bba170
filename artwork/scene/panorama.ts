/*
 * Builds the town's landscape as one string of SVG markup, with layers painted from back to front.
 * The order in panorama is what gives depth: sky and far mountains come first, then the heights,
 * then water from y = 880 down, then the middle town and the shore, and last the clouds in front.
 * The water therefore paints over whatever of the heights reaches below 880, while the two lower
 * parts of the town stand on top of it. Positions are fixed coordinates in one shared space, so
 * moving an isle means moving its trees and bridges by hand too.
 */
import { DRAWN_HEIGHT, PANORAMA } from '../../src/features/mainscreen/city/townLayout';
import { COLOUR } from '../kit/colours';
import { linear, place } from '../kit/svg';
import { bridge, platform, roof, TILES } from './architecture';
import { isle, mountains, ROCKS } from './mountains';
import { path } from './path';
import { bamboo, pine, plum, willow } from './plants';
import { cloud, sun } from './sky';
import { boat, waves } from './water';

/** Water that falls over a cliff's edge into the mist. */
function waterfall(x: number, y: number, width: number, height: number): string {
  // Five thin strands, each in the middle of a fifth of the width, with staggered starts and ends
  // so that they do not read as a grid. For x = 1090, y = 608, width 24 and height 120 they stand
  // at 1080.4, 1085.2, 1090, 1094.8 and 1099.6. The odd ones start 6 lower, and they end at 692,
  // 706.4 or 720.8 in turn.
  const threads = Array.from(
    { length: 5 },
    (_, i) => path`M${x - width / 2 + (width * (i + 0.5)) / 5},${y + (i % 2) * 6}V${y + height * (0.7 + (i % 3) * 0.12)}`,
  ).join('');
  // The body bulges from half the width at the lip towards 0.6 on either side, then draws in to
  // 0.55 at its lower end. The outline is cut into several path templates, and each rounds its own
  // numbers; the gradient reference is text, so it passes through unrounded. The strands come
  // second and lie on top of the body.
  return (
    path`<path d="M${x - width / 2},${y}C${x - width * 0.6},${y + height * 0.5} ${x - width * 0.6},${y + height * 0.8} ` +
    path`${x - width * 0.55},${y + height}` +
    path`H${x + width * 0.55}C${x + width * 0.6},${y + height * 0.8} ${x + width * 0.6},${y + height * 0.5} ` +
    path`${x + width / 2},${y}Z" ` +
    path`fill="${linear(['#f4fbf0', '#b8dcd4@.5', '#e8f0dc@1@0'])}"/>` +
    `<path d="${threads}" stroke="#5a9fa6" stroke-width="1.6" opacity=".6" stroke-linecap="round"/>`
  );
}

/**
 * The rectangle covers the full panorama, so it has to stay the first thing drawn, or it would
 * hide what came before. The sun follows directly, which lets the mountains and clouds of distance
 * overlap it.
 */
const sky = () =>
  `<rect width="${PANORAMA.width}" height="${PANORAMA.height}" ` +
  `fill="${linear(['#9cc4b8', '#f3dfa8@.24', '#f0d296@.55', '#e3b873@.88', '#c99a5c'])}"/>` +
  sun(206, 236, 56, '#e2573a');

/**
 * Two depths of mountains with clouds between them: the first three clouds cover the far ranges
 * and are themselves covered by the near ones. The last four clouds lie over the near ranges.
 */
function distance(): string {
  // Shared by the three far ranges; the spread in each call makes a new object, so setting a count
  // there leaves this one unchanged.
  const far = { colours: ROCKS.far, mist: '#f3dfa8' };
  // No colours are given here, which leaves the choice of rock for the near ranges to mountains
  // itself.
  const near = { mist: '#f0d89c' };
  return (
    mountains(330, 436, 900, 200, 5, { ...far, count: 9 }) +
    mountains(1010, 420, 820, 210, 12, { ...far, count: 8 }) +
    mountains(1560, 440, 620, 230, 8, { ...far, count: 6 }) +
    cloud(300, 330, { opacity: 0.9 }) +
    cloud(960, 300, { scale: 0.9, opacity: 0.9, mirrored: true }) +
    cloud(1350, 316, { opacity: 0.9 }) +
    mountains(40, 580, 400, 230, 15, { ...near, count: 5 }) +
    mountains(640, 600, 420, 250, 18, { ...near, count: 5 }) +
    mountains(1010, 610, 380, 220, 27, { ...near, count: 5 }) +
    mountains(1400, 620, 420, 240, 33, { ...near, count: 5 }) +
    mountains(1640, 640, 300, 300, 36, { ...near, count: 4 }) +
    cloud(70, 420, { scale: 1.1 }) +
    cloud(650, 430, { scale: 1.1, mirrored: true }) +
    cloud(1010, 440, { scale: 1.1 }) +
    cloud(1390, 470, { scale: 1.15, mirrored: true })
  );
}

/** The houses on the heights. */
const upperTown = () =>
  isle(306, 522, 430, 130, 3) +
  pine(104, 520, 2, { scale: 1.05 }) +
  pine(132, 530, 7, { scale: 0.8 }) +
  pine(506, 520, 5, { scale: 1.1 }) +
  isle(822, 580, 384, 130, 8) +
  pine(664, 580, 3, { scale: 0.95 }) +
  pine(698, 588, 6, { scale: 0.75 }) +
  pine(984, 582, 9, { scale: 0.85 }) +
  isle(1204, 588, 370, 140, 12) +
  plum(1030, 590, 4, { scale: 0.9 }) +
  plum(1380, 590, 8, { scale: 0.9 }) +
  isle(1542, 552, 290, 130, 16) +
  bamboo(1664, 556, 3) +
  pine(1416, 552, 12, { scale: 0.8 }) +
  bridge(514, 530, 646, 576, 6) +
  bridge(998, 588, 1038, 592, 3) +
  bridge(1374, 586, 1416, 558, 3) +
  waterfall(1090, 608, 24, 120) +
  cloud(186, 628, { scale: 1.15 }) +
  cloud(446, 640, { mirrored: true }) +
  cloud(760, 690, { scale: 1.1 }) +
  cloud(1240, 706, { scale: 1.2, mirrored: true }) +
  cloud(1560, 670, { scale: 1.25 });

/** The houses half way down. */
const middleTown = () =>
  isle(139, 730, 296, 118, 17) +
  plum(264, 728, 3, { scale: 0.9 }) +
  pine(8, 728, 6, { scale: 0.8 }) +
  isle(451, 744, 278, 112, 22) +
  pine(582, 744, 4, { scale: 0.85 }) +
  bridge(276, 738, 334, 746, 4) +
  isle(690, 768, 136, 96, 20) +
  pine(672, 768, 8, { scale: 0.85 }) +
  pine(706, 776, 3, { scale: 0.65 }) +
  isle(982, 790, 350, 112, 25) +
  willow(1130, 790, 5, { scale: 0.95 }) +
  pine(824, 790, 8, { scale: 0.85 }) +
  bridge(582, 750, 634, 768, 5) +
  bridge(746, 772, 818, 788, 5) +
  isle(1500, 780, 330, 104, 28) +
  bamboo(1370, 782, 7, { scale: 0.85 }) +
  place(1580, 770, pavilion()) +
  plum(1648, 780, 12, { scale: 0.95 }) +
  cloud(20, 826, { scale: 1.1 }) +
  cloud(340, 838, { scale: 1.05, mirrored: true }) +
  cloud(660, 850, { scale: 1.05 }) +
  cloud(1130, 850) +
  cloud(1600, 884, { scale: 1.2, mirrored: true });

/** The shore. */
const lowerTown = () =>
  isle(158, 940, 326, 90, 31) +
  isle(456, 952, 252, 86, 35) +
  isle(828, 948, 280, 88, 39) +
  isle(1262, 962, 480, 92, 41) +
  isle(1594, 966, 200, 84, 44) +
  bridge(306, 948, 346, 954, 3) +
  bridge(574, 956, 704, 952, 8) +
  bridge(964, 952, 1036, 962, 5) +
  bridge(1482, 966, 1520, 968, 3) +
  willow(322, 940, 9, { scale: 0.8 }) +
  willow(574, 950, 2, { scale: 0.8 }) +
  pine(714, 946, 10, { scale: 0.8 }) +
  plum(954, 948, 6, { scale: 0.9 }) +
  pine(1052, 962, 14, { scale: 0.95 }) +
  pine(1474, 962, 15) +
  bamboo(1548, 966, 9, { scale: 0.9 }) +
  willow(1630, 966, 3) +
  boat(1010, 1040, { scale: 0.85, mirrored: true });

/** A roof on four pillars. */
const pavilion = () =>
  platform(0, 0, 76, 8, { steps: false }) +
  '<path d="M-28,0V-34M28,0V-34M-12,0V-34M12,0V-34" stroke="#1a0f0c" stroke-width="6"/>' +
  '<path d="M-28,0V-34M28,0V-34M-12,0V-34M12,0V-34" stroke="#c23a28" stroke-width="3"/>' +
  roof(0, -32, 88, 30, TILES.green, { ridge: 0.1, horns: false }) +
  `<circle cy="-66" r="4" fill="${COLOUR.gold}" stroke="#1a0f0c" stroke-width="1.6"/>`;

/**
 * Painted last, so these clouds cover whatever of the shore reaches down to them. Each second one
 * is mirrored to keep the repeated outline from showing. They do not form a closed bank: the first
 * ends at about x = 252 and the second begins at about 280.
 */
const foreground = () =>
  cloud(90, 1062, { scale: 1.25 }) +
  cloud(430, 1078, { scale: 1.15, mirrored: true }) +
  cloud(760, 1070, { scale: 1.1 }) +
  cloud(1060, 1084, { scale: 1.25, mirrored: true }) +
  cloud(1390, 1066, { scale: 1.1 }) +
  cloud(1640, 1080, { scale: 1.25, mirrored: true });

/** The town's land without its houses. */
export const panorama = () =>
  sky() +
  distance() +
  upperTown() +
  waves(0, 880, PANORAMA.width, DRAWN_HEIGHT - 880) +
  middleTown() +
  lowerTown() +
  foreground();
