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

/** How much of the weapon is seen where it is missing. */
const ABSENT_ALPHA = 0.34;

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

  /** The empty place shows which weapon belongs there. */
  showPlace(baseId: number): void {
    this.resetView();
    const icon = PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId)?.icon;
    if (!this.m_itemView || !icon) return;
    this.m_itemView.iconImg.icon = `item/${icon}.png`;
    this.m_itemView.iconImg.alpha = ABSENT_ALPHA;
    this.setLock(true);
  }

  resetView(isLocked = false): void {
    this.clear();
    if (this.m_itemView) this.m_itemView.iconImg.alpha = 1;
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
