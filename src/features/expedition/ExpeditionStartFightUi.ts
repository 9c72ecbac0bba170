import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label, redButton, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { endlessTrialEmbattleItem } from '../../player/widgets/EndlessTrialEmbattleItem';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { ExpeditionConst } from './ExpeditionConst';
import { ExpeditionCtrl } from './ExpeditionCtrl';

const card = <const Id extends string>(id: Id) => endlessTrialEmbattleItem({ id });

const ExpeditionStartFightSkin = group({}, [
  group({ id: 'group', width: 668, height: 668, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame({ id: 'titleLab' }),
    headCell({ id: 'head', x: 34, y: 96 }),
    label({ id: 'roleName', styleName: 'heading', x: 152, y: 104 }),
    image({ source: 'icon_power', x: 152, y: 150, width: 34, height: 34 }),
    label({ id: 'powerLabel', styleName: 'numberOnPaper', x: 194, y: 151 }),
    label({ id: 'hintLab', styleName: 'bodySmall', text: '敌军的伤势会留到下一场', right: 36, y: 156 }),
    image({ source: 'panel_inset', left: 24, right: 24, y: 212, height: 180 }),
    group({ x: 35, y: 222, scale: 0.605, layout: row({ gap: 5 }) }, [
      card('item1'),
      card('item2'),
      card('item3'),
      card('item4'),
      card('item5'),
      card('item6'),
    ]),
    label({ styleName: 'heading', size: 24, text: '关卡奖励', x: 34, y: 408 }),
    scroller({ x: 34, y: 448, width: 600, height: 100, horizontal: true, vertical: false }, [
      rewardStrip({ id: 'tabList', scale: 0.86, layout: row({ gap: 14 }) }),
    ]),
    redButton({ id: 'fightBtn', label: '挑战', horizontalCenter: 0, bottom: 36, width: 230 }),
  ]),
]);

/** Who holds a ship, and what is left of his heroes: the next try begins there. */
export class ExpeditionStartFightUi extends skinned(dialog(ExpeditionCtrl), ExpeditionStartFightSkin) {
  private readonly slot = new HeadSlot(this.head);
  private readonly cells = [this.item1, this.item2, this.item3, this.item4, this.item5, this.item6];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.fightBtn, () => ExpeditionCtrl.getInstance().arrangeTeam());
    this.addDataEventListener(ExpeditionConst.INIT_FIGHT_DATA, this.showStage, this);
  }

  private showStage(stage: number): void {
    const model = ExpeditionCtrl.getInstance().getCurlModel();
    const guard = model.getGuard(stage);
    if (!guard) return;
    const { role_id, role_lev: lev, role_looks: looks, enemy_hero_list: heroes } = guard;
    this.titleLab.text = `第${stage}关`;
    this.fightBtn.enabled = !guard.is_fin;
    this.fightBtn.label = guard.is_fin ? '已烧毁' : '挑战';
    this.roleName.text = guard.role_name;
    this.powerLabel.text = guard.role_fc;
    this.slot.updateData({ role_id, lev, looks });
    this.cells.forEach((cell, i) => cell.updateData(heroes[i]));
    this.hintLab.visible = !guard.is_fin && heroes.some(({ hp, hp_max }) => hp < hp_max);
    const rewards = Object.values(model.getStage(stage)?.award || {}).flatMap(
      (award) => PropsCtrl.getInstance().getRewardVo(award) ?? [],
    );
    this.tabList.show(rewards);
    const isDouble = model.scmd11041_data?.is_activity_open === 1;
    this.tabList.slots.forEach((slot, i) => slot.setDoubleFlag(isDouble && rewards[i].base_id === PropsConst.BASE_ID_EXPLOIT));
  }
}
