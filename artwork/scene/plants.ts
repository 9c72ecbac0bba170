/*
 * Draws four kinds of plants as SVG markup. Each is built around its own foot at (0, 0), with
 * negative y upwards, and place then moves and scales the finished drawing to where it grows.
 * Chance comes from a generator made afresh from the seed in each call, so plants do not influence
 * one another. Within a plant the order of the draws matters: one more or one fewer changes the
 * shape of what is drawn after it.
 */
import { darker, lighter, mix } from '../kit/colours';
import { randomFrom } from '../kit/random';
import { linear, place } from '../kit/svg';
import { path } from './path';

/**
 * Shared by pine, plum and willow; a colour passed in TreeLook does not change it.
 */
const BARK = '#4a2a1c';

/** Needle cushions of a pine: x, y, half width, half height. */
const CUSHIONS = [
  [0, -58, 22, 8],
  [-16, -46, 22, 8],
  [16, -42, 24, 8],
  [-4, -34, 26, 8],
  [-20, -26, 18, 7],
  [20, -24, 20, 7],
];

export interface TreeLook {
  /**
   * Multiplies the drawn size about the foot, so a scaled tree stays rooted at the same point.
   */
  scale?: number;
  /**
   * The base tone of the foliage, from which lighter and darker shades are mixed; bamboo takes its
   * stalks from it as well.
   */
  colour?: string;
}

/** A pine some 66 high, its foot at (x, y). The seed says which way it leans. */
export function pine(x: number, y: number, seed: number, { scale = 1, colour = '#1f5a4a' }: TreeLook = {}): string {
  // One stroke for the stem and two for the boughs. It goes below the needles, which hide the
  // upper ends.
  const trunk =
    '<path d="M-2,0C2,-20 -6,-34 0,-58M-1,-26C8,-32 12,-36 18,-40M-1,-30C-8,-36 -12,-40 -18,-42" ' +
    `fill="none" stroke="${BARK}" stroke-width="4" stroke-linecap="round"/>`;
  // A cushion is a closed hump with four light strokes on it. The first, at (0, -58) with half
  // sizes 22 and 8, runs from x = -22 to 22 and peaks at y = -66.8, which gives the tree its
  // height. CUSHIONS runs from the top down, so lower cushions overlap the ones above.
  const needles = CUSHIONS.map(
    ([cx, cy, w, h]) =>
      path`<path d="M${cx - w},${cy + h * 0.5}C${cx - w * 0.9},${cy - h} ${cx - w * 0.2},${cy - h * 1.5} ${cx},${cy - h * 1.1}` +
      path`C${cx + w * 0.4},${cy - h * 1.5} ${cx + w},${cy - h * 0.7} ${cx + w},${cy + h * 0.5}` +
      path`C${cx + w * 0.4},${cy + h * 0.9} ${cx - w * 0.4},${cy + h * 0.9} ${cx - w},${cy + h * 0.5}Z" ` +
      `fill="${linear([lighter(colour, 0.25), colour])}" stroke="#0f2d27" stroke-width="1.2"/>` +
      path`<path d="M${cx - w * 0.6},${cy + h * 0.3}L${cx - w * 0.5},${cy - h * 0.5}M${cx - w * 0.2},${cy + h * 0.4}` +
      path`L${cx - w * 0.15},${cy - h * 0.8}` +
      path`M${cx + w * 0.2},${cy + h * 0.4}V${cy - h * 0.8}M${cx + w * 0.6},${cy + h * 0.3}L${cx + w * 0.5},${cy - h * 0.4}" ` +
      `stroke="${lighter(colour, 0.5)}" stroke-width="1" opacity=".6"/>`,
  ).join('');
  // The seed is used for this single draw, so a pine has just two forms, one the mirror image of
  // the other.
  const side = randomFrom(seed)() > 0.5 ? 1 : -1;
  // A negative horizontal scale flips the tree, while scaleY stays positive and keeps it upright:
  // 0.8 leaning the other way becomes -0.8 by 0.8.
  return place(x, y, trunk + needles, { scale: scale * side, scaleY: scale });
}

/** A tree in blossom some 80 high, its foot at (x, y). */
export function plum(x: number, y: number, seed: number, { scale = 1, colour = '#f08a8a' }: TreeLook = {}): string {
  const random = randomFrom(seed);
  const blossoms = Array.from({ length: 30 }, () => {
    const angle = random() * Math.PI * 2;
    // The square root spreads the blossoms evenly over the disc; without it they would crowd at
    // the centre. A draw of 0.25 gives a reach of 15, half the radius of 30.
    const reach = Math.sqrt(random()) * 30;
    // The disc is flattened into an oval crown around y = -52, up to 39 to either side and 24 up
    // or down. The radius is drawn before the colour, and that order belongs to the seed's result.
    return {
      cx: Math.cos(angle) * reach * 1.3,
      cy: -52 + Math.sin(angle) * reach * 0.8,
      r: 4 + random() * 4,
      colour: mix(colour, '#ffffff', random() * 0.5),
    };
  }).map(
    (one) =>
      path`<circle cx="${one.cx}" cy="${one.cy}" r="${one.r}" fill="${one.colour}" stroke="${darker(colour, 0.3)}" ` +
      path`stroke-width=".7"/>`,
  );
  const trunk =
    `<path d="M0,0C4,-16 -6,-24 0,-44M0,-24C10,-32 18,-38 26,-48M-1,-28C-10,-36 -16,-42 -24,-52" fill="none" ` +
    `stroke="${BARK}" stroke-width="4" stroke-linecap="round"/>`;
  // Blossoms follow the trunk so that they cover the branches.
  return place(x, y, trunk + blossoms.join(''), { scale });
}

/** A willow some 84 high that hangs over water, its foot at (x, y). */
export function willow(x: number, y: number, seed: number, { scale = 1, colour = '#6f9a4a' }: TreeLook = {}): string {
  const random = randomFrom(seed);
  // Seventeen strands run from the left edge to the right, with along going from -1 through 0 at i
  // = 8 to 1. They start at y = -76 in the middle and -60 at the edges, following the crown's
  // curve. With lengths of 34 to 56 even the outer ones end above the foot.
  const hanging = Array.from({ length: 17 }, (_, i) => {
    const along = i / 8 - 1;
    const top = -76 + along * along * 16;
    const left = along * 34;
    const length = 34 + random() * 22;
    return (
      path`M${left * 0.5},${top - 2}C${left},${top} ${left + along * 6},${top + length * 0.5} ` +
      path`${left + along * 4 + random() * 4},${top + length}`
    );
  });
  const crown = 'M-34,-58C-38,-74 -22,-88 -4,-86C14,-92 36,-78 34,-60C22,-68 -18,-70 -34,-58Z';
  // The same strands are stroked twice, dark at 4.4 and then light at 2.6, which leaves a dark
  // edge of 0.9 on both sides. They are computed once beforehand, because new draws would not line
  // up.
  return place(
    x,
    y,
    `<path d="M4,0C0,-20 10,-34 2,-56C0,-64 -4,-70 -8,-74M4,-46C10,-56 14,-62 18,-68" fill="none" stroke="${BARK}" ` +
      `stroke-width="5" stroke-linecap="round"/>` +
      `<path d="${crown}" fill="${linear([lighter(colour, 0.35), colour])}" stroke="${darker(colour, 0.5)}" ` +
      `stroke-width="1.2"/>` +
      `<path d="${hanging.join('')}" fill="none" stroke="${darker(colour, 0.3)}" stroke-width="4.4" stroke-linecap="round"/>` +
      `<path d="${hanging.join('')}" fill="none" stroke="${lighter(colour, 0.22)}" stroke-width="2.6" stroke-linecap="round"/>`,
    { scale },
  );
}

/** Stalks of bamboo up to 110 high, rooted around (x, y). */
export function bamboo(x: number, y: number, seed: number, { scale = 1, colour = '#3f8a5a' }: TreeLook = {}): string {
  const random = randomFrom(seed);
  // Feet stand 9 apart from -22.5 to 22.5, and the lean grows with the distance from the middle,
  // so the clump fans out. The random part shifts a tip by up to 4 either way.
  const stalks = Array.from({ length: 6 }, (_, i) => {
    const foot = (i - 2.5) * 9;
    const height = 70 + random() * 40;
    const lean = (i - 2.5) * 3 + (random() - 0.5) * 8;
    // Leaves sit on the upper part, from 0.45 to 0.99 of the height, on alternating sides. They
    // follow the straight line from foot to tip, at most a quarter of the lean away from the
    // curved stalk.
    const leaves = Array.from({ length: 7 }, (_, n) => {
      const along = 0.45 + n * 0.09;
      const side = n % 2 ? 1 : -1;
      const lx = foot + lean * along;
      const ly = -height * along;
      return (
        path`M${lx},${ly}q${side * 8},-7 ${side * 19},${-2 + random() * 7}q${side * -10},5 ` +
        path`${side * -19},${2 - random() * 2}Z`
      );
    }).join('');
    // The gaps in the dashed light stroke let the dark one below show through as the joints of the
    // stalk.
    return (
      path`<path d="M${foot},0Q${foot},${-height / 2} ${foot + lean},${-height}" fill="none" stroke="${darker(colour, 0.55)}" ` +
      path`stroke-width="5" stroke-linecap="round"/>` +
      path`<path d="M${foot},0Q${foot},${-height / 2} ${foot + lean},${-height}" fill="none" stroke="${lighter(colour, 0.3)}" ` +
      path`stroke-width="2.6" stroke-dasharray="12 1.6"/>` +
      `<path d="${leaves}" fill="${mix(colour, '#1f5a4a', random() * 0.6)}" stroke="${darker(colour, 0.6)}" stroke-width=".9"/>`
    );
  });
  return place(x, y, stalks.join(''), { scale });
}
