import { dialogFrame } from '../../core/kit/dialogFrame';
import { button, group, image, label, scroller } from '../../core/kit/elements';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { dialog } from '../../core/views/DialogUi';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { rewardsIn } from '../../player/items/RewardVo';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import { showShip } from './ships';

const NAMES = ['普通', '困难', '地狱'];

const DifficultySkin = group({ width: 600, height: 214 }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  group({ x: 12, y: 22, width: 156, height: 170 }, [image({ id: 'shipImg', horizontalCenter: 0, verticalCenter: 0 })]),
  label({ id: 'nameLab', styleName: 'heading', x: 176, y: 18 }),
  group({ id: 'fightGroup', x: 176, y: 58, height: 34, layout: row({ gap: 4, align: 'middle' }) }, [
    label({ styleName: 'bodySmall', text: '需要战力' }),
    image({ source: 'icon_power', width: 30, height: 30 }),
    label({ id: 'fightBmLab', styleName: 'numberOnPaper', size: 22 }),
  ]),
  scroller({ x: 176, y: 104, width: 410, height: 80, horizontal: true, vertical: false }, [
    rewardStrip({ id: 'awardList', scale: 0.66, layout: row({ gap: 8 }) }),
  ]),
  button({ id: 'selectBtn', look: buttonLooks.red, label: '出征', x: 418, y: 18, width: 164, height: 68, centred: true }),
  label({ id: 'conditionLab', styleName: 'newfontStyle93', size: 18, align: 'center', x: 398, y: 34, width: 194 }),
]);

/** A difficulty, what it can bring, and what the player lacks for it. */
class Difficulty extends skinned(Group, DifficultySkin) {
  show(difficulty: number, refusal: string): void {
    const row = ExpeditionCtrl.getInstance().getCurlModel().getExpeditionDiffConfigByDiff(difficulty);
    showShip(this.shipImg, difficulty - 1, 0.56);
    this.nameLab.text = NAMES[difficulty - 1];
    this.fightGroup.visible = difficulty > 1;
    this.fightBmLab.text = row?.fc ?? '';
    this.awardList.show(rewardsIn(row?.award));
    this.selectBtn.visible = !refusal;
    this.conditionLab.text = refusal;
  }
}

const difficulty = element(Difficulty);

const ExpeditionSelectDifficultySkin = group({}, [
  group({ id: 'group', width: 656, height: 818, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('火烧赤壁'),
    label({ styleName: 'bodySmall', text: '每天只能选择一种难度，选定后不能更改', horizontalCenter: 0, y: 94 }),
    difficulty({ id: 'diff1', x: 28, y: 130 }),
    difficulty({ id: 'diff2', x: 28, y: 352 }),
    difficulty({ id: 'diff3', x: 28, y: 574 }),
  ]),
]);

/** The day begins: how strong shall the fleet be? */
export class ExpeditionSelectDifficultyUi extends skinned(dialog(ExpeditionCtrl), ExpeditionSelectDifficultySkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    [this.diff1, this.diff2, this.diff3].forEach((one, i) => {
      one.show(i + 1, this.refusalOf(i + 1));
      this.addClick(one.selectBtn, () => this.choose(i + 1));
    });
  }

  /** One difficulty opens the next, for who is strong enough. */
  private refusalOf(difficulty: number): string {
    const model = ExpeditionCtrl.getInstance().getCurlModel();
    if (difficulty === 1) return '';
    if ((model.scmd11041_data?.pass_diff_list.length ?? 0) < difficulty - 1) return `通关${NAMES[difficulty - 2]}模式后开启`;
    const power = RoleCtrl.getInstance().getRoleInfo()?.fc ?? 0;
    return power < (model.getExpeditionDiffConfigByDiff(difficulty)?.fc ?? 0) ? '战力不足' : '';
  }

  private choose(difficulty: number): void {
    ExpeditionCtrl.getInstance().send11042(difficulty);
    this.onHide();
  }
}
