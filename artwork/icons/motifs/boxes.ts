/*
 * Draws containers: a chest, a sack, a present, a red envelope and a brocade pouch. Each function
 * layers pieces from back to front into one string and gives it to shine with the finish of its
 * tier. In the chest and the pouch the tier also changes the parts; in the others it only selects
 * the light that shine adds. Signs are lettered near the end, over the surface that carries them.
 */
import { darker, lighter } from '../../kit/colours';
import { linear, piece, place } from '../../kit/svg';
import { finishOf, shine } from '../finish';
import { bead, cord, GOLD_FILL, gold, jewel, letter, line } from '../strokes';

/** What holds other things, and whets the appetite for them. */

function chest(tier = 3, dye = '#8a2a1c', sign = ''): string {
  // Materials come from the clamped finish, while the branches below test the tier as given. Both
  // agree outside 1 to 6, because the tests are thresholds: 9 passes the same ones as 6.
  const finish = finishOf(tier);
  const iron = (path: string, inlineWidth = 0.6) =>
    piece(path, { fill: finish.fitting, inline: finish.fittingLine, inlineWidth, rim: 2.4 });
  // Box and lid meet at y -6. The lid is a little lighter than the box so that the two can be told
  // apart.
  const body =
    piece('M-42,-6H42V34H-42Z', { colour: dye, pattern: tier < 3 ? 'weave' : 'cloud', patternOpacity: 0.3, rim: 3.2 }) +
    piece('M-42,-6C-42,-34 -30,-38 0,-38C30,-38 42,-34 42,-6Z', {
      colour: lighter(dye, 0.1),
      pattern: tier < 3 ? 'weave' : 'cloud',
      patternOpacity: 0.3,
      rim: 3.2,
    });
  // Each band is 6 wide, so starts of -27 and 21 give -27 to -21 and 21 to 27, even about the
  // middle.
  const bands = tier < 4 ? '' : [-27, 21].map((x) => iron(`M${x},-36H${x + 6}V34H${x}Z`, 0)).join('');
  const corners = iron('M-42,22H-30V34H-42ZM30,22H42V34H30Z') + (tier < 2 ? '' : iron('M-42,-24H-32V-12H-42ZM32,-24H42V-12H32Z'));
  // The strap, from y -10 to 0, hides the seam between box and lid. On it sits a plate with a dark
  // keyhole, or from tier 5 a gold plate with a jewel, which those tiers are sure to have.
  const lock =
    iron('M-42,-10H42V0H-42Z', 0.8) +
    (tier < 5
      ? iron('M-10,-16H10V10L0,18L-10,10Z', 1) + bead(0, -2, 3.4, '#3a120a', 0)
      : gold('M-17,-18C-8,-24 8,-24 17,-18C22,-4 14,12 0,20C-14,12 -22,-4 -17,-18Z', { inlineWidth: 1 }) +
        jewel(0, -3, 6.4, finish.jewel));
  // Joined before the body, so the lid, whose top is at y -38, covers the foot of the middle spike
  // at -35. For x 0 the points are -7, 0 and 7.
  const spikes =
    tier < 6
      ? ''
      : [-28, 0, 28].map((x) => gold(`M${x - 7},-35L${x},-49L${x + 7},-35Z`, { inlineWidth: 0.8, rim: 2.4 })).join('');
  // An empty sign makes the && yield an empty string, which adds nothing to the drawing.
  return shine(finish, spikes + body + bands + corners + lock + (sign && letter(0, 20, sign, 24, '#ffe9ad', darker(dye, 0.7))));
}

/**
 * The gold band, from y -25 to -16, covers the line at -22 where neck and sack meet. The letter
 * shares its centre with the gold disc; move both together.
 */
const bag = (tier = 3, dye = '#9a5a24', sign = '宝') =>
  shine(
    finishOf(tier),
    piece('M-16,-22C-44,-6 -46,40 -20,42H20C46,40 44,-6 16,-22Z', { colour: dye, pattern: 'coin', patternOpacity: 0.35 }) +
      piece('M-20,-42C-10,-36 10,-36 20,-42L14,-22H-14Z', { colour: lighter(dye, 0.15) }) +
      gold('M-18,-25H18V-16H-18Z', { inlineWidth: 0.8, rim: 2.4 }) +
      bead(0, 12, 17, GOLD_FILL, 2.6) +
      letter(0, 12, sign, 25, '#5a1f0a'),
  );

/**
 * The lid reaches down to y -4 and the box starts at -8, so no gap shows between them. The bow
 * comes last, over the ribbon.
 */
const gift = (tier = 3, dye = '#c23a28') =>
  shine(
    finishOf(tier),
    piece('M-36,-8H36V38H-36Z', { colour: dye, pattern: 'coin', patternOpacity: 0.4 }) +
      piece('M-42,-22H42V-4H-42Z', { colour: lighter(dye, 0.12) }) +
      gold('M-8,-22H8V38H-8Z', { inlineWidth: 0.8, rim: 2.4 }) +
      gold('M0,-22C-10,-46 -36,-44 -30,-28C-26,-20 -10,-20 0,-22C10,-20 26,-20 30,-28C36,-44 10,-46 0,-22Z', {
        inlineWidth: 1,
        rim: 2.6,
      }),
  );

/** A red envelope, fat with money. */
const envelope = (tier = 3, dye = '#d8322a', sign = '福') =>
  shine(
    finishOf(tier),
    place(
      0,
      0,
      piece('M-30,-42H30V42H-30Z', { colour: dye, pattern: 'cloud', patternOpacity: 0.3 }) +
        piece('M-30,-42H30V-16C12,-4 -12,-4 -30,-16Z', { colour: lighter(dye, 0.12), rim: 2.8 }) +
        bead(0, -8, 13, GOLD_FILL, 2.4) +
        letter(0, -8, sign, 19, '#8a1a10') +
        line('M-18,18H18M-12,28H12', '#ffd98a', 2.6),
      { rotate: 10 },
    ),
  );

/**
 * Its open top at y -20 is 34 wide and is hidden by the gold tie, which is 38 wide and runs from
 * -24 to -14.
 */
const PURSE = 'M-17,-20C-30,-14 -42,4 -40,22C-38,38 -24,46 0,46C24,46 38,38 40,22C42,4 30,-14 17,-20Z';

/** A brocade pouch with a sealed plan inside; the stratagem's sign is woven into its front. */
function silkBag(tier = 4, dye = '#7a3ab0', sign = '计'): string {
  const finish = finishOf(tier);
  // Drawn for the right side only; the left one is the same string flipped by a scale of -1.
  const ribbon =
    cord('M4,-18C18,-16 28,-8 32,4', '#ffd27a', 2.8) +
    piece('M29,4H35L38,24H27Z', { colour: tier < 5 ? '#d8402f' : '#3fa583', inlineWidth: 0, rim: 2.2 });
  // The order is ruffle, pouch, ribbons, tie, jewel, paper label, letter. The tie must follow the
  // first three, since it hides their joins at the neck.
  return shine(
    finish,
    piece('M-25,-44L-12,-38L0,-46L12,-38L25,-44L18,-18H-18Z', {
      colour: lighter(dye, 0.18),
      pattern: 'flower',
      patternOpacity: 0.4,
      rim: 3,
    }) +
      piece(PURSE, {
        colour: dye,
        pattern: tier < 5 ? 'flower' : 'cloud',
        patternOpacity: 0.42,
        patternScale: 0.9,
        inlineWidth: 2.2,
        rim: 3.2,
      }) +
      [-1, 1].map((side) => place(0, 0, ribbon, { scale: side, scaleY: 1 })).join('') +
      gold('M-19,-24H19V-14H-19Z', { inlineWidth: 0.8, rim: 2.4 }) +
      (finish.jewel ? jewel(0, -19, 4.6, finish.jewel) : '') +
      piece('M0,-6L22,16L0,38L-22,16Z', { fill: linear(['#fffaf0', '#f0dcae']), inline: dye, inlineWidth: 1.8, rim: 2.6 }) +
      letter(0, 16, sign, 30, darker(dye, 0.35)),
  );
}

/**
 * These keys become motif names through MOTIFS, so renaming one changes what a look may ask for.
 */
export const BOXES = { chest, bag, gift, envelope, silkBag };
