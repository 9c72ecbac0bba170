import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { group, image, jadeButton, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { boxGoods } from '../../player/rewards/boxGoods';
import { EndlessTrialConst } from './EndlessTrialConst';
import { EndlessTrialCtrl } from './EndlessTrialCtrl';
import type { EndlessAccumulatedReward, EndlessFightResult } from './trialRecords';

const gain = <const Icon extends string, const Id extends string>(icon: Icon, id: Id) =>
  group({ height: 30, layout: row({ gap: 6, align: 'middle' }) }, [
    image({ source: icon, width: 28, height: 28 }),
    label({ id, styleName: 'number', size: 20 }),
  ]);

const EndlessTrialFightUiSkin = group({}, [
  group({ horizontalCenter: 0, y: 186, width: 696, height: 104 }, [
    image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ id: 'stageLab', styleName: 'nameOnDark', x: 20, y: 14 }),
    label({ id: 'buffLab', styleName: 'smallOnDark', wraps: false, fits: true, x: 20, y: 58, width: 240, height: 30 }),
    group({ id: 'rewardBtn', x: 292, y: -6, width: 112, height: 112, centred: true, touchEnabled: true }, [
      image({ id: 'glowImg', source: 'sw_glow', horizontalCenter: 0, y: -4 }),
      image({ source: 'sw_chest', horizontalCenter: 0, y: 4 }),
      label({ id: 'rewardLab', styleName: 'nameOnPicture', size: 19, horizontalCenter: 0, y: 78 }),
    ]),
    group({ x: 438, y: 16 }, [gain('tubiao_4', 'coinLab')]),
    group({ x: 438, y: 56 }, [gain('tubiao_13', 'expLab')]),
    jadeButton({ id: 'quitBtn', look: buttonLooks.jadeSmall, label: '退出', right: 14, y: 24, width: 104, height: 56 }),
  ]),
]);

/** Lies over the fights of a run: where the team stands, what the day has brought, and how far the next reward is. */
export class EndlessTrialFightUi extends skinned(ViewUiBase, EndlessTrialFightUiSkin) {
  private readonly trial = EndlessTrialCtrl.getInstance();
  /** The stage whose first victory is rewarded next, and whether that can be claimed. */
  private rewarded = 0;
  private canClaim = false;

  constructor() {
    super();
    this.follow(this.trial);
    // The fight's own buttons lie below it.
    this.touchEnabled = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { trial } = this;
    this.addClick(this.rewardBtn, this.openReward);
    this.addClick(this.quitBtn, this.askToQuit);
    this.addDataEventListener(EndlessTrialConst.SET_ENDLESS_FIGHT_RESULT_DATA, this.showBuff, this);
    this.addDataEventListener(EndlessTrialConst.UPDATE_ST_REWARD_DATA, this.updateReward, this);
    this.addDataEventListener(EndlessTrialConst.UPDATE_ACCUMULATIVE_REWARD_DATA, this.showGains, this);
    this.buffLab.runs = HtmlUtil.parser(trial.run.getFightResult()?.buff_base?.desc ?? '');
    this.updateReward();
    this.showGains(trial.progress.getAccumulativeReward());
  }

  private showBuff({ buff_base }: EndlessFightResult): void {
    if (buff_base) this.buffLab.text = buff_base.name;
    this.updateReward();
  }

  private updateReward(): void {
    const { progress } = this.trial;
    const stage = this.trial.getCurlModel().getTriaGuanKa(progress.getFightId());
    if (stage) this.stageLab.text = stage.name;
    this.rewarded = progress.getNextGetRewadId();
    const left = this.rewarded - progress.getMaxId();
    this.canClaim = left <= 0;
    this.glowImg.visible = this.canClaim;
    this.rewardLab.text = this.canClaim ? '可领取' : `还差${left}关`;
  }

  private showGains({ coin, exp }: EndlessAccumulatedReward): void {
    this.coinLab.text = coin;
    this.expLab.text = exp;
  }

  /** Claims it, or tells what will be in it. */
  private openReward(): void {
    if (this.canClaim) {
      this.trial.progress.send11032(this.rewarded);
      return;
    }
    const award = this.trial.progress.getSTRewardData(this.rewarded)?.rewardData.award;
    GlobalCtrl.getInstance().showBoxPreviewAward(boxGoods(award));
  }

  private askToQuit(): void {
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      title: '提示',
      str: '退出后本场战斗将判定为失败，且结束本次挑战并结算奖励，是否确认退出挑战？',
      leftName: '继续挑战',
      rightName: '我要退出',
      backFun: () => this.trial.run.send11035(),
    });
  }
}
