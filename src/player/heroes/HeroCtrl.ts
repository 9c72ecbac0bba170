import { type AttrEntry, AttrNameConst } from '../../common/global/AttrNameConst';
import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { AwardEntry, AwardList, OrEmpty } from '../../common/tables/playerTables';
import type { RoleField, RoleInfo } from '../../common/global/RoleInfo';
import { RedCtrl } from '../../core/RedCtrl';
import { Schedule } from '../../core/Schedule';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { BackpackConst } from '../bag/BackpackConst';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { funcGroup, MainConst } from '../main/MainConst';
import { MainCtrl } from '../main/MainCtrl';
import { RoleCtrl } from '../role/RoleCtrl';
import { ESealWay } from '../gear/gearRecords';
import { growthResult } from './growthResult';
import { attrGroups } from './heroAttrGroups';
import { HeroChoices } from './HeroChoices';
import { HeroConst, starUpViewType } from './HeroConst';
import { HeroGear } from '../gear/HeroGear';
import { HeroHandBook } from './HeroHandBook';
import { HeroPreviews } from './HeroPreviews';
import { type AttrResultData, heroRecord, type HeroInfoData, type HeroRecord } from './HeroRecord';
import { forgetHero, type HeroRedTest, markHero, markRoster } from './HeroRedDots';
import { HeroResolve } from './HeroResolve';
import { HeroSeals } from '../gear/HeroSeals';
import { HeroSilks } from '../gear/HeroSilks';
import { SealResolve } from '../gear/SealResolve';
import { HeroTables } from './HeroTables';
import { HeroWeapons } from '../gear/HeroWeapons';
import { heroAttrs } from './heroWorth';
import { isMaterial, MaterialStock, type StarUpNode } from './starUp';

type HeroMessage = Parameters<typeof heroRecord>[0];

/** The main line-up, by its type. */
const BASE_LINE_UP = 1;
const ROSTER_PICTURES = ['hero/wj_pic_bb.jpg', 'hero/wj_pic_bb_shang.jpg', 'hero/wj_pic_bb_xia.jpg'];
const SHEETS = ['hero.json', 'hero1.json'];
/** A held button asks faster than the server answers: these refusals are no news. */
const EXPECTED_REFUSALS = ['武将等级不足', '铜钱不足', '英雄经验不足'];
/** So long a fusion is looked at before its result is told. */
const FUSION_TIME = 1000;
/** Groups of goods that heroes wear. */
const GEAR: readonly number[] = [PropsConst.ITEM_GROUP_3, PropsConst.ITEM_GROUP_5, PropsConst.ITEM_GROUP_11];

/** What windows of growth show anew when the player's means have changed. */
interface GrowthWindow {
  updateAsset?(): void;
  updateGoods?(): void;
}

const openWindow = (id: string): GrowthWindow | undefined =>
  ViewMgr.getInstance().viewIsVisible(id) ? (ViewMgr.getInstance().getViewByName(id) as GrowthWindow | undefined) : undefined;

const entriesOf = (list: OrEmpty<AwardList> | undefined): AwardEntry[] => Object.values(list || {});

/** Keeps the player's heroes as the server tells them, raises them, and opens their windows. */
export class HeroCtrl extends HeroTables {
  private static gHeroCtrl: HeroCtrl | undefined;

  static getInstance(): HeroCtrl {
    return (this.gHeroCtrl ??= new HeroCtrl());
  }

  /** Absent until the server has sent it. */
  private m_hero_scmd_data: HeroRecord[] | undefined;
  private m_max_num = 0;
  private m_buy_count = 0;
  private cur_bag_select_realm = 0;
  private cur_hero_data: HeroRecord | undefined;
  /** The heroes that the window of one hero pages through. */
  private hero_id_list: number[] = [];
  private szHeroList: HeroRecord[] = [];
  /** As it was when its next stage or star was asked for. */
  private last_star_up_data: HeroRecord | undefined;
  private attr_result_ui_data: AttrResultData | undefined;
  private view_type = starUpViewType.heroStarUp;
  private resultTimer = 0;
  private readonly handBook = new HeroHandBook(this);
  private readonly previews = new HeroPreviews(this);
  readonly resolve = new HeroResolve(this);
  /** Whom the player gives for the next star of the hero whose window is open. */
  readonly choices = new HeroChoices((nodeIndex, num) =>
    this.sendEvent(HeroConst.UPDATE_HERO_STAR_UP_ITEM_NUM_DATA, { nodeIndex, num }),
  );
  /** What the window of candidates changes, and whether it refuses those who are needed elsewhere. */
  picking: { choices: HeroChoices; refusesLocked: boolean } | undefined;
  private stock = new MaterialStock([]);
  /** What heroes wear, and how it gets better. */
  readonly gear = new HeroGear(this);
  readonly weapons = new HeroWeapons(this);
  readonly seals = new HeroSeals(this);
  readonly silks = new HeroSilks(this);
  readonly sealResolve = new SealResolve(this);

  /** What can be done with a hero. Every kind of growth adds its own test. */
  private readonly redTests: HeroRedTest[] = [
    {
      dot: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_LEVUP_PAGE_,
      page: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_INFO_PAGE_,
      isRed: (hero) => this.getLevUpRedByHero(hero),
    },
    {
      dot: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_STAGEUP_PAGE_,
      page: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_INFO_PAGE_,
      isRed: (hero) => this.getHeroIsCanStageUp(hero),
    },
    {
      dot: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_STARUP_PAGE_,
      page: HeroConst.HERO_SYSTEM_RED_HERO_ITEM_,
      isRed: (hero) => this.getStarUpRedByHero(hero),
    },
    {
      dot: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_EQUIP_ITEM_,
      page: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_EQUIP_PAGE_,
      isRed: (hero) => this.gear.getEquipRedByHero(hero),
    },
    {
      dot: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_SEAL_ITEM_,
      page: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_EQUIP_PAGE_,
      isRed: (hero) => this.seals.getSealRedByHero(hero),
    },
    {
      dot: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_SB_PAGE_,
      page: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_EQUIP_PAGE_,
      isRed: (hero) => this.weapons.getShenBingRed(hero),
    },
    {
      dot: HeroConst.HERO_SYSTEM_RED_HERO_MAIN_SILK_PAGE_,
      page: HeroConst.HERO_SYSTEM_RED_HERO_ITEM_,
      isRed: (hero) => this.silks.getSilkRed(hero),
    },
  ];

  override registerNetListener(): void {
    this.onMessage(20000, this.scmd20000Handler);
    this.onMessage(20001, this.scmd20001Handler);
    this.onMessage(20002, this.scmd20002Handler);
    this.onMessage(20003, this.scmd20003Handler);
    this.onMessage(20004, ({ res, msg }) => {
      if (!res && !EXPECTED_REFUSALS.includes(msg)) GlobalCtrl.getInstance().showErrorMsg(msg);
    });
    this.onReply(20005, this.scmd20005Handler);
    this.onMessage(20007, this.scmd20007Handler);
    this.onMessage(20008, ({ id, attr_list }) => this.openHeroPromotionUiFunc(this.getHeroDataByHeroId(id), attr_list));
    this.onMessage(20006, this.scmd20006Handler);
    this.onMessage(20009, ({ attr_list }) => this.sendEvent(HeroConst.BACK_20009_DATA, attr_list));
    this.onReply(20012, () => this.resolve.scmd20012Handler());
    this.onMessage(20013, (reply) => this.handBook.scmd20013Handler(reply));
    this.onReply(20014, this.scmd20014Handler);
    this.handBook.listen();
    this.resolve.listen();
    this.sealResolve.listen();
    this.silks.listen();
    // What was put on or taken off has come before, with the hero.
    for (const id of [20010, 20011, 20020, 20021, 20031, 20040, 20041] as const) this.onReply(id, () => {});
    this.onReply(20022, (reply) => this.weapons.scmd20022Handler(reply));
    this.onReply(20023, () => this.weapons.closeShenBingResolvetUi());
    for (const id of [20030, 20032] as const) this.onReply(id, () => this.silks.closeHeroChoiceSilkUi());
    this.onMessage(20033, (reply) => this.silks.scmd20033Handler(reply));
    this.onReply(20042, ({ hero_id }) => this.seals.raised(hero_id, ESealWay.strengthen));
    this.onReply(20043, ({ hero_id }) => this.seals.raised(hero_id, ESealWay.refine));
    this.onReply(20044, () => this.sealResolve.scmd20044Handler());
    this.onMessage(20099, ({ msg }) => GlobalCtrl.getInstance().showErrorMsg(msg));
    this.addEventListener(HeroConst.GET_HERO_BAG_UI_DATA_BY_CAMP, this.getDataByRealm, this);
    this.addEventListener(HeroConst.CLICK_HERO_MAIN_LEFT_BTN, this.clickLeft, this);
    this.addEventListener(HeroConst.CLICK_HERO_MAIN_RIGHT_BTN, this.clickRight, this);
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.updateRoleAttribute, this);
    BackpackCtrl.getInstance().addEventListener(BackpackConst.BACKPACK_UPDATE_ITEM, this.updateGoods, this);
  }

  override reqDataBeforeEnter(): void {
    this.send20000();
  }

  override clearCtrlState(): void {
    this.m_hero_scmd_data = [];
    this.m_max_num = this.m_buy_count = this.cur_bag_select_realm = 0;
    this.cur_hero_data = this.last_star_up_data = this.attr_result_ui_data = undefined;
    this.hero_id_list = [];
    this.szHeroList = [];
    this.setViewType(starUpViewType.heroStarUp);
    Schedule.getInstance().removeTimesCall(this.resultTimer);
    this.handBook.clear();
    this.previews.clear();
    this.resolve.clear();
    this.choices.clear();
    this.picking = undefined;
    this.weapons.clear();
    this.seals.clear();
    this.silks.clear();
    this.sealResolve.clear();
  }

  // ---- The roster

  /** As the server describes a hero, with the level of the guild's skill for its career or other attributes in its place. */
  get20001Data(hero: HeroMessage, addsGuild = true, extraAttrs: AttrEntry[] = []): HeroRecord {
    const guild = { key: AttrNameConst.ADDITION_ATTR_LIST[hero.career - 1], value: 0 };
    return heroRecord(hero, RoleCtrl.getInstance().getRoleInfo()?.rid ?? new int64(), addsGuild ? [guild] : extraAttrs);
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
    return heroes.filter(({ star }) => star > 0).sort((a, b) => b.star - a.star || b.fc - a.fc || b.base_id - a.base_id);
  }

  getMaxHeroFc(): number {
    return Math.max(0, ...this.getHeroDataByRealm(0).map(({ fc }) => fc));
  }

  /** Who stands in the main line-up. */
  get mainSzHeroList(): readonly HeroRecord[] {
    return this.szHeroList;
  }

  get heroMaxNum(): number {
    return this.m_max_num;
  }

  send20000(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S20000, {});
  }

  private scmd20000Handler({ list, max_num, buy_count }: Received<20000>): void {
    RedCtrl.getInstance().destroyRedDot(HeroConst.HERO_SYSTEM_RED_HERO_MAIN);
    this.m_hero_scmd_data = this.sortHeroList(list.map((hero) => this.get20001Data(hero)));
    this.checkHeroSysRed();
    this.sendEvent(HeroConst.SET_HERO_BAG_UI_DATA, this.m_hero_scmd_data);
    this.setPlaces(max_num, buy_count);
  }

  private setPlaces(maxNum: number, buyCount: number): void {
    this.m_max_num = maxNum;
    this.m_buy_count = buyCount;
    this.sendEvent(HeroConst.SET_HERO_BAG_GRID_NUM, maxNum, buyCount);
  }

  /** Heroes have changed (flag 1), or there are new ones. */
  private scmd20002Handler({ flag, list }: Received<20002>): void {
    const roster = this.m_hero_scmd_data;
    if (!roster) return;
    for (const message of list) {
      const hero = this.get20001Data(message);
      if (flag !== 1) {
        roster.push(hero);
        continue;
      }
      const at = roster.findIndex(({ id }) => id === hero.id);
      if (at >= 0) roster[at] = hero;
      if (at >= 0 && this.cur_hero_data?.id === hero.id) this.cur_hero_data = hero;
    }
    this.rosterChanged();
  }

  private scmd20003Handler({ ids }: Received<20003>): void {
    const gone = new Set(ids.map(({ id }) => id));
    this.m_hero_scmd_data = this.m_hero_scmd_data?.filter(({ id }) => !gone.has(id));
    this.hero_id_list = this.hero_id_list.filter((id) => !gone.has(id));
    for (const id of gone) forgetHero(id);
    this.rosterChanged();
  }

  private rosterChanged(): void {
    this.choices.keep(this.m_hero_scmd_data ?? []);
    this.checkHeroSysRed();
    this.showRoster();
  }

  private showRoster(): void {
    this.sendEvent(HeroConst.SET_HERO_BAG_UI_DATA, this.sortHeroList(this.getHeroDataByRealm(this.cur_bag_select_realm)));
  }

  private getDataByRealm(realm: number): void {
    this.cur_bag_select_realm = realm;
    this.showRoster();
  }

  // ---- One hero

  /** Whose window is open, as the server last told it. */
  get curHero(): HeroRecord | undefined {
    return this.cur_hero_data;
  }

  /** Asks for a hero; its window opens with the answer. */
  send20001(id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S20001, { id });
  }

  private scmd20001Handler(message: Received<20001>): void {
    if (!ViewMgr.getInstance().viewIsVisible(ViewConst.heroMainUi)) {
      this.hero_id_list = this.sortHeroList(this.getHeroDataByRealm(this.cur_bag_select_realm)).map(({ id }) => id);
    }
    this.openHeroMainFunc(this.get20001Data(message));
  }

  private clickLeft(): void {
    this.page(-1);
  }

  private clickRight(): void {
    this.page(1);
  }

  private page(step: 1 | -1): void {
    const at = this.hero_id_list.indexOf(this.cur_hero_data?.id ?? 0);
    const id = at < 0 ? undefined : this.hero_id_list[at + step];
    if (id) this.send20001(id);
  }

  /** The mark comes with the hero itself, in a push before the answer. */
  send20014(hero_id: number, status: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S20014, { hero_id, status });
  }

  private scmd20014Handler({ hero_id, status }: Received<20014>): void {
    GlobalCtrl.getInstance().showErrorMsg(status === 1 ? '锁定成功' : '解锁成功');
    this.sendEvent(HeroConst.BACK_20014_DATA, { hero_id, status });
  }

  // ---- Heroes that nobody owns

  /** What isn't told is as the catalogue has it. */
  getHeroInfoDataByParam(base_id: number, star = 0, stage = 0, lev = 0): HeroInfoData {
    const row = GlobalCtrl.getInstance().getCurlModel().getHeroBaseData(base_id);
    if (!row) return { base_id };
    const stars = star || row.star;
    return { base_id, star: stars, stage: stage || Math.min(stars, HeroConst.HERO_STAGE_MAX), lev: lev || 1, career: row.career };
  }

  getHeroStarAndStageAndLevAttrSum(star: number, stage: number, lev: number, career: number, base_id: number): AttrEntry[] {
    const row = this.getHeroBaseByBaseId(base_id);
    if (!row) return [];
    // Who has no level and no stage yet counts as having the first.
    const [level, step] = [lev || 1, stage || 1];
    const talents = this.getHeroTalentDataListByBaseId(base_id, this.getHeroTalentLevDataListByStarAndStage(star, step));
    return heroAttrs({
      base: row.attr,
      level: this.getHeroLevDataByCareerAndLev(career, level)?.attr,
      stage: this.getHeroStageAttrByCareerAndStage(career, step)?.attr,
      star: this.getStarUpAttrDataByCareerAndStar(career, star) ?? undefined,
      talent: talents.findLast(({ isActivate }) => isActivate)?.talent_data.attr,
    });
  }

  // ---- Levels

  send20004(id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S20004, { id });
  }

  /** What several levels cost together, as far as the player can pay; all of them when he can pay none. */
  getMoreLevUpData(career: number, from: number, to: number): { hero_exp: number; coin: number; num: number } | undefined {
    const role = RoleCtrl.getInstance().getRoleInfo();
    if (!role) return undefined;
    const payable = { hero_exp: 0, coin: 0, num: 0 };
    const all = { hero_exp: 0, coin: 0, num: 0 };
    for (let lev = from; lev < to; lev++) {
      const costs = entriesOf(this.getHeroLevDataByCareerAndLev(career, lev)?.loss);
      if (!costs.length) continue;
      const sum = (label: string) => costs.reduce((so, cost) => (cost.label === label ? so + (cost.num ?? 0) : so), 0);
      const [exp, coin] = [sum('hero_exp'), sum('coin')];
      all.hero_exp += exp;
      all.coin += coin;
      if (costs.some(({ label }) => label === 'hero_exp')) all.num++;
      if (role.hero_exp < payable.hero_exp + exp || role.coin < payable.coin + coin) continue;
      payable.hero_exp += exp;
      payable.coin += coin;
      payable.num++;
    }
    return payable.num ? payable : all;
  }

  // ---- Stages

  /** Asks what the next stage would bring; a window shows the answer. */
  send20008(id: number, stage: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S20008, { id, stage });
  }

  send20005(id: number): void {
    this.last_star_up_data = this.getHeroDataByHeroId(id) ?? undefined;
    NetMgr.getInstance().sendMsg(NProtoNum.S20005, { id });
  }

  private scmd20005Handler({ id }: Received<20005>): void {
    this.closeHeroPromotionUi();
    const now = this.getHeroDataByHeroId(id);
    if (now && this.last_star_up_data) this.openHeroAttributeResultUi(growthResult(this, this.last_star_up_data, now));
  }

  // ---- Stars

  /** Asks what the next star would bring. */
  send20009(id: number, star: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S20009, { id, star });
  }

  /** Gives the chosen heroes for a star. The server refuses what isn't complete. */
  send20006(id: number, lists = this.choices.lists): void {
    this.last_star_up_data = this.getHeroDataByHeroId(id) ?? undefined;
    const loss_list = lists.filter(({ length }) => length).map((ids) => ({ ids: ids.map((one) => ({ id: one })) }));
    NetMgr.getInstance().sendMsg(NProtoNum.S20006, { id, loss_list });
  }

  private scmd20006Handler({ res, msg, id, star }: Received<20006>): void {
    GlobalCtrl.getInstance().showErrorMsg(msg);
    if (res !== 1) return;
    this.sendEvent(HeroConst.BACK_20006_DATA, star);
    this.choices.clear();
    const now = this.getHeroDataByHeroId(id);
    if (!now || !this.last_star_up_data) return;
    const result = growthResult(this, this.last_star_up_data, now);
    const tell = () => this.openHeroAttributeResultUi(result);
    if (this.view_type === starUpViewType.heroStarUp) tell();
    else this.resultTimer = Schedule.getInstance().onceCall(FUSION_TIME, tell);
  }

  setViewType(type: starUpViewType): void {
    this.view_type = type;
  }

  /** Asks whom the player gives of this kind. */
  openHeroChoiceUiFunc(
    node: StarUpNode,
    choices = this.choices,
    raisedId = this.cur_hero_data?.id ?? 0,
    refusesLocked = true,
  ): void {
    choices.open(node);
    this.picking = { choices, refusesLocked };
    ViewMgr.getInstance().showView(ViewConst.heroChoiceUi, [], () =>
      this.sendEvent(HeroConst.SET_HERO_CHOICE_UI_DATA, choices.candidates(this.m_hero_scmd_data ?? [], raisedId)),
    );
  }

  choiceHeroItem(id: number): void {
    this.picking?.choices.toggle(id);
    this.sendEvent(HeroConst.UPDATE_HERO_CHOICE_UI_DATA);
  }

  /** There are enough heroes of this kind beside the one that they are for. */
  checkStarUpItemRedByNode(node: StarUpNode, raisedId: number): boolean {
    return (this.m_hero_scmd_data ?? []).filter((hero) => hero.id !== raisedId && isMaterial(hero, node)).length >= node.num;
  }

  // ---- Places for heroes

  send20007(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S20007, {});
  }

  private scmd20007Handler({ res, msg, max_num, buy_count }: Received<20007>): void {
    GlobalCtrl.getInstance().showErrorMsg(msg);
    if (res === 1) this.setPlaces(max_num, buy_count);
  }

  // ---- Red dots

  /** Looks at everything that can be done with every hero. */
  checkHeroSysRed(): void {
    const roster = this.m_hero_scmd_data;
    if (!roster) return;
    this.stock = new MaterialStock(roster);
    for (const hero of roster) markHero(hero, this.redTests);
    markRoster();
    this.szHeroList = roster.filter(({ field_list }) => field_list.includes(BASE_LINE_UP));
    const isRed = RedCtrl.getInstance().getRedDotIsShow(HeroConst.HERO_SYSTEM_RED_HERO_MAIN) && this.getShangZhenRed();
    MainCtrl.getInstance().setFuncRedPointVisible(funcGroup.hero, isRed);
    this.sendEvent(HeroConst.HERO_RED_CHANGE_EVENT);
  }

  checkHeroRed(hero: HeroRecord | undefined): void {
    if (!hero) return;
    markHero(hero, this.redTests);
    markRoster();
  }

  /** Only heroes of the main line-up are worth a dot outside their own window. */
  getShangZhenRed(): boolean {
    return this.szHeroList.some(({ id }) => RedCtrl.getInstance().getRedDotIsShow(HeroConst.HERO_SYSTEM_RED_HERO_ITEM_ + id));
  }

  getLevUpRedByHero({ career, lev, star, stage }: HeroRecord): boolean {
    const role = RoleCtrl.getInstance().getRoleInfo();
    const row = this.getHeroLevDataByCareerAndLev(career, lev);
    const limit = this.getHeroLevLimitDataByStarAndStage(star, stage)?.lev_limit ?? Infinity;
    return role !== undefined && row !== null && lev < limit && entriesOf(row.loss).every((cost) => canPay(role, cost));
  }

  getStarUpRedByHero({ id, base_id, star }: HeroRecord): boolean {
    const needs = this.getHeroStarUpDataListByStar(base_id, star);
    if (!needs) return false;
    const { need_item: cost, nodes } = needs;
    return (!cost || PropsCtrl.getInstance().findGoodsNum(cost.base_id) >= cost.quantity) && this.stock.suffices(id, nodes);
  }

  getHeroIsCanStageUp(hero: HeroRecord | undefined): boolean {
    const role = RoleCtrl.getInstance().getRoleInfo();
    const step = hero && this.getHeroStageByStage(hero.stage);
    if (!role || !step || hero.star === hero.stage || step.need_lev > hero.lev) return false;
    const loss = this.getHeroStageAttrByCareerAndStage(hero.career, hero.stage)?.loss;
    return Boolean(loss) && entriesOf(loss).every((cost) => canPay(role, cost));
  }

  private updateRoleAttribute(field: RoleField): void {
    this.checkHeroSysRed();
    if (field === 'coin') openWindow(ViewConst.heroPromotionUi)?.updateAsset?.();
    if (field === 'coin' || field === 'hero_exp') openWindow(ViewConst.heroMainUi)?.updateAsset?.();
  }

  private updateGoods({ items }: Received<17001>): void {
    this.checkHeroSysRed();
    for (const { base_id } of items) {
      const group = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id)?.group;
      const isPill = base_id === HeroConst.HERO_JIN_JIE_DAN;
      if (group === undefined || !(isPill || GEAR.includes(group))) continue;
      if (isPill) openWindow(ViewConst.heroPromotionUi)?.updateAsset?.();
      openWindow(ViewConst.heroMainUi)?.updateGoods?.();
      return;
    }
  }

  // ---- Windows

  openHeroSystemFunc(): void {
    ViewMgr.getInstance().showView(ViewConst.heroSystemUi, [...SHEETS, ...ROSTER_PICTURES]);
  }

  exeAfterHeroSystemUi(): void {
    this.setViewType(starUpViewType.heroStarUp);
    ViewMgr.getInstance().closeExceptPointView({ [ViewConst.heroSystemUi]: true });
    MainCtrl.getInstance().confirmSelectMainFunc(funcGroup.hero);
  }

  openHeroMainFunc(hero: HeroRecord): void {
    this.cur_hero_data = hero;
    const pictures = [...SHEETS, 'hero/wj_pic_bj01.png'];
    ViewMgr.getInstance().showView(ViewConst.heroMainUi, pictures, () => this.exeAfterHeroMainUi());
    this.showMoney(PropsConst.BASE_ID_ICON, PropsConst.BASE_ID_HERO_EXP);
  }

  exeAfterHeroMainUi(): void {
    const hero = this.cur_hero_data;
    if (!hero) return;
    this.sendEvent(HeroConst.SET_HERO_DATA_INFO, hero);
    const at = this.hero_id_list.indexOf(hero.id);
    this.sendEvent(HeroConst.CLICK_HERO_MAIN_LEFT_BTN_BACK, at <= 0);
    this.sendEvent(HeroConst.CLICK_HERO_MAIN_RIGHT_BTN_BACK, at >= this.hero_id_list.length - 1);
  }

  /** The window of one hero has closed. */
  closeHeroUi(): void {
    this.choices.clear();
    this.showMoney(PropsConst.BASE_ID_ICON, PropsConst.BASE_ID_GOLD);
  }

  private showMoney(...baseIds: number[]): void {
    MainCtrl.getInstance().sendEvent(MainConst.SET_MAIN_UP_MONEY_TYPE, ...baseIds);
  }

  openHeroPromotionUiFunc(data: HeroRecord | null, next_attr: readonly AttrEntry[]): void {
    if (!data) return;
    const tell = () => this.sendEvent(HeroConst.SET_HERO_PROMOTION_UI_DATA, { data, next_attr });
    ViewMgr.getInstance().showView(ViewConst.heroPromotionUi, [], tell);
  }

  closeHeroPromotionUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.heroPromotionUi);
  }

  openHeroBuyGirdUi(): void {
    const tell = () => this.sendEvent(HeroConst.SET_HERO_BUY_GIRD_UI_DATA, this.m_buy_count);
    ViewMgr.getInstance().showView(ViewConst.heroBuyGirdUi, [], tell);
  }

  closeHeroBuyGirdUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.heroBuyGirdUi);
  }

  openHeroAttributeResultUi(result: AttrResultData): void {
    this.attr_result_ui_data = result;
    const pictures = ['hero1.json', 'hero/wj_bg_sx.jpg'];
    ViewMgr.getInstance().showView(ViewConst.heroAttributeResultUi, pictures, () => this.exeAfterAttrResultUi());
  }

  exeAfterAttrResultUi(): void {
    const result = this.attr_result_ui_data;
    this.attr_result_ui_data = undefined;
    if (result) this.sendEvent(HeroConst.SET_HERO_ATTR_RESULT_UI_DATA, result);
  }

  /** The window of the result has closed. */
  closeHeroAttributeResultUi(): void {}

  openHeroAttrbuteShowUi(hero: Pick<HeroRecord, 'attr_list' | 'career'>, isWithoutAdditions = false): void {
    const tell = () => this.sendEvent(HeroConst.SET_HERO_ATTR_SHOW_DATA, attrGroups(hero, isWithoutAdditions));
    ViewMgr.getInstance().showView(ViewConst.heroAttrbuteShowUi, [], tell);
  }

  /** Shows a hero that nobody owns. With arrows it is one of the handbook's. */
  openHeroHandBookMainUi(hero: HeroInfoData, isPaged = true): void {
    this.handBook.open(hero, isPaged);
  }

  /** New heroes step forward one by one; `PREVIEW_LIST_END` follows the last. The list is emptied on the way. */
  showPreviewList(baseIds: number[]): void {
    this.previews.showPreviewList(baseIds);
  }

  closeHeroPreviewUi(): void {
    this.previews.closeHeroPreviewUi();
  }

  openHeroResolveUi(): void {
    this.resolve.openHeroResolveUi();
  }

  openHeroInstructionsUi(baseId: number): void {
    const guide = GlobalCtrl.getInstance().getCurlModel().getHeroStrategy(baseId);
    if (!guide) return;
    ViewMgr.getInstance().showView(ViewConst.heroInstructionsUi, [], () =>
      this.sendEvent(HeroConst.SET_HERO_STRATEGY_DATA, guide),
    );
  }

  closeHeroInstructionsUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.heroInstructionsUi);
  }
}

/** Of costs in other things than these the client knows nothing. */
function canPay(role: RoleInfo, { label, num = 0, base_id = 0 }: AwardEntry): boolean {
  if (label === 'item') return PropsCtrl.getInstance().findGoodsNum(base_id) >= num;
  return label === 'hero_exp' || label === 'coin' ? role[label] >= num : true;
}
