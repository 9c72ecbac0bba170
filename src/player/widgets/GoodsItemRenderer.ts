import { group } from '../../core/kit/elements';
import { RELEASE } from '../../engine/ui/Collection';
import { skinned } from '../../engine/ui/skin';
import { PropsCtrl } from '../items/PropsCtrl';
import { goodsCell } from './goodsCell';
import type { GoodsRecord } from './goodsTap';
import { SlotRenderer } from './SlotRenderer';

const GoodsItemRendererSkin = group({ width: 126, height: 126 }, [goodsCell({ id: 'item', x: 6, y: 6 })]);

/** A record, or a list that begins with one. */
type Reward = GoodsRecord | GoodsRecord[] | typeof RELEASE;

/** One of a list of rewards; a tap tells what the catalogue says of it. */
export class GoodsItemRenderer extends skinned(SlotRenderer<Reward>, GoodsItemRendererSkin) {
  protected override dataChanged(): void {
    const goods = Array.isArray(this.data) ? this.data[0] : this.data;
    if (goods === RELEASE) this.release();
    else if (goods) {
      this.slot.updateData([], PropsCtrl.getInstance().getItemDataConfigByBaseId(goods.base_id));
      this.slot.setNum(goods.quantity ?? 0);
    }
  }
}
