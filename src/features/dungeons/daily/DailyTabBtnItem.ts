import { group, image, redDot } from '../../../core/kit/elements';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { Touch } from '../../../engine/events/TouchEvent';
import { Group } from '../../../engine/ui/Group';
import { element, skinned } from '../../../engine/ui/skin';

const SIZE = 84;
export const TAB = { width: SIZE + 20, height: SIZE + 16 };

const DailyTabSkin = group(TAB, [
  group({ id: 'itemGroup', ...TAB, centred: true, touchEnabled: true }, [
    image({ id: 'selectImg', source: 'frame_select', x: 5, y: 3, width: SIZE + 10, height: SIZE + 10, visible: false }),
    image({ id: 'icon', x: 10, y: 8 }),
    image({ id: 'lock', source: 'lock', x: 24, y: 20, visible: false }),
    redDot({ id: 'red', x: SIZE - 8, y: 0 }),
  ]),
]);

/** The tab of one daily dungeon: a picture of what it pays in. */
export class DailyTabBtnItem extends skinned(Group, DailyTabSkin) {
  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.itemGroup, CommonUtils.scaleValue);
  }

  setLock(isLocked: boolean): void {
    this.lock.visible = isLocked;
    CommonUtils.setComponentGray(this.icon, !isLocked);
  }

  setSelect(isSelected: boolean): void {
    this.selectImg.visible = isSelected;
  }

  whenTapped(tell: () => void): void {
    this.itemGroup.addEventListener(Touch.tap, tell);
  }
}

export const dailyTab = element(DailyTabBtnItem);
