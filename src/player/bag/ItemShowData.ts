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
  /** Where it was last shown, an `EWayType`: decides what its tip offers. */
  wayType?: number;
}

/** Goods, or the empty list for an empty cell. */
export type BagCell = ItemShowData | [];
