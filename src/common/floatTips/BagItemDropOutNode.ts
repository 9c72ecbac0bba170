import { group, image, label, remoteIcon } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { ItemDropTip } from './ItemDropTip';

/** Longer names make it wider. */
const LEAST_WIDTH = 340;
const HEIGHT = 56;
const ICON = 46;
const GAP = 8;
const MARGIN = 16;

const bagItemDropOutSkin = group({ height: HEIGHT }, [
  group({ id: 'tweenGroup', height: HEIGHT, centred: true }, [
    image({ source: 'input_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
    group({ left: 0, right: 0, top: 0, bottom: 0, layout: row({ gap: GAP, align: 'middle', justify: 'middle' }) }, [
      remoteIcon({ id: 'imgIcon', width: ICON, height: ICON }),
      label({ id: 'lblInfo', styleName: 'bodyOnDark', wraps: false }),
    ]),
  ]),
]);

/** Goods that float up over the screen: what and how many. */
export class BagItemDropOutNode extends skinned(Group, bagItemDropOutSkin) {
  constructor({ propsVo, count }: ItemDropTip) {
    super();
    this.lblInfo.text = `${propsVo.name}x${count}`;
    this.width = this.tweenGroup.width = Math.max(this.lblInfo.width + ICON + GAP + MARGIN * 2, LEAST_WIDTH);
    this.imgIcon.icon = `item/${propsVo.icon}.png`;
  }

  /** It comes from close before the player's eyes. */
  init(): void {
    this.tweenGroup.scale = 2;
    this.tweenGroup.alpha = 0.4;
  }
}
