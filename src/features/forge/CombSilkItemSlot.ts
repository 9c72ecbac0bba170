import { GearSlot } from '../../player/gear/GearSlot';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { CombCtrl } from './CombCtrl';

export const NCombSilkItemSlot = { itemType: { normal: 0, materials: 1, target: 2 } } as const;

const { itemType } = NCombSilkItemSlot;

/** A silk bag in the forge: one that can be made, or a place for one that will be used up. */
export class CombSilkItemSlot extends GearSlot {
  wayType: number = itemType.normal;
  private m_data: { base_id: number } | undefined;
  private backFun: (() => void) | undefined;

  setBackFun(backFun: () => void): void {
    this.backFun = backFun;
  }

  /** An empty place for material asks for some, any other empty cell hides. */
  updateData(silkBag?: { base_id: number }): void {
    this.resetView();
    const row = silkBag && PropsCtrl.getInstance().getItemDataConfigByBaseId(silkBag.base_id);
    if (!row) return;
    this.m_data = silkBag;
    this.isVisible = true;
    this.showAdd(false);
    this.showRow(row);
  }

  resetView(): void {
    this.clear();
    this.m_data = undefined;
    const isPlace = this.wayType === itemType.materials;
    this.isVisible = isPlace;
    this.showAdd(isPlace);
  }

  set isVisible(on: boolean) {
    if (this.m_itemView) this.m_itemView.visible = on;
  }

  protected tapped(): void {
    if (this.wayType === itemType.materials) this.backFun?.();
    else if (this.m_data) CombCtrl.getInstance().clickTargetItem(this.m_data.base_id);
  }
}
