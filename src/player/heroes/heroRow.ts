import { group } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { EWayType } from '../tips/TipsConst';
import { type HeroCard, heroCard } from './heroCard';
import { HeroConst } from './HeroConst';
import { HeroItemSlot } from './HeroItemSlot';
import type { CardHero } from './heroTaps';

const { COLUMN_MAX_COUNT: ABREAST } = HeroConst;
const CARD = { width: 160, gap: 12 };
const ROW = { width: 680, height: 238 };

/** More cards than usual are smaller. */
const rowSkin = (abreast: number) => {
  const scale = (ROW.width + CARD.gap - 4) / (abreast * (CARD.width + CARD.gap));
  const cards = Array.from({ length: abreast }, (_, i) => heroCard({ name: `item${i + 1}` }));
  return group({ width: ROW.width, height: Math.ceil(ROW.height * scale) }, [
    group({ id: 'itemGroup', x: 2, y: 8 * scale, scale, layout: row({ gap: CARD.gap }) }, cards),
  ]);
};

/**
 * The row of a list that shows as many heroes as stand abreast: what a tap does, and what a card shows besides its hero.
 * `class ChoiceRow extends heroRow<HeroRecord>(EWayType.choice, (slot, { id }) => slot.setSelect(isChosen(id))) {}`
 */
export const heroRow = <Hero extends CardHero>(
  way: EWayType,
  mark?: (slot: HeroItemSlot, hero: Hero) => void,
  abreast: number = ABREAST,
) =>
  class extends skinned(ItemRenderer<readonly Hero[]>, rowSkin(abreast)) {
    readonly cards = this.itemGroup.children as HeroCard[];
    readonly slots = this.cards.map((card) => new HeroItemSlot(card));

    protected override dataChanged(): void {
      this.slots.forEach((slot, i) => {
        const hero = this.data?.[i];
        slot.wayType = way;
        slot.updateData(hero);
        if (hero) mark?.(slot, hero);
      });
    }

    /** The card on which this one is shown, if it is in this row. */
    cardOf(isIt: (hero: Hero) => boolean): HeroCard | undefined {
      return this.cards[this.data?.findIndex(isIt) ?? -1];
    }
  };

/** Heroes, or anything else of which some stand abreast. */
export function inRows<Item>(items: readonly Item[], abreast: number = ABREAST): Item[][] {
  const rows: Item[][] = [];
  for (let first = 0; first < items.length; first += abreast) rows.push(items.slice(first, first + abreast));
  return rows;
}
