import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { HeroItemSlot } from '../../../player/heroes/HeroItemSlot';
import type { HeroRecord } from '../../../player/heroes/HeroRecord';
import { EWayType } from '../../../player/tips/TipsConst';
import { HeroRowSkin } from '../../../player/heroes/heroRow';

/** Four heroes that can be sacrificed; a tap chooses one or takes it back. */
export class HeroResolveRemderer extends skinned(ItemRenderer<readonly HeroRecord[]>, HeroRowSkin) {
  readonly cards = [this.item1, this.item2, this.item3, this.item4];
  private readonly slots = this.cards.map((card) => new HeroItemSlot(card));

  protected override dataChanged(): void {
    this.slots.forEach((slot, i) => {
      const hero = this.data?.[i];
      slot.wayType = EWayType.resolve;
      slot.updateData(hero);
      slot.setSelect(hero !== undefined && !slot.isLock && HeroCtrl.getInstance().resolve.isResolveChoice(hero.id));
    });
  }
}
