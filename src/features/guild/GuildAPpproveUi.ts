import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, jadeButton, label, list, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { dialog } from '../../core/views/DialogUi';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import type { Received } from '../../net/received';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { GuildConst } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';

const WIDTH = 640;

const GuildApproveItemSkin = group({ width: WIDTH - 56, height: 122 }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 4 }),
  headCell({ id: 'head', x: 33, y: 22, scale: 0.8 }),
  label({ id: 'nameLab', styleName: 'name', wraps: false, fits: true, x: 132, y: 24, width: 180, height: 32 }),
  label({ id: 'statusLab', x: 132, y: 64 }),
  jadeButton({ id: 'noBtn', label: '拒绝', x: 316, y: 24, width: 122 }),
  jadeButton({ id: 'okBtn', label: '同意', x: 442, y: 24, width: 122 }),
]);

/** Somebody who wants to join. */
export class GuildApproveItemUi extends skinned(ItemRenderer<Received<18014>['list'][number]>, GuildApproveItemSkin) {
  private readonly slot = new HeadSlot(this.head);

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const [button, accepts] of [
      [this.noBtn, false],
      [this.okBtn, true],
    ] as const) {
      CommonUtils.regUiClickEffect(button);
      button.addEventListener(Touch.tap, () => this.data && GuildCtrl.getInstance().send18015Msg(this.data.role_id, accepts));
    }
  }

  protected override dataChanged(): void {
    const { data: applicant } = this;
    if (!applicant) return;
    this.slot.updateData(applicant);
    this.nameLab.text = applicant.name;
    this.statusLab.styleName = applicant.status === 1 ? 'newfontStyle45' : 'newfontStyle55';
    this.statusLab.text = applicant.status === 1 ? '在线' : '离线';
  }
}

const GuildApproveSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: 820, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('申请列表'),
    scroller({ id: 'approveScroll', x: 28, width: WIDTH - 56, top: 100, bottom: 34 }, [
      list({ id: 'approveList', itemRenderer: GuildApproveItemUi, layout: { gap: 4 } }),
    ]),
    emptyHint({ id: 'hint', text: '暂无入团申请', horizontalCenter: 0, verticalCenter: 0 }),
  ]),
]);

/** Those who want to join. */
export class GuildAPpproveUi extends skinned(dialog(GuildCtrl, { grows: false, isDark: true }), GuildApproveSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GuildConst.SCMD_18014, this.update, this);
  }

  override onShow(): void {
    super.onShow();
    GuildCtrl.getInstance().send18014Msg();
  }

  private update({ list: applicants }: Received<18014>): void {
    this.approveList.refresh(applicants, (one, other) => one.role_id.isEqual(other.role_id));
    this.hint.showWhen(!applicants.length);
  }
}
