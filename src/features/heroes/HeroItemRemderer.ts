import { RedCtrl } from '../../core/RedCtrl';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroItemSlot } from '../../player/heroes/HeroItemSlot';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { EWayType } from '../../player/tips/TipsConst';
import { HeroRowSkin } from '../../player/heroes/heroRow';

const BASE_LINE_UP = 1;

/** Four of the player's heroes. A tap on one opens its window. */
export class HeroItemRemderer extends skinned(ItemRenderer<readonly HeroRecord[]>, HeroRowSkin) {
  private readonly slots = [this.item1, this.item2, this.item3, this.item4].map((card) => new HeroItemSlot(card));

  protected override dataChanged(): void {
    this.slots.forEach((slot, i) => {
      const hero = this.data?.[i];
      slot.wayType = EWayType.backpack;
      slot.updateData(hero);
      // Only who fights is worth a dot.
      const isFighting = hero?.field_list.includes(BASE_LINE_UP) ?? false;
      slot.showRed(isFighting && RedCtrl.getInstance().getRedDotIsShow(HeroConst.HERO_SYSTEM_RED_HERO_ITEM_ + hero!.id));
    });
  }
}
