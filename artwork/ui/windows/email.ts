/*
 * Draws a letter in its two states, sealed and opened, at the same size, so that one can replace
 * the other without a shift. Each is a stack of pieces in which the later ones cover the earlier.
 */
import { COLOUR, fixed, lifted, linear, type Picture, piece, place, text } from '../drawing';

const SIZE = { width: 88, height: 80 };

const PAPER = linear(['#fffaf0', '#f3e0b4']);
/**
 * 44 is half of the width, so the seal sits on the middle line; at a y of 46 it covers the point
 * of the flap at 50.
 */
const seal = (y: number) =>
  place(
    44,
    y,
    `<circle r="13" fill="${linear(['#e0503a', '#8d1d16'])}" stroke="${COLOUR.ink}" stroke-width="2.4"/>` +
      text(0, 6, '信', { size: 16, anchor: 'middle', colour: '#ffe9c4' }),
  );

/** Nobody has broken the seal. */
const sealed =
  piece('M6,18H82V70H6Z', { fill: PAPER, inline: '#c2924a', inlineWidth: 1.4, rim: 3 }) +
  piece('M6,18H82L44,50Z', { fill: linear(['#f8e8c2', '#e6c98c']), inline: '#fff6dc', inlineWidth: 1, rim: 2.6 }) +
  seal(46);

/** Its sheet looks out. */
const open =
  piece('M6,36L44,8L82,36V72H6Z', { fill: linear(['#e0c084', '#c9a05c']), inlineWidth: 0, rim: 3 }) +
  piece('M15,14H73V58H15Z', { fill: '#fffaf0', inline: '#e0c79a', inlineWidth: 1, rim: 2.2 }) +
  '<path d="M23,24H65M23,32H65M23,40H52" stroke="#9a7a4a" stroke-width="2.6" stroke-linecap="round"/>' +
  piece('M6,36L44,58L82,36V72H6Z', { fill: PAPER, inline: '#c2924a', inlineWidth: 1.4, rim: 3 });

export const sheet: Picture[] = [
  fixed('yj_icon_weidu', SIZE.width, SIZE.height, lifted(sealed)),
  fixed('yj_icon_yidu', SIZE.width, SIZE.height, lifted(open)),
];
