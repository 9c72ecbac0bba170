/*
 * Builds the festival pages that list something to reach and its reward: tasks, hero stars, summed
 * payments and payment days. A page reads its server data from a controller's model through kept,
 * goals() turns that data into Goal rows ordered by byState, and refresh() hands the rows to the
 * list. Rows carry their own go and claim callbacks, and a claim goes out through the same
 * controller that supplied the data. Since kept can be undefined, it is read with fallbacks
 * throughout. The payment days page also draws a bar with milestone boxes above its list.
 */
import { group, helpButton, label, panel, progressBar } from '../../../core/kit/elements';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { compareUp } from '../../../core/utils/sorting';
import { Touch } from '../../../engine/events/TouchEvent';
import { Group } from '../../../engine/ui/Group';
import { element, skinned } from '../../../engine/ui/skin';
import { NetMgr } from '../../../net/NetMgr';
import type { Received } from '../../../net/received';
import { GetWayCtrl } from '../../../player/getway/GetWayCtrl';
import { byState, ETaskState, type Goal } from '../../../player/goals/Goal';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { rewardsIn, type RewardVo } from '../../../player/items/RewardVo';
import { funcGroup } from '../../../player/main/MainConst';
import { MainCtrl } from '../../../player/main/MainCtrl';
import { RechargeCtrl } from '../../../player/payments/RechargeCtrl';
import { TipsCtrl } from '../../../player/tips/TipsCtrl';
import { lines, lit } from '../../../player/tips/rules';
import { GoalRow } from '../../../player/widgets/GoalRow';
import { goodsCell } from '../../../player/widgets/goodsCell';
import { ItemSlot } from '../../../player/widgets/ItemSlot';
import { OFFERS } from '../../../player/widgets/OfferWindow';
import { BELOW_BANNER, rowsOfPage } from '../ActivityPage';
import { activityIds } from '../DesenoActivityConst';
import { isOpenOrSaysSo } from './FestivalCtrl';
import { FestivalPage } from './FestivalPage';
import { MidAutumnActivityCtrl } from './MidAutumnActivityCtrl';
import { SwingGiftCtrl } from './SwingGiftCtrl';

const deeds = () => MidAutumnActivityCtrl.getInstance();
const offers = () => SwingGiftCtrl.getInstance();
const pay = () => RechargeCtrl.getInstance().showRechargeView();
type Items = Received<19140>['list'][number]['items'];
/**
 * The spread comes last, so bind 1 is only a default: an item that carries its own bind keeps it.
 */
const given = (items: Items): RewardVo[] => items.map((item) => ({ bind: 1, ...item }));

const GoalPageSkin = group({}, [rowsOfPage(GoalRow)]);

/** Something to reach, and what it gives. */
abstract class GoalPage extends skinned(FestivalPage, GoalPageSkin) {
  protected abstract goals(): Goal[];

  /**
   * Rebuilds the rows from whatever kept holds now. Pages that show more than rows call this
   * through super and then fill in their own labels.
   */
  protected refresh(): void {
    this.list.refresh(this.goals());
  }
}

// ---- Tasks

abstract class TaskPage extends GoalPage {
  protected get kept() {
    return deeds().getCurlModel().tasks;
  }

  protected goals(): Goal[] {
    // A task without a config row makes goalOf return undefined; the empty array put in its place
    // vanishes in flatMap, so the task gets no row.
    return byState(this.kept?.list ?? [], compareUp('id')).flatMap((task) => this.goalOf(task) ?? []);
  }

  private goalOf({ id, value, target_value, status, end_time }: Received<19155>['list'][number]): Goal | undefined {
    const row = deeds().getCurlModel().getActivityAchieveTaskConfig(id);
    if (!row) return undefined;
    const ways = GetWayCtrl.getInstance();
    // Clamped so that a task past its end shows 0 and not a negative time. The value is taken
    // while the rows are built, so the text only moves on with the next refresh.
    const left = Math.max(end_time - NetMgr.getInstance().getTime(), 0);
    return {
      id,
      name: row.title,
      note: `${row.desc}\n剩余${CommonUtils.getTimeFormat3(left)}`,
      progress: value,
      target: target_value,
      rewards: rewardsIn(row.award).slice(0, 1),
      state: status,
      keepsProgress: true,
      waitsFor: row.link ? undefined : '完成后领取',
      // The way is looked up when the row calls go, not while the list is built. A task without a
      // link gets the waitsFor text above.
      go: () => ways.getWayHandler(ways.getGetWayDataByKey(row.link)),
      claim: () => deeds().send19156(id),
    };
  }
}

export class MidAutumnActivityPage1 extends TaskPage {
  protected readonly activities = [activityIds.activity_id1901];
}

export class PropitiousActivityPage2 extends TaskPage {
  protected readonly activities = [activityIds.activity_id1902];
}

/** No window shows it. */
export class SwingGiftLivelyActivityUi extends MidAutumnActivityPage1 {}

// ---- Stars

type StarTarget = Received<19140>['list'][number];

/**
 * Star data comes from two controllers with different messages, so kept is typed by the fields
 * both share. Subclasses add the wording and the claim call; a subclass getter may return a richer
 * type, as the hero page does for hero_base_id.
 */
abstract class StarPage extends GoalPage {
  protected abstract override get kept():
    | (Pick<Received<19140>, 'activity_id' | 'end_time'> & { list: StarTarget[] })
    | undefined;

  protected abstract nameOf(star: number): string;
  protected abstract claim(id: number): void;

  protected goals(): Goal[] {
    // A star goal has no partial progress: it shows 0 of 1 while its status is doing, and 1 of 1
    // in every other state.
    return byState(this.kept?.list ?? [], compareUp('id')).map(({ id, star, status, items }) => ({
      id,
      name: this.nameOf(star),
      progress: status === ETaskState.doing ? 0 : 1,
      target: 1,
      rewards: given(items),
      state: status,
      keepsProgress: true,
      go: () => MainCtrl.getInstance().selectMainFunc(funcGroup.hero),
      claim: () => this.claim(id),
    }));
  }
}

export class MidAutumnActivityPage6 extends StarPage {
  protected readonly activities = [activityIds.activity_id1701];

  protected get kept() {
    return deeds().getCurlModel().stars;
  }

  protected nameOf(star: number): string {
    return `合成一个武将到${lit(star)}星`;
  }

  protected claim(id: number): void {
    deeds().send19141(id);
  }
}

export class SwingGiftRisingStarUi extends StarPage {
  protected readonly activities = [activityIds.activity_id2901];

  protected get kept() {
    return offers().getCurlModel().heroStars;
  }

  protected nameOf(star: number): string {
    // Which hero is wanted comes with the server data, not from config. If the lookup finds no
    // hero, the name stays empty and the rest of the sentence still shows.
    const hero = HeroCtrl.getInstance().getHeroBaseByBaseId(this.kept?.hero_base_id ?? 0);
    return `合成${lit(hero?.name ?? '')}到${lit(star)}星`;
  }

  protected claim(id: number): void {
    offers().send19082(id);
  }
}

// ---- Payments

export class SwingGiftAmassChargeDaysUi extends GoalPage {
  protected readonly activities = [activityIds.activity_id1201];

  protected get kept() {
    return offers().getCurlModel().sums;
  }

  protected goals(): Goal[] {
    const { activity_id = 0, acc_charge = 0, acc_list = [] } = this.kept ?? {};
    // The sum of money is sort key, row id, target and claim argument at once, so it must be
    // unique within acc_list. With 300 paid in total, the row for 500 shows 300 of 500.
    return byState(acc_list, compareUp('money')).map(({ money, status, items }) => ({
      id: money,
      name: `累计充值${lit(money)}元可领取`,
      progress: acc_charge,
      target: money,
      rewards: given(items),
      state: status,
      keepsProgress: true,
      go: pay,
      // The check runs first, so nothing is sent when it fails. It takes the activity_id that came
      // with these rows, not one from the page's activities.
      claim: () => isOpenOrSaysSo(activity_id) && offers().send19042(activity_id, money),
    }));
  }

  protected override refresh(): void {
    super.refresh();
    this.countLab.text = `已充值：${this.kept?.acc_charge ?? 0}元`;
  }
}

const DAY_RULES = lines(
  '每日累计充值68元以上累计1天，次日0点后充值计新的一天',
  '中途中断充值，后续充值继续根据已充值天数往后累计',
  '累计充值达到一定天数，可领取阶段性连续充值奖励',
);

/** Days with a payment that bring something more, and how far along the bar they lie. */
const MILESTONES = [
  { day: 1, at: 185 },
  { day: 2, at: 289 },
  { day: 3, at: 393 },
  { day: 5, at: 497 },
  { day: 7, at: 610 },
];
/**
 * The at values of the milestones are pixels from the left edge of this bar, so its width has to
 * equal the last of them, 610.
 */
const BAR = { x: OFFERS.left + 24, y: BELOW_BANNER + 124, width: 610, height: 28 };
/**
 * Height set aside for the bar and its boxes; the list of days starts below it.
 */
const ROAD = 196;
const BOX = 84;

/** How long the bar is after so many days. */
export function lengthOfDays(days: number): number {
  // Finds the first milestone still ahead and interpolates between it and the one before. For 4
  // days that is the stretch from day 3 at 393 to day 5 at 497: half of 104 pixels is added, which
  // gives 445. A day exactly on a milestone yields its at value.
  const next = MILESTONES.findIndex(({ day }) => days < day);
  // From day 7 on no milestone lies ahead, and the bar is full.
  if (next < 0) return BAR.width;
  // Before the first milestone the index is -1, so the stretch starts at day 0 and pixel 0.
  const from = MILESTONES[next - 1] ?? { day: 0, at: 0 };
  const to = MILESTONES[next];
  return from.at + Math.floor(((days - from.day) / (to.day - from.day)) * (to.at - from.at));
}

const MilestoneSkin = group({ width: BOX, height: ROAD - 24, touchEnabled: true }, [
  goodsCell({ id: 'item', scale: BOX / 114 }),
  label({ id: 'dayLab', styleName: 'bodySmall', align: 'center', y: 132, width: BOX }),
]);

/** What comes on top after some days. */
class Milestone extends skinned(Group, MilestoneSkin) {
  private readonly slot = new ItemSlot(this.item);

  constructor() {
    super();
    // The page listens for taps on the whole box and decides there between claiming and
    // previewing, so the slot's own click handling is switched off.
    this.slot.isUseClick = false;
  }

  show({ day, status, items }: Received<19150>['tar_list'][number]): void {
    // Only the first item is drawn, even if the milestone brings several.
    const [first] = items;
    this.slot.updateData(first);
    // The state gain marks a reward already collected, while finish marks one that is ready;
    // finish is also the state in which tapBox claims.
    this.slot.setGetStatus(status === ETaskState.gain);
    this.slot.setRed(status === ETaskState.finish);
    if (status === ETaskState.finish) this.slot.playEff();
    this.dayLab.text = `${day}天`;
  }
}
const milestone = element(Milestone);

const DaysSkin = group({}, [
  helpButton({ id: 'tipsBtn', right: 42, y: OFFERS.top + 12 }),
  panel({ source: 'panel_inset', left: OFFERS.left, right: OFFERS.right, top: BELOW_BANNER, height: ROAD - 8 }),
  label({ id: 'chargeDayLab', styleName: 'name', size: 22, align: 'center', x: BAR.x, y: BELOW_BANNER + 52, width: 138 }),
  progressBar({ id: 'dayBar', ...BAR }),
  ...MILESTONES.map(({ at }, i) =>
    milestone({ name: `box${i}`, x: BAR.x + at - BOX / 2 - (i === 4 ? 16 : 0), y: BELOW_BANNER + 18 }),
  ),
]);

/** Each day with enough payments brings something, and some days more. */
export class MidAutumnActivityPage4 extends skinned(GoalPage, DaysSkin) {
  protected readonly activities = [activityIds.activity_id1603, activityIds.activity_id1602];
  /**
   * Looked up by the names given in DaysSkin, in milestone order. This runs as soon as the base
   * constructor returns, so the skin's children must exist by then, and childrenCreated, which
   * uses the boxes, must run later.
   */
  private readonly boxes = MILESTONES.map((_, i) => this.getChildByName(`box${i}`) as Milestone);

  protected get kept() {
    return deeds().getCurlModel().paymentDays;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.content.top = BELOW_BANNER + ROAD;
    this.dayBar.labelFunction = undefined;
    // The bar counts pixels, not days, because the milestones are not spaced evenly in time: days
    // 3 to 5 take the same 104 pixels as days 2 to 3.
    this.dayBar.maximum = BAR.width;
    this.addClick(this.tipsBtn, () => TipsCtrl.getInstance().showStringTips({ str: DAY_RULES }));
    this.boxes.forEach((box, i) => box.addEventListener(Touch.tap, () => this.tapBox(MILESTONES[i].day)));
  }

  private tapBox(day: number): void {
    // Anything but a finished milestone opens the preview, including one already collected and the
    // case where no data is kept.
    const isDue = this.kept?.tar_list.some((one) => one.day === day && one.status === ETaskState.finish);
    if (isDue) deeds().send19152(day);
    else deeds().openAwardPreviewUi(day);
  }

  protected override refresh(): void {
    super.refresh();
    const { day = 0, tar_list = [] } = this.kept ?? {};
    this.chargeDayLab.text = `累计充值：\n${day}天`;
    this.dayBar.value = lengthOfDays(day);
    // Boxes and tar_list are paired by position, while a tap sends the day from MILESTONES. Both
    // lists must therefore keep the same days in the same order. A box without an entry is left as
    // it was.
    this.boxes.forEach((box, i) => tar_list[i] && box.show(tar_list[i]));
  }

  protected goals(): Goal[] {
    const { day: days = 0, is_charge = 0, list = [] } = this.kept ?? {};
    // Only the day right after those reached can be worked for, and only while is_charge is not 1.
    // With 2 days reached and is_charge 0, day 3 is open and day 5 says 3 more days are needed;
    // with is_charge 1, day 3 waits too. Progress is capped, so 6 days show as 5 of 5 on the row
    // for day 5.
    return byState(list, compareUp('day')).map(({ day, status, items }) => ({
      id: day,
      name: `第${CommonUtils.numberToChinese(day)}天`,
      progress: Math.min(days, day),
      target: day,
      rewards: given(items),
      state: status,
      // Today's payment counts once: only the next day can be worked for.
      waitsFor: day === days + 1 && is_charge !== 1 ? undefined : `再充${day - days}天开启`,
      go: pay,
      claim: () => deeds().send19151(day),
    }));
  }
}
