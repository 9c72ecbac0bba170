import { ResMgr } from '../../../core/resources/ResMgr';
import type { Received } from '../../../net/received';
import { EActivityId } from '../../../player/main/NCityConst';
import { activityIds } from '../DesenoActivityConst';
import { KitRecord } from './draws/DrawRecord';
import { eastHanData, type KitWareRow } from './draws/drawTables';
import { claimed, FestivalModel, isDue, keeperOf, markDraw } from './FestivalModel';
import { type ActiveTaskConfig, activeTaskData } from './festivalTables';
import { MidAutumnActivityConst } from './MidAutumnActivityConst';

const OPEN = 1;

/** What one does in festivals, and what days of payments bring; and what is open in the second one. */
export class MidAutumnActivityModel extends FestivalModel {
  tasks: Received<19155> | undefined;
  stars: Received<19140> | undefined;
  calendar: Received<19145> | undefined;
  paymentDays: Received<19150> | undefined;
  readonly kits = new KitRecord(eastHanData);
  private kitPurchases: Received<19058> | undefined;

  constructor() {
    super(
      EActivityId.zhongqiuActivity,
      MidAutumnActivityConst.UPDATE_MID_AUTUMN_ACTIVITY_RED,
      [801, 1001, 1003, 1102, 1603, 1701, 1902, 2002, 2501, 2601],
    );
  }

  override clear(): void {
    super.clear();
    this.tasks = this.stars = this.calendar = this.paymentDays = this.kitPurchases = undefined;
    this.kits.state = undefined;
  }

  getActivityAchieveTaskConfig(id: number): ActiveTaskConfig | undefined {
    return ResMgr.getInstance().getTable(activeTaskData)?.['1'][id];
  }

  getSignInDataByDay(day: number): Received<19145>['list'][number] | undefined {
    return this.calendar?.list.find((one) => one.day === day);
  }

  // ---- Tasks

  scmd19155Handler(tasks: Received<19155>): void {
    this.tasks = tasks;
    this.came(tasks.activity_id, tasks.status > 0, tasks.status > 0 && tasks.list.some(isDue));
  }

  scmd19156Handler({ id }: Received<19156>): void {
    if (!this.tasks) return;
    claimed(this.tasks.list, (task) => task.id === id);
    this.scmd19155Handler(this.tasks);
  }

  scmd19157Handler({ list }: Received<19157>): void {
    // Those of a festival that has ended meanwhile stay closed.
    if (!this.tasks || !keeperOf(this.tasks.activity_id)?.getStatusById(this.tasks.activity_id)) return;
    for (const task of this.tasks.list)
      Object.assign(
        task,
        list.find(({ id }) => id === task.id),
      );
    this.scmd19155Handler(this.tasks);
  }

  // ---- Stars and days

  scmd19140Handler(stars: Received<19140>): void {
    this.stars = stars;
    if (stars.activity_id !== activityIds.activity_id1701) return;
    this.came(stars.activity_id, stars.status === OPEN, stars.status === OPEN && stars.list.some(isDue));
  }

  scmd19141Handler({ id }: Received<19141>): void {
    if (!this.stars) return;
    claimed(this.stars.list, (target) => target.id === id);
    this.scmd19140Handler(this.stars);
  }

  scmd19145Handler(calendar: Received<19145>): void {
    this.calendar = calendar;
    if (calendar.activity_id !== activityIds.activity_id1801) return;
    this.came(calendar.activity_id, calendar.status === OPEN, calendar.status === OPEN && calendar.list.some(isDue));
  }

  scmd19146Handler({ day }: Received<19146>): void {
    if (!this.calendar) return;
    claimed(this.calendar.list, (one) => one.day === day);
    this.scmd19145Handler(this.calendar);
  }

  // ---- Payments

  scmd19150Handler(days: Received<19150>): void {
    this.paymentDays = days;
    // One that no window shows is only kept.
    if (days.activity_id === activityIds.activity_id1601) return;
    this.came(days.activity_id, days.status > 0, days.status > 0 && [...days.list, ...days.tar_list].some(isDue));
  }

  scmd19151Handler({ day }: Received<19151>): void {
    if (!this.paymentDays) return;
    claimed(this.paymentDays.list, (one) => one.day === day);
    this.scmd19150Handler(this.paymentDays);
  }

  scmd19152Handler({ day }: Received<19152>): void {
    if (!this.paymentDays) return;
    claimed(this.paymentDays.tar_list, (one) => one.day === day);
    this.scmd19150Handler(this.paymentDays);
  }

  // ---- Silk bags

  scmd19055Handler(state: Received<19055>): void {
    this.kits.state = state;
    this.kitsChanged();
  }

  /** False while nothing is known of the bags. */
  scmd19056Handler(draw: Received<19056>): boolean {
    const isKnown = this.kits.change(draw);
    if (isKnown) this.kitsChanged();
    return isKnown;
  }

  /** Only here the third festival learns of a dot. */
  scmd19057Handler({ cur_stage, stage_list }: Received<19057>): void {
    const { kits } = this;
    if (!kits.change({ cur_stage, stage_list })) return;
    if (kits.state?.activity_id === activityIds.activity_id2002) {
      const third = keeperOf(activityIds.activity_id2201);
      if (third) third.red_dic[activityIds.activity_id2002] = kits.isRed;
      third?.updateIcon();
    }
    this.kitsChanged();
  }

  private kitsChanged(): void {
    markDraw(this.kits);
    if (this.kits.isOpen) this.sendEvent(MidAutumnActivityConst.SCMD_19055);
  }

  // ---- The shop for their points

  /** What this edition sells. */
  getKitRecruitShopList(): KitWareRow[] {
    const rows = Object.values(ResMgr.getInstance().getTable(eastHanData)?.['6'] ?? {});
    return rows.filter(({ unique_id }) => unique_id === this.kits.state?.unique_id).sort((a, b) => a.id - b.id);
  }

  /** Nothing while the player has none. */
  getScmdShopInfo(id: number): Received<19058>['buy_list'][number] | undefined {
    return this.kitPurchases?.buy_list.find(({ shop_id }) => shop_id === id);
  }

  scmd19058Handler(purchases: Received<19058>): void {
    this.kitPurchases = purchases;
    this.sendEvent(MidAutumnActivityConst.SCMD_19058);
  }

  scmd19059Handler({ shop_id, num }: Received<19059>): void {
    if (!this.kitPurchases) return;
    const others = this.kitPurchases.buy_list.filter((one) => one.shop_id !== shop_id);
    this.scmd19058Handler({ buy_list: [...others, { shop_id, num }] });
  }
}
