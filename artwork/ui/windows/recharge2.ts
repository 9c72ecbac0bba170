import { fixed, MOTIFS, type Picture, place } from '../drawing';

/** Small chests and gifts that stand for a privilege. */
const CHESTS = [
  MOTIFS.gift(3, '#c23a28'),
  MOTIFS.chest(5, '#2f62a8'),
  MOTIFS.bag(4, '#2f8a4e'),
  MOTIFS.bag(5, '#7a3ab0'),
  MOTIFS.chest(5, '#2f8a76'),
  MOTIFS.chest(6, '#b32a1e'),
];

export const sheet: Picture[] = CHESTS.map((drawing, i) =>
  fixed(`cz_icon_zzbx${i + 1}`, 84, 84, place(42, 43, drawing, { scale: 0.8 })),
);
