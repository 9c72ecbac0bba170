/*
 * Shows a dialog whose list is filled by an event and not by the dialog itself.
 * SET_GOD_ANIMAL_LIST_UI_DATA brings data_list to show, which hands it to the list, and the rows
 * deal with their own taps. When there is nothing to list, a hint appears whose link leads to the
 * shop and closes the dialog.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { marketHint } from '../../player/widgets/marketHint';
import type { GodAnimalListData } from './artifactRecords';
import { EBtnIndex, GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';
import { GodAnimalListItemRenderer, ROW } from './GodAnimalListItemRenderer';

const GodAnimalListUiSkin = group({}, [
  group({ id: 'group', width: ROW.width + 52, height: 900, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('神器上阵'),
    scroller({ id: 'itemScroll', left: 26, right: 26, top: 96, bottom: 30 }, [
      list({ id: 'itemList', itemRenderer: GodAnimalListItemRenderer }),
    ]),
    marketHint('没有可上阵的神器', '前往搜寻'),
  ]),
]);

/** Every artifact that could stand in a place. */
export class GodAnimalListUi extends skinned(dialog(GodAnimalCtrl), GodAnimalListUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_LIST_UI_DATA, this.show, this);
    this.addClick(this.gotoTxt, () => {
      GodAnimalCtrl.getInstance().clickAnimalBtnFun(EBtnIndex.shop);
      this.onHide();
    });
  }

  private show({ data_list }: GodAnimalListData): void {
    this.itemList.refresh(data_list);
    // Set at each event, so the hint goes away again once a later data_list has rows.
    this.gotoGroup.visible = !data_list.length;
  }
}
