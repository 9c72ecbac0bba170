/*
 * Draws one blank card for a day, and has the road and its ground cut into three backdrop files.
 */
import { road, roadGround } from '../../scene/week';
import { COLOUR, fixed, lifted, linear, notched, type Picture, piece } from '../drawing';
import { cuts } from '../scenery';

export const sheet: Picture[] = [
  fixed(
    'qr_day',
    92,
    108,
    lifted(
      piece(notched(84, 100, 9, 4, 2), {
        fill: linear(['#fdf1cf', '#e8c47a@.7', '#a8661c']),
        inline: COLOUR.goldLight,
        inlineWidth: 1.6,
        rim: 3,
      }),
    ),
  ),
];

/**
 * The names go in a fixed order, the plain one, then _shang, then _xia, as elsewhere; exchanged, a
 * part would be saved under the wrong name.
 */
export const singles: Picture[] = cuts(
  ['sevenTarget/qr_bg_bj1.jpg', 'sevenTarget/qr_bg_bj1_shang.jpg', 'sevenTarget/qr_bg_bj1_xia.jpg'],
  road(),
  roadGround(),
);
