/*
 * Fills one row of the level-up list from a preview: name, description, icon, and whether the
 * feature is open. The player's level is read when the data is set, so a row doesn't follow a
 * later rise by itself.
 */
import { group, image, label, remoteIcon } from '../../core/kit/elements';
import { RELEASE } from '../../engine/ui/Collection';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import type { RoleLevUpRow } from './guideTables';

const OPEN = '#2f8a4e';
const AHEAD = '#ba9279';

const GuideRoleLevUpItemSkin = group({ width: 552, height: 100 }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  remoteIcon({ id: 'iconImg', x: 18, y: 8, width: 78, height: 78 }),
  label({ id: 'nameLabel', styleName: 'name', x: 112, y: 16 }),
  label({ id: 'descLabel', styleName: 'bodySmall', wraps: false, fits: true, x: 112, y: 52, width: 306, height: 30 }),
  label({ id: 'levLabel', styleName: 'name', size: 21, align: 'right', x: 400, y: 18, width: 130 }),
]);

/** A feature that is open now, or will be soon. */
export class GuideRoleLevUpItem extends skinned(ItemRenderer<readonly [RoleLevUpRow] | typeof RELEASE>, GuideRoleLevUpItemSkin) {
  protected override dataChanged(): void {
    const { data } = this;
    if (!data || data === RELEASE) {
      // Only the icon is cleared here; the labels keep their words until the next preview fills
      // them.
      this.iconImg.icon = '';
      return;
    }
    const [preview] = data;
    // The opening level itself counts: with open_lv 20, level 20 shows the green text, and level
    // 19 still names the level to reach.
    const isOpen = RoleCtrl.getInstance().level >= preview.open_lv;
    this.nameLabel.text = preview.function;
    this.descLabel.text = preview.txt;
    this.levLabel.text = isOpen ? '已开启' : `${preview.open_lv}级开启`;
    this.levLabel.colour = isOpen ? OPEN : AHEAD;
    this.iconImg.icon = `openfunction/${preview.id}.png`;
  }
}
