import { dialogFrame } from '../../../core/kit/dialogFrame';
import { group, label, list, panel, scroller } from '../../../core/kit/elements';
import { dialog } from '../../../core/views/DialogUi';
import { skinned } from '../../../engine/ui/skin';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import type { HeroGearEntry } from '../../../player/heroes/HeroRecord';
import { SlotRenderer } from '../../../player/widgets/SlotRenderer';
import { showSilkRow, silkRow } from './silkRow';

const HeroSilkInfoSkin = group({ width: 608, height: 164 }, [
  group({ width: 608, height: 152 }, [panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }), ...silkRow(440)]),
]);

/** A silk bag that the hero wears, and what it does. */
class HeroSilkInfoRenderer extends skinned(SlotRenderer<HeroGearEntry>, HeroSilkInfoSkin) {
  protected override dataChanged(): void {
    this.slot.isUseClick = false;
    if (this.data) showSilkRow(this, this.slot, this.data.base_id);
  }
}

const HeroSilkInfoUiSkin = group({}, [
  group({ id: 'group', width: 660, height: 780, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('锦囊详情'),
    scroller({ id: 'itemScroll', left: 26, right: 26, top: 96, bottom: 34 }, [
      list({ id: 'itemList', itemRenderer: HeroSilkInfoRenderer }),
    ]),
    label({ id: 'noneLabel', styleName: 'body', text: '该武将尚未穿戴锦囊', horizontalCenter: 0, y: 390, visible: false }),
  ]),
]);

/** All silk bags of one hero with their effects. */
export class HeroSilkInfoUi extends skinned(dialog(HeroCtrl), HeroSilkInfoUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(HeroConst.SET_HERO_SILK_INFO_UI_DATA, this.setDate, this);
  }

  private setDate(worn: readonly HeroGearEntry[]): void {
    this.itemList.show(worn);
    this.noneLabel.visible = !worn.length;
  }
}
