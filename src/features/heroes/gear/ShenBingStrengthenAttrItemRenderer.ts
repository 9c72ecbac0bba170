import { AttrNameConst } from '../../../common/global/AttrNameConst';
import { playEffect } from '../../../common/global/playEffect';
import { group, image, label } from '../../../core/kit/elements';
import { removeTweens, tween } from '../../../engine/time/Tween';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import type { WeaponPreviewRow } from '../../../player/gear/gearRecords';
import { HeroConst } from '../../../player/heroes/HeroConst';

const LEVEL_ROW = 999;
/** Rows that have changed flash one after another. */
const FLASH = { id: 1_000_096, gap: 150 };
const WIDTH = 580;
const HEIGHT = 52;

const AttrRowSkin = group({ width: WIDTH, height: HEIGHT + 4 }, [
  group({ id: 'attrGroup', width: WIDTH, height: HEIGHT }, [
    image({ source: 'line_paper', left: 0, right: 0, bottom: -2 }),
    image({ id: 'iconImg', x: 10, y: 8, width: 36, height: 36 }),
    label({ id: 'curValueLabel', styleName: 'name', size: 22, x: 58, y: 12, width: 210, wraps: false, fits: true, height: 30 }),
    image({ source: 'arrow_right', x: 280, y: 12, width: 28, height: 28 }),
    label({ id: 'nextValueLabel', styleName: 'numberOnPaper', size: 22, x: 326, y: 12 }),
    image({ id: 'addImg', source: 'sys_icon_1shang', x: 460, y: 12, width: 26, height: 28 }),
    label({ id: 'addValueLabel', styleName: 'numberOnPaper', size: 22, colour: '#2f7a2a', x: 490, y: 12 }),
    group({ id: 'effectGroup', x: WIDTH / 2, y: HEIGHT / 2, width: 0, height: 0 }),
  ]),
]);

/** One attribute of a weapon as it is, and as the next level makes it. */
export class ShenBingStrengthenAttrItemRenderer extends skinned(ItemRenderer<WeaponPreviewRow>, AttrRowSkin) {
  protected override dataChanged(): void {
    removeTweens(this.effectGroup);
    this.effectGroup.destroyChildren();
    if (!this.data) return;
    const { key, curValue, nextValue, itemIndex, needEffect } = this.data;
    const isLevel = key === LEVEL_ROW;
    const most = isLevel ? `/${HeroConst.HERO_SHEN_BING_MAX_LEV}` : '';
    this.iconImg.source = `sys_attr_icon_${isLevel ? 'levmax' : key}`;
    this.curValueLabel.text = `${isLevel ? '等级' : AttrNameConst.GETATTRNAME(key)}：${curValue}${most}`;
    const gain = nextValue && nextValue - curValue;
    this.nextValueLabel.text = gain ? `${nextValue}${most}` : '已达上限';
    this.addImg.visible = this.addValueLabel.visible = gain !== 0;
    this.addValueLabel.text = gain;
    if (!needEffect) return;
    tween(this.effectGroup)
      .wait(FLASH.gap * itemIndex)
      .call(() => playEffect(this.effectGroup, FLASH.id));
  }
}
