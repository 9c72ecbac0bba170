/*
 * Puts a head with the day's points and chests above the list of daily tasks. The skin builds the
 * chests, `childrenCreated` gives each its picture, light, points and tap once, and `showGoals`
 * brings their states up to date along with the list. The page stores no progress: it reads
 * `tasks` at each redraw, and taps on chests go back there.
 */
import { glow } from '../../common/global/Glow';
import { group, image, label, progressBar, remoteIcon } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { PAGE_AREA } from '../../core/views/SystemBaseWin';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { ETaskState, type Goal } from '../../player/goals/Goal';
import { CHEST_LIGHTS } from '../../player/widgets/Chest';
import { AchieveConst } from './AchieveConst';
import { AchieveCtrl } from './AchieveCtrl';
import { GoalPage } from './GoalPage';

const HEAD = 160;
const BAR = { x: 86, y: 114, width: 536 };
/** What plays over the chests while they can be claimed. */
const LIGHTS = [...CHEST_LIGHTS, CHEST_LIGHTS[2]];
const CHEST = 92;

const TaskChestSkin = group({ width: CHEST, height: 106, touchEnabled: true }, [
  remoteIcon({ id: 'chestImg', y: -6, width: CHEST, height: CHEST }),
  glow({ id: 'light', x: CHEST / 2, y: 40 }),
  image({ id: 'openedImg', source: 'gou', horizontalCenter: 0, y: 8, visible: false }),
  label({ id: 'pointsLabel', styleName: 'bodySmall', horizontalCenter: 0, y: 80 }),
]);

/** One of the day's chests. */
class TaskChest extends skinned(Group, TaskChestSkin) {
  /**
   * A full chest shows its light in place of the picture. Otherwise the picture is seen: in colour
   * with a tick once claimed, grey before that.
   */
  show(state: ETaskState): void {
    this.light.isLit = state === ETaskState.finish;
    this.chestImg.visible = !this.light.isLit;
    this.openedImg.visible = state === ETaskState.gain;
    CommonUtils.setComponentGray(this.chestImg, state !== ETaskState.gain);
  }
}

const chest = element(TaskChest, { centred: true, width: CHEST, height: 106 });

/**
 * The chests divide the bar evenly, each with its middle above the end of its share. The last
 * one's middle is at 86 + 536 = 622, the bar's right end, so its left edge lies at 622 - 46 = 576.
 */
const TaskPageSkin = group({}, [
  group({ id: 'headGroup', x: PAGE_AREA.side, y: PAGE_AREA.top, width: 672, height: HEAD }, [
    image({ source: 'panel_inset', left: 0, right: 0, top: 0, height: HEAD - 8 }),
    label({ styleName: 'bodySmall', text: '活跃度', x: 14, y: BAR.y - 24 }),
    label({
      id: 'activeLabel',
      styleName: 'numberOnPaper',
      size: 21,
      fits: true,
      wraps: false,
      x: 10,
      y: BAR.y,
      width: 70,
      height: 24,
    }),
    progressBar({ id: 'activeBar', ...BAR, height: 20, track: 'bar_track_small', fill: 'bar_gold_small' }),
    ...LIGHTS.map((_, i) => chest({ name: `chest${i}`, x: BAR.x + (BAR.width * (i + 1)) / LIGHTS.length - CHEST / 2, y: 10 })),
  ]),
]);

/** What there is to do today, and the chests that it fills. */
export class TaskPage extends skinned(GoalPage, TaskPageSkin) {
  /**
   * `LIGHTS` sets the number of chests both here and in the skin, so each name looked up has its
   * part. The field is filled only after the base constructors have run, so nothing they call may
   * use it.
   */
  private readonly chests = LIGHTS.map((_, i) => this.headGroup.getChildByName(`chest${i}`) as TaskChest);

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { tasks } = AchieveCtrl.getInstance();
    this.activeBar.labelFunction = undefined;
    // The base skin starts the list at the top of the page area, where the head lies here. It is
    // moved down by the head's height.
    this.goalScroll.top = PAGE_AREA.top + HEAD;
    this.chests.forEach((one, i) => {
      one.chestImg.icon = `goal/chest${i + 1}.png`;
      one.light.effect = LIGHTS[i];
      // Places count from 0 but table rows from 1, so the first chest reads row 1. Without a row
      // the label stays empty.
      one.pointsLabel.text =
        AchieveCtrl.getInstance()
          .getCurlModel()
          .getTaskActiveData(i + 1)?.activity ?? '';
      this.addClick(one, () => tasks.taskBoxClick(i));
    });
    // Since `showGoals` is overridden below, this event and those of the base class refresh the
    // head as well as the list.
    this.addDataEventListener(AchieveConst.UPDATE_TASK_BASE_EVT, this.showGoals, this);
  }

  protected get goals(): readonly Goal[] {
    return AchieveCtrl.getInstance().tasks.goals;
  }

  protected override showGoals(): void {
    super.showGoals();
    const { active, maxActive, chests } = AchieveCtrl.getInstance().tasks;
    this.activeLabel.text = `${active}/${maxActive}`;
    // The maximum goes before the value, so that new points aren't set against an outdated range.
    this.activeBar.maximum = maxActive;
    this.activeBar.value = active;
    // A chest of which the server has told nothing counts as `doing` and is shown grey.
    this.chests.forEach((one, i) => one.show(chests[i] ?? ETaskState.doing));
  }
}
