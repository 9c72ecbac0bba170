import { group } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { heroCard } from '../../player/heroes/heroCard';
import { HeroItemSlot } from '../../player/heroes/HeroItemSlot';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { EWayType } from '../../player/tips/TipsConst';
import { EmbattleCtrl } from './EmbattleCtrl';

export const CARDS = { x: 2, y: 6, width: 160, gap: 12, rowHeight: 236 };

const EmbattleItemRendererSkin = group({ width: 680, height: CARDS.rowHeight }, [
  group({ id: 'itemGroup', x: CARDS.x, y: CARDS.y, layout: row({ gap: CARDS.gap }) }, [
    heroCard({ id: 'item0' }),
    heroCard({ id: 'item1' }),
    heroCard({ id: 'item2' }),
    heroCard({ id: 'item3' }),
  ]),
]);

/** Four heroes to choose from; who stands in the team has a tick. */
export class EmbattleItemRemderer extends skinned(ItemRenderer<readonly HeroRecord[]>, EmbattleItemRendererSkin) {
  private readonly slots = [this.item0, this.item1, this.item2, this.item3].map((card) => new HeroItemSlot(card));

  protected override dataChanged(): void {
    this.slots.forEach((slot, i) => {
      const hero = this.data?.[i];
      slot.wayType = EWayType.embattle;
      slot.updateData(hero);
      slot.setSelect(hero !== undefined && EmbattleCtrl.getInstance().isEmbattleChoice(hero));
    });
  }
}
