import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { HeroConst } from '../heroes/HeroConst';
import { HeroCtrl } from '../heroes/HeroCtrl';
import { PropsCtrl } from '../items/PropsCtrl';
import { doors } from '../main/doors';
import type { HeroHeadCell } from './heroHeadCell';
import { showHeroStars, STARS } from './stars';

/** What a tap on a hero's head does. */
export enum itemType {
  /** Opens the hero's page of the handbook. */
  normal = 0,
  /** Picks the hero for the tomb adventure. */
  adventureHero = 1,
}

export const NComHeroHeadConst = { itemType } as const;

/** What a hero's head reads of the hero, whoever owns it. */
export interface HeadHero {
  id?: number;
  base_id: number;
  lev?: number;
  star?: number;
  realm?: number;
}

const FALLEN = 1;
const STATUS = { fallen: '已阵亡', other: '已出战' };

/** The quality of a hero's frame, by its stars. */
function colourOf(star: number | undefined): number {
  if (!star) return 0;
  return star >= STARS.redFrom ? 5 : Math.max(star - 1, 1);
}

/** Shows a hero's head in a cell of its owner's skin. It goes with the cell. */
export class ComHeroHeadSlot {
  private m_itemView: HeroHeadCell | undefined;
  private m_itemData: HeadHero | undefined;
  private m_type = itemType.normal;

  constructor(
    view: HeroHeadCell,
    private readonly ignoresTaps = true,
  ) {
    this.m_itemView = view;
    view.filledBy = this;
    if (ignoresTaps) return;
    CommonUtils.regUiClickEffect(view.headGroup, CommonUtils.scaleValue);
    view.headGroup.addEventListener(Touch.tap, this.itemClick, this);
  }

  get itemData(): HeadHero | undefined {
    return this.m_itemData;
  }

  /** Without a hero the cell stays, with an empty frame. */
  updateData(hero?: HeadHero): void {
    this.resetView();
    this.m_itemData = hero;
    const view = this.m_itemView;
    if (!view || !hero) return;
    const { base_id, lev = 0, star = 0, realm } = hero;
    view.visible = true;
    view.iconImg.icon = `hero/${base_id}.png`;
    view.borderImg.source = PropsCtrl.getInstance().getQualityByColor(colourOf(star));
    if (realm !== undefined) {
      view.realm.source = HeroConst.HERO_REALM_ICON_LIST[realm];
      view.realm.visible = true;
    }
    this.setNum(lev);
    this.setStarNum(star);
  }

  resetView(): void {
    const view = this.m_itemView;
    if (!view) return;
    const { iconImg, borderImg, realm, levTxt, starBg, tenStar, starGroup, gouGroup, statusGroup } = view;
    iconImg.icon = '';
    for (const part of [realm, levTxt, starBg, tenStar, starGroup, gouGroup, statusGroup]) part.visible = false;
    const isPicked = this.m_type === itemType.adventureHero;
    borderImg.source = isPicked ? 'sys_icon_djbg1' : PropsCtrl.getInstance().getQualityByColor(0);
  }

  setStarNum(count: number): void {
    if (this.m_itemView) showHeroStars(this.m_itemView, count);
  }

  /** The level, or another number in its place; 0 shows none. */
  setNum(value: number): void {
    if (!this.m_itemView) return;
    this.m_itemView.levTxt.visible = value !== 0;
    this.m_itemView.levTxt.text = value;
  }

  /** 0 for nothing to tell, 1 for a fallen hero. */
  setStatusType(status: number): void {
    if (!this.m_itemView) return;
    this.m_itemView.statusGroup.visible = status !== 0;
    this.m_itemView.statusLabel.text = status === FALLEN ? STATUS.fallen : STATUS.other;
  }

  setType(type: itemType): void {
    this.m_type = type;
  }

  setSelect(on: boolean): void {
    if (this.m_itemView) this.m_itemView.gouGroup.visible = on;
  }

  setIsVisible(on: boolean): void {
    if (this.m_itemView) this.m_itemView.visible = on;
  }

  private itemClick(): void {
    if (!this.m_itemData) return;
    if (this.m_type === itemType.normal) HeroCtrl.getInstance().openHeroHandBookMainUi(this.m_itemData, false);
    else if (this.m_itemData.id) doors.pickForTomb?.(this.m_itemData.id);
  }

  destroy(): void {
    const view = this.m_itemView;
    if (!view) return;
    view.iconImg.icon = '';
    if (!this.ignoresTaps) CommonUtils.unRegUiClickEffect(view.headGroup);
    view.headGroup.removeEventListener(Touch.tap, this.itemClick, this);
    this.m_itemView = this.m_itemData = undefined;
  }
}
