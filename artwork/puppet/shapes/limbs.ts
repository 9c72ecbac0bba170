/*
 * Draws arms and legs as SVG strings that depend on the garb worn and the dyes of the puppet. The
 * garb is looked up by name: its `sleeve` picks the matching entry for upper arm and forearm, and
 * its `long` decides the colour of the thigh and whether the shin carries a guard. Shapes start a
 * little above y 0, so they reach past their joint, and later pieces cover the edges of earlier
 * ones.
 */
import { COLOUR, darker, lighter, mix } from '../../kit/colours';
import { piece } from '../../kit/svg';
import { dot, gilt, line, RED, type Dyes } from './strokes';
import { garb, type GarbName } from './torso';

/** Arms and legs, each hanging down from its joint at 0,0. */

const stud = (x: number, y: number) => dot(x, y, 3, COLOUR.gold, 1.4);

/**
 * Skin gets a flat `fill` where cloth passes a `colour`, with a paler inline taken from the same
 * skin.
 */
const flesh = (path: string, skin: string) => piece(path, { fill: skin, inline: lighter(skin, 0.6), inlineWidth: 1, rim: 2.2 });

/**
 * Keyed by sleeve, with the same keys as `FORE`; a new kind of sleeve needs an entry in both.
 */
const UPPER = {
  plate: ({ cloth }: Dyes) =>
    piece('M-11,-6C-15,10 -13,30 -9,44L9,44C13,30 14,10 11,-6Z', {
      colour: darker(cloth, 0.15),
      pattern: 'weave',
      patternOpacity: 0.45,
    }) +
    piece('M-20,-10C-8,-20 12,-20 20,-8C24,6 20,18 15,27L0,33L-15,27C-22,14 -24,2 -20,-10Z', {
      colour: cloth,
      pattern: 'lame',
      patternOpacity: 0.7,
    }) +
    gilt('M-20,-10C-8,-21 12,-21 20,-8C20,0 14,6 8,5C4,10 -6,10 -8,4C-14,5 -20,0 -20,-10Z', { inlineWidth: 0.8 }) +
    dot(-6, -5, 2.6, RED) +
    dot(7, -5, 2.6, RED) +
    stud(0, 40),
  wide: ({ cloth }: Dyes) =>
    piece('M-15,-8C-21,10 -20,32 -15,46C-5,53 8,51 14,45C18,26 19,6 14,-8C6,-17 -8,-17 -15,-8Z', {
      colour: cloth,
      pattern: 'cloud',
      patternOpacity: 0.45,
    }),
  // The gold edge repeats the top curve of the shoulder piece, from -16,-10 to 17,-8, so the two
  // paths have to change together.
  narrow: ({ cloth, accent }: Dyes) =>
    piece('M-10,-6C-13,10 -12,30 -8,44L8,44C12,30 13,10 10,-6Z', {
      colour: mix(accent, '#fff3d0', 0.35),
      pattern: 'weave',
      patternOpacity: 0.4,
    }) +
    piece('M-16,-10C-6,-19 10,-19 17,-8C20,4 16,14 10,20L0,24L-12,19C-18,10 -19,0 -16,-10Z', {
      colour: cloth,
      pattern: 'scale',
      patternOpacity: 0.7,
    }) +
    gilt('M-16,-10C-6,-19 10,-19 17,-8C16,-2 10,2 2,1C-6,2 -14,-2 -16,-10Z', { inlineWidth: 0.8 }) +
    stud(0, 40),
  bare: ({ skin, accent }: Dyes) =>
    flesh('M-14,-8C-18,8 -15,30 -9,45L9,45C14,30 17,8 14,-8C6,-16 -8,-16 -14,-8Z', skin) +
    line('M-8,4C-10,16 -8,26 -4,34', darker(skin, 0.3), 1.6) +
    piece('M-14,14L15,14L14,22L-13,22Z', { colour: accent, inlineWidth: 0.8, rim: 2 }) +
    stud(0, 40),
};

/**
 * Starts at y 30, so that a cuff reaching to 33 covers the open wrist.
 */
const hand = (skin: string) => flesh('M-8,30C-13,38 -11,52 0,52C11,52 13,38 8,30Z', skin);

const FORE = {
  plate: ({ cloth, skin }: Dyes) =>
    hand(skin) +
    piece('M-10,-6L10,-6L8,33L-8,33Z', { colour: darker(cloth, 0.25), pattern: 'lame', patternOpacity: 0.6 }) +
    gilt('M-10,24L10,24L9,34L-9,34Z', { inlineWidth: 0.6, rim: 2 }),
  // The accent hem runs along the same lower edge as the sleeve, from -44,64 to 11,36; reshaping
  // one without the other lets the cloth show past its border.
  wide: ({ cloth, accent, skin }: Dyes) =>
    flesh('M-8,30C-12,38 -10,50 0,50C10,50 12,38 8,30Z', skin) +
    piece('M-12,-8C-20,8 -34,34 -44,64C-34,74 -14,72 -4,58C2,48 8,44 11,36L12,-6Z', {
      colour: cloth,
      pattern: 'cloud',
      patternOpacity: 0.45,
    }) +
    piece('M-44,64C-34,74 -14,72 -4,58C2,48 8,44 11,36L11,26C2,36 -4,42 -10,50C-18,60 -30,62 -41,56Z', {
      colour: accent,
      inlineWidth: 1,
      rim: 2,
    }),
  narrow: ({ cloth, skin }: Dyes) =>
    hand(skin) +
    piece('M-9,-6L9,-6L7,33L-7,33Z', { colour: cloth, pattern: 'weave', patternOpacity: 0.5 }) +
    gilt('M-9,10L9,10L8,32L-8,32Z', { inlineWidth: 0.8, rim: 2 }),
  // Arm and hand share one outline, because a separate hand would draw its rim across the bare
  // wrist.
  bare: ({ skin }: Dyes) =>
    flesh('M-10,-6C-13,8 -11,22 -8,33C-13,40 -11,52 0,52C11,52 13,40 8,33C11,22 13,8 10,-6Z', skin) +
    piece('M-10,14L10,14L9,32L-9,32Z', { colour: '#5a3420', inlineWidth: 1, rim: 2.2 }) +
    line('M-9,20H9M-9,26H9', '#d9b07a', 1.2),
};

export const upperArm = (name: GarbName, dyes: Dyes) => UPPER[garb(name).sleeve](dyes);
export const foreArm = (name: GarbName, dyes: Dyes) => FORE[garb(name).sleeve](dyes);

/**
 * Without a long garb the leg takes the same pale mix of the accent as the narrow sleeve, so the
 * two look cut from one cloth.
 */
export const thigh = (name: GarbName, { cloth, accent }: Dyes) =>
  piece('M-15,-8C-20,14 -17,34 -12,50L12,50C17,30 19,10 15,-8Z', {
    colour: garb(name).long ? darker(cloth, 0.25) : mix(accent, '#fff3d0', 0.35),
    pattern: 'weave',
    patternOpacity: 0.35,
  });

/**
 * The sole goes first and the boot overlaps it by 2 units, from y 54 to 56. A long garb gets no
 * guard, a jerkin that is not long gets crossed laces, and other garbs a gilt greave. The brackets
 * around that choice are needed: `+` binds tighter than `?`, so without them the joined string
 * would become the condition and the boot would be lost.
 */
export const shin = (name: GarbName, { accent }: Dyes) =>
  piece('M-13,54L30,54L28,64L-12,64Z', { fill: '#fff6df', inlineWidth: 0, rim: 2.2 }) +
  piece('M-12,-7C-15,10 -13,26 -12,40L-13,56L30,56C33,49 27,45 18,42L11,35C13,22 14,8 12,-7Z', {
    colour: name === 'dress' ? darker(accent, 0.2) : '#3a2620',
    inlineWidth: 1.4,
  }) +
  (garb(name).long
    ? ''
    : name === 'jerkin'
      ? line('M-13,4L13,10M-13,14L13,20M-12,24L12,30M13,4L-13,10M13,14L-13,20M12,24L-12,30', '#d9b07a', 1.8)
      : gilt('M-12,-9C-4,-14 6,-14 13,-9C14,4 12,18 8,28C2,32 -6,32 -9,28C-13,16 -14,4 -12,-9Z', { inlineWidth: 1 })) +
  stud(0, 2);
