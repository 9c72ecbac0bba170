/*
 * Defines hairstyles in the same form as the caps: a height, a crown drawn in the space of the
 * face, and a tail with its own joint and sway. The order of joining gives depth, since hair
 * joined before the hairline seems to lie behind the head and hair joined after it in front. Gold,
 * blossoms and hanging beads follow the hair they decorate. Three of the styles share one tail of
 * long hair, so a change to it alters them together.
 */
import { COLOUR, lighter } from '../../kit/colours';
import { piece } from '../../kit/svg';
import { blossom } from './caps';
import { ladyHairline, tresses } from './hair';
import type { Headdress } from './headdress';
import { cord, dot, gilt, JADE, line, RED } from './strokes';

/** How the ladies wear their hair. */

const bun = (path: string, hair: string) => piece(path, { colour: hair, inlineWidth: 1.2, inline: lighter(hair, 0.22) });

/**
 * Shared by cloud, phoenix and loops. Its sway is marked as hair, where the ribbons and the veil
 * are marked as cloth.
 */
const longHair: Headdress['tail'] = { x: -24, y: -44, sway: 'hair', art: ({ hair }) => tresses(hair) };

/**
 * Beads are 8 apart from 4 below the top, red first and then white by turns. A count of 4 at y
 * -110 gives a string down to -78 with beads at -106, -98, -90 and -82.
 */
const pendant = (x: number, y: number, count: number) =>
  line(`M${x},${y}L${x},${y + count * 8}`, COLOUR.ink, 1.2) +
  Array.from({ length: count }, (_, i) => dot(x, y + 4 + i * 8, 2.6, i % 2 ? '#fff' : RED, 1)).join('');

/** Hair piled like a cloud, a phoenix pin before it. */
const cloud: Headdress = {
  height: 164,
  tail: longHair,
  // The string of beads starts at 57,-110, by the tip of the gold pin at 58,-112, so it has to
  // move with the pin.
  crown: ({ hair, accent }) =>
    ladyHairline(hair) +
    bun('M-14,-104C-40,-112 -48,-142 -28,-156C-12,-166 10,-160 14,-146C26,-152 38,-142 34,-128C32,-114 18,-106 8,-104Z', hair) +
    line('M-30,-146C-20,-156 0,-152 4,-138C6,-126 -12,-122 -16,-132M14,-142C24,-144 28,-130 18,-124', '#6b4733', 1.6) +
    gilt('M20,-112C30,-124 46,-132 64,-126C58,-122 56,-118 58,-112C50,-114 46,-110 44,-104C36,-108 28,-108 20,-104Z') +
    pendant(57, -110, 4) +
    blossom(-22, -112, 1, accent) +
    blossom(-36, -96, 0.8, RED) +
    gilt('M34,-94C20,-102 8,-102 0,-98L0,-103C10,-108 24,-108 35,-99Z', { inlineWidth: 0.6 }) +
    dot(30, -93, 3, RED),
};

/** Two round buns with ribbons: a girl's. */
const buns: Headdress = {
  height: 142,
  tail: {
    x: -26,
    y: -108,
    sway: 'cloth',
    art: ({ accent }) =>
      piece('M4,-4C-14,10 -14,40 -26,66L-12,66C-4,44 4,22 12,4Z', { colour: accent, inlineWidth: 1 }) +
      piece('M0,-4C-20,2 -28,24 -44,40L-30,44C-18,32 -2,18 8,4Z', { colour: accent, inlineWidth: 1 }),
  },
  // The two buns stand on either side of the hairline in the order of joining: the front one comes
  // before it, so its foot is covered, and the rear one after it. Swapping them would reverse
  // which bun seems nearer.
  crown: ({ hair, accent }) =>
    bun('M14,-106C8,-122 14,-140 30,-140C44,-138 46,-120 36,-108C30,-104 20,-102 14,-106Z', hair) +
    ladyHairline(hair) +
    bun('M-36,-98C-50,-108 -50,-132 -32,-138C-14,-142 -2,-126 -8,-110C-14,-98 -26,-94 -36,-98Z', hair) +
    line('M-40,-122C-34,-132 -20,-130 -18,-120C-18,-110 -30,-110 -30,-118M22,-130C30,-134 38,-128 34,-120', '#6b4733', 1.6) +
    piece('M-40,-98C-28,-92 -14,-94 -4,-104L-1,-97C-12,-86 -30,-84 -42,-90Z', { colour: accent, inlineWidth: 0.8, rim: 2 }) +
    blossom(2, -110, 0.8, accent),
};

/** A phoenix crown with hanging pearls: an empress. */
const phoenix: Headdress = {
  height: 172,
  tail: longHair,
  // The gold crown covers the foot of the bun and much of the hairline, so it must follow both.
  // The bead strings come last so that they hang freely over the gold.
  crown: ({ hair, accent }) =>
    bun('M-24,-100C-44,-112 -44,-140 -22,-146C0,-152 20,-140 18,-120L14,-104Z', hair) +
    ladyHairline(hair) +
    gilt(
      'M40,-86C20,-100 -10,-100 -36,-80C-44,-96 -50,-116 -46,-134C-36,-128 -30,-122 -26,-114C-28,-134 -22,-152 -8,-166' +
        'C-4,-150 0,-138 6,-130C10,-148 22,-162 38,-168C34,-154 36,-144 40,-136C48,-132 56,-132 62,-126' +
        'C54,-124 50,-120 48,-112C46,-102 44,-94 40,-86Z',
    ) +
    line(
      'M-8,-158C-14,-138 -14,-118 -8,-102M36,-160C22,-146 14,-124 16,-104M-40,-124C-34,-110 -28,-100 -22,-92',
      COLOUR.goldDeep,
      2,
    ) +
    dot(14, -112, 5.6, RED) +
    dot(-12, -110, 4, JADE) +
    dot(34, -108, 4, accent) +
    pendant(56, -124, 5) +
    pendant(-40, -92, 6) +
    pendant(-32, -88, 5),
};

/** Smooth hair with a low knot and a long veil. */
const veil: Headdress = {
  height: 136,
  tail: {
    x: -16,
    y: -122,
    sway: 'cloth',
    // The veil is the accent lightened by 0.35, and it falls about 160 below its joint, much
    // further than the ribbons of buns.
    art: ({ accent }) =>
      piece(
        'M18,-6C-20,-22 -44,6 -48,50C-52,98 -70,130 -86,158C-60,160 -44,150 -34,138' +
          'C-24,152 -16,156 -4,152C-12,110 -8,62 18,14Z',
        { colour: lighter(accent, 0.35), pattern: 'flower', patternOpacity: 0.45 },
      ),
  },
  crown: ({ hair, accent }) =>
    ladyHairline(hair) +
    bun('M-10,-106C-28,-108 -34,-126 -20,-134C-4,-140 12,-130 10,-112Z', hair) +
    gilt('M36,-92C22,-103 2,-104 -14,-97L-14,-103C4,-112 24,-111 37,-100Z', { inlineWidth: 0.6 }) +
    pendant(33, -92, 2) +
    gilt('M-22,-118C-16,-130 4,-134 14,-122L10,-114C2,-122 -10,-120 -16,-112Z', { inlineWidth: 0.8 }) +
    dot(-4, -125, 4, accent),
};

/** Two high loops, like a dancer on an old scroll. */
const loops: Headdress = {
  height: 178,
  tail: longHair,
  crown: ({ hair, accent }) => {
    // The thick cord makes the body of the hair and a thin lighter line along the same path gives
    // it a sheen. Passing one path to both keeps them aligned.
    const loop = (path: string) => cord(path, hair, 11, 5) + line(path, lighter(hair, 0.3), 1.4);
    // One loop comes before the hairline and one after, which sets them at different depths. The
    // gold band then crosses the feet of both, near y -110, and ties them together.
    return (
      loop('M-14,-110C-44,-130 -46,-170 -24,-172C-6,-172 -4,-140 -6,-114') +
      ladyHairline(hair) +
      loop('M0,-112C-6,-146 8,-178 26,-170C42,-162 30,-130 12,-110') +
      gilt('M-20,-104C-12,-118 14,-120 22,-108L18,-100C8,-108 -6,-108 -14,-98Z') +
      dot(2, -112, 4.4, accent) +
      gilt('M34,-94C20,-102 8,-102 0,-98L0,-103C10,-108 24,-108 35,-99Z', { inlineWidth: 0.6 }) +
      pendant(31, -94, 2) +
      blossom(-30, -100, 0.8, accent)
    );
  },
};

/**
 * Kept apart from CAPS, though the entries have the same type and can be drawn by the same code.
 */
export const COIFFURES = { cloud, buns, phoenix, veil, loops };
