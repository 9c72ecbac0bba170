import { BackpackCtrl } from '../bag/BackpackCtrl';
import { HeroCtrl } from '../heroes/HeroCtrl';
import type { HeroGearEntry } from '../heroes/HeroRecord';
import { PropsCtrl } from '../items/PropsCtrl';
import { tipsType } from '../tips/TipsConst';
import { TipsCtrl } from '../tips/TipsCtrl';
import { type GearPiece, GearSlot } from './GearSlot';

/** Shows a hero's seal in its owner's skin, or the empty place for it. */
export class HeroSealItemSlot extends GearSlot {
  /** The place that the cell stands for: an empty one asks for a seal. */
  seal_type = 0;
  private wayType = tipsType.normal;
  private null_not_todo = false;
  private m_itemData: GearPiece | null = null;
  /** All seals of a wearer whom somebody else may own. */
  worn: readonly HeroGearEntry[] | undefined;

  setWayType(way: tipsType): void {
    this.wayType = way;
  }

  /** True: a tap on the empty place does nothing. */
  setNullNotTodo(on: boolean): void {
    this.null_not_todo = on;
  }

  updateData(seal: GearPiece | null, keep = true): void {
    this.clear();
    this.m_itemData = null;
    if (!seal || !this.m_itemView) return;
    if (keep) this.m_itemData = seal;
    this.m_itemView.visible = true;
    const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(seal.base_id);
    if (row) this.showRow(row);
    this.setStrengLev(BackpackCtrl.getInstance().getSealStrengLev(seal.exattr));
    this.setJlLev(BackpackCtrl.getInstance().getSealRefineLev(seal.exattr));
  }

  setStrengLev(level: number): void {
    this.show('levLabel', level ? `+${level}` : '');
  }

  setJlLev(level: number): void {
    this.show('jlLabel', level ? `+${level}` : '');
  }

  /** The picture of an empty place: its kingdom's digit and its own. */
  setEquipType(code: number): void {
    if (!this.m_itemView) return;
    this.m_itemView.equipTypeIcon.source = `hero_seal_icon${code}`;
    this.m_itemView.equipTypeIcon.visible = true;
  }

  clearEquipType(): void {
    if (this.m_itemView) this.m_itemView.equipTypeIcon.visible = false;
  }

  protected tapped(): void {
    const { m_itemData: seal, seal_type: slot, wayType } = this;
    const tips = TipsCtrl.getInstance();
    if (seal) tips.showSealTips(tips.getSealTipsData(seal, wayType, this.worn));
    else if (!this.null_not_todo) HeroCtrl.getInstance().gear.openHeroChoiceEquipUiFunc(slot);
  }
}
