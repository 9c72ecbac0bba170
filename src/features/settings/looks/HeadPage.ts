import { group, image } from '../../../core/kit/elements';
import { compareMore, compareUp } from '../../../core/utils/sorting';
import { skinned } from '../../../engine/ui/skin';
import { lookType } from '../../../player/looks/SettingConst';
import { SettingCtrl } from '../../../player/looks/SettingCtrl';
import { headCell } from '../../../player/widgets/headCell';
import { HeadSlot } from '../../../player/widgets/HeadSlot';
import { type Choice, LookPage, LookRow } from './LookPage';

interface HeadChoice extends Choice {
  /** The hero whose picture it is. */
  icon: number;
}

const ChangeHeadItemSkin = group({ width: 128, height: 128 }, [
  headCell({ id: 'item', x: 7, y: 7, scale: 1.14 }),
  image({ id: 'selectImg', source: 'frame_select', x: 3, y: 3, width: 122, height: 122, visible: false }),
]);

class ChangeHeadItem extends skinned(LookRow<HeadChoice>, ChangeHeadItemSkin) {
  private readonly slot = new HeadSlot(this.item, true);

  protected show(look: HeadChoice): void {
    this.slot.updateData({ icon: look.icon });
    this.slot.setGray(look.isOwned);
    this.slot.setUseStatus2(look.isWorn);
  }
}

/** Those that the player has stand first. */
export const ownedFirst = compareMore<'cond1', { cond1?: number; id: number }>('cond1', compareUp('id'));

/** The head that others see. */
export class HeadPage extends LookPage<HeadChoice> {
  override name = 'HeadPage';
  protected readonly kind = lookType.head;
  protected readonly rowRenderer = ChangeHeadItem;
  protected readonly listLayout = { abreast: 5, gap: 8 };
  protected readonly question = '请选择要更换的头像';
  protected override readonly beginsWithWorn = false;

  protected looks(): HeadChoice[] {
    const model = SettingCtrl.getInstance().getCurlModel();
    return [...(model.getLooks(this.kind) ?? [])].sort(ownedFirst).flatMap(({ id, isWorn, cond1 }) => {
      const row = model.getHeadConfigById(id);
      return row ? { id, isWorn, isOwned: cond1 === 1 || cond1 === 2, icon: row.icon } : [];
    });
  }
}
