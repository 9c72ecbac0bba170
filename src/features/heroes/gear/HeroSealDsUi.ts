/*
 * Shows what the present and the next master level of a hero's seals give, side by side, with the
 * progress of each seal below. A chosen tab asks the seals part of HeroCtrl for strengthening or
 * refining, and the answer comes by event into setData, which rewrites every text. The dialog
 * keeps no data of its own; the rows of the list hold their entries and lead on to cultivation.
 */
import { type AttrEntry, AttrNameConst } from '../../../common/global/AttrNameConst';
import { dialogFrame } from '../../../core/kit/dialogFrame';
import { group, image, label, list } from '../../../core/kit/elements';
import { dialog } from '../../../core/views/DialogUi';
import { Group } from '../../../engine/ui/Group';
import { element, skinned } from '../../../engine/ui/skin';
import { ESealWay, type SealDsUiData } from '../../../player/gear/gearRecords';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { tabBar } from '../../../player/widgets/ComTabBarUi';
import { HeroSealDsProgressItem } from './HeroSealDsProgressItem';

const WAYS = { [ESealWay.strengthen]: '强化', [ESealWay.refine]: '精炼' };
/**
 * Both halves have this size: 30 + 280 = 310 for the left one, then 20 of space, and the right one
 * runs from 330 to 610.
 */
const BLOCK = { width: 280, height: 190 };

const AttrLineSkin = group({ width: BLOCK.width - 40, height: 30 }, [
  label({ id: 'descLabel', styleName: 'body' }),
  label({ id: 'valueLabel', styleName: 'numberOnPaper', size: 22, right: 0 }),
]);
class AttrLine extends skinned(Group, AttrLineSkin) {
  /**
   * Without an attribute both labels are emptied, not left alone, so a line never keeps the value
   * of the level or tab shown before.
   */
  show(attr: AttrEntry | undefined): void {
    this.descLabel.text = attr ? AttrNameConst.GETATTRNAME(attr.key) : '';
    this.valueLabel.text = attr ? AttrNameConst.getAttrValueText(attr.key, attr.value) : '';
  }
}
/**
 * Turns the class into a builder for skins. It has to stand after the class and before the skin
 * that uses it, because all of them are evaluated in order when the module loads.
 */
const attrLine = element(AttrLine);

/**
 * The two ids stay literal types thanks to const, which is what makes curAttr0 and the others
 * known as members of the dialog.
 */
const lines = <const First extends string, const Second extends string>(first: First, second: Second) =>
  group({ x: 20, y: 104 }, [attrLine({ id: first }), attrLine({ id: second, y: 36 })]);

const HeroSealDsUiSkin = group({}, [
  group({ id: 'group', width: 640, height: 730, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('宝器大师'),
    tabBar({ id: 'barGroup', x: 30, y: 88, width: 300 }),
    label({ id: 'titleLabel2', styleName: 'heading', horizontalCenter: 0, y: 182 }),
    group({ x: 30, y: 222, ...BLOCK }, [
      image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
      label({ id: 'curLabel', styleName: 'name', size: 22, horizontalCenter: 0, y: 18 }),
      label({ id: 'curLevLabel', styleName: 'bodySmall', horizontalCenter: 0, y: 54 }),
      lines('curAttr0', 'curAttr1'),
    ]),
    image({ source: 'arrow_right', horizontalCenter: 0, y: 300, width: 26, height: 30 }),
    group({ x: 330, y: 222, ...BLOCK }, [
      image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
      label({ id: 'nextLabel', styleName: 'name', size: 22, horizontalCenter: 0, y: 18 }),
      label({ id: 'nextLevLabel', styleName: 'bodySmall', horizontalCenter: 0, y: 54 }),
      lines('nextAttr0', 'nextAttr1'),
    ]),
    label({ id: 'titleLabel', styleName: 'heading', horizontalCenter: 0, y: 430 }),
    list({ id: 'itemList', x: 30, y: 466, itemRenderer: HeroSealDsProgressItem }),
  ]),
]);

/** What a hero gains as a master of its seals, now and next, and how far each seal is on the way there. */
export class HeroSealDsUi extends skinned(dialog(HeroCtrl), HeroSealDsUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.barGroup.addTabGroup(['宝器强化', '宝器精炼']);
    // The index of the tab is passed on as it is, so the order of the two titles must match the
    // types the seals part expects.
    this.barGroup.backFun = (tab) => HeroCtrl.getInstance().seals.getSealDsUiByType(tab);
    this.addDataEventListener(HeroConst.SHOW_SEAL_DS_UI_TYPE, (tab) => this.barGroup.selectTab(tab), this);
    this.addDataEventListener(HeroConst.SHOW_SEAL_DS_UI_DATA, this.setData, this);
  }

  private setData(data: SealDsUiData): void {
    const way = WAYS[data.type];
    // At the last master level there may be no next list; the empty default lets the lines below
    // be cleared in the usual way.
    const { cur_ds_lev, next_ds_lev, cur_target_lev, next_target_lev, cur_attr_list, next_attr_list = [] } = data;
    // Gives an empty text for a missing level and for level 0 alike. With strengthening and level
    // 10 it gives (全身宝器强化 10 级).
    const goal = (level: number | undefined) => (level ? `(全身宝器${way} ${level} 级)` : '');
    this.titleLabel.text = `${way}进度`;
    this.titleLabel2.text = `宝器${way}大师等级`;
    this.curLabel.text = `宝器${way}大师 ${cur_ds_lev} 级`;
    this.curLevLabel.text = goal(cur_target_lev);
    // Whether there is a next level is decided by next_target_lev, not by next_ds_lev. Without one
    // the right half keeps its frame but loses its texts.
    this.nextLabel.text = next_target_lev === undefined ? '' : `宝器${way}大师 ${next_ds_lev} 级`;
    this.nextLevLabel.text = goal(next_target_lev);
    [this.curAttr0, this.curAttr1].forEach((line, i) => line.show(cur_attr_list[i]));
    // Runs over the lines, not the attributes, so a list with fewer than two entries still clears
    // the remaining line.
    [this.nextAttr0, this.nextAttr1].forEach((line, i) => line.show(next_attr_list[i]));
    this.itemList.show(data.progressList);
  }
}
