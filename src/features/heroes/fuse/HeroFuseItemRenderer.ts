import { group } from '../../../core/kit/elements';
import type { Node } from '../../../engine/display/Node';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { heroBarCard } from '../../../player/heroes/heroCard';
import { HeroItemBarSlot } from '../../../player/heroes/HeroItemBarSlot';
import type { HeroFuseTarget } from './HeroFuseConst';

const HeroFuseItemRendererSkin = group({ width: 680, height: 272 }, [
  group({ id: 'itemGroup', x: 2, y: 8, layout: row({ gap: 12 }) }, [
    heroBarCard({ id: 'item0' }),
    heroBarCard({ id: 'item1' }),
    heroBarCard({ id: 'item2' }),
    heroBarCard({ id: 'item3' }),
  ]),
]);

/** Four heroes to choose from, each with how much of it is there. */
export class HeroFuseItemRenderer extends skinned(ItemRenderer<readonly HeroFuseTarget[]>, HeroFuseItemRendererSkin) {
  private readonly cards = [this.item0, this.item1, this.item2, this.item3];
  private readonly slots = this.cards.map((card) => new HeroItemBarSlot(card));

  protected override dataChanged(): void {
    this.slots.forEach((slot, i) => slot.updateData(this.data?.[i]));
  }

  /** The card on which this one is shown, if it is in this row. */
  cardOf({ base_id, star }: HeroFuseTarget): Node | undefined {
    const at = this.data?.findIndex((one) => one.base_id === base_id && one.star === star) ?? -1;
    return this.cards[at];
  }
}
