import { dialogFrame } from '../../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label, list, scroller } from '../../../core/kit/elements';
import { dialog } from '../../../core/views/DialogUi';
import { Touch } from '../../../engine/events/TouchEvent';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { rewardsIn } from '../../../player/items/RewardVo';
import { rewardStrip } from '../../../player/widgets/RewardStrip';
import { DailyDungeonConst } from '../DailyDungeonConst';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';
import type { DungeonEntry } from '../DungeonState';

const ROW = { width: 628, height: 158 };
const button = { width: 150, right: 20, y: 56 };

const RunningManPassAwardItemSkin = group(ROW, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, height: 148 }),
  label({ id: 'descLab', styleName: 'name', size: 21, x: 20, y: 10 }),
  rewardStrip({ id: 'tabList', x: 20, y: 44, scale: 0.8, layout: row({ gap: 12 }) }),
  jadeButton({ id: 'goBtn', label: '前往', ...button }),
  goldButton({ id: 'getBtn', label: '领取', ...button }),
  image({ id: 'completeImg', source: 'stamp_claimed', right: 42, y: 64 }),
]);

/** What a tenth floor gives once. */
export class RunningManPassAwardItemUi extends skinned(ItemRenderer<DungeonEntry>, RunningManPassAwardItemSkin) {
  constructor() {
    super();
    this.goBtn.addEventListener(Touch.tap, () => DailyDungeonCtrl.getInstance().tower.closeAwards());
    this.getBtn.addEventListener(Touch.tap, () => this.data && DailyDungeonCtrl.getInstance().send11006(this.data.row.id));
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const { row: floor, dungeon, isPassed } = data;
    const canClaim = dungeon.canClaim(floor.id);
    this.descLab.text = `通关${floor.name}（${dungeon.passedCount}/${floor.pass}）`;
    this.tabList.show(rewardsIn(floor.pass_award));
    this.getBtn.visible = canClaim;
    this.completeImg.visible = isPassed && !canClaim;
    this.goBtn.visible = !isPassed;
  }
}

const RunningManPassAwardSkin = group({}, [
  group({ id: 'group', width: 680, height: 860, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('通关奖励'),
    scroller({ id: 'itemScroll', left: 26, right: 26, top: 100, bottom: 34 }, [
      list({ id: 'itemList', itemRenderer: RunningManPassAwardItemUi }),
    ]),
  ]),
]);

/** The awards of the tower: those that wait come first, those that were claimed last. */
export class RunningManPassAwardUi extends skinned(dialog(DailyDungeonCtrl), RunningManPassAwardSkin) {
  /** Floors in the order in which the window has opened with them. */
  private floors: readonly number[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(DailyDungeonConst.SET_DUNGEON_DATA, this.show, this);
    this.show();
  }

  private show(): void {
    const { state } = DailyDungeonCtrl.getInstance().tower;
    if (!state) return;
    const entries = state.entries.filter(({ row }) => row.pass_award !== '');
    const standing = ({ row, isPassed }: DungeonEntry) => (state.canClaim(row.id) ? 0 : isPassed ? 2 : 1);
    if (!this.floors.length) this.floors = entries.sort((a, b) => standing(a) - standing(b)).map(({ row: { id } }) => id);
    this.itemList.refresh(this.floors.map((floor) => entries.find(({ row: { id } }) => id === floor)));
  }
}
