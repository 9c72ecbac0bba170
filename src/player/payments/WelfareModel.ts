import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { NetMgr } from '../../net/NetMgr';
import type { Received } from '../../net/received';
import { MainCtrl } from '../main/MainCtrl';
import { EActivityId } from '../main/NCityConst';
import { RoleCtrl } from '../role/RoleCtrl';
import { giftType, signType, tabType, WelfareConst } from './WelfareConst';
import {
  type FundGradeConfig,
  type GrowGiftConfig,
  growGiftData,
  type GrowUpFundConfig,
  type MonthCardConfig,
  type PrivilegeGiftConfig,
  privilegeData,
  type SignInConfig,
  welfareData,
  type WelfareGiftConfig,
  type WelfareTable,
} from './welfareTables';

type Purchase = Received<30118>['gift_list'][number];
type MonthCard = Received<30105>['card_list'][number];
type FundReward = Received<30112>['fund_list'][number];
type Privilege = Received<31001>['privilege_list'][number];
/** A reward of the fund, and whether the player has it. */
export type FundRow = GrowUpFundConfig & { is_reward: number };

const role = () => RoleCtrl.getInstance().getRoleInfo();
const now = () => NetMgr.getInstance().getTime();

const rowsOf = <Row>(table: Readonly<Record<string, Row>> | undefined): Row[] => Object.values(table ?? {});
const holdsIn =
  (cycle: number) =>
  ({ cycle_start: from, cycle_end: to }: { cycle_start: number; cycle_end: number }): boolean =>
    from <= cycle && cycle <= to;

/** What the player gets for coming and for paying, as the server last told it. */
export class WelfareModel extends ModelBase {
  /** The page on which the welfare window opens. */
  m_cur_index = tabType.signIn;
  signInRedFlag = false;
  monthCardFlag = false;
  growUpFundFlag = false;
  dayChargeFlag = false;
  privilegeShopFlag = false;
  groupUpGiftFlag = false;
  /** Growth gifts have their dot when the client first hears of them, privileges when each player does. */
  private init_grow_gift = true;
  private init_privilege = true;
  /** Nobody has looked at the growth gifts yet. */
  private isGrowGiftNew = false;
  scmd30101Data: Received<30101> | undefined;
  scmd30105Data: Received<30105> | undefined;
  scmd30108Data: Received<30108> | undefined;
  scmd30112Data: Received<30112> | undefined;
  scmd30116Data: Received<30116> | undefined;
  scmd30118Data: Received<30118> | undefined;
  scmd31001Data: Received<31001> | undefined;

  clear(): void {
    this.signInRedFlag = this.monthCardFlag = this.growUpFundFlag = false;
    this.dayChargeFlag = this.privilegeShopFlag = this.groupUpGiftFlag = false;
    this.isGrowGiftNew = false;
    this.init_privilege = true;
    this.scmd30101Data = undefined;
    this.scmd30105Data = undefined;
    this.scmd30108Data = undefined;
    this.scmd30112Data = undefined;
    this.scmd30116Data = undefined;
    this.scmd30118Data = undefined;
    this.scmd31001Data = undefined;
  }

  private get table(): WelfareTable | undefined {
    return ResMgr.getInstance().getTable(welfareData);
  }

  private updateWelfareIconRed(): void {
    const isRed = this.signInRedFlag || this.monthCardFlag || this.growUpFundFlag;
    MainCtrl.getInstance().setTownIcon(EActivityId.welfareGroup, isRed);
  }

  private updateRechargeIconRed(): void {
    const isRed = this.dayChargeFlag || this.privilegeShopFlag || this.groupUpGiftFlag;
    MainCtrl.getInstance().setTownIcon(EActivityId.rechargeGroup, isRed);
  }

  // ---- Signing in

  /** Days of the calendar or boxes, the first day first. */
  getSignInListByCycle(type: signType, cycle: number): SignInConfig[] {
    return rowsOf(this.table?.['1'])
      .filter((row) => row.sign_type === type && holdsIn(cycle)(row))
      .sort((a, b) => a.day - b.day);
  }

  scmd30101Handler(state: Received<30101>): void {
    this.scmd30101Data = state;
    const { is_sign, is_crg_award, cont_cycle, cont_days, is_cont_award } = state;
    const isBoxReached = this.getSignInListByCycle(signType.box, cont_cycle).some(({ day }) => day === cont_days);
    const hasPaid = (role()?.every_day_charge ?? 0) > 0;
    this.signInRedFlag = !is_sign || (!is_crg_award && hasPaid) || (!is_cont_award && isBoxReached);
    this.sendEvent(WelfareConst.SCMD_30101);
    this.updateWelfareIconRed();
  }

  /** Part of it has changed by what the player has done. */
  patch30101(change: (state: Received<30101>) => Partial<Received<30101>>): void {
    const state = this.scmd30101Data;
    if (state) this.scmd30101Handler({ ...state, ...change(state) });
  }

  // ---- Month cards

  /** The dearer one first. */
  getMonthCardList(): MonthCardConfig[] {
    return rowsOf(this.table?.['2']).sort((a, b) => b.month_id - a.month_id);
  }

  getMonthCardDataById(monthId: number): MonthCard | null | undefined {
    return this.scmd30105Data && (this.scmd30105Data.card_list.find(({ card_id }) => card_id === monthId) ?? null);
  }

  scmd30105andler({ card_list }: Received<30105>): void {
    this.scmd30105Data = { card_list: [...card_list].sort((a, b) => b.card_id - a.card_id) };
    this.monthCardFlag = card_list.some(({ expire, is_award }) => expire >= now() && !is_award);
    this.sendEvent(WelfareConst.SCMD_30105);
    this.updateWelfareIconRed();
  }

  cardClaimed(cardId: number): void {
    const state = this.scmd30105Data;
    if (!state) return;
    this.scmd30105andler({
      card_list: state.card_list.map((card) => (card.card_id === cardId ? { ...card, is_award: 1 } : card)),
    });
  }

  // ---- Gifts of the day, the week and the month

  /** Those that are sold in a cycle to players of this level. */
  getGiftListByType(type: giftType, cycle: number): WelfareGiftConfig[] {
    return rowsOf(this.table?.['3'])
      .filter((row) => row.gift_type === type && holdsIn(cycle)(row) && row.lev <= RoleCtrl.getInstance().level)
      .sort((a, b) => a.gift_id - b.gift_id);
  }

  getGiftDataById(giftId: number): Purchase | null {
    return find(this.scmd30108Data, giftId);
  }

  scmd30108andler(state: Received<30108>): void {
    this.scmd30108Data = state;
    this.dayChargeFlag = !state.is_reward;
    this.sendEvent(WelfareConst.SCMD_30108);
    this.updateRechargeIconRed();
  }

  // ---- Growth fund

  /** Those that the player doesn't have come first. */
  getFundListByType(grade: number): FundRow[] {
    return rowsOf(this.table?.['5'])
      .filter(({ type }) => type === grade)
      .map((row) => ({ ...row, is_reward: this.getFundDataById(row.id)?.is_reward ?? 0 }))
      .sort((a, b) => a.is_reward - b.is_reward || a.id - b.id);
  }

  getFundConfigByid(id: number): GrowUpFundConfig | null {
    return rowsOf(this.table?.['5']).find((row) => row.id === id) ?? null;
  }

  getFundConfigByType(grade: number): FundGradeConfig | null {
    return rowsOf(this.table?.['6']).find(({ type }) => parseInt(String(type), 10) === grade) ?? null;
  }

  getFundDataById(id: number): FundReward | null {
    return this.scmd30112Data?.fund_list.find(({ fund_id }) => fund_id === id) ?? null;
  }

  scmd30112andler(state: Received<30112>): void {
    this.scmd30112Data = state;
    this.growUpFundFlag = state.fund_list.some(({ is_reward, is_reach }) => !is_reward && is_reach);
    this.sendEvent(WelfareConst.SCMD_30112);
    this.updateWelfareIconRed();
  }

  scmd30114andler(fundId: number): void {
    const state = this.scmd30112Data;
    if (!state) return;
    const fund_list = state.fund_list.map((reward) => (reward.fund_id === fundId ? { ...reward, is_reward: 1 } : reward));
    this.scmd30112andler({ ...state, fund_list });
  }

  // ---- Growth gifts: for money on the servers of the first year, for gold on all others

  /** They are sold: those for money until a day, those for gold always. */
  get growUpGiftOpenStatus(): boolean {
    return this.scmd30118Data !== undefined || (this.scmd30116Data?.end_time ?? 0) > now();
  }

  getGrowUpGiftDataById(id: number): Purchase | null {
    return find(this.scmd30116Data, id);
  }

  getGrowUpGiftNewDataById(id: number): Purchase | null {
    return find(this.scmd30118Data, id);
  }

  /** Those that are listed for whoever has paid so much in total. */
  getGrowGiftList(money = 0): GrowGiftConfig[] {
    return rowsOf(ResMgr.getInstance().getTable(growGiftData)?.['1'])
      .filter(({ show_price }) => show_price <= money)
      .sort((a, b) => a.id - b.id);
  }

  scmd30116andler(state: Received<30116>): void {
    this.scmd30116Data = state;
    const isFree = ({ price, gold, gift_id }: WelfareGiftConfig) => !price && !gold && !find(state, gift_id);
    this.groupUpGiftFlag = this.growUpGiftOpenStatus && this.getGiftListByType(giftType.growUp, 1).some(isFree);
    this.updateRechargeIconRed();
    this.sendEvent(WelfareConst.SCMD_30116);
  }

  scmd30118andler(state: Received<30118>): void {
    this.scmd30118Data = state;
    if (this.init_grow_gift) this.isGrowGiftNew = true;
    this.init_grow_gift = false;
    this.updateGrowGiftRed();
    this.sendEvent(WelfareConst.SCMD_30118);
  }

  /** A gift for gold has its dot until the player has looked, a free one until it is taken. */
  isGrowGiftRed({ gift_id, price, present_price }: GrowGiftConfig): boolean {
    const { money = 0, gold = 0 } = role() ?? {};
    const isDue = !present_price || (this.isGrowGiftNew && gold >= present_price);
    return isDue && money >= price && !this.getGrowUpGiftNewDataById(gift_id);
  }

  private updateGrowGiftRed(): void {
    this.groupUpGiftFlag = this.getGrowGiftList(role()?.money).some((gift) => this.isGrowGiftRed(gift));
    this.updateRechargeIconRed();
  }

  setGrowUpGiftRed(isRed: boolean): void {
    this.isGrowGiftNew = isRed;
    this.updateGrowGiftRed();
  }

  // ---- Privileges

  getPrivilegeShopList(): PrivilegeGiftConfig[] | undefined {
    const level = role()?.lev;
    if (level === undefined) return undefined;
    return rowsOf(ResMgr.getInstance().getTable(privilegeData)?.['1'])
      .filter(({ lev }) => lev <= level)
      .sort((a, b) => a.sort - b.sort);
  }

  getPrivilegeShopDataById(id: number): Privilege | null {
    return this.scmd31001Data?.privilege_list.find(({ gift_id }) => gift_id === id) ?? null;
  }

  /** The player has this privilege. */
  getPrivilegeGiftStatus(id: number): boolean {
    return this.getPrivilegeShopDataById(id) !== null;
  }

  scmd31001Handler(state: Received<31001>): void {
    this.scmd31001Data = state;
    const isForGold = ({ id, loss }: PrivilegeGiftConfig) =>
      loss && loss['0'].label === 'gold' && !this.getPrivilegeGiftStatus(id);
    if (this.init_privilege && this.getPrivilegeShopList()?.some(isForGold)) this.privilegeShopFlag = true;
    this.init_privilege = false;
    this.updateRechargeIconRed();
    this.sendEvent(WelfareConst.SCMD_31001);
  }

  scmd31002Handler({ gift_id, expire_date }: Privilege): void {
    const state = this.scmd31001Data;
    if (!state) return;
    const others = state.privilege_list.filter((one) => one.gift_id !== gift_id);
    this.scmd31001Data = { privilege_list: [...others, { gift_id, expire_date }] };
    this.sendEvent(WelfareConst.SCMD_31002, gift_id);
  }

  setPrivilegerRes(isRed: boolean): void {
    this.privilegeShopFlag = isRed;
    this.updateRechargeIconRed();
  }
}

function find(state: { gift_list: readonly Purchase[] } | undefined, giftId: number): Purchase | null {
  return state?.gift_list.find(({ id }) => id === giftId) ?? null;
}

/** The list after a purchase. */
export function withPurchase<State extends { gift_list: Purchase[] }>(state: State, id: number, buy_times: number): State {
  const gift_list = find(state, id)
    ? state.gift_list.map((gift) => (gift.id === id ? { id, buy_times } : gift))
    : [...state.gift_list, { id, buy_times: 1 }];
  return { ...state, gift_list };
}
