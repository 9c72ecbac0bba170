/*
 * Draws a puppet's trunk and skirts as strings of vector shapes. A caller takes a garment by name
 * from the lookup near the end and calls its three drawing methods with the dyes; the back view of
 * the trunk is a separate function. Within each string a later shape paints over an earlier one,
 * so the order of the additions is the layering. All outlines share the origin at the hips, with y
 * negative upwards, so trunk, collar, waistband and skirts fit only while their numbers are
 * changed together.
 */
import { COLOUR, darker, lighter } from '../../kit/colours';
import { piece, type PatternName } from '../../kit/svg';
import { area, cord, dot, gilt, JADE, line, mirror, RED, tassel, type Dyes } from './strokes';

/** Trunk and skirts, the hips at 0,0. */

const TRUNK = 'M-26,4C-30,-20 -38,-50 -34,-72C-28,-84 -14,-89 -6,-91L14,-91C26,-88 35,-82 37,-68C42,-48 34,-22 28,4Z';
/**
 * The narrower trunk, under `dress` and `amazon`. It begins and ends at y 4 and has its neck at y
 * -91, as `TRUNK` does, so the same collar and wrapped bands fit both.
 */
const SLIM =
  'M-24,4C-24,-16 -30,-26 -28,-44C-32,-60 -34,-70 -28,-80C-20,-88 -10,-90 -4,-91L12,-91C22,-88 30,-80 34,-66' +
  'C42,-54 32,-44 26,-38C22,-24 26,-12 27,4Z';

/**
 * Drawn after `belt`, which it overlaps from above to below. Its eyes sit at x 0 and 11, so the
 * middle of the face is about 5 and not 0.
 */
const lionBuckle = () =>
  gilt('M-8,-24C2,-30 14,-28 18,-20C22,-8 16,8 5,12C-6,8 -12,-8 -8,-24Z', { inlineWidth: 1, rim: 2.2 }) +
  dot(0, -12, 2.8, RED) +
  dot(11, -12, 2.8, RED) +
  line('M-4,-19L3,-16M15,-19L8,-16', COLOUR.goldDeep, 2.4) +
  area('M-3,-4L13,-4L11,3L8,-1L5,4L2,-1L-1,3Z', '#5a1712');

/**
 * The lower edge at y 6 runs past the trunk's at y 4, and its corners at -28 and 31 lie outside
 * the trunk's -26 and 28, so it hides the bottom edge.
 */
const belt = () => gilt('M-30,-20C-10,-14 18,-14 34,-20L31,6L-28,6Z', { inlineWidth: 1 });

/**
 * Goes on after the trunk, to cover the neckline, and before cords and mirrors, which lie over it.
 */
const collar = (accent: string) =>
  piece('M-30,-82C-14,-92 20,-94 34,-80C30,-70 16,-66 4,-68C-10,-66 -24,-70 -30,-82Z', {
    colour: accent,
    inlineWidth: 1.4,
    rim: 2.2,
  });

/** What armour carries on the breast. */
const CHEST = {
  // The mirrors at x -12 and 22 are centred on 5, in line with the lion buckle. They come last so
  // that they lie over the cords.
  mirrors: ({ accent }: Dyes) =>
    collar(accent) +
    cord('M-26,-64C-10,-56 20,-56 36,-66M4,-66L6,-20', COLOUR.goldLight, 2.2, 2.8) +
    mirror(-12, -44, 12) +
    mirror(22, -44, 12),
  // All four cords end within two or three units of 9,-42, where the mirror is drawn afterwards
  // and hides their loose ends.
  heart: ({ accent }: Dyes) =>
    collar(accent) +
    cord('M-32,-62L8,-42M38,-62L12,-42M-32,-24L8,-40M34,-24L12,-40', accent, 3.4, 2.8) +
    mirror(9, -42, 17) +
    dot(9, -42, 4, RED),
  // The pupils at x 1 and 19 sit one unit to the right of the eyes at 0 and 18, which turns the
  // gaze that way. They must follow the eyes or be covered.
  mask: ({ accent }: Dyes) =>
    collar(accent) +
    gilt('M-14,-62C-2,-70 20,-70 30,-60C36,-44 26,-26 9,-22C-8,-26 -18,-44 -14,-62Z') +
    dot(0, -50, 4.4, '#fff3c8') +
    dot(18, -50, 4.4, '#fff3c8') +
    dot(1, -50, 2, '#1c0f0a', 0) +
    dot(19, -50, 2, '#1c0f0a', 0) +
    line('M-9,-60L6,-54M27,-60L12,-54M9,-50L9,-42', COLOUR.goldDeep, 3) +
    area('M-5,-38L23,-38L19,-29L14,-34L9,-27L4,-34L-1,-29Z', '#5a1712'),
  sash: ({ accent }: Dyes) =>
    piece('M-34,-78L-16,-90C0,-66 20,-44 37,-36L34,-18C8,-30 -20,-54 -34,-78Z', {
      colour: accent,
      pattern: 'coin',
      patternOpacity: 0.5,
      inlineWidth: 1.4,
      rim: 2.2,
    }) + mirror(4, -56, 8),
  // Takes no dyes, so its colours are the same on every figure, and `jerkin` can call it without
  // arguments.
  fur: () =>
    piece(
      'M-34,-84L-24,-90L-14,-86L-4,-93L8,-88L18,-94L28,-86L38,-84L36,-74L42,-66L32,-66L28,-56L18,-64L8,-56' +
        'L-2,-66L-12,-58L-18,-68L-30,-62L-30,-72L-40,-72Z',
      { colour: '#8d5f38', inlineWidth: 0 },
    ) +
    line('M-26,-78L-22,-70M-8,-82L-6,-72M10,-80L10,-70M26,-78L24,-68', '#d9b07a', 1.8) +
    cord('M-28,-54L34,-28M36,-56L-28,-26', '#6e1510', 3.4, 2.8) +
    mirror(4, -41, 9),
};

export type ChestName = keyof typeof CHEST;

/**
 * The second band is painted over the first where they cross on the breast. Their lower end is
 * left for the garment's waistband to cover.
 */
const wrapped = (accent: string) =>
  piece('M-14,-92L-2,-92C6,-70 16,-48 30,-30L27,-14C6,-34 -8,-62 -14,-92Z', { colour: accent, inlineWidth: 1.2, rim: 2.2 }) +
  piece('M26,-88C22,-74 16,-62 8,-54L0,-64C8,-72 12,-82 14,-92Z', { colour: accent, inlineWidth: 1.2, rim: 2.2 });

/**
 * One garment as separate parts, which the skeleton can move on their own. A longer outline must
 * still fit the fixed room that skeleton.ts gives each part.
 */
interface Garb {
  /**
   * Not every garment heeds all three: `robe` and `dress` use only the dyes, `amazon` ignores the
   * chest, and `jerkin` ignores the cut and takes no chest but 'fur'.
   */
  torso(dyes: Dyes, cut: PatternName, chest: ChestName): string;
  /** The side away from the viewer, and the near side with whatever hangs before it. */
  skirtBack(dyes: Dyes): string;
  skirtFront(dyes: Dyes): string;
  /**
   * No method here draws sleeves; this only names the kind for the caller.
   */
  sleeve: 'plate' | 'wide' | 'bare' | 'narrow';
  legs: 'trousers' | 'bare';
  /** Skirts to the ground: the legs walk behind them. */
  long?: boolean;
}

/**
 * Without `as const` the pattern would widen to a plain string once it is spread into a piece's
 * options.
 */
const lames = { pattern: 'lame' as const, patternOpacity: 0.68 };

const armour: Garb = {
  // The belt follows the chest because cords and mask reach down to about y -20, where it begins;
  // the buckle closes the stack.
  torso: (dyes, cut, chest) =>
    piece(TRUNK, { colour: dyes.cloth, pattern: cut, patternOpacity: 0.75 }) + CHEST[chest](dyes) + belt() + lionBuckle(),
  skirtBack: ({ cloth }) =>
    piece('M-30,-2L4,-2C4,24 0,48 -4,66L-24,76L-48,62C-42,40 -34,20 -30,-2Z', { colour: darker(cloth, 0.15), ...lames }),
  // The accent panel starts at y 2 and comes second, so it hangs in front of the cloth.
  skirtFront: ({ cloth, accent }) =>
    piece('M0,-2L32,-2C36,20 44,42 48,60L26,74L4,66C2,44 0,24 0,-2Z', { colour: cloth, ...lames }) +
    piece('M-6,2L14,2L18,52L5,66L-9,54Z', { colour: accent, pattern: 'coin', patternOpacity: 0.6, patternScale: 0.7 }),
  sleeve: 'plate',
  legs: 'trousers',
};

/** Armour over a long coat whose tails swing behind. */
const coat: Garb = {
  ...armour,
  torso: (dyes, cut, chest) => armour.torso(dyes, cut, chest),
  skirtBack: ({ cloth }) =>
    piece('M-30,-2L10,-2C12,30 10,62 4,92C-16,100 -44,98 -66,84C-54,58 -38,26 -30,-2Z', {
      colour: darker(cloth, 0.2),
      pattern: 'cloud',
      patternOpacity: 0.4,
    }),
  // Three layers from the back: the coat's tail down to about y 90, the short armour skirt over
  // it, then the accent panel.
  skirtFront: ({ cloth, accent }) =>
    piece('M2,-2L32,-2C38,26 50,58 58,86C46,94 30,94 20,88C12,60 4,28 2,-2Z', {
      colour: cloth,
      pattern: 'cloud',
      patternOpacity: 0.5,
    }) +
    piece('M-30,-2L6,-2C8,18 6,34 2,48L-16,56L-38,46C-36,28 -32,12 -30,-2Z', { colour: cloth, ...lames }) +
    piece('M-6,2L14,2L17,50L5,62L-9,52Z', { colour: accent, pattern: 'coin', patternOpacity: 0.6, patternScale: 0.7 }),
};

const robe: Garb = {
  // The waist panel begins at y -20 and so covers the tip of the wrapped band, which ends at y
  // -14. The small pale dot on the jade makes it a ring.
  torso: ({ cloth, accent }) =>
    piece(TRUNK, { colour: cloth, pattern: 'cloud', patternOpacity: 0.5 }) +
    wrapped(accent) +
    piece('M-27,-20L32,-20L29,4L-26,4Z', { colour: accent, pattern: 'coin', patternOpacity: 0.6, patternScale: 0.7 }) +
    dot(6, -8, 7, JADE) +
    dot(6, -8, 2.4, '#fff6df', 1),
  skirtBack: ({ cloth }) =>
    piece('M-26,-4L16,-4C20,30 22,70 20,100C0,106 -34,104 -56,92C-48,60 -34,24 -26,-4Z', {
      colour: darker(cloth, 0.22),
      pattern: 'cloud',
      patternOpacity: 0.4,
    }),
  // At the waist this spans x -14 to 30 and the back skirt -26 to 16. The shared stretch keeps a
  // gap from opening when the two swing apart.
  skirtFront: ({ cloth, accent }) =>
    piece('M-14,-4L30,-4C36,30 44,66 50,94C30,106 4,106 -12,100C-14,64 -16,30 -14,-4Z', {
      colour: cloth,
      pattern: 'cloud',
      patternOpacity: 0.5,
    }) +
    piece('M-2,-4L14,-4C16,30 18,60 18,88L6,98L-4,88C-4,60 -4,30 -2,-4Z', {
      colour: accent,
      pattern: 'coin',
      patternOpacity: 0.6,
      patternScale: 0.7,
    }),
  sleeve: 'wide',
  legs: 'trousers',
  long: true,
};

const dress: Garb = {
  // The trunk is lightened by 0.12 and the front skirt by 0.06, while the back skirt is darkened
  // by 0.15, so one cloth colour gives three depths.
  torso: ({ cloth, accent }) =>
    piece(SLIM, { colour: lighter(cloth, 0.12), pattern: 'flower', patternOpacity: 0.5 }) +
    wrapped(accent) +
    piece('M-26,-32C-8,-26 16,-26 30,-32L29,-8C12,-2 -10,-2 -26,-8Z', {
      colour: accent,
      pattern: 'coin',
      patternOpacity: 0.55,
      patternScale: 0.7,
    }) +
    cord('M-26,-20C-8,-14 14,-14 29,-20', COLOUR.goldLight, 2, 2.4) +
    dot(8, -15, 4.6, JADE),
  skirtBack: ({ cloth }) =>
    piece('M-24,-6L14,-6C20,30 26,70 26,102C0,110 -44,108 -70,92C-54,64 -32,30 -24,-6Z', {
      colour: darker(cloth, 0.15),
      pattern: 'flower',
      patternOpacity: 0.4,
    }),
  // Two ribbons hang from y -8, the paler one on top; the gold dot comes last and covers the place
  // where both begin.
  skirtFront: ({ cloth, accent }) =>
    piece('M-12,-6L27,-6C34,28 46,66 56,92C34,106 4,108 -14,102C-14,64 -16,30 -12,-6Z', {
      colour: lighter(cloth, 0.06),
      pattern: 'flower',
      patternOpacity: 0.5,
    }) +
    piece('M4,-8L14,-8C22,24 20,50 30,80L18,88L12,78C8,50 2,22 4,-8Z', { colour: accent, inlineWidth: 1.2, rim: 2.2 }) +
    piece('M0,-8L9,-8C8,20 0,40 2,66L-8,72L-12,62C-10,40 -4,18 0,-8Z', {
      colour: lighter(accent, 0.3),
      inlineWidth: 1.2,
      rim: 2.2,
    }) +
    dot(7, -8, 5, COLOUR.gold),
  sleeve: 'wide',
  legs: 'trousers',
  long: true,
};

/** A lady's armour, cut close, over a short pleated skirt. */
const amazon: Garb = {
  // The breastplate is part of the drawing, so a chosen chest has no effect.
  torso: (dyes, cut) =>
    piece(SLIM, { colour: dyes.cloth, pattern: cut, patternOpacity: 0.75 }) +
    collar(dyes.accent) +
    gilt('M-20,-58C-6,-66 24,-66 38,-56C34,-42 16,-38 6,-46C-4,-38 -16,-42 -20,-58Z') +
    dot(6, -56, 4, RED) +
    piece('M-27,-28C-8,-22 16,-22 29,-28L29,-8C12,-2 -10,-2 -26,-8Z', { colour: dyes.accent, inlineWidth: 1.4, rim: 2.2 }) +
    mirror(8, -16, 8),
  skirtBack: ({ cloth }) =>
    piece('M-26,-4L10,-4C12,16 10,34 6,50C-14,58 -40,54 -56,42C-46,26 -34,12 -26,-4Z', { colour: darker(cloth, 0.12), ...lames }),
  // The accent strip reaches y 76, well below the hem at about 60, and swings free of it.
  skirtFront: ({ cloth, accent }) =>
    piece('M-8,-4L28,-4C34,16 44,34 50,46C36,58 10,60 -8,52C-10,34 -10,14 -8,-4Z', { colour: cloth, ...lames }) +
    piece('M2,-6L13,-6C16,20 14,44 22,70L10,76L2,66C0,44 0,20 2,-6Z', { colour: accent, inlineWidth: 1.2, rim: 2.2 }),
  sleeve: 'narrow',
  legs: 'trousers',
};

/** A jerkin with bare arms, for river men and wild men. */
const jerkin: Garb = {
  // The whole trunk is painted as skin first, and two cloth panels leave a strip of it open in
  // front. Their outer edges repeat curves of `TRUNK`, so a change there must be made here too.
  torso: ({ cloth, accent, skin }, _cut, chest) =>
    piece(TRUNK, { colour: skin, inline: lighter(skin, 0.5), inlineWidth: 1 }) +
    line('M6,-64C14,-58 26,-58 32,-64M8,-40C14,-37 22,-37 28,-40', darker(skin, 0.35), 1.8) +
    piece('M-34,-72C-28,-84 -14,-89 -6,-91C-2,-66 0,-36 8,4L-26,4C-30,-20 -38,-50 -34,-72Z', {
      colour: cloth,
      pattern: 'shan',
      patternOpacity: 0.6,
    }) +
    piece('M37,-68C35,-80 30,-86 24,-88C26,-60 24,-30 20,4L28,4C34,-22 42,-48 37,-68Z', {
      colour: cloth,
      pattern: 'shan',
      patternOpacity: 0.6,
    }) +
    (chest === 'fur' ? CHEST.fur() : '') +
    piece('M-30,-22C-10,-14 18,-14 34,-22L31,4L-28,4Z', {
      colour: accent,
      inlineWidth: 1.4,
      pattern: 'wave',
      patternOpacity: 0.5,
    }) +
    dot(8, -8, 5.6, COLOUR.gold),
  // The hem zigzags between y 36 and 48 to look ragged.
  skirtBack: ({ cloth }) =>
    piece('M-28,-2L6,-2C6,16 4,32 0,44L-14,38L-24,48L-40,36C-36,22 -32,10 -28,-2Z', {
      colour: darker(cloth, 0.15),
      pattern: 'wave',
      patternOpacity: 0.4,
    }),
  skirtFront: ({ cloth, accent }) =>
    piece('M-8,-2L30,-2C34,14 40,28 44,38L30,48L18,40L4,48L-8,38Z', { colour: cloth, pattern: 'wave', patternOpacity: 0.5 }) +
    piece('M2,-4L12,-4C16,14 12,34 20,56L8,60L2,48C-2,32 0,14 2,-4Z', { colour: accent, inlineWidth: 1, rim: 2.2 }) +
    tassel(16, 0, COLOUR.gold, 26, -6),
  sleeve: 'bare',
  legs: 'trousers',
};

/**
 * `satisfies` checks each entry but keeps the exact keys; a `Record<string, Garb>` annotation
 * would turn `GarbName` into any string.
 */
export const GARB = { armour, coat, robe, dress, amazon, jerkin } satisfies Record<string, Garb>;

export type GarbName = keyof typeof GARB;

export const garb = (name: GarbName): Garb => GARB[name];

/** The trunk seen from behind. */
export const spine = ({ cloth, accent }: Dyes) =>
  piece(TRUNK, { colour: darker(cloth, 0.1), pattern: 'scale', patternOpacity: 0.55 }) +
  collar(accent) +
  line('M2,-64L4,-22', COLOUR.goldLight, 2.4) +
  piece('M-29,-20C-10,-14 18,-14 33,-20L30,4L-27,4Z', { colour: accent, pattern: 'coin', patternOpacity: 0.5, inlineWidth: 1.4 });
