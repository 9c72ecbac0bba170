/*
 * Works out which rewards for payments are open or due, from the server's 12301 state, the role's
 * paid sums and the reward tables. All of it happens in scmd12301Handler, which runs when the
 * message arrives and again, through updateMoney, when the role's sums change. The flags therefore
 * hold the result of the last run that had all its data, and the town's two icons are set from
 * them.
 */
import { GlobalConst } from '../../common/global/GlobalConst';
import type { RoleField } from '../../common/global/RoleInfo';
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import type { Received } from '../../net/received';
import { MainCtrl } from '../main/MainCtrl';
import { EActivityId } from '../main/NCityConst';
import { RoleCtrl } from '../role/RoleCtrl';
import { chargeType, RechargeConst, tabType } from './RechargeConst';
import { chargeFirstAccData, type RechargeAwardConfig, type RechargeTypeConfig } from './rechargeTables';

/** Rewards for having paid so much in total: one each day. */
export interface ChargeSeries {
  /** Yuan. */
  charge: number;
  /**
   * In the table's order; `claimed` is a part of these in the same order.
   */
  ids: readonly number[];
  claimed: readonly number[];
  /** Since the sum was reached; 0 on that day. */
  day: number;
  isReached: boolean;
}

/**
 * Takes seconds, while Date wants milliseconds; the result is 1 to 31 in the device's time zone.
 */
const dayOfMonth = (seconds: number): number => new Date(seconds * 1000).getDate();

/** What thanks the player for payments, and whether some of it waits. */
export class RechargeModel extends ModelBase {
  /** The page on which the recharge hall opens. */
  m_cur_select_index = tabType.charge;
  /** Today's reward hasn't been claimed. */
  first_charge_status = false;
  first_charge_red = false;
  /** The rewards for all payments aren't over. */
  super_charge_status = false;
  super_charge_red6 = false;
  super_charge_red100 = false;
  scmd12301Data: Received<12301> | undefined;

  getRechargeConfigByType(type: chargeType): RechargeTypeConfig | null {
    const rows = ResMgr.getInstance().getTable(chargeFirstAccData)?.['1'] ?? {};
    return Object.values(rows).find((row) => row.type === type) ?? null;
  }

  getRechargeAwardConfig(rewardId: number): RechargeAwardConfig | null {
    const rows = ResMgr.getInstance().getTable(chargeFirstAccData)?.['2'] ?? {};
    return Object.values(rows).find(({ id }) => id === Number(rewardId)) ?? null;
  }

  getFirstChargeStatus(): boolean {
    return this.first_charge_status;
  }

  getFirstChargeRed(): boolean {
    return this.first_charge_red;
  }

  /**
   * Undefined until both the table and the first 12301 state are there.
   */
  getSeries(type: chargeType.type1 | chargeType.type2): ChargeSeries | undefined {
    const row = this.getRechargeConfigByType(type);
    const state = this.scmd12301Data;
    if (!row || !state) return undefined;
    // The table lists the ids as text, "1,2,3" giving [1, 2, 3]; String lets a lone number pass as
    // well.
    const ids = String(row.award_id).split(',').map(Number);
    // The history is shared by both series, so only the ids of this one are counted.
    const claimed = ids.filter((id) => state.reward_his.some(({ reward_id }) => reward_id === id));
    const first = dayOfMonth(type === chargeType.type1 ? state.six_time : state.hundred_time);
    const days = dayOfMonth(NetMgr.getInstance().getTime()) - first;
    // Without a role nothing counts as paid.
    const isReached = (RoleCtrl.getInstance().getRoleInfo()?.money ?? 0) >= row.charge;
    return { charge: row.charge, ids, claimed, day: days < 0 ? first : days, isReached };
  }

  scmd12301Handler(state: Received<12301>): void {
    // Stored before the check below, so that updateMoney can repeat the calculation if the role or
    // a table isn't there yet.
    this.scmd12301Data = state;
    const role = RoleCtrl.getInstance().getRoleInfo();
    const daily = this.getRechargeConfigByType(chargeType.type3);
    const six = this.getSeries(chargeType.type1);
    const hundred = this.getSeries(chargeType.type2);
    // The flags and icons stay as they were, and no event is sent.
    if (!role || !daily || !six || !hundred) return;
    const isOpen = ({ isReached, claimed, ids }: ChargeSeries) => isReached && claimed.length < ids.length;
    // One reward falls due each day, the first on day 0. With one claimed on day 0, 1 <= 0 fails
    // and nothing is due; on day 1 it holds and the second one waits.
    const isDue = (series: ChargeSeries) => isOpen(series) && series.claimed.length <= series.day;
    this.first_charge_status = state.is_reward_dfc === 0;
    this.first_charge_red = this.first_charge_status && role.every_day_charge >= daily.charge;
    // Stays on while the larger sum is still to be reached, and after that until both series are
    // fully claimed.
    this.super_charge_status = !hundred.isReached || isOpen(six) || isOpen(hundred);
    this.super_charge_red6 = isDue(six);
    this.super_charge_red100 = isDue(hundred);
    // A window with nothing left to claim is closed, also when the last claim was made in it.
    if (!this.first_charge_status) ViewMgr.getInstance().closeView(ViewConst.dailyRechargeUi);
    if (!this.super_charge_status) ViewMgr.getInstance().closeView(ViewConst.rechargeSuperUi);
    const { dailyRecharge, firstCharge } = EActivityId;
    MainCtrl.getInstance().setTownIcon(dailyRecharge, this.first_charge_red, this.first_charge_status);
    MainCtrl.getInstance().setTownIcon(firstCharge, this.super_charge_red6 || this.super_charge_red100, this.super_charge_status);
    this.sendEvent(RechargeConst.SCMD_12301);
  }

  /** Payments change the role. */
  updateMoney(field?: RoleField): void {
    // The server's state is unchanged by this, so the stored one is run through again with the
    // role's new sums. Other fields are ignored, and so is everything before the first 12301.
    if ((field === 'every_day_charge' || field === 'money') && this.scmd12301Data) this.scmd12301Handler(this.scmd12301Data);
  }

  /**
   * RechargeCtrl calls this while registering its listeners; without it a payment would show only
   * with the next 12301.
   */
  followRole(): void {
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.updateMoney, this);
  }

  clear(): void {
    this.first_charge_status = this.first_charge_red = this.super_charge_red6 = this.super_charge_red100 = false;
    // From here on updateMoney does nothing and getSeries gives undefined, until a new state
    // arrives.
    this.scmd12301Data = undefined;
  }
}
