import { COLOUR, notched, type Picture, stretching } from '../drawing';

/** Round the banners of all activities: nothing but its edge. */
const SIZE = 96;
const edge = (inset: number, colour: string, width: number, opacity = 1) =>
  `<path d="${notched(SIZE - inset * 2, SIZE - inset * 2, 12 - inset, inset, inset)}" fill="none" stroke="${colour}" stroke-width="${width}" opacity="${opacity}"/>`;
/** What the picture below has in the corners beyond the edge. */
const corners = [
  [0, 0],
  [SIZE, 0],
  [0, SIZE],
  [SIZE, SIZE],
]
  .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="11" fill="#f4e6c6"/>`)
  .join('');

export const sheet: Picture[] = [
  stretching(
    'hd_frame',
    SIZE,
    SIZE,
    28,
    corners + edge(2.5, COLOUR.ink, 5) + edge(4, COLOUR.gold, 2.2) + edge(8, COLOUR.goldLight, 1, 0.6),
  ),
];
