/*
 * Draws emblems and instruments as SVG markup, again by joining parts from back to front and
 * passing them to `shine` with the finish of the tier. Beyond choosing that finish, the tier adds
 * or swaps parts in some drawings, with thresholds at 3 and 4. Several drawings also take a sign,
 * a character painted on or near the top so that patterns and ribs don't cross it. Where a sign
 * may be left out, an empty string falls through `sign && ...` and adds nothing to the markup.
 */
import { COLOUR, darker, lighter } from '../../kit/colours';
import { linear, piece, place, radial } from '../../kit/svg';
import { finishOf, shine } from '../finish';
import { bead, cord, gold, jewel, letter, line } from '../strokes';

/** Signs of office, tools and instruments. */

const token = (tier = 3, dye = '#8d1d16', sign = '令') =>
  shine(
    finishOf(tier),
    line('M0,-48V-32', '#c23a28', 5) +
      gold('M-24,-32C-10,-44 10,-44 24,-32L28,24C16,26 10,34 0,42C-10,34 -16,26 -28,24Z') +
      piece('M-16,-24H16L19,18L0,30L-19,18Z', { colour: dye, inlineWidth: 0, rim: 2 }) +
      letter(0, -1, sign, 33, '#ffe9ad') +
      (tier < 4
        ? ''
        : [-22, 22]
            .map((x) => piece(`M${x - 3},26H${x + 3}L${x + 5},46H${x - 5}Z`, { colour: dye, inlineWidth: 0, rim: 2 }))
            .join('')),
  );

/** A wooden tablet of a lower office. */
const tablet = (tier = 2, dye = '#9a6a34', sign = '令') =>
  shine(
    finishOf(tier),
    line('M0,-48V-36', '#c23a28', 5) +
      piece('M-20,-38L0,-46L20,-38V38L14,44H-14L-20,38Z', { colour: dye, pattern: 'cloud', patternOpacity: 0.18, rim: 3.2 }) +
      bead(0, -34, 3.4, '#2a140a', 1.4) +
      letter(0, 6, sign, 36, '#fff0c4', darker(dye, 0.65)),
  );

/** One half of a tiger, cast in bronze: who holds it commands. */
const tigerTally = (tier = 5, dye = '#b8862e') =>
  shine(
    finishOf(tier),
    piece(
      'M-44,10C-46,-4 -38,-14 -26,-14C-14,-18 4,-18 16,-20C20,-30 32,-34 42,-28C48,-24 48,-14 44,-8L34,-2C32,10 30,18 ' +
        '32,30H20L16,16C6,18 -8,18 -18,16L-20,30H-34L-32,14C-36,16 -42,16 -44,10Z',
      { colour: dye, rim: 3.4, inlineWidth: 1.8 },
    ) +
      line('M-44,8C-52,0 -50,-16 -42,-20', COLOUR.ink, 8) +
      line('M-44,8C-52,0 -50,-16 -42,-20', lighter(dye, 0.3), 4) +
      line('M-24,-10L-20,4M-10,-12L-6,4M4,-14L8,2M18,-14L20,-4', darker(dye, 0.65), 3.4) +
      bead(34, -20, 2.8, '#e2322c', 1.2) +
      line('M40,-12L46,-14', COLOUR.ink, 2.4),
  );

/**
 * Both ribbons are one path, and the rosette painted next hides their lower ends, since it starts
 * at y -20 and they run on to -8. The rosette spans y -20 to 42, so its middle is 11, and the disc
 * and the sign both use that y. Move one and the other two must follow.
 */
const medal = (tier = 3, dye = '#b3261e', sign = '功') =>
  shine(
    finishOf(tier),
    piece('M-20,-48H-4L8,-8H-8ZM20,-48H4L-8,-8H8Z', { colour: dye, inlineWidth: 1, rim: 2.8 }) +
      gold(
        'M0,-20L9,-12L21,-13L23,-1L33,6L27,17L29,29L17,32L10,42L0,36L-10,42L-17,32L-29,29L-27,17L-33,6L-23,-1L-21,-13L-9,-12Z',
      ) +
      bead(0, 11, 17, linear([lighter(dye, 0.2), darker(dye, 0.35)]), 2) +
      letter(0, 11, sign, 26, '#ffe9ad'),
  );

/**
 * The tier picks the knob: below 3 a plain grip with a dark hole, from 3 upwards a carved figure
 * with creases and an eye. The same threshold brings the gold band round the top of the block.
 */
const seal = (tier = 3, dye = '#3fa583', sign = '') => {
  // Kept in a constant because it is needed twice, for the jewel colour of the eye and for
  // `shine`.
  const finish = finishOf(tier);
  // One fill serves both knob and block, so that they look cut from a single stone.
  const stone = linear([lighter(dye, 0.7), dye, darker(dye, 0.35)], 0.1, 0, 0.5, 1);
  // The knob ends at y -8, exactly where the block begins, so its outline must be changed together
  // with the block. The red of the eye stands in when the finish has no jewel colour.
  const knob =
    tier < 3
      ? piece('M-12,-8C-18,-24 -8,-36 0,-36C8,-36 18,-24 12,-8Z', {
          fill: stone,
          inline: lighter(dye, 0.8),
          inlineWidth: 1.4,
          rim: 3,
        }) + bead(0, -21, 5, darker(dye, 0.6), 2)
      : piece(
          'M-28,-8C-30,-20 -22,-26 -16,-24C-18,-34 -10,-44 2,-42C8,-48 16,-46 18,-40C28,-36 26,-26 20,-22C28,-20 30,-14 28,-8Z',
          { fill: stone, inline: lighter(dye, 0.8), inlineWidth: 1.4, rim: 3 },
        ) +
        line('M-16,-24C-8,-26 -2,-22 0,-14M8,-32C12,-30 16,-30 20,-32M-22,-12C-14,-16 -8,-14 -4,-10', darker(dye, 0.5), 2.4) +
        bead(10, -36, 2.6, finish.jewel ?? '#e2322c', 1);
  // Painted upwards from the joint: the block goes over the foot of the knob, then the gold band
  // from y -10 to -2 covers the seam at -8. The red base starts at 26 and overlaps the block,
  // which ends at 28, so no gap shows between them.
  return shine(
    finish,
    knob +
      piece('M-34,-8H34V28H-34Z', { fill: stone, inline: lighter(dye, 0.8), inlineWidth: 1.6, rim: 3.2 }) +
      (tier < 3 ? '' : gold('M-34,-10H34V-2H-34Z', { inlineWidth: 0.6, rim: 2.2 })) +
      piece('M-34,26H34V42H-34Z', { colour: '#c23a28', inlineWidth: 0, rim: 3 }) +
      (sign && letter(0, 12, sign, 30, '#fff6da', darker(dye, 0.6))),
  );
};

/**
 * The head is an ellipse seen at a slant, so the sign is squeezed to 0.62 of its height to lie
 * flat on it: 40 becomes 24.8, inside the inner ring's 29.2. The studs sag towards the middle as
 * the near edge does, with y at 8 for x 0, 5.44 for 16 and 2.88 for 32. Drumsticks appear just
 * when there is no sign, as both would claim the same space. Side rings need tier 4.
 */
const drum = (tier = 3, dye = '#b3261e', sign = '') =>
  shine(
    finishOf(tier),
    piece('M-38,-16C-46,2 -46,18 -38,34H38C46,18 46,2 38,-16Z', { colour: dye, pattern: 'cloud', patternOpacity: 0.35 }) +
      (tier < 4
        ? ''
        : [-1, 1]
            .map((side) => place(side * 41, 10, gold('M-5,-8H5L8,4A8,8 0 1 1 -8,4Z', { inlineWidth: 0.8, rim: 2.4 })))
            .join('')) +
      `<ellipse cy="-16" rx="39" ry="19" fill="${radial(['#fff6dc', '#e8cf98'])}" stroke="${COLOUR.ink}" stroke-width="3"/>` +
      `<ellipse cy="-16" rx="32" ry="14.6" fill="none" stroke="${tier < 3 ? '#b98a52' : '#c2924a'}" stroke-width="2.4"/>` +
      (sign && `<g transform="translate(0,-16) scale(1,.62)">${letter(0, 0, sign, 40, darker(dye, 0.1))}</g>`) +
      [-32, -16, 0, 16, 32]
        .map((x) => bead(x, 8 - Math.abs(x) * 0.16, tier < 3 ? 2.6 : 3.4, tier < 3 ? '#b98a52' : COLOUR.gold, 1.4))
        .join('') +
      (sign ? '' : line('M-46,-46L-12,-20M46,-46L12,-20', COLOUR.ink, 8) + line('M-46,-46L-12,-20M46,-46L12,-20', '#d9a05a', 4)),
  );

/** Three loops of cord side by side. */
const loops = (dye: string) =>
  [-12, 0, 12].map((x) => place(x, 0, cord('M0,-22C0,-30 12,-30 12,-22V22C12,30 0,30 0,22Z', dye, 4))).join('');

/**
 * The same loops are laid twice, at 45 and 135 degrees, so the two sets cross at right angles, the
 * second over the first. The jewel covers the point (0, -6) that both are placed at. The beads are
 * painted after their streamers to hide the upper edges.
 */
const knot = (tier = 3, dye = '#d8402f') =>
  shine(
    finishOf(tier),
    line('M0,-50V-30', dye, 4) +
      place(0, -6, loops(dye), { rotate: 45 }) +
      place(0, -6, loops(dye), { rotate: 135 }) +
      jewel(0, -6, 6, '#3fa583') +
      [-7, 7]
        .map(
          (x) =>
            piece(`M${x - 4},24H${x + 4}L${x + 6},48H${x - 6}Z`, { colour: dye, inlineWidth: 0, rim: 2.4 }) +
            bead(x, 24, 4, COLOUR.gold, 1.8),
        )
        .join(''),
  );

/**
 * The right edge of the cloth turns inwards to x 33 between corners at 40 and 42, which gives the
 * notch. The knob sits at y -47 and is painted last, over the pole's end at -46.
 */
const flag = (tier = 3, dye = '#b3261e', sign = '会') =>
  shine(
    finishOf(tier),
    cord('M-28,-46V46', COLOUR.gold, 4) +
      piece('M-24,-42L40,-36L33,-14L42,12L-24,20Z', { colour: dye, pattern: 'wave', patternOpacity: 0.35 }) +
      letter(6, -10, sign, 40, '#ffe9ad', darker(dye, 0.7)) +
      bead(-28, -47, 6, COLOUR.gold, 2),
  );

/**
 * Each jewel sits 4 units above a point of the crown: points at y -22, -38 and -22 give jewels at
 * -26, -42 and -26. The coordinates are written out twice, so a changed outline needs its jewels
 * moved by hand.
 */
const crown = (tier = 5, dye = '#e5322b') =>
  shine(
    finishOf(tier),
    gold('M-42,18L-46,-22L-22,-4L0,-38L22,-4L46,-22L42,18Z') +
      gold('M-42,20H42V34H-42Z', { inlineWidth: 1 }) +
      [
        [-46, -26],
        [0, -42],
        [46, -26],
      ]
        .map(([x, y]) => jewel(x, y, 5.4, dye))
        .join('') +
      piece('M0,-14L9,-2L0,10L-9,-2Z', { colour: dye, inlineWidth: 0.8, rim: 2 }),
  );

/**
 * A square plate reaching 42 each way holds a disc of radius 34, which leaves a gold margin of 8
 * at the sides. The double ticks are drawn once at the top and turned in eight steps of 45
 * degrees. The pointer's tip is 30 from the centre, so it stays on the disc at whatever angle it
 * is given.
 */
const compass = (tier = 4, dye = '#2f6a8a') =>
  shine(
    finishOf(tier),
    gold('M-42,-42H42V42H-42Z') +
      bead(0, 0, 34, linear([lighter(dye, 0.3), darker(dye, 0.35)]), 2.4) +
      Array.from(
        { length: 8 },
        (_, i) => `<g transform="rotate(${i * 45})">${line('M-4,-27H4M-4,-23H4', '#ffe6a6', 1.8)}</g>`,
      ).join('') +
      place(
        0,
        0,
        piece('M-12,6C-12,-6 12,-6 12,6C12,16 -12,16 -12,6ZM-3,-2L0,-30L3,-2Z', {
          fill: linear(['#f7fbff', '#b8c6d2', '#66788a']),
          inline: '#ffffff',
          inlineWidth: 1,
          rim: 2.6,
        }),
        { rotate: 32 },
      ),
  );

/**
 * The bow of the key bottoms out at about y -12.5 while the shaft starts at -10. The jewel of
 * radius 4 at -12 spans -16 to -8 and bridges that join, so it has to be painted after both. The
 * darker bead inside the dyed one reads as the hole.
 */
const key = (tier = 4, dye = '#c23a28') =>
  shine(
    finishOf(tier),
    place(
      0,
      0,
      gold('M-6,-10H6V44H-6ZM6,24H22V32H6ZM6,36H18V44H6Z') +
        gold('M0,-48C20,-48 26,-32 18,-20C12,-10 -12,-10 -18,-20C-26,-32 -20,-48 0,-48Z') +
        bead(0, -31, 13, dye, 2.2) +
        bead(0, -31, 5.5, darker(dye, 0.7), 2) +
        jewel(0, -12, 4, dye),
      { rotate: 34 },
    ),
  );

/**
 * The ribs begin and end at the edge of the body, and the gold caps painted after them cover those
 * ends. The fringe starts at 36, just below the lower cap. The sign follows the ribs, which would
 * otherwise strike through it.
 */
const lantern = (tier = 3, dye = '#d8402f', sign = '') =>
  shine(
    finishOf(tier),
    line('M0,-50V-38', COLOUR.gold, 3) +
      piece('M0,-34C30,-34 40,-16 40,-2C40,14 28,28 0,28C-28,28 -40,14 -40,-2C-40,-16 -30,-34 0,-34Z', {
        fill: radial(['#fff0b0', lighter(dye, 0.25), darker(dye, 0.2)], 0.5, 0.5, 0.6),
        rim: 3.2,
      }) +
      line('M-18,-32C-28,-14 -28,10 -18,26M0,-33V27M18,-32C28,-14 28,10 18,26', darker(dye, 0.3), 1.8, 0.8) +
      gold('M-16,-40H16V-32H-16Z', { inlineWidth: 0.8, rim: 2.4 }) +
      gold('M-16,26H16V34H-16Z', { inlineWidth: 0.8, rim: 2.4 }) +
      [-8, 0, 8].map((x) => line(`M${x},36V48`, dye, 3.4)).join('') +
      (sign && letter(0, -3, sign, 38, '#fffbe6', darker(dye, 0.6))),
  );

/** Polished bronze that shows more than a face. */
const mirror = (tier = 4, dye = '#3fa583') =>
  shine(
    finishOf(tier),
    gold('M-6,30H6L8,50H-8Z') +
      `<circle cy="-6" r="40" fill="${linear(['#fff4c4', '#f2bd55', '#a9661c'])}" stroke="${COLOUR.ink}" stroke-width="3.4"/>` +
      Array.from(
        { length: 8 },
        (_, i) => `<g transform="translate(0,-6) rotate(${i * 45})">${bead(0, -34, 3, i % 2 ? dye : '#d8402f', 1.4)}</g>`,
      ).join('') +
      bead(0, -6, 27, radial(['#ffffff', '#cfe6f0', '#6a9ab8'], 0.4, 0.34, 0.75), 2.6) +
      line('M-14,-14C-10,-22 -2,-26 6,-26M-16,-4C-16,-6 -16,-8 -15,-9', '#ffffff', 3.6, 0.9),
  );

/**
 * Lid and body meet at y -14, and the gold band from -16 to -8 is painted last to cover that seam.
 * The handles go before the body so that their inner ends disappear behind it, while the feet go
 * after it and stand in front. Each handle is one path mirrored by the sign of `side`.
 */
const censer = (tier = 4, dye = '#8a5a2c') =>
  shine(
    finishOf(tier),
    line('M-6,-30C-14,-38 2,-42 -6,-50M8,-28C2,-36 16,-40 8,-48', '#e8eef2', 3.4, 0.85) +
      piece('M-22,-14C-22,-28 22,-28 22,-14Z', { colour: dye, pattern: 'coin', patternOpacity: 0.5 }) +
      bead(0, -26, 4, COLOUR.gold, 2) +
      [-1, 1].map((side) => cord(`M${side * 30},-4C${side * 44},-8 ${side * 42},10 ${side * 32},10`, COLOUR.gold, 4)).join('') +
      piece('M-34,-14H34C38,8 26,24 16,26H-16C-26,24 -38,8 -34,-14Z', {
        colour: dye,
        pattern: 'cloud',
        patternOpacity: 0.4,
        rim: 3.2,
      }) +
      [-18, 0, 18]
        .map((x) =>
          piece(`M${x - 5},24H${x + 5}L${x + 3},44H${x - 3}Z`, { colour: darker(dye, 0.2), inlineWidth: 0.8, rim: 2.4 }),
        )
        .join('') +
      gold('M-36,-16H36V-8H-36Z', { inlineWidth: 0.8, rim: 2.4 }),
  );

/**
 * Keys follow the function names, and `loops` stays out because it is a helper for `knot`. The
 * argument order is tier, dye, sign throughout, so a caller can pass the same three to any entry;
 * those without a sign ignore the third.
 */
export const TOKENS = { token, tablet, tigerTally, medal, seal, drum, knot, flag, crown, compass, key, lantern, mirror, censer };
