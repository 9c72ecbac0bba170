import type { AnimationNode } from '../../core/anim/AnimationNode';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Node } from '../../engine/display/Node';
import { Touch } from '../../engine/events/TouchEvent';
import type { Component } from '../../engine/ui/Component';
import { HeroConst } from '../heroes/HeroConst';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import type { ShenBingTipsData } from '../tips/tipRecords';
import { EWayType } from '../tips/TipsConst';
import { CellSlot } from './CellSlot';
import type { GoodsCell } from './goodsCell';
import { type CellGoods, tapGoods } from './goodsTap';
import { showStars } from './stars';

/** Where the count stands, at the foot of the cell, and a level, at its head. */
const NUMBER_Y = { count: 80, level: 8 };
const TEN_THOUSAND = 10_000;
/** Goods that can be claimed. */
const CLAIMABLE_EFFECT = 1_000_017;

/** Large counts in ten thousands. */
export const countText = (count: number): string =>
  count < TEN_THOUSAND ? String(count) : `${CommonUtils.convertNumAtBaseToStr(count, TEN_THOUSAND, 2)}万`;

type Part = { [K in keyof GoodsCell]: GoodsCell[K] extends Component ? K : never }[keyof GoodsCell];

/**
 * Shows goods in a cell of its owner's skin; a tap opens their tip:
 * `slot = new ItemSlot(this.item); slot.updateData(reward)`. It goes with the cell.
 */
export class ItemSlot extends CellSlot<GoodsCell> {
  /** Where the cell is: decides what a tap does, and whether the cell stays when it is emptied. */
  wayType: EWayType = EWayType.normal;
  /** Whether `updateData` shows the count. */
  isShowNum = true;
  selected = false;
  /** Ticked, or marked as received. */
  getStatus = false;
  is_hero_goods = false;
  sb_tips_data: ShenBingTipsData | undefined;
  private m_itemData: CellGoods | undefined;
  private m_itemBaseData: ItemDataConfig | undefined;
  private m_useClick = true;
  private m_topNode: Node | undefined;
  private treasureEffect: AnimationNode | undefined;

  constructor(view: GoodsCell, ignoresTaps = false) {
    super();
    this.m_itemView = view;
    view.filledBy = this;
    if (!ignoresTaps) {
      view.getFlagGroup.visible = false;
      view.upGroup.addEventListener(Touch.tap, this.itemClick, this);
    }
    CommonUtils.regUiClickEffect(view.itemGroup, CommonUtils.scaleValue);
  }

  // ---- Content

  /**
   * Shows the goods and what the catalogue says of them, without being told the row, too; an empty list shows the row
   * alone, nothing empties the cell. A tap opens only what the cell keeps.
   */
  updateData(item?: CellGoods, row?: ItemDataConfig, keep = true): void {
    const view = this.m_itemView;
    if (!view) return;
    this.resetView();
    if (!item) return;
    const record = Array.isArray(item) ? undefined : item;
    const shown = row ?? (record && PropsCtrl.getInstance().getItemDataConfigByBaseId(record.base_id));
    if (keep) {
      this.m_itemData = item;
      this.m_itemBaseData = shown;
    }
    view.visible = true;
    if (shown) this.showRow(view, shown);
    if (record?.star) this.setStarNum(record.star);
    if (record?.quantity && this.isShowNum) this.setNum(record.quantity);
  }

  private showRow(view: GoodsCell, { color, group, realm, icon, star, treasure_effect: treasure }: ItemDataConfig): void {
    view.bgImg.source = PropsCtrl.getInstance().getQualityByColor(color);
    this.setSuipian(group === PropsConst.ITEM_GROUP_4 || group === PropsConst.ITEM_GROUP_14);
    if (group === PropsConst.ITEM_GROUP_22) this.showSealLevels();
    if (group !== PropsConst.ITEM_GROUP_11) this.setRealm(realm);
    if (icon) view.iconImg.icon = `item/${icon}.png`;
    if (star !== '') this.setStarNum(star);
    if (treasure) this.showTreasureEffect(treasure);
  }

  private showSealLevels(): void {
    const seal = this.m_itemData;
    if (!seal || Array.isArray(seal)) return;
    const exattr = (seal.sealData ?? seal).exattr;
    this.setJlLev(BackpackCtrl.getInstance().getSealRefineLev(exattr));
    this.setStrengLev(BackpackCtrl.getInstance().getSealStrengLev(exattr));
  }

  /** Empties the cell. In the bag its frame stays. The marks for received, double, common and first pass stay too. */
  resetView(): void {
    const view = this.m_itemView;
    if (!view) return;
    this.removeEff();
    this.removeTreasure();
    view.visible = this.wayType === EWayType.backpack;
    view.iconImg.icon = '';
    view.bgImg.source = PropsCtrl.getInstance().getQualityByColor(0);
    this.show(
      false,
      'numGroup',
      'starGroup',
      'selectImg',
      'useImg',
      'realmImg',
      'gouGroup',
      'jlLabel',
      'levLabel',
      'spImg',
      'redImg',
    );
    this.m_itemData = this.m_itemBaseData = this.sb_tips_data = undefined;
  }

  private show(on: boolean, ...parts: Part[]): void {
    const view = this.m_itemView;
    if (view) for (const part of parts) view[part].visible = on;
  }

  private setText(part: 'goodNum' | 'jlLabel' | 'levLabel', text: string): void {
    if (this.m_itemView) this.m_itemView[part].text = text;
  }

  /** One piece needs no number. */
  setNum(count: number): void {
    if (count > 1) this.showNumber(countText(count), NUMBER_Y.count);
  }

  /** A level, or a plus and a level, at the head of the cell in place of the count. */
  setLevStr(text: string | number): void {
    this.showNumber(String(text), NUMBER_Y.level);
  }

  private showNumber(text: string, y: number): void {
    if (!this.m_itemView) return;
    this.m_itemView.numGroup.y = y;
    this.setText('goodNum', text);
    this.show(true, 'numGroup');
  }

  /** Equipment has plain stars only. */
  setStarNum(count: number): void {
    const view = this.m_itemView;
    if (!view) return;
    const { m_itemBaseData: row } = this;
    showStars(view.starGroup, count, row !== undefined && row.group !== PropsConst.ITEM_GROUP_3);
    this.show(true, 'starGroup');
  }

  /** The kingdom's sign; 0 has none. */
  setRealm(realm: number): void {
    if (!this.m_itemView || !realm) return;
    this.m_itemView.realmImg.source = HeroConst.HERO_REALM_ICON_LIST[realm];
    this.show(true, 'realmImg');
  }

  /** The mark of a fragment. */
  setSuipian(on: boolean): void {
    this.show(on, 'spImg');
  }

  /** How far a seal is refined. */
  setJlLev(level: number): void {
    this.setText('jlLabel', `+${level}`);
    this.show(level !== 0, 'jlLabel');
  }

  /** How far a seal is strengthened. */
  setStrengLev(level: number): void {
    this.setText('levLabel', String(level));
    this.show(level !== 0, 'levLabel');
  }

  // ---- Marks

  setSelect(on: boolean): void {
    if (!this.m_itemView) return;
    this.selected = on;
    this.show(on, 'selectImg');
  }

  /** A tick. */
  setSelectStatus(on: boolean): void {
    if (!this.m_itemView) return;
    this.getStatus = on;
    this.show(on, 'gouGroup');
  }

  /** Received already. */
  setGetStatus(on: boolean): void {
    if (!this.m_itemView) return;
    this.getStatus = on;
    this.show(on, 'getFlagGroup');
  }

  setDoubleFlag(on: boolean): void {
    this.show(on, 'doubleGroup');
  }

  setCommonFlag(on: boolean): void {
    this.show(on, 'commonGroup');
  }

  setFirstPassFlag(on: boolean): void {
    this.show(on, 'firstPassGroup');
  }

  setRed(on: boolean): void {
    this.show(on, 'redImg');
  }

  setUseImg(on: boolean): void {
    this.show(on, 'useImg');
  }

  setContentStyle(styleName: string): void {
    if (this.m_itemView) this.m_itemView.contentText.styleName = styleName;
  }

  /** True shows the cell in colour, false in grey. */
  setGray(inColour: boolean): void {
    CommonUtils.setComponentGray(this.m_itemView, inColour);
  }

  // ---- Effects

  private play(id: number, parent: Node, x: number, y: number): AnimationNode | undefined {
    const effect = GlobalCtrl.getInstance().getAnimation(id, EResHttpItemType.uiEft);
    if (!effect) return undefined;
    effect.moveTo(x, y);
    parent.addChild(effect);
    effect.playAni(-1);
    return effect;
  }

  /** Light around something precious. */
  showTreasureEffect(id: number): void {
    if (!this.m_itemView) return;
    this.removeTreasure();
    this.treasureEffect = this.play(id, this.m_itemView.treasureGroup, 0, 0);
  }

  private removeTreasure(): void {
    this.treasureEffect?.destroy();
    this.treasureEffect = undefined;
  }

  /** Plays an effect over the goods, below their count, until the cell shows something else. */
  playEff(id = CLAIMABLE_EFFECT): void {
    const view = this.m_itemView;
    if (!view) return;
    this.m_topNode ??= view.treasureGroup.addChild(new Node());
    this.play(id, this.m_topNode, 0, 0);
  }

  removeEff(): void {
    this.m_topNode?.destroy();
    this.m_topNode = undefined;
  }

  // ---- The cell itself

  set isVisible(on: boolean) {
    if (this.m_itemView) this.m_itemView.visible = on;
  }

  // ---- Taps

  /** False: a tap opens nothing. */
  set isUseClick(on: boolean) {
    this.m_useClick = on;
  }

  /** The cell stands for a whole hero: it shows the hero in place of a fragment. */
  setIsHero(on: boolean): void {
    this.is_hero_goods = on;
    if (!on) return;
    this.setSuipian(false);
    const heroId = this.m_itemBaseData?.base_id;
    if (this.m_itemView && heroId) this.m_itemView.iconImg.icon = `hero/${heroId}.png`;
  }

  /** The tip of this very divine weapon. */
  setSbTipsData(record: ShenBingTipsData | undefined): void {
    this.sb_tips_data = record;
  }

  private itemClick(): void {
    const { m_itemData: goods, m_itemBaseData: row, wayType, sb_tips_data: weapon, is_hero_goods: isHero } = this;
    if (goods && row && this.m_useClick) tapGoods({ goods, row, wayType, weapon, isHero });
  }

  destroy(): void {
    const view = this.m_itemView;
    if (!view) return;
    this.resetView();
    view.upGroup.removeEventListener(Touch.tap, this.itemClick, this);
    CommonUtils.unRegUiClickEffect(view.itemGroup);
    this.m_itemView = undefined;
  }
}
