import { AttrNameConst } from '../../common/global/AttrNameConst';
import { playEffect } from '../../common/global/playEffect';
import { digits, group, image, label } from '../../core/kit/elements';
import { ease } from '../../engine/time/ease';
import { removeTweens, tween } from '../../engine/time/Tween';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { AttrResultRow } from '../../player/heroes/HeroRecord';
import { GROWTH_EFFECTS } from './growthEffects';

const POWER = 999;
const LEVEL_LIMIT = 888;
/** Lines come in from beyond the screen's edge, one after the other. */
const SLIDE = { from: 900, gap: 100, time: 500 };
/** Light over the new power, once its line is there. */
const SHINE_TIME = 600;

const WIDTH = 576;
const HEIGHT = 52;

const HeroResultAttrRendererUiSkin = group({ width: WIDTH, height: HEIGHT }, [
  group({ id: 'group', width: WIDTH, height: HEIGHT }, [
    group({ id: 'powerGroup', width: WIDTH, height: HEIGHT }, [
      image({ source: 'input_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
      image({ source: 'icon_power', x: 14, y: 6 }),
      label({ styleName: 'nameOnDark', text: '战力：', x: 62, y: 12 }),
      digits({ id: 'bitmapLabel', font: 'num2_fnt', align: 'right', x: 122, y: 7, width: 160 }),
      image({ source: 'arrow_right', x: 294, y: 10, width: 32, height: 32 }),
      digits({ id: 'curValueImgLabel', font: 'num2_fnt', x: 338, y: 7 }),
      group({ id: 'effectGroup', x: 430, y: HEIGHT / 2 }),
    ]),
    group({ id: 'otherGroup', width: WIDTH, height: HEIGHT }, [
      image({ source: 'line_paper', left: 0, right: 0, bottom: -2 }),
      image({ id: 'typeImg', x: 14, y: 6 }),
      label({ id: 'typeNameLabel', styleName: 'name', x: 62, y: 11 }),
      label({ id: 'lastValueLabel', styleName: 'numberOnPaper', align: 'right', x: 122, y: 10, width: 160 }),
      image({ source: 'arrow_right', x: 296, y: 12, width: 28, height: 28 }),
      group({ x: 340, height: HEIGHT, layout: row({ gap: 8, align: 'middle' }) }, [
        label({ id: 'curValueLabel', styleName: 'numberOnPaper', colour: '#2f7a2a' }),
        image({ source: 'sys_icon_1shang', width: 26, height: 28 }),
      ]),
    ]),
  ]),
]);

/** One value of a hero before and after it has grown. */
export class HeroResultAttrRenderer extends skinned(ItemRenderer<AttrResultRow>, HeroResultAttrRendererUiSkin) {
  protected override dataChanged(): void {
    removeTweens(this.group);
    removeTweens(this.effectGroup);
    this.effectGroup.destroyChildren();
    if (!this.data) return;
    const { key, index, cur_value, last_value } = this.data;
    this.group.x = SLIDE.from;
    tween(this.group)
      .wait(SLIDE.gap * index)
      .to({ x: 0 }, SLIDE.time, ease.quintIn);
    this.powerGroup.visible = key === POWER;
    this.otherGroup.visible = key !== POWER;
    const [last, current] = [Math.trunc(last_value), Math.trunc(cur_value)];
    if (key === POWER) {
      this.bitmapLabel.text = last;
      this.curValueImgLabel.text = current;
      tween(this.effectGroup)
        .wait(SHINE_TIME)
        .call(() => playEffect(this.effectGroup, GROWTH_EFFECTS.power));
      return;
    }
    this.typeNameLabel.text = `${key === LEVEL_LIMIT ? '等级上限' : AttrNameConst.GETATTRNAME(key)}：`;
    this.typeImg.source = key === LEVEL_LIMIT ? 'sys_attr_icon_levmax' : AttrNameConst.GETATTRTYPEICONIMG(key);
    this.lastValueLabel.text = last;
    this.curValueLabel.text = current;
  }
}
