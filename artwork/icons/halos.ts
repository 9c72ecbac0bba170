/*
 * Draws one round sign per halo, six dots for the places of a team coloured by kingdom, and
 * returns them as PNG files. The job takes its ids from HALOS, and sign looks each one up in
 * PATTERNS, so a new halo needs a row there or the lookup throws.
 */
import { HALOS } from '../../sandbox/world/halos';
import type { Files, Jobs } from '../job';
import { draw, encodeFlat } from '../kit/render';
import { linear } from '../kit/svg';

const SIZE = 90;
/** The places of a team, the front rank on the right. */
const PLACES = [
  [58, 22],
  [58, 45],
  [58, 68],
  [32, 30],
  [32, 53],
  [32, 76],
] as const;
const KINGDOMS = ['#3f78c8', '#3fa060', '#d04a34', '#d09a34'];
/** Which kingdom stands where, for each halo; -1 is anybody. */
const PATTERNS: Readonly<Record<number, readonly number[]>> = {
  1: [0, 1, 2, 0, 1, 2],
  2: [2, 2, 2, -1, -1, -1],
  3: [1, 1, 1, 2, 2, 2],
  4: [0, 0, 0, 0, -1, -1],
  5: [3, 3, 3, 3, 3, -1],
  6: [2, 2, 2, 2, 2, 2],
};

/**
 * PLACES and PATTERNS are matched by index. For halo 4 the row 0, 0, 0, 0, -1, -1 colours the
 * front rank and the top of the back one; -1 finds no colour and leaves a hollow dot with a duller
 * rim.
 */
const sign = (halo: number) =>
  `<circle cx="45" cy="45" r="42" fill="${linear(['#5a2a1c', '#22100c'])}" stroke="#d9a54c" stroke-width="3"/>` +
  PLACES.map(([x, y], i) => {
    const colour = KINGDOMS[PATTERNS[halo][i]];
    return `<circle cx="${x}" cy="${y}" r="9" fill="${colour ?? 'none'}" stroke="${colour ? '#fff1cc' : '#a8803c'}" stroke-width="2"/>`;
  }).join('');

/** The signs of the halos. */
export const jobs: Jobs = () => [
  {
    name: 'icons of halos',
    input: HALOS.map(({ id }) => PATTERNS[id]),
    make: async (): Promise<Files> => {
      const files: Files = new Map();
      for (const { id } of HALOS)
        files.set(`assets/icon/matrix/halo${id}.png`, await encodeFlat(await draw(sign(id), SIZE, SIZE, 1.5)));
      return files;
    },
  },
];
