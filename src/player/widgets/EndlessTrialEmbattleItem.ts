import { group, progressBar } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { heroCard } from '../heroes/heroCard';
import { HeroItemSlot } from '../heroes/HeroItemSlot';
import type { CardHero } from '../heroes/heroTaps';

const BAR = { x: 4, y: 230, width: 152, height: 24 };

const EndlessTrialEmbattleItemSkin = group({ width: 160, height: BAR.y + BAR.height }, [
  heroCard({ id: 'item' }),
  progressBar({ id: 'progress', ...BAR }),
]);

/** A hero of a team with the life that it has left. It only shows him: taps go through it. */
export class EndlessTrialEmbattleItem extends skinned(Group, EndlessTrialEmbattleItemSkin) {
  private readonly slot = new HeroItemSlot(this.item, true);

  constructor() {
    super();
    this.progress.labelFunction = undefined;
  }

  /** Without a hero its place stays free. */
  updateData(hero?: CardHero & { hp: number; hp_max: number }): void {
    this.visible = hero !== undefined;
    this.slot.updateData(hero);
    if (!hero) return;
    Object.assign(this.progress, { maximum: hero.hp_max, value: hero.hp });
    this.slot.setDie(hero.hp === 0);
  }
}

export const endlessTrialEmbattleItem = element(EndlessTrialEmbattleItem);
