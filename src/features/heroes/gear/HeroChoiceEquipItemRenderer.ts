/*
 * Draws one row of the equip choice list and puts on the piece it shows when the button is tapped.
 * The row layout is shared through gearRow and showGearRow, so this row adds just the button, the
 * red dot and the tap. The kind of item decides which part of HeroCtrl gets the request, and the
 * choice window is closed right after.
 */
import { goldButton, group, panel, redDot } from '../../../core/kit/elements';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { Touch } from '../../../engine/events/TouchEvent';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import type { GearCandidate } from '../../../player/gear/gearRecords';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { PropsConst } from '../../../player/items/PropsConst';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { gearRow, showGearRow } from './gearRow';

const HeroChoiceEquipItemSkin = group({ width: 628, height: 164 }, [
  group({ width: 628, height: 152 }, [
    panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
    ...gearRow,
    goldButton({ id: 'btn', label: '穿戴', width: 150, height: 72, right: 18, verticalCenter: 0 }),
    redDot({ id: 'red', x: 590, y: 22 }),
  ]),
]);

/** A piece of gear that a hero could wear. */
export class HeroChoiceEquipItemRenderer extends skinned(ItemRenderer<GearCandidate>, HeroChoiceEquipItemSkin) {
  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.btn);
    // Added once per row, not per item: wear reads this.data at the moment of the tap, so a row
    // that is given another item needs no new listener.
    this.btn.addEventListener(Touch.tap, this.wear, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    showGearRow(this, this.data);
    this.red.visible = this.data.showRed;
  }

  private wear(): void {
    // A row without data has no id to send.
    if (!this.data) return;
    const { gear, weapons, seals } = HeroCtrl.getInstance();
    const { id, base_id } = this.data;
    // Inside this method the local group hides the imported layout builder of the same name.
    const group = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id)?.group;
    // Gear and weapons are named by their group and whatever is left goes to the seals, so another
    // kind of item needs its own branch before the last else.
    if (group === PropsConst.ITEM_GROUP_3) gear.send20010(id);
    else if (group === PropsConst.ITEM_GROUP_11) weapons.send20020(id);
    else seals.send20040(id);
    gear.closeHeroChoiceEquipUiFunc();
  }
}
