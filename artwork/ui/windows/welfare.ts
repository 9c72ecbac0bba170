import { silkScreen } from '../../scene/silkScreen';
import { roundStamp } from '../common/badges';
import { centred, COLOUR, fixed, linear, MOTIFS, notched, type Picture, piece, place, rounded, text } from '../drawing';
import { SHRUNK } from '../scenery';

/** Boxes for days in a row, closed and opened, the larger ones later. */
const BOXES = [[4, '#2f6a8a'], [5, '#7a3ab0'], [6, '#b32a1e']] as const;

const opened = (tier: number, dye: string) =>
  piece('M-40,-8L-34,-40H34L40,-8Z', { colour: dye, inlineWidth: 1.4, rim: 3 })
  + `<ellipse cy="-6" rx="36" ry="9" fill="${linear(['#2a120e', '#0f0604'])}"/>`
  + `${place(0, 14, MOTIFS.chest(tier, dye), { scale: 0.92, scaleY: 0.62 })}`;

const card = (name: string, dyes: string[], sign: string, line: string): Picture =>
  fixed(name, 160, 106,
    piece(notched(150, 94, 12, 5, 4), { fill: linear(dyes, 0, 0, 1, 1), inline: line, inlineWidth: 2, rim: 3 })
    + place(116, 52, MOTIFS.ingot(), { scale: 0.52 })
    + `<path d="${rounded(52, 52, 26, 20, 26)}" fill="#fff3d6" fill-opacity=".9" stroke="${COLOUR.ink}" stroke-width="2"/>`
    + text(46, 64, sign, { face: 'brush', size: 36, anchor: 'middle', colour: '#8a1a12' }));

export const sheet: Picture[] = [
  ...BOXES.flatMap(([tier, dye], i) => [
    centred(`sys_icon_qdbx${i * 2 + 1}`, 90, 90, place(0, 2, MOTIFS.chest(tier, dye), { scale: 0.86 })),
    centred(`sys_icon_qdbx${i * 2 + 2}`, 90, 90, place(0, 2, opened(tier, dye), { scale: 0.86 })),
  ]),
  roundStamp('sys_icon_yzzlyc', '再领', '#2f7a5e'),
  card('yk_card_great', ['#ffe9a8', '#e0a03c@.5', '#a8551c'], '尊', '#fff6d6'),
  card('yk_card_small', ['#d8eef0', '#6fa8b4@.5', '#2a5a72'], '月', '#f2fbff'),
];

/** The ground of shops and offers, shown at 1.25 of its size. */
export const singles: Picture[] = [
  fixed('welfare/fl_bg_diban.jpg', 720 * SHRUNK, 1280 * SHRUNK, place(0, 0, silkScreen(), { scale: SHRUNK })),
];
