/*
 * Draws a round stamp and two cards for one sheet, and a silk ground as a file of its own. Both
 * cards come from one function and differ in name, dyes, sign and inner line alone.
 */
import { silkScreen } from '../../scene/silkScreen';
import { roundStamp } from '../common/badges';
import { COLOUR, fixed, linear, MOTIFS, notched, type Picture, piece, place, rounded, text } from '../drawing';
import { SHRUNK } from '../scenery';

/**
 * The plate of 150 by 94 starts at 5,4, so 5 stay free on the right and 8 below. The sign's x of
 * 46 is the middle of the round field, 20 + 52 / 2.
 */
const card = (name: string, dyes: string[], sign: string, line: string): Picture =>
  fixed(
    name,
    160,
    106,
    piece(notched(150, 94, 12, 5, 4), { fill: linear(dyes, 0, 0, 1, 1), inline: line, inlineWidth: 2, rim: 3 }) +
      place(116, 52, MOTIFS.ingot(), { scale: 0.52 }) +
      `<path d="${rounded(52, 52, 26, 20, 26)}" fill="#fff3d6" fill-opacity=".9" stroke="${COLOUR.ink}" stroke-width="2"/>` +
      text(46, 64, sign, { face: 'brush', size: 36, anchor: 'middle', colour: '#8a1a12' }),
  );

export const sheet: Picture[] = [
  roundStamp('sys_icon_yzzlyc', '再领', '#2f7a5e'),
  card('yk_card_great', ['#ffe9a8', '#e0a03c@.5', '#a8551c'], '尊', '#fff6d6'),
  card('yk_card_small', ['#d8eef0', '#6fa8b4@.5', '#2a5a72'], '月', '#f2fbff'),
];

/** The ground of shops and offers, shown at 1.25 of its size. */
export const singles: Picture[] = [
  fixed('welfare/fl_bg_diban.jpg', 720 * SHRUNK, 1280 * SHRUNK, place(0, 0, silkScreen(), { scale: SHRUNK })),
];
