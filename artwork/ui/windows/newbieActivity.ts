import { glow } from '../../scene/architecture';
import { mountains } from '../../scene/mountains';
import { clip, fixed, linear, notched, type Picture } from '../drawing';

const STAGE = { width: 376, height: 201 };
const outline = notched(STAGE.width - 4, STAGE.height - 4, 9, 2, 2);

/** A field at dusk, where the great general stands; shown at one and a half of its size. */
export const sheet: Picture[] = [
  fixed(
    'nb_stage',
    STAGE.width,
    STAGE.height,
    `<g clip-path="${clip(outline)}"><rect width="${STAGE.width}" height="${STAGE.height}" fill="${linear(['#3a0f1c', '#a83a24@.55', '#f0a04a@.86', '#7a3a1c@.88', '#4a1c10'])}"/>` +
      mountains(200, 178, 420, 84, 15, { colours: ['#6a2420', '#7e3024'], mist: '#e89a52' }) +
      glow(96, 120, 90, 0.7, '#ffd28a') +
      `</g><path d="${outline}" fill="none" stroke="#17100d" stroke-width="3"/><path d="${outline}" fill="none" stroke="#e3b15a" stroke-width="1.4"/>`,
  ),
];
