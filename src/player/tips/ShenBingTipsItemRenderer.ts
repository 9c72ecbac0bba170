/*
 * Draws one talent of a divine weapon, in one style when it is active and in another when it
 * isn't.
 */
import { group, label } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { TIP_ROOM } from './tipFrame';
import type { ShenBingTalentLine } from './tipRecords';

/**
 * No height is fixed here: it comes from the text with 5 above and below, so a long talent makes a
 * taller item.
 */
const ShenBingTipsItemSkin = group({ width: TIP_ROOM }, [label({ id: 'label', top: 5, bottom: 5, width: TIP_ROOM })]);

/** A talent that a level of a divine weapon wakes. */
export class ShenBingTipsItemRenderer extends skinned(ItemRenderer<ShenBingTalentLine>, ShenBingTipsItemSkin) {
  protected override dataChanged(): void {
    // A talent with a level of 0 or none is skipped, and the label stays as it was.
    if (!this.data?.lev) return;
    this.label.text = this.data.desc;
    this.label.styleName = this.data.isActivate ? 'newfontStyle28' : 'newfontStyle84';
  }
}
