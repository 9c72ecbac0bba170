/*
 * Builds SVG strings for office badges, title ribbons and hanging name boards. Each function takes
 * its size from the constant declared before it and joins its layers back to front, so later ones
 * cover earlier ones. Rank decides the ornament: grade or tier is compared with fixed thresholds,
 * and higher steps add wings, jewels, a crest or glints.
 */
import { COLOUR, darker, lighter, mix } from '../kit/colours';
import { linear, piece, place, text } from '../kit/svg';
import { notched } from '../ui/shapes';
import { bead, glint, gold, jewel } from './strokes';

/** Small signs beside a player's name. */

/** Offices from commoner to chancellor. The higher, the more there is on the plate. */
export const OFFICES = [
  '布衣',
  '亭长',
  '县尉',
  '县令',
  '都尉',
  '太守',
  '刺史',
  '州牧',
  '中郎',
  '将军',
  '骠骑',
  '司空',
  '太尉',
  '丞相',
];
/**
 * Runs parallel to OFFICES: one grade from 0 to 13 indexes both lists, so an office added there
 * needs its dye at the same position here.
 */
const OFFICE_DYES = [
  '#8a8074',
  '#6a7a5a',
  '#4f7a4a',
  '#2f8a5e',
  '#2f7f8a',
  '#2f62a8',
  '#4a4aa8',
  '#7a3ab0',
  '#9a2f8a',
  '#b8641e',
  '#c8501e',
  '#c23a28',
  '#a81c24',
  '#7a1020',
];

export const OFFICE = { width: 66, height: 30 };

export function officeBadge(grade: number): string {
  const { width, height } = OFFICE;
  const dye = OFFICE_DYES[grade];
  // Wings begin at grade 9 (将军). They come first in the markup so that the plate hides their inner
  // ends; scale -1 mirrors the left one while scaleY 1 keeps it upright.
  const wings =
    grade < 9
      ? ''
      : [-1, 1]
          .map((side) =>
            place(width / 2, height / 2, gold('M23,-11C30,-14 31,-6 31,0C31,6 30,14 23,11Z', { inlineWidth: 0.8, rim: 1.8 }), {
              scale: side,
              scaleY: 1,
            }),
          )
          .join('');
  // Grades 0 to 3 get no studs, 4 to 8 gold beads, and 9 upwards green jewels.
  const studs =
    grade < 4
      ? ''
      : [6.5, width - 6.5]
          .map((x) => (grade < 9 ? bead(x, height / 2, 2.3, COLOUR.gold, 1) : jewel(x, height / 2, 2.4, '#3fd0b0')))
          .join('');
  return (
    wings +
    piece(notched(width - 8, height - 5, 5, 4, 2.5), {
      fill: linear([lighter(dye, 0.35), dye, darker(dye, 0.4)]),
      inline: grade < 2 ? '#d8cfc0' : COLOUR.goldLight,
      inlineWidth: grade < 6 ? 1 : 1.5,
      rim: 2,
    }) +
    text(width / 2, 21.4, OFFICES[grade], {
      size: 17.5,
      anchor: 'middle',
      colour: '#fff6da',
      outline: darker(dye, 0.75),
      outlineWidth: 3,
    }) +
    studs
  );
}

export const TITLE = { width: 176, height: 52 };

/** A title on a ribbon between two clasps; the better, the richer. */
export function titlePlate(name: string, tier: number, dye: string): string {
  const { width, height } = TITLE;
  const [cx, cy] = [width / 2, height / 2];
  const tails = [-1, 1]
    .map((side) =>
      place(cx, cy, piece('M54,-9H84L77,3L84,15H54Z', { colour: darker(dye, 0.25), inlineWidth: 1, rim: 2.4 }), {
        scale: side,
        scaleY: 1,
      }),
    )
    .join('');
  const board = piece('M28,8C60,3 116,3 148,8C154,18 154,32 148,42C116,47 60,47 28,42C22,32 22,18 28,8Z', {
    fill: linear([lighter(dye, 0.3), dye, darker(dye, 0.42)]),
    pattern: 'cloud',
    patternOpacity: 0.25,
    inline: COLOUR.goldLight,
    inlineWidth: 2,
    rim: 3,
  });
  // The board's corners lie at y 8 and 42, so its middle is 25, which is cy - 1. Tiers below 5 get
  // diamonds, tier 5 scrolled clasps with a red jewel, higher tiers a green one.
  const clasps = [-1, 1]
    .map((side) =>
      place(
        cx,
        cy - 1,
        gold(tier < 5 ? 'M58,0L64,-9L70,0L64,9Z' : 'M56,0C60,-16 74,-18 78,-12C74,-8 74,8 78,12C74,18 60,16 56,0Z', {
          inlineWidth: 0.8,
          rim: 2.2,
        }) + (tier < 5 ? '' : jewel(65, 0, 3.6, tier < 6 ? '#e2322c' : '#5fe0c0')),
        { scale: side, scaleY: 1 },
      ),
    )
    .join('');
  const crest = tier < 6 ? '' : gold(`M${cx - 13},10L${cx},2L${cx + 13},10L${cx},14Z`, { inlineWidth: 0.8, rim: 2 });
  // Spreading counts characters, not UTF-16 units: four are drawn at 27, five at 23.
  const size = [...name].length > 4 ? 23 : 27;
  return (
    tails +
    board +
    clasps +
    crest +
    text(cx, cy + size * 0.36, name, {
      face: 'brush',
      size,
      anchor: 'middle',
      colour: linear(['#fffbe2', '#ffe08e@.45', '#f0b44c']),
      outline: mix(darker(dye, 0.8), '#1a0806', 0.4),
      outlineWidth: 4.5,
    }) +
    (tier < 6 ? '' : glint(34, 10, 8) + glint(142, 40, 7))
  );
}

export const BANNER = { width: 60, height: 190 };

/** A treasure's name, written downwards on a hanging board. */
export function nameBanner(name: string): string {
  const { width, height } = BANNER;
  // Leaves 17 free above and below. Four letters get (190 - 34) / 4 = 39 each, just over their
  // fixed size of 38, and the first baseline falls at 17 + 19.5 + 13 = 49.5.
  const step = (height - 34) / name.length;
  const board = piece(notched(width - 8, height - 8, 8, 4, 4), {
    fill: linear(['#5a1f17', '#2a0e0a']),
    inline: COLOUR.gold,
    inlineWidth: 2,
    rim: 3,
  });
  const letters = [...name].map((letter, i) =>
    text(width / 2, 17 + step * (i + 0.5) + 13, letter, { face: 'brush', size: 38, anchor: 'middle', colour: '#ffe6a6' }),
  );
  return board + letters.join('');
}
