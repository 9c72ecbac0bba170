import { group } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { type Skin, skinned } from '../../engine/ui/skin';
import type { EWayType } from '../tips/TipsConst';
import { type HeroBarCard, heroBarCard, type HeroCard, heroCard } from './heroCard';
import { HeroConst } from './HeroConst';
import { HeroItemBarSlot } from './HeroItemBarSlot';
import { HeroItemSlot } from './HeroItemSlot';
import type { CardHero } from './heroTaps';

const { COLUMN_MAX_COUNT: ABREAST } = HeroConst;
const CARD = { width: 160, gap: 12 };
const ROW = { width: 680, height: 238 };
const LIFE_BAR = 32;

/** More cards than usual are smaller. */
const rowSkin = <Card extends Skin>(abreast: number, card: (name: string) => Card, height = ROW.height) => {
  const scale = (ROW.width + CARD.gap - 4) / (abreast * (CARD.width + CARD.gap));
  const cards = Array.from({ length: abreast }, (_, i) => card(`item${i + 1}`));
  return group({ width: ROW.width, height: Math.ceil(height * scale) }, [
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
  class extends skinned(
    ItemRenderer<readonly Hero[]>,
    rowSkin(abreast, (name) => heroCard({ name })),
  ) {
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

/** The same where wounds stay: below each card stands the life that the hero has left, as a share. */
export const heroLifeRow = <Hero extends CardHero>(
  way: EWayType.expedition | EWayType.expeditionPray,
  lifeOf: (hero: Hero) => number,
  mark?: (slot: HeroItemSlot, hero: Hero) => void,
  abreast: number = ABREAST,
) =>
  class extends skinned(
    ItemRenderer<readonly Hero[]>,
    rowSkin(abreast, (name) => heroBarCard({ name }), ROW.height + LIFE_BAR),
  ) {
    readonly cards = this.itemGroup.children as HeroBarCard[];
    readonly slots = this.cards.map((card) => new HeroItemBarSlot(card));

    protected override dataChanged(): void {
      this.slots.forEach((slot, i) => {
        const hero = this.data?.[i];
        slot.setWayType(way);
        slot.updateData(hero && { ...hero, hpValue: lifeOf(hero), maxHpValue: 1 });
        if (hero) mark?.(slot.itemSlot, hero);
      });
    }

    cardOf(isIt: (hero: Hero) => boolean): HeroBarCard | undefined {
      return this.cards[this.data?.findIndex(isIt) ?? -1];
    }
  };

/** Heroes, or anything else of which some stand abreast. */
export function inRows<Item>(items: readonly Item[], abreast: number = ABREAST): Item[][] {
  const rows: Item[][] = [];
  for (let first = 0; first < items.length; first += abreast) rows.push(items.slice(first, first + abreast));
  return rows;
}
