/*
 * Draws written things: books, scrolls, maps, tickets, letters, bamboo slips and cards. Each
 * function layers its pieces from back to front, and some tilt the whole with place, before shine
 * adds the light of the tier. Signs are single brush letters, except on the book, which splits its
 * sign into characters, shows the first two at most and lengthens the label when there is more
 * than one.
 */
import { COLOUR, darker, lighter } from '../../kit/colours';
import { linear, piece, place } from '../../kit/svg';
import { finishOf, shine } from '../finish';
import { bead, gold, letter, line, PAPER_FILL } from '../strokes';

/** Everything that is written on. */

const book = (tier = 3, dye = '#245a8a', sign = '兵法') =>
  shine(
    finishOf(tier),
    piece('M-32,-40H28L34,-34V40H-26L-32,34Z', { colour: dye, pattern: 'cloud', patternOpacity: 0.3 }) +
      piece('M-26,34L-32,30V34L-26,40H34V34Z', { fill: '#fff3d6', inlineWidth: 0, rim: 2.4 }) +
      `<rect x="-4" y="-32" width="25" height="${[...sign].length > 1 ? 48 : 28}" fill="#fff3d6" stroke="${COLOUR.ink}" ` +
      `stroke-width="2"/>` +
      [...sign]
        .slice(0, 2)
        .map((sign, i) => letter(8.5, -18 + i * 21, sign, 21, '#3b2417'))
        .join('') +
      line('M-24,-38V32M-30,-24H-18M-30,-4H-18M-30,16H-18', '#fff3d6', 2.4) +
      (tier < 4
        ? ''
        : gold('M22,-40H28L34,-34V-20L22,-34Z', { inlineWidth: 0.6, rim: 2 }) +
          gold('M34,22V40H16Z', { inlineWidth: 0.6, rim: 2 })),
  );

/**
 * A sign takes the place of the written lines and the small seal. The rollers start at -42 and 30
 * and are 12 wide, so they lie even about the middle and cover the paper's ends at -34 and 34.
 * Everything is tilted together.
 */
const scroll = (tier = 3, dye = '#c23a28', sign = '') =>
  shine(
    finishOf(tier),
    place(
      0,
      0,
      piece('M-34,-20H34V24H-34Z', { fill: PAPER_FILL, inlineWidth: 0, rim: 3 }) +
        (sign ? letter(0, 2, sign, 34, dye) : line('M-22,-9H16M-22,2H22M-22,13H8', '#8a6a3a', 2.8) + bead(15, 12, 7, dye, 0)) +
        [-42, 30]
          .map(
            (x) =>
              gold(`M${x},-28H${x + 12}V32H${x}Z`, { inlineWidth: 1 }) +
              piece(`M${x + 2},-36H${x + 10}V-28H${x + 2}ZM${x + 2},32H${x + 10}V40H${x + 2}Z`, {
                colour: dye,
                inlineWidth: 0,
                rim: 2.4,
              }),
          )
          .join(''),
      { rotate: -18 },
    ),
  );

/**
 * The fold lines stand at x -14 and 14, where the outline bends. The red route ends at 20,-2, a
 * corner of the cross that marks its goal. The dye colours only the patch of land, and a sign is
 * ignored.
 */
const map = (tier = 3, dye = '#2f8a76') =>
  shine(
    finishOf(tier),
    piece('M-42,-28L-14,-36L14,-28L42,-36V28L14,36L-14,28L-42,36Z', {
      fill: PAPER_FILL,
      inline: '#c2924a',
      inlineWidth: 1.4,
      rim: 3.2,
    }) +
      line('M-14,-34V26M14,-27V34', '#c9a86a', 2) +
      piece('M-36,22C-30,4 -22,0 -16,10C-10,-2 -2,2 2,14C-8,20 -24,22 -36,22Z', { colour: dye, inlineWidth: 0.8, rim: 1.8 }) +
      line('M-30,-14C-20,-20 -16,-6 -4,-10C6,-14 8,0 20,-2', '#b3261e', 3.4, 0.9) +
      line('M20,-14L32,-2M32,-14L20,-2', '#b3261e', 4.6),
  );

/** A slip of paper with a toothed edge: entry, refresh, discount. */
const ticket = (tier = 3, dye = '#c23a28', sign = '券') => {
  // Goes down the right edge in steps of 7.6, swinging between x 37 and 42: the first point is
  // 37,-18.4 and the last 42,19.6, after which the outline runs on to 26.
  const tooth = Array.from({ length: 6 }, (_, i) => `L${i % 2 ? 42 : 37},${-26 + (i + 1) * 7.6}`).join('');
  // The same teeth going up the left edge, from -37,12.4 to -42,-25.6, so that the outline runs
  // one way round and closes at its start.
  const back = Array.from({ length: 6 }, (_, i) => `L${i % 2 ? -42 : -37},${20 - (i + 1) * 7.6}`).join('');
  return shine(
    finishOf(tier),
    place(
      0,
      2,
      piece(`M-42,-26H42${tooth}V26H-42V20${back}Z`, { colour: dye, pattern: 'cloud', patternOpacity: 0.3, rim: 3.2 }) +
        piece('M-24,-18H24V18H-24Z', { fill: PAPER_FILL, inline: lighter(dye, 0.4), inlineWidth: 1, rim: 2 }) +
        letter(0, 0, sign, 32, darker(dye, 0.25)),
      { rotate: -14 },
    ),
  );
};

/**
 * Named apart from the imported letter, which it calls to write the sign. The seal at 0,10 covers
 * the tip of the flap at 0,8.
 */
const letterOf = (tier = 3, dye = '#c23a28', sign = '信') =>
  shine(
    finishOf(tier),
    piece('M-42,-28H42V28H-42Z', { fill: PAPER_FILL, inline: '#ffffff', inlineWidth: 1, rim: 3.2 }) +
      line('M-40,-26L0,8L40,-26', '#8a5a2a', 3) +
      bead(0, 10, 14, dye) +
      letter(0, 10, sign, 19),
  );

/**
 * Seven slips 11 wide at steps of 12, which leaves a gap of 1. Their tops follow the distance from
 * the middle one: -36 there, -33 at the ends. Without a sign, the remainder varies the writing's
 * lower end without chance, at 8, 13, 18, 10, 15, 20 and 12. With one, a single large letter spans
 * the slips, over the red cords.
 */
const slips = (tier = 3, dye = '#b98a4a', sign = '') =>
  shine(
    finishOf(tier),
    Array.from(
      { length: 7 },
      (_, i) =>
        piece(`M${-42 + i * 12},${-36 + Math.abs(i - 3)}h11v70h-11Z`, {
          colour: lighter(dye, i % 2 ? 0.15 : 0.3),
          inlineWidth: 0,
          rim: 2.2,
        }) + (sign ? '' : line(`M${-36.5 + i * 12},-14V${8 + ((i * 5) % 13)}`, '#4a2c14', 2.2)),
    ).join('') +
      line('M-43,-24C-20,-20 20,-20 43,-24M-43,22C-20,26 20,26 43,22', '#b3261e', 4) +
      (sign ? letter(0, 0, sign, 44, '#3b2417', lighter(dye, 0.5)) : ''),
  );

/** A card of paper in a frame of gold: privileges and top-ups. */
const card = (tier = 4, dye = '#b3261e', sign = '月') =>
  shine(
    finishOf(tier),
    place(
      0,
      0,
      gold('M-30,-44H30L36,-38V38L30,44H-30L-36,38V-38Z') +
        piece('M-26,-36H26L28,-32V32L26,36H-26L-28,32V-32Z', {
          fill: linear([lighter(dye, 0.25), dye, darker(dye, 0.45)]),
          pattern: 'cloud',
          patternOpacity: 0.3,
          inlineWidth: 1,
          rim: 2,
        }) +
        letter(0, 2, sign, 46, '#fff0c4', darker(dye, 0.7)) +
        line('M-18,-28H-10M10,-28H18M-18,28H-10M10,28H18', '#ffe6a6', 2.4),
      { rotate: 8 },
    ),
  );

/**
 * letterOf goes out under the key letter, and that is the name a look must use.
 */
export const PAPERS = { book, scroll, map, ticket, letter: letterOf, slips, card };
