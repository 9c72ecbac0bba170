import { type AttrEntry, AttrNameConst } from '../../common/global/AttrNameConst';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { group, image, jadeButton, label, list } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { column } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { AttrShowData } from '../../player/heroes/HeroRecord';
import { doors, openDoor } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';

/** Of a whole group. */
export const ATTRS_WIDTH = 560;
const GUILD_SKILLS = 2;
const CELL = { width: ATTRS_WIDTH / 2 - 6, height: 44 };

const HeroAttrbuteShowItemRendererSkin = group(CELL, [
  group({ id: 'itemGroup', ...CELL }, [
    image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ id: 'image', x: 6, y: 4, width: 36, height: 36 }),
    label({ id: 'attrNameLabel', styleName: 'bodySmall', size: 21, x: 50, y: 9 }),
    label({ id: 'attrValueLabel', styleName: 'name', size: 22, align: 'right', x: 154, y: 7, width: 106 }),
  ]),
]);

/** One attribute of a hero. */
class HeroAttrbuteShowItem extends skinned(ItemRenderer<AttrEntry>, HeroAttrbuteShowItemRendererSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { key, value } = this.data;
    this.image.source = `sys_attr_icon_${key}`;
    this.attrNameLabel.text = AttrNameConst.GETATTRNAME(key);
    this.attrValueLabel.text = AttrNameConst.getAttrValueText(key, value);
  }
}

const HeroAttrbuteShowItemRendererSkin2 = group({ width: ATTRS_WIDTH, height: 60 }, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
  label({ id: 'nameLabel', styleName: 'bodySmall', size: 21, x: 16, y: 17 }),
  label({ id: 'valueLabel', styleName: 'name', size: 22, align: 'right', right: 130, y: 15, width: 120 }),
  jadeButton({ id: 'btn', look: buttonLooks.jadeSmall, label: '提升', right: 6, y: 4, width: 112, height: 54 }),
]);

/** The level of the guild's skill for the hero's career. */
class HeroAttrbuteShowItemRenderer2 extends skinned(ItemRenderer<AttrEntry>, HeroAttrbuteShowItemRendererSkin2) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    CommonUtils.regUiClickEffect(this.btn);
    this.btn.addEventListener(Touch.tap, () => {
      MainCtrl.getInstance().selectMainFunc(funcGroup.city);
      openDoor(doors.guildSkills);
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { key, value } = this.data;
    this.nameLabel.text = AttrNameConst.ADDITION_ATTR_NAME_LIST[AttrNameConst.ADDITION_ATTR_LIST.indexOf(key)];
    this.valueLabel.text = `lv.${value}`;
  }
}

const HeroAttrbuteShowRendererSkin = group({ width: ATTRS_WIDTH, layout: column({ gap: 8 }) }, [
  group({ width: ATTRS_WIDTH, height: 40 }, [
    image({ source: 'line_paper', left: 0, y: 17, width: 210 }),
    label({ id: 'titleLabel', styleName: 'heading', size: 25, colour: '#b32a1e', horizontalCenter: 0, y: 2 }),
    image({ source: 'line_paper', right: 0, y: 17, width: 210 }),
  ]),
  list({ id: 'itemList', itemRenderer: HeroAttrbuteShowItem, layout: { abreast: 2, gap: 6, gapAbreast: 12 } }),
  list({ id: 'itemList2', itemRenderer: HeroAttrbuteShowItemRenderer2, layout: { gap: 6 } }),
]);

/** A group of attributes under its title. */
export class HeroAttrbuteShowRenderer extends skinned(ItemRenderer<AttrShowData['list'][number]>, HeroAttrbuteShowRendererSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { titleName, attrList, type } = this.data;
    const shown = type === GUILD_SKILLS ? this.itemList2 : this.itemList;
    this.titleLabel.text = titleName;
    for (const attrs of [this.itemList, this.itemList2]) attrs.visible = attrs.includeInLayout = attrs === shown;
    shown.show(attrList);
  }
}
