import { buttonLooks } from '../../../core/kit/buttonLooks';
import { countdown, goldButton, group, image, list, redDot, scroller } from '../../../core/kit/elements';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { PAGE_AREA } from '../../../core/views/SystemBaseWin';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { skinned } from '../../../engine/ui/skin';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import { GeneralOfficeTabItem, tabCell } from '../../../player/widgets/GeneralOfficeTabItem';
import { AchieveConst } from '../AchieveConst';
import { AchieveCtrl } from '../AchieveCtrl';
import { refreshGoals } from '../../../player/goals/Goal';
import { GoalRow } from '../../../player/widgets/GoalRow';
import type { TrialList } from './BattlePass';
import { PASS_LOOKS } from './passLooks';

const { side, top, bottom } = PAGE_AREA;
const TRIALS_GROUND = { width: 672, height: 150 };
const TABS = 84;
const LISTS: readonly TrialList[] = ['week_tasks', 'month_tasks'];
const tab = { width: 180 };

const ZhanLingShiLianSkin = group({}, [
  group({ x: side, y: top, ...TRIALS_GROUND }, [
    image({ id: 'groundImg' }),
    image({ id: 'titleImg', x: 18, y: 16 }),
    countdown({ id: 'timeLabel', styleName: 'nameOnPicture', size: 20, x: 22, y: 100 }),
    image({ source: 'zl_gift', x: 522, y: 8, touchEnabled: false }),
    image({ id: 'lockImg', source: 'zl_lock', x: 592, y: 36, touchEnabled: false }),
    goldButton({ id: 'giftBtn', look: buttonLooks.goldSmall, label: '每周赠礼', x: 476, y: 78, width: 176, height: 64 }),
    redDot({ id: 'giftRed', x: 634, y: 68, follows: AchieveConst.ZHAN_LING_RED_WEEK_GIFT }),
  ]),
  group({ x: side, y: top + TRIALS_GROUND.height + 6, width: 672, height: TABS }, [
    tabCell({ id: 'weekTab', ...tab }),
    tabCell({ id: 'monthTab', ...tab, x: 190 }),
    redDot({ id: 'weekRed', x: 160, y: -4, follows: AchieveConst.ZHAN_LING_RED_SHI_LIAN_WEEK_TASK_PAGE }),
    redDot({ id: 'monthRed', x: 350, y: -4, follows: AchieveConst.ZHAN_LING_RED_SHI_LIAN_MONTH_TASK_PAGE }),
    countdown({ id: 'giftTimeLabel', styleName: 'body', size: 20, align: 'center', x: 454, y: 26, width: 218, visible: false }),
    goldButton({ id: 'jiesuoBtn', look: buttonLooks.goldSmall, label: '解锁进阶', x: 476, y: 6, width: 176, height: 64 }),
  ]),
  scroller({ id: 'itemScroll', left: side, right: side, top: top + TRIALS_GROUND.height + TABS, bottom }, [
    list({ id: 'itemList', itemRenderer: GoalRow }),
  ]),
]);

/** The trials that lift the pass, those of the week and those of the season; and the weekly gift of the advanced pass. */
export class ZhanLingShiLianUi extends skinned(ViewUiBase, ZhanLingShiLianSkin) {
  private readonly pass = AchieveCtrl.getInstance().pass;
  private readonly tabs = [this.weekTab, this.monthTab].map((cell, i) => new GeneralOfficeTabItem(cell, i));
  private chosen = 0;

  constructor() {
    super();
    this.follow(AchieveCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.weekTab.txtLabel.text = '每周试炼';
    this.monthTab.txtLabel.text = '赛季试炼';
    for (const one of this.tabs) one.backFun = (i) => i !== this.chosen && this.choose(i);
    this.addClick(this.giftBtn, this.clickGift);
    this.addClick(this.jiesuoBtn, () => this.pass.openZhanLingAdvanceUi());
    this.giftBtn.refusedWhen = () => !this.giftRed.visible;
    this.giftTimeLabel.words = (left) => `${CommonUtils.convertActivityTime(left)}后可领`;
    this.addDataEventListener(AchieveConst.SET_ZHAN_LING_INFO_DATA, this.showSeason, this);
    this.addDataEventListener(AchieveConst.UPDATE_ZHAN_LING_TRIALS, this.showTrials, this);
    this.showSeason();
    this.choose(0);
  }

  private choose(tabIndex: number): void {
    this.chosen = tabIndex;
    for (const one of this.tabs) one.setSelect(one.index === tabIndex);
    this.itemList.show(this.pass.trials(LISTS[tabIndex]));
    this.showTime();
  }

  private showTrials(): void {
    refreshGoals(this.itemList, this.pass.trials(LISTS[this.chosen]));
  }

  private showSeason(): void {
    const { season, isAdvanced } = this.pass;
    if (!season) return;
    const look = PASS_LOOKS[season.id];
    this.groundImg.source = loadedPicture(look.windowGrounds[1]);
    this.titleImg.source = look.title;
    this.lockImg.visible = this.jiesuoBtn.visible = !isAdvanced;
    this.showGift();
    this.showTrials();
    this.showTime();
  }

  /** The owner of the advanced pass learns that the week's gift waits for him, or when the next one will. */
  private showGift(): void {
    const { season, isAdvanced } = this.pass;
    const rest = season!.week_end_time - NetMgr.getInstance().getTime();
    const isClaimed = season!.is_reward_week === 1;
    this.giftTimeLabel.visible = isAdvanced && (!isClaimed || rest > 0);
    if (isClaimed) this.giftTimeLabel.run(rest, () => (this.giftTimeLabel.visible = false));
    else {
      this.giftTimeLabel.halt();
      this.giftTimeLabel.text = '点击领取';
    }
  }

  private showTime(): void {
    const { season } = this.pass;
    if (!season) return;
    const [caption, end] = this.chosen ? ['剩余时间', season.end_time] : ['刷新时间', season.week_end_time];
    this.timeLabel.words = (left) =>
      left ? `${caption}：<font color='#9dff83'>${CommonUtils.convertActivityTime(left)}</font>` : '活动已结束';
    this.timeLabel.run(end - NetMgr.getInstance().getTime());
  }

  private clickGift(): void {
    if (!this.pass.isAdvanced) ViewMgr.getInstance().showTips('请先购买进阶战令');
    else if (this.pass.season!.is_reward_week) ViewMgr.getInstance().showTips('本周已领取');
    else NetMgr.getInstance().sendOnce(NProtoNum.S19128, {});
  }

  override onDestroy(): void {
    for (const one of this.tabs) one.destory();
    super.onDestroy();
  }
}
