import { group, label } from '../../../core/kit/elements';
import type { Label } from '../../../engine/ui/Label';
import { column } from '../../../engine/ui/layouts';
import { PropsConst } from '../../../player/items/PropsConst';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { goodsCell } from '../../../player/widgets/goodsCell';
import type { ItemSlot } from '../../../player/widgets/ItemSlot';

/** A silk bag with its name and what it does, to be spread into a row; the texts leave room for what stands beside them. */
export const silkRow = (width: number) =>
  [
    goodsCell({ id: 'item', x: 18, y: 19 }),
    group({ x: 148, verticalCenter: 0, layout: column({ gap: 6 }) }, [
      label({ id: 'nameLabel', wraps: false, fits: true, width, height: 32 }),
      label({ id: 'descLabel', styleName: 'bodySmall', width }),
    ]),
  ] as const;

interface SilkRow {
  readonly nameLabel: Label;
  readonly descLabel: Label;
}

/** Without a text of its own the row says what the catalogue does. */
export function showSilkRow(row: SilkRow, slot: ItemSlot, baseId: number, text?: string): void {
  const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId);
  slot.updateData([], goods);
  if (!goods) return;
  row.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST1[goods.color];
  row.nameLabel.text = goods.name;
  row.descLabel.text = text ?? goods.desc;
}
