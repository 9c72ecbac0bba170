/*
 * Draws a seal and a banner for the sheet, and the backdrop of the chapters as a file of its own.
 * The seal is built around the origin and the banner from its top left corner, while the backdrop
 * is laid in layers from back to front.
 */
import { mountains } from '../../scene/mountains';
import { cloud, sun } from '../../scene/sky';
import { centred, COLOUR, fixed, linear, MOTIFS, type Picture, piece, place, rounded, text } from '../drawing';

/** A seal in cinnabar, set askew. */
const stamp = centred(
  'hg_stamp_pass',
  132,
  132,
  place(
    0,
    0,
    `<path d="${rounded(104, 104, 12, -52, -52)}" fill="#c23a2a" opacity=".9" stroke="#fff1cc" stroke-width="4"/>` +
      text(0, -4, '通', { face: 'brush', size: 50, anchor: 'middle', colour: '#fff1cc' }) +
      text(0, 44, '关', { face: 'brush', size: 50, anchor: 'middle', colour: '#fff1cc' }),
    { rotate: -12 },
  ),
);

/** Shown half as large again. */
const march = fixed(
  'qf_banner',
  387,
  80,
  place(
    0,
    0,
    piece(rounded(572, 112, 12, 4, 4), {
      fill: linear(['#8a2a1c', '#4a1a12']),
      inline: COLOUR.gold,
      inlineWidth: 2,
      rim: 2.4,
      pattern: 'cloud',
      patternColour: '#ffb46a',
      patternOpacity: 0.2,
    }) +
      place(74, 62, MOTIFS.twinSwords(4, '#d8402f'), { scale: 0.8 }) +
      place(506, 62, MOTIFS.chest(5), { scale: 0.8 }),
    { scale: 0.667 },
  ),
);

/**
 * The banner's plate is drawn at 572 by 112 with 4 free around it, so 580 by 120; at 0.667 that
 * gives about 387 by 80, the size of the picture. Size and scale have to change together.
 */
export const sheet: Picture[] = [stamp, march];

/**
 * The mountains and clouds below have plain numbers in these units, such as 288 for the middle of
 * 576, and do not follow a change made here.
 */
const BACK = { width: 576, height: 1024 };
/**
 * Has to come first in the body, since it covers the full page and later shapes lie over earlier
 * ones.
 */
const whole = (fill: string) => `<rect width="${BACK.width}" height="${BACK.height}" fill="${fill}"/>`;

/** Behind the list of chapters: a map room at night. */
export const singles: Picture[] = [
  fixed(
    'hangup/chapterbg.jpg',
    BACK.width,
    BACK.height,
    whole(linear(['#2a4a5a', '#5a6a5a@.35', '#3a2018@.8', '#1c0c09'])) +
      `<g opacity=".45">${mountains(288, 420, 760, 240, 41, { count: 9, mist: '#6a7a6a' })}</g>` +
      `<g opacity=".5">${sun(430, 170, 54, '#f0d8a0')}${cloud(90, 260, { scale: 0.9 })}${cloud(500, 330, { scale: 0.9, mirrored: true })}</g>`,
  ),
];
