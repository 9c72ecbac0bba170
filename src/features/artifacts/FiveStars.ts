import { image } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import type { Picture } from '../../engine/ui/Picture';
import { element, skinned } from '../../engine/ui/skin';
import { GodAnimalConst } from './GodAnimalConst';

const SIZE = 26;

const FiveStarsSkin = element(Group)(
  { layout: row({ gap: 1 }) },
  Array.from({ length: GodAnimalConst.MAX_STAR_LEV }, () => image({ source: 'sys_icon_star0', width: SIZE, height: SIZE })),
);

/** An artifact's stars: those that it has are alight. */
export class FiveStars extends skinned(Group, FiveStarsSkin) {
  set lit(count: number) {
    (this.children as Picture[]).forEach((star, i) => (star.source = i < count ? 'sys_icon_star1' : 'sys_icon_star0'));
  }
}

export const fiveStars = element(FiveStars, { touchEnabled: false, touchChildren: false });
