/*
 * Draws money, stones and similar treasures as SVG markup, stacking shapes from back to front
 * around the origin. Most drawings follow the usual path from tier to finish to `shine`, but the
 * round coins, and the ingot at low tiers, return their markup directly and so show no tier
 * effect. Stones get their depth from shades of a single dye, lighter and darker steps of it in a
 * gradient, so one colour argument recolours the stone.
 */
import { COLOUR, darker, lighter, mix } from '../../kit/colours';
import { linear, piece, place, radial, text } from '../../kit/svg';
import { finishOf, shine } from '../finish';
import { bead, glint, gold, letter, line } from '../strokes';

/** Money, stones and souls. */

function ingot(tier = 3): string {
  // A whole ingot at full size: the hull, then the dome over its flat top at y -4, then two pale
  // strokes for the shine of the metal. It is kept as a string so that the pile below can repeat
  // it.
  const one =
    gold('M-46,-8C-42,18 -28,32 0,32C28,32 42,18 46,-8C38,-16 30,-12 24,-4H-24C-30,-12 -38,-16 -46,-8Z') +
    gold('M-26,-4C-24,-26 -12,-32 0,-32C12,-32 24,-26 26,-4C16,8 -16,8 -26,-4Z') +
    line('M-14,-20C-8,-26 0,-26 4,-26', '#fffbe6', 4) +
    line('M-34,8C-26,20 -14,25 0,25', '#fff0b8', 3, 0.8);
  // Below tier 4 a single ingot is returned as it is, without `shine`. From 4 it becomes a pile of
  // three, the two at the back scaled to 0.66 and the front one to 0.7, painted last. The hull is
  // 92 wide, so a back one measures about 60.7, and centres at -20 and 20 make the pile roughly
  // 101 wide.
  if (tier < 4) return one;
  return shine(
    finishOf(tier),
    place(-20, 14, one, { scale: 0.66 }) + place(20, 16, one, { scale: 0.66 }) + place(0, -10, one, { scale: 0.7 }),
  );
}

/**
 * Circles go from large to small because each filled one hides what lies beneath it: the body at
 * 40, a bright ring at 35, the sunken face at 29. The square hole reaches 10 from the centre, and
 * the two characters are set above and below it. With no parameters, the coin looks the same at
 * any tier.
 */
const coin = () =>
  `<circle r="40" fill="${linear(['#ffe2a0', '#d08a3a', '#7d4114'], 0, 0, 0.3, 1)}" stroke="${COLOUR.ink}" stroke-width="3.6"/>` +
  '<circle r="35" fill="none" stroke="#ffe9b8" stroke-width="3"/>' +
  `<circle r="29" fill="${linear(['#a5622a', '#c9833a'])}" stroke="#6e3610" stroke-width="1.6"/>` +
  '<rect x="-10" y="-10" width="20" height="20" fill="#2a120a" stroke="#ffe2a0" stroke-width="3"/>' +
  text(0, -14, '五', { size: 15, anchor: 'middle', colour: '#ffe9b8' }) +
  text(0, 27, '铢', { size: 15, anchor: 'middle', colour: '#ffe9b8' });

/** A coin of another mint: its sign in brush, no hole. */
const mint = (_tier = 3, dye = '#a9661c', sign = '竞') =>
  `<circle r="41" fill="${linear([lighter(dye, 0.7), dye, darker(dye, 0.4)], 0, 0, 0.3, 1)}" stroke="${COLOUR.ink}" ` +
  `stroke-width="3.6"/>` +
  `<circle r="34" fill="none" stroke="${lighter(dye, 0.8)}" stroke-width="2.4" stroke-dasharray="3 5"/>` +
  `<circle r="28" fill="${linear([darker(dye, 0.45), darker(dye, 0.1)])}" stroke="${lighter(dye, 0.6)}" stroke-width="2"/>` +
  letter(0, 1, sign, 42, '#fff0c4', darker(dye, 0.7));

/**
 * The facet lines repeat the corners of the outline by hand, so the two paths must change
 * together. They meet the outline at its upper corners and sides, but stop at y 38, 2 short of the
 * lower tip.
 */
const gem = (tier = 3, dye = '#3fc08e') =>
  shine(
    finishOf(tier),
    piece('M-22,-34L22,-34L42,-8L0,40L-42,-8Z', {
      fill: linear([lighter(dye, 0.75), dye, darker(dye, 0.45)], 0, 0, 0.3, 1),
      inline: lighter(dye, 0.9),
      rim: 3.4,
    }) + line('M-42,-8H42M-22,-34L-12,-8L0,38L12,-8L22,-34M-12,-8L0,-34L12,-8', lighter(dye, 0.9), 1.8, 0.85),
  );

/** A ring of jade on a cord, as it was worn at the belt. */
const jadeRing = (tier = 3, dye = '#3fa583', sign = '') =>
  shine(
    finishOf(tier),
    line('M0,-48V-30', COLOUR.ink, 7) +
      line('M0,-48V-30', '#c23a28', 3.6) +
      piece('M0,-36A36,36 0 1 1 0,36A36,36 0 1 1 0,-36Z', {
        fill: linear([lighter(dye, 0.8), dye, darker(dye, 0.35)], 0.1, 0, 0.6, 1),
        inline: lighter(dye, 0.9),
        rim: 3.4,
      }) +
      bead(0, 0, 12, sign ? lighter(dye, 0.8) : darker(dye, 0.75), 3) +
      (sign ? letter(0, 0, sign, 19, darker(dye, 0.6)) : '') +
      line(
        'M-24,-10C-22,-18 -16,-24 -8,-26M24,10C22,18 16,24 8,26M-24,10C-20,6 -18,14 -22,18M24,-10C20,-6 18,-14 22,-18',
        lighter(dye, 0.75),
        2.6,
      ) +
      [-5, 5].map((x) => line(`M${x},38V48`, '#c23a28', 4)).join(''),
  );

/** A wisp of fire that remembers what it was. */
const soul = (tier = 3, dye = '#2f7fc8', sign = '魂') =>
  shine(
    finishOf(tier),
    piece(
      'M2,-48C14,-32 6,-24 18,-14C22,-20 20,-26 18,-30C34,-18 42,2 36,20C30,38 14,46 0,46C-16,46 -34,36 -37,16C-39,2 -32,-8 ' +
        '-24,-16C-24,-8 -20,-4 -16,-4C-20,-22 -8,-34 2,-48Z',
      {
        fill: radial([lighter(dye, 0.85), lighter(dye, 0.3), darker(dye, 0.35)], 0.5, 0.72, 0.7),
        inline: lighter(dye, 0.85),
        inlineWidth: 1.6,
        rim: 3.2,
      },
    ) + letter(0, 18, sign, 38, '#fffbe8', darker(dye, 0.6)),
  );

/**
 * Three rocks share one dye and one way of drawing, held in a local helper that takes the outline
 * and the lines of its planes.
 */
const ore = (tier = 3, dye = '#4a5a6a') => {
  // The planes reuse corners of the outline and meet at a point inside it. In the first rock,
  // lines from (-12, -40), (32, -22) and (-6, 10) run to (2, -20), which makes the flat shape look
  // solid.
  const rock = (path: string, planes: string) =>
    piece(path, { colour: dye, inline: lighter(dye, 0.6), inlineWidth: 1.2, rim: 3.2 }) +
    line(planes, lighter(dye, 0.55), 2.2, 0.8);
  // The upper rock is painted first, so the two in front overlap its foot. Each glint belongs to
  // one rock, and they come last to lie on top.
  return shine(
    finishOf(tier),
    rock('M-12,-40L14,-42L32,-22L26,6L-6,10L-26,-12Z', 'M-12,-40L2,-20L32,-22M2,-20L-6,10') +
      rock('M-44,8L-30,-10L-10,-6L2,14L-6,38L-34,36Z', 'M-30,-10L-22,12L2,14M-22,12L-34,36') +
      rock('M4,12L24,0L42,12L40,34L16,40L0,30Z', 'M4,12L18,20L42,12M18,20L16,40') +
      glint(-4, -28, 9, '#ffe9b0') +
      glint(-24, 22, 7, '#ffe9b0') +
      glint(28, 22, 8, '#ffe9b0'),
  );
};

/**
 * Three shades of the dye make the block: 0.35 lighter on top, plain in front, 0.3 darker at the
 * side. The blade is placed on its own, after the stone, so that it lies across it at a steeper
 * tilt. The glints are outside both groups and don't turn with them; if the blade moves, they must
 * be moved by hand.
 */
const whetstone = (tier = 3, dye = '#7a8a92') =>
  shine(
    finishOf(tier),
    place(
      0,
      8,
      piece('M-42,0L-28,-14H42L30,2Z', { colour: lighter(dye, 0.35), rim: 3 }) +
        piece('M-42,0H30V24H-42Z', { colour: dye, pattern: 'weave', patternOpacity: 0.3, rim: 3 }) +
        piece('M30,2L42,-14V10L30,24Z', { colour: darker(dye, 0.3), inlineWidth: 1, rim: 3 }),
      { rotate: -8 },
    ) +
      place(
        -2,
        -14,
        piece('M-40,4C-14,-8 20,-10 40,0C28,10 -10,12 -40,4Z', {
          fill: linear(['#f7fbff', '#b8c6d2', '#66788a']),
          inline: '#ffffff',
          inlineWidth: 1,
          rim: 2.6,
        }),
        { rotate: -24 },
      ) +
      glint(26, -30, 12) +
      glint(10, -20, 6),
  );

/**
 * The wave keeps its own green, and the dye colours the pearl alone. The pearl spans y -36 to 20
 * and is painted over the wave, so it seems to rest in the dip. Its last gradient stop blends the
 * dye with a fixed violet, which keeps the shadow cool under any dye.
 */
const pearl = (tier = 4, dye = '#8fc8e8') =>
  shine(
    finishOf(tier),
    piece('M-44,12C-36,-6 -20,-2 0,8C20,-2 36,-6 44,12C38,36 20,44 0,44C-20,44 -38,36 -44,12Z', {
      colour: '#2f8a76',
      pattern: 'wave',
      patternOpacity: 0.5,
    }) +
      `<circle cy="-8" r="28" ` +
      `fill="${radial(['#ffffff', lighter(dye, 0.55), dye, mix(dye, '#3a2a6a', 0.5)], 0.38, 0.34, 0.72)}" ` +
      `stroke="${COLOUR.ink}" stroke-width="3.2"/>` +
      '<ellipse cx="-10" cy="-18" rx="7" ry="5" fill="#fff" opacity=".9"/>',
  );

/** A bead of light strung with its like: experience of every kind. */
const spark = (tier = 3, dye = '#4fae45', sign = '经') =>
  shine(
    finishOf(tier),
    piece('M0,-48L13,-18L46,-15L21,7L29,40L0,23L-29,40L-21,7L-46,-15L-13,-18Z', {
      fill: linear([lighter(dye, 0.8), dye, darker(dye, 0.4)], 0.2, 0, 0.5, 1),
      inline: lighter(dye, 0.85),
      rim: 3.4,
    }) + letter(0, 2, sign, 36, '#fffbe6', darker(dye, 0.65)),
  );

/**
 * These functions differ in how many parameters they take, from none for `coin` to three for
 * `mint`. A call with tier, dye and sign works for each, as JavaScript drops surplus arguments.
 * `mint` names a tier it does not use so that its dye and sign stay in the same places as
 * elsewhere.
 */
export const TREASURES = { ingot, coin, mint, gem, jadeRing, soul, ore, whetstone, pearl, spark };
