/*
 * Draws the ground where a team is arranged: a parade field under a sunny sky, and the discs for
 * the heroes. The function parade gives the bare field, with room for scenery between sky and
 * floor. It makes both the full picture and a plain one, and cuts gets the two together with three
 * file names.
 */
import { banner } from '../../scene/architecture';
import { mountains } from '../../scene/mountains';
import { path } from '../../scene/path';
import { cloud, sun } from '../../scene/sky';
import { centred, COLOUR, linear, type Picture, radial } from '../drawing';
import { cuts, SCENE } from '../scenery';

/**
 * With 'none' as its fill, a second disc adds just a line over the first.
 */
const disc = (fill: string, line: string, width: number) =>
  `<ellipse rx="75" ry="18" fill="${fill}" stroke="${line}" stroke-width="${width}"/>`;

/** Where a hero of a team stands, and the light on it while another one hovers over it. */
export const sheet: Picture[] = [
  centred('place_ground', 156, 42, disc('#2a120e', COLOUR.ink, 3) + disc('none', COLOUR.gold, 1.6)),
  centred('place_light', 156, 42, disc(radial(['#fff3b8@0@.95', '#ffce5a@1@.5']), '#fff6d8', 2)),
];

const GROUND = 400;

/** A parade ground between banners, pale where heroes stand. */
function parade(scenery = ''): string {
  const { width, height } = SCENE;
  // The gaps widen with the square of i: lines at 430, 446, 494 and on to 1454. Together with the
  // rays, which spread from 70 apart at the horizon to 230 at the bottom, this makes the floor
  // recede.
  const slabs = Array.from({ length: 9 }, (_, i) => path`M0,${GROUND + 30 + i * i * 16}H${width}`).join('');
  const rays = [-4, -3, -2, -1, 0, 1, 2, 3, 4].map((i) => path`M${360 + i * 70},${GROUND}L${360 + i * 230},${height}`).join('');
  return (
    `<rect width="${width}" height="${height}" fill="${linear(['#8fc0b8', '#f3dca0@.2', '#f6e2ae'])}"/>` +
    scenery +
    `<rect y="${GROUND}" width="${width}" height="${height - GROUND}" fill="${linear(['#f7ebc8', '#efdcae@.3', '#d3b47c'])}"/>` +
    `<path d="${slabs}${rays}" fill="none" stroke="#dcc290" stroke-width="2"/>`
  );
}

/**
 * Has to be passed to parade: the parameter there has the same name and is empty by default, so
 * parade() draws no sun, hills or clouds.
 */
const scenery =
  sun(360, 250, 60, '#e8714a') +
  `<g opacity=".7">${mountains(360, GROUND - 4, 940, 150, 61, { count: 10, mist: '#f6e2ae' })}</g>` +
  cloud(110, GROUND - 40, { scale: 1.1 }) +
  cloud(620, GROUND - 34, { scale: 1.1, mirrored: true });
const banners = [40, 680].map((x) => banner(x, GROUND + 20, 170, '#b3261e', '帅', 1.2)).join('');

export const singles: Picture[] = cuts(
  ['hero/wj_pic_bzdi.jpg', 'hero/wj_pic_bzdi_shang.png', 'hero/wj_pic_bzdi_xia.png'],
  parade(scenery) + banners,
  parade(),
);
