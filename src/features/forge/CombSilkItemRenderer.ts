import { group, image } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { gearCell } from '../../player/gear/gearCell';
import { CombCtrl } from './CombCtrl';
import { CombSilkItemSlot, NCombSilkItemSlot } from './CombSilkItemSlot';

const CombSilkItemSkin = group({ width: 166, height: 132 }, [
  gearCell({ id: 'item', x: 26, y: 10, centred: true }),
  image({ id: 'gouImg', source: 'gou', x: 47, y: 31, touchEnabled: false }),
]);

/** A silk bag that can be made; a tap chooses it. */
export class CombSilkItemRenderer extends skinned(ItemRenderer<number>, CombSilkItemSkin) {
  private readonly slot = new CombSilkItemSlot(this.item);

  protected override dataChanged(): void {
    if (!this.data) return;
    this.slot.wayType = NCombSilkItemSlot.itemType.target;
    this.slot.updateData({ base_id: this.data });
    this.gouImg.visible = this.data === CombCtrl.getInstance().getTargetSilkBaseId();
  }
}
