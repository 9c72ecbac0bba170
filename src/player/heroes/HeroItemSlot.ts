/*
 * Fills a card view with a hero's frame, picture, name, stars, level and marks, and answers taps
 * on it. Each update first clears the card and then builds it up from the hero's data, so a cell
 * can be reused for one hero after another. `wayType` and the show flags are read during the
 * update and have to be set before it; marks such as selection are cleared by it and have to be
 * set after. A tap uses the hero kept by the last update together with the lock and fallen state.
 * After destroy the view is gone and the methods do nothing.
 */
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { Node } from '../../engine/display/Node';
import { Touch } from '../../engine/events/TouchEvent';
import { PropsCtrl } from '../items/PropsCtrl';
import { EWayType } from '../tips/TipsConst';
import { CellSlot } from '../widgets/CellSlot';
import { showHeroStars, STARS } from '../widgets/stars';
import type { HeroCard } from './heroCard';
import { HeroConst } from './HeroConst';
import { type CardHero, reasonsOfLock, tapHero } from './heroTaps';

/**
 * The entry in a hero's field_list that stands for the main line-up.
 */
const BASE_LINE_UP = 1;
const TEN_STARS_EFFECT = 1_000_016;
/** Light over a hero that was drawn, by its stars. */
const QUALITY_EFFECTS: Readonly<Record<number, { id: number; scale: number }>> = {
  4: { id: 1_000_065, scale: 1 },
  5: { id: 1_000_066, scale: 2 },
};

/** The frame of a hero; -1 stands for an empty place. */
function frameOf(star: number): number {
  // The highest threshold is tested first, since ten stars also pass the one for red. So 10 gives
  // frame 7, 7 gives 6, and 5 or the -1 of an empty place go through as they are.
  if (star >= STARS.emblemFrom) return 7;
  return star >= STARS.redFrom ? 6 : star;
}

/** Shows a hero as a card in its owner's skin; `wayType` decides what a tap does. It goes with the cell. */
export class HeroItemSlot extends CellSlot<HeroCard> {
  /**
   * Decides about lock, line-up mark and ten-star light during updateData, and again about the tap
   * itself. A change in between reaches the tap but not the marks already drawn.
   */
  wayType: EWayType = EWayType.normal;
  isShowLev = true;
  isShowStar = true;
  isLock = false;
  /**
   * Not cleared by an update: whoever reuses the cell for a living hero calls setDie(false).
   */
  isDie = false;
  private isHiddenWhenEmpty = true;
  /**
   * Undefined while the card is empty or was filled with keep = false; taps then do nothing.
   */
  private hero: CardHero | undefined;
  /**
   * Held apart because it hangs on the view itself, where clearing effectGroup doesn't reach it.
   */
  private qualityEffect: AnimationNode | undefined;

  constructor(view: HeroCard, noClick = false) {
    super();
    this.m_itemView = view;
    view.filledBy = this;
    this.resetView();
    // A card that takes no taps still got its cleared look above; it only goes without the
    // listener and the press effect.
    if (noClick) return;
    view.upGroup.addEventListener(Touch.tap, this.itemClick, this);
    CommonUtils.regUiClickEffect(view.itemGroup, CommonUtils.scaleValue);
  }

  /** False: a card without a hero shows its empty frame. */
  set nullVisible(isHidden: boolean) {
    // Only stored here. The next resetView applies it, so a card that is already hidden stays so
    // until then.
    this.isHiddenWhenEmpty = isHidden;
  }

  // ---- Content

  /** Without a hero the card is empty. A tap only hands on what the card keeps. */
  updateData(hero?: CardHero, keep = true, isChoice = false): void {
    const view = this.m_itemView;
    if (!view) return;
    // Runs before the check for a hero, so that an update without one empties the card, and it
    // drops the previous hero even when the new one isn't kept.
    this.resetView();
    if (!hero) return;
    if (keep) this.hero = hero;
    const { star = 0, lev, field_list } = hero;
    view.visible = true;
    view.bgImg.source = PropsCtrl.getInstance().getHeroQualityByColor(frameOf(star));
    this.showRow(view, hero.base_id, star);
    if (this.isShowStar) showHeroStars(view, star);
    // A level of 0 counts as none and leaves the number hidden.
    if (this.isShowLev && lev) {
      view.goodNum.text = lev;
      view.goodNum.visible = view.numGroup.visible = true;
    }
    // Elsewhere the lock stays off as resetView left it, even for a hero with reasons to be
    // locked, and tapHero is told so.
    if (isChoice || this.wayType === EWayType.resolve) this.setLockStatus(reasonsOfLock(hero).length > 0);
    // The comparison with true turns a missing field_list into a plain false.
    this.setShangZhen(this.wayType === EWayType.backpack && field_list?.includes(BASE_LINE_UP) === true);
    const isShining = [EWayType.backpack, EWayType.handbook].includes(this.wayType);
    if (isShining && star >= STARS.emblemFrom) this.play(view.effectGroup, TEN_STARS_EFFECT);
  }

  private showRow(view: HeroCard, baseId: number, star: number): void {
    const heroes = GlobalCtrl.getInstance();
    const row = heroes.getCurlModel().getHeroBaseData(baseId);
    // For an unknown hero, such as base id 0, the frame stays but picture, realm and name remain
    // cleared.
    if (!row) return;
    const skin = heroes.getHeroSkinData(baseId, star);
    // The skin depends on the stars as well as on the hero. Without one the icon stays empty.
    if (skin) view.iconImg.icon = `herocard/${skin.icon}.png`;
    view.typeImg.source = HeroConst.HERO_REALM_ICON_LIST[row.realm];
    view.nameLabel.text = row.name;
    view.realmGroup.visible = view.nameLabel.visible = true;
  }

  /** Marks of fallen and absent heroes, grey and scale stay. */
  resetView(): void {
    const view = this.m_itemView;
    if (!view) return;
    const { iconImg, numGroup, starGroup, starBg, tenStar, realmGroup, nameLabel, gouGroup, yuanzhu, redImg } = view;
    iconImg.icon = '';
    view.bgImg.source = PropsCtrl.getInstance().getHeroQualityByColor(0);
    for (const part of [numGroup, starGroup, starBg, tenStar, realmGroup, nameLabel, gouGroup, yuanzhu, redImg])
      part.visible = false;
    // updateData turns the view on again once it has a hero.
    view.visible = !this.isHiddenWhenEmpty;
    this.setLockStatus(false);
    this.setShangZhen(false);
    // Destroys the looping light of the last hero; otherwise a reused cell would gather one per
    // update.
    view.effectGroup.destroyChildren();
    this.qualityEffect?.destroy();
    this.qualityEffect = undefined;
    this.hero = undefined;
  }

  // ---- Marks

  setLockStatus(on: boolean): void {
    this.isLock = on;
    if (this.m_itemView) this.m_itemView.lockGroup.visible = on;
  }

  setSelect(on: boolean): void {
    // The tick is cleared by each update, so select after updateData, as HeroItemBarSlot does.
    if (this.m_itemView) this.m_itemView.gouGroup.visible = on;
  }

  /** The hero stands in the main line-up. */
  setShangZhen(on: boolean): void {
    // Changes the mark alone; updateData sets it anew from field_list, and only in the backpack.
    if (this.m_itemView) this.m_itemView.shangzhenzhong.visible = on;
  }

  /** The hero is somebody else's who helps. */
  setYuanZhu(on: boolean): void {
    if (this.m_itemView) this.m_itemView.yuanzhu.visible = on;
  }

  showRed(on: boolean): void {
    // An update hides the red mark, so it has to be set again afterwards.
    if (this.m_itemView) this.m_itemView.redImg.visible = on;
  }

  /** 1: the hero is on a journey. */
  setExcute(status: number): void {
    // Any status but 1 hides the mark. Updates leave it alone, so a reused cell needs this call
    // again.
    if (this.m_itemView) this.m_itemView.excuteGroup.visible = status === 1;
  }

  setLvVisible(on: boolean): void {
    // Switches the text only; numGroup, which resetView hides and updateData shows, isn't touched.
    if (this.m_itemView) this.m_itemView.goodNum.visible = on;
  }

  setDie(on: boolean): void {
    if (!this.m_itemView) return;
    this.isDie = on;
    this.m_itemView.dieGroup.visible = on;
    // The flag of setComponentGray means "in colour", hence the negation: a fallen hero passes
    // false and turns grey.
    CommonUtils.setComponentGray(this.m_itemView.upGroup, !on);
  }

  /** True shows the hero in colour, false in grey. */
  setGray(inColour: boolean): void {
    if (!this.m_itemView) return;
    // Picture and realm alone change, while setDie greys the whole of upGroup.
    CommonUtils.setComponentGray(this.m_itemView.iconImg, inColour);
    CommonUtils.setComponentGray(this.m_itemView.realmGroup, inColour);
  }

  // ---- Effects and place

  private play(parent: Node, id: number): AnimationNode | undefined {
    const effect = GlobalCtrl.getInstance().getAnimation(id, EResHttpItemType.uiEft) ?? undefined;
    // Without an animation nothing is added and the caller gets undefined.
    if (effect) parent.addChild(effect).playAni(-1);
    return effect;
  }

  /** Light at the foot of a hero of four or five stars. */
  showQualityEffect(): void {
    const view = this.m_itemView;
    // Needs a hero kept by updateData. With none the star count falls back to 0, which has no
    // light, just like 3 or 6.
    const light = QUALITY_EFFECTS[this.hero?.star ?? 0];
    if (!view || !light) return;
    // A second call replaces the light instead of laying another over it.
    this.qualityEffect?.destroy();
    this.qualityEffect = this.play(view, light.id);
    // Half the width and the full height put it at the middle of the lower edge: a view of 100 by
    // 140 gives (50, 140).
    this.qualityEffect?.moveTo(view.width / 2, view.height);
    if (this.qualityEffect) this.qualityEffect.scale = light.scale;
  }

  // ---- Taps

  itemClick(): void {
    if (!this.hero) return;
    // Being fallen is checked before the lock, so a hero who is both gets this tip. With
    // expeditionPray the fallen can be tapped like the others.
    if (this.isDie && this.wayType !== EWayType.expeditionPray) ViewMgr.getInstance().showTips('该武将已阵亡');
    else tapHero(this.hero, this.wayType, this.isLock);
  }

  destroy(): void {
    const view = this.m_itemView;
    // Makes a second destroy harmless.
    if (!view) return;
    // Has to come while the view is still set, because resetView returns at once without it and
    // the effects would stay.
    this.resetView();
    // Function and receiver match those of the constructor, as removal needs. It also runs for
    // cards made with noClick, which have no such listener.
    view.upGroup.removeEventListener(Touch.tap, this.itemClick, this);
    CommonUtils.unRegUiClickEffect(view.itemGroup);
    this.m_itemView = undefined;
  }
}
