import { quietValley, TALL } from '../../scene/backgrounds';
import { linear, type Picture, radial } from '../drawing';
import { cut, SHRUNK } from '../scenery';

const FLOOR = { width: 720, height: 1280 };

/** Old boards: below the screen's end their mirror image goes on. */
function boards(): string {
  const { width, height } = FLOOR;
  const joints = [0, 1, 2, 3, 4, 5, 6].map((i) => `M${i * 120},0V${height}`).join('');
  const ends = [[0, 300], [1, 760], [2, 180], [3, 980], [4, 520], [5, 860]].map(([board, y]) => `M${board * 120},${y}h120`).join('');
  const grain = Array.from({ length: 24 }, (_, i) => `M${i * 30 + 14},0C${i * 30 + 4},${height * 0.3} ${i * 30 + 24},${height * 0.7} ${i * 30 + 14},${height}`).join('');
  const whole = (fill: string) => `<rect width="${width}" height="${height}" fill="${fill}"/>`;
  return (
    whole('#7a4626')
    + `<path d="${grain}" fill="none" stroke="#5a2f18" stroke-width="2" opacity=".35"/>`
    + `<path d="${joints}${ends}" stroke="#3a1a0c" stroke-width="5" opacity=".75"/><path d="${joints}" stroke="#b8783c" stroke-width="1.6" opacity=".5" transform="translate(4,0)"/>`
    + whole(radial(['#ffcf8a@0@.28', '#ffcf8a@1@0'], 0.5, 0.3, 0.7))
    + whole(linear(['#1c0c09@0@.55', '#1c0c09@.2@.1', '#1c0c09@1@.2']))
  );
}

/** What lies behind the hubs and behind lists of stages. */
export const singles: Picture[] = [
  cut('hero/ll_bg_1.jpg', quietValley(), (TALL.height - FLOOR.height) / 2, FLOOR.height, SHRUNK),
  cut('welfare/fl_bg_diban.jpg', boards(), 0, FLOOR.height, SHRUNK),
];
