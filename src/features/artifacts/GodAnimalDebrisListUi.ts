import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { jadeButton, group, label, panel, redDot } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Touch } from '../../engine/events/TouchEvent';
import { skinned } from '../../engine/ui/skin';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { goodsCell } from '../../player/widgets/goodsCell';
import { price } from '../../player/widgets/Price';
import { SlotRenderer } from '../../player/widgets/SlotRenderer';
import type { GodAnimalDebrisEntry } from './artifactRecords';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';
import { ROW } from './GodAnimalListItemRenderer';
import { pageList } from './GodAnimalMyListUi';

const GodAnimalDebrisListItemSkin = group(ROW, [
  panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 8, touchEnabled: false }),
  goodsCell({ id: 'item', x: 20, y: 15 }),
  label({ id: 'nameLabel', wraps: false, fits: true, x: 152, y: 28, width: 290, height: 34 }),
  label({ styleName: 'body', text: '数量：', x: 152, y: 82 }),
  price({ id: 'numLabel', styleName: 'numberOnPaper', size: 22, showsOwned: true, x: 218, y: 81 }),
  jadeButton({ id: 'btn', label: '合 成', width: 158, right: 18, y: 36 }),
  redDot({ id: 'redImg', right: 12, y: 30 }),
]);

/** Fragments of one kind, and the button that makes an artifact of them. */
class GodAnimalDebrisListItemRenderer extends skinned(SlotRenderer<GodAnimalDebrisEntry>, GodAnimalDebrisListItemSkin) {
  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.btn);
    this.btn.refusedWhen = () => this.numLabel.isShort;
    this.btn.addEventListener(Touch.tap, () => this.data && this.compose(this.data));
  }

  /** Of many the player says how many. */
  private compose({ base_id, num, needNum, itemData }: GodAnimalDebrisEntry): void {
    const most = Math.floor(num / needNum);
    if (!most) GlobalCtrl.getInstance().showErrorMsg('碎片不足');
    else if (most === 1) BackpackCtrl.getInstance().send17055(base_id, 1);
    else BackpackCtrl.getInstance().showDebrisCompoundUi(itemData);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, num, needNum } = this.data;
    const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
    this.slot.updateData([], row);
    this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST1[row?.color ?? 0];
    this.nameLabel.text = row?.name ?? '';
    this.numLabel.ask(needNum, () => num);
    this.redImg.visible = num >= needNum;
  }
}

const GodAnimalDebrisListUiSkin = group({}, [...pageList('主公还没有神器碎片，搜寻神器可以获得')]);

/** Fragments of artifacts. */
export class GodAnimalDebrisListUi extends skinned(ViewUiBase, GodAnimalDebrisListUiSkin) {
  override name = 'GodAnimalDebrisListUi';

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = GodAnimalDebrisListItemRenderer;
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_DEBRIS_LIST_UI_DATA, this.show, this);
    const artifacts = GodAnimalCtrl.getInstance();
    this.addDataEventListener(GodAnimalConst.UPDATE_GOD_ANIMAL_BAG_NUM, () => artifacts.getGodAnimalDebrisListData(), this);
  }

  override onShow(): void {
    super.onShow();
    GodAnimalCtrl.getInstance().getGodAnimalDebrisListData();
  }

  private show(fragments: readonly GodAnimalDebrisEntry[]): void {
    this.itemList.refresh(fragments);
    this.noneHint.showWhen(!fragments.length);
  }
}
