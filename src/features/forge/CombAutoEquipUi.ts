import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, jadeButton, label, list, scroller } from '../../core/kit/elements';
import { StringUtil } from '../../core/utils/StringUtil';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { BackpackConst } from '../../player/bag/BackpackConst';
import { GoodsItemRenderer } from '../../player/widgets/GoodsItemRenderer';
import { type CombAutoPreview, combBarIndex, CombConst } from './CombConst';
import { CombCtrl } from './CombCtrl';

const CombAutoEquipUiSkin = group({}, [
  group({ id: 'group', width: 690, height: 640, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('自动合成'),
    label({ id: 'txtLabel', styleName: 'body', horizontalCenter: 0, y: 100 }),
    scroller({ left: 30, right: 30, top: 148, bottom: 122 }, [
      list({ id: 'goodsList', itemRenderer: GoodsItemRenderer, layout: { abreast: BackpackConst.COLUMN_MAX_COUNT } }),
    ]),
    jadeButton({ id: 'cancelBtn', label: '取消', horizontalCenter: -120, bottom: 34 }),
    goldButton({ id: 'combBtn', label: '合成', horizontalCenter: 120, bottom: 34 }),
  ]),
]);

/** Asks whether everything of one kind of equipment shall be forged at once. */
export class CombAutoEquipUi extends skinned(dialog(CombCtrl), CombAutoEquipUiSkin) {
  private type = combBarIndex.wuqi;

  constructor() {
    super();
    this.setMaskTouchEnable(false);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.cancelBtn, this.onHide);
    this.addClick(this.combBtn, this.combine);
    this.addDataEventListener(CombConst.SET_COMB_AUTO_YU_LAN_DATA, this.setData, this);
  }

  private setData({ coin, type, goodsList }: CombAutoPreview): void {
    this.type = type;
    this.txtLabel.text = `${StringUtil.shortNumber(coin, 5)}以及材料合成以下装备`;
    this.goodsList.refresh(goodsList.map(({ base_id, num }) => ({ base_id, quantity: num })));
  }

  private combine(): void {
    CombCtrl.getInstance().send17053(this.type);
    this.onHide();
  }
}
