/*
 * Draws two portrait cards, a die and a ticked plate as vector pictures. A card takes its size
 * from one shared frame, which goes both to the portrait and to the gold border laid over it. The
 * die and the plate are drawn around the origin, half of their size to each side.
 */
import { OUTFIT } from '../../puppet/outfits';
import { portrait, type Frame } from '../../puppet/portrait';
import type { Look } from '../../puppet/look';
import { centred, COLOUR, fixed, linear, notched, type Picture, piece, place, rounded } from '../drawing';

/**
 * The gold border in person is 8 smaller each way and starts at 4, so 152 by 196 leaves a margin
 * of 4 on each side.
 */
const CARD: Frame = { width: 160, height: 204, corner: 12, inset: 5 };

const lord: Look = {
  ...OUTFIT.general,
  kingdom: 'wu',
  sex: 'm',
  face: 'young',
  hat: 'crested',
  weapon: 'spear',
  accent: '#f2efe6',
};
const lady: Look = { ...OUTFIT.amazon, kingdom: 'shu', sex: 'f', accent: '#f2a83a' };

/** A person to be, in a frame of lacquer. */
const person = (name: string, look: Look, sign: string): Picture =>
  fixed(
    name,
    CARD.width,
    CARD.height,
    portrait(look, sign, CARD) +
      piece(notched(CARD.width - 8, CARD.height - 8, 12, 4, 4), { fill: 'none', inline: COLOUR.gold, inlineWidth: 3, rim: 4 }),
  );

/**
 * The red pip is picked by its index, 2, which is the centre; reordering the points would colour
 * another one.
 */
const pips = [
  [-11, -11],
  [11, -11],
  [0, 0],
  [-11, 11],
  [11, 11],
]
  .map(([x, y], i) => `<circle cx="${x}" cy="${y}" r="5" fill="${i === 2 ? COLOUR.cinnabar : COLOUR.ink}"/>`)
  .join('');

export const sheet: Picture[] = [
  person('name_man', lord, '男'),
  person('name_girl', lady, '女'),
  centred(
    'name_dice',
    74,
    74,
    place(
      0,
      0,
      piece(rounded(50, 50, 10, -25, -25), {
        fill: linear(['#fff8e4', '#ead6a8']),
        inline: '#c2924a',
        inlineWidth: 1.4,
        rim: 3.4,
      }) + pips,
      { rotate: -12, scale: 1.14 },
    ),
  ),
  centred(
    'name_chosen',
    56,
    56,
    piece(notched(46, 46, 8, -23, -23), { colour: COLOUR.cinnabar, inline: COLOUR.gold, inlineWidth: 1.6, rim: 3 }) +
      '<path d="M-12,0L-3,10L13,-11" fill="none" stroke="#fff1cf" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>',
  ),
];
