import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { numberBar } from '../../player/widgets/ComNumberBarUi';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { price } from '../../player/widgets/Price';
import { ShopCtrl } from '../shops/ShopCtrl';
import { GeneraloConst, wayType } from './GeneraloConst';
import { GeneralOfficeCtrl } from './GeneralOfficeCtrl';
import type { GeneralBuyGoodsData } from './officeRecords';

const BUY = 1;

const GeneralShopBuyGoodsUiSkin = group({}, [
  group({ id: 'group', width: 536, height: 476, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('购买'),
    image({ source: 'row_lacquer', x: 18, y: 74, width: 500, height: 140 }),
    goodsCell({ id: 'goodsItem', x: 36, y: 86 }),
    label({ id: 'nameLabel', size: 26, fits: true, wraps: false, x: 168, y: 98, width: 330, height: 34 }),
    label({ styleName: 'smallOnDark', text: '拥有', x: 168, y: 154 }),
    label({ id: 'hasLabel', styleName: 'nameOnDark', x: 216, y: 149 }),
    numberBar({ id: 'numberBar', x: 39, y: 225 }),
    group({ horizontalCenter: 0, y: 312, height: 44, layout: row({ gap: 8, align: 'middle' }) }, [
      image({ id: 'priceImg', width: 44, height: 44 }),
      price({ id: 'priceLabel', styleName: 'numberOnPaper' }),
    ]),
    goldButton({ id: 'buyBtn', horizontalCenter: 0, bottom: 32 }),
  ]),
]);

/** Asks how often to buy some goods. It stays open until the server has sold them. */
export class GeneralShopBuyGoodsUi extends skinned(dialog(GeneralOfficeCtrl), GeneralShopBuyGoodsUiSkin) {
  private readonly slot = new ItemSlot(this.goodsItem, true);
  private m_data: GeneralBuyGoodsData | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.numberBar.setBackFun((count) => {
      const { price = 0, priceType = 'jade' } = this.m_data ?? {};
      this.priceLabel.ask(count * price, PropsConst.TO_ID[priceType]);
    });
    this.buyBtn.refusedWhen = () => this.m_data?.type === BUY && this.priceLabel.isShort;
    this.addClick(this.buyBtn, this.buy);
    this.addDataEventListener(GeneraloConst.SET_GENERALO_BUY_UI_DATA, this.show, this);
  }

  private show(purchase: GeneralBuyGoodsData): void {
    this.m_data = purchase;
    const { type, base_id, itemNum, hasNum, canBuyNum, priceType } = purchase;
    this.buyBtn.label = type === BUY ? '购 买' : '出 售';
    const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
    if (goods) {
      this.slot.updateData([], goods);
      this.slot.setNum(itemNum);
      this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST3[goods.color];
      this.nameLabel.text = goods.name;
    }
    this.hasLabel.text = hasNum;
    this.priceImg.source = priceType && GlobalCtrl.getInstance().getAssetsImgByLabel(priceType);
    this.numberBar.setMaxNum(canBuyNum);
    this.numberBar.setCurNum(1);
  }

  private buy(): void {
    if (this.m_data?.type !== BUY || this.m_data.wayType !== wayType.generalShop) return;
    const { shopType, shopId } = this.m_data;
    ShopCtrl.getInstance().send12101(shopType, shopId, this.numberBar.getCurNumber());
  }
}
