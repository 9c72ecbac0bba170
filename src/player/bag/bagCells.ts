import { RedCtrl } from '../../core/RedCtrl';
import { PropsCtrl } from '../items/PropsCtrl';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import { BackpackConst } from './BackpackConst';
import type { BagCell, ItemShowData } from './ItemShowData';

/** The cells side by side; the last row may be shorter. */
export type BagRow = readonly BagCell[];

/** Empty cells stand back behind the goods. */
export const EMPTY_ALPHA = 0.45;

export const isGoods = (cell: BagCell | undefined): cell is ItemShowData => cell !== undefined && !Array.isArray(cell);

export const rowOf = ({ base_id }: { base_id: number }): ItemDataConfig | undefined =>
  PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);

export const hasRedDot = ({ id }: ItemShowData): boolean =>
  RedCtrl.getInstance().getRedDotIsShow(BackpackConst.BACKPACK_SYSTEM_RED_ITEM_ + id);
