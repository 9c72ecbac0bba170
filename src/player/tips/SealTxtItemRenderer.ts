/*
 * Draws one line of text about a seal, in the font style whose number comes with the line.
 */
import { group, label } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { TIP_ROOM } from './tipFrame';
import type { SealTxtLine } from './tipRecords';

const SealTxtItemSkin = group({ width: TIP_ROOM, height: 32 }, [
  label({ id: 'txtLabel', wraps: false, fits: true, width: TIP_ROOM, height: 28 }),
]);

/** A line about a seal. */
export class SealTxtItemRenderer extends skinned(ItemRenderer<SealTxtLine>, SealTxtItemSkin) {
  protected override dataChanged(): void {
    // A style of 0 counts as none, and the label then keeps what it had. A style of 28 becomes
    // newfontStyle28.
    if (!this.data?.style) return;
    this.txtLabel.styleName = `newfontStyle${this.data.style}`;
    this.txtLabel.text = this.data.string;
  }
}
