import { group } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import type { AwardGoods } from '../bag/BackpackConst';
import { goodsCell } from '../widgets/goodsCell';
import type { ItemSlot } from '../widgets/ItemSlot';
import { SlotRenderer } from '../widgets/SlotRenderer';

const SMALL = 0.8;
const GoodItemSkin = group({ width: 122, height: 122 }, [goodsCell({ id: 'item', x: 4, y: 4 })]);

/** One of a window's rewards: its list gives each renderer a list of one, or a word to let go of it. */
abstract class AwardRenderer extends skinned(SlotRenderer<readonly AwardGoods[] | string>, GoodItemSkin) {
  protected override dataChanged(): void {
    const { data } = this;
    const goods = typeof data === 'string' ? undefined : data?.[0];
    if (!goods) {
      this.release();
      return;
    }
    this.slot.updateData(goods);
    this.mark(this.slot, goods);
  }

  protected abstract mark(slot: ItemSlot, goods: AwardGoods): void;
}

/** Smaller than other cells; marks what is given twice. */
export class BackpackGetArwardItemRemderer extends AwardRenderer {
  constructor() {
    super();
    this.item.scale = SMALL;
    this.setSize(this.width * SMALL, this.height * SMALL);
  }

  protected mark(slot: ItemSlot, { is_show_double: isDouble = false }: AwardGoods): void {
    slot.setDoubleFlag(isDouble);
  }
}

/** Marks what only the first victory gives. */
export class BackpackGetArwardItemRemderer2 extends AwardRenderer {
  protected mark(slot: ItemSlot, { is_special_goods: special }: AwardGoods): void {
    slot.setFirstPassFlag(special === 1);
  }
}
