/*
 * Draws one choice of a gift with its goods cell, name and check box. Ticking writes straight into
 * the GiftChoice object and announces it by event; the renderer doesn't untick its neighbours,
 * which is left to whoever listens.
 */
import { checkBox, group, image, label } from '../../core/kit/elements';
import { CHANGE } from '../../engine/ui/Toggle';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { BackpackConst, type GiftChoice } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';

const BackpackGiftItemRendererSkin = group({ width: 604, height: 144 }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, height: 140 }),
  goodsCell({ id: 'goodsItem', x: 22, y: 12 }),
  checkBox({ id: 'cBox', x: 522, y: 46 }, [
    // A tap anywhere beside the goods counts.
    group({ x: -380, y: -46, width: 462, height: 140, touchEnabled: true }, [
      label({ id: 'nameLabel', x: 12, y: 54, width: 340, height: 32, fits: true }),
    ]),
  ]),
]);

/** One of the things inside a gift, to be ticked. */
export class BackpackGiftItemRenderer extends skinned(ItemRenderer<GiftChoice>, BackpackGiftItemRendererSkin) {
  /**
   * Field initialisers run after the base constructor, so the skin's parts must exist by then.
   */
  private readonly slot = new ItemSlot(this.goodsItem);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cBox.addEventListener(CHANGE, this.choose, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    // A choice without a table row leaves the cell as it was, so lists should be filtered before
    // they are shown.
    if (!data?.base_data) return;
    const { base_data: row, is_choice: isChosen = false } = data;
    this.cBox.selected = isChosen;
    this.slot.updateData([], row);
    this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST1[row.color];
    this.nameLabel.text = row.name;
  }

  private choose(): void {
    if (!this.data) return;
    // The flag has to be written before the event goes out, because the listener reads is_choice
    // from the same object.
    this.data.is_choice = this.cBox.selected;
    BackpackCtrl.getInstance().sendEvent(BackpackConst.SELECT_GIFT_CHANGE_HANDLER, this.data);
  }
}
