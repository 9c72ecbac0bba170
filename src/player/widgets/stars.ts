import type { Group } from '../../engine/ui/Group';
import { Picture } from '../../engine/ui/Picture';

const SIZE = 22;

/** Fills a group with this many small stars; those that are there already are used again. */
export function showStars(stars: Group, count: number, source: string): void {
  while (stars.numChildren > count) stars.children[count].destroy();
  while (stars.numChildren < count) stars.addChild(Object.assign(new Picture(), { width: SIZE, height: SIZE }));
  for (const star of stars.children as Picture[]) star.source = source;
}
