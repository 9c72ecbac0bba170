/*
 * Announces that a hero's seals have reached a new master level, with the old and new level and
 * what each attribute has become. The popup only displays: all values arrive in one event and
 * setData writes them into the labels and the list. Closing goes through the seals part of
 * HeroCtrl instead of ending here.
 */
import { AttrNameConst } from '../../../common/global/AttrNameConst';
import { closeHint } from '../../../core/kit/closeHint';
import { group, image, label, list, panel } from '../../../core/kit/elements';
import { popup } from '../../../core/views/DialogUi';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { ESealWay, type SealDsLevUpData } from '../../../player/gear/gearRecords';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { bannerLight, bannerRibbon, unfold } from '../../../player/rewards/banner';

const WIDTH = 600;
/**
 * The word for the way is put into all three texts, so strengthening and refining share the same
 * sentences.
 */
const WAYS = { [ESealWay.strengthen]: '强化', [ESealWay.refine]: '精炼' };

const AttrItemSkin = group({ width: 520, height: 48 }, [
  image({ source: 'line_paper', left: 0, right: 0, bottom: 0 }),
  label({ id: 'curLabel', styleName: 'name', size: 22, x: 10, y: 10 }),
  image({ source: 'arrow_right', x: 236, y: 10, width: 26, height: 26 }),
  label({ id: 'nextLabel', styleName: 'numberOnPaper', size: 22, x: 284, y: 10 }),
  image({ id: 'img', source: 'sys_icon_1shang', x: 394, y: 10, width: 24, height: 26 }),
  label({ id: 'addLabel', styleName: 'numberOnPaper', size: 22, colour: '#2f7a2a', x: 424, y: 10 }),
]);

/** What one attribute of a master has become. */
class HeroSealDsLevUpAttrItem extends skinned(ItemRenderer<SealDsLevUpData['attr_list'][number]>, AttrItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { key, curValue, nextValue, addValue } = this.data;
    const text = (value: number) => AttrNameConst.getAttrValueText(key, value);
    // Name and present value share one label, as this row has no column for the name: an attribute
    // worth 100 reads as its name, a colon and 100.
    this.curLabel.text = `${AttrNameConst.GETATTRNAME(key)}：${text(curValue)}`;
    this.nextLabel.text = text(nextValue);
    this.addLabel.text = text(addValue);
    // An attribute that gains nothing shows neither the arrow nor a number.
    this.addLabel.visible = this.img.visible = addValue > 0;
  }
}

/**
 * The order of the children is the order of drawing: the light lies behind the panel, and the
 * ribbon comes last to lie over it.
 */
const HeroSealDsLevUpUiSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: 330, horizontalCenter: 0, verticalCenter: 0, centred: true, touchEnabled: true }, [
    ...bannerLight,
    panel({ left: 0, right: 0, top: 0, bottom: 0 }),
    label({ id: 'titleLabel', styleName: 'heading', size: 28, horizontalCenter: 0, y: 60 }),
    group({ horizontalCenter: 0, y: 112, height: 40, layout: row({ gap: 16, align: 'middle' }) }, [
      label({ id: 'lastLabel', styleName: 'name', size: 22 }),
      image({ source: 'arrow_right', width: 26, height: 26 }),
      label({ id: 'curLabel', styleName: 'name', size: 22, colour: '#2f7a2a' }),
    ]),
    list({ id: 'attrList', x: 40, y: 172, itemRenderer: HeroSealDsLevUpAttrItem }),
    closeHint(),
    ...bannerRibbon,
  ]),
]);

/** Both seals of a hero have become so good that it is the next master of them. */
export class HeroSealDsLevUpUi extends skinned(popup(HeroCtrl), HeroSealDsLevUpUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // The picture is set before unfold starts, so it is in place when the popup opens out.
    this.img1.source = 'wj_art_bqds';
    this.addDataEventListener(HeroConst.SHOW_SEAL_DS_LEV_UP_DATA, this.setData, this);
    unfold(this);
  }

  /**
   * Two kinds of level meet here: lev is the one the seals have reached, lastLev and curLev are
   * those of the master. With strengthening, lev 20, lastLev 1 and curLev 2, the title reads
   * 全身强化20级 and the line below goes from 宝器强化大师 1 级 to 宝器强化大师 2 级.
   */
  private setData({ lev, lastLev, curLev, type, attr_list }: SealDsLevUpData): void {
    const way = WAYS[type];
    this.titleLabel.text = `全身${way}${lev}级`;
    this.lastLabel.text = `宝器${way}大师 ${lastLev} 级`;
    this.curLabel.text = `宝器${way}大师 ${curLev} 级`;
    this.attrList.show(attr_list);
  }

  /**
   * Replaces the inherited close without calling it, so the popup depends on closeDsLevUpUi to go
   * away.
   */
  protected override close(): void {
    HeroCtrl.getInstance().seals.closeDsLevUpUi();
  }
}
