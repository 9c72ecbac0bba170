import { FightCtrl } from '../../../battle/FightCtrl';
import { buttonLooks } from '../../../core/kit/buttonLooks';
import { dialogFrame } from '../../../core/kit/dialogFrame';
import { countdown, goldButton, group, image, jadeButton, label, redDot } from '../../../core/kit/elements';
import { dialog } from '../../../core/views/DialogUi';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { Group } from '../../../engine/ui/Group';
import { element, skinned } from '../../../engine/ui/skin';
import { int64 } from '../../../net/int64';
import { NetMgr } from '../../../net/NetMgr';
import { achieveGoFunc } from '../../../player/goals/goalWays';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { StandingHero } from '../../../player/heroes/StandingHero';
import { rewardsIn } from '../../../player/items/RewardVo';
import { goodsCell } from '../../../player/widgets/goodsCell';
import { ItemSlot } from '../../../player/widgets/ItemSlot';
import { OVER, timeLeft } from '../../../player/widgets/timeLeft';
import { ENewcomerTask, NewbieActivityConst, type NewcomerTaskConfig } from './NewbieActivityConst';
import { NewbieActivityCtrl } from './NewbieActivityCtrl';

/** 吕布: whoever does all tasks gets part of him. */
const HERO = { base_id: 405020, star: 10, stage: 6, lev: 255, career: 1 };
/** He fights alone, and wins. */
const RECORD = 1;
const ROWS = 3;
const ROW = { width: 564, height: 122 };
const FIRST_ROW = 404;

const NewcomerTaskSkin = group({ ...ROW }, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
  goodsCell({ id: 'item', x: 16, y: 12, scale: 0.86 }),
  label({ id: 'titleLab', styleName: 'name', size: 23, fits: true, wraps: false, x: 134, y: 46, width: 230, height: 32 }),
  jadeButton({ id: 'goBtn', look: buttonLooks.jadeSmall, label: '前往完成', x: 384, y: 30, width: 164, height: 62 }),
  goldButton({ id: 'btn', look: buttonLooks.goldSmall, label: '领取', x: 384, y: 30, width: 164, height: 62 }),
  redDot({ id: 'red', x: 530, y: 22 }),
  image({ id: 'takenImg', source: 'stamp_claimed', x: 414, y: 34, visible: false }),
]);

/** A task, and the one thing to do with it now. */
class NewcomerTask extends skinned(Group, NewcomerTaskSkin) {
  private readonly slot = new ItemSlot(this.item);

  show({ name, front_ward }: NewcomerTaskConfig, progress: number, status: ENewcomerTask): void {
    const [reward] = rewardsIn(front_ward);
    this.slot.updateData(reward);
    this.titleLab.text = name.replace('[0]', String(progress));
    this.goBtn.visible = status === ENewcomerTask.doing;
    this.btn.visible = this.red.visible = status === ENewcomerTask.finish;
    this.takenImg.visible = status > ENewcomerTask.finish;
  }
}
const task = element(NewcomerTask);

const NewbieActivitySkin = group({}, [
  group({ id: 'group', width: 620, height: 920, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('新秀扬名'),
    image({ source: 'nb_stage', x: 28, y: 90, width: 564, height: 302 }),
    group({ id: 'heroGroup', x: 156, y: 362, width: 0, height: 0 }),
    label({ styleName: 'title', size: 44, text: '飞将吕布', x: 322, y: 116 }),
    label({ styleName: 'nameOnPicture', size: 20, text: '完成三项任务，得其相助', x: 322, y: 180 }),
    countdown({ id: 'timeLab', styleName: 'nameOnPicture', size: 19, x: 322, y: 214 }),
    jadeButton({ id: 'lookBtn', look: buttonLooks.jadeSmall, label: '武将预览', x: 308, y: 310, width: 136, height: 60 }),
    jadeButton({ id: 'recordBtn', look: buttonLooks.jadeSmall, label: '观看录像', x: 448, y: 310, width: 136, height: 60 }),
    ...Array.from({ length: ROWS }, (_, i) => task({ name: `task${i + 1}`, x: 28, y: FIRST_ROW + i * (ROW.height + 6) })),
    label({ styleName: 'name', text: '完成进度', x: 60, y: 826 }),
    label({ id: 'progressLab', styleName: 'numberOnPaper', x: 168, y: 824 }),
    goldButton({ id: 'extraBtn', right: 44, y: 802, width: 236 }),
    redDot({ id: 'extraRed', right: 38, y: 794 }),
  ]),
]);

/** Three tasks for a new player, and a great hero's help for who does them all. */
export class NewbieActivityUi extends skinned(dialog(NewbieActivityCtrl), NewbieActivitySkin) {
  private readonly newcomer = NewbieActivityCtrl.getInstance().getCurlModel();
  private readonly tasks = Array.from({ length: ROWS }, (_, i) => this.group.getChildByName(`task${i + 1}`) as NewcomerTask);

  private get taskIds(): number[] {
    return this.newcomer.getNewbieConfig()?.task_list.split(',').map(Number) ?? [];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.taskIds.forEach((id, i) => {
      const row = this.newcomer.getNewbieTaskConfigById(id);
      if (!row) return;
      this.addClick(this.tasks[i].goBtn, () => achieveGoFunc(row.type));
      this.addClick(this.tasks[i].btn, () => NewbieActivityCtrl.getInstance().send31104(id));
    });
    this.addClick(this.lookBtn, () => HeroCtrl.getInstance().openHeroHandBookMainUi(HERO, false));
    this.addClick(this.recordBtn, () => FightCtrl.getInstance().lookRecord(int64.from(RECORD)));
    this.extraBtn.refusedWhen = () => !this.newcomer.isExtraDue;
    this.addClick(this.extraBtn, this.claimExtra);
    this.heroGroup.addChild(new StandingHero(HERO.base_id, 1.25));
    this.timeLab.words = (left) => (left ? timeLeft(left) : OVER);
    this.addDataEventListener(NewbieActivityConst.SCMD_30101, this.refresh, this);
    this.refresh();
  }

  override onShow(): void {
    super.onShow();
    NewbieActivityCtrl.getInstance().send31101();
  }

  private claimExtra(): void {
    if (this.newcomer.isExtraDue) NewbieActivityCtrl.getInstance().send31105();
    else ViewMgr.getInstance().showTips(this.newcomer.state?.reward_extra ? '该奖励已领取' : '完成上方所有任务后才能领取');
  }

  private refresh(): void {
    const { state } = this.newcomer;
    this.taskIds.forEach((id, i) => {
      const row = this.newcomer.getNewbieTaskConfigById(id);
      const { progress = 0, status = ENewcomerTask.doing } = state?.task_list[i] ?? {};
      if (row) this.tasks[i].show(row, progress, status);
    });
    this.progressLab.text = `${state?.finish_num ?? 0}/${this.newcomer.getNewbieConfig()?.task_number ?? ROWS}`;
    this.extraBtn.label = state?.reward_extra ? '已领取' : '领取';
    this.extraRed.visible = this.newcomer.isExtraDue;
    if (state) this.timeLab.run(Math.max(state.end_time - NetMgr.getInstance().getTime(), 0));
  }
}
