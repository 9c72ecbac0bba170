/*
 * Draws the endings of a guild war, two chests, three round banners and a panel for the champion.
 * Endings and rounds have one helper each, which fixes shape and lettering while the caller gives
 * words and, for an ending, colours. A round's words are centred at 58 instead of 66, because the
 * notch on the right takes 14 from the banner.
 */
import { centred, COLOUR, darker, fixed, linear, MOTIFS, notched, type Picture, piece, place, text, widening } from '../drawing';

/** How the war has ended. */
const outcome = (name: string, words: string, dyes: string[], letters: string): Picture =>
  centred(
    name,
    220,
    100,
    piece('M-106,0L-84,-36H84L106,0L84,36H-84Z', { fill: linear(dyes), inline: COLOUR.goldLight, inlineWidth: 2.4, rim: 4 }) +
      text(4, 20, words, {
        face: 'brush',
        size: 58,
        anchor: 'middle',
        colour: letters,
        outline: '#1c0a06',
        outlineWidth: 8,
        letterSpacing: 8,
      }),
  );

/** The round of the peak war, on a banner. */
const round = (number: number, words: string): Picture =>
  fixed(
    `jt_artf_bisai${number}`,
    132,
    52,
    piece('M4,4H128L114,26L128,48H4Z', {
      fill: linear(['#8a4ac0', darker('#8a4ac0', 0.5)]),
      inline: COLOUR.goldLight,
      inlineWidth: 1.6,
      rim: 3,
    }) + text(58, 35, words, { size: 24, anchor: 'middle', colour: '#fff3cf', outline: '#2a0e38', outlineWidth: 4 }),
  );

/**
 * The champion's panel starts 6 inside its box and its corners are 16, so they end 22 from the
 * edge, within the 40 that widening is given.
 */
export const sheet: Picture[] = [
  outcome('jt_pic_as', '胜利', ['#f0684a', '#b3261e', '#6e1510'], '#ffe08e'),
  outcome('jt_pic_ab', '惜败', ['#8a94a0', '#4c5662', '#2a323c'], '#dfe6ec'),
  centred('jt_pic_bx1', 104, 96, place(0, 4, MOTIFS.chest(3, '#8a5a30'), { scale: 0.9 })),
  centred('jt_pic_bx2', 104, 96, place(0, 4, MOTIFS.chest(6, '#b3261e'), { scale: 0.9 })),
  round(1, '八强赛'),
  round(2, '半决赛'),
  round(3, '决赛'),
  widening(
    'jt_bg_champion',
    120,
    104,
    40,
    piece(notched(108, 92, 16, 6, 6), {
      fill: linear(['#b32a1e', '#7a1610', '#4a0c08']),
      inline: '#f2bd55',
      inlineWidth: 3,
      rim: 4,
    }),
  ),
];
