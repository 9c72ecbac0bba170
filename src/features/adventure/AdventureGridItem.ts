/*
 * Draws one ordinary slab of the board: closed under its stone, open with something to take, or
 * open and finished. `updateData` derives all of this from the latest record and compares it with
 * the state before, so that the break is played only when a closed slab opens. Taps go by the same
 * record, either to AdventureCtrl or to a hint that the slab is still locked.
 */
import { playEffect } from '../../common/global/playEffect';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { group, image, remoteIcon } from '../../core/kit/elements';
import { ViewMgr } from '../../core/views/ViewMgr';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { AdventureCtrl } from './AdventureCtrl';
import type { AdventureGridData } from './adventureRecords';

export const SLAB = 136;
/** The break of each kind of slab. */
const BREAKS = [1_000_217, 1_000_218];
const full = { width: SLAB, height: SLAB };

export const refuseLocked = () => ViewMgr.getInstance().showTips('击败附近守卫后可探索该区域');

const AdventureGridItemSkin = group(full, [
  group({ id: 'clickGroup', ...full, touchEnabled: true }, [
    image({ id: 'floorImg', source: 'dh_pic_kong', ...full }),
    image({ id: 'displayGroup', source: 'dh_pic_guang', ...full }),
    remoteIcon({ id: 'iconImg', x: 24, y: 12, width: 88, height: 88 }),
    image({ id: 'gridImg', ...full }),
  ]),
  group({ id: 'effectGroup', x: SLAB / 2, y: SLAB / 2, width: 0, height: 0 }),
]);

/** A slab, and what lies under it once it has broken. */
export class AdventureGridItem extends skinned(Group, AdventureGridItemSkin) {
  private slab: AdventureGridData | undefined;
  /** What was open when the player came doesn't break before his eyes. */
  private isOpen = true;
  private effect: AnimationNode | undefined;

  /**
   * A tap before the first `updateData` does nothing, as there's no record yet.
   */
  constructor() {
    super();
    this.clickGroup.addEventListener(Touch.tap, () => {
      if (this.slab?.is_open) AdventureCtrl.getInstance().clickNormalGridItem(this.slab);
      else if (this.slab) refuseLocked();
    });
  }

  updateData(slab: AdventureGridData): void {
    this.slab = slab;
    const { imgType, iconKey } = slab;
    const isOpen = slab.is_open === 1;
    const isWaiting = isOpen && slab.is_fin !== 1;
    // The old effect goes at every update, so a second update during the break cuts the animation
    // short.
    this.effect?.destroy();
    // imgType counts from 1: type 1 takes BREAKS[0] and type 2 takes BREAKS[1]. `this.isOpen`
    // still holds the former state here and may be overwritten only afterwards, or no break would
    // ever play.
    this.effect = isOpen && !this.isOpen ? playEffect(this.effectGroup, BREAKS[imgType - 1]) : undefined;
    this.isOpen = isOpen;
    this.gridImg.source = `dh_pic_shiban${imgType}`;
    this.gridImg.visible = !isOpen;
    this.displayGroup.visible = isWaiting;
    // An iconKey of 0 means that there's no icon to load, even when the slab is open and not
    // finished.
    this.iconImg.visible = isWaiting && iconKey > 0;
    if (this.iconImg.visible) this.iconImg.icon = `adventure/${iconKey}.png`;
  }

  /** What can be taken bobs. */
  tweenIconImg(y: number): void {
    if (this.iconImg.visible) this.iconImg.y = y;
  }
}

export const adventureGridItem = element(AdventureGridItem);
