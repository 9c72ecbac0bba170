import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { HeroRowSkin } from '../../player/heroes/heroRow';
import type { HeroCard } from '../../player/heroes/heroCard';
import { HeroItemSlot } from '../../player/heroes/HeroItemSlot';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { EWayType } from '../../player/tips/TipsConst';

/** Four heroes that can be exchanged. A tap picks one. */
export class GeneralOfficeHeroItemRemderer extends skinned(ItemRenderer<readonly HeroRecord[]>, HeroRowSkin) {
  private readonly cards = [this.item1, this.item2, this.item3, this.item4];
  private readonly slots = this.cards.map((card) => new HeroItemSlot(card));

  protected override dataChanged(): void {
    this.slots.forEach((slot, i) => {
      slot.wayType = EWayType.generalOfficeUi;
      slot.updateData(this.data?.[i]);
    });
  }

  cardOf(id: number): HeroCard | undefined {
    return this.cards[this.data?.findIndex((hero) => hero.id === id) ?? -1];
  }
}
