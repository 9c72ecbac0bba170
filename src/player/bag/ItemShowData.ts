import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { Payload } from '../../net/schema';
import type { itemSchema } from '../../net/sharedSchemas';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';

/** An extra attribute of one piece: `type` is an `IEquipAttrType`. */
export interface ItemExattr {
  type: number;
  target: number;
  value: number;
  desc: string;
}

/** Goods that the player owns. The record stays the same while the goods exist: views may keep it. */
export interface ItemShowData {
  id: number;
  old_id: number;
  pos: number;
  base_id: number;
  bind: number;
  quantity: number;
  lev: number;
  /** This piece's own quality; the catalogue's may differ. */
  color: number;
  exattr: ItemExattr[];
  /** Combat power, of equipment and of seals. */
  power?: number;
  /** In a tip's own record: where the tip was opened, an `EWayType`. It decides what is offered. */
  wayType?: number;
}

/** Goods, or the empty list for an empty cell. */
export type BagCell = ItemShowData | [];

type ItemRecord = Payload<typeof itemSchema>;
/** What a hero wears is told with less. */
export type PieceRecord = Partial<ItemRecord> & Pick<ItemRecord, 'id' | 'base_id' | 'pos' | 'exattr'>;

/** Goods as the server tells them, or a piece that a hero wears. */
export function itemShowData(piece: PieceRecord): ItemShowData {
  const { id, old_id = 0, pos, base_id, bind = 0, quantity = 1, lev = 0, color = 0, exattr } = piece;
  const goods: ItemShowData = {
    id,
    old_id,
    pos,
    base_id,
    bind,
    quantity,
    lev,
    color,
    exattr: exattr.map(({ type, target, value, desc }) => ({ type, target, value, desc })),
  };
  const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
  if (row?.group === PropsConst.ITEM_GROUP_3) goods.power = GlobalCtrl.getInstance().getFighting(row.attr);
  return goods;
}
