import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { BackpackConst, type EquipSellSummary, sellGoodsType } from './BackpackConst';
import type { BackpackCtrl } from './BackpackCtrl';

interface Picked {
  goods: { id: number; quantity: number }[];
  summary: EquipSellSummary;
}

/** Picks equipment of the bag by the pieces' own colours and the catalogue's stars. */
function pickEquipment(colors: readonly number[], stars: readonly number[]): Picked {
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

/** Sells equipment by colour and star, when the player has seen what it comes to. */
export class BulkSale {
  /** What the player is asked to agree to: later changes of the bag don't change it. */
  private offered: Picked['goods'] = [];

  constructor(private readonly bag: BackpackCtrl) {}

  clear(): void {
    this.offered = [];
  }

  openSellAlertUi(colors: readonly number[], stars: readonly number[]): void {
    const { goods, summary } = pickEquipment(colors, stars);
    this.offered = goods;
    if (!goods.length) {
      GlobalCtrl.getInstance().showErrorMsg('没有符合要求的装备');
      return;
    }
    this.bag.closeSellSettingUi();
    this.bag.openWith(ViewConst.backpackSellAlertUi, BackpackConst.SHOW_EQUIP_SELL_ALERT_UI_DATA, summary);
  }

  /** The question closes when the server has agreed. */
  clickSellEquipOkBtn(): void {
    if (this.offered.length) this.bag.sendSellGoods(sellGoodsType.backpack, this.offered);
  }
}
