import { group, image, label } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';

const BlessingSkin = group({ width: 76, height: 80, touchEnabled: true }, [
  image({ id: 'buffImg', horizontalCenter: 0, y: 0, width: 72, height: 72 }),
  label({ id: 'levLab', styleName: 'count', right: 2, y: 50 }),
]);

/** One kind of blessing, and how often it lies on the next fight. */
export class BlessingCount extends skinned(Group, BlessingSkin) {
  /** From 1. */
  set position(position: number) {
    this.buffImg.source = `hs_buff_pic_${position}`;
  }

  show(stacks: number): void {
    this.levLab.text = stacks;
    CommonUtils.setComponentGray(this.buffImg, stacks > 0);
  }
}

export const blessing = element(BlessingCount, { centred: true });
