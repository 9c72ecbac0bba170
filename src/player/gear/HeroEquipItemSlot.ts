import { BackpackCtrl } from '../bag/BackpackCtrl';
import { HeroCtrl } from '../heroes/HeroCtrl';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { doors } from '../main/doors';
import { EWayType } from '../tips/TipsConst';
import { TipsCtrl } from '../tips/TipsCtrl';
import { type GearPiece, GearSlot } from './GearSlot';

/** Shows a piece of equipment or a seal in its owner's skin, or the empty place for it. */
export class HeroEquipItemSlot extends GearSlot {
  wayType: EWayType = EWayType.normal;
  /** The place of a hero that the cell stands for. */
  private equip_type = 0;
  private suit_num = 0;
  private m_itemData: GearPiece | undefined;

  /** How many pieces of its set the hero wears. */
  set suitNum(count: number) {
    this.suit_num = count;
  }

  setEquipType(slot: number): void {
    this.equip_type = slot;
    if (this.m_itemView) this.m_itemView.equipTypeIcon.source = `hero_equip_icon${slot}`;
  }

  /** An empty list shows the empty place, nothing hides the cell. */
  updateData(item?: GearPiece | [] | null, keep = true): void {
    this.resetView();
    const view = this.m_itemView;
    if (!view || !item) return;
    view.visible = true;
    const piece = Array.isArray(item) ? undefined : item;
    const row = piece && PropsCtrl.getInstance().getItemDataConfigByBaseId(piece.base_id);
    view.equipTypeIcon.visible = !row && this.equip_type > 0;
    if (!piece) return;
    if (keep) this.m_itemData = piece;
    if (row) this.showRow(row);
    this.setStrengLev(BackpackCtrl.getInstance().getSealStrengLev(piece.exattr));
    this.setJlLev(BackpackCtrl.getInstance().getSealRefineLev(piece.exattr));
  }

  resetView(): void {
    this.clear();
    this.m_itemData = undefined;
    if (this.m_itemView) this.m_itemView.visible = false;
  }

  getItemData(): GearPiece | undefined {
    return this.m_itemData;
  }

  setStrengLev(level: number): void {
    this.show('levLabel', level || '');
  }

  setJlLev(level: number): void {
    this.show('jlLabel', level ? `+${level}` : '');
  }

  setNum(count: number | string): void {
    this.show('numLabel', count);
  }

  /** The mark of a fragment. */
  setSuipian(on: boolean): void {
    if (this.m_itemView) this.m_itemView.spImg.visible = on;
  }

  setSelect(on: boolean): void {
    if (this.m_itemView) this.m_itemView.selectImg.visible = on;
  }

  protected tapped(): void {
    const { m_itemData: piece, wayType, equip_type: slot } = this;
    if (!piece) {
      if (wayType !== EWayType.normal) HeroCtrl.getInstance().gear.openHeroChoiceEquipUiFunc(slot);
      return;
    }
    const door = doors.goods[wayType];
    if (door) {
      door(piece);
      return;
    }
    const tips = TipsCtrl.getInstance();
    if (PropsCtrl.getInstance().getItemDataConfigByBaseId(piece.base_id)?.group === PropsConst.ITEM_GROUP_22) {
      tips.showSealTips(tips.getSealTipsData(piece));
      return;
    }
    const record = tips.getEquipTipsDataByData(piece);
    if (record) tips.showEquipTips({ ...record, wayType, suitNum: this.suit_num });
  }
}
