import type { ItemDataConfig } from '../../common/tables/playerTables';
import { group, image, label, redDot } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { PropsCtrl } from '../items/PropsCtrl';
import { goodsCell } from './goodsCell';
import { ItemSlot } from './ItemSlot';
import { price } from './Price';

/** Goods stand on a board; below it hangs their price. */
const CELL = { width: 232, height: 264 };
const GOODS = { x: 48, y: 34, scale: 1.2 };
const BOARD = { y: 166, height: 42 };
const TAG = { x: 36, y: 200, width: 160, height: 64 };
/** What a price keeps free at its right: beside a ribbon more, and there its sixth digit needs smaller ones. */
const FREE = { plain: 12, ribbon: 34 };
const DIGITS = { size: 24, small: 20, most: 99_999 };

const SaleCellSkin = group(CELL, [
  group({ id: 'group', ...CELL }, [
    group({ id: 'contentGroup', ...CELL, visible: false }, [
      label({ id: 'nameLabel', align: 'center', fits: true, wraps: false, x: 8, y: 2, width: CELL.width - 16, height: 28 }),
      goodsCell({ id: 'item', ...GOODS }),
      image({ id: 'hintImg', source: 'badge_lineup', x: 152, y: 30, visible: false }),
      image({ id: 'stampImg', source: 'stamp_sold_out', x: 56, y: 76, scale: 1.15, visible: false }),
      label({
        id: 'limitLabel',
        styleName: 'smallOnDark',
        align: 'center',
        x: 8,
        y: BOARD.y + 7,
        width: CELL.width - 16,
        height: 26,
      }),
      group({ id: 'buyGroup', ...TAG, centred: true, touchEnabled: true, touchChildren: false }, [
        image({ source: 'tag_price', left: 0, right: 0, top: 0 }),
        group(
          {
            id: 'priceGroup',
            left: 12,
            right: FREE.plain,
            y: 14,
            height: 38,
            layout: row({ gap: 4, align: 'middle', justify: 'middle' }),
          },
          [
            image({ id: 'moneyImg', width: 36, height: 36 }),
            price({ id: 'priceLabel', styleName: 'numberOnPaper', size: DIGITS.size }),
          ],
        ),
        group({ id: 'discountGroup', x: 136, y: 18, scale: 0.9, visible: false }, [
          image({ source: 'ribbon_discount' }),
          label({ id: 'discountLabel', styleName: 'nameOnPicture', size: 20, align: 'center', x: 0, y: 5, width: 58 }),
        ]),
      ]),
      redDot({ id: 'redImg', x: TAG.x + TAG.width - 18, y: TAG.y + 4 }),
      group({ id: 'effectGroup', x: CELL.width / 2, y: GOODS.y + 68 }),
    ]),
  ]),
]);

/** What all shops tell of their goods. */
interface Sale {
  base_id: number;
  num: number;
  price: number;
  /** The picture of its currency, and its id, or what the player has of it. */
  icon: string | undefined;
  purse: number | (() => number);
  /** On the ribbon over the price, such as "8折". */
  badge: string;
  isSold: boolean;
}

/** Something for sale: a tap on the goods tells what they are, one on the price buys them. */
export abstract class SaleCell<Goods> extends skinned(Group, SaleCellSkin) {
  protected readonly slot = new ItemSlot(this.item);
  private goods: Goods | undefined;

  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.buyGroup);
    this.buyGroup.addEventListener(Touch.tap, () => this.goods && this.buy(this.goods));
  }

  /** Without goods the place is empty. */
  show(goods: Goods | undefined): void {
    this.goods = goods;
    this.contentGroup.visible = goods !== undefined;
    if (goods) this.showGoods(goods);
  }

  protected abstract showGoods(goods: Goods): void;
  protected abstract buy(goods: Goods): void;

  /** Returns what the catalogue says of the goods. */
  protected showSale({ base_id, num, price, icon, purse, badge, isSold }: Sale): ItemDataConfig | undefined {
    const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
    this.slot.updateData({ base_id, quantity: num });
    this.slot.setGray(!isSold);
    CommonUtils.setComponentGray(this.buyGroup, !isSold);
    this.nameLabel.text = goods?.name ?? '';
    this.priceLabel.ask(price, purse);
    this.moneyImg.source = icon;
    this.discountGroup.visible = badge !== '';
    this.discountLabel.text = badge;
    this.priceGroup.right = badge ? FREE.ribbon : FREE.plain;
    this.priceLabel.size = badge && price > DIGITS.most ? DIGITS.small : DIGITS.size;
    this.stampImg.visible = isSold;
    return goods;
  }
}

/** How many stand on one board. */
export const ABREAST = 3;
export const ROW_HEIGHT = CELL.height;

/** The row of a list of goods, each in a cell of this kind. */
export function saleRow<Goods>(Cell: new () => SaleCell<Goods>, board: string) {
  const cell = element(Cell);
  const SaleRowSkin = group({ width: CELL.width * ABREAST, height: CELL.height }, [
    image({ source: board, left: 0, right: 0, ...BOARD }),
    group({ id: 'itemGroup', layout: row() }, [cell({ id: 'item1' }), cell({ id: 'item2' }), cell({ id: 'item3' })]),
  ]);
  return class extends skinned(ItemRenderer<readonly Goods[]>, SaleRowSkin) {
    protected override dataChanged(): void {
      [this.item1, this.item2, this.item3].forEach((place, i) => place.show(this.data?.[i]));
    }
  };
}
