/*
 * Draws one prize of the wheel and explains it when tapped. `updateData` keeps the prize and looks
 * up its name and icon in the item table; `tell` looks the item up again on a tap and opens either
 * the artifact view or the item tips. The frame that marks the running light is switched from
 * outside through `setSelectStatus`.
 */
import { playEffect } from '../../common/global/playEffect';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { group, image, label, remoteIcon } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { GodAnimalCtrl } from '../artifacts/GodAnimalCtrl';
import type { WheelPrize } from './encounterRecords';

export const CELL = { width: 108, height: 108 };
/**
 * The prize with this `pos` gets another background and a glow.
 */
const FIRST_PRIZE = { pos: 1, effect: 1_000_226 };
/** From a fragment's id to that of its artifact. */
const FRAGMENT = 1_000_000;

/**
 * With touchChildren off the group takes the tap as a whole, whichever picture or label lies under
 * the finger.
 */
const AdventureLotteryItemSkin = group(CELL, [
  group({ id: 'itemGroup', ...CELL, centred: true, touchEnabled: true, touchChildren: false }, [
    image({ id: 'bgImg', source: 'dh_bg_zpdj2', ...CELL }),
    group({ id: 'effectGroup', x: CELL.width / 2, y: CELL.height / 2, width: 0, height: 0 }),
    remoteIcon({ id: 'iconImg', x: 20, y: 9, width: 68, height: 68 }),
    label({ id: 'numLabel', styleName: 'count', size: 19, align: 'right', x: 24, y: 53, width: 76 }),
    label({
      id: 'nameLabel',
      styleName: 'nameOnPicture',
      size: 17,
      align: 'center',
      fits: true,
      wraps: false,
      x: 7,
      y: 78,
      width: CELL.width - 14,
      height: 23,
    }),
    image({
      id: 'selectImg',
      source: 'frame_select',
      x: -5,
      y: -5,
      width: CELL.width + 10,
      height: CELL.height + 10,
      visible: false,
    }),
  ]),
]);

/** A prize on the wheel. */
export class AdventureLotteryItem extends skinned(Group, AdventureLotteryItemSkin) {
  private prize: WheelPrize | undefined;
  private glow: AnimationNode | undefined;

  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.itemGroup, CommonUtils.scaleValue);
    this.itemGroup.addEventListener(Touch.tap, this.tell, this);
  }

  updateData(prize: WheelPrize): void {
    this.prize = prize;
    const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(prize.base_id);
    const isFirst = prize.pos === FIRST_PRIZE.pos;
    // New data puts out the light that a former turn may have left on this cell.
    this.setSelectStatus(false);
    // An item that the table doesn't know leaves icon and name empty instead of failing.
    this.iconImg.icon = row ? `item/${row.icon}.png` : '';
    this.nameLabel.text = row?.name ?? '';
    // A single piece shows no number; from two on the number is seen.
    this.numLabel.visible = prize.num !== 1;
    this.numLabel.text = prize.num;
    this.bgImg.source = isFirst ? 'dh_bg_zpdj1' : 'dh_bg_zpdj2';
    // `??=` starts the glow only if there's none yet, so a repeated update doesn't lay a second
    // one over the first.
    if (isFirst) this.glow ??= playEffect(this.effectGroup, FIRST_PRIZE.effect, { count: -1 });
  }

  setSelectStatus(isLit: boolean): void {
    this.selectImg.visible = isLit;
  }

  /**
   * Without a prize, or with an item that isn't in the table, a tap does nothing.
   */
  private tell(): void {
    const row = this.prize && PropsCtrl.getInstance().getItemDataConfigByBaseId(this.prize.base_id);
    if (!row) return;
    // The `!` holds because `row` can only have been found if there was a prize.
    const { base_id } = this.prize!;
    const artifacts = GodAnimalCtrl.getInstance();
    // A fragment leads to its artifact by subtraction: 1_000_123 becomes 123. Items of group 13
    // already carry the id that is needed, and all others get the usual tips.
    if (row.group === PropsConst.ITEM_GROUP_14) artifacts.showGodAnimalMainUiByBaseId(base_id - FRAGMENT);
    else if (row.group === PropsConst.ITEM_GROUP_13) artifacts.showGodAnimalMainUiByBaseId(base_id);
    else BackpackCtrl.getInstance().showItemTips([], row);
  }
}

export const lotteryItem = element(AdventureLotteryItem);
