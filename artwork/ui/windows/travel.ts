/*
 * Draws the pieces for travelling: a letter and a table that can be stretched, a wax seal for each
 * rarity and a small ticket. The seals find their dyes by their place in a list, so the words and
 * QUALITIES have to run in the same order.
 */
import {
  centred,
  COLOUR,
  darker,
  lifted,
  linear,
  MOTIFS,
  notched,
  type Picture,
  piece,
  place,
  QUALITIES,
  QUALITY,
  stretching,
  text,
} from '../drawing';

/**
 * The place of a word gives both its dyes and its number: the third, at index 2, becomes
 * yl_pic_pinzhi3 in the colours of QUALITIES[2]. A word without a quality at its place would make
 * seal throw.
 */
const RARITIES = ['普通', '精良', '稀有', '史诗', '传说', '不朽'];

/** Wax has run out under the seal. */
const WAX =
  'M0,-32C9,-36 15,-27 23,-23C33,-18 30,-9 33,0C36,9 28,14 24,22C20,31 10,29 1,33C-8,37 -14,28 -22,24C-32,20 -30,10 -33,1C-36,-9 -28,-14 -24,-22C-19,-31 -9,-28 0,-32Z';

const seal = (words: string, i: number): Picture => {
  const { base, light, deep } = QUALITY[QUALITIES[i]];
  // The first seal has greys of its own instead of its quality's dyes, here and in the wax below.
  // Disc, rim and outline are darkened from this one colour and so follow it.
  const colour = i ? base : '#8f877a';
  return centred(
    `yl_pic_pinzhi${i + 1}`,
    72,
    72,
    lifted(
      piece(WAX, { fill: linear([i ? light : '#cfcabd', `${colour}@.4`, i ? deep : '#5a544c']), inlineWidth: 0, rim: 2.6 }),
    ) +
      `<circle r="24" fill="${darker(colour, 0.12)}" stroke="${darker(colour, 0.5)}" stroke-width="1.6"/>` +
      text(0, 7, words, { size: 20, anchor: 'middle', colour: '#fff6da', outline: darker(colour, 0.6), outlineWidth: 3.4 }),
  );
};

/**
 * The corners of both red frames lie at most 16.5 from the picture's edges, within the border of
 * 24, so they keep their shape when the middle is stretched.
 */
const letter = stretching(
  'yl_letter',
  72,
  96,
  24,
  lifted(
    piece(notched(64, 88, 8, 4, 2), { fill: linear(['#fffaf0', '#f0dcb0']), inlineWidth: 0, rim: 3 }) +
      `<path d="M11,9H61V83H11Z" fill="none" stroke="#c2503a" stroke-width="1.6" opacity=".6"/>` +
      `<path d="M14.5,12.5H57.5V79.5H14.5Z" fill="none" stroke="#c2503a" stroke-width=".8" opacity=".5"/>`,
  ),
);

/** Boards of dark wood; stretched, their grain runs along. */
const table = stretching(
  'yl_table',
  64,
  120,
  16,
  piece(notched(62, 118, 8, 1, 1), {
    fill: linear(['#6a3f22', '#4c2a16@.5', '#5a341c']),
    inline: '#a8703a',
    inlineWidth: 1.4,
    rim: 2.4,
    inside:
      `<path d="M0,40H64M0,80H64" stroke="${COLOUR.ink}" stroke-width="2" opacity=".5"/>` +
      '<path d="M0,24H64M0,52H64M0,64H64M0,96H64" stroke="#2a160a" stroke-width="1" opacity=".3"/>',
  }),
);

export const sheet: Picture[] = [
  letter,
  table,
  ...RARITIES.map(seal),
  centred('sys_icon_hbyl', 44, 44, place(0, 0, MOTIFS.ticket(2, '#2f8a4e', '游'), { scale: 0.42 })),
];
