/*
 * Asks for confirmation before picked equipment is sold and shows the coins it brings. The coin's
 * cell, its name and the warning text are the same for every sale, so they are set once on
 * creation. Each summary event then changes only the number of pieces, the price and whether the
 * warning is seen. The sale itself is left to BackpackCtrl, which this dialog gives no details.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, jadeButton, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { BackpackConst, type EquipSellSummary } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { BagDialog } from './BagDialog';

/**
 * Holds font tags, so it must go through HtmlUtil.parser into runs; set as plain text it would
 * show the tags.
 */
const WARNING = "（注意：本次出售包含<font color='#da720d'>橙色</font>或<font color='#ce4848'>红色</font>装备！）";

const BackpackSellAlertUiSkin = group({}, [
  group({ width: 620, height: 480, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('确认出售'),
    label({ id: 'descLabel', align: 'center', fits: true, x: 40, y: 104, width: 540, height: 32 }),
    goodsCell({ id: 'itemCom', horizontalCenter: 0, y: 148 }),
    label({ id: 'nameLabel', styleName: 'name', size: 20, horizontalCenter: 0, y: 270 }),
    label({ id: 'tipsLabel', styleName: 'bodySmall', align: 'center', fits: true, x: 30, y: 316, width: 560, height: 28 }),
    jadeButton({ id: 'noBtn', label: '取消', horizontalCenter: -130, bottom: 38 }),
    goldButton({ id: 'okBtn', label: '出售', horizontalCenter: 130, bottom: 38 }),
  ]),
]);

/** Tells what the picked equipment comes to before it is sold. */
export class BackpackSellAlertUi extends skinned(BagDialog, BackpackSellAlertUiSkin) {
  /**
   * Built after the base constructor, whose skin must supply itemCom, and needed by
   * childrenCreated, which therefore has to run after construction.
   */
  private readonly slot = new ItemSlot(this.itemCom, true);

  protected override childrenCreated(): void {
    super.childrenCreated();
    const coin = PropsCtrl.getInstance().getItemDataConfigByBaseId(PropsConst.BASE_ID_ICON);
    this.slot.updateData([], coin);
    this.nameLabel.text = coin?.name ?? '';
    this.tipsLabel.runs = HtmlUtil.parser(WARNING);
    this.addClick(this.noBtn, this.onHide);
    // Takes no arguments, so the controller must know which equipment was picked; this handler
    // doesn't close the dialog itself.
    this.addClick(this.okBtn, () => BackpackCtrl.getInstance().clickSellEquipOkBtn());
    this.addDataEventListener(BackpackConst.SHOW_EQUIP_SELL_ALERT_UI_DATA, this.setSummary, this);
  }

  /**
   * A summary with num 3 and price 500 names 3 pieces in the text and puts 500 on the coin cell.
   * The warning's text stays in place and only its visibility follows showTips.
   */
  private setSummary({ num, price, showTips }: EquipSellSummary): void {
    this.descLabel.text = `本次出售包含${num}件装备，可获得如下奖励：`;
    this.tipsLabel.visible = showTips;
    this.slot.setNum(price);
  }
}
