import { BackpackConst } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import type { ComNumberBarUi } from '../../player/widgets/ComNumberBarUi';
import { GoodsDialog } from './GoodsDialog';

/** A dialog that asks how many of some goods, and offers all of them at first. */
export abstract class StackDialog extends GoodsDialog {
  declare readonly numberBar: ComNumberBarUi;
  private countNow: (() => number) | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(BackpackConst.BACKPACK_CHANGED, this.countAnew, this);
  }

  protected offerAll(countNow: () => number): void {
    this.countNow = countNow;
    this.numberBar.setMaxNum(countNow());
    this.numberBar.setCurNum(countNow());
  }

  protected offerStack({ id, quantity }: ItemShowData): void {
    this.offerAll(() => Math.min(quantity, BackpackCtrl.getInstance().GetItemById(id)?.quantity ?? 0));
  }

  /** What the player did last may be answered while he chooses: then there are fewer, or none. */
  private countAnew(): void {
    const { countNow, numberBar } = this;
    if (!countNow) return;
    const most = countNow();
    numberBar.setMaxNum(most);
    numberBar.setCurNum(Math.min(numberBar.getCurNumber(), most));
    if (!most) this.onHide();
  }
}
