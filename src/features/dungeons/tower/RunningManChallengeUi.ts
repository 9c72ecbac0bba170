import { dialogFrame } from '../../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label, scroller } from '../../../core/kit/elements';
import { buttonLooks } from '../../../core/kit/buttonLooks';
import { getTarget, type GuideStep } from '../../../core/views/GuideStep';
import { dialog } from '../../../core/views/DialogUi';
import type { Node } from '../../../engine/display/Node';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { heroCard } from '../../../player/heroes/heroCard';
import { HeroItemSlot } from '../../../player/heroes/HeroItemSlot';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { priceButton } from '../../../player/widgets/PriceButton';
import { rewardStrip } from '../../../player/widgets/RewardStrip';
import { DailyDungeonConst } from '../DailyDungeonConst';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';
import type { FloorRecordInfo } from '../dungeonMessages';
import { refusing, showCost } from '../showCost';

const WIDTH = 668;
const CARD = 0.6;
const BUTTONS = { apart: 124, alone: 0 };

const RunningManChallengeSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: 704, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame({ id: 'titleLab' }),
    group({ x: 30, y: 96, height: 34, layout: row({ gap: 8, align: 'middle' }) }, [
      label({ styleName: 'heading', size: 24, text: '守关阵容' }),
      image({ source: 'icon_power', width: 32, height: 32 }),
      label({ id: 'powerLab', styleName: 'numberOnPaper', size: 24 }),
    ]),
    group({ x: 32, y: 138, scale: CARD, layout: row({ gap: 9 }) }, [
      heroCard({ id: 'hero0' }),
      heroCard({ id: 'hero1' }),
      heroCard({ id: 'hero2' }),
      heroCard({ id: 'hero3' }),
      heroCard({ id: 'hero4' }),
      heroCard({ id: 'hero5' }),
    ]),
    image({ source: 'panel_inset', left: 26, right: 26, y: 290, height: 74 }),
    label({ id: 'minfcLab', styleName: 'body', x: 46, y: 314 }),
    jadeButton({ id: 'recordBtn', look: buttonLooks.jadeSmall, label: '通关录像', right: 36, y: 299, width: 160, height: 56 }),
    label({ styleName: 'heading', size: 24, text: '通关奖励', x: 30, y: 386 }),
    scroller({ id: 'rewardScroll', left: 30, right: 30, y: 428, height: 118, horizontal: true, vertical: false }, [
      rewardStrip({ id: 'rewards', layout: row({ gap: 14 }) }),
    ]),
    group({ id: 'uiGroup', left: 0, right: 0, bottom: 40, height: 92 }, [
      priceButton({ id: 'sweepBtn', horizontalCenter: -BUTTONS.apart, y: 10, width: 220 }),
      group({ id: 'guideGroup', left: 0, right: 0, top: 0, bottom: 0 }, [
        goldButton({ id: 'okBtn', label: '挑战', horizontalCenter: 0, y: 10, width: 220 }),
      ]),
    ]),
  ]),
]);

/** A floor of the tower: who guards it, what it brings, and who has passed it. */
export class RunningManChallengeUi extends skinned(dialog(DailyDungeonCtrl), RunningManChallengeSkin) {
  private readonly heroes = [this.hero0, this.hero1, this.hero2, this.hero3, this.hero4, this.hero5].map((card) => {
    const slot = new HeroItemSlot(card, true);
    slot.nullVisible = true;
    return slot;
  });
  private floor = 0;
  private info: FloorRecordInfo | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const ctrl = DailyDungeonCtrl.getInstance();
    this.addClick(this.okBtn, () => ctrl.tower.climb(this.floor));
    this.addClick(this.sweepBtn, () => ctrl.tower.sweep(this.floor));
    this.addClick(this.recordBtn, () => this.info && ctrl.tower.openClears(this.info));
    this.addDataEventListener(DailyDungeonConst.INIT_RUNNING_MAN_CHALLENGE_INFO, this.showFloor, this);
    this.addDataEventListener(DailyDungeonConst.SET_DUNGEON_DATA, this.showTries, this);
    this.addDataEventListener(DailyDungeonConst.SCMD_11015, this.showClears, this);
  }

  private showFloor(floor: number): void {
    const ctrl = DailyDungeonCtrl.getInstance();
    const stage = ctrl.getBaseConfigByDungeonId(floor);
    if (!stage) return;
    this.floor = floor;
    this.info = undefined;
    ctrl.send11015(floor);
    this.titleLab.text = `第${stage.pass}层`;
    this.powerLab.text = stage.fc;
    this.minfcLab.text = '';
    const team = RoleCtrl.getInstance().getCurlModel().getUnitHeroConfig(stage.unit_id);
    this.heroes.forEach((slot, i) => {
      const { hero_base_id: base_id = 0, lev, stage: grade, star } = team[i] ?? {};
      slot.updateData(base_id ? { base_id, lev, stage: grade, star } : undefined);
    });
    const first = ctrl.tower.state?.isPassed(floor) ? [] : Object.values(stage.first_award || {});
    const all = [...first, ...Object.values(stage.award || {})];
    this.rewards.show(all.flatMap((award) => PropsCtrl.getInstance().getRewardVo(award) ?? []));
    this.rewards.slots.forEach((slot, i) => slot.setFirstPassFlag(i < first.length));
    this.showTries();
  }

  /** The next floor can't be swept yet. */
  private showTries(): void {
    const { state } = DailyDungeonCtrl.getInstance().tower;
    if (!state || !this.floor) return;
    const canSweep = this.floor !== state.current;
    this.sweepBtn.visible = canSweep;
    this.okBtn.horizontalCenter = canSweep ? BUTTONS.apart : BUTTONS.alone;
    this.sweepBtn.look = state.isUsedUp ? refusing(buttonLooks.jade) : buttonLooks.jade;
    showCost(this.sweepBtn, state.cost, state.cost ? '扫荡' : '免费扫荡');
  }

  private showClears(info: FloorRecordInfo): void {
    if (info.dungeon_id !== this.floor) return;
    this.info = info;
    this.minfcLab.text = `最低战力：${info.minfc_role_name || '无'}`;
  }

  override guideTarget(step: GuideStep): Node | undefined {
    return this.isOpening ? undefined : getTarget(step, this);
  }
}
