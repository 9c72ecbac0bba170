import { goldButton, group, image, jadeButton, label } from '../../core/kit/elements';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { SoundMgr } from '../../core/SoundMgr';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ETurn } from '../../core/views/Turns';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Touch } from '../../engine/events/TouchEvent';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { bannerLight, bannerRibbon, unfold } from '../../player/rewards/banner';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { closeHint } from '../../core/kit/closeHint';
import { lastDate } from './contest';
import type { ContestCtrl } from './ContestCtrl';
import { playerName } from './ContestModel';
import { WarlordsCtrl } from './WarlordsCtrl';

/** What a tournament says unasked. */
abstract class ContestNotice extends ViewUiBase {
  override readonly holdsUp = ETurn.guide;

  constructor(protected readonly ctrl: ContestCtrl = WarlordsCtrl.getInstance()) {
    super();
    this.follow(ctrl);
    this.isMainDown = false;
    this.showMask(true);
    this.setMaskClickFunc(undefined);
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askResult();
  }
}

const WarlordsStartTipsSkin = group({}, [
  group({ id: 'group', width: 600, height: 480, horizontalCenter: 0, verticalCenter: 0, touchEnabled: true }, [
    ...dialogFrame('比赛预告'),
    label({ id: 'contentLab', styleName: 'body', size: 24, align: 'center', lineSpacing: 10, x: 50, y: 104, width: 500 }),
    image({ source: 'panel_inset', left: 40, right: 40, y: 196, height: 158 }),
    label({ styleName: 'bodySmall', text: '冠军奖励', horizontalCenter: 0, y: 202 }),
    rewardStrip({ id: 'rewards', horizontalCenter: 0, y: 230, layout: row({ gap: 18 }) }),
    jadeButton({ id: 'cancelBtn', label: '稍后', x: 76, bottom: 36 }),
    goldButton({ id: 'okBtn', label: '前往', right: 76, bottom: 36 }),
  ]),
]);

/** A tournament begins in a minute. */
export class WarlordsStartTipsUi extends skinned(ContestNotice, WarlordsStartTipsSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    const { name } = this.ctrl.contest;
    const first = this.ctrl.getCurlModel().getRankAawardConfigByRank(1);
    const props = PropsCtrl.getInstance();
    this.contentLab.runs = HtmlUtil.parser(
      `<font color ='#da720d'>${name}马上开始！</font>谁将登上冠军宝座，参与比赛和趣味竞猜可获得丰厚奖励哦！`,
    );
    // How much it is the window of all ranks tells.
    this.rewards.show(
      Object.values(first?.show_award ?? {}).flatMap((entry) => {
        const reward = props.getRewardVo(entry);
        return reward ? [{ base_id: reward.base_id }] : [];
      }),
    );
    for (const button of [this.closeBtn, this.cancelBtn]) this.addClick(button, this.onHide);
    this.addClick(this.okBtn, () => this.ctrl.enterFromTown());
  }
}

const NAME = { styleName: 'name', size: 21, align: 'center', wraps: false, fits: true, width: 176, height: 30 } as const;

const WarlordsEndTipsSkin = group({}, [
  group({ id: 'group', width: 620, height: 352, horizontalCenter: 0, verticalCenter: 0, centred: true, touchEnabled: true }, [
    ...bannerLight,
    image({ source: 'panel_paper', left: 0, right: 0, top: 0, bottom: 0 }),
    ...bannerRibbon,
    label({ id: 'img3', styleName: 'title', size: 46, horizontalCenter: 0, y: -74, visible: false }),
    headCell({ id: 'item1', x: 250, y: 122, scale: 1.2 }),
    image({ source: 'sys_icon_pm01', horizontalCenter: 0, y: 34 }),
    label({ id: 'nameLab1', ...NAME, x: 222, y: 254 }),
    headCell({ id: 'item2', x: 66, y: 148 }),
    image({ source: 'sys_icon_pm02', x: 84, y: 62 }),
    label({ id: 'nameLab2', ...NAME, x: 28, y: 254 }),
    headCell({ id: 'item3', x: 454, y: 148 }),
    image({ source: 'sys_icon_pm03', x: 472, y: 62 }),
    label({ id: 'nameLab3', ...NAME, x: 416, y: 254 }),
    label({ id: 'timeLab', styleName: 'bodySmall', horizontalCenter: 0, y: 302 }),
    closeHint(),
  ]),
]);

/** Who has won the tournament that is just over. */
export class WarlordsEndTipsUi extends skinned(ContestNotice, WarlordsEndTipsSkin) {
  private readonly places = [
    { name: this.nameLab1, head: new HeadSlot(this.item1) },
    { name: this.nameLab2, head: new HeadSlot(this.item2) },
    { name: this.nameLab3, head: new HeadSlot(this.item3) },
  ];

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { contest } = this.ctrl;
    this.img3.text = `${contest.name}`;
    this.timeLab.text = `比赛时间：${lastDate(contest, NetMgr.getInstance().getTime())}`;
    for (const winner of this.ctrl.getCurlModel().end?.top_list ?? []) {
      const place = this.places[winner.pos - 1];
      if (!place) continue;
      place.name.text = playerName(winner);
      place.head.updateData({ id: winner.role_id, lev: winner.lev, looks: winner.looks });
    }
    this.addObjEvtListener(this.group, Touch.tap, () => this.isUnseen || this.onHide(), this);
    unfold(this, this.img3).call(() => SoundMgr.getInstance().playSound('ui/gainsound1'));
  }
}
