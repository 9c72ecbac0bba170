/*
 * Draws the soft ellipses that lie under figures and saves each as a PNG named after its key in
 * the table, one job per entry.
 */
import type { Files, Jobs } from '../job';
import { draw, encodeFlat } from '../kit/render';
import { radial } from '../kit/svg';

/** What figures stand on: in a battle, and heroes and soldiers on the idle map. */
const SHADOWS = {
  bonesshadow: { width: 132, height: 34 },
  mcshadow1: { width: 56, height: 18 },
  mcshadow2: { width: 44, height: 14 },
};

const SOFT = ['#2a1608@0@.5', '#2a1608@.6@.34', '#2a1608@1@0'];

/**
 * The ellipse touches all four sides, so the gradient has to fade out by its rim.
 */
const shadow = (width: number, height: number) =>
  `<ellipse cx="${width / 2}" cy="${height / 2}" rx="${width / 2}" ry="${height / 2}" fill="${radial(SOFT)}"/>`;

export const jobs: Jobs = () =>
  Object.entries(SHADOWS).map(([name, { width, height }]) => ({
    name: `shadow ${name}`,
    // Drawing waits until the job is made.
    make: async (): Promise<Files> =>
      new Map([[`assets/unpack/ui/${name}.png`, await encodeFlat(await draw(shadow(width, height), width, height))]]),
  }));
