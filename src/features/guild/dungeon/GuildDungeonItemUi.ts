import { group, image, label, remoteIcon } from '../../../core/kit/elements';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { GuildCtrl } from '../GuildCtrl';
import type { GuildDungeonChapterRow } from './guildDungeonTables';

export const TAB = { width: 144, height: 138 };
const FACE = { x: 24, y: 4, width: 96, height: 96 };

const GuildDungeonItemSkin = group(TAB, [
  group({ id: 'group', ...TAB, centred: true, touchEnabled: true }, [
    image({ source: 'sys_icon_djbg7', ...FACE }),
    remoteIcon({ id: 'iconImg', x: 32, y: 12, width: 80, height: 80 }),
    image({ id: 'lockImg', source: 'lock', x: 50, y: 28 }),
    image({ id: 'completeImg', source: 'stamp_done', x: 22, y: 27 }),
    image({ id: 'selectImg', source: 'frame_select', x: 20, y: 0, width: 104, height: 104 }),
    label({ id: 'chapterLab', styleName: 'name', size: 19, align: 'center', wraps: false, y: 106, width: TAB.width }),
  ]),
]);

/** A chapter, with the face of its boss. */
export class GuildDungeonItemUi extends skinned(ItemRenderer<GuildDungeonChapterRow>, GuildDungeonItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    CommonUtils.regUiClickEffect(this.group, CommonUtils.scaleValue);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, name, unit_id } = this.data;
    const { dungeon } = GuildCtrl.getInstance();
    const isLocked = dungeon.isLocked(id);
    this.iconImg.icon = `hero/${RoleCtrl.getInstance().getCurlModel().getUnitConfig(unit_id)?.hero_base_id ?? 0}.png`;
    CommonUtils.setComponentGray(this.iconImg, !isLocked);
    this.lockImg.visible = isLocked;
    this.completeImg.visible = dungeon.isBeaten(id);
    this.chapterLab.text = name;
    this.selectedChanged();
  }

  protected override selectedChanged(): void {
    this.selectImg.visible = this.selected;
    this.chapterLab.colour = this.selected ? '#b32a1e' : '#3b2417';
  }
}
