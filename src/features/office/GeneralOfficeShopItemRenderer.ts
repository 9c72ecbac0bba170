import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { group, image, label } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { price } from '../../player/widgets/Price';
import { GeneralOfficeCtrl } from './GeneralOfficeCtrl';
import type { GeneralShopItem } from './officeRecords';

const SIZE = { width: 324, height: 148 };

const GeneralOfficeShopItemSkin = group(SIZE, [
  group({ id: 'cell', ...SIZE, centred: true, touchEnabled: true, touchChildren: false }, [
    image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
    goodsCell({ id: 'goodsItem', x: 16, y: 16 }),
    label({ id: 'nameLabel', fits: true, wraps: false, verticalAlign: 'middle', x: 142, y: 26, width: 168, height: 34 }),
    image({ id: 'priceImg', x: 140, y: 78, width: 42, height: 42 }),
    price({ id: 'priceLabel', styleName: 'numberOnPaper', x: 188, y: 84 }),
  ]),
]);

/** Fragments of a hero, and their price. A tap asks how many of them to buy. */
export class GeneralOfficeShopItemRenderer extends skinned(ItemRenderer<GeneralShopItem>, GeneralOfficeShopItemSkin) {
  private readonly slot = new ItemSlot(this.goodsItem, true);

  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.cell, CommonUtils.scaleValue);
    this.cell.addEventListener(Touch.tap, () => GeneralOfficeCtrl.getInstance().clickShopItem(this.data));
  }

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
