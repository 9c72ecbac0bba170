/*
 * Draws one wide banner for the friends window: a garden with trees, a table and cups on a pale
 * board. All of it is put together in garden, mostly placed from the banner's width and height.
 */
import { mountains } from '../../scene/mountains';
import { plum } from '../../scene/plants';
import { cloud } from '../../scene/sky';
import { fixed, lifted, linear, MOTIFS, notched, type Picture, piece, place } from '../drawing';

const GARDEN = { width: 672, height: 92 };

/** Peach trees in blossom, and three cups for those who swear to be brothers. Both ends are calm: something is written there. */
function garden(): string {
  const { width, height } = GARDEN;
  const trees = [
    [262, 5, 0.9],
    [312, 2, 0.7],
    [486, 8, 0.84],
  ]
    .map(([x, seed, scale]) => plum(x, height - 10, seed, { scale }))
    .join('');
  // Centred on x 400, like the table, which runs from 328 to 472. The middle cup stands 5 higher
  // than its neighbours.
  const cups = [-38, 0, 38].map((x, i) =>
    place(width / 2 + 64 + x, height - 33 - (i === 1 ? 5 : 0), MOTIFS.wineCup(3, '#c8862a'), { scale: 0.4 }),
  );
  const table = piece(`M${width / 2 - 8},${height - 18}H${width / 2 + 136}L${width / 2 + 126},${height - 6}H${width / 2 + 2}Z`, {
    colour: '#8a4a26',
    inlineWidth: 1,
    rim: 2.2,
  });
  // The scenery goes in from back to front: hills, clouds, trees, the table, and the cups last, so
  // that the table does not cover them.
  return lifted(
    piece(notched(width - 8, height - 8, 11, 4, 2), {
      fill: linear(['#fdf1cf', '#f6dfa8']),
      inline: '#c2924a',
      inlineWidth: 2,
      rim: 3.2,
      inside:
        `<g opacity=".55">${mountains(width / 2 + 50, height - 4, 360, 74, 6, { colours: ['#7ab0ac', '#8cc0a0'], mist: '#f6dfa8' })}</g>` +
        cloud(196, 72, { scale: 0.5, opacity: 0.8 }) +
        cloud(560, 70, { scale: 0.5, opacity: 0.8, mirrored: true }) +
        trees +
        table +
        cups.join(''),
    }),
  );
}

export const sheet: Picture[] = [fixed('hy_bg_taoyuan', GARDEN.width, GARDEN.height, garden())];
