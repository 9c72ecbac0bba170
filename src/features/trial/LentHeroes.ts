import { embattleHelpType } from '../../battle/formation/EmbattleConst';
import { RedCtrl } from '../../core/RedCtrl';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { int64 } from '../../net/int64';
import type { Received } from '../../net/received';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { type HeroRecord, heroRecord } from '../../player/heroes/HeroRecord';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { assistType, EndlessTrialConst, showPageType } from './EndlessTrialConst';
import type { EndlessTrialCtrl } from './EndlessTrialCtrl';
import type { AssistHeroEntry } from './trialRecords';

const { emdless } = embattleHelpType;
/** Whose power is more than so much of the player's strongest hero's can't be borrowed. */
const CAP = 1.2;
const OPEN_LEVEL = { [emdless]: EndlessTrialConst.ENDLESS_TRIAL_OPEN_LEV, [embattleHelpType.expedition]: 30 };
const NO_GEAR = { attr_list: [], eqm_list: [], weapon_list: [], jinnang_list: [], seal_list: [] };

const byPower = (a: { fc: number }, b: { fc: number }) => b.fc - a.fc;

/** Heroes that friends lend each other, for each mode others. */
export class LentHeroes {
  private readonly lists = new Map<embattleHelpType, Received<14020>>();
  /** Whose window shows them. */
  mode = emdless;

  constructor(private readonly ctrl: EndlessTrialCtrl) {}

  clear(): void {
    this.lists.clear();
  }

  ofType(type: assistType, mode = this.mode): AssistHeroEntry[] {
    const { select_list = [], friend_list = [], public_list = [] } = this.lists.get(mode) ?? {};
    return { [assistType.selectType]: select_list, [assistType.friendType]: friend_list, [assistType.myType]: public_list }[type];
  }

  /** Those whom the player has chosen, as they stand in a team. */
  helpersFor(mode: embattleHelpType): HeroRecord[] {
    return this.ofType(assistType.selectType, mode).map((hero) => heroRecord({ ...hero, ...NO_GEAR }, hero.role_id));
  }

  isTooStrong({ fc }: AssistHeroEntry): boolean {
    return fc > CAP * HeroCtrl.getInstance().getMaxHeroFc();
  }

  /** The strongest first, but those who are too strong behind all others. */
  private sorted(heroes: readonly AssistHeroEntry[]): AssistHeroEntry[] {
    return [...heroes].sort((a, b) => Number(this.isTooStrong(a)) - Number(this.isTooStrong(b)) || byPower(a, b));
  }

  /** What a page asks for. */
  show(page: showPageType): void {
    if (!this.lists.has(this.mode)) return;
    const own = this.ofType(assistType.myType);
    if (page === showPageType.friendType) {
      const mark = (type: assistType, is_select: boolean) => this.ofType(type).map((hero) => ({ ...hero, is_select }));
      const heroes = [...mark(assistType.selectType, true), ...mark(assistType.friendType, false)];
      this.ctrl.sendEvent(EndlessTrialConst.SET_HERO_LIST_DATA_BY_TYPE, page, this.sorted(heroes));
      return;
    }
    const atHome = HeroCtrl.getInstance()
      .getHeroDataByRealm(0)
      .filter(({ id }) => !own.some((hero) => hero.id === id));
    this.ctrl.sendEvent(EndlessTrialConst.SET_MY_HERO_LIST_DATA, [...atHome].sort(byPower));
    this.ctrl.sendEvent(EndlessTrialConst.SET_HERO_LIST_DATA_BY_TYPE, page, this.sorted(own));
  }

  // ---- Messages

  send14020(type: embattleHelpType): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S14020, { type });
  }

  send14021(type: embattleHelpType, hero_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S14021, { type, hero_id });
  }

  send14022(type: embattleHelpType, role_id: int64): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S14022, { type, role_id });
  }

  send14023(type: embattleHelpType, role_id: int64): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S14023, { type, role_id });
  }

  receive(lists: Received<14020>): void {
    this.lists.set(lists.type, lists);
    this.ctrl.updateRed(lists.type);
    this.ctrl.sendEvent(EndlessTrialConst.UPDATE_HERO_ASSIST_LIST_DATA);
  }

  /** A friend's hero has been chosen, or given up. */
  move({ type, role_id: owner }: Received<14022>, isChosen: boolean): void {
    const lists = this.lists.get(type);
    if (!lists) return;
    const { select_list, friend_list } = lists;
    const all = [...select_list, ...friend_list];
    const stands = (hero: AssistHeroEntry) => (hero.role_id.isEqual(owner) ? isChosen : select_list.includes(hero));
    this.lists.set(type, { ...lists, select_list: all.filter(stands), friend_list: all.filter((hero) => !stands(hero)) });
    this.show(showPageType.friendType);
  }

  /** Nobody is lent for that mode, though the player could. */
  checkCanDispatchRed(type: embattleHelpType): void {
    const isOpen = RoleCtrl.getInstance().level >= OPEN_LEVEL[type];
    const isRed = isOpen && this.lists.get(type)?.public_list.length === 0;
    RedCtrl.getInstance().setRed(EndlessTrialConst.ENDLESS_TRIAL_SYSTEM_RED_DISPATCH_ + type, isRed);
  }
}
