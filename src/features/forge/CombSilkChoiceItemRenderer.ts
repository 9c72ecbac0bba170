import { group } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { EWayType } from '../../player/tips/TipsConst';
import { goodsCell } from '../../player/widgets/goodsCell';
import { SlotRenderer } from '../../player/widgets/SlotRenderer';
import { CombCtrl } from './CombCtrl';

const CombSilkChoiceItemSkin = group({ width: 126, height: 126 }, [goodsCell({ id: 'item', x: 6, y: 6 })]);

/** A silk bag that could be used up; a tap ticks it. */
export class CombSilkChoiceItemRenderer extends skinned(SlotRenderer<ItemShowData>, CombSilkChoiceItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, base_id } = this.data;
    this.slot.wayType = EWayType.combChoiceSilk;
    this.slot.updateData(this.data, PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id));
    this.slot.setSelectStatus(CombCtrl.getInstance().isHasChoice(id));
  }
}
