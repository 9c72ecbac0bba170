import { silkScreen } from '../../scene/silkScreen';
import { fixed, type Picture, place } from '../drawing';
import { SHRUNK } from '../scenery';

/** The ground of shops and offers, shown at 1.25 of its size. */
export const singles: Picture[] = [
  fixed('welfare/fl_bg_diban.jpg', 720 * SHRUNK, 1280 * SHRUNK, place(0, 0, silkScreen(), { scale: SHRUNK })),
];
