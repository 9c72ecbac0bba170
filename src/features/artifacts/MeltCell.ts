/*
 * Draws one thing that can be melted and marks whether it is chosen. Artifacts and fragments both
 * come through here, but only goods that the controller finds among its artifacts get a star and a
 * level. The mark is read from `melting` while drawing, so the cell has to be drawn again when the
 * choice changes.
 */
import { group } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import { EWayType } from '../../player/tips/TipsConst';
import { goodsCell } from '../../player/widgets/goodsCell';
import { SlotRenderer } from '../../player/widgets/SlotRenderer';
import { GodAnimalCtrl } from './GodAnimalCtrl';

const MeltCellSkin = group({ width: 136, height: 130 }, [goodsCell({ id: 'item', x: 11, y: 8 })]);

/** An artifact, or fragments, that can be melted down; a tap chooses them or takes them back. */
export class MeltCell extends skinned(SlotRenderer<ItemShowData>, MeltCellSkin) {
  protected override dataChanged(): void {
    const { slot, data: goods } = this;
    if (!goods) return;
    const artifacts = GodAnimalCtrl.getInstance();
    slot.wayType = EWayType.resolve;
    slot.updateData(goods);
    if (artifacts.find(goods.id)) {
      const { lev, star } = artifacts.growthOf(goods);
      slot.setStarNum(star);
      slot.setStrengLev(lev);
    }
    slot.setSelect(artifacts.melting.isChosen(goods.id));
  }
}
