/*
 * Composes a face in profile as one SVG string from named parts. Noses, chins and necks are
 * fragments of a single outline, while eyes, brows and marks are drawings laid over it. A table of
 * faces names one part of each kind, and the drawing function looks the parts up, colours them
 * from the dyes and joins them in painting order. The fragments use absolute coordinates and rely
 * on where the one before them stops, so the points where they meet are shared by the whole set.
 */
import { COLOUR, darker, lighter, mix } from '../../kit/colours';
import { linear, piece } from '../../kit/svg';
import { area, cord, dot, line, type Dyes } from './strokes';

/** Faces in profile, the neck joint at 0,0 and the top of the skull at -105. */

export const SKIN = {
  fair: '#f6d3a0',
  rose: '#f8d8b4',
  pale: '#f7ead0',
  chalk: '#fbf6ea',
  tan: '#dca767',
  red: '#c9402c',
  dark: '#6b4630',
  ash: '#b9b39c',
  bronze: '#b97a45',
} as const;

/**
 * Each fragment takes over at 40,-69 and must end at 43,-48, where the upper lip begins. As long
 * as both points hold, a nose fits any chin and neck.
 */
const NOSE = {
  straight: 'L51,-54C51,-50 46,-49 43,-48',
  hooked: 'C47,-71 56,-62 55,-49C52,-46 47,-48 43,-48',
  broad: 'C42,-64 49,-62 54,-55C56,-48 48,-46 43,-48',
  snub: 'C41,-64 45,-60 50,-58C53,-52 46,-49 43,-48',
  long: 'L57,-52C56,-47 48,-48 43,-48',
  soft: 'C41,-65 45,-61 49,-57C50,-52 46,-49 43,-48',
};

/**
 * Each fragment starts from 41,-26, below the lower lip. The end points differ, from 4,-16 to
 * 10,-9, which works because the neck curve simply goes on from wherever the jaw stops.
 */
const CHIN = {
  plain: 'C42,-18 38,-11 29,-10C20,-9 13,-12 8,-16',
  strong: 'C48,-19 46,-6 33,-4C21,-3 10,-7 4,-16',
  weak: 'C38,-21 34,-15 26,-14C18,-13 12,-15 8,-19',
  sharp: 'C43,-18 45,-4 36,-3C25,-6 14,-13 6,-21',
  double: 'C45,-19 42,-11 35,-10C38,-2 22,1 10,-9',
  small: 'C41,-20 37,-13 28,-12C20,-12 13,-15 8,-19',
};

/**
 * The lower edge lies at y 8, a little below the joint. There the plain neck is 28 wide, the thick
 * one 46 and the slender one 20. The last point, near -26,-32, is where the back of the skull
 * takes over.
 */
const NECK = {
  plain: 'C7,-8 8,0 10,8L-18,8C-14,-8 -22,-18 -26,-32',
  thick: 'C10,-8 15,0 18,8L-28,8C-25,-8 -26,-18 -28,-32',
  slender: 'C5,-9 4,0 6,8L-14,8C-11,-8 -20,-18 -26,-32',
};

/**
 * The fields are keys of the part tables, so a face that names a part which does not exist fails
 * to compile.
 */
interface FaceShape {
  nose: keyof typeof NOSE;
  chin: keyof typeof CHIN;
  neck: keyof typeof NECK;
  eye: keyof typeof EYE;
  brow: keyof typeof BROW;
  marks?: string;
}

/**
 * Runs from the top of the skull down the forehead, then nose, lips, chin and neck, and back up
 * behind the head to 12,-105. The order cannot change, since each fragment continues from the
 * current point. For noble, the straight nose leaves 40,-69 for 51,-54 and curves in to 43,-48.
 */
const outline = ({ nose, chin, neck }: FaceShape) =>
  `M12,-105C25,-105 34,-98 36,-87C37,-80 38,-74 40,-69${NOSE[nose]}` +
  'C44,-45 47,-44 47,-41C47,-39 44,-38 42,-38C44,-37 46,-35 45,-32C44,-29 41,-29 41,-26' +
  `${CHIN[chin]}${NECK[neck]}C-34,-56 -30,-104 12,-105Z`;

const WHITE = '#fffaf0';
const PUPIL = '#1c0f0a';

/**
 * Layers go white, pupil, highlight where there is one, then lid or outline in ink. The ink must
 * come after the pupil, because the lid cuts off its top edge. A new eye should stay near x 24 for
 * the pupil, so that the brows and the patch still fit.
 */
const EYE = {
  keen: (ink: string) =>
    area('M8,-68C15,-75 27,-74 35,-67C28,-61 16,-61 8,-68Z', WHITE) +
    dot(24.5, -67.5, 4.6, PUPIL, 0) +
    dot(26, -69, 1.3, '#fff', 0) +
    area('M0,-74C12,-78 27,-76 36,-67C27,-72 14,-72 8,-68Z', ink) +
    line('M8,-68C16,-61 28,-61 35,-67', ink, 1.5),
  wide: (ink: string) =>
    area('M7,-68C11,-79 30,-79 35,-67C30,-57 12,-57 7,-68Z', WHITE) +
    dot(24, -68, 4.4, PUPIL, 0) +
    dot(25.5, -69.5, 1.3, '#fff', 0) +
    line('M7,-68C11,-79 30,-79 35,-67C30,-57 12,-57 7,-68Z', ink, 2.4),
  narrow: (ink: string) =>
    area('M4,-68C14,-72 27,-71 36,-66C26,-63 14,-63 4,-68Z', WHITE) +
    dot(24, -67, 3.2, PUPIL, 0) +
    area('M-5,-73C10,-76 27,-73 37,-66C26,-69 14,-70 4,-68Z', ink) +
    line('M4,-68C14,-62.5 26,-62.5 36,-66', ink, 1.3),
  tired: (ink: string) =>
    area('M8,-66C15,-72 27,-71 34,-66C28,-61 16,-61 8,-66Z', WHITE) +
    dot(24, -66, 4, PUPIL, 0) +
    area('M4,-67C12,-77 28,-76 36,-66C27,-69 14,-69 8,-66Z', ink) +
    line('M9,-62C16,-56 27,-56 33,-61', ink, 1.3) +
    line('M2,-64L-6,-60M2,-67L-7,-66M3,-70L-6,-73', ink, 1.1),
  lady: (ink: string) =>
    area('M9,-66C15,-73 26,-73 33,-66C27,-61 15,-60 9,-66Z', WHITE) +
    dot(23, -66.5, 4, PUPIL, 0) +
    dot(24.4, -68, 1.2, '#fff', 0) +
    area('M2,-71C12,-76 26,-75 34,-67C26,-71 14,-71 9,-67Z', ink) +
    line('M9,-66C15,-60.5 27,-60.5 33,-66', ink, 1.2),
  // A larger pupil and highlight than in lady, 5 and 1.7 against 4 and 1.2, and no line along the
  // lower lid.
  girl: (ink: string) =>
    area('M9,-66C13,-76 28,-76 33,-66C27,-59 15,-58 9,-66Z', WHITE) +
    dot(23, -66.5, 5, PUPIL, 0) +
    dot(25, -69, 1.7, '#fff', 0) +
    area('M4,-71C10,-79 29,-79 35,-67C28,-73 14,-73 9,-66Z', ink),
};

/**
 * Most brows are filled shapes; willow and arched are single strokes, so their weight is set by
 * the line width and not by the path.
 */
const BROW = {
  sword: (ink: string) => area('M38,-77C30,-84 16,-88 0,-96C4,-86 18,-80 37,-73Z', ink),
  bushy: (ink: string) => area('M40,-76C36,-88 22,-93 2,-95L6,-90L-2,-88L8,-85L2,-81L16,-82C24,-81 32,-77 38,-72Z', ink),
  flat: (ink: string) => area('M38,-80C28,-85 14,-86 2,-83C14,-82 26,-81 37,-76Z', ink),
  raised: (ink: string) => area('M38,-81C32,-92 16,-95 2,-88C14,-89 28,-86 36,-77Z', ink),
  drooping: (ink: string) =>
    area('M38,-82C26,-89 10,-87 2,-78C-2,-70 -2,-60 -4,-54C2,-60 4,-70 8,-76C16,-82 28,-81 37,-77Z', ink),
  willow: (ink: string) => line('M5,-83C14,-88 26,-87 35,-80', ink, 2.4),
  arched: (ink: string) => line('M6,-80C12,-90 26,-91 35,-82', ink, 2.2),
};

/** Signs by which a face is known from afar. */
const MARK = {
  none: () => '',
  // The strap is joined first so that the patch covers its crossing point. The patch hides the eye
  // only because face adds it after the eye and brow, unlike the other marks.
  patch: () =>
    cord('M-34,-88C-12,-92 14,-88 38,-76M38,-76L8,-60', '#6e1510', 2.4) +
    piece('M7,-78C18,-84 32,-82 38,-73C38,-62 28,-56 17,-57C8,-60 5,-68 7,-78Z', { colour: '#3a1a14', inlineWidth: 1, rim: 2.2 }),
  scar: () => line('M12,-92L2,-44M4,-84L14,-80M2,-74L11,-70M0,-62L8,-58M-2,-52L6,-49', '#8a2a1c', 2),
  scars: () => line('M-4,-60L10,-36M-8,-44L6,-52M20,-58L10,-44M12,-98L20,-86', '#8a2a1c', 2),
  flame: () => area('M36,-88C30,-98 18,-98 12,-104L30,-104ZM38,-74C30,-84 20,-86 10,-92C20,-80 30,-76 39,-70Z', '#c23327', 0.9),
  butterfly: () =>
    area('M39,-70C30,-86 12,-92 -4,-84C-12,-72 -6,-60 4,-58C12,-50 28,-52 38,-58L33,-64Z', '#2a120c', 0.55) +
    area('M30,-60C24,-50 12,-46 4,-38C2,-48 10,-58 20,-61Z', '#2a120c', 0.55),
  tiger: () => line('M10,-103L14,-92M18,-104L20,-94M27,-101L26,-93M-2,-50L14,-46M-2,-42L12,-40', PUPIL, 3),
  petal: () => area('M30,-96C27,-92 27,-88 30,-85C33,-88 33,-92 30,-96ZM24,-92L30,-90L24,-87ZM36,-92L31,-90L36,-87Z', '#d8304a'),
  // The red line runs midway between the two pale ones, at y -49 between -52 and -46, so the three
  // read as one band.
  stripes: () => line('M-2,-52L26,-46M-2,-46L24,-40', '#f4e6c6', 3) + line('M-2,-49L25,-43', '#c23327', 2),
};

export type FaceMark = keyof typeof MARK;

/**
 * The satisfies check verifies the part names yet keeps the exact keys, from which FaceName is
 * derived. A plain Record annotation would widen those names to any string.
 */
export const FACE = {
  noble: { nose: 'straight', chin: 'plain', neck: 'plain', eye: 'keen', brow: 'sword' },
  hawk: { nose: 'hooked', chin: 'sharp', neck: 'plain', eye: 'narrow', brow: 'sword' },
  square: { nose: 'broad', chin: 'strong', neck: 'thick', eye: 'keen', brow: 'bushy' },
  fierce: { nose: 'broad', chin: 'strong', neck: 'thick', eye: 'wide', brow: 'bushy' },
  young: { nose: 'snub', chin: 'small', neck: 'plain', eye: 'keen', brow: 'flat' },
  plump: { nose: 'broad', chin: 'double', neck: 'thick', eye: 'narrow', brow: 'raised' },
  gaunt: { nose: 'long', chin: 'sharp', neck: 'slender', eye: 'tired', brow: 'flat' },
  sage: { nose: 'long', chin: 'plain', neck: 'slender', eye: 'tired', brow: 'drooping' },
  calm: { nose: 'straight', chin: 'weak', neck: 'slender', eye: 'narrow', brow: 'flat' },
  bold: { nose: 'hooked', chin: 'strong', neck: 'thick', eye: 'keen', brow: 'raised' },
  lady: { nose: 'soft', chin: 'small', neck: 'slender', eye: 'lady', brow: 'willow' },
  girl: { nose: 'snub', chin: 'small', neck: 'slender', eye: 'girl', brow: 'arched' },
  heroine: { nose: 'straight', chin: 'small', neck: 'plain', eye: 'lady', brow: 'sword' },
} satisfies Record<string, FaceShape>;

export type FaceName = keyof typeof FACE;

/**
 * Covers only faces with lines of their own; the other men get the single default crease in face.
 * The women's names are not looked up here, as they get a blush.
 */
const CHEEKS: Partial<Record<FaceName, string>> = {
  gaunt: 'M2,-56C12,-48 16,-38 14,-26M20,-52C26,-46 30,-44 32,-48',
  sage: 'M0,-56C10,-50 14,-42 14,-32M18,-52C24,-46 28,-44 32,-48M14,-98L30,-96M12,-93L32,-91',
  plump: 'M16,-54C28,-46 32,-36 26,-26M14,-12C22,-6 32,-6 38,-12',
};

/**
 * Joins the layers from the skin outwards: outline, cheek, mark, eye, brow, patch, lips, nostril
 * and ear. Painted marks go under the eye and brow so that those stay clear, while the patch has
 * to come after them.
 */
export function face(name: FaceName, mark: FaceMark, dyes: Dyes): string {
  const shape: FaceShape = FACE[name];
  const { skin, hair } = dyes;
  // Decides between blush and crease and between red and skin-toned lips. A new woman's face has
  // to be added to this test, or it gets the men's colouring.
  const isWoman = name === 'lady' || name === 'girl' || name === 'heroine';
  // Red and dark skins get a deeper ink so that the features still stand out. The test compares
  // strings exactly, so the dye must be the value from SKIN itself; the same colour written
  // another way gets the ordinary ink.
  const ink = skin === SKIN.dark || skin === SKIN.red ? '#1a0d09' : COLOUR.ink;
  // Two closed shapes, the upper and the lower lip. Their tops and bottoms follow the mouth in the
  // outline, so a change there calls for one here.
  const lips =
    'M43,-44.5C46,-43.5 47.4,-42 46.5,-39.8C44,-38.6 40,-38.4 34,-39.6C38,-41 41,-42 43,-44.5Z' +
    'M34,-39.2C39,-38 43,-37.6 45,-35.5C45.6,-32 41,-31 39,-33Z';
  // Black hair gives the brow the same ink as the eye, so on red skin both use the deeper shade;
  // other hair colours tint the brow directly.
  return (
    piece(outline(shape), {
      fill: linear([lighter(skin, 0.25), skin, darker(skin, 0.18)], 0.9, 0, 0.1, 1),
      inline: lighter(skin, 0.6),
      inlineWidth: 1.2,
    }) +
    (isWoman
      ? '<ellipse cx="20" cy="-50" rx="11" ry="7" fill="#e2563f" opacity=".35"/>'
      : line(CHEEKS[name] ?? 'M8,-56C16,-50 24,-48 32,-50', mix(skin, darker(skin, 0.35), 0.7), 1.4)) +
    (mark === 'patch' ? '' : MARK[mark]()) +
    EYE[shape.eye](ink) +
    BROW[shape.brow](hair === HAIR.black ? ink : hair) +
    (mark === 'patch' ? MARK.patch() : '') +
    area(lips, isWoman ? '#b3261e' : mix(skin, '#7a2417', 0.62)) +
    line('M46,-50C43,-52 41,-51 40,-49', ink, 1.6) +
    line('M-6,-72C-16,-74 -17,-56 -8,-52C-4,-50 -4,-56 -6,-58M-7,-67C-11,-66 -11,-60 -8,-59', ink, 2)
  );
}

/**
 * Declared below face, which reads HAIR.black only when it runs. Calling face while this module is
 * still loading, above this point, would throw.
 */
export const HAIR = {
  black: '#1e1410',
  brown: '#6a4022',
  grey: '#8d8378',
  silver: '#c9c2b4',
  white: '#eee7d8',
  plum: '#6a3550',
  rust: '#9a4a22',
} as const;
