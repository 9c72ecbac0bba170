import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { GuildConst } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';

const RewardPreviewSkin = group({}, [
  group({ id: 'group', width: 520, height: 420, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('奖励预览'),
    label({ id: 'descLabel', styleName: 'name', horizontalCenter: 0, y: 106 }),
    rewardStrip({ id: 'rewards', horizontalCenter: 0, y: 158, layout: row({ gap: 36 }) }),
    goldButton({ id: 'okBtn', label: '确定', horizontalCenter: 0, bottom: 36 }),
  ]),
]);

/** What lies in a box that can't be opened yet, or was opened already. */
class RewardPreviewUi extends skinned(dialog(GuildCtrl), RewardPreviewSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.okBtn, this.onHide);
  }
}

/** A box of the fete. */
export class GuildFateAwardUi extends RewardPreviewUi {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GuildConst.INIT_FATE_AWARD_INFO, this.showBox, this);
  }

  private showBox(box: number): void {
    const { fete } = GuildCtrl.getInstance();
    this.descLabel.text = `献祭进度达到${fete.boxes[box - 1]?.count ?? 0}可领取`;
    this.rewards.show(fete.rewardsOf(box));
  }
}

/** The box for whose requests are all full. */
export class GuildHelpAwardUi extends RewardPreviewUi {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.descLabel.text = '求援最终奖励';
    this.rewards.show(GuildCtrl.getInstance().help.finalReward);
  }
}
