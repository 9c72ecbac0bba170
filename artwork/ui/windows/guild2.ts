/*
 * Draws name plates for four posts and three glowing offerings. Each plate sits 2 inside its box,
 * so its outline has room. An offering lies over a disc of light whose opacity falls from .8 in
 * the middle to 0 at the rim.
 */
import { centred, COLOUR, fixed, linear, MOTIFS, notched, type Picture, piece, place, radial, text } from '../drawing';

/** What a member is in the guild. */
const post = (name: string, words: string, dyes: string[]): Picture =>
  fixed(
    name,
    108,
    38,
    piece(notched(104, 34, 8, 2, 2), { fill: linear(dyes), inline: COLOUR.goldLight, inlineWidth: 1.4, rim: 2.6 }) +
      text(54, 27, words, { size: 21, anchor: 'middle', colour: '#fff6dc', outline: '#1c0c08', outlineWidth: 3 }),
  );

/** What is brought to the ancestors, to the earth and to heaven. */
const offering = (kind: number, glow: string, drawing: string) =>
  centred(
    `jt_pic_fete${kind}`,
    124,
    124,
    `<circle r="60" fill="${radial([`${glow}@0@.8`, `${glow}@.5@.35`, `${glow}@1@0`])}"/>${drawing}`,
  );

/**
 * The first argument of offering ends up in the picture's name, so these become jt_pic_fete1 to
 * jt_pic_fete3.
 */
export const sheet: Picture[] = [
  post('juntuanzhang', '团长', ['#e0503a', '#8a1a12']),
  post('futuanzhang', '副团长', ['#9a5ad8', '#4a2080']),
  post('zhanglao', '长老', ['#3f82d0', '#1c3f78']),
  post('chengyuan', '团员', ['#8a7a66', '#4a3e32']),
  offering(1, '#ffe0a0', place(0, 2, MOTIFS.censer(3), { scale: 1.04 })),
  offering(2, '#a8f0b0', place(0, 2, MOTIFS.cauldron(4), { scale: 1.04 })),
  offering(3, '#ffb0f0', place(0, 0, MOTIFS.pearl(5), { scale: 1.04 })),
];
