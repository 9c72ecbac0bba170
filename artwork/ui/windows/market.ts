/*
 * Draws a stretchable wall and a shelf board for each of three halls, and writes the bazaar's
 * backdrop as two files that meet at one height. One row of dyes colours both pieces of a hall.
 */
import { bazaar, BAZAAR, bazaarLane } from '../../scene/bazaar';
import { linear, mix, notched, type Picture, piece, stretching } from '../drawing';
import { cut, SHRUNK } from '../scenery';
import { shelfBoard } from './shop';

/** Potions, weapons, plans: each hall has its dye, from light to deep. */
export const HALL_DYES = [
  ['#7cc88a', '#2f7a4e', '#123a26'],
  ['#c8d4de', '#5c6c7c', '#1c242e'],
  ['#d0a0ee', '#7a3ab0', '#351650'],
] as const;

/** What the goods stand before. */
const wall = (hall: number): Picture => {
  // Halls count from 0 here and from 1 in the picture's name, so hall 0 gives js_wall1.
  const [light, base, deep] = HALL_DYES[hall];
  return stretching(
    `js_wall${hall + 1}`,
    64,
    176,
    22,
    piece(notched(60, 172, 12, 2, 2), {
      fill: linear([deep, mix(deep, base, 0.5), deep]),
      inline: light,
      inlineWidth: 2,
      rim: 3.4,
    }) + `<path d="${notched(44, 156, 9, 10, 10)}" fill="none" stroke="${light}" stroke-width="1.1" stroke-opacity=".5"/>`,
  );
};

export const sheet: Picture[] = HALL_DYES.flatMap(([light, base, deep], hall) => [
  wall(hall),
  shelfBoard(`js_board${hall + 1}`, [light, base, deep], '#fff1cc'),
]);

/**
 * The first file covers 0 to 1280 and the second the BAZAAR.height - 1280 that remain, so both
 * must use this one number or a gap or overlap appears.
 */
const MIDDLE = 1280;
export const singles: Picture[] = [
  cut('market/js_bg_diban.jpg', bazaar(), 0, MIDDLE, SHRUNK),
  cut('market/js_bg_diban_xia.jpg', bazaarLane(), MIDDLE, BAZAAR.height - MIDDLE),
];
