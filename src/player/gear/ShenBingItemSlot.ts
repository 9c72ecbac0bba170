import { CommonUtils } from '../../core/utils/CommonUtils';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import type { ItemShowData } from '../bag/ItemShowData';
import { equipTypeList } from '../heroes/HeroConst';
import { HeroCtrl } from '../heroes/HeroCtrl';
import { PropsCtrl } from '../items/PropsCtrl';
import { EShenBingWayType } from '../tips/TipsConst';
import { TipsCtrl } from '../tips/TipsCtrl';
import { GearSlot } from './GearSlot';

/** A divine weapon, and this very piece of it where somebody has one. */
export interface ShownWeapon {
  base_id: number;
  hero_id?: number;
  itemData?: ItemShowData | null;
}

/** Shows a divine weapon in its owner's skin, or the place for it. */
export class ShenBingItemSlot extends GearSlot {
  wayType = EShenBingWayType.normal;
  private weapon: ShownWeapon | undefined;

  updateData(weapon?: ShownWeapon | null, isLocked = false): void {
    this.resetView(isLocked);
    if (!weapon) return;
    this.weapon = weapon;
    this.showAdd(false);
    const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(weapon.base_id);
    // Whose weapon it is, its place says.
    if (row) this.showRow({ ...row, realm: 0 });
    this.setLock(isLocked);
    this.setLev(BackpackCtrl.getInstance().getShenBingStrengLev(weapon.itemData ?? undefined));
  }

  resetView(isLocked = false): void {
    this.clear();
    this.weapon = undefined;
    this.setLock(isLocked);
    this.showAdd(!isLocked && this.wayType !== EShenBingWayType.backpack);
  }

  /** A locked weapon is grey. */
  setLock(isLocked: boolean): void {
    if (this.m_itemView) CommonUtils.setComponentGray(this.m_itemView.iconImg, !isLocked);
  }

  setLev(level: number): void {
    this.show('levLabel', level ? `+${level}` : '');
  }

  protected tapped(): void {
    const { weapon, wayType } = this;
    if (!weapon) {
      if (wayType === EShenBingWayType.hero_equip) HeroCtrl.getInstance().gear.openHeroChoiceEquipUiFunc(equipTypeList.shenbing);
      return;
    }
    const tips = TipsCtrl.getInstance();
    tips.showShenBingTips(tips.getShenBingTipsData(weapon.base_id, weapon.hero_id, wayType, weapon.itemData));
  }
}
