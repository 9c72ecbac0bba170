/*
 * Lets the player pick a number and uses that many goods of one stack. The stack comes in with the
 * BACKPACK_BATCH_USE_SET_DATA event; its handler keeps it, shows it and has the inherited
 * offerStack prepare the number bar. The button then reads the bar and passes the kept stack on to
 * BackpackCtrl, so the event has to come before the tap.
 */
import { goldButton, group, label } from '../../core/kit/elements';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { numberBar } from '../../player/widgets/ComNumberBarUi';
import { goodsCell } from '../../player/widgets/goodsCell';
import { BackpackConst } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import { rowOf } from '../../player/bag/bagCells';
import { StackDialog } from './StackDialog';

const BackpackBatchUseUiSkin = group({}, [
  group({ id: 'group', width: 640, height: 480, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('批量使用'),
    group({ id: 'uiGroup', left: 0, right: 0, top: 0, bottom: 0 }, [
      goodsCell({ id: 'goodsItem', horizontalCenter: 0, y: 104 }),
      label({ id: 'nameLabel', align: 'center', fits: true, horizontalCenter: 0, y: 226, width: 400, height: 34 }),
      numberBar({ id: 'numberBar', horizontalCenter: 0, y: 272 }),
      goldButton({ id: 'okBtn', label: '使用', horizontalCenter: 0, bottom: 40 }),
    ]),
  ]),
]);

/** Asks how many of a stack to use at once. */
export class BackpackBatchUseUi extends skinned(StackDialog, BackpackBatchUseUiSkin) {
  private goods: ItemShowData | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTweenObject(this.group);
    this.addClick(this.okBtn, this.clickOk);
    this.addDataEventListener(BackpackConst.BACKPACK_BATCH_USE_SET_DATA, this.setGoods, this);
  }

  /**
   * Goods without a table row are ignored before anything is kept, so the field and the display
   * always change together.
   */
  private setGoods(goods: ItemShowData): void {
    const row = rowOf(goods);
    if (!row) return;
    this.goods = goods;
    this.showGoods(goods, row, PropsConst.STYLE_COLOR_LIST1);
    this.offerStack(goods);
  }

  /**
   * Closes in either case; while no goods have been set, it sends nothing.
   */
  private clickOk(): void {
    if (this.goods) BackpackCtrl.getInstance().useGoods(this.goods.base_id, this.goods.id, this.numberBar.getCurNumber());
    this.onHide();
  }
}
