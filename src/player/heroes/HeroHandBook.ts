import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { HeroConst } from './HeroConst';
import type { HeroCtrl } from './HeroCtrl';
import type { HandBookEntry, HeroInfoData } from './HeroRecord';

/** Beside the star that they begin with, heroes are shown at these. */
const MILESTONES = [6, 10];
const PICTURES = ['hero.json', 'hero1.json', 'hero/wj_pic_bj01.png'];

const keyOf = (base_id: number, star: number): string => `${base_id} ${star}`;

/** Everybody whom a player can have, at the stars that matter, and whom he has had already. */
export class HeroHandBook {
  /** The heroes of the kingdom that was chosen last. */
  private entries: HandBookEntry[] = [];
  /** Absent until the server has told it. */
  private activated: Set<string> | undefined;
  private realm = 0;
  private shown: HeroInfoData | undefined;

  constructor(private readonly heroes: HeroCtrl) {}

  listen(): void {
    this.heroes.addEventListener(HeroConst.GET_HERO_HAND_BOOK_UI_DATA_BY_CAMP, this.getHandBookDataByRealm, this);
    this.heroes.addEventListener(HeroConst.CLICK_HERO_HAND_BOOK_MAIN_LEFT_BTN, this.pageLeft, this);
    this.heroes.addEventListener(HeroConst.CLICK_HERO_HAND_BOOK_MAIN_RIGHT_BTN, this.pageRight, this);
  }

  clear(): void {
    this.entries = [];
    this.activated = this.shown = undefined;
    this.realm = 0;
  }

  scmd20013Handler({ ids }: Received<20013>): void {
    this.activated = new Set(ids.map(({ base_id, star }) => keyOf(base_id, star)));
    this.getHandBookDataByRealm(this.realm);
  }

  /** Has the heroes of a kingdom shown, once it is known whom the player has had. */
  getHandBookDataByRealm(realm: number): void {
    this.realm = realm;
    const { activated, heroes } = this;
    if (!activated) {
      NetMgr.getInstance().sendMsg(NProtoNum.S20013, {});
      return;
    }
    this.entries = Object.entries(heroes.getCurlModel().getHeroBaseData() ?? {}).flatMap(([id, row]) => {
      if (row.manual !== 1 || row.realm !== realm) return [];
      const base_id = Number(id);
      return [row.star, ...MILESTONES.filter((star) => star > row.star && star <= row.max_star)].map((star) => {
        const stage = Math.min(star, HeroConst.HERO_STAGE_MAX);
        const lev = heroes.getHeroLevLimitDataByStarAndStage(star, stage)?.lev_limit ?? 1;
        return { base_id, star, stage, lev, career: row.career, isActivate: activated.has(keyOf(base_id, star)) };
      });
    });
    this.entries.sort((a, b) => a.star - b.star || a.base_id - b.base_id);
    heroes.sendEvent(HeroConst.SET_HERO_HAND_BOOK_UI_DATA, this.entries);
  }

  /** Opens a hero's window, or shows the hero in the open one. Only who was chosen in the handbook has neighbours to page to. */
  open(hero: HeroInfoData, isPaged: boolean): void {
    this.shown = hero;
    const { base_id, star = 1, stage = 1, lev = 1, career = 1 } = hero;
    const attr_list = this.heroes.getHeroStarAndStageAndLevAttrSum(star, stage, lev, career, base_id);
    const shown = { base_id, star, stage, lev, career, attr_list, fc: GlobalCtrl.getInstance().getFighting2(attr_list) };
    ViewMgr.getInstance().showView(ViewConst.heroHandBookMainUi, PICTURES, () =>
      this.heroes.sendEvent(HeroConst.SET_HERO_HAND_BOOK_DATA_INFO, shown, isPaged),
    );
  }

  private pageLeft(): void {
    this.page(-1);
  }

  private pageRight(): void {
    this.page(1);
  }

  /** There is nobody beyond the ends. */
  private page(step: 1 | -1): void {
    const at = this.entries.findIndex(({ base_id, star }) => base_id === this.shown?.base_id && star === this.shown.star);
    const next = at < 0 ? undefined : this.entries[at + step];
    if (next) this.open(next, true);
  }
}
