import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import { group, image, label } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../items/PropsConst';
import { goodsCell } from './goodsCell';
import { ItemSlot } from './ItemSlot';
import { price } from './Price';

/** Goods of a shop with fixed prices. */
export interface SoldGoods {
  /** What is sold, and how many pieces at once. */
  base_id: number;
  num: number;
  shopId: number;
  goods_base: ItemDataConfig;
  money: number;
  /** The label of the currency. */
  moneyType: string | undefined;
}

const SIZE = { width: 324, height: 148 };

const SoldGoodsSkin = group(SIZE, [
  group({ id: 'cell', ...SIZE, centred: true, touchEnabled: true, touchChildren: false }, [
    image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
    goodsCell({ id: 'goodsItem', x: 16, y: 16 }),
    label({ id: 'nameLabel', fits: true, wraps: false, verticalAlign: 'middle', x: 142, y: 26, width: 168, height: 34 }),
    image({ id: 'priceImg', x: 140, y: 78, width: 42, height: 42 }),
    price({ id: 'priceLabel', styleName: 'numberOnPaper', x: 188, y: 84 }),
  ]),
]);

/** Goods and their price. A tap chooses them. */
export abstract class SoldGoodsRenderer extends skinned(ItemRenderer<SoldGoods>, SoldGoodsSkin) {
  private readonly slot = new ItemSlot(this.goodsItem, true);

  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.cell, CommonUtils.scaleValue);
    this.cell.addEventListener(Touch.tap, () => this.data && this.choose(this.data));
  }

  protected abstract choose(goods: SoldGoods): void;

  protected override dataChanged(): void {
    if (!this.data) return;
    const { goods_base, num, money, moneyType = 'jade' } = this.data;
    this.slot.updateData([], goods_base);
    this.slot.setNum(num);
    this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST1[goods_base.color];
    this.nameLabel.text = goods_base.name;
    this.priceImg.source = GlobalCtrl.getInstance().getAssetsImgByLabel(moneyType);
    this.priceLabel.ask(money, PropsConst.TO_ID[moneyType]);
  }
}
