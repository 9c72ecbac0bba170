import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import type { GoodsCell } from './goodsCell';
import { ItemSlot } from './ItemSlot';

/** A list's row with one kind of goods. It lets go of them when its data ask for that, and with itself. */
export abstract class SlotRenderer<T> extends ItemRenderer<T> {
  declare readonly item: GoodsCell;
  private held: ItemSlot | undefined;

  protected get slot(): ItemSlot {
    return (this.held ??= new ItemSlot(this.item));
  }

  protected release(): void {
    this.held?.destroy();
    this.held = undefined;
  }

  override destroy(): void {
    this.release();
    super.destroy();
  }
}
