import { image } from '../../core/kit/elements';
import { ResMgr } from '../../core/resources/ResMgr';
import type { Texture } from '../../engine/display/Texture';
import type { Picture } from '../../engine/ui/Picture';

export const BOARDS = 'welfare/fl_bg_diban.jpg';
const SCREEN = { width: 720, height: 1280 };

/** The floor behind a list, to be spread in front of a skin's other parts; on taller screens its mirror image goes on below. */
export const boards = [
  image({ id: 'bgImg', ...SCREEN, horizontalCenter: 0 }),
  image({ id: 'bgImgDown', ...SCREEN, horizontalCenter: 0, y: 2 * SCREEN.height, scaleY: -1 }),
] as const;

export function layBoards({ bgImg, bgImgDown }: { readonly bgImg: Picture; readonly bgImgDown: Picture }): void {
  bgImg.source = bgImgDown.source = ResMgr.getInstance().getUIDefaultRes<Texture>(BOARDS, true);
}
