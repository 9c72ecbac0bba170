import { type AttrEntry, AttrNameConst } from '../../common/global/AttrNameConst';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label, list, panel } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';

const WIDTH = 460;

const GodAnimalAdditionItemSkin = group({ width: WIDTH, height: 72 }, [
  panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 8, touchEnabled: false }),
  image({ id: 'iconImg', x: 24, y: 12, width: 40, height: 40 }),
  label({ id: 'txtLabel', styleName: 'name', x: 80, y: 17 }),
  label({ id: 'valueLabel', styleName: 'numberOnPaper', align: 'right', right: 28, y: 15 }),
]);

/** One attribute, and how much of it every hero gains. */
class GodAnimalAdditionItem extends skinned(ItemRenderer<AttrEntry>, GodAnimalAdditionItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { key, value } = this.data;
    this.iconImg.source = AttrNameConst.GETATTRTYPEICONIMG(key);
    this.txtLabel.text = AttrNameConst.GETATTRNAME(key);
    this.valueLabel.text = value;
  }
}

const GodAnimalAdditionSkin = group({}, [
  group({ id: 'group', width: WIDTH + 80, height: 500, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('属性加成'),
    label({ styleName: 'bodySmall', text: '上阵神器为每位上阵武将增加属性', horizontalCenter: 0, y: 102 }),
    list({ id: 'itemList', horizontalCenter: 0, y: 148, itemRenderer: GodAnimalAdditionItem }),
  ]),
]);

/** What every hero gains from the artifacts in their places. */
export class GodAnimalAdditionUi extends skinned(dialog(GodAnimalCtrl), GodAnimalAdditionSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_ADDITION_UI_DATA, (attrs) => this.itemList.show(attrs), this);
  }
}
