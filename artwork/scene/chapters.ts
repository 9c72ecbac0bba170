/*
 * Turns four landscapes into the chapter cards and offers each as a job that writes one PNG. A
 * card is layered from sky to mountains, ground, fort and plants, then darkened by a veil and cut
 * to a notched outline. The place of a land in the list sets its seed, its job name and its file
 * number, so reordering the list changes all three.
 */
import type { Files, Jobs } from '../job';
import { draw, encodeFlat } from '../kit/render';
import { clip, linear } from '../kit/svg';
import { notched } from '../ui/shapes';
import { rampart, archedGate } from './architecture';
import { mountains } from './mountains';
import { pine, plum, willow } from './plants';
import { cloud, sun } from './sky';
import { waves } from './water';

const CARD = { width: 684, height: 312 };
/**
 * The ground is painted from 4 above this line, 242, down to the card's edge at 312, and so covers
 * the foot of the mountains.
 */
const GROUND = 246;

/**
 * `more` is finished markup, painted over the fort but under the veil; it may be empty.
 */
interface Land {
  sky: string[];
  ground: string[];
  rocks: string[];
  mist: string;
  more: string;
}

/** The four lands of the campaign, as their chapters' cards show them. */
const LANDS: Land[] = [
  {
    sky: ['#8fc0b8', '#f3dfa8@.6', '#f6e2ae'],
    ground: ['#9ab46a', '#4f7a46'],
    rocks: ['#2a6a8a', '#3f9078'],
    mist: '#f3dfa8',
    more: plum(70, GROUND + 18, 3, { scale: 1.2 }) + plum(620, GROUND + 26, 8, { scale: 1.1 }),
  },
  {
    sky: ['#9fc4d0', '#e8e4c0@.6', '#f3ecd0'],
    ground: ['#6aa4a8', '#2a6a8a'],
    rocks: ['#2a6a6a', '#3a8a70'],
    mist: '#e8e4c0',
    more: waves(0, GROUND, CARD.width, 70, 0.7) + willow(60, GROUND + 20, 4, { scale: 1.2 }),
  },
  {
    sky: ['#e8b070', '#f6d89a@.6', '#f8e6b8'],
    ground: ['#d8a860', '#9a6a34'],
    rocks: ['#a8622e', '#c2884a'],
    mist: '#f6d89a',
    more: '',
  },
  {
    sky: ['#8aa8c0', '#dce6ea@.6', '#f0f2ee'],
    ground: ['#f2f4f0', '#b8c8d0'],
    rocks: ['#5a7a92', '#8aa4b4'],
    mist: '#e6ecec',
    more:
      pine(70, GROUND + 24, 5, { scale: 1.2, colour: '#3a5a5a' }) + pine(630, GROUND + 24, 7, { scale: 1.1, colour: '#3a5a5a' }),
  },
];

function card({ sky, ground, rocks, mist, more }: Land, seed: number): string {
  const { width, height } = CARD;
  const outline = notched(width - 8, height - 10, 14, 4, 4);
  const scene =
    `<rect width="${width}" height="${height}" fill="${linear(sky)}"/>` +
    sun(540, 84, 34, '#e8603c') +
    mountains(width / 2, GROUND, width + 160, 150, seed, { colours: rocks, count: 8, mist }) +
    cloud(150, 150, { scale: 0.9 }) +
    cloud(580, 170, { scale: 0.8, mirrored: true }) +
    `<rect y="${GROUND - 4}" width="${width}" height="${height - GROUND + 4}" fill="${linear(ground)}"/>` +
    rampart(width / 2 + 60, GROUND + 14, 260, 56) +
    archedGate(width / 2 + 60, GROUND + 14, 60, 44) +
    more +
    `<rect width="${width}" height="${height}" fill="${linear(['#1c0c09@0@.55', '#1c0c09@.45@.05', '#1c0c09@1@.6'])}"/>`;
  // The frame stays outside the clipped group, because a stroke lies half on either side of its
  // path and the clip would cut away the outer half.
  return (
    `<g clip-path="${clip(outline)}">${scene}</g>` +
    `<path d="${outline}" fill="none" stroke="#17100d" stroke-width="5"/><path d="${outline}" fill="none" stroke="#e3b15a" stroke-width="2.2"/>`
  );
}

export const jobs: Jobs = () =>
  LANDS.map((land, i) => ({
    name: `chapter card ${i + 1}`,
    input: card(land, 71 + i),
    // Draws the card anew with the same land and seed as `input`; the two calls must stay alike,
    // or the input no longer describes the picture.
    make: async (): Promise<Files> =>
      new Map([
        [
          `assets/unpack/ui/hangup/zz_bg_bj${i + 1}.png`,
          await encodeFlat(await draw(card(land, 71 + i), CARD.width, CARD.height)),
        ],
      ]),
  }));
