/*
 * Completes the expedition's pictures with a stamp for what is burnt, three blessings, incense and
 * three motifs for prayers. It also puts the plate into its sheet, as the module that draws the
 * plate only exports it.
 */
import { stamp } from '../common/badges';
import { centred, linear, MOTIFS, type Picture, piece, place, text } from '../drawing';
import { plate } from './expedition';

/**
 * Text is placed by its baseline, so the sign goes 14 below the centre: at 0 a letter of size 42
 * would sit in the upper half.
 */
const blessing = (name: string, sign: string, dyes: string[]): Picture =>
  centred(
    name,
    76,
    76,
    piece('M0,-34C20,-34 34,-20 34,0C34,20 20,34 0,34C-20,34 -34,20 -34,0C-34,-20 -20,-34 0,-34Z', {
      fill: linear(dyes),
      inlineWidth: 2.2,
      rim: 3,
    }) + text(0, 14, sign, { face: 'brush', size: 42, anchor: 'middle', colour: '#fff3cf', outline: '#2a0e0a', outlineWidth: 4 }),
  );

/**
 * The strokes of the last path are only 0.1 long; their round caps turn them into glowing dots on
 * the tips of the sticks.
 */
const incense =
  piece('M-16,6H16L11,20H-11Z', { colour: '#a8752f', inlineWidth: 1, rim: 2.2 }) +
  '<path d="M-7,6V-12M0,6V-16M7,6V-12" stroke="#8a2a1a" stroke-width="3"/>' +
  '<path d="M-7,-12h.1M0,-16h.1M7,-12h.1" stroke="#ffb040" stroke-width="5" stroke-linecap="round"/>';

export const sheet: Picture[] = [
  plate,
  stamp('hscb_burnt', '已烧毁'),
  blessing('hs_buff_pic_1', '怒', ['#ff8a5a', '#d8402c@.5', '#7a120c']),
  blessing('hs_buff_pic_2', '磐', ['#a6d6ff', '#3987e0@.5', '#143f86']),
  blessing('hs_buff_pic_3', '生', ['#b5f09a', '#4fae45@.5', '#1d5a20']),
  centred('hscb_incense', 42, 46, incense),
  centred('hscb_pray1', 100, 100, place(0, 0, MOTIFS.soul(5, '#3a8ad8'), { scale: 0.9 })),
  centred('hscb_pray2', 100, 100, place(0, 0, MOTIFS.vial(4, '#4fae45'), { scale: 0.9 })),
  centred('hscb_pray3', 100, 100, place(0, 0, MOTIFS.lantern(5), { scale: 0.9 })),
];
