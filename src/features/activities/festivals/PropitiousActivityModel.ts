import { MainCtrl } from '../../../player/main/MainCtrl';
import { EActivityId } from '../../../player/main/NCityConst';
import { ResMgr } from '../../../core/resources/ResMgr';
import type { Received } from '../../../net/received';
import { ETaskState } from '../../../player/goals/Goal';
import { activityIds, activityStatus } from '../DesenoActivityConst';
import { type BeastLevelRow, type BeastPlaceRow, type BeastRow, type BeastWareRow, luckBeastData } from './draws/drawTables';
import { FestivalModel } from './FestivalModel';
import { PropitiousActivityConst } from './PropitiousActivityConst';

/** How a lucky bag stands. */
export enum EBag {
  open = 1,
  taken = 2,
}

const BEAST = activityIds.activity_id2201;

/** The beast and its bag, and what is open in the third festival. */
export class PropitiousActivityModel extends FestivalModel {
  beast: Received<19060> | undefined;
  bag: Received<19063> | undefined;
  shop: Received<19066> | undefined;

  constructor() {
    super(EActivityId.propitiousActivity, PropitiousActivityConst.UPDATE_PROPITIOUS_ACTIVITY_RED, [1602, 2201]);
  }

  override clear(): void {
    super.clear();
    this.beast = this.bag = this.shop = undefined;
  }

  // ---- The beast

  scmd19060Handler(beast: Received<19060>): void {
    this.beast = beast;
    const isThere = beast.activity_status === activityStatus.open || beast.activity_status === activityStatus.end;
    this.mark(beast.activity_id, isThere, isThere && this.isAwardDue);
    if (isThere) this.sendEvent(PropitiousActivityConst.SCMD_19060);
    this.sendEvent(PropitiousActivityConst.UPDATE_PROPITIOUS_ACTIVITY_RED);
  }

  /** The town's button hears of it with the next answer. */
  scmd19061Handler(change: Received<19061>): void {
    if (!this.beast) return;
    Object.assign(this.beast, change);
    if (this.isAwardDue) this.red_dic[BEAST] = true;
    this.sendEvent(PropitiousActivityConst.UPDATE_PROPITIOUS_ACTIVITY_RED);
    this.sendEvent(PropitiousActivityConst.SCMD_19060);
  }

  scmd19062Handler(answer: Received<19062>): void {
    const { devote_silver_num, devote_copper_num } = answer;
    if (this.beast) Object.assign(this.beast, { devote_silver_num, devote_copper_num });
    this.sendEvent(PropitiousActivityConst.SCMD_19062, answer);
  }

  scmd19065Handler({ lev }: Received<19065>): void {
    if (!this.beast) return;
    if (this.beast.join_flag) {
      for (const award of this.beast.buy_list) if (award.lev === lev) award.treasure_status = ETaskState.gain;
    }
    this.red_dic[BEAST] = this.isBagOpen || this.isAwardDue;
    this.updateIcon();
    this.sendEvent(PropitiousActivityConst.UPDATE_PROPITIOUS_ACTIVITY_RED);
    this.sendEvent(PropitiousActivityConst.SCMD_19060);
  }

  get isAwardDue(): boolean {
    const { join_flag = 0, buy_list = [] } = this.beast ?? {};
    return join_flag === 1 && buy_list.some(({ treasure_status }) => treasure_status === ETaskState.finish);
  }

  private get table() {
    return ResMgr.getInstance().getTable(luckBeastData);
  }

  getActivityConfigById(event = this.beast?.unique_id): BeastRow | undefined {
    return Object.values(this.table?.['1'] ?? {}).find(({ unique_id }) => unique_id === event);
  }

  getlevConfigByLev(level: number): BeastLevelRow | undefined {
    const event = this.beast?.unique_id;
    return Object.values(this.table?.['2'] ?? {}).find(({ unique_id, lev }) => unique_id === event && lev === level);
  }

  getRankConfigList(): BeastPlaceRow[] {
    return Object.values(this.table?.['5'] ?? {}).filter(({ unique_id }) => unique_id === this.beast?.unique_id);
  }

  // ---- Its lucky bag

  private get isBagOpen(): boolean {
    return this.bag?.gift_status === EBag.open;
  }

  scmd19063Handler(bag: Received<19063>): void {
    this.bag = bag;
    const isThere = bag.gift_end_time > 0 && bag.gift_status !== EBag.taken;
    MainCtrl.getInstance().setTownIcon(EActivityId.propitiousMoney, this.isBagOpen, isThere, bag.gift_end_time);
    this.red_dic[BEAST] = this.isBagOpen || this.isAwardDue;
    this.sendEvent(PropitiousActivityConst.UPDATE_PROPITIOUS_ACTIVITY_RED);
    this.sendEvent(PropitiousActivityConst.SCMD_19063);
  }

  scmd19064Handler({ gift_next_time, gift_end_time }: Received<19064>): void {
    if (this.bag) this.scmd19063Handler({ gift_status: EBag.taken, gift_next_time, gift_end_time });
  }

  // ---- Its shop

  getPropitiousShopList(): BeastWareRow[] {
    const rows = Object.values(this.table?.['6'] ?? {});
    return rows.filter(({ unique_id }) => unique_id === this.shop?.id).sort((a, b) => a.shop_id - b.shop_id);
  }

  /** Nothing while the player has none. */
  getScmdShopInfo(id: number): Received<19066>['shop_list'][number] | undefined {
    return this.shop?.shop_list.find(({ shop_id }) => shop_id === id);
  }

  scmd19066Handler(shop: Received<19066>): void {
    this.shop = shop;
    this.sendEvent(PropitiousActivityConst.SCMD_19066);
  }

  scmd19067Handler({ shop_id, num }: Received<19067>): void {
    if (!this.shop) return;
    const others = this.shop.shop_list.filter((one) => one.shop_id !== shop_id);
    this.scmd19066Handler({ ...this.shop, shop_list: [...others, { shop_id, buy_num: num }] });
  }
}
