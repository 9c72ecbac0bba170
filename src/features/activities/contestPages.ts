import { buttonLooks } from '../../core/kit/buttonLooks';
import { group, helpButton, jadeButton } from '../../core/kit/elements';
import { ViewMgr } from '../../core/views/ViewMgr';
import { skinned } from '../../engine/ui/skin';
import { byState, ETaskState, type Goal, refreshGoals } from '../../player/goals/Goal';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { GoalRow } from '../../player/widgets/GoalRow';
import { OFFERS } from '../../player/widgets/OfferWindow';
import { OVER } from '../../player/widgets/timeLeft';
import { RankCtrl } from '../rank/RankCtrl';
import { ActivityPage, rowsOfPage } from './ActivityPage';
import { activityIds, CHARGE_DAYS } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';
import { CONTESTS } from './stalls';
import type { Target } from './targets';

const small = { look: buttonLooks.jadeSmall, width: 148, height: 60 };
const BUTTONS = { x: OFFERS.left + OFFERS.width - small.width - 16, y: OFFERS.top + 8 };

const ContestPageSkin = group({}, [
  helpButton({ id: 'wenHaoBtn', x: BUTTONS.x - 60, y: BUTTONS.y + 8 }),
  jadeButton({ id: 'rankBtn', label: '排行榜', ...small, ...BUTTONS }),
  jadeButton({ id: 'awardBtn', label: '排行奖励', ...small, ...BUTTONS, y: BUTTONS.y + 68 }),
  rowsOfPage(GoalRow),
  emptyHint({ id: 'noneHint', text: OVER, horizontalCenter: 0, y: 600 }),
]);

/** Targets for something that is counted, and the way to more of it. */
abstract class ContestPage extends skinned(ActivityPage, ContestPageSkin) {
  /** What was claimed goes behind the rest at once, not only when the page is opened anew. */
  protected readonly sinksClaimed: boolean = false;
  /** How many targets were claimed when the rows took their places; none while the page has just been opened. */
  private claimed: number | undefined;

  protected get stall() {
    return CONTESTS[this.activity];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { rank, rules } = this.stall;
    this.rankBtn.visible = this.awardBtn.visible = rank !== undefined;
    this.wenHaoBtn.visible = rules !== undefined;
    if (!rank) this.wenHaoBtn.x = BUTTONS.x + small.width - 22;
    this.addClick(this.rankBtn, () => rank && RankCtrl.getInstance().showRankView(rank.type));
    this.addClick(this.awardBtn, () => rank && ViewMgr.getInstance().showView(rank.awards));
    this.addClick(this.wenHaoBtn, () => TipsCtrl.getInstance().showStringTips({ str: rules ?? '' }));
  }

  override onShow(): void {
    if (!this.isInPlace) this.claimed = undefined;
    super.onShow();
    // A ranking that was empty in the morning may have somebody in it by now.
    if (this.stall.rank) RankCtrl.getInstance().send15001(this.stall.rank.type, 1, 1);
  }

  protected refresh(): void {
    const goals = byState(this.activities.getTargets(this.activity)).map((target) => this.goalOf(target));
    const claimed = goals.filter(({ state }) => state === ETaskState.gain).length;
    if (this.claimed === undefined || (this.sinksClaimed && claimed !== this.claimed)) this.list.refresh([]);
    this.claimed = claimed;
    refreshGoals(this.list, goals);
    this.countLab.text = this.stall.counted(this.activities.getCount(this.activity));
    this.showTime();
    // On some days there is nothing to reach although it goes on.
    this.noneHint.showWhen(!goals.length && this.isOver);
  }

  /** What was counted, also where that is more than the target. */
  protected progressOf(times: number, _state: ETaskState): Pick<Goal, 'progress' | 'target'> {
    return { progress: this.activities.getCount(this.activity), target: times };
  }

  private goalOf({ id, name, times, status, rewards }: Target): Goal {
    return {
      id,
      name: name ?? this.stall.asks(times),
      ...this.progressOf(times, status),
      rewards,
      state: status,
      keepsProgress: true,
      go: this.stall.go,
      claim: () => DesenoActivityCtrl.getInstance().claim(this.activity, id),
    };
  }
}

export class TaxesActivityUi extends ContestPage {
  protected readonly activity = activityIds.activity_id3;
  protected override readonly sinksClaimed = true;
}

export class QuickActivityUi extends ContestPage {
  protected readonly activity = activityIds.activity_id1301;
}

export class TravelActivityUi extends ContestPage {
  protected readonly activity = activityIds.activity_id1401;
}

export class FireActivityUi extends ContestPage {
  protected readonly activity = activityIds.activity_id1501;
}

export class MaoXianActivityUi extends ContestPage {
  protected readonly activity = activityIds.activity_id2401;
}

export class AmassChargeUi extends ContestPage {
  protected readonly activity = activityIds.activity_id6;
  protected override readonly sinksClaimed = true;
}

export class AmassChargeDaysUi extends ContestPage {
  protected readonly activity = CHARGE_DAYS;
  protected override readonly sinksClaimed = true;

  /** The banner counts the days. */
  protected override progressOf(_days: number, state: ETaskState): Pick<Goal, 'progress' | 'target'> {
    return { progress: Number(state !== ETaskState.doing), target: 1 };
  }
}
