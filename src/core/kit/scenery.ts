import type { Picture } from '../../engine/ui/Picture';
import { GameWorld } from '../GameWorld';
import { image } from './elements';
import { loadedPicture } from './loadedPicture';

const DESIGN_HEIGHT = 1280;

/** What lies behind a whole screen, to be spread in front of a skin's other parts; on taller screens it goes on above and below. */
export const scenery = [
  image({ id: 'bgImg', width: 720, height: DESIGN_HEIGHT, horizontalCenter: 0, verticalCenter: 0 }),
  image({ id: 'bgImgUp', horizontalCenter: 0 }),
  image({ id: 'bgImgDown', horizontalCenter: 0 }),
] as const;

/** The ground of shops, offers and lists of stages. Where it ends it is mirrored. */
export const SHARED_GROUND = 'welfare/fl_bg_diban.jpg';

export const sharedGround = [
  image({ id: 'bgImg', width: 720, height: DESIGN_HEIGHT, horizontalCenter: 0 }),
  image({ id: 'bgImgDown', width: 720, height: DESIGN_HEIGHT, horizontalCenter: 0, y: DESIGN_HEIGHT * 2, scaleY: -1 }),
] as const;

/** The field of the tournaments, of the peak war and of the daily boss: its middle, and what lies above and below. */
export const ARENA = ['guildWar/jt_bg_cj.jpg', 'guildWar/jt_bg_cj_shang.jpg', 'guildWar/jt_bg_cj_xia.jpg'] as const;

interface Scenery {
  readonly bgImg: Picture;
  readonly bgImgUp: Picture;
  readonly bgImgDown: Picture;
}

export function showSharedGround({ bgImg, bgImgDown }: Pick<Scenery, 'bgImg' | 'bgImgDown'>): void {
  bgImg.source = bgImgDown.source = loadedPicture(SHARED_GROUND);
}

/** The pictures have been loaded with the window. */
export function showScenery({ bgImg, bgImgUp, bgImgDown }: Scenery, middle: string, above: string, below: string): void {
  bgImg.source = loadedPicture(middle);
  bgImgUp.source = loadedPicture(above);
  bgImgDown.source = loadedPicture(below);
}

/** Returns how much the screen shows above the middle, and as much below it. */
export function fitScenery({ bgImgUp, bgImgDown }: Scenery): number {
  const rest = (GameWorld.winHeight - DESIGN_HEIGHT) / 2;
  bgImgUp.visible = bgImgDown.visible = rest > 0;
  bgImgUp.y = Math.ceil(rest) - bgImgUp.height;
  bgImgDown.y = rest + DESIGN_HEIGHT;
  return rest;
}
