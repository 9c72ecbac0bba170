import { element, group, image } from '../../../core/kit/elements';
import { drawSoon } from '../../../engine/app';
import type { Node } from '../../../engine/display/Node';
import { Group } from '../../../engine/ui/Group';
import type { ScrollContent } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TownBuilding } from './TownBuilding';
import { DRAWN_HEIGHT, PANORAMA_PICTURES, STRIP } from './townLayout';

const TownGroundSkin = group({}, [
  group(
    { id: 'land' },
    PANORAMA_PICTURES.map(({ name, x, width }) => image({ source: `${name}_webp`, x, width, height: DRAWN_HEIGHT })),
  ),
]);

/** So far beyond the window's edges pictures stay at hand: a scroll begins without waiting. */
const MARGIN = 40;
/** While the town scrolls, those so near to the window are made ready. */
const AHEAD = STRIP.width;

/** The town's land and what stands on it. Pictures outside the window aren't drawn, so the graphics card lets go of them. */
export class TownGround extends skinned(Group, TownGroundSkin) implements ScrollContent {
  private seenFrom: number | undefined;

  setSight(from: number, _top: number, width: number): void {
    const isScrolling = this.seenFrom !== undefined && this.seenFrom !== from;
    this.seenFrom = from;
    const isWithin = (margin: number, x: number, partWidth: number) => x < from + width + margin && x + partWidth > from - margin;
    const show = (part: Node, x: number, partWidth: number) => {
      part.visible = isWithin(MARGIN, x, partWidth);
      if (isScrolling && !part.visible && isWithin(AHEAD, x, partWidth)) drawSoon(part);
    };
    for (const strip of this.land.children) show(strip, strip.x, STRIP.width);
    for (const child of this.children) if (child instanceof TownBuilding) show(child.picture, child.x, child.width);
  }
}

export const townGround = element(TownGround);
