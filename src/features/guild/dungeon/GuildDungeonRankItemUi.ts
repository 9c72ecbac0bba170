import { group, image, label, progressBar } from '../../../core/kit/elements';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import { headCell } from '../../../player/widgets/headCell';
import { HeadSlot } from '../../../player/widgets/HeadSlot';
import { GuildCtrl } from '../GuildCtrl';
import type { GuildDungeonHurtEntry } from './GuildDungeon';

const ROW = { width: 632, height: 66 };
const MEDALS = 3;

const GuildDungeonRankItemSkin = group(ROW, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 2 }),
  image({ id: 'rankImg', x: 16, y: 10, width: 44, height: 44 }),
  label({ id: 'rankLab', styleName: 'numberOnPaper', size: 24, align: 'center', x: 8, y: 17, width: 60 }),
  headCell({ id: 'item', x: 78, y: 11, scale: 0.44 }),
  label({ id: 'nameLab', styleName: 'name', size: 19, wraps: false, fits: true, x: 138, y: 18, width: 156, height: 28 }),
  progressBar({ id: 'aidProgress', x: 300, y: 17, width: 314, height: 28, fill: 'bar_gold', minimum: 1, labelFunction: String }),
]);

/** What a member has taken from the boss, beside what the first one has. */
export class GuildDungeonRankItemUi extends skinned(ItemRenderer<GuildDungeonHurtEntry>, GuildDungeonRankItemSkin) {
  private readonly head = new HeadSlot(this.item);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aidProgress.labelDisplay.styleName = 'count';
    this.aidProgress.labelDisplay.size = 18;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { role_id, role_name, role_lev, role_looks, total_hurt } = this.data;
    const rank = this.itemIndex + 1;
    this.rankImg.source = rank <= MEDALS ? `sys_art_pm${rank}` : undefined;
    this.rankLab.text = rank <= MEDALS ? '' : rank;
    this.head.updateData({ id: role_id, level: role_lev, looks: role_looks });
    this.nameLab.text = role_name;
    this.aidProgress.maximum = GuildCtrl.getInstance().dungeon.boss?.rank_list[0]?.total_hurt.dataNum ?? 1;
    this.aidProgress.value = total_hurt.dataNum;
  }
}
