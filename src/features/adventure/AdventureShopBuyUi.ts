import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, jadeButton, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { priceButton } from '../../player/widgets/PriceButton';
import { purseBox } from '../../player/widgets/PurseBox';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import type { TombWare } from './encounterRecords';

const AdventureShopBuyUiSkin = group({}, [
  group({ id: 'group', width: 560, height: 400, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('购买'),
    image({ source: 'panel_inset', left: 26, right: 26, y: 92, height: 142 }),
    goodsCell({ id: 'goodsItem', x: 44, y: 106 }),
    label({ id: 'descLabel2', size: 26, fits: true, wraps: false, x: 178, y: 116, width: 330, height: 36 }),
    purseBox({ id: 'purse', x: 176, y: 170 }),
    jadeButton({ id: 'noBtn', label: '取消', x: 56, bottom: 40, width: 210 }),
    priceButton({ id: 'okBtn', look: buttonLooks.gold, right: 56, bottom: 40, width: 210 }),
  ]),
]);

/** Asks once more before goods of the tomb are bought. */
export class AdventureShopBuyUi extends skinned(dialog(AdventureCtrl, { isMainDown: false }), AdventureShopBuyUiSkin) {
  private readonly slot = new ItemSlot(this.goodsItem, true);
  private ware: TombWare | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.noBtn, this.onHide);
    this.addClick(this.okBtn, this.buy);
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_SHOP_BUY_DATA, this.show, this);
  }

  private show(ware: TombWare): void {
    this.ware = ware;
    const { gain_item, gain_num, loss_item, loss_num } = ware.goods;
    const props = PropsCtrl.getInstance();
    const row = props.getItemDataConfigByBaseId(gain_item);
    this.slot.updateData([], row);
    this.descLabel2.styleName = PropsConst.STYLE_COLOR_LIST2[row?.color ?? 0];
    this.descLabel2.text = `${row?.name ?? ''} x${gain_num}`;
    this.purse.show(loss_item, PropsConst.moneyTypeKeyList[PropsConst.moneyTypeBaseIdList.indexOf(loss_item)]);
    this.okBtn.showPrice(props.getMoneyImgByMoneyBaseId(loss_item), loss_num, loss_item, '购买');
  }

  private buy(): void {
    if (this.ware) AdventureCtrl.getInstance().merchants.buy(this.ware);
    this.onHide();
  }
}
