import { group, image, label, remoteIcon } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { BackpackConst, type ItemDropTip } from '../bag/BackpackConst';

const SIZE = { width: 340, height: 56 };

const bagItemDropOutSkin = group(SIZE, [
  group({ id: 'tweenGroup', ...SIZE, centred: true }, [
    image({ source: 'input_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
    group({ left: 10, right: 10, top: 0, bottom: 0, layout: row({ gap: 8, align: 'middle', justify: 'middle' }) }, [
      remoteIcon({ id: 'imgIcon', width: 46, height: 46 }),
      label({ id: 'lblInfo', styleName: 'bodyOnDark', wraps: false }),
    ]),
  ]),
]);

/** Goods that float up over the screen: what and how many. */
export class BagItemDropOutNode extends skinned(Group, bagItemDropOutSkin) {
  constructor({ propsVo, count }: ItemDropTip) {
    super();
    this.lblInfo.text = `${propsVo.name}x${count}`;
    this.imgIcon.icon = `${BackpackConst.ICON_PATH_NAME[1]}/${propsVo.icon}.png`;
  }

  /** It comes from close before the player's eyes. */
  init(): void {
    this.tweenGroup.scale = 2;
    this.tweenGroup.alpha = 0.4;
  }
}
