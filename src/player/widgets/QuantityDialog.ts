import type { ItemDataConfig } from '../../common/tables/playerTables';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label, panel } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { DialogUi } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { numberBar } from './ComNumberBarUi';
import { goodsCell } from './goodsCell';
import { ItemSlot } from './ItemSlot';
import { price } from './Price';

const MONEY = 40;
const LEFT = 170;

const ShopBatchBuySkin = group({}, [
  group({ id: 'group', width: 560, height: 548, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('购买'),
    panel({ source: 'panel_inset', left: 26, right: 26, y: 88, height: 140 }),
    goodsCell({ id: 'goodsItem', x: 40, y: 101 }),
    label({ id: 'nameLabel', size: 26, fits: true, wraps: false, x: LEFT, y: 106, width: 344, height: 36 }),
    group({ x: LEFT, y: 164, height: MONEY, layout: row({ gap: 6, align: 'middle' }) }, [
      image({ id: 'unitImg', width: MONEY, height: MONEY }),
      label({ id: 'unitLabel', styleName: 'numberOnPaper' }),
    ]),
    label({ id: 'limitLabel', styleName: 'bodySmall', align: 'right', x: 374, y: 174, width: 144 }),
    numberBar({ id: 'numberBar', horizontalCenter: 0, y: 250 }),
    label({ id: 'countLabel', styleName: 'body', x: 58, y: 354 }),
    group({ right: 58, y: 346, height: MONEY, layout: row({ gap: 6, align: 'middle' }) }, [
      image({ id: 'totalImg', width: MONEY, height: MONEY }),
      price({ id: 'totalLabel', styleName: 'numberOnPaper' }),
    ]),
    jadeButton({ id: 'noBtn', label: '取消', x: 56, bottom: 40 }),
    goldButton({ id: 'okBtn', label: '购买', right: 56, bottom: 40 }),
  ]),
]);

/** Something of which the player may buy several at once. */
export interface Purchase {
  /** As the catalogue has them, or with a picture of their own. */
  goods: ItemDataConfig | { name: string; color: number; picture: string };
  /** Pieces in one purchase, where the dialog shall say so. */
  quantity?: number;
  price: number;
  /** The picture of its currency, and its id, or what the player has of it. */
  icon: string;
  purse: number | (() => number);
  /** How many can be bought, from `least` on. */
  most: number;
  least?: number;
  /** What the limit leaves. */
  left?: number | undefined;
}

/** Asks how many of some goods to buy: `this.ask(purchase)`. Whoever opens it knows what buying means. */
export abstract class QuantityDialog extends skinned(DialogUi, ShopBatchBuySkin) {
  private readonly slot = new ItemSlot(this.goodsItem, true);
  private price = 0;
  private purse: Purchase['purse'] = 0;

  /** Returns whether the request went out: only then the dialog closes. */
  protected abstract buy(count: number): boolean;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTweenObject(this.group);
    this.numberBar.setBackFun((count) => this.showTotal(count));
    this.okBtn.refusedWhen = () => this.totalLabel.isShort;
    this.addClick(this.noBtn, this.onHide);
    this.addClick(this.okBtn, () => this.buy(this.numberBar.getCurNumber()) && this.onHide());
  }

  /** Once more when something has changed meanwhile: as many as the player has chosen stay, where there are so many. */
  protected ask({ goods, quantity = 0, price, icon, purse, most, least = 1, left }: Purchase): void {
    Object.assign(this, { price, purse });
    this.slot.updateData([], 'picture' in goods ? undefined : goods);
    if ('picture' in goods) {
      this.goodsItem.iconImg.icon = goods.picture;
      this.goodsItem.bgImg.source = PropsCtrl.getInstance().getQualityByColor(goods.color);
    }
    this.slot.setNum(quantity);
    this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST2[goods.color];
    this.nameLabel.text = goods.name;
    this.limitLabel.text = left === undefined ? '' : `限购${left}个`;
    this.unitLabel.text = price;
    this.unitImg.source = this.totalImg.source = icon;
    this.numberBar.setMinNum(least);
    this.numberBar.setMaxNum(most);
    this.numberBar.setCurNum(Math.max(Math.min(this.numberBar.getCurNumber(), most), least));
  }

  private showTotal(count: number): void {
    this.countLabel.runs = HtmlUtil.parser(`购买数量：<font color=#448822>${count}</font>`);
    this.totalLabel.ask(this.price * count, this.purse);
  }
}
