import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import type { EquipSellSummary } from './BackpackConst';

/** What the player has agreed to sell: later changes of the bag don't change it. */
export interface Sale {
  goods: { id: number; quantity: number }[];
  summary: EquipSellSummary;
}

/** Picks equipment of the bag by the pieces' own colours and the catalogue's stars. */
export function pickEquipment(colors: readonly number[], stars: readonly number[]): Sale {
  const props = PropsCtrl.getInstance();
  const equipment = props
    .findGoodsByGroupAndType(PropsConst.ITEM_GROUP_3)
    .map((goods) => ({ goods, row: props.getItemDataConfigByBaseId(goods.base_id)! }));
  const candidates = colors.flatMap((color) => equipment.filter(({ goods }) => goods.color === color));
  const picked = stars.flatMap((star) => candidates.filter(({ row }) => row.star === star));
  const priceOf = ({ row, goods }: (typeof picked)[number]) =>
    (Object.values(row.sell_prize || {})[0]?.num ?? 0) * goods.quantity;
  return {
    goods: picked.map(({ goods: { id, quantity } }) => ({ id, quantity })),
    summary: {
      num: picked.reduce((sum, { goods }) => sum + goods.quantity, 0),
      price: picked.reduce((sum, entry) => sum + priceOf(entry), 0),
      showTips: picked.some(({ row }) => row.color >= PropsConst.COLOR_ORANGE),
    },
  };
}
