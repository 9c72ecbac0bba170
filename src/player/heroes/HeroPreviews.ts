import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { HeroBaseRow } from '../../common/tables/heroTables';
import { BonesAni } from '../../core/anim/BonesAni';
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
/** Holds these pictures until the window does, so many milliseconds at most. */
const EXPECTED = `${ViewConst.heroPreviewUi} expected`;
const KEPT = 30_000;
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
  /** Keeps the files of who is expected. */
  private expected: BonesAni | undefined;

  constructor(private readonly heroes: HeroCtrl) {}

  /** A hero will step forward soon: what he needs is on its way from now on. */
  prepare(baseId: number): void {
    this.loadCards();
    const pictures = ResMgr.getInstance();
    pictures.loadUiUrlRes(EXPECTED, PICTURES, () => pictures.destroyUiViewRes(EXPECTED, KEPT));
    const files = GlobalCtrl.getInstance().getModelResPathGroup(baseId);
    this.forgetExpected();
    if (files) this.expected = new BonesAni(files.bonesDataUrl, files.texDataUrl, files.texUrl, String(baseId));
  }

  private loadCards(): void {
    for (const { effect } of [CARD, GRAND_CARD]) GlobalCtrl.getInstance().preLoadAniRes(effect, EResHttpItemType.uiEft, false);
  }

  /** Takes the heroes out of the caller's list. */
  showPreviewList(baseIds: number[]): void {
    this.preview_list = baseIds;
    this.loadCards();
    this.next();
  }

  clear(): void {
    this.preview_list = [];
    this.coming = undefined;
    this.forgetExpected();
  }

  private forgetExpected(): void {
    this.expected?.destroy();
    this.expected = undefined;
  }

  closeHeroPreviewUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.heroPreviewUi);
    this.next();
  }

  private next(): void {
    const baseId = this.preview_list.shift();
    if (baseId) {
      this.openHeroPreviewUi(baseId);
      return;
    }
    this.forgetExpected();
    this.heroes.sendEvent(HeroConst.PREVIEW_LIST_END);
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
