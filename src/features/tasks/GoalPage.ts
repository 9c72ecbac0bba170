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
const TITLE_HEIGHT = 64;

const GoalPageSkin = group({}, [
  image({ id: 'titleImg', horizontalCenter: 0, y: top - 4, visible: false }),
  scroller({ id: 'goalScroll', left: side, right: side, top, bottom }, [list({ id: 'goalList', itemRenderer: GoalRow })]),
]);

/** A page of goals, under the season's banner while one is known. */
export abstract class GoalPage extends skinned(ViewUiBase, GoalPageSkin) {
  /** Where the page's own parts begin. */
  protected head = top;

  constructor() {
    super();
    this.follow(AchieveCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { shownKind } = AchieveCtrl.getInstance();
    if (shownKind) {
      this.titleImg.source = PASS_LOOKS[shownKind].title;
      this.titleImg.visible = true;
      this.head += TITLE_HEIGHT;
    }
    this.placeList(0);
    this.addDataEventListener(AchieveConst.SET_ZHAN_LING_INFO_DATA, this.showGoals, this);
  }

  /** Below what else the page has. */
  protected placeList(height: number): void {
    this.goalScroll.top = this.head + height;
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
