import { group } from '../../../core/kit/elements';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import { heroCard } from '../../../player/heroes/heroCard';
import { HeroItemSlot } from '../../../player/heroes/HeroItemSlot';
import type { HeroRecord } from '../../../player/heroes/HeroRecord';
import { EWayType } from '../../../player/tips/TipsConst';

const RoleInfoItemSkin = group({ width: 160, height: 224 }, [heroCard({ id: 'card' })]);

/** An empty place of the line-up. */
const NOBODY = { base_id: 0, star: -1 };

/** One place of another player's line-up. A tap tells more of the hero. */
export class RoleInfoUiItemRenderer extends skinned(ItemRenderer<HeroRecord | undefined>, RoleInfoItemSkin) {
  private slot: HeroItemSlot | undefined;

  protected override dataChanged(): void {
    this.slot ??= new HeroItemSlot(this.card);
    this.slot.wayType = EWayType.roleInfoUi;
    this.slot.updateData(this.data ?? NOBODY, this.data !== undefined);
  }
}
