/*
 * Shows one seal with its level, attributes and costs, and asks for the next level when the button
 * is pressed. The two tabs stand for strengthening and refining; a chosen tab is handed to the
 * seals part of HeroCtrl, and the data to draw comes back by event into setData. The last accepted
 * data is kept, because the button takes the hero, the seal and the kind of raise from it. When
 * the dialog is destroyed, the seals part is told to forget the seal being raised.
 */
import { AttrNameConst } from '../../../common/global/AttrNameConst';
import { dialogFrame } from '../../../core/kit/dialogFrame';
import { goldButton, group, helpButton, image, label, list, redDot } from '../../../core/kit/elements';
import { dialog } from '../../../core/views/DialogUi';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { gearCell } from '../../../player/gear/gearCell';
import { ESealWay, type SealAttrStep, type SealCultivateUiData } from '../../../player/gear/gearRecords';
import { HeroSealItemSlot } from '../../../player/gear/HeroSealItemSlot';
import { checkSealJlUpRed, checkSealStrengLevUpRed } from '../../../player/gear/sealRules';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { PropsConst } from '../../../player/items/PropsConst';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { tabBar } from '../../../player/widgets/ComTabBarUi';
import { costCell } from '../../../player/widgets/CostCell';

const WIDTH = 640;
/**
 * 580 is the dialog's width of 640 less a margin of 30 on both sides.
 */
const ROW = { width: 580, height: 48 };
/**
 * Indexed by the type in the data, so both ways share one layout and differ in words alone.
 */
const WORDS = {
  [ESealWay.strengthen]: { level: '强化等级', cost: '强化消耗', button: '强 化' },
  [ESealWay.refine]: { level: '精炼等级', cost: '精炼消耗', button: '精 炼' },
};

const AttrItemSkin = group({ width: ROW.width, height: ROW.height + 4 }, [
  image({ source: 'line_paper', left: 0, right: 0, bottom: 2 }),
  label({ id: 'nameLabel', styleName: 'name', size: 22, x: 14, y: 10 }),
  label({ id: 'curLabel', styleName: 'numberOnPaper', x: 160, y: 8 }),
  image({ source: 'arrow_right', x: 266, y: 10, width: 26, height: 26 }),
  label({ id: 'nextLabel', x: 310, y: 8 }),
  image({ id: 'img', source: 'sys_icon_1shang', x: 450, y: 10, width: 24, height: 26 }),
  label({ id: 'addLabel', styleName: 'numberOnPaper', size: 21, colour: '#2f7a2a', x: 478, y: 10 }),
]);

/** One attribute of a seal as it is, and as the next level makes it. */
class HeroSealCultivateAttrItem extends skinned(ItemRenderer<SealAttrStep>, AttrItemSkin) {
  /**
   * The values come ready made and are only formatted here, by the attribute's key, so that each
   * one is written in the way its attribute needs.
   */
  protected override dataChanged(): void {
    if (!this.data) return;
    const { key, curValue, nextValue, addValue, isMax } = this.data;
    const text = (value: number) => AttrNameConst.getAttrValueText(key, value);
    this.nameLabel.text = AttrNameConst.GETATTRNAME(key);
    this.curLabel.text = text(curValue);
    // Set in both cases, not just at the limit: a row that showed the limit and then gets another
    // attribute would otherwise keep the wrong style.
    this.nextLabel.styleName = isMax ? 'newfontStyle34' : 'numberOnPaper';
    this.nextLabel.text = isMax ? '已达上限' : text(nextValue);
    this.addLabel.text = text(addValue);
    // Arrow and number go together, and nothing is shown for a gain of zero.
    this.addLabel.visible = this.img.visible = addValue > 0;
  }
}

const HeroSealCultivateUiSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: 790, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('宝器培养'),
    tabBar({ id: 'tabs', x: 30, y: 88, width: 300 }),
    helpButton({ id: 'wenhaoBtn', right: 40, y: 98 }),
    group({ x: 30, y: 176, width: ROW.width, height: 146 }, [
      image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
      gearCell({ id: 'sealItem', x: 18, y: 16 }),
      label({ id: 'nameLabel', size: 28, x: 154, y: 26, width: 400, height: 36, wraps: false, fits: true }),
      group({ x: 154, y: 80, height: 40, layout: row({ gap: 12, align: 'middle' }) }, [
        label({ id: 'descLabel', styleName: 'body' }),
        label({ id: 'curLevLabel', styleName: 'numberOnPaper', size: 24 }),
        image({ source: 'arrow_right', width: 26, height: 26 }),
        label({ id: 'nextLevLabel', styleName: 'numberOnPaper', size: 24, colour: '#2f7a2a' }),
        image({ id: 'maxImg', source: 'gou', width: 32, height: 32 }),
      ]),
    ]),
    list({ id: 'attrList', x: 30, y: 336, itemRenderer: HeroSealCultivateAttrItem }),
    group({ id: 'costGroup', left: 0, right: 0, y: 482 }, [
      label({ id: 'descLabel2', styleName: 'heading', horizontalCenter: 0 }),
      group({ horizontalCenter: 0, y: 38, height: 154, layout: row({ gap: 22 }) }, [
        costCell({ id: 'item0' }),
        costCell({ id: 'item1' }),
        costCell({ id: 'item2' }),
      ]),
    ]),
    group({ id: 'btn', horizontalCenter: 0, bottom: 28, width: 230, height: 76, centred: true, touchEnabled: true }, [
      goldButton({ id: 'btnFace', width: 230, height: 76 }),
      redDot({ id: 'redImg', x: 206, y: -6 }),
    ]),
  ]),
]);

/** Strengthens or refines a seal that a hero wears, level by level. */
export class HeroSealCultivateUi extends skinned(dialog(HeroCtrl), HeroSealCultivateUiSkin) {
  private readonly slot = new HeroSealItemSlot(this.sealItem);
  /**
   * The order matters: cell i shows entry i of cost_list.
   */
  private readonly costs = [this.item0, this.item1, this.item2];
  private m_data: SealCultivateUiData | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { seals } = HeroCtrl.getInstance();
    this.tabs.addTabGroup(['强化', '精炼']);
    // The tab's index is passed on unchanged as the type, so the order of the tabs above has to
    // agree with what the seals part expects.
    this.tabs.backFun = (tab) => seals.getSealCultivateUiByType(tab);
    this.addClick(this.wenhaoBtn, () => seals.clickSealCultivateWenHao());
    this.addClick(this.btn, this.raise);
    // A function and not a fixed value: the cells are asked each time it runs, so the answer
    // follows the costs shown last. One cost that falls short is enough to refuse.
    this.btnFace.refusedWhen = () => this.costs.some(({ isShort }) => isShort);
    this.addDataEventListener(HeroConst.SHOW_SEAL_CULTIVATE_UI_TYPE, (tab) => this.tabs.selectTab(tab), this);
    this.addDataEventListener(HeroConst.SHOW_SEAL_CULTIVATE_UI_DATA, this.setData, this);
    // Nothing is redrawn here directly; the seals part is told, and new data reaches this dialog
    // through setData.
    this.addDataEventListener(HeroConst.HERO_RED_CHANGE_EVENT, () => seals.rosterCame(), this);
  }

  private setData(data: SealCultivateUiData): void {
    const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(data.base_id);
    // Leaves before m_data is replaced, so the seal on screen and the seal that the button raises
    // remain the same one.
    if (!goods) return;
    this.m_data = data;
    const { base_id, type, lev, max_lev, attr_list, cost_list, sealData } = data;
    const words = WORDS[type];
    // At level 9 of 10 the labels read 9/10 and 10/10 and the cost heading shows. At 10 of 10 the
    // next level gives way to the text for the limit, the heading is emptied and the tick appears.
    const isMax = lev >= max_lev;
    this.slot.updateData(sealData);
    this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST1[goods.color];
    this.nameLabel.text = goods.name;
    this.descLabel.text = words.level;
    this.descLabel2.text = isMax ? '' : words.cost;
    this.btnFace.label = words.button;
    this.curLevLabel.text = `${lev}/${max_lev}`;
    this.nextLevLabel.text = isMax ? '已达上限' : `${lev + 1}/${max_lev}`;
    // Hiding alone isn't enough inside a row layout: includeInLayout also takes the tick out of
    // the row, so it leaves no room behind.
    this.maxImg.visible = this.maxImg.includeInLayout = isMax;
    this.attrList.show(attr_list);
    // Runs over the cells, not the costs: with two costs the third cell is given undefined, so it
    // doesn't go on showing an earlier cost.
    this.costs.forEach((cell, i) => cell.show(cost_list[i]));
    // Both checks take the same arguments, so the type just picks which one is called.
    this.redImg.visible = (type === ESealWay.strengthen ? checkSealStrengLevUpRed : checkSealJlUpRed)(base_id, lev);
  }

  /**
   * Sends the hero and the seal's position, not the seal's id. The dialog stays open, so the next
   * level can be asked for from the same place once new data has been drawn.
   */
  private raise(): void {
    if (!this.m_data) return;
    const { type, hero_id, sealData } = this.m_data;
    const { seals } = HeroCtrl.getInstance();
    if (type === ESealWay.strengthen) seals.send20042(hero_id, sealData.pos);
    else seals.send20043(hero_id, sealData.pos);
  }

  override onDestroy(): void {
    // Done before the base class tears the dialog down, so the seals part no longer holds a seal
    // that nobody is looking at.
    HeroCtrl.getInstance().seals.forgetCultivated();
    super.onDestroy();
  }
}
