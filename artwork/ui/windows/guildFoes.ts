/*
 * Draws what surrounds the guild's boss fights: a stamp for the slain, a beam of light, a cheer
 * button, three captioned medals, three rank medals and the cave itself. Larger drawings are
 * composed at full size and scaled down inside their boxes. The stamp, 222 by 78 with its stroke,
 * becomes 148 by 52 and still fits 160 by 74 after its tilt of 7 degrees.
 */
import { bossCave, CAVE } from '../../scene/bossCave';
import { MEDAL, medal } from '../../scene/medals';
import { centred, COLOUR, fixed, linear, MOTIFS, type Picture, piece, place, radial, text } from '../drawing';

/**
 * The emblem goes before the caption in medal, the other way round than here.
 */
const button = (name: string, caption: string, emblem: string): Picture => ({ name, ...MEDAL, body: medal(emblem, caption) });

/** Across the cave, where a boss lies: shown half as large again. */
const killed = centred(
  'fb_killed',
  160,
  74,
  place(
    0,
    0,
    `<path d="M-108,-36H108V36H-108Z" fill="#fff3d6" fill-opacity=".92" stroke="#b3261e" stroke-width="6"/>` +
      '<path d="M-99,-27H99V27H-99Z" fill="none" stroke="#b3261e" stroke-width="1.8"/>' +
      text(0, 17, '已击杀', { face: 'brush', size: 52, anchor: 'middle', colour: '#b3261e', letterSpacing: 4 }),
    { rotate: -7, scale: 2 / 3 },
  ),
);

/** Everybody strikes harder: a sword before a rising flame. */
const cheer = centred(
  'fb_cheer',
  52,
  52,
  `<circle r="23" fill="${linear(['#f0684a', '#b3261e', '#6a130e'])}" stroke="${COLOUR.ink}" stroke-width="3.4"/>` +
    `<circle r="19.4" fill="none" stroke="${COLOUR.goldLight}" stroke-width="1.6"/>` +
    place(0, 0, MOTIFS.twinSwords(4), { scale: 0.36 }),
);

/** Falls on the daily boss from above: soft enough to be shown several times as large. */
const light = fixed(
  'fb_light',
  60,
  68,
  place(
    0,
    0,
    `<path d="M46,0H74L112,112H8Z" fill="${linear(['#fff2c4@0@0', '#ffe9a8@.35@.5', '#ffd98a@1@.2'])}"/>` +
      `<ellipse cx="60" cy="64" rx="56" ry="60" fill="${radial(['#fff2c4@0@.6', '#ffe0a0@.6@.24', '#ffd98a@1@0'])}"/>` +
      `<ellipse cx="60" cy="122" rx="58" ry="12" fill="${radial(['#fff6d0@0@.85', '#ffe0a0@.6@.4', '#ffd98a@1@0'])}"/>`,
    { scale: 0.5 },
  ),
);

/**
 * One row for each place, from light to deep. The index gives both the name and the printed digit,
 * so the first row is sys_art_pm1 with a 1 on it. The rows are read-only, which is why they are
 * spread into a new array for linear.
 */
const DYES = [
  ['#fff2b0', '#f0b53a', '#9a5a12'],
  ['#ffffff', '#c4ccd4', '#6c7884'],
  ['#ffd9b0', '#c9803f', '#6e3a14'],
] as const;

/** Small medals for narrow rows. */
const medals = DYES.map((dyes, i) =>
  centred(
    `sys_art_pm${i + 1}`,
    48,
    48,
    piece('M0,-21L14,-15L21,0L14,15L0,21L-14,15L-21,0L-14,-15Z', {
      fill: linear([...dyes]),
      inline: '#fff8e0',
      inlineWidth: 1.4,
      rim: 3,
    }) + text(0, 8.6, String(i + 1), { size: 25, anchor: 'middle', colour: '#fff8e2', outline: '#4a2408', outlineWidth: 4.4 }),
  ),
);

export const sheet: Picture[] = [
  killed,
  light,
  cheer,
  button('fb_ranks', '排名奖励', MOTIFS.chest(3)),
  button('fb_rally', '集结', MOTIFS.drum()),
  button('fb_record', '抢夺记录', MOTIFS.scroll(3)),
  ...medals,
];

export const singles: Picture[] = [fixed('guild/fb_bg_boss.jpg', CAVE.width, CAVE.height, bossCave())];
