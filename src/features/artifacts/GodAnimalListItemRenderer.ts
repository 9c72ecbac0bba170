/*
 * Draws one row of an artifact list from the entry it is given. dataChanged copies the entry to
 * the parts, and a tap on the button passes the same entry to choose. The entry's type decides
 * both the button's words and what the tap does, so those two tests have to change together.
 */
import { jadeButton, group, image, label, panel, redDot } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { goodsCell } from '../../player/widgets/goodsCell';
import { SlotRenderer } from '../../player/widgets/SlotRenderer';
import type { GodAnimalListEntry } from './artifactRecords';
import { fiveStars } from './FiveStars';
import { EArtifactPage, EGodAnimalListUiType } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';

/**
 * GodAnimalListUi takes its dialog's width from this: 640 + 52 = 692, which leaves 26 on either
 * side of the scroller.
 */
export const ROW = { width: 640, height: 152 };

const GodAnimalListItemSkin = group(ROW, [
  panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 8, touchEnabled: false }),
  goodsCell({ id: 'item', x: 20, y: 15 }),
  image({ id: 'szImg', source: 'badge_lineup', x: 12, y: 8 }),
  label({ id: 'nameLabel', wraps: false, fits: true, x: 152, y: 20, width: 290, height: 34 }),
  label({ id: 'levLabel', styleName: 'body', x: 152, y: 60 }),
  fiveStars({ id: 'starGroup', x: 150, y: 96 }),
  jadeButton({ id: 'btn', width: 158, right: 18, y: 36 }),
  redDot({ id: 'redImg', right: 12, y: 30 }),
]);

/** One of the player's artifacts, to be raised or to take a place. */
export class GodAnimalListItemRenderer extends skinned(SlotRenderer<GodAnimalListEntry>, GodAnimalListItemSkin) {
  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.btn);
    // The entry is read at the tap, not when the listener is set, so a row that was given other
    // data acts on what it shows now.
    this.btn.addEventListener(Touch.tap, () => this.data && this.choose(this.data));
  }

  /**
   * For myAnimal the main window opens at the levels page; with any other type the id goes
   * straight out in request 31307.
   */
  private choose({ type, id }: GodAnimalListEntry): void {
    const artifacts = GodAnimalCtrl.getInstance();
    if (type === EGodAnimalListUiType.myAnimal) artifacts.showGodAnimalMainUi(id, EArtifactPage.levels, true);
    else artifacts.send31307(id);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, item_data, name, color, strengLev, starLev, is_sz, red } = this.data;
    this.slot.updateData(item_data);
    this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST1[color];
    this.nameLabel.text = name;
    this.levLabel.text = `等级：${strengLev}`;
    this.starGroup.lit = starLev;
    this.btn.label = type === EGodAnimalListUiType.myAnimal ? '强 化' : '上 阵';
    this.szImg.visible = is_sz;
    this.redImg.visible = red;
  }
}
