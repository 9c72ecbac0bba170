import { stamp } from '../common/badges';
import { COLOUR, fixed, lifted, linear, MOTIFS, type Picture, piece, place, widening } from '../drawing';

/** Ingots of a pile, by its place in the row of prices: where they lie and how large they are. */
const PILES: readonly (readonly [x: number, y: number, scale?: number])[][] = [
  [[52, 48, 0.62]],
  [
    [34, 50],
    [70, 50],
  ],
  [
    [30, 54],
    [74, 54],
    [52, 34],
  ],
  [
    [26, 56],
    [78, 56],
    [52, 56],
    [38, 38],
    [66, 38],
  ],
  [
    [22, 58],
    [82, 58],
    [52, 58],
    [36, 40],
    [68, 40],
    [52, 22],
  ],
];

const ingots = (pile: (typeof PILES)[number]) =>
  pile.map(([x, y, scale = 0.42]) => place(x, y, MOTIFS.ingot(), { scale })).join('');

/** The dearest ones come in chests. */
const pile = (i: number): Picture =>
  fixed(
    `cz_pile${i + 1}`,
    104,
    80,
    i < PILES.length
      ? ingots(PILES[i])
      : place(52, 36, MOTIFS.chest(i, i === 5 ? '#7a3ab0' : '#b32a1e'), { scale: 0.72 }) +
          place(20, 64, MOTIFS.ingot(), { scale: 0.32 }) +
          place(84, 64, MOTIFS.ingot(), { scale: 0.32 }),
  );

/** Hangs at the corner of what is sold: purple, orange, red. */
const tag = (number: number, colours: string[]) =>
  widening(
    `sys_bg_biaoqian${number}`,
    60,
    40,
    22,
    lifted(piece('M2,2H44L56,17L44,32H2Z', { fill: linear(colours), inline: COLOUR.goldLight, inlineWidth: 1.4, rim: 2.8 })),
  );

/** What the recharge hall and other offers show. */
export const sheet: Picture[] = [
  ...Array.from({ length: 7 }, (_, i) => pile(i)),
  tag(1, ['#c88af0', '#8a3ac8', '#4b1a80']),
  tag(2, ['#ffc06a', '#e0801e', '#8a3f06']),
  tag(3, ['#ff8a6a', '#d8301f', '#7a0c10']),
  stamp('cz_stamp_given', '已送', '#5a4a44'),
  stamp('stamp_bought', '已购买'),
];
