import { group, image, label } from '../../../core/kit/elements';
import { Group } from '../../../engine/ui/Group';
import { element, skinned } from '../../../engine/ui/skin';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { ComHeroHeadSlot, type HeadHero } from '../../../player/widgets/ComHeroHeadSlot';
import { heroHeadCell } from '../../../player/widgets/heroHeadCell';

export const ROW = { width: 672, height: 142 };

const LentHeroSkin = group(ROW, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 4 }),
  heroHeadCell({ id: 'heroItem', x: 18, y: 12 }),
  image({ id: 'careerImg', x: 148, y: 12, width: 40, height: 40 }),
  label({ id: 'nameLabel', styleName: 'name', wraps: false, fits: true, x: 196, y: 16, width: 240, height: 32 }),
  image({ source: 'icon_power', x: 148, y: 58, width: 32, height: 32 }),
  label({ id: 'powerLabel', styleName: 'numberOnPaper', size: 22, x: 188, y: 58 }),
]);

/** A line about a hero who is lent, or could be. */
export class LentHero extends skinned(Group, LentHeroSkin) {
  private readonly head = new ComHeroHeadSlot(this.heroItem);

  show(hero: HeadHero & { name: string; fc: number; career: number }): void {
    this.head.updateData(hero);
    this.careerImg.source = HeroConst.HERO_CAREER_ICON_LIST2[hero.career];
    this.nameLabel.text = hero.name;
    this.powerLabel.text = hero.fc;
  }
}

export const lentHero = element(LentHero);
