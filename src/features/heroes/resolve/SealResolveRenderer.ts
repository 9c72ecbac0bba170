import { group } from '../../../core/kit/elements';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import type { ItemShowData } from '../../../player/bag/ItemShowData';
import { gearCell } from '../../../player/gear/gearCell';
import { HeroEquipItemSlot } from '../../../player/gear/HeroEquipItemSlot';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { EWayType } from '../../../player/tips/TipsConst';

const SealResolveSkin = group({ width: 136, height: 130 }, [gearCell({ id: 'item', x: 11, y: 8 })]);

/** A seal that can be resolved; a tap chooses it or takes it back. */
export class SealResolveRenderer extends skinned(ItemRenderer<ItemShowData>, SealResolveSkin) {
  private readonly slot = new HeroEquipItemSlot(this.item);

  protected override dataChanged(): void {
    const { slot, data: seal } = this;
    slot.wayType = EWayType.resolve;
    slot.updateData(seal);
    if (seal) slot.setSelect(HeroCtrl.getInstance().sealResolve.isResolveChoice(seal.id));
  }
}
