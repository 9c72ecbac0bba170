/*
 * Supplies the pictures of the endless trial: a chest, a glow, two stamps for lent and borrowed
 * help, a city wall and its parapet.
 */
import { cityWall, PARAPET, parapet } from '../../scene/cityWall';
import { stamp } from '../common/badges';
import { centred, fixed, MOTIFS, type Picture, radial } from '../drawing';
import { cut, SCENE, SHRUNK } from '../scenery';

export const sheet: Picture[] = [
  centred('sw_chest', 84, 84, MOTIFS.chest(5)),
  centred('sw_glow', 104, 104, `<circle r="50" fill="${radial(['#fff6c8@0@.95', '#ffd070@.5@.5', '#ffb040@1@0'])}"/>`),
  stamp('sw_lent', '支援中', '#2f7a5e'),
  stamp('sw_borrowed', '已借用', '#2f7a5e'),
];

/**
 * The wall is taken over the scene's full height and shrunk; the parapet keeps its own size.
 */
export const singles: Picture[] = [
  cut('endlesstrial/sw_bg_di.jpg', cityWall(), 0, SCENE.height, SHRUNK),
  fixed('endlesstrial/sw_bg_gy.png', PARAPET.width, PARAPET.height, parapet()),
];
