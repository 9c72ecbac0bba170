import { group } from '../../core/kit/elements';
import { RELEASE } from '../../engine/ui/Collection';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { PropsCtrl } from '../items/PropsCtrl';
import { goodsCell } from './goodsCell';
import type { GoodsRecord } from './goodsTap';
import { ItemSlot } from './ItemSlot';

const GoodsItemRendererSkin = group({ width: 126, height: 126 }, [goodsCell({ id: 'item', x: 6, y: 6 })]);

/** One of a list of rewards; a tap tells what the catalogue says of it. */
export class GoodsItemRenderer extends skinned(ItemRenderer<GoodsRecord | GoodsRecord[] | typeof RELEASE>, GoodsItemRendererSkin) {
  private slot: ItemSlot | undefined;

  protected override dataChanged(): void {
    const { data } = this;
    if (data === RELEASE) this.release();
    else if (data) this.show(Array.isArray(data) ? data[0] : data);
  }

  private show({ base_id, quantity = 0 }: GoodsRecord): void {
    this.slot ??= new ItemSlot(this.item);
    this.slot.updateData([], PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id));
    this.slot.setNum(quantity);
  }

  private release(): void {
    this.slot?.destroy();
    this.slot = undefined;
  }

  override destroy(): void {
    this.release();
    super.destroy();
  }
}
