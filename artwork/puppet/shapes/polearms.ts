/*
 * Draws long weapons as SVG strings, with the hand at 0,0, the head at negative y and the butt at
 * positive y. Apart from the staff, they start with `pole`, so that the head painted afterwards
 * covers the upper end of the shaft and its top ring. A collar or socket follows the blades whose
 * roots it hides, and a tassel hangs just below the head.
 */
import { COLOUR } from '../../kit/colours';
import { piece, place } from '../../kit/svg';
import { cord, dot, gilt, line, pole, RED, steel, STEEL_SHADE, tassel } from './strokes';

/** Long weapons: the grip at 0,0, the blade upwards. */

const collar = (top: number) => gilt(`M-10,${top}L10,${top}L8,${top + 22}L-8,${top + 22}Z`, { inlineWidth: 0.6 });

/**
 * The keys are the weapon names, and the accent dyes tassels and cloth while metal and shafts keep
 * their own colours.
 */
export const POLEARMS = {
  spear: (accent: string) =>
    pole(110, -120) +
    tassel(0, -116, accent, 26) +
    steel('M0,-176C12,-152 10,-136 4,-120L-4,-120C-10,-136 -12,-152 0,-176Z') +
    line('M0,-168L0,-126', STEEL_SHADE, 1.4),
  // The shaft is inked 10 wide with round ends, so it reaches 5 past -112, to -117, and disappears
  // under the foot of the blade at -114. The blade comes after the tassel to lie over its knot.
  lance: (accent: string) =>
    pole(110, -112, '#6b4a2a') +
    tassel(0, -108, accent, 40) +
    steel('M0,-196C8,-176 16,-160 16,-146C10,-142 8,-130 5,-114L-5,-114C-8,-130 -10,-142 -16,-146C-16,-160 -8,-176 0,-196Z') +
    line('M0,-188L0,-120', STEEL_SHADE, 1.6),
  // The side blades are mirror images, the same numbers with the sign of x turned, so a change to
  // one belongs in both. The collar spans y -142 to -120 and x -10 to 10, which covers their roots
  // at x 8 and -8.
  halberd: (accent: string) =>
    pole(110, -122, '#3a2a4a') +
    steel('M0,-184C10,-162 9,-142 4,-122L-4,-122C-9,-142 -10,-162 0,-184Z') +
    steel('M8,-138L18,-142C16,-156 22,-168 34,-174C30,-156 30,-132 36,-112C24,-116 16,-126 18,-134L8,-130Z') +
    steel('M-8,-138L-18,-142C-16,-156 -22,-168 -34,-174C-30,-156 -30,-132 -36,-112C-24,-116 -16,-126 -18,-134L-8,-130Z') +
    collar(-142) +
    tassel(0, -118, accent, 24),
  daggeraxe: (accent: string) =>
    pole(110, -128, '#7a1d16') +
    steel('M0,-172C8,-156 8,-142 5,-126L-5,-126C-8,-142 -8,-156 0,-172Z') +
    steel('M4,-136C22,-136 40,-128 54,-110C36,-118 20,-120 4,-118Z') +
    steel('M-4,-134L-22,-138L-20,-120L-4,-122Z') +
    collar(-138) +
    tassel(0, -114, accent, 24),
  glaive: (accent: string) =>
    pole(112, -96, '#1f5a3a') +
    steel('M-5,-96C-12,-128 -4,-168 34,-188C30,-176 32,-168 38,-160C30,-158 26,-150 28,-140C24,-118 16,-104 8,-96Z') +
    line('M2,-104C0,-130 8,-154 24,-168', STEEL_SHADE, 1.6) +
    gilt('M-11,-100C-4,-108 6,-108 14,-100L8,-86L-8,-86Z', { inlineWidth: 0.8 }) +
    tassel(-2, -86, accent, 24),
  snake: (accent: string) =>
    pole(110, -118, '#2b2b33') +
    steel(
      'M0,-190C10,-180 12,-172 4,-164C-2,-158 10,-152 10,-144C8,-134 4,-130 5,-118L-5,-118C-6,-130 -10,-136 -8,-146' +
        'C-4,-154 -12,-160 -10,-168C-8,-178 -2,-182 0,-190Z',
    ) +
    tassel(0, -116, accent, 22),
  // The three prongs form one outline, which keeps ink rims from crossing where they join.
  trident: (accent: string) =>
    pole(110, -110, '#4a2a18') +
    steel(
      'M0,-186L8,-140L20,-150L26,-176L32,-146C28,-130 14,-120 6,-110L-6,-110C-14,-120 -28,-130 -32,-146L-26,-176' +
        'L-20,-150L-8,-140Z',
    ) +
    line('M0,-176L0,-116', STEEL_SHADE, 1.6) +
    tassel(0, -106, accent, 28),
  // The gold socket is painted after both blades, since their roots stop at x 4 and -4, inside its
  // half width of 8.
  battleaxe: (accent: string) =>
    pole(110, -132, '#4a2a18') +
    steel('M4,-136C26,-130 46,-142 56,-156C68,-128 66,-88 50,-62C42,-78 24,-88 4,-86Z') +
    line('M52,-140C58,-120 56,-96 48,-78', STEEL_SHADE, 1.8) +
    steel('M-4,-128C-12,-130 -22,-136 -30,-146C-28,-124 -28,-108 -30,-90C-22,-96 -12,-98 -4,-96Z') +
    gilt('M-8,-142L8,-142L8,-80L-8,-80Z', { inlineWidth: 0.8 }) +
    tassel(0, -80, accent, 26),
  // Four rows with a spike on either side make eight. The foot of a spike shifts by 1 in odd rows:
  // row 1 on the right, at y -128, gives M13,-133L24,-128L13,-123Z.
  mace: (accent: string) =>
    pole(96, -86, '#3a2620') +
    piece('M-12,-86C-16,-110 -15,-136 -10,-152L10,-152C15,-136 16,-110 12,-86Z', {
      colour: '#4d5560',
      inlineWidth: 1,
      inline: '#a9bccb',
    }) +
    [-144, -128, -112, -96]
      .flatMap((y, i) =>
        [-1, 1].map((side) =>
          steel(`M${side * (12 + (i % 2))},${y - 5}L${side * 24},${y}L${side * (12 + (i % 2))},${y + 5}Z`, {
            inlineWidth: 0,
            rim: 1.8,
          }),
        ),
      )
      .join('') +
    steel('M-7,-152L0,-168L7,-152Z', { inlineWidth: 0, rim: 2 }) +
    tassel(0, -82, accent, 22),
  // Crooked wood cannot come from the straight `pole`, so two cords are used; the second starts at
  // y -130, inside the end of the first at -132, to hide the seam. The hanging piece is drawn
  // around its own 0,0 and then moved to 12,-116.
  staff: (accent: string) =>
    cord('M2,112C-4,60 6,10 -2,-40C-8,-80 4,-110 0,-132', '#6b4326', 7, 4) +
    cord('M0,-130C-12,-146 -4,-166 12,-162C24,-158 22,-142 10,-144', '#6b4326', 6, 4) +
    line('M0,100C-4,60 4,10 -4,-40', '#b98a4a', 1.6) +
    place(
      12,
      -116,
      piece('M-3,-8C-3,-12 3,-12 3,-8C9,-4 8,4 4,6C14,10 15,26 0,28C-15,26 -14,10 -4,6C-8,4 -9,-4 -3,-8Z', {
        colour: '#d8762a',
        inlineWidth: 1,
        rim: 2.2,
      }) + line('M-6,6L6,6', accent, 3),
      { rotate: -8 },
    ),
  hammer: () =>
    pole(96, -88, '#4a2a18') +
    gilt('M0,-142C24,-142 34,-126 34,-112C34,-96 24,-82 0,-82C-24,-82 -34,-96 -34,-112C-34,-126 -24,-142 0,-142Z') +
    line('M0,-140L0,-84M-20,-136C-8,-120 -8,-104 -20,-88M20,-136C8,-120 8,-104 20,-88', COLOUR.goldDeep, 2.2) +
    dot(0, -146, 5, RED),
  // The cloth starts at x 4, just inside the ink of the shaft, which reaches 4.5, so no gap opens
  // between them. The gold ball sits over the top ring at y -156.
  banner: (accent: string) =>
    pole(104, -150, '#6e1510', 6) +
    piece('M4,-146L72,-134L56,-112L74,-92L4,-84Z', { colour: accent, pattern: 'wave', patternOpacity: 0.6 }) +
    dot(0, -154, 5, COLOUR.gold),
};
