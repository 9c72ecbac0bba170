/*
 * Builds war helmets and crowns as strings of SVG, in face space with the neck near y 0 and y
 * falling towards the top. Later strings paint over earlier ones, so the order of the terms in a
 * crown is its stacking: neck guard or hair first, then the dome, the brow band and the ornaments.
 * A tail uses coordinates of its own around 0,0, which stands for its x and y on the head; as it
 * lies beneath the crown, the crown can hide its root. The shapes shared between helmets fit
 * because the domes they are used with end on nearly the same lower edge. Nothing keeps state, so
 * one object can serve many heads.
 */
import { COLOUR, darker, lighter, mix } from '../../kit/colours';
import { piece, place } from '../../kit/svg';
import { hairline, ladyHairline } from './hair';
import type { Headdress } from './headdress';
import { dot, gilt, JADE, line, RED, steel, tassel } from './strokes';

/**
 * Covers the lower edge of a dome, which runs from about 38,-92 in front to -36,-84 behind, so it
 * has to be added after the dome.
 */
const browBand = () => gilt('M44,-82C18,-96 -14,-94 -40,-72L-38,-88C-14,-106 20,-108 42,-96Z');

/**
 * Goes in before the dome, whose lower edge then overlaps the top of the guard.
 */
const neckGuard = (colour: string) =>
  piece('M-30,-80C-40,-70 -50,-40 -58,-6C-44,2 -30,0 -20,-8C-20,-30 -16,-52 -12,-74Z', {
    colour,
    pattern: 'lame',
    patternOpacity: 0.7,
  });

/**
 * Hides the corner behind the brow where dome, brow band and neck guard meet, so it is the last
 * term in the crowns that use it.
 */
const earDisc = () =>
  gilt('M-22,-84C-10,-84 -6,-72 -12,-62C-14,-50 -24,-48 -28,-56C-38,-60 -36,-80 -22,-84Z') +
  line('M-22,-76C-14,-74 -16,-64 -22,-64C-28,-64 -26,-72 -21,-70', COLOUR.goldDeep, 2);

/**
 * Strokes one path four times: ink, colour, pale bars, and a dark quill of 1.6. The ink is 3.5
 * wider than the colour, so a width of 8 gives 11.5 and leaves a rim of 1.75 on either side. The
 * bars are dashes of 2.5 with gaps of 9; they go through a raw path because `line` has round caps
 * and no dashes.
 */
const feather = (path: string, colour: string, width = 7.5) =>
  line(path, COLOUR.ink, width + 3.5) +
  line(path, colour, width) +
  `<path d="${path}" fill="none" stroke="#ffe6a6" stroke-width="${width}" stroke-dasharray="2.5 9"/>` +
  line(path, '#2a1208', 1.6);

/** A crest of horsehair, a pointed brow and a guard of lames. */
const crested: Headdress = {
  height: 168,
  tail: {
    x: 4,
    y: -148,
    sway: 'feather',
    // The root stays close to 0,0, since that point hangs at 4,-148 on the top of the dome.
    art: ({ accent }) =>
      piece(
        'M0,2C-10,-28 -44,-30 -70,-2C-78,8 -82,22 -80,36C-70,26 -62,22 -54,20C-58,28 -58,34 -56,40' + 'C-46,26 -30,20 -2,8Z',
        { colour: accent, inlineWidth: 0 },
      ) + line('M-6,-4C-28,-18 -52,-8 -70,18M-4,2C-24,-4 -44,6 -54,24', lighter(accent, 0.55), 1.4),
  },
  // The gold dot at 4,-150 sits over the point where the crest hangs, so moving the tail means
  // moving the dot as well.
  crown: ({ cloth }) =>
    neckGuard(cloth) +
    piece('M38,-92C34,-124 18,-142 4,-148C-16,-142 -36,-118 -36,-84C-12,-96 14,-100 38,-92Z', {
      colour: cloth,
      pattern: 'scale',
      patternOpacity: 0.65,
    }) +
    browBand() +
    gilt('M22,-98L38,-112L34,-128C44,-120 52,-104 44,-88Z') +
    dot(31, -99, 5, RED) +
    dot(4, -150, 6, COLOUR.gold) +
    earDisc(),
};

/** Plain iron with a spike, for men who fight in the front rank. */
const iron: Headdress = {
  height: 176,
  tail: { x: 2, y: -166, sway: 'cloth', art: ({ accent }) => tassel(0, 0, accent, 42, 24) },
  // The four studs follow the bend of the band: y drops by 0.22 for each unit away from x 12, so x
  // 18 gives -94.68 and x -18 gives -89.4. The spike comes after the dome and covers the knot of
  // the tassel that hangs at 2,-166.
  crown: ({ cloth, accent }) =>
    neckGuard(darker(cloth, 0.2)) +
    steel('M40,-90C38,-120 22,-138 2,-142C-20,-138 -38,-116 -38,-82C-12,-96 16,-98 40,-90Z') +
    line('M2,-140C-4,-124 -6,-108 -4,-98M2,-140C14,-126 20,-110 22,-98', '#66788a', 2) +
    piece('M46,-82C20,-96 -14,-94 -42,-70L-39,-84C-14,-102 20,-104 44,-93Z', { colour: accent, inlineWidth: 1.2 }) +
    [36, 18, 0, -18].map((x) => dot(x, -96 + Math.abs(x - 12) * 0.22, 2.4, COLOUR.gold, 1)).join('') +
    gilt('M-4,-140L2,-172L8,-140Z') +
    earDisc(),
};

/** Buffalo horns in gold caps. */
const horned: Headdress = {
  height: 172,
  // The two horns differ in depth: the far one is painted before the dome, which overlaps its
  // root, and the near one after it, with the gold cap closing the joint. Moving either term puts
  // that horn on the wrong side of the head.
  crown: ({ cloth, accent }) =>
    piece('M-26,-108C-50,-116 -66,-136 -62,-168C-50,-150 -36,-142 -14,-132Z', { colour: '#e9dcc0', inlineWidth: 0 }) +
    line('M-54,-150L-46,-156M-48,-138L-38,-146M-38,-128L-28,-137', '#8a7350', 2) +
    neckGuard(cloth) +
    piece('M38,-90C36,-118 20,-134 0,-136C-20,-132 -38,-112 -37,-82C-12,-96 16,-98 38,-90Z', {
      colour: cloth,
      pattern: 'shan',
      patternOpacity: 0.6,
    }) +
    browBand() +
    piece('M20,-112C40,-116 56,-134 54,-166C42,-148 28,-140 8,-134Z', { colour: '#f6ecd4', inlineWidth: 0 }) +
    line('M47,-148L39,-154M42,-136L32,-144M32,-126L22,-135', '#8a7350', 2) +
    gilt('M22,-112C12,-112 4,-122 6,-136L16,-138C16,-128 22,-122 30,-120Z', { inlineWidth: 0.6 }) +
    dot(30, -94, 5, accent) +
    earDisc(),
};

/** The head of a tiger, its jaw over the brow. */
const tiger: Headdress = {
  height: 150,
  tail: {
    x: -30,
    y: -84,
    sway: 'cloth',
    // Takes no dyes, as the crown does, so the pelt keeps its colours whatever the wearer is
    // dressed in.
    art: () =>
      piece('M8,-10C-12,-8 -20,16 -26,44C-30,62 -24,78 -14,84C-8,70 -4,40 10,10Z', { colour: '#d98a2b', inlineWidth: 0 }) +
      line('M-14,14L-2,20M-20,32L-6,36M-24,50L-12,54M-24,66L-14,68', '#2a1208', 4),
  },
  // One ear is painted before the head and the other after it, which sets them on the far and near
  // side. The teeth at the end are open paths: the fill closes each triangle by itself, but the
  // ink leaves out the edge along the jaw, from 36,-85 back to 42,-94.
  crown: () =>
    piece('M-22,-124C-34,-142 -28,-152 -14,-150C-6,-146 -4,-136 -6,-128Z', { colour: '#d98a2b', inlineWidth: 0 }) +
    piece(
      'M48,-86L42,-94L36,-84L28,-94L20,-86C0,-96 -18,-90 -38,-68C-46,-100 -34,-132 -4,-138C22,-142 42,-130 52,-110' +
        'C56,-102 54,-92 48,-86Z',
      { colour: '#e8a23c', inlineWidth: 1, inline: '#ffe9ad' },
    ) +
    piece('M2,-134C-2,-152 8,-158 18,-150C24,-144 22,-136 18,-130Z', { colour: '#d98a2b', inlineWidth: 0 }) +
    line('M-30,-106L-18,-100M-26,-120L-14,-112M-34,-92L-24,-88M-10,-130L-6,-120M10,-96L14,-104', '#2a1208', 4) +
    piece('M26,-122C34,-126 42,-120 42,-113C36,-108 28,-112 26,-122Z', { colour: '#fff3c8', inlineWidth: 0, rim: 2 }) +
    dot(36, -116, 3, '#1c0f0a', 0) +
    line('M22,-130C30,-136 40,-132 46,-122', '#2a1208', 3.4) +
    dot(50, -106, 4, '#3a1a14', 1.2) +
    `<path d="M42,-94L39,-82L36,-85M28,-94L24,-82L20,-86" fill="#fffaf0" stroke="${COLOUR.ink}" stroke-width="1.6"/>`,
};

/** Phoenix wings on both sides of a pointed dome. */
const winged: Headdress = {
  height: 178,
  // The wing takes the place of the ear disc and is painted over the brow band. Its highest tip
  // lies at y -178, which is where the height of 178 comes from; the accent dot covers the root.
  crown: ({ cloth, accent }) =>
    neckGuard(cloth) +
    piece('M38,-92C34,-120 20,-136 4,-142C-16,-138 -36,-116 -36,-84C-12,-96 14,-100 38,-92Z', {
      colour: cloth,
      pattern: 'lame',
      patternOpacity: 0.6,
    }) +
    browBand() +
    dot(28, -96, 5.4, JADE) +
    gilt(
      'M-4,-92C-22,-100 -44,-120 -52,-176C-42,-166 -36,-160 -32,-156C-34,-164 -34,-170 -32,-178C-22,-162 -16,-154 -12,-146' +
        'C-12,-154 -10,-160 -8,-164C2,-142 6,-116 -4,-92Z',
    ) +
    line(
      'M-8,-98C-24,-112 -36,-136 -42,-156M-6,-104C-18,-122 -22,-142 -25,-158M-3,-110C-8,-126 -8,-140 -8,-148',
      COLOUR.goldDeep,
      2,
    ) +
    dot(-6, -94, 5.4, accent),
};

/** A dark cap with two pheasant feathers upright, the crown of guards officers. */
const pheasant: Headdress = {
  height: 196,
  tail: {
    x: -4,
    y: -128,
    sway: 'feather',
    // Both feathers start within a few units of the joint at -4,-128, low enough for the gold
    // clasp of the crown to cover their ends.
    art: ({ accent }) => feather('M0,4C-18,-22 -30,-52 -26,-84', accent, 8) + feather('M10,2C8,-26 6,-54 18,-84', accent, 8),
  },
  // The cap has a fixed dark colour, and the cloth dye shows in the band alone. The strap is
  // stroked twice on one path, ink 4 and accent 2, which leaves an ink rim of 1 on either side; it
  // comes last to lie over the hair.
  crown: ({ hair, accent, cloth }) =>
    hairline(hair) +
    piece('M38,-88C38,-112 30,-128 8,-132C-18,-134 -38,-116 -36,-80C-10,-96 16,-98 38,-88Z', {
      colour: '#2b1b16',
      pattern: 'weave',
      patternColour: '#d8a760',
      patternOpacity: 0.5,
    }) +
    piece('M40,-82C18,-94 -10,-92 -36,-74L-35,-86C-12,-103 18,-106 39,-93Z', { colour: cloth, inlineWidth: 1.4 }) +
    gilt('M-16,-124C-8,-136 14,-138 22,-126L18,-112C8,-118 -4,-118 -14,-112Z') +
    dot(4, -123, 4.4, accent) +
    line('M-6,-74L10,-24', COLOUR.ink, 4) +
    line('M-6,-74L10,-24', accent, 2),
};

/** A small crown with the long feathers of a champion. */
const champion: Headdress = {
  height: 146,
  tail: {
    x: 2,
    y: -126,
    sway: 'feather',
    // The second path is painted over the first. Both roots end up near 2,-126, behind the knot of
    // hair that the crown draws there.
    art: ({ accent }) =>
      ['M4,-4C2,-88 -56,-132 -114,-112C-134,-104 -148,-90 -156,-74', 'M-6,-2C-32,-96 -98,-96 -144,-50C-158,-34 -164,-14 -162,6']
        .map((path) => feather(path, mix(accent, '#7a3a12', 0.35)))
        .join(''),
  },
  // The knot comes before the gold, so that the points of the crown stand in front of it. The gold
  // peaks at y -146, which gives the height of 146; the feathers climb to about -238 and are not
  // counted in it.
  crown: ({ hair, accent }) =>
    hairline(hair) +
    piece('M-2,-108C-14,-124 -10,-138 4,-140C18,-138 22,-122 14,-108Z', { colour: hair, inlineWidth: 1, inline: '#5a3a28' }) +
    gilt(
      'M42,-84C20,-98 -8,-98 -34,-78L-34,-92C-28,-100 -24,-112 -26,-124C-14,-118 -8,-114 -4,-106C-4,-122 2,-136 12,-146' +
        'C18,-134 22,-122 20,-108C28,-112 34,-120 46,-122C40,-110 42,-100 42,-84Z',
    ) +
    dot(12, -116, 5.5, RED) +
    dot(-14, -104, 3.4, accent) +
    dot(32, -104, 3.4, accent) +
    line('M-28,-84C-6,-100 20,-100 40,-88', COLOUR.goldDeep, 1.5) +
    tassel(-24, -78, accent, 44, 8),
};

/** The helmet of a lady general: one long feather, velvet balls, a winged brow. */
const butterfly: Headdress = {
  height: 144,
  tail: { x: -8, y: -124, sway: 'feather', art: ({ accent }) => feather('M-2,-2C-32,-72 -84,-74 -116,-30', accent, 6.5) },
  // The balls sit on the three upper points of the gold brow, so they have to move with that path.
  // The middle one, index 1, is red and the outer two take the accent; the white glint has rim 0,
  // which makes `dot` leave out the stroke.
  crown: ({ hair, cloth, accent }) =>
    ladyHairline(hair) +
    piece('M38,-90C32,-118 16,-134 0,-136C-20,-132 -34,-114 -34,-84C-12,-98 14,-100 38,-90Z', {
      colour: cloth,
      pattern: 'scale',
      patternOpacity: 0.65,
    }) +
    gilt(
      'M42,-84C20,-98 -10,-96 -36,-76C-46,-92 -44,-110 -30,-118C-28,-106 -20,-100 -10,-102C-8,-116 0,-126 12,-128' +
        'C14,-116 20,-106 28,-106C32,-114 40,-120 50,-118C50,-106 44,-98 42,-84Z',
    ) +
    [
      [-30, -124],
      [12, -134],
      [50, -122],
    ]
      .map(([x, y], i) => dot(x, y, 6.5, i === 1 ? RED : accent) + dot(x - 2, y - 2, 1.8, '#fff', 0))
      .join('') +
    tassel(-26, -76, accent, 46, 6),
};

/** Fur from the steppe around a felt point. */
const fur: Headdress = {
  height: 164,
  tail: { x: -2, y: -156, sway: 'cloth', art: () => tassel(0, 0, RED, 24, 30) },
  // The fur at the neck lies under the hair, and the band of fur over both hair and felt. The red
  // ball hides the knot of the tassel at -2,-156, and its top, -158 less the radius of 6, gives
  // the height of 164.
  crown: ({ hair, cloth }) =>
    piece('M-30,-84C-42,-60 -46,-36 -42,-14C-30,-16 -20,-26 -16,-40L-10,-74Z', { colour: '#7c5230', inlineWidth: 0 }) +
    hairline(hair) +
    piece('M32,-96C28,-126 14,-148 -2,-156C-20,-146 -34,-122 -34,-88Z', { colour: cloth, pattern: 'shan', patternOpacity: 0.6 }) +
    piece(
      'M48,-84L40,-78L32,-86L24,-80L14,-90L4,-84L-6,-90L-16,-82L-24,-86L-32,-74L-46,-76L-42,-92L-34,-106' +
        'C-12,-116 20,-118 40,-106L50,-96Z',
      { colour: '#8d5f38', inlineWidth: 0 },
    ) +
    line('M-34,-90L-30,-82M-18,-100L-16,-92M0,-104L0,-96M18,-104L20,-96M34,-100L38,-92', '#d9b07a', 1.8) +
    dot(-2, -158, 6, RED),
};

/** Feathers and shells of the southern tribes. */
const tribal: Headdress = {
  height: 176,
  tail: {
    x: -20,
    y: -100,
    sway: 'feather',
    // One upright feather with its foot at 0,0 is turned to four angles, 26 degrees apart, so the
    // fan opens around the joint. Even indexes take the lightened cloth and odd ones the accent.
    // The feather at -14 is the highest: 78 × cos 14° is about 76, which with the joint at -100
    // gives the height of 176.
    art: ({ accent, cloth }) =>
      [-92, -66, -40, -14]
        .map((angle, i) =>
          place(
            0,
            0,
            piece('M-4,0C-14,-28 -12,-54 0,-78C12,-54 14,-28 4,0Z', {
              colour: i % 2 ? accent : lighter(cloth, 0.2),
              inlineWidth: 0,
              rim: 2.2,
            }) + line('M0,-4L0,-62', COLOUR.ink, 1.4),
            { rotate: angle },
          ),
        )
        .join(''),
  },
  // The shells climb with the band towards the brow: x -28 gives y -88.64, x -14 gives -93.12 and
  // x 0 gives -97.6.
  crown: ({ hair, accent }) =>
    ladyHairline(hair) +
    piece('M40,-84C18,-98 -12,-96 -36,-74L-37,-92C-12,-112 20,-114 40,-98Z', {
      colour: accent,
      pattern: 'shan',
      patternOpacity: 0.8,
    }) +
    gilt('M12,-106C14,-122 22,-134 34,-138C42,-126 42,-112 36,-98Z') +
    dot(27, -114, 5, RED) +
    [-28, -14, 0].map((x) => dot(x, -88 - (x + 30) * 0.32, 3.6, '#fffaf0', 1.4)).join(''),
};

/**
 * The keys become part of `HatName`, so renaming one changes the names that callers may use. In
 * `HATS` the caps and coiffures are spread after these, and a key they shared with a helmet would
 * replace it.
 */
export const HELMETS = { crested, iron, horned, tiger, winged, pheasant, champion, butterfly, fur, tribal };
