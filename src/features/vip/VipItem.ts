import { goldButton, group, image, jadeButton, label, redDot } from '../../core/kit/elements';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { CommonUtils } from '../../core/utils/CommonUtils';
import type { Node } from '../../engine/display/Node';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { element, skinned } from '../../engine/ui/skin';
import { achieveGoFunc } from '../../player/goals/goalWays';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { VipCtrl } from './VipCtrl';
import type { VipTaskConfig } from './vipTables';

export const TASK = { width: 332, height: 138, gap: 12 };
const REACHED = 1;
const button = { x: 162, y: 68, width: 158, height: 64 };

const VipItemSkin = group({ width: TASK.width, height: TASK.height }, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
  label({ id: 'titleLab', styleName: 'name', size: 20, fits: true, wraps: false, x: 16, y: 12, width: 300, height: 30 }),
  goodsCell({ id: 'item', x: 16, y: 46, scale: 0.76 }),
  jadeButton({ id: 'goBtn', look: buttonLooks.jadeSmall, label: '前往', ...button }),
  goldButton({ id: 'getBtn', look: buttonLooks.goldSmall, label: '领取', ...button }),
  image({ id: 'completeImg', source: 'stamp_claimed', x: 190, y: 72 }),
  redDot({ id: 'redImg', x: 302, y: 60 }),
]);

/** A task that leads to the next VIP level. */
export class VipItem extends skinned(Group, VipItemSkin) {
  private readonly slot = new ItemSlot(this.item);
  private info: VipTaskConfig | null = null;

  constructor() {
    super();
    for (const one of [this.goBtn, this.getBtn]) CommonUtils.regUiClickEffect(one);
    this.goBtn.addEventListener(Touch.tap, () => this.info && achieveGoFunc(this.info.type));
    this.getBtn.addEventListener(Touch.tap, () => this.info && VipCtrl.getInstance().send12403(this.info.task_id));
  }

  /** What the player can do with it now. */
  get deed(): Node {
    return [this.getBtn, this.goBtn].find(({ visible }) => visible) ?? this.completeImg;
  }

  show(taskId: number | undefined): void {
    const vip = VipCtrl.getInstance().getCurlModel();
    this.info = taskId === undefined ? null : vip.getTaskConfig(taskId);
    this.visible = this.info !== null;
    if (!this.info) return;
    const { task_id, name, client_value: goal, award } = this.info;
    const task = vip.getTaskDataByTaskId(task_id);
    const isReached = task?.status === REACHED;
    this.titleLab.text = `${name}(${task ? task.progress : goal}/${goal})`;
    this.getBtn.visible = this.redImg.visible = isReached;
    this.getBtn.look = task_id === vip.firstReached ? buttonLooks.goldSmall : buttonLooks.jadeSmall;
    this.goBtn.visible = task !== null && !isReached;
    this.completeImg.visible = !task;
    const reward = PropsCtrl.getInstance().getRewardVo(award['0']);
    if (reward) this.slot.updateData(reward);
  }
}

const task = element(VipItem);

const VipListItemSkin = group({ width: TASK.width * 2 + TASK.gap, height: TASK.height }, [
  group({ id: 'itemGroup' }, [task({ id: 'item1' }), task({ id: 'item2', x: TASK.width + TASK.gap })]),
]);

/** Two tasks side by side. */
export class VipListItem extends skinned(ItemRenderer<readonly number[]>, VipListItemSkin) {
  protected override dataChanged(): void {
    [this.item1, this.item2].forEach((one, i) => one.show(this.data?.[i]));
  }
}
