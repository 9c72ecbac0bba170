/*
 * Draws beards as SVG strings from a single hair colour. Most entries stack the same layers: the
 * common moustache, a filled tuft, and thin lighter strands joined last so that they show on top
 * of the hair. The name type is derived from the table's keys, and it in turn checks the list of
 * names at the end, so a renamed beard left behind there fails to compile.
 */
import { lighter } from '../../kit/colours';
import { piece, place } from '../../kit/svg';
import { area, line } from './strokes';

/** Beards, in the space of the face. */

const strands = (path: string, hair: string, width = 1.2) => line(path, lighter(hair, 0.37), width);
const tuft = (path: string, hair: string, rim = 1.8) => piece(path, { colour: hair, inlineWidth: 0, rim });

const moustache = (hair: string) => area('M44,-45C38,-46 32,-42 24,-34C30,-36 38,-37 45,-42Z', hair);

/**
 * The functions take the hair colour alone, not the whole set of dyes. Where no beard is wanted,
 * none gives an empty string that can be joined like any other.
 */
export const BEARD = {
  none: () => '',
  moustache,
  goatee: (hair: string) =>
    moustache(hair) +
    tuft('M42,-28C38,-31 33,-29 31,-25C31,-14 35,-2 42,8C44,-4 45,-16 42,-28Z', hair) +
    strands('M36,-24C37,-14 39,-6 41,0', hair),
  // Leaves out the shared moustache because its own tuft starts at 46,-46 and already covers the
  // upper lip; bush does the same.
  walrus: (hair: string) =>
    tuft('M46,-46C36,-50 26,-44 18,-30C12,-18 10,-8 4,0C16,-2 26,-12 30,-26C36,-32 42,-34 46,-41Z', hair) +
    strands('M40,-42C30,-40 22,-28 14,-8', hair),
  short: (hair: string) =>
    moustache(hair) +
    tuft('M41,-27C38,-30 32,-30 28,-26C20,-22 12,-26 4,-40C4,-24 12,-10 22,-6C30,2 36,6 42,8C42,-4 44,-16 41,-27Z', hair, 1.6) +
    strands('M14,-22C22,-10 30,-4 36,2M24,-20C30,-12 34,-8 38,-4', hair, 1.1),
  // The outline parts at 27,42 into two locks ending at 22,78 and 40,84. The strands stop at 21,58
  // and 39,66, short of those tips, so a shorter outline needs shorter strands too.
  long: (hair: string) =>
    moustache(hair) +
    tuft(
      'M42,-27C36,-31 30,-28 26,-24C16,-22 8,-28 2,-44C0,-24 4,-8 8,10C10,34 12,54 22,78C24,62 26,52 27,42' +
        'C30,58 34,70 40,84C42,62 46,40 46,14C46,0 45,-14 42,-27Z',
      hair,
      2,
    ) +
    strands('M8,-24C14,0 16,30 21,58M20,-18C26,10 28,30 28,38M32,-22C38,10 40,40 39,66M38,-20C42,0 43,20 42,36', hair, 1.3),
  full: (hair: string) =>
    moustache(hair) +
    tuft('M43,-28C36,-32 30,-28 26,-24C14,-20 4,-28 -4,-50C-12,-30 -8,-4 4,16C14,32 28,38 38,30C50,18 50,-10 43,-28Z', hair, 2) +
    strands('M-2,-36C-2,-12 8,10 20,24M10,-26C14,-4 22,12 30,24M24,-22C28,-4 34,10 38,18M36,-24C40,-10 42,0 42,10', hair, 1.3),
  bush: (hair: string) =>
    tuft(
      'M45,-46C36,-48 30,-42 22,-38C10,-36 2,-44 -2,-56C-12,-40 -16,-24 -10,-14L-16,-2L-4,-4L-6,12' +
        'L6,4L8,20' +
        'L18,8L24,24L30,8L40,18L40,2L50,8L46,-8L54,-8L47,-20C48,-24 46,-26 43,-27C40,-30 34,-30 32,-33C36,-36 42,-36 46,-41Z',
      hair,
      2,
    ) + strands('M-4,-38L-6,-14M6,-30L4,-2M16,-28L16,2M26,-26L26,8M36,-22L38,4M42,-20L46,-6', hair, 1.3),
  /** A long moustache, a wisp at the chin and one before the ear: the mark of a man of letters. */
  three: (hair: string) =>
    moustache(hair) +
    tuft('M-8,-62C-12,-46 -8,-30 2,-14C4,-28 2,-44 0,-58Z', hair, 1.6) +
    place(
      37,
      -24,
      tuft('M-9,-2C-9,16 -6,40 2,66C8,44 8,20 5,-2Z', hair) + strands('M-4,4C-4,20 -1,36 2,52M1,2C2,16 3,28 3,40', hair, 1.1),
      { rotate: 4 },
    ),
  // One closed outline makes both points: it runs down to 6,20, climbs back to 26,-8 and falls
  // again to 54,20. The middle point sets how deep the split is.
  forked: (hair: string) =>
    moustache(hair) +
    tuft(
      'M42,-28C34,-32 26,-26 14,-28C6,-30 2,-38 0,-46C-2,-26 2,-6 6,20C14,10 20,0 26,-8C32,2 42,14 54,20' +
        'C52,2 48,-14 42,-28Z',
      hair,
      2,
    ) +
    strands('M4,-30C6,-14 6,0 8,10M30,-22C36,-8 42,2 48,10M16,-24C16,-14 14,-6 12,2', hair),
  /** Whiskers that stand off like a tiger's. */
  whiskers: (hair: string) =>
    moustache(hair) +
    tuft(
      'M41,-27C36,-31 30,-28 26,-24C14,-24 6,-38 0,-58L-14,-52L-6,-44L-20,-34L-6,-30L-16,-16L0,-18L-6,-2L10,-10L8,6' +
        'L20,-4L24,10' +
        'L32,-2L40,8C42,-4 44,-16 41,-27Z',
      hair,
      2,
    ) +
    strands('M0,-46L-8,-34M4,-34L-4,-18M12,-26L6,-6M22,-22L20,-6M32,-24L34,-4', hair),
};

export type BeardName = keyof typeof BEARD;

/** Beards that hang far enough to swing on their own. */
export const SWINGING_BEARDS: BeardName[] = ['long', 'three', 'full'];
