import type { Group } from '../../engine/ui/Group';
import { Picture } from '../../engine/ui/Picture';

const SIZE = { star: 22, emblem: 36 };

/** From six stars on they are counted anew, in red; ten stars of a hero become one emblem. */
export const STARS = { redFrom: 6, emblemFrom: 10 };

function fill(stars: Group, count: number, source: string, size: number): void {
  while (stars.numChildren > count) stars.children[count].destroy();
  while (stars.numChildren < count) stars.addChild(new Picture());
  for (const star of stars.children as Picture[]) {
    star.setSize(size, size);
    star.source = source;
  }
}

/** Fills a group with this many small stars; those that are there already are used again. */
export function showStars(stars: Group, count: number, canBeRed: boolean): void {
  if (canBeRed && count >= STARS.redFrom) fill(stars, count - STARS.redFrom + 1, 'sys_icon_star2', SIZE.star);
  else fill(stars, Math.max(count, 0), 'sys_icon_star1', SIZE.star);
}

/** Where a hero's stars are compared with his next ones, emblems stand in their row. */
export function showStarRow(stars: Group, count: number): void {
  if (count < STARS.emblemFrom) showStars(stars, count, true);
  else fill(stars, count - STARS.emblemFrom + 1, 'sys_icon_star3', SIZE.emblem);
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
