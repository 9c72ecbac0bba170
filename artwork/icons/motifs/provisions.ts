/*
 * Draws food, drink, medicine and a bell. Each function returns one string of layered pieces,
 * wrapped by shine with the finish of its tier; apart from the pill, the tier changes nothing but
 * that light. The dye feeds most main surfaces through lighter and darker, so one colour shades
 * the whole. Parameters follow the order tier, dye, sign, which callers rely on by position, and a
 * motif may leave out the last ones.
 */
import { COLOUR, darker, lighter } from '../../kit/colours';
import { linear, piece, place, radial } from '../../kit/svg';
import { finishOf, shine } from '../finish';
import { bead, cord, gold, letter, line } from '../strokes';

/** What is eaten, drunk and swallowed. */

const gourd = (tier = 3, dye = '#d8762a', sign = '') =>
  shine(
    finishOf(tier),
    piece(
      'M-4,-34C-4,-42 6,-48 10,-46L8,-34C18,-28 20,-14 12,-6C32,2 36,26 22,38C10,46 -10,46 -22,38C-36,26 -32,2 ' +
        '-12,-6C-20,-14 -18,-30 -4,-34Z',
      { colour: dye },
    ) +
      piece('M-15,-10C-6,-3 6,-3 15,-10L18,-2C8,6 -8,6 -18,-2Z', { colour: '#b3261e', inlineWidth: 1, rim: 2 }) +
      (sign ? letter(0, 23, sign, 28, '#fff3d0', darker(dye, 0.6)) : line('M-20,12C-20,24 -14,30 -8,32', '#ffe6b8', 4, 0.8)) +
      line('M14,-2C24,4 28,14 24,20', '#b3261e', 4),
  );

/**
 * Takes neither dye nor sign, so a look that sets them changes nothing here. The leaf comes last
 * and covers the top of the groove.
 */
const peach = (tier = 3) =>
  shine(
    finishOf(tier),
    piece('M0,-30C20,-44 44,-26 40,2C36,28 12,40 0,44C-12,40 -36,28 -40,2C-44,-26 -20,-44 0,-30Z', {
      fill: radial(['#fff0d0', '#ff9a8a', '#e0486a'], 0.4, 0.75, 0.8),
      inline: '#ffe0d0',
      inlineWidth: 1.6,
      rim: 3.2,
    }) +
      line('M0,-30C8,-10 8,14 0,36', '#c23a5a', 2.4) +
      piece('M2,-30C14,-48 34,-48 44,-38C34,-26 16,-22 2,-30Z', { colour: '#3f9a4e', rim: 2.6, inlineWidth: 1 }),
  );

/**
 * The cloth cover reaches down to y -27 and so overlaps the jar's mouth at -30. The letter stands
 * at the middle of the diamond, which runs from -16 to 32.
 */
const wineJar = (tier = 3, dye = '#3a5f6e', sign = '酒') =>
  shine(
    finishOf(tier),
    piece('M-14,-30H14L16,-20C36,-10 38,22 22,42H-22C-38,22 -36,-10 -16,-20Z', { colour: dye }) +
      piece('M-18,-44H18L16,-27H-16Z', { colour: '#b3261e', inlineWidth: 1 }) +
      piece('M0,-16L23,8L0,32L-23,8Z', { colour: '#c23a28', inlineWidth: 1, rim: 2.4 }) +
      letter(0, 8, sign, 25, '#ffe9ad'),
  );

/** Three-legged and green with age, full to the brim. */
const wineCup = (tier = 3, dye = '#3f8f7a') =>
  shine(
    finishOf(tier),
    [-14, 4, 18]
      .map((x, i) =>
        piece(`M${x - 5},18H${x + 5}L${x + (i - 1) * 8 + 3},46H${x + (i - 1) * 8 - 3}Z`, {
          colour: darker(dye, 0.25),
          inlineWidth: 0.8,
          rim: 2.4,
        }),
      )
      .join('') +
      cord('M26,-10C44,-12 42,14 24,12', dye, 4.4) +
      piece('M-48,-28C-30,-20 -26,-22 -20,-22H26L40,-32L32,-8C30,14 18,24 2,24C-16,24 -26,10 -28,-8C-36,-14 -44,-20 -48,-28Z', {
        colour: dye,
        pattern: 'cloud',
        patternOpacity: 0.4,
        rim: 3.2,
      }) +
      '<path d="M-32,-20C-16,-14 16,-14 34,-22C20,-27 -14,-27 -32,-20Z" fill="#e2802c" stroke="#3a1408" stroke-width="2"/>' +
      [-4, 14]
        .map(
          (x) => line(`M${x},-24V-38`, COLOUR.ink, 6) + line(`M${x},-24V-38`, lighter(dye, 0.4), 2.6) + bead(x, -40, 4, dye, 2),
        )
        .join(''),
  );

/**
 * Tiers 1 and 2 are a smaller ball of radius 32 with a letter of 34; from tier 3 these are 37 and
 * 40, with a thin ring inside the edge, and from tier 4 bright veins are added. The highlight is
 * joined last so that it shines over the letter as well.
 */
const pill = (tier = 3, dye = '#c23a28', sign = '丹') =>
  shine(
    finishOf(tier),
    `<circle r="${tier < 3 ? 32 : 37}" ` +
      `fill="${radial([lighter(dye, 0.85), lighter(dye, 0.2), dye, darker(dye, 0.5)], 0.36, 0.3, 0.8)}" ` +
      `stroke="${COLOUR.ink}" stroke-width="3.4"/>` +
      (tier < 3 ? '' : `<circle r="31" fill="none" stroke="${lighter(dye, 0.75)}" stroke-width="1.8" opacity=".8"/>`) +
      (tier < 4
        ? ''
        : line('M-28,14C-16,26 12,30 26,16M-30,4C-28,10 -26,12 -20,16M18,-26C26,-20 30,-10 29,0', '#ffe6a6', 3, 0.9)) +
      letter(0, 2, sign, tier < 3 ? 34 : 40, '#fff3d0', darker(dye, 0.6)) +
      '<ellipse cx="-14" cy="-21" rx="9" ry="5" fill="#fff" opacity=".75" transform="rotate(-28 -14 -21)"/>',
  );

/**
 * The stopper and the red line hide the open neck at y -24. The pale disc keeps the letter
 * readable on a body of any dye, and shares its centre at 0,18.
 */
const vial = (tier = 3, dye = '#7fb0c8', sign = '药') =>
  shine(
    finishOf(tier),
    piece('M-10,-24H10C12,-10 32,-2 32,20C32,38 18,46 0,46C-18,46 -32,38 -32,20C-32,-2 -12,-10 -10,-24Z', {
      fill: linear(['#ffffff', lighter(dye, 0.6), dye], 0.1, 0, 0.6, 1),
      inline: '#ffffff',
    }) +
      piece('M-12,-44H12L10,-26H-10Z', { colour: '#c23a28', inlineWidth: 1 }) +
      line('M-14,-22H14', '#c23a28', 5) +
      bead(0, 18, 16, '#fff6dc', 2) +
      letter(0, 18, sign, 24, '#b3261e'),
  );

const herb = (tier = 3, dye = '#3f9a4e') => {
  // The leaf grows upwards from 0,0, so rotate swings it about its root. Its curves scale with
  // length, and the vein stops 12 short of the tip: a length of 50 puts the tip at -50 and the
  // vein's end at -38.
  const leaf = (rotate: number, length: number) =>
    place(
      0,
      0,
      piece(`M0,0C-13,${-length * 0.4} -9,${-length * 0.8} 0,${-length}C9,${-length * 0.8} 13,${-length * 0.4} 0,0Z`, {
        colour: dye,
        inlineWidth: 1,
        rim: 2.6,
      }) + line(`M0,-6V${-length + 12}`, lighter(dye, 0.6), 1.6),
      { rotate },
    );
  // The outer leaves come first and the upright one last, so the middle lies on top. The root then
  // covers the point at 0,6 where they meet, and the berries go over the leaves.
  return shine(
    finishOf(tier),
    place(0, 6, leaf(-70, 40) + leaf(70, 40) + leaf(-36, 48) + leaf(36, 48) + leaf(0, 50)) +
      piece(
        'M-8,2C-18,12 -20,26 -10,30C-16,38 -14,46 -8,48C-6,42 -2,38 0,34C4,40 8,44 12,48C16,42 14,36 10,30C20,24 18,10 8,2Z',
        { colour: '#d9b07a', rim: 2.8 },
      ) +
      [
        [-10, -34],
        [0, -46],
        [11, -32],
      ]
        .map(([x, y]) => bead(x, y, 4.6, '#e2322c', 1.8))
        .join(''),
  );
};

/**
 * The two lower buns come first and the larger upper one last, so that it rests in front of them.
 * The dye is only the middle shade between white and a darker tone.
 */
const bun = (tier = 2, dye = '#f3e6cc') =>
  shine(
    finishOf(tier),
    [
      [-18, 14, 0.72],
      [20, 16, 0.68],
      [0, -8, 0.8],
    ]
      .map(([x, y, scale]) =>
        place(
          x,
          y,
          piece('M0,-30C26,-26 40,-8 38,12C34,28 -34,28 -38,12C-40,-8 -26,-26 0,-30Z', {
            fill: linear(['#ffffff', dye, darker(dye, 0.22)]),
            inline: '#ffffff',
            rim: 3.6,
          }) +
            line('M0,-26C-6,-16 -14,-12 -20,-10M0,-26C2,-14 0,-8 -4,-4M0,-26C8,-16 14,-14 20,-10', '#b99a6a', 2.4) +
            bead(0, -25, 4, '#d8402f', 0),
          { scale },
        ),
      )
      .join(''),
  );

/**
 * The second parameter is unused and only keeps sign in third place. The rim has twelve lobes of
 * 30 degrees, each a curve between points at radius 38 pulled out by a control point at 50. The
 * first runs from 38.0,0.0 by 48.3,12.9 to 32.9,19.0. A curve does not reach its control point, so
 * the lobes swell to about 43.
 */
const mooncake = (tier = 3, _dye = '', sign = '月') =>
  shine(
    finishOf(tier),
    `<path d="${Array.from({ length: 12 }, (_, i) => {
      const at = (turn: number, radius: number) =>
        `${(Math.cos((turn * Math.PI) / 6) * radius).toFixed(1)},${(Math.sin((turn * Math.PI) / 6) * radius).toFixed(1)}`;
      return `${i ? '' : `M${at(0, 38)}`}Q${at(i + 0.5, 50)} ${at(i + 1, 38)}`;
    }).join('')}Z" fill="${linear(['#f7c878', '#c9782c', '#7d3a12'])}" stroke="${COLOUR.ink}" stroke-width="3.4"/>` +
      bead(0, 0, 30, linear(['#e8a850', '#b8641e']), 2) +
      letter(0, 0, sign, 38, '#ffe9ad', '#5a2408'),
  );

/**
 * The brown string, 6 wide at y -24, covers the join of sack and mouth.
 */
const grain = (tier = 1, dye = '#c9a468', sign = '粮') =>
  shine(
    finishOf(tier),
    piece('M-18,-24C-48,-4 -48,42 -22,44H22C48,42 48,-4 18,-24Z', { colour: dye, pattern: 'weave', patternOpacity: 0.4 }) +
      piece('M-22,-44C-8,-36 8,-36 22,-44L16,-24H-16Z', { colour: lighter(dye, 0.15) }) +
      line('M-17,-24H17', '#7a4a24', 6) +
      letter(0, 12, sign, 36, '#5a2c10'),
  );

/**
 * The hanging loop comes first, so the bell's top covers its ends. The dye colours only the lines
 * and studs, since the body is gold.
 */
const bell = (tier = 3, dye = '#b8862e') =>
  shine(
    finishOf(tier),
    cord('M-8,-36C-8,-48 8,-48 8,-36', COLOUR.gold, 4) +
      gold('M-14,-36H14L30,28C20,40 8,30 0,30C-8,30 -20,40 -30,28Z') +
      line('M-18,-18H18M-23,4H23', darker(dye, 0.4), 2.6) +
      [-12, 0, 12].map((x) => bead(x, -7, 3.4, darker(dye, 0.1), 1.4)).join(''),
  );

/**
 * Spread into MOTIFS, where these keys must not clash with those of the other tables.
 */
export const PROVISIONS = { gourd, peach, wineJar, wineCup, pill, vial, herb, bun, mooncake, grain, bell };
