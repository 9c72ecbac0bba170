/*
 * Fills the goal page with achievements. It supplies their goals and redraws when they change, on
 * top of the redraws that `GoalPage` arranges itself.
 */
import { AchieveConst } from './AchieveConst';
import { AchieveCtrl } from './AchieveCtrl';
import type { Goal } from '../../player/goals/Goal';
import { GoalPage } from './GoalPage';

/** What pays once for ever. */
export class AchievePage extends GoalPage {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(AchieveConst.UPDATE_ACHIEVET_BASE_EVT, this.showGoals, this);
  }

  protected get goals(): readonly Goal[] {
    return AchieveCtrl.getInstance().achievements.goals;
  }
}
