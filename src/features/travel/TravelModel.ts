import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { Schedule } from '../../core/Schedule';
import { NetMgr } from '../../net/NetMgr';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { TravelConst } from './TravelConst';
import type { Dispatch, TravelEvent, TravelState } from './travelRecords';
import { speedUpPrice } from './travelRules';
import { type TravelConditionRow, type TravelEventRow, type TravelRareRow, type TravelTable, travelData } from './travelTables';

/** From this rarity on an event is too good to be thrown away unasked. */
const PRECIOUS = 4;

/** The events on the table, and who is away. */
export class TravelModel extends ModelBase {
  /** Somebody is back, or no more travel can be held. */
  travepl_red_flag = false;
  scmd30201Data: TravelState | undefined;
  /** The timer until the next one is back. */
  private nextReturn = 0;

  private get table(): TravelTable | undefined {
    return ResMgr.getInstance().getTable(travelData);
  }

  getEventConfigByBaseId(baseId: number): TravelEventRow | undefined {
    return this.table?.['2'][baseId];
  }

  getRareConfigById(rareId: number): TravelRareRow | undefined {
    return this.table?.['1'][rareId];
  }

  /** How rare an event is, and what that means. */
  rarityOf({ base_id }: Pick<TravelEvent, 'base_id'>): TravelRareRow | undefined {
    return this.getRareConfigById(this.getEventConfigByBaseId(base_id)?.rare_id ?? 0);
  }

  conditionsOf({ cond_list }: Pick<TravelEvent, 'cond_list'>): TravelConditionRow[] {
    return cond_list.flatMap(({ id }) => this.table?.['4'][id] ?? []);
  }

  /** Until the heroes are back. Never more than the whole trip: the client's clock may be a second behind the server's. */
  secondsLeft(event: TravelEvent): number {
    const left = event.finish_time - NetMgr.getInstance().getTime();
    return Math.min(left, 60 * (this.rarityOf(event)?.time ?? Infinity));
  }

  getCostByTime(seconds: number): number {
    return speedUpPrice(Object.values(this.table?.['3'] ?? {}), seconds);
  }

  isAway(heroId: number): boolean {
    return this.scmd30201Data?.exe_id_list.some(({ id }) => id === heroId) ?? false;
  }

  /** A precious event lies there, and nobody has left for it. */
  isShiShiUp(): boolean {
    const events = this.scmd30201Data?.event_list ?? [];
    return events.some((event) => !event.finish_time && (this.rarityOf(event)?.rare_id ?? 0) >= PRECIOUS);
  }

  scmd30201Handler(state = this.scmd30201Data): void {
    if (!state) return;
    this.scmd30201Data = state;
    this.updateTravelRed();
    this.sendEvent(TravelConst.SCMD_30201);
  }

  scmd30202Handler(dispatch: Dispatch): void {
    const state = this.scmd30201Data;
    if (!state) return;
    for (const event of state.event_list) if (event.id === dispatch.id) event.finish_time = dispatch.finish_time;
    state.exe_id_list.push(...dispatch.hero_id_list);
    this.updateTravelRed();
    this.sendEvent(TravelConst.SCMD_30202, dispatch);
  }

  private updateTravelRed(): void {
    const now = NetMgr.getInstance().getTime();
    const next = Math.min(...this.scmd30201Data!.event_list.map(({ finish_time }) => finish_time || Infinity));
    const isBack = next <= now;
    const schedule = Schedule.getInstance();
    schedule.removeTimesCall(this.nextReturn);
    // The server tells it by its own clock, which may be a second ahead.
    if (!isBack && next < Infinity) this.nextReturn = schedule.onceCall(1000 * (next - now), this.updateTravelRed, this);
    const travel = RoleCtrl.getInstance().getRoleInfo()?.travel ?? 0;
    this.travepl_red_flag = isBack || travel >= TravelConst.MAX_TRAVEL_VALUE;
    this.sendEvent(TravelConst.UPDATE_TRAVEL_VIEW_RED);
  }

  clear(): void {
    this.travepl_red_flag = false;
    this.scmd30201Data = undefined;
    Schedule.getInstance().removeTimesCall(this.nextReturn);
  }
}
