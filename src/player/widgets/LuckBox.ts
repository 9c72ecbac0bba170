import { group, image, label, redDot, remoteIcon } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { StringUtil } from '../../core/utils/StringUtil';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';

const SIZE = 84;

const LuckBoxSkin = group({ width: SIZE, height: SIZE }, [
  image({ source: 'medal' }),
  remoteIcon({ id: 'iconImg', x: 13, y: 11, width: 56, height: 56 }),
  label({ id: 'countLabel', styleName: 'count', size: 19, align: 'right', x: 12, y: 52, width: 62 }),
  redDot({ id: 'redImg', x: 60, y: 0 }),
]);

/** What waits on a bar: it is claimed by its key. */
interface BarReward {
  key: number;
  base_id: number;
  num?: number | undefined;
}

/** A reward on the bar of luck: what it is, and whether it can be claimed. */
export class LuckBox extends skinned(Group, LuckBoxSkin) {
  /** What a tap means. */
  reward: BarReward | undefined;

  get isClaimable(): boolean {
    return this.redImg.visible;
  }

  show(reward: BarReward, isClaimed: boolean, isClaimable: boolean): void {
    this.reward = reward;
    const { base_id, num = 0 } = reward;
    this.iconImg.icon = `item/${base_id}.png`;
    this.countLabel.text = num > 0 ? StringUtil.shortNumber(num) : '';
    this.redImg.visible = isClaimable;
    this.touchEnabled = !isClaimed;
    CommonUtils.setComponentGray(this, !isClaimed);
  }
}

export const luckBox = element(LuckBox, { centred: true, touchChildren: false });
