/*
 * Draws a writing desk before the sun, and a gift among clouds. Both pictures have their origin in
 * the middle, and the brush and the inkstone are built around origins of their own, so they can be
 * turned and placed as a whole.
 */
import { cloud, sun } from '../../scene/sky';
import { centred, darker, linear, MOTIFS, type Picture, piece, place } from '../drawing';

/**
 * Handle, band and hair follow each other down the y axis: -62 to 22, 14 to 26 and 26 to 60. The
 * band is drawn after the handle to cover its end.
 */
const brush =
  piece('M-3.5,-62H3.5V22H-3.5Z', { fill: linear(['#c9813a', '#8a4a1c']), inlineWidth: 0, rim: 2.6 }) +
  piece('M-5,14H5V26H-5Z', { fill: linear(['#ffe6a6', '#b57b24']), inlineWidth: 0, rim: 2.4 }) +
  piece('M-5,26H5C9,38 4,46 0,60C-4,46 -9,38 -5,26Z', { fill: linear(['#fff3d6', '#1c0f0b@.45']), inlineWidth: 0, rim: 2.4 });

const inkstone =
  piece('M-32,-8C-32,-20 32,-20 32,-8V8C32,20 -32,20 -32,8Z', { colour: '#3a2c2a', inlineWidth: 1, rim: 3 }) +
  `<ellipse cy="-7" rx="21" ry="5.4" fill="${darker('#1c0f0b')}"/>`;

/**
 * The right cloud is mirrored and 6 higher, so the pair does not look copied: 80 and 40 give (-80,
 * 40) and (80, 34).
 */
const clouds = (x: number, y: number) => cloud(-x, y, { scale: 0.56 }) + cloud(x, y - 6, { scale: 0.56, mirrored: true });

/** Where questions are answered, and the thanks for it. */
export const sheet: Picture[] = [
  centred(
    'survey_desk',
    300,
    186,
    sun(0, -6, 45, '#e8714a') +
      clouds(80, 40) +
      place(-18, 14, MOTIFS.scroll(5, '#b3261e'), { rotate: 12, scale: 1.6 }) +
      place(98, 64, inkstone) +
      place(72, 4, brush, { rotate: 28 }),
  ),
  centred('survey_thanks', 260, 148, clouds(60, 30) + place(0, 8, MOTIFS.gift(5), { scale: 1.25 })),
];
