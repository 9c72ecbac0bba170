import { EFunOpenLevel } from '../../common/global/GlobalConst';
import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ETurn } from '../../core/views/Turns';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { EAchieveType } from '../../player/goals/EAchieveType';
import { achieveGoFunc } from '../../player/goals/goalWays';
import { doors, openDoor } from '../../player/main/doors';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { AchieveConst } from './AchieveConst';
import { Achievements } from './Achievements';
import { AchieveModel } from './AchieveModel';
import { DailyTasks } from './DailyTasks';
import { BattlePass } from './pass/BattlePass';
import { PASS_LOOKS, PASS_PROMISE } from './pass/passLooks';

const { dailyTask: OPEN_LEVEL } = EFunOpenLevel;

/** The place that each daily task leads to, by its number, as places for goods name them; the first is done by coming. */
const TASK_WAYS = [38, 22, 27, 0, 24, 10, 15, 26, 20, 17, 25, 12];
const QUICK_FIGHT_TASK = 5;
const QUICK_FIGHT: EAchieveType = 25;

/** Daily tasks, achievements and the battle pass: its parts keep them, here they meet the server and the player. */
export class AchieveCtrl extends CtrlBase<AchieveModel> {
  protected override m_curModel = new AchieveModel();
  readonly tasks = new DailyTasks(this);
  readonly achievements = new Achievements(this);
  readonly pass = new BattlePass(this);
  /** The kind of pass with whose pages and pictures the window was opened, 0 for none; it keeps them while it is open. */
  shownKind = 0;

  override registerNetListener(): void {
    const { tasks, achievements, pass } = this;
    this.onMessage(12501, (data) => achievements.scmd12501Handler(data));
    this.onMessage(12502, (data) => achievements.scmd12502Handler(data));
    this.onReply(12503, (data) => achievements.scmd12503Handler(data));
    this.onMessage(30501, (data) => tasks.scmd30501Handler(data));
    this.onMessage(30502, (data) => tasks.scmd30502Handler(data));
    this.onReply(30503, (data) => tasks.scmd30503Handler(data));
    this.onReply(30504, (data) => tasks.scmd30504Handler(data));
    this.onMessage(30505, (data) => tasks.scmd30505Handler(data));
    this.onMessage(19121, (data) => pass.scmd19121Handler(data));
    this.onMessage(19122, (data) => pass.scmd19122Handler(data));
    this.onMessage(19123, (data) => pass.scmd19123Handler(data));
    this.onMessage(19124, ({ week_tasks }) => pass.trialsChanged('week_tasks', week_tasks));
    this.onMessage(19125, ({ month_tasks }) => pass.trialsChanged('month_tasks', month_tasks));
    // What they have changed has been told before them.
    for (const id of [19126, 19127, 19128, 19129, 19130, 19131] as const) this.onReply(id, () => {});
  }

  override clearCtrlState(): void {
    for (const part of [this.tasks, this.achievements, this.pass]) part.clear();
  }

  override reqDataBeforeEnter(): void {
    RoleCtrl.getInstance().onceLevel(OPEN_LEVEL, this.ask);
  }

  private readonly ask = (): void => {
    for (const id of [NProtoNum.S12501, NProtoNum.S30501, NProtoNum.S19121, NProtoNum.S19122] as const) {
      NetMgr.getInstance().sendMsg(id, {});
    }
  };

  // ---- The window

  /** While a season runs its pages are tasks, pass, trials and achievements, otherwise tasks and achievements. */
  openAchieveActUi(page = 0): void {
    if (!ViewMgr.getInstance().getViewByName(ViewConst.achieveActUi)) this.shownKind = this.pass.runningKind;
    const pictures = this.shownKind
      ? ['zhanling.json', 'zhanling2.json', PASS_PROMISE, ...PASS_LOOKS[this.shownKind].windowGrounds]
      : [];
    ViewMgr.getInstance().showView(ViewConst.achieveActUi, pictures, () =>
      this.sendEvent(AchieveConst.ACHIEVE_PAGE_SELECT_EVT, page),
    );
  }

  exeAchieveActUi(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S12501, {});
    if (!this.pass.isRunning) return;
    NetMgr.getInstance().sendMsg(NProtoNum.S19121, {});
    NetMgr.getInstance().sendMsg(NProtoNum.S19122, {});
  }

  /** Something in the window can be claimed. */
  getHaveGainAchieveAct(): boolean {
    return RedCtrl.getInstance().getRedDotIsShow(AchieveConst.ACHIEVE_ACT_RED);
  }

  // ---- The ways to a goal

  /** Leads the player to where he gets on with a goal of this kind. */
  achieveGoFunc(kind: EAchieveType): void {
    achieveGoFunc(kind);
  }

  taskGoFunc(taskId: number): void {
    if (taskId === QUICK_FIGHT_TASK) {
      this.achieveGoFunc(QUICK_FIGHT);
      return;
    }
    ViewMgr.getInstance().closeView(ViewConst.achieveActUi);
    const way = TASK_WAYS[taskId - 2];
    if (way) openDoor(doors.ways[way]);
  }

  // ---- Something has been reached

  /** Nobody is disturbed who has just learned of tasks, or who has claimed meanwhile what there was. */
  showAchieveActTips(isTask: boolean, name: string): void {
    if (RoleCtrl.getInstance().level <= OPEN_LEVEL) return;
    const views = ViewMgr.getInstance();
    views.turns.take(ETurn.news, this, () => {
      if (!this.getHaveGainAchieveAct()) return;
      views.showUpView(ViewConst.achieveActTipsUi, () => this.sendEvent(AchieveConst.UPDATE_TIPS_VIEW_EVT, isTask, name));
    });
  }

  closeAchieveActTips(): void {
    ViewMgr.getInstance().closeUpView(ViewConst.achieveActTipsUi);
  }

  tipsJumpAchieveAct(): void {
    this.closeAchieveActTips();
    this.openAchieveActUi();
  }
}
