import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PropsCtrl } from '../items/PropsCtrl';
import { showHeroStars, STARS } from '../widgets/stars';
import type { HeroCard } from './heroCard';
import { HeroConst } from './HeroConst';

/** What a card reads of a hero, whoever owns it; name and portrait come from the catalogue. */
export interface CardHero {
  base_id: number;
  star: number;
  lev?: number;
}

/** The frame of a hero; -1 stands for an empty place. */
function frameOf(star: number): number {
  if (star >= STARS.emblemFrom) return 7;
  return star >= STARS.redFrom ? 6 : star;
}

/** Shows a hero as a card in its owner's skin. It goes with the cell. */
export class HeroItemSlot {
  isShowLev = true;
  isShowStar = true;
  private m_itemView: HeroCard | undefined;

  constructor(view: HeroCard) {
    this.m_itemView = view;
    view.filledBy = this;
    this.resetView();
  }

  /** Without a hero the card is hidden. */
  updateData(hero?: CardHero): void {
    this.resetView();
    const view = this.m_itemView;
    if (!view || !hero) return;
    view.visible = true;
    view.bgImg.source = PropsCtrl.getInstance().getHeroQualityByColor(frameOf(hero.star));
    this.showRow(view, hero);
    if (this.isShowStar) showHeroStars(view, hero.star);
    if (this.isShowLev && hero.lev) {
      view.goodNum.text = hero.lev;
      view.numGroup.visible = true;
    }
  }

  private showRow(view: HeroCard, { base_id, star }: CardHero): void {
    const heroes = GlobalCtrl.getInstance();
    const row = heroes.getCurlModel().getHeroBaseData(base_id);
    if (!row) return;
    const skin = heroes.getHeroSkinData(base_id, star);
    if (skin) view.iconImg.icon = `herocard/${skin.icon}.png`;
    view.typeImg.source = HeroConst.HERO_REALM_ICON_LIST[row.realm];
    view.nameLabel.text = row.name;
    view.realmGroup.visible = view.nameLabel.visible = true;
  }

  resetView(): void {
    const view = this.m_itemView;
    if (!view) return;
    const { iconImg, numGroup, starGroup, starBg, tenStar, realmGroup, nameLabel } = view;
    iconImg.icon = '';
    for (const part of [view, numGroup, starGroup, starBg, tenStar, realmGroup, nameLabel]) part.visible = false;
  }

  destroy(): void {
    this.resetView();
    this.m_itemView = undefined;
  }
}
