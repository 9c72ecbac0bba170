import { element, group, image } from '../../core/kit/elements';
import type { Node } from '../../engine/display/Node';
import { Group } from '../../engine/ui/Group';
import type { ScrollContent } from '../../engine/ui/Scroller';
import { skinned } from '../../engine/ui/skin';
import { TownBuilding } from './TownBuilding';
import { DRAWN_HEIGHT, PANORAMA_PICTURES, STRIP } from './townLayout';

const TownGroundSkin = group({}, [
  group(
    { id: 'land' },
    PANORAMA_PICTURES.map(({ name, x, width }) => image({ source: `${name}_webp`, x, width, height: DRAWN_HEIGHT })),
  ),
]);

/** The town's land and what stands on it. Pictures outside the window aren't drawn, so the graphics card lets go of them. */
export class TownGround extends skinned(Group, TownGroundSkin) implements ScrollContent {
  setSight(from: number, _top: number, width: number): void {
    const isSeen = (part: Node, partWidth: number) => part.x < from + width && part.x + partWidth > from;
    for (const strip of this.land.children) strip.visible = isSeen(strip, STRIP.width);
    for (const child of this.children) if (child instanceof TownBuilding) child.picture.visible = isSeen(child, child.width);
  }
}

export const townGround = element(TownGround);
