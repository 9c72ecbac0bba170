/*
 * Draws the clips of a tomb: a turning portal, breaking slabs and a glowing plate, and takes the
 * chest from waitingBox. Portal and plate are loops, while a slab breaks once. slabBreaks takes
 * its colours first and returns the clip function, so one drawing serves two kinds of slab.
 */
import {
  breath,
  easeOut,
  type EffectClip,
  effects,
  faded,
  light,
  loop,
  mixed,
  notched,
  once,
  path,
  randomFrom,
  ring,
  runner,
  twinkle,
  TURN,
  wayRound,
} from '../drawing';
import { waitingBox } from './payments';

/** The way down: light that turns in the depth. */
const portal = (): EffectClip => ({
  width: 180,
  height: 180,
  frameRate: 14,
  moments: loop(
    14,
    (time) =>
      light(86, '#5ad0c0', 0.5 + breath(time) * 0.25) +
      [78, 58, 38].map((radius, i) => ring(radius - ((time + i / 3) % 1) * 18, 5 - i, i % 2 ? '#d6fff0' : '#7ae0d0')).join('') +
      Array.from({ length: 9 }, (_, i) => {
        const angle = (i / 9 + time / 9) * TURN;
        // Three distances in turn: 26, 46 and 66.
        const far = 26 + (i % 3) * 20;
        return twinkle(Math.cos(angle) * far, Math.sin(angle) * far, 8 + breath(time + i / 3) * 5, '#f0fff8');
      }).join(''),
  ),
});

/** A slab cracks, sinks and is dust. */
const slabBreaks = (colour: string, dark: string) => (): EffectClip => {
  // The seed comes from the colour, so the two slabs break differently but the same way on each
  // build: '#8aa096' gives 7 + 97 = 104. The colour needs at least three characters, or the seed
  // is not a number.
  const random = randomFrom(colour.length + colour.charCodeAt(2));
  // A grid of four by four with centres 34 apart: piece 6 lies at 17,-17. At half size 17 the
  // pieces meet edge to edge before they break.
  const pieces = Array.from({ length: 16 }, (_, i) => ({
    x: -51 + (i % 4) * 34,
    y: -51 + Math.floor(i / 4) * 34,
    turn: (random() - 0.5) * 120,
    late: random() * 0.3,
  }));
  return {
    width: 180,
    height: 180,
    frameRate: 20,
    moments: once(
      10,
      (time) =>
        light(mixed(20, 84, easeOut(time)), '#ffd98a', 0.7 * (1 - time)) +
        pieces
          .map(({ x, y, turn, late }) => {
            // A late piece waits and then hurries, so all end together: with late 0.3 the age is 0
            // until time 0.3, 0.5 at 0.65 and 1 at 1. As late stays below 0.3, the divisor cannot
            // become 0.
            const age = Math.max(0, (time - late) / (1 - late));
            const [far, size] = [1 + age * 0.5, 17 * (1 - age * 0.75)];
            const at = `translate(${(x * far).toFixed(1)} ${(y * far + age * age * 26).toFixed(1)}) rotate(${(turn * age).toFixed(1)})`;
            return faded(
              1 - age,
              `<g transform="${at}">${path`<path d="M${-size},${-size}L${size * 0.9},${-size}L${size},${size * 0.9}L${-size * 0.8},${size}Z" fill="${colour}" stroke="${dark}" stroke-width="3"/>`}</g>`,
            );
          })
          .join(''),
    ),
  };
};

/**
 * Shared by both runners of firstPrize, which follow it half a round apart.
 */
const PLATE = wayRound(notched, 112, 112, 10);

/** The only warm light in the dark: it breathes, and sparks run round the plate. */
const firstPrize = (): EffectClip => ({
  width: 200,
  height: 200,
  frameRate: 14,
  moments: loop(
    14,
    (time) =>
      light(96, '#ffb040', 0.35 + breath(time) * 0.35) +
      runner(PLATE, time, { colour: '#ffb84a', width: 6, tail: 0.3 }) +
      runner(PLATE, time + 0.5, { colour: '#fff0b0', width: 6, tail: 0.3 }),
  ),
});

export const jobs = effects({
  'tomb/portal': portal,
  'tomb/first-prize': firstPrize,
  'tomb/chest': waitingBox(5, '#b3261e'),
  'tomb/slab-breaks': slabBreaks('#8aa096', '#2a3c36'),
  'tomb/cross-slab-breaks': slabBreaks('#a3956c', '#40361e'),
});
