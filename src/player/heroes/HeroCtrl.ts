import type { AttrEntry } from '../../common/global/AttrNameConst';
import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { BackpackConst } from '../bag/BackpackConst';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { ESealWay } from '../gear/gearRecords';
import { HeroGear } from '../gear/HeroGear';
import { HeroSeals } from '../gear/HeroSeals';
import { HeroSilks } from '../gear/HeroSilks';
import { HeroWeapons } from '../gear/HeroWeapons';
import { SealResolve } from '../gear/SealResolve';
import { funcGroup } from '../main/MainConst';
import { MainCtrl } from '../main/MainCtrl';
import { RoleCtrl } from '../role/RoleCtrl';
import { attrGroups } from './heroAttrGroups';
import { HeroConst, starUpViewType } from './HeroConst';
import { HeroGrowth } from './HeroGrowth';
import { HeroHandBook } from './HeroHandBook';
import { HeroPreviews } from './HeroPreviews';
import { type HeroInfoData, heroRecord, type HeroRecord } from './HeroRecord';
import { HeroRedDots } from './HeroRedDots';
import { HeroResolve } from './HeroResolve';
import { HeroStars } from './HeroStars';
import { HeroTables } from './HeroTables';
import { ShownHero } from './ShownHero';

type HeroMessage = Parameters<typeof heroRecord>[0];

/** The main line-up, by its type. */
const BASE_LINE_UP = 1;
const PICTURES = ['hero.json', 'hero1.json', 'hero/wj_pic_bb.jpg', 'hero/wj_pic_bb_shang.jpg', 'hero/wj_pic_bb_xia.jpg'];

/** Keeps the player's heroes as the server tells them. What can be done with them lies in parts of their own. */
export class HeroCtrl extends HeroTables {
  /** Absent until the server has sent it, and replaced by each change. */
  private m_hero_scmd_data: readonly HeroRecord[] | undefined;
  private m_max_num = 0;
  private m_buy_count = 0;
  private cur_bag_select_realm = 0;

  readonly shown = new ShownHero(this);
  readonly redDots = new HeroRedDots(this);
  // How heroes grow.
  readonly growth = new HeroGrowth(this);
  readonly stars = new HeroStars(this);
  // What they wear, and how it gets better.
  readonly gear = new HeroGear(this);
  readonly weapons = new HeroWeapons(this);
  readonly seals = new HeroSeals(this);
  readonly silks = new HeroSilks(this);
  // How they come and go.
  readonly handBook = new HeroHandBook(this);
  readonly previews = new HeroPreviews(this);
  readonly resolve = new HeroResolve(this);
  readonly sealResolve = new SealResolve(this);

  override registerNetListener(): void {
    this.onMessage(20000, this.scmd20000Handler);
    this.onShown(20001, (hero) => this.shown.scmd20001Handler(hero));
    this.onMessage(20002, this.scmd20002Handler);
    this.onMessage(20003, this.scmd20003Handler);
    this.onMessage(20004, (reply) => this.growth.scmd20004Handler(reply));
    this.onReply(20005, (reply) => this.growth.scmd20005Handler(reply));
    this.onMessage(20006, (reply) => this.stars.scmd20006Handler(reply));
    this.onMessage(20007, this.scmd20007Handler);
    this.onShown(20008, (reply) => this.growth.scmd20008Handler(reply));
    // Of the hero who is shown.
    this.onMessage(20009, ({ attr_list }, asked) => {
      if (!asked || asked.id === this.curHero?.id) this.sendEvent(HeroConst.BACK_20009_DATA, attr_list);
    });
    this.onReply(20012, (_reply, asked) => this.resolve.scmd20012Handler(asked));
    this.onMessage(20013, (reply) => this.handBook.scmd20013Handler(reply));
    this.onReply(20014, (reply) => this.shown.scmd20014Handler(reply));
    // What was put on or taken off has come before, with the hero.
    for (const id of [20010, 20011] as const) {
      this.onMessage(id, ({ res, msg }) => {
        if (!res) GlobalCtrl.getInstance().showErrorMsg(msg);
        this.gear.answered();
      });
    }
    for (const id of [20020, 20021, 20031, 20040, 20041] as const) this.onReply(id, () => {});
    this.onReply(20022, (reply) => this.weapons.scmd20022Handler(reply));
    this.onReply(20023, () => this.weapons.closeShenBingResolvetUi());
    for (const id of [20030, 20032] as const) this.onReply(id, () => this.silks.closeHeroChoiceSilkUi());
    this.onMessage(20033, (reply) => this.silks.scmd20033Handler(reply));
    this.onReply(20042, ({ hero_id }) => this.seals.raised(hero_id, ESealWay.strengthen));
    this.onReply(20043, ({ hero_id }) => this.seals.raised(hero_id, ESealWay.refine));
    this.onReply(20044, (_reply, asked) => this.sealResolve.scmd20044Handler(asked));
    this.onMessage(20099, ({ msg }) => GlobalCtrl.getInstance().showErrorMsg(msg));
    this.addEventListener(HeroConst.GET_HERO_BAG_UI_DATA_BY_CAMP, this.getDataByRealm, this);
    for (const part of [this.shown, this.handBook, this.resolve, this.sealResolve, this.silks]) part.listen();
    const { redDots } = this;
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, redDots.meansChanged, redDots);
    BackpackCtrl.getInstance().addEventListener(BackpackConst.BACKPACK_CHANGED, redDots.meansChanged, redDots);
  }

  override reqDataBeforeEnter(): void {
    this.send20000();
  }

  override clearCtrlState(): void {
    this.m_hero_scmd_data = [];
    this.m_max_num = this.m_buy_count = this.cur_bag_select_realm = 0;
    for (const part of [this.shown, this.redDots, this.growth, this.stars]) part.clear();
    for (const part of [this.weapons, this.seals, this.silks]) part.clear();
    for (const part of [this.handBook, this.previews, this.resolve, this.sealResolve]) part.clear();
  }

  // ---- The roster

  /** As the server describes a hero. Somebody else's brings the level of his guild's skills with it. */
  get20001Data(hero: HeroMessage, extraAttrs: AttrEntry[] = []): HeroRecord {
    return heroRecord(hero, RoleCtrl.getInstance().getRoleInfo()?.rid ?? new int64(), extraAttrs);
  }

  getHeroData(): readonly HeroRecord[] | undefined {
    return this.m_hero_scmd_data;
  }

  getHeroDataByHeroId(id: number): HeroRecord | null {
    return this.m_hero_scmd_data?.find((hero) => hero.id === id) ?? null;
  }

  getHeroDataByBaseId(baseId: number): HeroRecord | null {
    return this.m_hero_scmd_data?.find(({ base_id }) => base_id === baseId) ?? null;
  }

  /** 0 stands for all kingdoms. */
  getHeroDataByRealm(realm: number): HeroRecord[] {
    return (this.m_hero_scmd_data ?? []).filter((hero) => !realm || hero.realm === realm);
  }

  /** By stars, then power, then number, the highest first. */
  sortHeroList(heroes: readonly HeroRecord[]): HeroRecord[] {
    const known = heroes.filter(({ star }) => star > 0 && star <= HeroConst.HERO_STAR_MAX);
    return known.sort((a, b) => b.star - a.star || b.fc - a.fc || b.base_id - a.base_id);
  }

  getMaxHeroFc(): number {
    return Math.max(0, ...this.getHeroDataByRealm(0).map(({ fc }) => fc));
  }

  /** Who stands in the main line-up. */
  get mainSzHeroList(): readonly HeroRecord[] {
    return this.getHeroDataByRealm(0).filter(({ field_list }) => field_list.includes(BASE_LINE_UP));
  }

  /** Whose window is open. */
  get curHero(): HeroRecord | undefined {
    return this.shown.record;
  }

  send20000(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S20000, {});
  }

  /** The whole roster comes again when answers were lost: whoever is new then came with one of them. */
  private scmd20000Handler({ list, max_num, buy_count }: Received<20000>): void {
    const known = new Set(this.m_hero_scmd_data?.map(({ id }) => id));
    const roster = this.sortHeroList(list.map((hero) => this.get20001Data(hero)));
    this.redDots.forgetAll();
    this.shown.update(roster);
    this.rosterChanged(roster);
    for (const part of [this.growth, this.weapons, this.seals, this.silks]) part.rosterCame();
    this.setPlaces(max_num, buy_count);
    const newcomers = known.size ? roster.filter(({ id }) => !known.has(id)) : [];
    if (newcomers.length) this.present(newcomers);
  }

  /** Shows heroes plainly whom the player has won while he was elsewhere. */
  present(heroes: readonly { base_id: number }[]): void {
    BackpackCtrl.getInstance().showAwardGoodsUi(heroes.map(({ base_id }) => ({ base_id, is_hero: true })));
  }

  /** Heroes have changed (flag 1), or there are new ones. */
  private scmd20002Handler({ flag, list }: Received<20002>): void {
    const roster = this.m_hero_scmd_data;
    if (!roster) return;
    const told = list.map((hero) => this.get20001Data(hero));
    if (flag === 1) {
      const changed = new Map(told.map((hero) => [hero.id, hero]));
      this.shown.update(told);
      this.rosterChanged(roster.map((hero) => changed.get(hero.id) ?? hero));
    } else this.rosterChanged([...roster, ...told]);
  }

  private scmd20003Handler({ ids }: Received<20003>): void {
    const gone = new Set(ids.map(({ id }) => id));
    this.shown.forget(gone);
    for (const id of gone) this.redDots.forget(id);
    this.rosterChanged(this.m_hero_scmd_data?.filter(({ id }) => !gone.has(id)));
  }

  /** Whoever hears of it finds the red dots as they are now. */
  private rosterChanged(roster: readonly HeroRecord[] | undefined): void {
    this.m_hero_scmd_data = roster;
    this.stars.choices.keep(roster ?? []);
    this.redDots.checkHeroSysRed();
    this.showRoster();
  }

  // ---- The roster's page

  /** The heroes of the page's kingdom, in its order. */
  get listed(): HeroRecord[] {
    return this.sortHeroList(this.getHeroDataByRealm(this.cur_bag_select_realm));
  }

  private showRoster(): void {
    this.sendEvent(HeroConst.SET_HERO_BAG_UI_DATA, this.listed);
  }

  private getDataByRealm(realm: number): void {
    this.cur_bag_select_realm = realm;
    this.showRoster();
  }

  /** The player has room for so many. */
  get heroMaxNum(): number {
    return this.m_max_num;
  }

  private setPlaces(maxNum: number, buyCount: number): void {
    this.m_max_num = maxNum;
    this.m_buy_count = buyCount;
    this.sendEvent(HeroConst.SET_HERO_BAG_GRID_NUM, maxNum, buyCount);
  }

  /** How often places were bought. */
  get placesBought(): number {
    return this.m_buy_count;
  }

  openHeroBuyGirdUi(): void {
    this.openWith(ViewConst.heroBuyGirdUi, HeroConst.SET_HERO_BUY_GIRD_UI_DATA, this.m_buy_count);
  }

  /** Tells whether the request went out. */
  send20007(): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S20007, {});
  }

  private scmd20007Handler({ res, msg, max_num, buy_count }: Received<20007>): void {
    GlobalCtrl.getInstance().showErrorMsg(msg);
    if (res === 1) this.setPlaces(max_num, buy_count);
  }

  // ---- What other features ask for

  checkHeroSysRed(): void {
    this.redDots.checkHeroSysRed();
  }

  openHeroSystemFunc(): void {
    ViewMgr.getInstance().showView(ViewConst.heroSystemUi, PICTURES);
  }

  exeAfterHeroSystemUi(): void {
    this.stars.setViewType(starUpViewType.heroStarUp);
    ViewMgr.getInstance().closeExceptPointView({ [ViewConst.heroSystemUi]: true });
    MainCtrl.getInstance().confirmSelectMainFunc(funcGroup.hero);
  }

  /** Asks for a hero; its window opens with the answer. */
  send20001(id: number): void {
    this.askToShow(NProtoNum.S20001, { id });
  }

  /** Shows a hero that nobody owns. With arrows it is one of the handbook's. */
  openHeroHandBookMainUi(hero: HeroInfoData, isPaged = true): void {
    this.handBook.open(hero, isPaged);
  }

  openHeroAttrbuteShowUi(hero: Pick<HeroRecord, 'attr_list' | 'career'>, isWithoutAdditions = false): void {
    this.openWith(ViewConst.heroAttrbuteShowUi, HeroConst.SET_HERO_ATTR_SHOW_DATA, attrGroups(hero, isWithoutAdditions));
  }

  /** New heroes step forward one by one; `PREVIEW_LIST_END` follows the last. The list is emptied on the way. */
  showPreviewList(baseIds: number[]): void {
    this.previews.showPreviewList(baseIds);
  }

  openHeroResolveUi(): void {
    this.resolve.openHeroResolveUi();
  }
}
