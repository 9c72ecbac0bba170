/*
 * Draws the backpack window: a board under rows of boxes, a faded empty bag with its shadow, and
 * the tall ground behind. The small ones go out in sheet, the ground as a file of its own in
 * singles.
 */
import { mountains } from '../../scene/mountains';
import { fixed, lifted, linear, MOTIFS, pattern, type Picture, piece, place, radial, widening } from '../drawing';

/** The board that a row of boxes stands on. */
const shelf = widening(
  'bb_shelf',
  96,
  26,
  30,
  lifted(
    piece('M4,2H92L88,18H8Z', {
      fill: linear(['#a5622a', '#6e3a18@.5', '#3a1a0c']),
      inline: '#d8a45a',
      inlineWidth: 1.4,
      rim: 2.6,
    }),
  ),
);

const emptyBag = fixed(
  'bb_empty',
  200,
  190,
  place(100, 92, `<g opacity=".5">${MOTIFS.bag(1, '#8a7a64', '空')}</g>`, { scale: 1.6 }) +
    '<ellipse cx="100" cy="176" rx="62" ry="9" fill="#3a2417" opacity=".16"/>',
);

export const sheet: Picture[] = [shelf, emptyBag];

const GROUND = { width: 720, height: 1560 };

/**
 * Four layers from back to front: brown lacquer, a faint cloud pattern, dim mountains and a glow
 * that fades out. The lacquer is opaque and has to stay first, or it would hide the rest.
 */
function ground(): string {
  const whole = (fill: string) => `<rect width="${GROUND.width}" height="${GROUND.height}" fill="${fill}"/>`;
  return (
    whole(linear(['#4a2018', '#2c130d@.4', '#1a0b08'])) +
    whole(pattern('cloud', { colour: '#d88a4a', width: 1.4, opacity: 0.1, scale: 1.7 })) +
    `<g opacity=".2">${mountains(360, GROUND.height - 40, 980, 420, 8, { mist: '#1a0b08' })}</g>` +
    whole(radial(['#e0903c@0@.2', '#e0903c@1@0'], 0.5, 0.26, 0.5))
  );
}

/** Callers show the ground at 1.25 of its size, so that it fills a tall screen. */
const SHRUNK = 0.8;

/**
 * Frame and drawing shrink together, 720 by 1560 to 576 by 1248, so nothing is cut off.
 */
export const singles: Picture[] = [
  fixed('backpack/bb_bg_di0.jpg', GROUND.width * SHRUNK, GROUND.height * SHRUNK, place(0, 0, ground(), { scale: SHRUNK })),
];
