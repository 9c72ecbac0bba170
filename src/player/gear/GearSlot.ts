import type { AnimationNode } from '../../core/anim/AnimationNode';
import { playEffect } from '../../common/global/playEffect';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import type { ItemExattr } from '../bag/ItemShowData';
import { HeroConst } from '../heroes/HeroConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { CellSlot } from '../widgets/CellSlot';
import { showStars } from '../widgets/stars';
import type { GearCell } from './gearCell';

const CHANGED_EFFECT = 1_000_012;
const EMPTY_FRAME = 'sys_icon_djbg1';

/** A piece of gear: in the bag, on a hero, or a row of the catalogue. */
export interface GearPiece {
  base_id: number;
  id?: number;
  hero_id?: number;
  pos?: number;
  quantity?: number;
  exattr?: readonly ItemExattr[];
}

/** What the cells of all kinds of gear have in common. It goes with the cell. */
export abstract class GearSlot extends CellSlot<GearCell> {
  private treasureEffect: AnimationNode | undefined;

  constructor(view: GearCell, noClick = false) {
    super();
    this.m_itemView = view;
    view.filledBy = this;
    this.clear();
    if (noClick) return;
    view.upGroup.addEventListener(Touch.tap, this.tapped, this);
    CommonUtils.regUiClickEffect(view.itemGroup, CommonUtils.scaleValue);
  }

  protected abstract tapped(): void;

  protected clear(): void {
    const view = this.m_itemView;
    if (!view) return;
    this.treasureEffect?.destroy();
    this.treasureEffect = undefined;
    view.iconImg.icon = '';
    view.bgImg.source = EMPTY_FRAME;
    const { realmImg, spImg, starGroup, jlLabel, levLabel, numLabel, selectImg, redImg, addImg, equipTypeIcon } = view;
    const marks = [realmImg, spImg, starGroup, jlLabel, levLabel, numLabel, selectImg, redImg, addImg, equipTypeIcon];
    for (const mark of marks) mark.visible = false;
  }

  protected showRow({ icon, color, realm, star, treasure_effect: treasure }: ItemDataConfig): void {
    const view = this.m_itemView;
    if (!view) return;
    view.iconImg.icon = icon ? `item/${icon}.png` : '';
    view.bgImg.source = PropsCtrl.getInstance().getQualityByColor(color);
    if (star) this.setStarNum(Number(star));
    this.setRealm(realm);
    if (treasure) this.showTreasureEffect(treasure);
  }

  protected show(label: 'jlLabel' | 'levLabel' | 'numLabel', text: string | number): void {
    if (!this.m_itemView) return;
    this.m_itemView[label].text = text;
    this.m_itemView[label].visible = text !== '';
  }

  setStarNum(count: number): void {
    if (!this.m_itemView) return;
    showStars(this.m_itemView.starGroup, count, false);
    this.m_itemView.starGroup.visible = true;
  }

  /** The kingdom's sign; 0 has none. */
  setRealm(realm: number): void {
    if (!this.m_itemView || !realm) return;
    this.m_itemView.realmImg.source = HeroConst.HERO_REALM_ICON_LIST[realm];
    this.m_itemView.realmImg.visible = true;
  }

  setRed(on: boolean): void {
    if (this.m_itemView) this.m_itemView.redImg.visible = on;
  }

  /** Something can be put here. */
  showAdd(on: boolean): void {
    if (this.m_itemView) this.m_itemView.addImg.visible = on;
  }

  /** Light around something precious. */
  showTreasureEffect(id: number): void {
    if (!this.m_itemView) return;
    this.treasureEffect?.destroy();
    this.treasureEffect = playEffect(this.m_itemView.treasureGroup, id, { count: -1 });
  }

  override setTween(): void {
    super.setTween();
    if (!this.m_itemView) return;
    this.m_itemView.effectGroup.destroyChildren();
    playEffect(this.m_itemView.effectGroup, CHANGED_EFFECT);
  }

  destroy(): void {
    const view = this.m_itemView;
    if (!view) return;
    this.clear();
    view.effectGroup.destroyChildren();
    view.upGroup.removeEventListener(Touch.tap, this.tapped, this);
    CommonUtils.unRegUiClickEffect(view.itemGroup);
    this.m_itemView = undefined;
  }
}
