/*
 * Draws the thrones of VIP levels 1 to 5 and the sign for the highest level, and has the throne
 * hall cut into three files. throneOf is exported for the sheet that carries the higher levels.
 */
import { hallGround, THRONE, throne, throneHall } from '../../scene/throneHall';
import { fixed, type Picture, place, title } from '../drawing';
import { cuts } from '../scenery';

/** The throne of a VIP level. */
export const throneOf = (level: number): Picture =>
  fixed(`vip_artf_tq${level}`, THRONE.width, THRONE.height, place(THRONE.width / 2, THRONE.height - 4, throne(level)));

export const sheet: Picture[] = [...[1, 2, 3, 4, 5].map(throneOf), title('vip_best', '已满级')];

export const singles: Picture[] = cuts(
  ['vip/vip_bg_1.jpg', 'vip/vip_bg_1_shang.jpg', 'vip/vip_bg_1_xia.jpg'],
  throneHall(),
  hallGround(),
);
