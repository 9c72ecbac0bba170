/*
 * Lists the steps of an artifact's skill in a dialog, one row for each entry. The entries come
 * with a data event and go straight to the list, whose renderer writes out name, condition and
 * description. The dialog sends no request of its own.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, label, list, panel, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import type { GodAnimalSkillEntry } from './artifactRecords';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';

const WIDTH = 580;

const GodAnimalSkillItemSkin = group({ width: WIDTH, height: 136 }, [
  panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 10, touchEnabled: false }),
  label({ id: 'nameLab', styleName: 'name', x: 24, y: 16 }),
  label({ id: 'conLab', styleName: 'bodySmall', right: 24, y: 20 }),
  label({ id: 'descLab', styleName: 'body', size: 20, x: 24, y: 54, width: WIDTH - 48 }),
]);

/** What an artifact can do from one of its stars on. */
class GodAnimalSkillItemRenderer extends skinned(ItemRenderer<GodAnimalSkillEntry>, GodAnimalSkillItemSkin) {
  protected override dataChanged(): void {
    // Without data the row is left as it is, since the destructuring below would fail on
    // undefined.
    if (!this.data) return;
    const { name, desc, lv } = this.data;
    // `lv` is the star that unlocks the step and counts from 0, while the skill's shown level
    // counts from 1: `lv` 3 reads as level 4, unlocked at star 3.
    this.nameLab.text = `${name} Lv.${lv + 1}`;
    this.conLab.text = `神器${lv}星激活`;
    this.descLab.text = desc;
  }
}

/**
 * The group is 640 wide and the scroller leaves 30 on either side, so 580 remain, just the width
 * of a row. A change to one of these numbers needs the others changed too.
 */
const GodAnimalSkillSkin = group({}, [
  group({ id: 'group', width: WIDTH + 60, height: 944, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('神器技能'),
    scroller({ id: 'itemScroll', left: 30, right: 30, top: 92, bottom: 28 }, [
      list({ id: 'itemList', itemRenderer: GodAnimalSkillItemRenderer }),
    ]),
  ]),
]);

/** How an artifact's skill grows with its stars. */
export class GodAnimalSkillUi extends skinned(dialog(GodAnimalCtrl, { isMainDown: false }), GodAnimalSkillSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_SKILL_DATA, (skills) => this.itemList.show(skills), this);
  }
}
