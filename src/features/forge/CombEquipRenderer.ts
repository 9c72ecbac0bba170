import { group } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { gearCell } from '../../player/gear/gearCell';
import { HeroEquipItemSlot } from '../../player/gear/HeroEquipItemSlot';
import { EWayType } from '../../player/tips/TipsConst';
import type { CombTargetEntry } from './CombConst';

const CombEquipSkin = group({ width: 166, height: 132 }, [gearCell({ id: 'item', x: 26, y: 10, centred: true })]);

/** Something that can be forged; a tap chooses it. */
export class CombEquipRenderer extends skinned(ItemRenderer<CombTargetEntry>, CombEquipSkin) {
  private readonly slot = new HeroEquipItemSlot(this.item);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, is_select, is_red } = this.data;
    this.slot.wayType = EWayType.comb;
    if (this.slot.getItemData()?.base_id !== base_id) this.slot.updateData({ base_id });
    this.slot.setSelect(is_select);
    this.slot.setRed(is_red);
  }
}
