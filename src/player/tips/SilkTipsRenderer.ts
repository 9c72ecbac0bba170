/*
 * Draws one hero that suits a silk bag: the head at the left, and beside it the name and what the
 * hero gains. The entry brings only an id and a text; the star, realm and name come from the
 * current model.
 */
import { group, label } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import type { SilkDescEntry } from '../gear/silkBags';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PropsConst } from '../items/PropsConst';
import { ComHeroHeadSlot } from '../widgets/ComHeroHeadSlot';
import { heroHeadCell } from '../widgets/heroHeadCell';
import { TIP_ROOM } from './tipFrame';

const HEAD_SCALE = 0.74;
/**
 * The text starts at 100, clear of the head, and is narrower by as much, so it ends at the right
 * edge of the item.
 */
const TEXT = { x: 100, width: TIP_ROOM - 100 };

const SilkTipsItemSkin = group({ width: TIP_ROOM, height: 100 }, [
  heroHeadCell({ id: 'headItem', y: 6, scale: HEAD_SCALE }),
  label({ id: 'nameLabel', ...TEXT, y: 8, height: 28, fits: true }),
  label({ id: 'descLabel', styleName: 'newfontStyle2', ...TEXT, y: 40, height: 56, fits: true }),
]);

/** A hero that makes more of a silk bag than others. */
export class SilkTipsRenderer extends skinned(ItemRenderer<SilkDescEntry>, SilkTipsItemSkin) {
  private head: ComHeroHeadSlot | undefined;

  protected override dataChanged(): void {
    if (!this.data?.base_id) return;
    const { base_id, desc } = this.data;
    const hero = GlobalCtrl.getInstance().getCurlModel().getHeroBaseData(base_id);
    // The slot is made with the first data and kept, so later entries only update the same head.
    this.head ??= new ComHeroHeadSlot(this.headItem);
    this.head.updateData({ base_id, star: hero?.star, realm: hero?.realm });
    // The model may not know the hero. The style is then undefined and the name blank, while the
    // head still gets its id and the description is shown.
    this.nameLabel.styleName = hero && PropsConst.STYLE_COLOR_LIST[hero.star];
    this.nameLabel.text = hero?.name ?? '';
    this.descLabel.text = desc;
  }
}
