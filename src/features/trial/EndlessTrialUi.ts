import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { embattleHelpType } from '../../battle/formation/EmbattleConst';
import { buttonLooks } from '../../core/kit/buttonLooks';
import {
  backButton,
  goldButton,
  group,
  helpButton,
  image,
  jadeButton,
  label,
  plaque,
  redButton,
  redDot,
} from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Group } from '../../engine/ui/Group';
import { column, row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { EndlessTrialConst, statusType } from './EndlessTrialConst';
import { EndlessTrialCtrl, WALL_PICTURES } from './EndlessTrialCtrl';
import { rewardsIn } from '../../player/items/RewardVo';
import type { EndlessRankRow, EndlessTrialState } from './trialRecords';

/** The night goes on above and below what every phone shows. */
const NIGHT = { width: 720, height: 1600, horizontalCenter: 0, verticalCenter: 0 };
/** The chat's button floats at the left edge. */
const HELP = { x: 96, y: 188, width: 196, height: 92 };
const START = { x: 316, y: 188, width: 320, height: 92 };
/** The battlements rise behind what stands on them. */
const WALL = 520;

const PlaceSkin = group({ width: 330, height: 44 }, [
  image({ id: 'medal', width: 42, height: 42 }),
  label({ id: 'nameLabel', styleName: 'nameOnDark', size: 21, wraps: false, fits: true, x: 54, y: 7, width: 168, height: 30 }),
  label({ id: 'numLabel', styleName: 'number', size: 21, align: 'right', x: 222, y: 7, width: 96 }),
]);

/** One of the first three places. */
class Place extends skinned(Group, PlaceSkin) {
  show(place: number, ranked: EndlessRankRow | undefined): void {
    this.medal.source = `sys_icon_pm0${place}`;
    this.nameLabel.text = ranked?.name ?? '虚位以待';
    this.numLabel.text = ranked ? `${ranked.num}层` : '';
  }
}

const place = element(Place);

const EndlessTrialUiSkin = group({}, [
  image({ id: 'bgImg', ...NIGHT }),
  image({ id: 'wallImg', width: 720, height: WALL, horizontalCenter: 0, bottom: 0 }),
  backButton({ id: 'closeBtn', x: 16, y: 134 }),
  ...plaque({ text: '守卫荆州', y: 124 }),
  helpButton({ id: 'wenHaoBtn', right: 22, y: 140 }),
  group({ left: 12, right: 12, y: 212, height: 204 }, [
    image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
    group({ x: 18, y: 12, layout: column({ gap: 4 }) }, [
      place({ id: 'first' }),
      place({ id: 'second' }),
      place({ id: 'third' }),
    ]),
    label({
      id: 'detailLab',
      styleName: 'newfontStyle81',
      verticalAlign: 'middle',
      x: 24,
      y: 150,
      height: 50,
      touchEnabled: true,
    }),
    label({ id: 'myRankLab', styleName: 'nameOnDark', size: 21, x: 384, y: 20 }),
    rewardStrip({ id: 'rankRewards', x: 384, y: 56, scale: 0.62, layout: row({ gap: 14 }) }),
    label({ id: 'noRewardLab', styleName: 'smallOnDark', text: '暂无排行奖励', x: 384, y: 76 }),
    jadeButton({ id: 'rankBtn', look: buttonLooks.jadeSmall, label: '排行奖励', right: 16, y: 136, width: 170, height: 56 }),
  ]),
  group({ horizontalCenter: 0, bottom: 176, width: 720, height: 288 }, [
    image({ source: 'panel_dark', x: 12, y: 0, width: 696, height: 136 }),
    goodsCell({ id: 'rewardItem', x: 30, y: 12, scale: 0.94 }),
    label({ id: 'rewardLab', styleName: 'nameOnDark', x: 154, y: 24 }),
    label({ id: 'bestLab', styleName: 'smallOnDark', x: 154, y: 76 }),
    group({ id: 'farGroup', x: 510, y: 22, width: 170, height: 90 }, [
      label({ styleName: 'smallOnDark', text: '还需通过', horizontalCenter: 0, y: 6 }),
      label({ id: 'leftLab', styleName: 'number', size: 30, horizontalCenter: 0, y: 38 }),
    ]),
    goldButton({ id: 'getBtn', label: '领取', x: 510, y: 30, width: 170 }),
    group({ horizontalCenter: 0, y: 146, layout: row({ gap: 20, align: 'middle' }) }, [
      label({ id: 'startLab', styleName: 'nameOnPicture' }),
      label({ id: 'todayLab', styleName: 'newfontStyle9', size: 20 }),
    ]),
    jadeButton({ id: 'helpBtn', look: buttonLooks.jadeBig, label: '好友支援', ...HELP }),
    redDot({ follows: EndlessTrialConst.ENDLESS_TRIAL_SYSTEM_RED_DISPATCH_ + embattleHelpType.emdless, x: HELP.x + 172, y: 182 }),
    redButton({ id: 'startBtn', look: buttonLooks.redBig, label: '开始挑战', ...START, visible: false }),
    redButton({ id: 'restartBtn', look: buttonLooks.redBig, label: '重新挑战', ...START, visible: false }),
    redDot({ follows: EndlessTrialConst.ENDLESS_TRIAL_SYSTEM_RED_FIGHT, x: START.x + 294, y: 182 }),
  ]),
]);

/** The endless trial between two runs: how far the player has come, what waits for him, and who is ahead. */
export class EndlessTrialUi extends skinned(ViewUiBase, EndlessTrialUiSkin) {
  private readonly trial = EndlessTrialCtrl.getInstance();
  private readonly slot = new ItemSlot(this.rewardItem);
  private readonly places = [this.first, this.second, this.third];
  /** The stage whose first victory is rewarded next. */
  private rewarded = 0;

  constructor() {
    super();
    this.follow(this.trial);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { trial } = this;
    const [night, wall] = WALL_PICTURES.map(loadedPicture);
    this.bgImg.source = night;
    this.wallImg.source = wall;
    this.detailLab.runs = [{ text: '点击查看详细', underline: true }];
    this.addClick(this.closeBtn, () => trial.closeEndlessTrialUi());
    this.addClick(this.wenHaoBtn, () => trial.onClickWenHao());
    this.addClick(this.detailLab, () => trial.openRanking());
    this.addClick(this.rankBtn, () => trial.openEndlessTriaRankSystemUi());
    this.addClick(this.helpBtn, () => trial.openEndlessTriaHelpSystemUi());
    this.addClick(this.getBtn, () => trial.progress.send11032(this.rewarded));
    this.addClick(this.startBtn, () => trial.arrangeTeam());
    this.addClick(this.restartBtn, this.askToRestart);
    this.addDataEventListener(EndlessTrialConst.UPDATE_ENDLESS_TRIAL_DATA, this.updateView, this);
    this.addDataEventListener(EndlessTrialConst.UPDATE_ST_REWARD_DATA, this.updateReward, this);
    this.addDataEventListener(EndlessTrialConst.SET_ENDLESS_TRIAL_RANK_DATA, this.updateRank, this);
    this.updateRank([], 0);
  }

  override onShow(): void {
    super.onShow();
    this.trial.getEndlessRankData();
  }

  /** After a lost connection everything has been asked for anew, the expedition's heroes last. */
  override showAnew(): void {
    super.showAnew();
    this.trial.exeAfterEndlessTrialUi();
  }

  private updateView({ start_id, status, today_max_count }: EndlessTrialState): void {
    const stage = this.trial.getCurlModel().getTriaGuanKa(start_id);
    if (stage) this.startLab.text = `从${stage.name}开始`;
    if (status !== statusType.fighting) {
      this.startBtn.visible = status === statusType.prepare;
      this.restartBtn.visible = status === statusType.end;
      this.todayLab.text = status === statusType.end ? `今日已通${today_max_count}关` : '';
    }
    this.updateReward();
  }

  private updateReward(): void {
    const { progress } = this.trial;
    const best = progress.getMaxId();
    const next = progress.getNextGetRewadId();
    const entry = progress.getSTRewardData(next);
    if (!entry) return;
    this.rewarded = next;
    this.slot.updateData(rewardsIn(entry.rewardData.award)[0]);
    this.rewardLab.text = `首通奖励(${this.trial.getCurlModel().getTriaGuanKa(next)?.name ?? ''})`;
    this.leftLab.text = `${next - best}关`;
    this.bestLab.text = `最高通关：${best}关`;
    this.getBtn.visible = next <= best;
    this.farGroup.visible = next > best;
  }

  private updateRank(rows: readonly EndlessRankRow[], own: number): void {
    this.places.forEach((one, i) =>
      one.show(
        i + 1,
        rows.find(({ rank }) => rank === i + 1),
      ),
    );
    this.myRankLab.text = `我的排名：${own}`;
    const rewards = this.trial.getRankRewardData(own)?.rewardList ?? [];
    this.rankRewards.show(rewards);
    this.noRewardLab.visible = !rewards.length;
  }

  private askToRestart(): void {
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      title: '重新开始',
      str: '是否确定重新开始！',
      leftName: '取消',
      rightName: '确定',
      backFun: () => this.trial.arrangeTeam(),
    });
  }
}
