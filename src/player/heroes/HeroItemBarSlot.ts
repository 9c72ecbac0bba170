import { StringUtil } from '../../core/utils/StringUtil';
import { EWayType } from '../tips/TipsConst';
import type { HeroBarCard } from './heroCard';
import { HeroItemSlot } from './HeroItemSlot';
import type { CardHero } from './heroTaps';

/** A hero with its life, or with how many of such heroes are there. */
export type HeroBarSlotData = CardHero & {
  hpValue?: number;
  maxHpValue?: number;
  curNum?: number;
  maxNum?: number;
  is_select?: boolean;
};

/** Here the card stands for a very hero, whose life the bar shows. */
const WITH_LIFE: readonly EWayType[] = [EWayType.expedition, EWayType.expeditionPray];

/** Shows a hero's card with a bar below it, in its owner's skin. It goes with the cell. */
export class HeroItemBarSlot {
  readonly itemSlot: HeroItemSlot;
  private m_itemView: HeroBarCard | undefined;

  constructor(view: HeroBarCard) {
    this.m_itemView = view;
    view.filledBy = this;
    // The card has a label of its own.
    view.progress.labelFunction = undefined;
    this.itemSlot = new HeroItemSlot(view.goodsItem);
    this.itemSlot.wayType = EWayType.herofuse;
    this.itemSlot.isShowLev = false;
    this.resetView();
  }

  setWayType(way: EWayType): void {
    this.itemSlot.wayType = way;
  }

  setSelect(on: boolean): void {
    this.itemSlot.setSelect(on);
  }

  setYuanZhu(on: boolean): void {
    this.itemSlot.setYuanZhu(on);
  }

  updateData(data?: HeroBarSlotData): void {
    this.resetView();
    const view = this.m_itemView;
    if (!view || !data) return;
    view.visible = true;
    const hasLife = WITH_LIFE.includes(this.itemSlot.wayType);
    if (hasLife) this.itemSlot.isShowLev = true;
    const { base_id, star, realm, hpValue, maxHpValue = 0, curNum = 0, maxNum = 0, is_select } = data;
    this.itemSlot.updateData(hasLife ? data : { base_id, star, realm });
    if (hpValue === undefined) this.updateProgressBar(curNum, maxNum);
    else this.updateProgressBar(hpValue, maxHpValue, true);
    if (is_select !== undefined) this.setSelect(is_select);
  }

  updateProgressBar(value: number, most: number, isLife = false): void {
    const view = this.m_itemView;
    if (!view) return;
    Object.assign(view.progress, { minimum: 0, maximum: most, value, visible: true });
    view.progressLabel.visible = true;
    view.progressLabel.text = isLife ? '' : StringUtil.format('[0]/[1]', value, most);
    view.red.visible = value >= most && !WITH_LIFE.includes(this.itemSlot.wayType);
    if (isLife) this.itemSlot.setDie(value === 0);
  }

  resetView(): void {
    const view = this.m_itemView;
    if (!view) return;
    this.itemSlot.resetView();
    for (const part of [view, view.red, view.progress, view.progressLabel]) part.visible = false;
  }

  destroy(): void {
    this.resetView();
    this.m_itemView = undefined;
  }
}
