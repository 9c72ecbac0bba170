/*
 * Defines a table of headdresses, each with a height, a crown and in most cases a tail. The crown
 * turns the dyes into SVG drawn in the space of the face, while the tail is drawn around its own
 * 0,0 and carries a joint and a kind of sway, so that it can be moved apart from the head. Many
 * crowns join the hairline first and then cloth, gold and pins, because later SVG paints over
 * earlier. Small helpers for pins, bands, beads and topknots are shared between them, so a change
 * to one shows on several headdresses.
 */
import { COLOUR, darker, lighter } from '../../kit/colours';
import { piece, place } from '../../kit/svg';
import { hairline, ladyHairline } from './hair';
import type { Headdress } from './headdress';
import { cord, dot, gilt, JADE, line, RED, tassel } from './strokes';

/**
 * The right end sits 8 higher than the left, and the jade bead is centred on it. For example
 * pin(-30, 40, -94) runs from -30,-94 to 40,-102.
 */
const pin = (left: number, right: number, y: number) =>
  cord(`M${left},${y}L${right},${y - 8}`, COLOUR.goldLight, 2.2) + dot(right, y - 8, 4, JADE);

/**
 * Shared by bare, knot, lotus and loose, which join it after the hair so that it lies on top. Its
 * back edge, near x -34, is where the loose ends in bandEnds are hung.
 */
const headband = (accent: string) =>
  piece('M40,-84C20,-98 -10,-96 -34,-78L-34,-87C-10,-106 20,-108 39,-94Z', { colour: accent, inlineWidth: 1 });

/** The loose ends of a knotted band. */
const bandEnds: Headdress['tail'] = {
  x: -30,
  y: -82,
  sway: 'cloth',
  // The second strip is darkened by 0.15 so that the two ends stay distinct where they overlap
  // near the knot.
  art: ({ accent }) =>
    piece('M4,-6C-14,2 -24,22 -38,42L-24,40C-14,30 -4,16 8,4Z', { colour: accent, inlineWidth: 1 }) +
    piece('M2,-4C-8,10 -12,34 -18,58L-6,52C0,34 6,16 10,2Z', { colour: darker(accent, 0.15), inlineWidth: 1 }),
};

/**
 * No hair is drawn here, only the band. The height of 108 matches the smallest y in the band's
 * path, -108; keep the two in step if the band moves. The tail object is the same one knot uses,
 * so editing it changes both.
 */
const bare: Headdress = { height: 108, tail: bandEnds, crown: ({ accent }) => headband(accent) };

/** A folded scarf with two long tails. */
const scarf: Headdress = {
  height: 152,
  tail: {
    x: -24,
    y: -88,
    sway: 'cloth',
    // Both streamers start around 0,0, the point hung at -24,-88 on the head. Keep their upper
    // ends there, or they will come loose from the scarf when turned.
    art: ({ cloth }) =>
      piece('M-2,-10C-26,4 -38,44 -48,86C-38,92 -28,88 -22,80C-20,52 -10,24 8,2Z', {
        colour: cloth,
        pattern: 'wave',
        patternOpacity: 0.45,
      }) +
      piece('M4,-4C-14,18 -16,48 -22,92C-12,96 -4,92 0,84C-2,52 6,24 16,4Z', {
        colour: cloth,
        pattern: 'wave',
        patternOpacity: 0.45,
      }),
  },
  // The gold band follows the cloth so that it covers the scarf's lower edge, and the jade comes
  // last to sit on the band.
  crown: ({ hair, cloth }) =>
    hairline(hair) +
    piece('M38,-90C34,-112 30,-136 12,-152C-8,-156 -34,-146 -42,-120C-44,-106 -40,-92 -32,-82C-10,-98 16,-100 38,-90Z', {
      colour: cloth,
      pattern: 'cloud',
      patternOpacity: 0.55,
    }) +
    line('M14,-150C8,-130 8,-114 14,-98M-10,-150C-18,-130 -18,-110 -12,-94', COLOUR.ink, 2) +
    line('M18,-146C12,-128 12,-114 18,-98', COLOUR.goldLight, 1.3) +
    gilt('M41,-82C18,-94 -12,-92 -36,-72L-35,-84C-12,-102 18,-106 39,-94Z') +
    dot(28, -94, 5.5, JADE),
};

/**
 * Beads are 10 apart, starting 6 below the top, and alternate gold and red from a gold one. With
 * from -134 and count 4 the string ends at -90 and the beads sit at -128, -118, -108 and -98.
 */
const beads = (x: number, from: number, count: number) =>
  line(`M${x},${from}L${x},${from + count * 10 + 4}`, COLOUR.ink, 1.4) +
  Array.from({ length: count }, (_, i) => dot(x, from + 6 + i * 10, 3, i % 2 ? RED : COLOUR.goldLight, 1)).join('');

/** The flat crown of a lord, strings of beads before and behind. */
const sovereign: Headdress = {
  height: 146,
  tail: { x: -42, y: -138, sway: 'cloth', art: () => [-8, -1, 6].map((x) => beads(x, -2, 3)).join('') },
  // The front strings begin at y -134, behind the flat board, whose lower edge is near -130 there.
  // The board must therefore be joined after them, so that it hides their upper ends and they seem
  // to hang from beneath it.
  crown: ({ hair, cloth, accent }) =>
    hairline(hair) +
    piece('M26,-98C26,-118 20,-132 8,-134C-10,-134 -22,-122 -24,-98C-8,-106 10,-106 26,-98Z', {
      colour: cloth,
      pattern: 'weave',
      patternOpacity: 0.5,
    }) +
    gilt('M38,-86C16,-98 -10,-96 -34,-78L-33,-88C-10,-106 16,-110 36,-97Z') +
    [52, 45, 38, 31].map((x) => beads(x, -134, 4)).join('') +
    piece('M-58,-146L58,-140L56,-130L-58,-134Z', { colour: cloth, inlineWidth: 1.6 }) +
    pin(-30, 40, -94) +
    tassel(-18, -84, accent, 40, 4),
};

/** A tall ridged crown that leans back, worn by princes and by those who would be one. */
const lofty: Headdress = {
  height: 182,
  // This headdress has no tail, so code that hangs tails has to allow for a missing one. The
  // ridges are joined before the gold band, which covers the seam where the crown meets the
  // forehead.
  crown: ({ hair, cloth, accent }) =>
    hairline(hair) +
    piece('M32,-98C36,-122 28,-150 4,-178C-6,-182 -22,-176 -26,-166C-38,-144 -40,-112 -30,-88C-8,-104 12,-106 32,-98Z', {
      colour: cloth,
      pattern: 'coin',
      patternOpacity: 0.5,
    }) +
    line(
      'M4,-176C14,-148 18,-122 16,-102M-10,-176C-6,-148 -4,-122 -6,-100M-24,-164C-24,-142 -24,-116 -22,-94',
      COLOUR.goldLight,
      2.4,
    ) +
    gilt('M39,-84C16,-97 -10,-95 -35,-76L-34,-88C-10,-106 16,-110 37,-96Z') +
    gilt('M30,-98C24,-112 28,-126 38,-132C46,-122 46,-108 40,-94Z') +
    dot(37, -111, 4, RED) +
    pin(-40, 34, -112) +
    tassel(-20, -80, accent, 42, 4),
};

const turban: Headdress = {
  height: 130,
  tail: {
    x: -34,
    y: -84,
    sway: 'cloth',
    art: ({ accent }) => piece('M8,-6C-16,0 -26,18 -38,38L-24,36L-26,52C-12,40 2,26 12,8Z', { colour: accent, inlineWidth: 1 }),
  },
  // The cloth dye is not used: wrap, knot and tail share the accent, and the folds are the accent
  // darkened by 0.45, so they keep their contrast when the dye changes. The knot at the back comes
  // last, to lie over the wrap and its folds.
  crown: ({ hair, accent }) =>
    hairline(hair) +
    piece('M40,-84C40,-108 24,-128 0,-128C-28,-128 -42,-106 -38,-76C-12,-92 16,-94 40,-84Z', {
      colour: accent,
      inlineWidth: 1.6,
    }) +
    line(
      'M36,-98C10,-104 -14,-98 -36,-84M30,-110C8,-116 -14,-110 -34,-96M16,-122C2,-124 -14,-120 -26,-110',
      darker(accent, 0.45),
      2,
    ) +
    piece('M-36,-92C-48,-104 -54,-98 -50,-88C-56,-80 -48,-74 -38,-80Z', { colour: accent, inlineWidth: 1 }),
};

/**
 * Used by knot and lotus, which both cover part of it with gold. The inner line is a fixed brown
 * and does not follow the hair colour.
 */
const topknot = (hair: string) =>
  piece('M-18,-106C-30,-122 -24,-142 -4,-144C14,-142 18,-124 8,-108Z', { colour: hair, inlineWidth: 1, inline: '#5a3a28' });

/** A topknot under a small gold cap. */
const knot: Headdress = {
  height: 144,
  tail: bandEnds,
  // The layers go from the head outwards: hairline, topknot, the gold cap over it, the pin across
  // the cap, then the band. Joining the cap before the topknot would bury it in hair.
  crown: ({ hair, accent }) =>
    hairline(hair) +
    topknot(hair) +
    gilt('M-20,-104C-16,-114 6,-118 14,-108C16,-120 12,-132 -2,-134C-16,-134 -22,-120 -20,-104Z') +
    pin(-38, 34, -116) +
    headband(accent),
};

/** A soft cloth tied around the topknot, for those who care little for rank. */
const kerchief: Headdress = {
  height: 146,
  tail: {
    x: -18,
    y: -112,
    sway: 'cloth',
    art: ({ cloth }) =>
      piece('M6,-4C-18,-6 -38,10 -50,34L-36,36L-34,50C-18,32 -4,20 10,10Z', {
        colour: cloth,
        inlineWidth: 1.2,
        pattern: 'wave',
        patternOpacity: 0.4,
      }),
  },
  // The topknot itself is not drawn; the bulge of the cloth stands for it. A change to the topknot
  // helper will not alter this shape.
  crown: ({ hair, cloth }) =>
    hairline(hair) +
    piece('M26,-102C28,-120 22,-142 0,-146C-20,-146 -34,-128 -30,-96C-12,-106 8,-108 26,-102Z', {
      colour: cloth,
      inlineWidth: 1.6,
      pattern: 'cloud',
      patternOpacity: 0.4,
    }) +
    line('M20,-116C4,-122 -12,-120 -28,-110M14,-132C2,-134 -10,-132 -22,-126', darker(cloth, 0.45), 2),
};

/** The square cap of a scholar, with a ribbon. */
const square: Headdress = {
  height: 150,
  tail: {
    x: -36,
    y: -100,
    sway: 'cloth',
    art: ({ accent }) =>
      piece('M4,-4L-6,58L6,62L14,0Z', { colour: accent, inlineWidth: 1 }) +
      piece('M-2,-4L-24,50L-12,56L8,2Z', { colour: accent, inlineWidth: 1 }),
  },
  // The lighter panel shares the corners 36,-148 and 40,-90 with the main shape, which makes the
  // cap look like a box with a side turned to the light. Move those corners in both paths
  // together. The accent band then covers the lower edges of both.
  crown: ({ hair, cloth, accent }) =>
    hairline(hair) +
    piece('M40,-90L36,-148L-40,-150L-38,-80C-12,-96 16,-99 40,-90Z', { colour: cloth, pattern: 'weave', patternOpacity: 0.5 }) +
    piece('M36,-148L14,-128L10,-97C22,-97 32,-94 40,-90Z', { colour: lighter(cloth, 0.12), inlineWidth: 1.2 }) +
    piece('M41,-82C18,-94 -10,-92 -38,-72L-37,-84C-12,-102 18,-105 40,-93Z', { colour: accent, inlineWidth: 1.2 }) +
    dot(29, -94, 5, JADE),
};

/** An official's cap with a stiff wing. */
const official: Headdress = {
  height: 142,
  // The wing is joined before the cap because its root, at x -30 to -28, lies inside the cap's
  // outline and has to be hidden by it. The cap keeps fixed dark colours; the cloth dye shows only
  // in the small dot on the gold.
  crown: ({ hair, cloth }) =>
    hairline(hair) +
    piece('M-30,-104L-74,-112C-80,-108 -80,-100 -74,-97L-28,-92Z', { colour: '#241713', inlineWidth: 1.2 }) +
    piece('M38,-88C36,-108 26,-118 12,-118C10,-138 -6,-148 -22,-142C-38,-134 -40,-104 -34,-80C-10,-96 16,-98 38,-88Z', {
      colour: '#2b1b16',
      pattern: 'weave',
      patternColour: '#d8a760',
      patternOpacity: 0.45,
    }) +
    gilt('M40,-82C18,-94 -10,-92 -36,-74L-35,-84C-12,-102 18,-104 39,-92Z') +
    gilt('M16,-100C14,-112 22,-120 28,-122C34,-114 36,-106 32,-98Z', { inlineWidth: 0.8 }) +
    dot(25, -107, 3.6, cloth),
};

/** A wide hat of split bamboo. */
const straw: Headdress = {
  height: 152,
  tail: {
    x: -10,
    y: -76,
    sway: 'cloth',
    // The same path is stroked twice, ink at 4.6 and then the accent at 2.4, which leaves an ink
    // border of 1.1 on either side. The two paths must stay identical.
    art: ({ accent }) => line('M0,0C6,22 14,42 24,54', COLOUR.ink, 4.6) + line('M0,0C6,22 14,42 24,54', accent, 2.4),
  },
  // The ribs meet at -2,-150, just under the peak, and the accent cap is joined last so that it
  // hides the place where they converge.
  crown: ({ hair, accent }) =>
    hairline(hair) +
    piece('M82,-84C50,-96 -44,-94 -82,-72C-60,-96 -26,-126 -2,-152C24,-130 58,-104 82,-84Z', {
      colour: '#d9b25e',
      pattern: 'weave',
      patternColour: '#7a5320',
      patternOpacity: 0.7,
      inline: '#fff0c0',
    }) +
    line('M-2,-150C-14,-126 -30,-104 -48,-88M-2,-150C2,-128 2,-106 0,-93M-2,-150C16,-128 34,-108 50,-92', '#8a6228', 2) +
    piece('M-12,-140L-2,-154L8,-141C4,-136 -6,-136 -12,-140Z', { colour: accent, inlineWidth: 0, rim: 2.2 }),
};

/** A cowl that leaves little of the face to the light. */
const hood: Headdress = {
  height: 132,
  tail: {
    x: -34,
    y: -60,
    sway: 'cloth',
    // Uses the same darkened cloth and pattern settings as the crown, so that the cowl and its
    // hanging part look like one piece. Change them together.
    art: ({ cloth }) =>
      piece('M14,-24C-10,-18 -18,10 -24,56C-14,74 6,78 26,70C22,44 22,16 24,-8Z', {
        colour: darker(cloth, 0.25),
        pattern: 'cloud',
        patternOpacity: 0.35,
      }),
  },
  // Has no hairline because the cowl wraps the head and comes down to about y -2 at the back. The
  // accent trim runs close along the front opening, so reshaping that edge means redrawing the
  // trim as well.
  crown: ({ cloth, accent }) =>
    piece(
      'M46,-78C48,-104 34,-128 2,-132C-34,-132 -50,-100 -46,-60C-44,-36 -34,-16 -20,-4C-6,-2 2,-4 6,-8C-4,-24 -8,-50 0,-72' +
        'C12,-86 30,-88 46,-78Z',
      { colour: darker(cloth, 0.25), pattern: 'cloud', patternOpacity: 0.35 },
    ) + line('M44,-80C28,-90 8,-88 -4,-74C-14,-50 -10,-26 2,-9', accent, 3),
};

/** The lotus crown of a master of the Way. */
const lotus: Headdress = {
  height: 154,
  tail: {
    x: -22,
    y: -104,
    sway: 'cloth',
    art: ({ accent }) => piece('M4,-2C-14,14 -20,50 -28,88L-16,92C-10,56 0,24 12,6Z', { colour: accent, inlineWidth: 1 }),
  },
  // The petals dip to -16,-126 and 12,-126, and the two deep gold lines start at exactly those
  // points, carrying the divisions down into the crown. The petals come after the topknot so that
  // hair does not cover them.
  crown: ({ hair, accent }) =>
    hairline(hair) +
    topknot(hair) +
    gilt(
      'M-28,-104C-38,-122 -36,-138 -28,-146C-22,-140 -18,-134 -16,-126C-16,-140 -10,-150 -2,-156C8,-150 12,-140 12,-126' +
        'C16,-134 20,-140 26,-146C34,-136 32,-120 22,-106C8,-112 -14,-112 -28,-104Z',
    ) +
    line('M-16,-126C-14,-118 -12,-114 -10,-110M12,-126C10,-118 8,-114 6,-110', COLOUR.goldDeep, 2) +
    dot(-2, -130, 4.4, RED) +
    pin(-36, 32, -108) +
    headband(accent),
};

/**
 * The ragged look comes from straight segments that zigzag between tips and notches. The joint at
 * 0,0 lies near the top of the outline, so the hair swings from its root.
 */
const mane = (hair: string) =>
  piece('M10,-22C-14,-30 -26,-10 -28,16L-42,30L-30,34L-40,54L-26,52L-30,74L-14,62L-10,82L0,60L10,66L10,30L20,0Z', {
    colour: hair,
    inlineWidth: 0,
  }) + line('M-12,-10C-20,16 -24,34 -28,52M0,-10C-6,18 -8,40 -8,62', lighter(hair, 0.3), 1.4);

/** Loose hair under a band, as sorcerers and wild men wear it. */
const loose: Headdress = {
  height: 122,
  tail: { x: -22, y: -58, sway: 'hair', art: ({ hair }) => mane(hair) },
  // Draws its own hair outline, with locks reaching down to y -40, in place of the shared
  // hairline. The band has to follow it, as the hair covers the same part of the forehead.
  crown: ({ hair, accent }) =>
    piece(
      'M40,-90C38,-108 26,-122 4,-120L8,-128L-8,-120L-14,-130L-20,-116L-34,-120L-34,-104L-46,-100L-38,-84L-46,-66L-34,-60L-30,-44' +
        'C-20,-48 -12,-58 -10,-72C-6,-58 -6,-48 -2,-40C2,-54 2,-70 6,-82C18,-92 30,-94 40,-90Z',
      { colour: hair, inlineWidth: 1, inline: lighter(hair, 0.29) },
    ) +
    headband(accent) +
    dot(30, -95, 4.6, RED),
};

/** Hair bound high in a long tail. */
const ponytail: Headdress = {
  height: 140,
  tail: {
    x: -20,
    y: -122,
    sway: 'hair',
    art: ({ hair }) =>
      piece(
        'M6,-6C-20,-22 -46,-4 -52,30C-56,56 -46,78 -56,104C-38,96 -28,82 -26,66C-22,74 -20,84 -22,94' +
          'C-8,74 -14,44 -16,30C-16,18 -6,12 8,8Z',
        { colour: hair, inlineWidth: 1, inline: lighter(hair, 0.29) },
      ) + line('M-6,-4C-32,-4 -44,24 -42,64M-2,2C-22,6 -30,30 -28,58', lighter(hair, 0.35), 1.4),
  },
  // The tail joint at -20,-122 falls inside the bound knot of hair drawn here, so the long tail
  // seems to grow out of it. Moving the knot or its gold clasp means moving the joint too.
  crown: ({ hair, accent }) =>
    ladyHairline(hair) +
    piece('M-10,-106C-26,-108 -32,-122 -24,-130C-14,-136 0,-128 4,-110Z', { colour: hair, inlineWidth: 1, inline: '#5a3a28' }) +
    gilt('M-32,-118C-30,-128 -22,-136 -14,-136L-8,-126C-16,-124 -22,-118 -24,-110Z', { inlineWidth: 0.8 }) +
    piece('M38,-88C20,-100 -8,-100 -30,-82L-30,-90C-8,-108 20,-108 38,-96Z', { colour: accent, inlineWidth: 1 }) +
    dot(31, -94, 4.2, RED),
};

/**
 * The keys are the constants' own names through shorthand, so renaming a constant also renames the
 * key by which callers find it.
 */
export const CAPS = {
  bare,
  scarf,
  sovereign,
  lofty,
  turban,
  knot,
  kerchief,
  square,
  official,
  straw,
  hood,
  lotus,
  loose,
  ponytail,
};

/**
 * Five petals at steps of 72 degrees. Each is an ellipse centred 7 above the middle with a half
 * height of 8, so it reaches from y -15 to 1 and the petals overlap at the centre, where the gold
 * dot hides the crossing. At scale 0.8 the flower's reach shrinks from 15 to 12, outlines aside.
 * The colour goes into the attribute as given.
 */
export const blossom = (x: number, y: number, scale: number, colour: string) =>
  place(
    x,
    y,
    [0, 72, 144, 216, 288]
      .map(
        (turn) =>
          `<ellipse rx="6" ry="8" cy="-7" transform="rotate(${turn})" fill="${colour}" stroke="${COLOUR.ink}" ` +
          'stroke-width="1.4"/>',
      )
      .join('') + dot(0, 0, 3.4, COLOUR.goldLight),
    { scale },
  );
