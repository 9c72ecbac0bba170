import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { HeroItemSlot } from '../../player/heroes/HeroItemSlot';
import type { HandBookEntry } from '../../player/heroes/HeroRecord';
import { EWayType } from '../../player/tips/TipsConst';
import { HeroRowSkin } from '../../player/heroes/heroRow';

/** Four heroes of the handbook; whom the player never had is grey. */
export class HeroHandBookItemRenderer extends skinned(ItemRenderer<readonly HandBookEntry[]>, HeroRowSkin) {
  private readonly slots = [this.item1, this.item2, this.item3, this.item4].map((card) => new HeroItemSlot(card));

  protected override dataChanged(): void {
    this.slots.forEach((slot, i) => {
      const entry = this.data?.[i];
      slot.wayType = EWayType.handbook;
      slot.updateData(entry);
      slot.setGray(entry?.isActivate ?? true);
    });
  }
}
