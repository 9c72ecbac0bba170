import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { HeroItemSlot } from '../../player/heroes/HeroItemSlot';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { EWayType } from '../../player/tips/TipsConst';
import { HeroRowSkin } from '../../player/heroes/heroRow';

/** Four heroes that can be given for a new star. */
export class HeroChoiceItemRenderer extends skinned(ItemRenderer<readonly HeroRecord[]>, HeroRowSkin) {
  private readonly slots = [this.item1, this.item2, this.item3, this.item4].map((card) => new HeroItemSlot(card));

  protected override dataChanged(): void {
    const { picking } = HeroCtrl.getInstance();
    this.slots.forEach((slot, i) => {
      const hero = this.data?.[i];
      slot.wayType = EWayType.heroChoiceUi;
      slot.updateData(hero, true, picking?.refusesLocked);
      slot.setSelect(hero !== undefined && picking?.choices.isTicked(hero.id) === true);
    });
  }
}
