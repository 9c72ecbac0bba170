/*
 * Draws the signs of the daily dungeons: five tiles for the rewards, six hanging boards for the
 * grades and five round numbers for the steps. Three helpers build them from words, dyes and
 * motifs, and sheet gathers them. Grades and steps are numbered by their place in their lists, so
 * reordering a list renames its pictures.
 */
import {
  centred,
  COLOUR,
  darker,
  fixed,
  lighter,
  linear,
  MOTIFS,
  notched,
  type Picture,
  piece,
  place,
  QUALITIES,
  QUALITY,
  text,
} from '../drawing';

/** What a dungeon pays in, large enough to be told apart at a glance, and its name. */
const kind = (name: string, words: string, dye: string, drawing: string) =>
  fixed(
    name,
    84,
    84,
    piece(notched(80, 80, 10, 2, 2), { fill: linear([lighter(dye, 0.3), dye, darker(dye, 0.4)]), rim: 2.6 }) +
      place(42, 33, drawing, { scale: 0.51 }) +
      text(42, 75, words, { size: 18, anchor: 'middle', colour: '#fff3cf', outline: '#1a0805', outlineWidth: 4.5 }),
  );

/** How hard a stage is: a board that hangs beside it. */
const GRADES = ['初阶', '中阶', '高阶', '精英', '噩梦', '地狱'];
/**
 * The place in the list also picks the quality that dyes the board, so QUALITIES needs an entry
 * for each of the six grades. The letters stand one below the other with baselines at 35 and 64; a
 * third would land at 93, below the picture's height of 92.
 */
const grade = (words: string, i: number) => {
  const { base, deep } = QUALITY[QUALITIES[i]];
  return fixed(
    `fb_artf_nd${i + 1}`,
    52,
    92,
    piece('M4,4H48V78L26,88L4,78Z', {
      fill: linear([lighter(base, 0.15), base, deep]),
      rim: 3,
      inline: '#fff3c8',
      inlineWidth: 1.6,
    }) +
      [...words]
        .map((letter, at) =>
          text(26, 35 + at * 29, letter, { size: 26, anchor: 'middle', colour: '#fffaf0', outline: '#1a0805', outlineWidth: 4 }),
        )
        .join(''),
  );
};

/** Steps within the last three grades. */
const STEPS = ['一', '二', '三', '四', '五'];
const step = (sign: string, i: number) =>
  centred(
    `fb_step${i + 1}`,
    26,
    26,
    `<circle r="11" fill="#2a120e" stroke="${COLOUR.gold}" stroke-width="2"/>` +
      text(0, 5.4, sign, { size: 15, anchor: 'middle', colour: '#ffe9b0' }),
  );

export const sheet: Picture[] = [
  kind('fb_icon_gntb', '铜币', '#b07a24', MOTIFS.coin()),
  kind('fb_icon_gnjy', '经验', '#2f62a8', MOTIFS.book(3, '#245a8a', '兵')),
  kind('fb_icon_gnwj', '武将', '#2f8a4e', MOTIFS.helmet(3, '#b3261e')),
  kind('fb_icon_gnsq', '神兵', '#b3361e', MOTIFS.twinSwords(3)),
  kind('fb_icon_gnjn', '锦囊', '#7a3ab0', MOTIFS.silkBag(3)),
  ...GRADES.map(grade),
  ...STEPS.map(step),
];
