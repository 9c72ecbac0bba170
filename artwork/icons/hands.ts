/*
 * Builds the three hands of finger-guessing as SVG strings from shared parts: skin pieces,
 * creases, fingers and one sleeve. The strings are made once on loading, and hand only joins a
 * shape with the sleeve. Later parts cover earlier ones, so the order of joining matters.
 */
import { linear, piece, place } from '../kit/svg';

export type Hand = 'stone' | 'scissors' | 'cloth';

const SKIN = linear(['#ffdcb4', '#f0b888@.5', '#c8804e']);
const skin = (path: string) => piece(path, { fill: SKIN, inlineWidth: 0, rim: 3.2 });
const crease = (path: string) =>
  `<path d="${path}" fill="none" stroke="#7a3c1e" stroke-width="2.6" stroke-linecap="round" opacity=".8"/>`;

/** Lies to the right of its root. */
const finger = (x: number, y: number, length: number, rotate: number, half = 7) =>
  place(x, y, skin(`M-6,${-half}H${length - half}A${half},${half} 0 0 1 ${length - half},${half}H-6Z`), { rotate });

/**
 * Joined last by hand, so its cuff, from x -32 to -23, hides the wrist edge of palm and fist at
 * -26.
 */
const sleeve =
  piece('M-50,-24L-28,-20V22L-50,28Z', { colour: '#2f6a8a', inlineWidth: 0, rim: 3 }) +
  piece('M-32,-23H-23V25H-32Z', { colour: '#e3b15a', inlineWidth: 0, rim: 2.6 });
const palm = skin('M-26,-18C-12,-26 4,-26 14,-22C20,-10 20,12 14,24C2,28 -14,26 -26,20Z');

/**
 * The last skin piece lies over the creases and hides the start of the upper one.
 */
const fist =
  skin('M-26,-18C-14,-30 10,-34 26,-30C38,-29 42,-20 39,-13C45,-8 45,2 40,6C43,14 38,24 28,25C8,30 -14,28 -26,20Z') +
  crease('M14,-13H37M12,3H39') +
  skin('M-16,-20C-4,-28 16,-24 20,-14C22,-4 12,0 2,-4C-6,-6 -12,-10 -16,-12Z');

/**
 * Fingers come before the palm, which covers their roots; the scissors' folded fingers come after
 * it and lie on top.
 */
const SHAPES: Record<Hand, string> = {
  stone: fist,
  scissors:
    finger(8, -12, 44, -20) +
    finger(10, 0, 42, 12) +
    palm +
    skin('M-8,2C4,-2 20,2 22,10C23,18 10,22 0,20C-8,18 -12,8 -8,2Z') +
    crease('M2,12H18'),
  cloth:
    finger(-10, -16, 34, -62, 8) +
    finger(8, -16, 36, -14) +
    finger(12, -5, 38, -4) +
    finger(12, 7, 36, 6) +
    finger(8, 18, 30, 16, 6.4) +
    palm,
};

/** What is thrown in finger-guessing, by a hand that comes from the left. */
export const hand = (shape: Hand): string => SHAPES[shape] + sleeve;
