import type { Group } from '../../engine/ui/Group';
import { Picture } from '../../engine/ui/Picture';

const SIZE = 22;

/** From six stars on they are counted anew, in red; ten stars of a hero become one emblem. */
export const STARS = { redFrom: 6, emblemFrom: 10 };

/** Fills a group with this many small stars; those that are there already are used again. */
export function showStars(stars: Group, count: number, canBeRed: boolean): void {
  const isRed = canBeRed && count >= STARS.redFrom;
  const shown = isRed ? count - STARS.redFrom + 1 : Math.max(count, 0);
  while (stars.numChildren > shown) stars.children[shown].destroy();
  while (stars.numChildren < shown) stars.addChild(Object.assign(new Picture(), { width: SIZE, height: SIZE }));
  for (const star of stars.children as Picture[]) star.source = isRed ? 'sys_icon_star2' : 'sys_icon_star1';
}

/** What a cell shows a hero's stars with. */
interface HeroStars {
  readonly starGroup: Group;
  readonly starBg: Picture;
  readonly tenStar: Picture;
}

export function showHeroStars({ starGroup, starBg, tenStar }: HeroStars, count: number): void {
  const isEmblem = count >= STARS.emblemFrom;
  starBg.visible = tenStar.visible = isEmblem;
  starGroup.visible = !isEmblem;
  showStars(starGroup, isEmblem ? 0 : count, true);
}
