import { group, image, label } from '../../../core/kit/elements';
import { StringUtil } from '../../../core/utils/StringUtil';
import type { Label } from '../../../engine/ui/Label';
import { element, skinned } from '../../../engine/ui/skin';
import { Group } from '../../../engine/ui/Group';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { goodsCell } from '../../../player/widgets/goodsCell';
import { ItemSlot } from '../../../player/widgets/ItemSlot';

const ENOUGH = '#8bff70';
const SHORT = '#ff3a3a';
const WIDTH = 150;

const CostCellSkin = group({ width: WIDTH, height: 154 }, [
  goodsCell({ id: 'item', x: (WIDTH - 114) / 2 }),
  image({ source: 'input_lacquer', left: 0, right: 0, y: 120, height: 34 }),
  label({
    id: 'txtLabel',
    styleName: 'number',
    size: 20,
    align: 'center',
    wraps: false,
    fits: true,
    x: 6,
    y: 124,
    width: WIDTH - 12,
    height: 26,
  }),
]);

/** What the player has, and what is asked for. */
export function showOwned(place: Label, owned: string, isEnough: boolean, wanted: string): void {
  place.runs = [{ text: owned, colour: isEnough ? ENOUGH : SHORT }, { text: `/${wanted}` }];
}

/** One part of a price: a tap on the goods says where they come from. */
export class CostCell extends skinned(Group, CostCellSkin) {
  private readonly slot = new ItemSlot(this.item);

  /** Without a cost the cell is hidden. */
  show(cost: { base_id: number; curNum: number; needNum: number } | undefined, decimals = 0): void {
    this.visible = this.includeInLayout = cost !== undefined;
    if (!cost) return;
    const { base_id, curNum, needNum } = cost;
    this.slot.updateData([], PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id));
    const wanted = decimals ? StringUtil.convertNumber(needNum, 0) : String(needNum);
    showOwned(this.txtLabel, StringUtil.convertNumber(curNum, decimals), curNum >= needNum, wanted);
  }
}

export const costCell = element(CostCell);
