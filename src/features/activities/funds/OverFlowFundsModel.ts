import { ModelBase } from '../../../core/ModelBase';
import { RedCtrl } from '../../../core/RedCtrl';
import { ResMgr } from '../../../core/resources/ResMgr';
import { NetMgr } from '../../../net/NetMgr';
import type { Received } from '../../../net/received';
import { EActivityId, NCityConst } from '../../../player/main/NCityConst';
import { chargeFundData, type FundConfig, type FundDayConfig, OverFlowFundsConst } from './OverFlowFundsConst';

type Fund = Received<12303>['fund_list'][number];

/** The player's funds, and what each of their days brings. */
export class OverFlowFundsModel extends ModelBase {
  state: Received<12303> | undefined;

  getBaseConfig(fundId: number): FundConfig | undefined {
    return ResMgr.getInstance().getTable(chargeFundData)?.['1'][fundId];
  }

  getAwardListById(fundId: number): FundDayConfig[] {
    const rows = Object.values(ResMgr.getInstance().getTable(chargeFundData)?.['2'] ?? {});
    return rows.filter(({ fund_id }) => fund_id === fundId).sort((a, b) => a.id - b.id);
  }

  getScmdData(fundId: number): Fund | undefined {
    return this.state?.fund_list.find(({ id }) => id === fundId);
  }

  getCardStatus(card: number): boolean {
    return this.state?.card_list.some(({ id }) => id === card) ?? false;
  }

  /** Whoever has one fund sees the other one still. Without an end the server hasn't said until when they are sold. */
  get isSaleOver(): boolean {
    const end = this.state?.buy_end_time ?? 0;
    return end > 0 && end <= NetMgr.getInstance().getTime();
  }

  isTaken(fundId: number, dayId: number): boolean {
    return this.getScmdData(fundId)?.reward_his.some(({ reward_id }) => reward_id === dayId) ?? false;
  }

  /** The day whose reward is to be claimed next: today's, then the earliest that was missed; without any, today. */
  getCurrentDay(fundId: number): { row: FundDayConfig; isDue: boolean } | undefined {
    const fund = this.getScmdData(fundId);
    const counted = this.getAwardListById(fundId).filter(({ day }) => fund && day <= fund.day);
    const today = counted.at(-1);
    if (!today) return undefined;
    const missed = counted.find(({ id }) => !this.isTaken(fundId, id));
    return { row: missed && this.isTaken(fundId, today.id) ? missed : today, isDue: missed !== undefined };
  }

  getFundRed(fundId: number): boolean {
    return this.getCurrentDay(fundId)?.isDue ?? false;
  }

  clear(): void {
    this.state = undefined;
  }

  scmd12303Handler(state: Received<12303>): void {
    this.state = state;
    const isRed = state.fund_list.some(({ id }) => this.getFundRed(id));
    RedCtrl.getInstance().setRed(NCityConst.CITY_SYSTEM_RED_ACTIVITY_BTN_ + EActivityId.premiumFund, isRed);
    this.sendEvent(OverFlowFundsConst.SCMD_12303);
  }

  scmd12304Handler({ reward_id }: Received<12304>): void {
    const fundId = ResMgr.getInstance().getTable(chargeFundData)?.['2'][reward_id]?.fund_id;
    if (!this.state || !fundId) return;
    this.getScmdData(fundId)?.reward_his.push({ reward_id });
    this.scmd12303Handler(this.state);
  }
}
