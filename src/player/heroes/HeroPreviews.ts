import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { HeroBaseRow } from '../../common/tables/heroTables';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { ResMgr } from '../../core/resources/ResMgr';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { HeroConst } from './HeroConst';
import type { HeroCtrl } from './HeroCtrl';

export interface HeroPreviewData {
  base_id: number;
  base_data: HeroBaseRow;
}

interface HeroCard {
  effect: number;
  picture: string;
}

const PICTURES = ['heroPreview.json', 'hero/js_pic_5x.jpg'];
const FIVE_STARS = 5;
const GRAND_CARD: HeroCard = { effect: 1_000_205, picture: 'js_pic_a2' };
const CARD: HeroCard = { effect: 1_000_204, picture: 'js_pic_a1' };

export const isGrand = ({ star }: HeroBaseRow): boolean => star === FIVE_STARS;
/** What a hero steps out of. */
export const heroCardOf = (hero: HeroBaseRow): HeroCard => (isGrand(hero) ? GRAND_CARD : CARD);

/** Presents heroes one after another, each in a window of its own. Whoever waits for the last hears `PREVIEW_LIST_END`. */
export class HeroPreviews {
  private preview_list: number[] = [];
  private coming: HeroPreviewData | undefined;

  constructor(private readonly heroes: HeroCtrl) {}

  /** Takes the heroes out of the caller's list. */
  showPreviewList(baseIds: number[]): void {
    this.preview_list = baseIds;
    for (const { effect } of [CARD, GRAND_CARD]) GlobalCtrl.getInstance().preLoadAniRes(effect, EResHttpItemType.uiEft, false);
    this.next();
  }

  clear(): void {
    this.preview_list = [];
    this.coming = undefined;
  }

  closeHeroPreviewUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.heroPreviewUi);
    this.next();
  }

  private next(): void {
    const baseId = this.preview_list.shift();
    if (baseId) this.openHeroPreviewUi(baseId);
    else this.heroes.sendEvent(HeroConst.PREVIEW_LIST_END);
  }

  private openHeroPreviewUi(base_id: number): void {
    const base_data = this.heroes.getHeroBaseByBaseId(base_id);
    if (!base_data) {
      this.next();
      return;
    }
    this.coming = { base_id, base_data };
    // Loaded here, as a window that is still loading gives way to any other, and the heroes after it would never come.
    ResMgr.getInstance().loadUiUrlRes(ViewConst.heroPreviewUi, PICTURES, this.present, this);
  }

  private present(isLoaded: boolean): void {
    const { coming } = this;
    // The player has left the game meanwhile.
    if (!coming) return;
    this.coming = undefined;
    const fill = () => this.heroes.sendEvent(HeroConst.SET_HERO_PREVIEW_UI_DATA, coming);
    if (!isLoaded || !ViewMgr.getInstance().showView(ViewConst.heroPreviewUi, [], fill)) this.next();
  }
}
