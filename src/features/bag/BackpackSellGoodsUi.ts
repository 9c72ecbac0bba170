import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, label } from '../../core/kit/elements';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { numberBar } from '../../player/widgets/ComNumberBarUi';
import { goodsCell } from '../../player/widgets/goodsCell';
import { BackpackConst, sellGoodsType } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import { rowOf } from '../../player/bag/bagCells';
import { StackDialog } from './StackDialog';

const BackpackSellGoodsUiSkin = group({}, [
  group({ id: 'group', width: 640, height: 500, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('出售'),
    image({ source: 'row_lacquer', x: 20, y: 80, width: 600, height: 146 }),
    goodsCell({ id: 'goodsItem', x: 40, y: 95 }),
    label({ id: 'nameLabel', size: 26, x: 176, y: 106, width: 410, height: 34, fits: true }),
    label({ styleName: 'smallOnDark', text: '单价', x: 176, y: 166 }),
    image({ id: 'image', x: 220, y: 156, width: 42, height: 42 }),
    label({ id: 'oneMoneyLabel', styleName: 'nameOnDark', x: 266, y: 161, width: 130, height: 32, fits: true }),
    label({ styleName: 'smallOnDark', text: '出售', x: 410, y: 166 }),
    label({ id: 'sellNumLabel', styleName: 'nameOnDark', x: 456, y: 161, width: 130, height: 32, fits: true }),
    numberBar({ id: 'numberBar', horizontalCenter: 0, y: 242 }),
    group({ horizontalCenter: 0, y: 330, height: 44, layout: row({ gap: 8, align: 'middle' }) }, [
      label({ text: '共得' }),
      image({ id: 'image2', width: 44, height: 44 }),
      label({ id: 'allPriceLabel', styleName: 'numberOnPaper' }),
    ]),
    goldButton({ id: 'sellBtn', label: '出售', horizontalCenter: 0, bottom: 36 }),
  ]),
]);

/** Sells some of a stack. */
export class BackpackSellGoodsUi extends skinned(StackDialog, BackpackSellGoodsUiSkin) {
  private goods: ItemShowData | undefined;
  private price = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.numberBar.setBackFun((count) => this.showCount(count));
    this.addClick(this.sellBtn, this.clickSell);
    this.addDataEventListener(BackpackConst.BACKPACK_SET_SELL_DATA, this.setGoods, this);
  }

  private setGoods(goods: ItemShowData): void {
    const base = rowOf(goods);
    if (!base) return;
    const prize = Object.values(base.sell_prize || {})[0];
    this.goods = goods;
    this.price = prize?.num ?? 0;
    this.showGoods(goods, base, PropsConst.STYLE_COLOR_LIST3);
    this.image.source = this.image2.source = prize && GlobalCtrl.getInstance().getAssetsImgByLabel(prize.label);
    this.oneMoneyLabel.text = this.price;
    this.offerStack(goods);
  }

  private showCount(count: number): void {
    this.sellNumLabel.text = count;
    this.allPriceLabel.text = count * this.price;
  }

  private clickSell(): void {
    const { goods, numberBar: bar } = this;
    const sold = goods && [{ id: goods.id, quantity: bar.getCurNumber() }];
    if (!sold || BackpackCtrl.getInstance().sendSellGoods(sellGoodsType.backpack, sold)) this.onHide();
  }
}
