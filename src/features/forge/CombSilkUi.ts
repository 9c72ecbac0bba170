import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { group, jadeButton, list, panel } from '../../core/kit/elements';
import type { TabData } from '../../core/views/TabData';
import { UiTabRenderer7 } from '../../core/views/UiTabRenderers';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { gearCell } from '../../player/gear/gearCell';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { ANVIL, anvil, BUTTONS_Y, CELL, MATERIAL, SHEET_Y, showChange, SmithShow, TARGET_SCALE } from './anvil';
import { CombConst, type CombSilkMaterial } from './CombConst';
import { CombCtrl } from './CombCtrl';
import { CombSilkItemRenderer } from './CombSilkItemRenderer';
import { CombSilkItemSlot, NCombSilkItemSlot } from './CombSilkItemSlot';

const DESIGN = { width: 720, height: 1280 };
const COMBINE = { x: 254, width: 212 };
/** The first lies below the anvil: from there the sparks fly. */
const SILK = { x: MATERIAL.x, y: MATERIAL.y - 24 };
const GAP = 156;

const material = <const Id extends string>(id: Id, place: number) =>
  gearCell({ id, x: SILK.x - CELL / 2 + place * GAP, y: SILK.y - CELL / 2, centred: true });

const CombSilkSkin = group({}, [
  group({ id: 'smithy', ...DESIGN, horizontalCenter: 0, verticalCenter: 0 }, [
    ...anvil(COMBINE),
    goodsCell({ id: 'targetItem', x: ANVIL.x - CELL / 2, y: ANVIL.y - CELL / 2, scale: TARGET_SCALE, centred: true }),
    material('material0', 0),
    material('material1', -1),
    material('material2', 1),
    jadeButton({ id: 'bookBtn', label: '锦囊图鉴', x: 20, y: BUTTONS_Y, width: 182, height: 72 }),
    group({ id: 'effectGroup' }),
  ]),
  group({ id: 'sheetGroup', left: 4, right: 4, bottom: 106 }, [
    panel({ left: 0, right: 0, top: 84, bottom: 0 }),
    list({ id: 'barList', x: 12, virtual: false, itemRenderer: UiTabRenderer7, layout: { direction: 'across' } }),
    list({ id: 'goodsList', x: 24, y: 100, itemRenderer: CombSilkItemRenderer, layout: { abreast: CombConst.COLUMN_MAX_COUNT } }),
  ]),
]);

/** The page that sews a silk bag of three others. */
export class CombSilkUi extends skinned(ViewUiBase, CombSilkSkin) {
  override name = 'CombSilkUi';
  private readonly target = new ItemSlot(this.targetItem);
  private readonly materials = [this.material0, this.material1, this.material2].map((cell) => {
    const slot = new CombSilkItemSlot(cell);
    slot.wayType = NCombSilkItemSlot.itemType.materials;
    slot.setBackFun(() => this.select_base_id && CombCtrl.getInstance().openSilkChoiceUi(this.select_base_id));
    slot.updateData();
    return slot;
  });
  private readonly smith = new SmithShow(this.effectGroup, SILK);
  private select_base_id = 0;
  private isFilled = false;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.target.itemScale = TARGET_SCALE;
    const tab: TabData = { tabName: 'bb_art_4jn', isSelect: true, isVisible: true, isRedVisible: false };
    this.barList.show([tab]);
    this.addClick(this.combBtn, this.combine);
    this.combBtn.refusedWhen = () => !this.isFilled || this.moneyLabel.isShort;
    this.addClick(this.bookBtn, () => HeroCtrl.getInstance().silks.openHeroSilkBookSystemUi());
    this.addDataEventListener(CombConst.SET_COMB_SILK_LIST, this.setData, this);
    this.addDataEventListener(CombConst.SET_COMB_SELECT_SILK, this.setSelectInfo, this);
    this.addDataEventListener(CombConst.UPDATE_SELECT_SILK_MATERIALS, this.setMaterials, this);
    this.addDataEventListener(CombConst.BACK_17054_HANDLER, this.showEff, this);
    this.sendViewEvent(CombConst.GET_COMB_SILK_SILK);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.sheetGroup.top = (height - DESIGN.height) / 2 + SHEET_Y;
  }

  private setData(targets: number[]): void {
    this.goodsList.refresh(targets.slice(0, CombConst.COLUMN_MAX_COUNT));
  }

  private setSelectInfo(baseId: number, coin: number): void {
    this.updateInfo(baseId);
    if (coin) this.moneyLabel.ask(coin, PropsConst.BASE_ID_ICON);
  }

  private updateInfo(baseId: number): void {
    if (baseId !== this.select_base_id) {
      const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId);
      this.target.updateData([], row);
      this.target.setTween();
      showChange(this.changeGroup);
      this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST3[row?.color ?? 0];
      this.nameLabel.text = row?.name ?? '';
    }
    this.select_base_id = baseId;
    this.goodsList.refresh();
  }

  private setMaterials(chosen: CombSilkMaterial[]): void {
    this.isFilled = chosen.length >= this.materials.length;
    this.materials.forEach((slot, i) => slot.updateData(chosen[i]));
  }

  private combine(): void {
    if (this.smith.isPlaying || NetMgr.getInstance().isAwaited(NProtoNum.S17054)) {
      GlobalCtrl.getInstance().showErrorMsg('操作过快');
    } else CombCtrl.getInstance().send17054();
  }

  private showEff(): void {
    this.setMaterials([]);
    this.smith.play(() => BackpackCtrl.getInstance().showCombEndReward());
  }

  override onDestroy(): void {
    super.onDestroy();
    this.smith.clear();
    BackpackCtrl.getInstance().showCombEndReward();
  }
}
