import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { clock } from '../../engine/time/clock';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import type { Asked } from '../../net/schema';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { CardHero } from '../../player/heroes/heroTaps';
import { doors, type Helper } from '../../player/main/doors';
import { EmbattleConst, embattleSecType, embattleType } from './EmbattleConst';
import { EmbattleModel } from './EmbattleModel';
import { type EEmbattleHaloType, haloOf } from './halo';

/** What lies behind a team that is arranged. */
export const TEAM_PICTURES = ['hero/wj_pic_bzdi.jpg', 'formation.json', 'hero/wj_pic_bzdi_shang.png', 'hero/wj_pic_bzdi_xia.png'];

export const FULL_LIFE = 10_000;
/** Milliseconds: so long after its team has been saved a fight may still be on its way. */
const FIGHT_COMES = 1000;

type Places = readonly (HeroRecord | undefined)[];

/** Arranges the player's teams: what the screen shows is kept here, and this is what is saved. */
export class EmbattleCtrl extends CtrlBase<EmbattleModel> {
  protected override m_curModel = new EmbattleModel();
  private m_embattle_type: number = embattleType.base;
  private m_embattleSgin = embattleSecType.none;
  private team: (HeroRecord | undefined)[] = Array(EmbattleConst.EMBATTLE_MAX_COUNT).fill(undefined);
  /** Before that a second tap would fight a second time. */
  private restsUntil = -Infinity;
  /** Somebody else's hero in the team that was sent last. */
  private helper: Helper | undefined;
  /** Heroes of others who may stand in the team. */
  private helpers: readonly HeroRecord[] = [];
  /** Where wounds stay: the life of heroes who are hurt, in ten-thousandths, and others' heroes who have helped already. */
  private wounds: Received<14012>['hp_list'] = [];
  /** The stored team has come to the screen: later news of it would undo what the player has changed. */
  private isFilled = false;
  /** The player wants to go before the team has come. */
  private isImpatient = false;

  override registerNetListener(): void {
    this.onMessage(14010, this.scmd14010Handler);
    this.onMessage(14012, this.scmd14012Handler);
  }

  override reqDataBeforeEnter(): void {
    this.send14012(embattleType.base, embattleSecType.hangup);
  }

  override clearCtrlState(): void {
    this.m_embattle_type = embattleType.base;
    this.m_embattleSgin = embattleSecType.none;
    this.team.fill(undefined);
    this.helpers = [];
    this.wounds = [];
    this.isFilled = this.isImpatient = false;
    this.restsUntil = -Infinity;
  }

  get type(): number {
    return this.m_embattle_type;
  }

  get sign(): embattleSecType {
    return this.m_embattleSgin;
  }

  /** Who stands where: the front rank first, then the back. */
  get places(): Places {
    return this.team;
  }

  get heroes(): readonly HeroRecord[] {
    return this.team.filter((hero) => hero !== undefined);
  }

  /** What the mode asks of this team, and whether it meets that. */
  get demand(): { text: string; isMet: boolean } | undefined {
    const demand = doors.teams[this.m_embattle_type]?.demand?.();
    return demand && { text: demand.text, isMet: demand.isMet(this.heroes.map(({ base_id }) => base_id)) };
  }

  get power(): number {
    return this.heroes.reduce((sum, { fc }) => sum + fc, 0);
  }

  // ---- The screen

  openEmbattle(type: embattleType, sign = embattleSecType.none): void {
    this.m_embattle_type = type;
    this.m_embattleSgin = sign;
    this.team.fill(undefined);
    this.wounds = [];
    this.isFilled = this.isImpatient = false;
    ViewMgr.getInstance().showView(ViewConst.embattleUi, TEAM_PICTURES, () => this.send14012(type, sign));
  }

  openRecommondBattle(): void {
    ViewMgr.getInstance().showView(ViewConst.recommondBattleUi, TEAM_PICTURES);
  }

  send14012(type: number, sign: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S14012, { type, sign });
  }

  /** Answers about another team come too late for this screen. Who was placed before the answer stays there. */
  private scmd14012Handler({ type, pos_list, hp_list }: Received<14012>): void {
    if (type === embattleType.base) {
      const fallen = new Set(hp_list.filter(({ hp }) => !hp).map(({ id }) => id));
      this.followTeam(pos_list.filter(({ id }) => !fallen.has(id)));
    }
    if (type !== this.m_embattle_type || this.isFilled) return;
    this.isFilled = true;
    if (this.hasWounds) this.wounds = hp_list;
    const taken = pos_list.filter(({ pos }) => this.team[pos - 1]);
    for (const { pos, id } of [...pos_list.filter((place) => !taken.includes(place)), ...taken]) {
      const hero = HeroCtrl.getInstance().getHeroDataByHeroId(id);
      if (pos < 1 || pos > this.team.length || !hero || this.isEmbattleBaseIdChoice(hero.base_id)) continue;
      if (!this.getHeroHp(hero)) continue;
      const place = this.team[pos - 1] ? this.team.indexOf(undefined) : pos - 1;
      if (place >= 0) this.team[place] = hero;
    }
    this.sendEvent(EmbattleConst.SET_HERO_EMBATTLE_DATA);
    if (this.isImpatient && ViewMgr.getInstance().viewIsVisible(ViewConst.embattleUi)) this.saveEmbattle();
  }

  private followTeam(places: readonly { pos: number; id: number }[]): void {
    const heroes = places.map(({ pos, id }) => [pos, HeroCtrl.getInstance().getHeroDataByHeroId(id)?.base_id ?? 0] as const);
    this.sendEvent(EmbattleConst.BASE_TEAM_EVT, new Map(heroes.filter(([, baseId]) => baseId)));
  }

  /**
   * The player's heroes of a kingdom, 0 for all, the strongest first; before them those of others, whatever their kingdom, who
   * may have been told of since the last list.
   */
  getHeroDataByRealm(realm: number): HeroRecord[] {
    const heroes = HeroCtrl.getInstance();
    this.helpers = doors.teams[this.m_embattle_type]?.helpers?.() ?? [];
    return [...this.helpers, ...heroes.sortHeroList(heroes.getHeroDataByRealm(realm))];
  }

  // ---- Wounds

  /** Heroes go from fight to fight with what life they have left. */
  get hasWounds(): boolean {
    return this.m_embattle_type === embattleType.expedition;
  }

  private woundOf({ id, role_id }: HeroRecord): { hp: number } | undefined {
    return this.wounds.find((one) => one.id === id && one.rid.isEqual(role_id));
  }

  /** In ten-thousandths; 0 for the dead. */
  getHeroHp(hero: HeroRecord): number {
    return this.woundOf(hero)?.hp ?? FULL_LIFE;
  }

  /** Somebody else's hero who has won with the player already stays at home. */
  getIsHasHelp(hero: HeroRecord): boolean {
    return this.isHelper(hero) && this.woundOf(hero) !== undefined;
  }

  // ---- Others' heroes

  /** The player has none with this number, or his own is another one. */
  isHelper({ id, role_id }: HeroRecord): boolean {
    return !HeroCtrl.getInstance().getHeroDataByHeroId(id)?.role_id.isEqual(role_id);
  }

  /** Somebody else's hero may have the number of one's own. */
  heroOf({ id = 0, role_id }: CardHero): HeroRecord | undefined {
    const helper = this.helpers.find((one) => one.id === id && role_id?.isEqual(one.role_id));
    return helper ?? HeroCtrl.getInstance().getHeroDataByHeroId(id) ?? undefined;
  }

  // ---- Changes

  isEmbattleChoice(hero: HeroRecord): boolean {
    return this.team.some((one) => one?.id === hero.id && one.role_id.isEqual(hero.role_id));
  }

  isEmbattleBaseIdChoice(baseId: number): boolean {
    return this.team.some((one) => one?.base_id === baseId);
  }

  /** Who stands in the team may always leave it. */
  isEmbattleCanChoice(hero: HeroRecord, isTold = true): boolean {
    if (this.isEmbattleChoice(hero)) return true;
    const refusal = this.refusalOf(hero);
    if (refusal && isTold) GlobalCtrl.getInstance().showErrorMsg(refusal);
    return !refusal;
  }

  private refusalOf(hero: HeroRecord): string | undefined {
    if (this.getIsHasHelp(hero)) return '该武将已经援助过了';
    if (this.team.every(Boolean)) return `最多只能上阵${EmbattleConst.EMBATTLE_MAX_COUNT}个武将`;
    if (this.isEmbattleBaseIdChoice(hero.base_id)) return '不能上阵2个同样的武将';
    if (this.isHelper(hero) && this.heroes.some((one) => this.isHelper(one))) return '只能借用一名好友的武将';
    return undefined;
  }

  /** A tap on a card: to the first free place, or home again. */
  clickEmbattleHeroItem(hero: HeroRecord): void {
    if (!this.isEmbattleCanChoice(hero)) return;
    if (this.isEmbattleChoice(hero)) this.delEmbattleById(hero);
    else this.addEmbattleById(hero);
  }

  addEmbattleById(hero: HeroRecord): void {
    const place = this.team.indexOf(undefined);
    if (place < 0 || this.isEmbattleChoice(hero)) return;
    this.team[place] = hero;
    this.sendEvent(EmbattleConst.ADD_EMBATTLE_HERO_DATA, hero, place);
  }

  delEmbattleById(hero: HeroRecord): void {
    const place = this.team.findIndex((one) => one?.id === hero.id && one.role_id.isEqual(hero.role_id));
    if (place < 0) return;
    this.team[place] = undefined;
    this.sendEvent(EmbattleConst.DEL_EMBATTLE_HERO_DATA, hero, place);
  }

  /** Who stands there comes here. */
  swapPlaces(one: number, other: number): void {
    [this.team[one], this.team[other]] = [this.team[other], this.team[one]];
  }

  /** The six strongest, each of them once. */
  autoEmbattle(): void {
    const strongest = [...HeroCtrl.getInstance().getHeroDataByRealm(0)].sort((a, b) => b.fc - a.fc);
    for (const hero of this.heroes) this.delEmbattleById(hero);
    for (const hero of strongest) if (this.isEmbattleCanChoice(hero, false)) this.addEmbattleById(hero);
  }

  // ---- Saving

  /** Each team once, only what the mode lets pass, and nobody is left out because he hasn't come yet. */
  saveEmbattle(): void {
    this.isImpatient = !this.isFilled;
    if (this.isImpatient || clock() < this.restsUntil) return;
    const { demand } = this;
    if (demand && !demand.isMet) {
      GlobalCtrl.getInstance().showErrorMsg(demand.text);
      return;
    }
    const places = this.team.flatMap((hero, i) => (hero ? [{ pos: i + 1, hero }] : []));
    const list = places.flatMap(({ pos, hero }) => (this.isHelper(hero) ? [] : [{ pos, id: hero.id }]));
    const lent = places.find(({ hero }) => this.isHelper(hero));
    const helper = lent && { pos: lent.pos, role_id: lent.hero.role_id };
    const team = { type: this.m_embattle_type, sign: this.m_embattleSgin, list };
    if (NetMgr.getInstance().sendOnce(NProtoNum.S14010, team, { ...team, helper })) this.helper = helper;
  }

  /** The player may have gone on to another team by now, or have changed this one: then its last form fights. */
  private scmd14010Handler({ res, msg }: Received<14010>, team: Asked<14010>): void {
    if (!team) return;
    const { type, sign, list } = team;
    if (res && type === embattleType.base) this.followTeam(list);
    const { saved } = doors.teams[type] ?? {};
    const next = saved ? () => saved(this.helper) : doors.savedTeams[sign];
    if (res && next && !NetMgr.getInstance().awaited(NProtoNum.S14010)) {
      this.restsUntil = clock() + FIGHT_COMES;
      next(list.length);
    }
    // Where the fight follows at once, that says enough.
    if (!res || sign === embattleSecType.none) GlobalCtrl.getInstance().showErrorMsg(res ? '保存成功' : msg);
  }

  // ---- Halos

  getMatrixHaloType(baseIds: readonly number[]): EEmbattleHaloType {
    return haloOf(baseIds.map((baseId) => GlobalCtrl.getInstance().getHeroCountry(baseId)));
  }

  showMatrixUiFromEmbattle(baseIds: readonly number[]): void {
    this.showMatrixUi(this.getMatrixHaloType(baseIds));
  }

  /** All halos, with the given one in colour. */
  showMatrixUi(halo: EEmbattleHaloType): void {
    this.openWith(ViewConst.embattleMatrixUi, EmbattleConst.UPDATE_MATRIX_VIEW_EVT, this.m_curModel.getMatrixDataGroup(halo));
  }

  closeMatrixUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.embattleMatrixUi);
  }
}
