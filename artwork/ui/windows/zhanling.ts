/*
 * Draws the icons, lock, level plate and gift of the passes for one sheet, and their wide grounds
 * as separate files. The keys of one table of tokens drive both lists, so a pass entered there
 * gets its icon and its three grounds without further code.
 */
import { passLand, type PassSign } from '../../scene/passes';
import {
  centred,
  COLOUR,
  darker,
  fixed,
  lifted,
  linear,
  MOTIFS,
  notched,
  type Picture,
  piece,
  place,
  radial,
  text,
} from '../drawing';

/** What stands for each pass. */
const TOKENS: Record<PassSign, (tier: number) => string> = {
  zl: (tier) => MOTIFS.tigerTally(tier),
  xr: (tier) => MOTIFS.jadeRing(tier, '#3fa583', '瑞'),
  ql: (tier) => MOTIFS.token(tier, '#2f62a8', '龙'),
};
/**
 * Object.keys gives plain strings, and the cast holds because the table's type demands the very
 * keys of PassSign. Pictures follow the order of entry.
 */
const SIGNS = Object.keys(TOKENS) as PassSign[];

const SHINE = `<circle r="45" fill="${radial(['#fff6c8@0@.9', '#ffd070@.5@.45', '#ffb040@1@0'])}"/>`;

/**
 * The bow is stroked twice, 8 wide in dark and 4 wide in light, which leaves a dark rim of 2 on
 * both sides. The body comes last and begins at y 17, so it hides the bow's open ends at y 18.
 */
const lock = lifted(
  `<path d="M11,18V13A7,7 0 0 1 25,13V18" fill="none" stroke="#17100d" stroke-width="8"/><path d="M11,18V13A7,7 0 0 1 25,13V18" fill="none" stroke="#c9c2b4" stroke-width="4"/>` +
    piece(notched(28, 20, 4, 4, 17), { fill: linear(['#ffe39a', '#c8862a']), rim: 2.4 }),
);

/** The plate of a level. */
const step = lifted(
  piece('M4,4H76V58L40,74L4,58Z', {
    fill: linear(['#d8402c', darker('#b3261e', 0.3)]),
    inline: COLOUR.goldLight,
    inlineWidth: 1.6,
    rim: 3,
  }),
);

export const sheet: Picture[] = [
  ...SIGNS.map((sign) => centred(`${sign}_icon_lp`, 92, 92, SHINE + place(0, 0, TOKENS[sign](6), { scale: 0.8 }))),
  fixed('zl_lock', 36, 42, lock),
  fixed('zl_step', 80, 80, step),
  centred('zl_gift', 84, 70, place(0, 0, MOTIFS.chest(6, '#b3261e'), { scale: 0.62 })),
];

/** What every pass is about, on a ribbon below its beast. */
const promise =
  piece(notched(214, 44, 10, 3, 3), {
    fill: linear(['#8a2418@0@.94', '#4a100a@1@.94']),
    inline: COLOUR.goldLight,
    inlineWidth: 1.6,
    rim: 3,
  }) + text(110, 35, '步步高升有厚礼', { face: 'brush', size: 28, anchor: 'middle', colour: '#ffe6a6' });

export const singles: Picture[] = [
  fixed('zhanling/zl_artf_1.png', 220, 50, promise),
  ...SIGNS.flatMap((sign) => [
    fixed(`zhanling/${sign}_bg_zl.png`, 672, 236, passLand(sign, 672, 236, 6)),
    fixed(`zhanling/${sign}_bg_sl.png`, 672, 150, passLand(sign, 672, 150, 20, 0.84)),
    fixed(`zhanling/${sign}_bg_jinjie.png`, 612, 250, passLand(sign, 612, 250)),
  ]),
];
