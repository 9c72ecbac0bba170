import { group } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import type { ResolveRewardEntry } from '../heroes/resolveRewards';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { goodsCell } from '../widgets/goodsCell';
import { SlotRenderer } from '../widgets/SlotRenderer';

/** One kind of goods that come back for heroes. */
abstract class RewardRenderer extends SlotRenderer<ResolveRewardEntry> {
  protected override dataChanged(): void {
    const { slot, data: entry } = this;
    if (!entry) return;
    const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(entry.base_id);
    const isWeapon = row?.group === PropsConst.ITEM_GROUP_11;
    slot.updateData(isWeapon ? { ...entry, quantity: 1 } : { ...entry }, row);
    if (!isWeapon) return;
    slot.setLevStr(`+${entry.quantity}`);
    slot.setSbTipsData(entry.sbTipsData);
  }
}

const HeroResolveRewardSkin = group({ width: 126, height: 126 }, [goodsCell({ id: 'item', x: 6, y: 6 })]);

export class HeroResolveRewardRenderer extends skinned(RewardRenderer, HeroResolveRewardSkin) {}

const CELL = { size: 114, scale: 0.8, step: 102 };

const ResolveStripSkin = group({ width: CELL.step, height: CELL.step }, [goodsCell({ id: 'item' })]);

/** The same, smaller, below the altar. */
export class ResolveStripRenderer extends skinned(RewardRenderer, ResolveStripSkin) {
  protected override dataChanged(): void {
    super.dataChanged();
    this.slot.setScale(CELL.scale);
    this.slot.setAnchor(CELL.size / 2, CELL.size / 2);
    this.slot.setPos(CELL.step / 2, CELL.step / 2);
    this.slot.setTween();
  }
}
