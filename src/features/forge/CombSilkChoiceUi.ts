import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, label, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { Collection } from '../../engine/ui/Collection';
import { skinned } from '../../engine/ui/skin';
import { BackpackConst } from '../../player/bag/BackpackConst';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import { CombConst } from './CombConst';
import { CombCtrl } from './CombCtrl';
import { CombSilkChoiceItemRenderer } from './CombSilkChoiceItemRenderer';

const { COMB_SILK_NEED_NUM: SILK_BAGS } = CombConst;
const countText = (ticked: number) => `（已选择：${ticked}/${SILK_BAGS}）`;

const CombSilkChoiceUiSkin = group({}, [
  group({ id: 'group', width: 690, height: 760, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('选择锦囊'),
    label({ id: 'numLabel', styleName: 'body', text: countText(0), horizontalCenter: 0, y: 98 }),
    scroller({ id: 'itemScroll', left: 30, right: 30, top: 140, bottom: 122 }, [
      list({ id: 'goodsList', itemRenderer: CombSilkChoiceItemRenderer, layout: { abreast: BackpackConst.COLUMN_MAX_COUNT } }),
    ]),
    label({ id: 'noneLabel', styleName: 'body', text: '背包中没有可用的锦囊', horizontalCenter: 0, y: 350, visible: false }),
    goldButton({ id: 'okBtn', label: '确定', horizontalCenter: 0, bottom: 34 }),
  ]),
]);

/** The silk bags of the bag, of which the player chooses three to use up. */
export class CombSilkChoiceUi extends skinned(dialog(CombCtrl), CombSilkChoiceUiSkin) {
  private readonly goods = new Collection<ItemShowData>();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.dataProvider = this.goods;
    this.addClick(this.okBtn, this.confirm);
    this.addDataEventListener(CombConst.SET_COMB_CHOICE_SILK_UI_DATA, this.showSkilItem, this);
    this.addDataEventListener(CombConst.UPDATE_CHOICE_SILK_SELECT_ITEM, this.updateItem, this);
  }

  private showSkilItem(candidates: ItemShowData[]): void {
    this.goods.source = candidates;
    this.noneLabel.visible = !candidates.length;
  }

  private updateItem(id: number, ticked: number): void {
    this.numLabel.text = countText(ticked);
    const index = this.goods.source.findIndex((goods) => goods.id === id);
    this.goods.replaceItemAt(this.goods.source[index], index);
  }

  private confirm(): void {
    CombCtrl.getInstance().saveSelectSilk();
    this.onHide();
  }

  override onDestroy(): void {
    super.onDestroy();
    CombCtrl.getInstance().forgetTicks();
  }
}
