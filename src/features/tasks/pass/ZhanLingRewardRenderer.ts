import { group, image, label } from '../../../core/kit/elements';
import { Touch } from '../../../engine/events/TouchEvent';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import type { RewardVo } from '../../../player/items/RewardVo';
import { goodsCell } from '../../../player/widgets/goodsCell';
import { ItemSlot } from '../../../player/widgets/ItemSlot';
import type { PassLevel } from './BattlePass';

export const ROW = { width: 672, height: 118 };
const CELL = { y: 11, scale: 0.84 };
const lock = { source: 'zl_lock', touchEnabled: false, y: 38 };

const ZhanLingRewardSkin = group({ ...ROW }, [
  image({ id: 'groundImg', source: 'panel_inset', left: 0, right: 0, top: 0, height: 114 }),
  image({ source: 'zl_step', x: 14, y: 18 }),
  label({ id: 'levelLabel', styleName: 'nameOnPicture', size: 28, align: 'center', x: 14, y: 38, width: 80 }),
  goodsCell({ id: 'normalItem', x: 158, ...CELL }),
  goodsCell({ id: 'specialItem0', x: 388, ...CELL }),
  goodsCell({ id: 'specialItem1', x: 514, ...CELL }),
  image({ id: 'lockImg0', ...lock, x: 474 }),
  image({ id: 'lockImg1', ...lock, x: 600 }),
]);

/** One step of the road. Whatever glows is claimed by a tap, with all that this step gives. */
export class ZhanLingRewardRenderer extends skinned(ItemRenderer<PassLevel>, ZhanLingRewardSkin) {
  private readonly normal = new ItemSlot(this.normalItem);
  private readonly specials = [new ItemSlot(this.specialItem0), new ItemSlot(this.specialItem1)];
  /** The cells that can be claimed. */
  private readonly due = new Set<ItemSlot>();

  constructor() {
    super();
    [this.normalItem, this.specialItem0, this.specialItem1].forEach((cell, i) => {
      const slot = [this.normal, ...this.specials][i];
      cell.addEventListener(Touch.tap, () => {
        if (this.data && this.due.has(slot)) NetMgr.getInstance().sendOnce(NProtoNum.S19129, { lev: this.data.lev });
      });
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { lev, normal, special, isReached, isAdvanced, isGetNormal, isGetSpecial } = this.data;
    this.levelLabel.text = lev;
    this.groundImg.alpha = isReached ? 1 : 0.6;
    this.show(this.normal, normal[0], isGetNormal, isReached);
    this.specials.forEach((slot, i) => this.show(slot, special[i], isGetSpecial, isReached && isAdvanced));
    [this.lockImg0, this.lockImg1].forEach((one, i) => (one.visible = !isAdvanced && special[i] !== undefined));
  }

  private show(slot: ItemSlot, reward: RewardVo | undefined, isClaimed: boolean, isOpen: boolean): void {
    const isDue = reward !== undefined && isOpen && !isClaimed;
    slot.updateData(reward);
    slot.setSelectStatus(reward !== undefined && isClaimed);
    // A tap on what can be claimed claims it: its tip would cover the next one.
    slot.isUseClick = !isDue;
    if (isDue) {
      slot.playEff();
      this.due.add(slot);
    } else this.due.delete(slot);
  }
}
