/*
 * Lays out a scrolling list of goals and keeps it up to date. A subclass supplies `goals` and adds
 * listeners for its own events that lead to `showGoals`, which reads the goals anew each time. The
 * page also redraws whenever it is shown.
 */
import { group, image, list, scroller } from '../../core/kit/elements';
import { PAGE_AREA } from '../../core/views/SystemBaseWin';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { skinned } from '../../engine/ui/skin';
import { AchieveConst } from './AchieveConst';
import { AchieveCtrl } from './AchieveCtrl';
import { type Goal, refreshGoals } from '../../player/goals/Goal';
import { GoalRow } from '../../player/widgets/GoalRow';
import { PASS_LOOKS } from './pass/passLooks';

const { side, top, bottom } = PAGE_AREA;

const GoalPageSkin = group({}, [
  // Beside the tabs.
  image({ id: 'titleImg', right: side + 6, y: top - 86, visible: false }),
  scroller({ id: 'goalScroll', left: side, right: side, top, bottom }, [list({ id: 'goalList', itemRenderer: GoalRow })]),
]);

/** A page of goals, with the season's seal while one is known. */
export abstract class GoalPage extends skinned(ViewUiBase, GoalPageSkin) {
  constructor() {
    super();
    this.follow(AchieveCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The kind with which the window was opened counts here, not the one running now. With 0 the
    // seal stays hidden.
    const { shownKind } = AchieveCtrl.getInstance();
    if (shownKind) {
      this.titleImg.source = PASS_LOOKS[shownKind].title;
      this.titleImg.visible = true;
    }
    // News of the season matters to the goals too, as the rewards of daily tasks include what the
    // pass gives.
    this.addDataEventListener(AchieveConst.SET_ZHAN_LING_INFO_DATA, this.showGoals, this);
  }

  protected abstract get goals(): readonly Goal[];

  override onShow(): void {
    super.onShow();
    this.showGoals();
  }

  protected showGoals(): void {
    refreshGoals(this.goalList, this.goals);
  }
}
