import { group, image } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { goodsCell } from './goodsCell';
import { ItemSlot } from './ItemSlot';
import { price } from './Price';

const WIDTH = 150;

const CostCellSkin = group({ width: WIDTH, height: 154 }, [
  goodsCell({ id: 'item', x: (WIDTH - 114) / 2 }),
  image({ source: 'input_lacquer', left: 0, right: 0, y: 120, height: 34 }),
  price({
    id: 'price',
    showsOwned: true,
    size: 20,
    align: 'center',
    verticalAlign: 'middle',
    wraps: false,
    fits: true,
    x: 6,
    y: 122,
    width: WIDTH - 12,
    height: 30,
  }),
]);

export interface Cost {
  base_id: number;
  needNum: number;
  /** What the player has: not every piece of goods will do. */
  curNum: number;
}

/** One part of a price, as a cell of goods with a number below: a tap on the goods says where they come from. */
export class CostCell extends skinned(Group, CostCellSkin) {
  private readonly slot = new ItemSlot(this.item);

  get isShort(): boolean {
    return this.price.isShort;
  }

  /** Without a cost the cell is hidden. */
  show(cost: Cost | undefined): void {
    this.visible = this.includeInLayout = cost !== undefined;
    if (!cost) return;
    const { base_id, needNum, curNum } = cost;
    this.slot.updateData([], PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id));
    const isCurrency = PropsConst.moneyTypeBaseIdList.includes(base_id);
    this.price.ask(needNum, isCurrency ? base_id : () => curNum);
  }
}

export const costCell = element(CostCell);
