import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { backButton, group, label, list, panel, plaque, progressBar, scroller } from '../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { CommonUtils } from '../../core/utils/CommonUtils';
import type { TabData } from '../../core/views/TabData';
import { UiTabRenderer4 } from '../../core/views/UiTabRenderers';
import { ViewMgr } from '../../core/views/ViewMgr';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Group } from '../../engine/ui/Group';
import type { RendererClass } from '../../engine/ui/List';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { byState, ETaskState, type Goal, refreshGoals } from '../../player/goals/Goal';
import { achieveGoFunc } from '../../player/goals/goalWays';
import { rewardsIn } from '../../player/items/RewardVo';
import { boxGoods } from '../../player/rewards/boxGoods';
import { type Chest, chest } from '../../player/widgets/Chest';
import { GoalRow } from '../../player/widgets/GoalRow';
import { type Offer, OfferRow } from '../../player/widgets/OfferRow';
import { OVER, timeLeft } from '../../player/widgets/timeLeft';
import { daySkin } from './daySkin';
import type { TargetBoxConfig, TargetGiftConfig, TargetTaskConfig } from './firstWeekTables';
import { SevenTargetConst } from './SevenTargetConst';
import { SevenTargetCtrl, TARGET_GROUNDS } from './SevenTargetCtrl';
import { FIRST_GOAL_TAB, priceOf, tabsOf } from './SevenTargetModel';

const DAYS = 7;
const BAR = { x: 120, y: 414, width: 560, height: 24 };
const POINTS = [20, 50, 70, 100];
/** How large the chests are that points open. */
const TIERS = [0, 1, 2, 2];

class TargetDay extends skinned(Group, daySkin('qr_day', 108, 60)) {}
const dayCard = element(TargetDay, { centred: true });

const SevenTargetSkin = group({}, [
  ...scenery,
  backButton({ id: 'closeBtn', x: 16, y: 134 }),
  group({ x: 104, y: 128, width: 240 }, plaque({ text: '七日目标', width: 240 })),
  label({ id: 'timeLabel', styleName: 'nameOnPicture', size: 20, align: 'right', x: 380, y: 150, width: 322 }),
  group(
    { id: 'dayGroup', horizontalCenter: 0, y: 212, layout: row({ gap: 6 }) },
    Array.from({ length: DAYS }, (_, i) => dayCard({ name: `day${i + 1}` })),
  ),
  label({ styleName: 'nameOnPicture', size: 19, text: '积分', x: 24, y: BAR.y - 26 }),
  label({ id: 'pointsLabel', styleName: 'nameOnPicture', size: 30, x: 24, y: BAR.y - 2 }),
  progressBar({ id: 'bar', ...BAR, track: 'bar_track_small', fill: 'bar_gold_small' }),
  ...POINTS.map((points, i) =>
    chest({ name: `box${i + 1}`, x: BAR.x + (BAR.width * points) / 100 - 57, y: 338, width: 72, height: 72 }),
  ),
  ...POINTS.map((points) =>
    label({
      styleName: 'nameOnPicture',
      size: 18,
      text: String(points),
      align: 'center',
      x: BAR.x + (BAR.width * points) / 100 - 66,
      y: 440,
      width: 90,
    }),
  ),
  panel({ left: 2, right: 2, top: 534, bottom: 128 }),
  list({ id: 'tabList', x: 12, y: 474, virtual: false, itemRenderer: UiTabRenderer4, layout: { direction: 'across' } }),
  scroller({ id: 'itemScroll', left: 24, right: 24, top: 552, bottom: 144, footRoom: 36 }, [list({ id: 'itemList' })]),
]);

const renderers: { goals: RendererClass<unknown>; offers: RendererClass<unknown> } = {
  goals: GoalRow as RendererClass<unknown>,
  offers: OfferRow as RendererClass<unknown>,
};

/** Seven days, each with goals and bargains, and boxes for the points of the whole week. */
export class SevenTargetUi extends skinned(ViewUiBase, SevenTargetSkin) {
  private readonly week = SevenTargetCtrl.getInstance();
  private readonly days = Array.from({ length: DAYS }, (_, i) => this.dayGroup.getChildByName(`day${i + 1}`) as TargetDay);
  private readonly boxes = TIERS.map((_, i) => this.getChildByName(`box${i + 1}`) as Chest);
  private day = 0;
  private tab = 0;
  /** The day's, those that are sold out behind the others. */
  private gifts: readonly TargetGiftConfig[] = [];

  constructor() {
    super();
    this.follow(SevenTargetCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showScenery(this, ...TARGET_GROUNDS);
    this.bar.labelFunction = undefined;
    this.addClick(this.closeBtn, this.onHide);
    this.days.forEach((one, i) => {
      const icon = this.week.getCurlModel().getTargetConfigByDay(i + 1)?.icon_id;
      one.iconImg.icon = icon ? `item/${icon}.png` : 'week/qr_art_7.png';
      one.dayLabel.text = `第${CommonUtils.numberToChinese(i + 1)}天`;
      this.addClick(one, () => this.selectDay(i + 1), 1.05);
    });
    this.boxes.forEach((one, i) => this.addClick(one, () => this.tapBox(this.week.getCurlModel().getBoxList()[i])));
    this.addDataEventListener(SevenTargetConst.SCMD_30901, this.refresh, this);
    this.refresh();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    fitScenery(this);
  }

  private refresh(): void {
    const model = this.week.getCurlModel();
    const { state } = model;
    if (!state) return;
    this.pointsLabel.text = state.finish_num;
    this.bar.value = state.finish_num;
    const left = state.end_time - NetMgr.getInstance().getTime();
    this.timeLabel.text = left < 0 ? OVER : timeLeft(left);
    this.days.forEach((one, i) => {
      one.red.visible = model.getTabRedStatusByDay(i + 1);
      one.doneImg.visible = model.isDone(i + 1);
      CommonUtils.setComponentGray(one.gp, i + 1 <= state.day);
    });
    model.getBoxList().forEach(({ id, num }, i) => {
      const isOpened = model.getBoxStatusById(id);
      this.boxes[i].show(TIERS[i], isOpened, !isOpened && state.finish_num >= num);
    });
    if (!this.day) this.selectDay(Math.min(state.day, DAYS));
    else {
      this.showTabs();
      this.showRows();
    }
  }

  private selectDay(day: number): void {
    if (day > (this.week.getCurlModel().state?.day ?? 0)) {
      ViewMgr.getInstance().showTips('暂未到达指定天数');
      return;
    }
    if (day === this.day) return;
    this.day = day;
    this.days.forEach((one, i) => (one.selectImg.visible = i + 1 === day));
    this.selectTab(0);
  }

  private selectTab(tab: number): void {
    const model = this.week.getCurlModel();
    const isSold = ({ gift_id }: TargetGiftConfig) => Number(!model.remaining(gift_id));
    this.tab = tab;
    this.gifts = model.getGiftListByDay(this.day).sort((a, b) => isSold(a) - isSold(b));
    this.itemList.show([]);
    this.showTabs();
    this.showRows();
  }

  private get tabs() {
    return tabsOf(this.week.getCurlModel().getTargetConfigByDay(this.day));
  }

  private showTabs(): void {
    const model = this.week.getCurlModel();
    const tabs = this.tabs.map(({ id, name }, i): TabData => ({
      tabName: name,
      isSelect: i === this.tab,
      isVisible: true,
      isRedVisible: model.isTabRed(this.day, id),
      clickCb: () => this.selectTab(i),
    }));
    this.tabList.refresh(tabs);
  }

  /** Rows keep their places until a tab is chosen. */
  private showRows(): void {
    const model = this.week.getCurlModel();
    const { id } = this.tabs[this.tab];
    const isGoals = id >= FIRST_GOAL_TAB;
    this.itemList.itemRenderer = isGoals ? renderers.goals : renderers.offers;
    if (isGoals) {
      const goals = byState(
        model
          .getTaskListByType(id)
          .map((task) => this.goalOf(task))
          .map((goal) => ({ ...goal, status: goal.state })),
      );
      refreshGoals(this.itemList, goals);
    } else this.itemList.refresh(this.gifts.map((gift) => this.offerOf(gift)));
  }

  /** What the server no longer names was claimed. */
  private goalOf({ task_id, name, client_value, award, task_type }: TargetTaskConfig): Goal {
    const task = this.week.getCurlModel().getTaskDataByTaskId(task_id);
    return {
      id: task_id,
      name,
      progress: task?.progress ?? client_value,
      target: client_value,
      rewards: rewardsIn(award),
      state: task?.status ?? ETaskState.gain,
      keepsProgress: true,
      go: () => achieveGoFunc(task_type),
      claim: () => this.week.send30904(task_id),
    };
  }

  private offerOf(gift: TargetGiftConfig): Offer {
    const left = this.week.getCurlModel().remaining(gift.gift_id);
    const price = priceOf(gift);
    const full = gift.origin_price['0'].num ?? 0;
    return {
      title: gift.name,
      award: gift.award,
      hint: `${full === price ? '' : `原价${full}元宝  `}剩余：${left}`,
      button: price || '免费领取',
      isDue: price === 0 && left > 0,
      isRed: price === 0 && left > 0,
      isClaimed: left === 0,
      ...(price > 0 && { stamp: 'stamp_sold_out' }),
      take: () => this.week.send30906(gift.gift_id),
    };
  }

  private tapBox(row: TargetBoxConfig | undefined): void {
    if (!row) return;
    const model = this.week.getCurlModel();
    if (model.getBoxStatusById(row.id)) ViewMgr.getInstance().showTips('该奖励已领取');
    else if ((model.state?.finish_num ?? 0) >= row.num) this.week.send30905(row.id);
    else GlobalCtrl.getInstance().showBoxPreviewAward(boxGoods(row.award));
  }
}
