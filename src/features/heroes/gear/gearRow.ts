import { AttrNameConst } from '../../../common/global/AttrNameConst';
import { group, label } from '../../../core/kit/elements';
import type { Label } from '../../../engine/ui/Label';
import { column } from '../../../engine/ui/layouts';
import type { ItemExattr } from '../../../player/bag/ItemShowData';
import { getHeroShenBingAttrList } from '../../../player/gear/divineWeapons';
import { type GearCell, gearCell } from '../../../player/gear/gearCell';
import { HeroEquipItemSlot } from '../../../player/gear/HeroEquipItemSlot';
import { equipPower } from '../../../player/gear/HeroGear';
import { getSealStrengAttr } from '../../../player/gear/sealAttributes';
import { BackpackCtrl } from '../../../player/bag/BackpackCtrl';
import { PropsConst } from '../../../player/items/PropsConst';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { countText } from '../../../player/widgets/ItemSlot';

/** A piece of gear with its name and what it gives, to be spread into a row. */
export const gearRow = [
  gearCell({ id: 'goodsItem', x: 20, y: 19 }),
  group({ x: 152, verticalCenter: 0, layout: column({ gap: 6 }) }, [
    label({ id: 'nameLabel', size: 26, wraps: false, fits: true, width: 280, height: 34 }),
    label({ id: 'label0', styleName: 'bodySmall', wraps: false, fits: true, width: 280, height: 28 }),
    label({ id: 'label1', styleName: 'bodySmall', wraps: false, fits: true, width: 280, height: 28 }),
  ]),
] as const;

interface GearRow {
  readonly goodsItem: GearCell;
  readonly nameLabel: Label;
  readonly label0: Label;
  readonly label1: Label;
}

interface Piece {
  base_id: number;
  id: number;
  quantity?: number;
  exattr: ItemExattr[];
}

/** Equipment says what it gives and what that is worth, weapons and seals what they give at their level. */
function linesOf({ base_id, exattr }: Piece, group: number): string[] {
  const backpack = BackpackCtrl.getInstance();
  const props = PropsCtrl.getInstance();
  if (group === PropsConst.ITEM_GROUP_3) {
    // Of several attributes the last one stands for all.
    const [key, value] = Object.entries(props.getItemDataConfigByBaseId(base_id)?.attr || {}).at(-1) ?? [];
    return [key ? `${AttrNameConst.GETATTRNAME(Number(key))}：${value}` : '', `战力：${equipPower(base_id)}`];
  }
  const attrs =
    group === PropsConst.ITEM_GROUP_11
      ? getHeroShenBingAttrList(base_id, backpack.getShenBingStrengLev({ exattr }))
      : getSealStrengAttr(base_id, backpack.getSealStrengLev(exattr));
  return attrs.map(({ key, value }) => `${AttrNameConst.GETATTRNAME(key)}：${value}`);
}

/** The cell opens nothing: the row's button does what there is to do. */
export function showGearRow(row: GearRow, piece: Piece): void {
  const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(piece.base_id);
  if (!goods) return;
  const slot = (row.goodsItem.filledBy as HeroEquipItemSlot | undefined) ?? new HeroEquipItemSlot(row.goodsItem, true);
  slot.updateData(piece);
  const { exattr, quantity = 1 } = piece;
  const strengthened = BackpackCtrl.getInstance().getSealStrengLev(exattr);
  // Where other pieces have their number, a seal's level has a plus.
  slot.setStrengLev(0);
  slot.setNum(strengthened ? `+${strengthened}` : quantity > 1 ? countText(quantity) : '');
  const level = BackpackCtrl.getInstance().getShenBingStrengLev(piece);
  if (level) slot.setJlLev(level);
  row.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST1[goods.color];
  row.nameLabel.text = goods.name;
  const [first = '', second = ''] = linesOf(piece, goods.group);
  row.label0.text = first;
  row.label1.text = second;
}
