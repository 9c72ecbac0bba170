import { group, image, label, list } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { goodsCell } from '../../player/widgets/goodsCell';
import { SlotRenderer } from '../../player/widgets/SlotRenderer';
import type { ProbabilityEntry, ProbabilityGroup } from './officeRecords';

const FIVE_STARS = 5;
const CELL = { width: 138, height: 156 };
export const BLOCK_WIDTH = CELL.width * 4 + 24;

const ProbabilityItemSkin = group(CELL, [
  goodsCell({ id: 'item', x: 12, y: 4 }),
  label({ id: 'valueLabel', styleName: 'name', size: 22, align: 'center', y: 122, width: CELL.width }),
]);

/** One thing that a summon may bring, and how often it does. */
class ProbabilityItemRenderer extends skinned(SlotRenderer<ProbabilityEntry>, ProbabilityItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, num, probability } = this.data;
    this.slot.updateData([], PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id));
    this.slot.setNum(num);
    this.valueLabel.text = `${probability / 100}%`;
  }
}

const GeneralProbabilityItemSkin = group({ width: BLOCK_WIDTH }, [
  image({ source: 'row_lacquer', left: 0, right: 0, y: 0, height: 54 }),
  label({ id: 'titleLabel', styleName: 'nameOnDark', size: 22, horizontalCenter: 0, y: 13 }),
  list({ id: 'itemList', x: 12, y: 64, itemRenderer: ProbabilityItemRenderer, layout: { abreast: 4, gap: 6, gapAbreast: 0 } }),
]);

/** All heroes of some stars that a summon may bring. */
export class GeneralProbabilityItem extends skinned(ItemRenderer<ProbabilityGroup>, GeneralProbabilityItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { star, itemList } = this.data;
    this.titleLabel.text = star === FIVE_STARS ? '5星武将（武将掉落概率10%，碎片掉落概率20%）' : '4星武将（武将掉落概率70%）';
    this.itemList.show(itemList);
  }
}
