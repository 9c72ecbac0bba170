import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Asked } from '../../net/schema';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { HeroConst } from './HeroConst';
import type { HeroCtrl } from './HeroCtrl';
import type { HeroRecord } from './HeroRecord';
import { reasonsOfLock } from './heroTaps';
import { ALTAR_PICTURES, ResolveChoice } from '../altar/ResolveChoice';
import { getRewardByHeroData, mergedRewards, type ResolveRewardEntry } from './resolveRewards';

/** Heroes of more stars are only given when the player taps them himself. */
const QUICK_STARS = 3;
const TRIAL_LINE_UP = 7;

/** Whom the player gives up for all that was spent on them. */
export class HeroResolve extends ResolveChoice<HeroRecord> {
  /** The kingdom whose heroes are shown, 0 for all. */
  private cur_resolve_realm = 0;

  constructor(private readonly heroes: HeroCtrl) {
    super(heroes, {
      added: HeroConst.ADD_RESOLVE_HERO_DATA,
      removed: HeroConst.DEL_RESOLVE_HERO_DATA,
      full: `每次最多可献祭${HeroConst.SET_HERO_RESOLVE_MAX_NUM}个武将`,
    });
  }

  listen(): void {
    this.heroes.addEventListener(HeroConst.GET_HERO_RESOLVE_UI_DATA_BY_REALM, this.getResolveDataByRealm, this);
    this.heroes.addEventListener(HeroConst.SET_HERO_BAG_UI_DATA, this.rosterChanged, this);
  }

  clear(): void {
    this.clearAllResolve();
    this.cur_resolve_realm = 0;
  }

  private candidates(realm: number): HeroRecord[] {
    return this.heroes.getHeroDataByRealm(realm).sort((a, b) => a.star - b.star || a.base_id - b.base_id);
  }

  getResolveDataByRealm(realm: number): void {
    this.cur_resolve_realm = realm;
    this.heroes.sendEvent(HeroConst.SET_HERO_RESOLVE_UI_DATA, this.candidates(realm));
  }

  /** Heroes come and go also while the altar lies open below another window. Whom it takes itself leaves it with the answer. */
  private rosterChanged(): void {
    if (NetMgr.getInstance().awaited(NProtoNum.S20012)) return;
    this.keep((id) => this.heroes.getHeroDataByHeroId(id) !== null);
    this.getResolveDataByRealm(this.cur_resolve_realm);
  }

  // ---- The choice

  /** Fills the free places with the least of those whom nothing keeps. */
  quickAddResolve(realm: number): void {
    const isKept = (hero: HeroRecord) => reasonsOfLock(hero).length > 0 || hero.field_list.includes(TRIAL_LINE_UP);
    const added = this.candidates(realm)
      .filter((hero) => hero.star <= QUICK_STARS && !this.isResolveChoice(hero.id) && !isKept(hero))
      .slice(0, this.freePlaces);
    added.forEach((hero, order) => this.addResolveById(hero, order));
    if (!added.length) ViewMgr.getInstance().showTips('当前没有可放入的武将');
  }

  // ---- What comes back

  getResolveRewardData(): ResolveRewardEntry[] {
    const chosen = this.chosen.flatMap((id) => this.heroes.getHeroDataByHeroId(id) ?? []);
    return mergedRewards(chosen.flatMap((hero) => getRewardByHeroData(this.heroes, hero)));
  }

  getHeroResolvedReward(): void {
    this.heroes.sendEvent(HeroConst.SET_HERO_RESOLVE_REWARD_DATA, this.getResolveRewardData());
  }

  // ---- The sacrifice

  send20012(): void {
    if (this.chosen.length) NetMgr.getInstance().sendOnce(NProtoNum.S20012, { ids: this.chosen.map((id) => ({ id })) });
    else GlobalCtrl.getInstance().showErrorMsg('请选择需要分解的武将');
  }

  /** The heroes have left the roster already. */
  scmd20012Handler(asked?: Asked<20012>): void {
    this.taken(asked?.ids.map(({ id }) => id));
    this.getResolveDataByRealm(this.cur_resolve_realm);
    this.heroes.sendResult(HeroConst.HERO_RESOLVE_BACK_MSG, BackpackCtrl.getInstance().showHeroResolveReward);
  }

  // ---- Windows

  openHeroResolveUi(): void {
    ViewMgr.getInstance().showView(ViewConst.resolveSystemUi, ALTAR_PICTURES);
  }

  /** Asks once more, and shows what would come back. */
  openHeroResolveRewardUi(): void {
    if (!this.isReadyOrSaysSo(NProtoNum.S20012)) return;
    if (!this.chosen.length) {
      ViewMgr.getInstance().showTips('请放入需要献祭的武将');
      return;
    }
    const reward = this.getResolveRewardData();
    this.heroes.openWith(ViewConst.heroResolveRewardUi, HeroConst.SET_HERO_RESOLVE_REWARD_UI_DATA, reward);
  }
}
