/*
 * Shows a row of up to five heroes as heads, for use in a list. The group `heads` and the function
 * `headSlots` are exported so that other skins can have the same row.
 */
import { group } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { ComHeroHeadSlot, itemType } from '../../player/widgets/ComHeroHeadSlot';
import { type HeroHeadCell, heroHeadCell } from '../../player/widgets/heroHeadCell';
import { AdventureCtrl } from './AdventureCtrl';

/** Heads of heroes whom the player can pick, or has picked. */
export const heads = group({ id: 'itemGroup', layout: row({ gap: 12 }) }, [
  heroHeadCell({ name: 'item0' }),
  heroHeadCell({ name: 'item1' }),
  heroHeadCell({ name: 'item2' }),
  heroHeadCell({ name: 'item3' }),
  heroHeadCell({ name: 'item4' }),
]);

/**
 * Wraps each cell in a slot of the type adventureHero. The slots keep the order of the cells, so
 * the index of a hero in a row is also that of his slot.
 */
export const headSlots = (cells: readonly HeroHeadCell[]): ComHeroHeadSlot[] =>
  cells.map((cell) => {
    const slot = new ComHeroHeadSlot(cell, false);
    slot.setType(itemType.adventureHero);
    return slot;
  });

/** Five of the player's heroes. */
export class AdventureHeroItemRenderer extends skinned(
  ItemRenderer<readonly HeroRecord[]>,
  group({ width: 618, height: 126 }, [heads]),
) {
  private readonly slots = headSlots(this.itemGroup.children as HeroHeadCell[]);

  /**
   * A short row leaves the last slots without a hero: with three heroes, slots 3 and 4 get
   * undefined and are hidden. The selection is asked from AdventureCtrl only here, so a row must
   * get its data again when the choice changes.
   */
  protected override dataChanged(): void {
    this.slots.forEach((slot, i) => {
      const hero = this.data?.[i];
      slot.updateData(hero);
      slot.setIsVisible(hero !== undefined);
      slot.setSelect(hero !== undefined && AdventureCtrl.getInstance().checkIsChoiceFightList(hero));
    });
  }
}
