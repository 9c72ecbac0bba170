/*
 * Draws three tax rewards, each before the same round glow, and a sign for the free levy.
 */
import { COLOUR, fixed, lettered, linear, MOTIFS, type Picture, place, radial } from '../drawing';

const levy = (tier: number, drawing: string, scale: number) =>
  fixed(
    `tax_reward${tier}`,
    150,
    140,
    `<circle cx="75" cy="70" r="68" fill="${radial(['#ffe9a8@0@.7', '#ffc45a@.5@.25', '#ffc45a@1@0'])}"/>` +
      place(75, 74, drawing, { scale }),
  );

/**
 * Places are counted from the middle of the heap, which levy sets at (75, 74). Lower coins come
 * first, so that the upper ones lie over them.
 */
const coins = [
  [-30, 26],
  [0, 32],
  [30, 26],
  [-16, 12],
  [16, 12],
  [0, -6],
]
  .map(([x, y]) => place(x, y, MOTIFS.coin(), { scale: 0.42 }))
  .join('');

export const sheet: Picture[] = [
  levy(1, coins, 1),
  levy(2, MOTIFS.bag(3, '#9a5a24', '税'), 1.1),
  levy(3, MOTIFS.chest(5), 1.2),
  lettered('tax_free', '免费', linear(['#e0503a', '#8a1a12']), COLOUR.goldLight),
];
