import { getTarget, type GuideStep } from '../../core/views/GuideStep';
import { SystemBaseWin } from '../../core/views/SystemBaseWin';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { TabPage } from '../../core/views/TabbedWin';
import type { Node } from '../../engine/display/Node';
import { AchieveConst } from './AchieveConst';
import { AchieveCtrl } from './AchieveCtrl';
import { AchievePage } from './AchievePage';
import { PASS_LOOKS } from './pass/passLooks';
import { ZhanLingShiLianUi } from './pass/ZhanLingShiLianUi';
import { ZhanLingUi } from './pass/ZhanLingUi';
import { TaskPage } from './TaskPage';

const { TASK_RED, ACHIEVE_RED, ZHAN_LING_RED_LEV_REWARD_PAGE, ZHAN_LING_RED_SHI_LIAN_TASK_PAGE } = AchieveConst;

/** What the tutorial calls the first task's reward. */
const FIRST_REWARD = 'TaskPage_gainBtn';

const passPages = (kind: number): TabPage[] => [
  { name: PASS_LOOKS[kind].name, page: ZhanLingUi, red: ZHAN_LING_RED_LEV_REWARD_PAGE, btnType: 1 },
  { name: '试炼挑战', page: ZhanLingShiLianUi, red: ZHAN_LING_RED_SHI_LIAN_TASK_PAGE, btnType: 1 },
];

/** What there is to do and to claim: today's tasks, achievements, and the battle pass while its season runs. */
export class AchieveActUi extends SystemBaseWin {
  private readonly kind = AchieveCtrl.getInstance().shownKind;

  constructor() {
    super();
    this.follow(AchieveCtrl.getInstance());
    this.isMainDown = false;
    this.isTall = true;
    this.m_isCanSetName = true;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.openTabs([
      { name: '日常任务', page: TaskPage, red: TASK_RED },
      ...(this.kind ? passPages(this.kind) : []),
      { name: '成就', page: AchievePage, red: ACHIEVE_RED },
    ]);
    this.addDataEventListener(AchieveConst.ACHIEVE_PAGE_SELECT_EVT, this.selectTab, this);
    this.addDataEventListener(AchieveConst.SET_ZHAN_LING_INFO_DATA, this.followSeason, this);
  }

  /** Another season has other names and pictures: the window opens anew, and what the last one sold is gone. */
  private followSeason(): void {
    const { runningKind } = AchieveCtrl.getInstance().pass;
    if (!this.kind || !runningKind || runningKind === this.kind) return;
    const page = this.cur_select_index;
    const { zhanLingBuyLevUi, zhanLingAdvanceUi, achieveActUi } = ViewConst;
    for (const id of [zhanLingBuyLevUi, zhanLingAdvanceUi, achieveActUi]) ViewMgr.getInstance().closeView(id);
    AchieveCtrl.getInstance().openAchieveActUi(page);
  }

  /** Of the first task its reward, or else the way to it. */
  override guideTarget(step: GuideStep): Node | undefined {
    if (step.targetPath !== FIRST_REWARD) return super.guideTarget(step);
    const [page] = this.m_pageGroup;
    const row = page instanceof TaskPage ? page.goalList.getRenderer(0) : undefined;
    const target = getTarget(step, row, true);
    return target?.visible === false ? row?.getChildByName('goBtn') : target;
  }
}
