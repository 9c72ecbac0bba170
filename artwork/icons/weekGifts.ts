/*
 * Builds square pictures of gifts, one for each day listed in `GIFTS`, each lying on the same
 * round glow. The gifts are SVG texts composed around the origin when the module loads; the export
 * then only moves them to the middle, enlarges them and puts the glow behind. Within a gift, later
 * pieces cover earlier ones, so the order of the joined parts is what puts stripes, eyes and
 * letters on top of the bronze.
 */
import { COLOUR, darker, lighter } from '../kit/colours';
import { piece, place, radial } from '../kit/svg';
import { openChest } from '../ui/common/chests';
import { MOTIFS } from './motifs';
import { bead, glint, letter, line } from './strokes';

/** As large as the window, in their own light: what the days of a player's first week bring. Heroes come in person. */
const SIZE = 420;
/**
 * The middle ingot comes last, so that it lies over the two smaller ones at its sides.
 */
const ingots = [
  [-17, -14, 0.34],
  [17, -14, 0.34],
  [0, -20, 0.42],
].map(([x, y, scale]) => place(x, y, MOTIFS.ingot(), { scale }));

const BRONZE = '#c08a34';
const DARK = darker(BRONZE, 0.62);
/**
 * Rim and inline are thin because the finished gift is enlarged 3.2 times: a rim of 2.2 ends up
 * about 7 units wide.
 */
const bronze = (path: string) => piece(path, { colour: BRONZE, rim: 2.2, inlineWidth: 1 });
const stripe = (path: string) => `<path d="${path}" fill="${DARK}"/>`;

/** The whole tiger, both halves joined, on its lacquer stand: its words in gold along the flank. */
const tiger =
  piece('M-44,33H42L46,44H-48Z', { colour: '#a3241a', rim: 2.2, inlineWidth: 1 }) +
  line('M-32,2C-50,4 -54,-16 -45,-27C-41,-32 -34,-30 -36,-24', COLOUR.ink, 8.4) +
  line('M-32,2C-50,4 -54,-16 -45,-27C-41,-32 -34,-30 -36,-24', lighter(BRONZE, 0.2), 4.6) +
  line('M-49,-6L-44,-7M-49,-16L-44,-14M-43,-26L-40,-22', DARK, 1.8) +
  bronze('M-22,8L-18,33H-6L-8,10ZM6,8L2,33H14L18,8Z') +
  bronze('M-38,10C-42,-12 -28,-23 -8,-20C6,-18 14,-24 26,-18C36,-8 34,8 26,13C10,18 -20,20 -30,18Z') +
  stripe('M-26,-20C-21,-15 -20,-10 -23,-5C-25,-10 -28,-14 -31,-16ZM-14,-20.4C-9,-16 -8,-12 -10,-8C-13,-12 -17,-16 -19,-20.6Z') +
  stripe('M-2,-20C2,-16 3,-12 2,-8C-1,-12 -5,-16 -7,-20.2Z') +
  bronze('M-39,4C-32,-5 -17,-1 -17,12C-17,20 -23,24 -22,28L-18,33H-38C-41,24 -43,12 -39,4Z') +
  bronze('M15,2C22,-2 31,0 31,8C31,18 28,22 29,27L33,33H14C16,22 12,12 15,2Z') +
  stripe(
    'M-38,10C-33,9 -30,11 -28,14C-32,14 -36,14 -39,13ZM-39,19C-34,18 -31,20 -29,23C-33,23 -36,22 -38.6,22ZM31,10C27,9 24,11 23,14C26,14 28,14 30,13Z',
  ) +
  [...'兵甲之符'].map((sign, i) => letter(-13.6 + i * 7.6, 2, sign, 8.2, '#fff2b8', DARK)).join('') +
  bronze('M17,-33L15,-45L27,-40ZM37,-41L45,-47L47,-35Z') +
  bronze('M15,-29C17,-42 44,-45 48,-29C53,-22 52,-10 43,-6C32,-1 18,-3 15,-13C12,-19 13,-24 15,-29Z') +
  stripe('M14,-22C18,-22 21,-20 23,-17C19,-17 16,-17 13.6,-18ZM15,-13C19,-14 22,-13 24,-10C21,-9 18,-9 16,-10Z') +
  letter(32, -33, '王', 9, DARK) +
  line('M27,-27L33,-25M39,-26L45,-29', COLOUR.ink, 2) +
  bead(31, -21.5, 2.5, '#e2322c', 1.1) +
  bead(43, -22.5, 2.5, '#e2322c', 1.1) +
  line('M36,-17H43L39.5,-14.4V-12M31,-11.6C34,-8.6 37.6,-9 39.5,-12C41.6,-9 45,-9 47.4,-12.4', COLOUR.ink, 1.8) +
  '<path d="M34.4,-9.6L35.8,-5.6L37.4,-9.6ZM42,-9.8L43.6,-5.8L45,-10Z" fill="#fffbe8"/>' +
  glint(-36, -36, 7) +
  glint(38, 24, 5);

/**
 * The key is the day and becomes part of the exported path; a day without an entry gets no
 * picture.
 */
const GIFTS: Readonly<Record<number, string>> = {
  1: openChest(6, '#b32a1e', ingots.join('')),
  4: MOTIFS.twinSwords(6),
  5: MOTIFS.breastplate(5, '#3a4a5a'),
  6: MOTIFS.map(5),
  7: tiger,
};

/**
 * Fades to nothing exactly at the picture's edge, so no border shows: the last stop has opacity 0,
 * which still counts as given because stops are split as text.
 */
const light = `<circle cx="${SIZE / 2}" cy="${SIZE / 2}" r="${SIZE / 2}" fill="${radial(['#fff6c8@0@.95', '#ffd070@.45@.5', '#ffb040@1@0'])}"/>`;

export const weekGifts = Object.entries(GIFTS).map(([day, drawing]) => ({
  path: `qr_art_${day}`,
  width: SIZE,
  height: SIZE,
  // From the middle at 210, a scale of 3.2 leaves room for about 65 units on each side of a gift's
  // origin; what reaches further is cut off.
  drawing: () => light + place(SIZE / 2, SIZE / 2, drawing, { scale: 3.2 }),
}));
