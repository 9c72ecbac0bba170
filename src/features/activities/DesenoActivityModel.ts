import { ModelBase } from '../../core/ModelBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ResMgr } from '../../core/resources/ResMgr';
import type { Received } from '../../net/received';
import { ETaskState } from '../../player/goals/Goal';
import { type RewardVo, rewardsIn } from '../../player/items/RewardVo';
import { EActivityId, NCityConst } from '../../player/main/NCityConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { idsIn, rowsOf, today } from './activityRows';
import {
  activityData,
  activityExchangeData,
  activityGiftSnapUpData,
  activityTaxData,
  type LevelGiftConfig,
  type MarketConfig,
  opLevAwardData,
  type PackConfig,
  type WareConfig,
} from './activityTables';
import { activityIds, activityStatus, CHARGE_DAYS, DesenoActivityConst } from './DesenoActivityConst';
import { DrawRecord } from './festivals/draws/DrawRecord';
import { artifactDrawData, type GoodsPrizeRow } from './festivals/draws/drawTables';
import { keeperOf, markDraw } from './festivals/FestivalModel';
import { dayTargets, levyTargets, paymentTargets, raceTargets, type Target } from './targets';

type Activity = Received<19002>['activity_list'][number];

/** What places in a race's ranking bring. */
export interface Bracket {
  from: number;
  to: number;
  rewards: readonly RewardVo[];
}

/** What can be asked about an activity; what it doesn't have it leaves out. */
interface Kind {
  endTime?: () => number | undefined;
  /** How often the player has done what it counts. */
  count?: () => number | undefined;
  targets?: () => Target[] | undefined;
  brackets?: () => Bracket[] | undefined;
  /** Where its status and its targets don't say it. */
  isRed?: () => boolean | undefined;
}

const ARTIFACT_LEVEL = 80;
const LEVEL_GIFT_DUE = 2;
const LEVEL_GIFT_TAKEN = 1;

const levyBrackets = (): Bracket[] =>
  rowsOf(activityTaxData, '3').map(({ lower, upper, award }) => ({ from: lower, to: upper, rewards: rewardsIn(award) }));

/** Which activities there are, and how far the player is with each. */
export class DesenoActivityModel extends ModelBase {
  private static gDesenoActivityModel: DesenoActivityModel | undefined;

  /** Festivals' controllers ask it directly: the controller here imports them. */
  static getInstance(): DesenoActivityModel {
    return (this.gDesenoActivityModel ??= new DesenoActivityModel());
  }

  activities: Activity[] = [];
  /** The server has told which there are. */
  private isKnown = false;
  levelGifts: Received<19011> | undefined;
  packs: Received<19026> | undefined;
  readonly artifacts = new DrawRecord<Received<19071>, GoodsPrizeRow>(artifactDrawData);
  private levies: Received<19021> | undefined;
  private payments: Received<19028> | undefined;
  private chargeDays: Received<19101> | undefined;
  private readonly races = new Map<number, Received<19043>>();
  private readonly markets = new Map<number, Received<19024>>();
  /** Whatever isn't here is a race or a market. */
  private readonly kinds: Partial<Record<number, Kind>> = {
    [activityIds.activity_id2]: {
      endTime: () => this.levelGifts?.end_time,
      isRed: () => this.levelGifts?.list.some(({ status }) => status === LEVEL_GIFT_DUE),
    },
    [activityIds.activity_id3]: {
      endTime: () => this.levies?.end_time,
      count: () => this.levies?.tax_times,
      targets: () => this.levies && levyTargets(this.levies),
      brackets: levyBrackets,
    },
    [activityIds.activity_id5]: { endTime: () => this.packs?.end_time },
    [activityIds.activity_id6]: {
      endTime: () => this.payments?.end_time,
      count: () => this.payments?.acc_charge,
      targets: () => this.payments && paymentTargets(this.payments),
    },
    [CHARGE_DAYS]: {
      count: () => this.chargeDays?.days,
      targets: () => this.chargeDays && dayTargets(this.chargeDays),
      isRed: () => this.isReached(CHARGE_DAYS),
    },
  };

  clear(): void {
    this.activities = [];
    this.isKnown = false;
    this.levelGifts = this.packs = this.levies = this.payments = this.chargeDays = undefined;
    this.artifacts.state = undefined;
    this.races.clear();
    this.markets.clear();
  }

  // ---- Which there are

  /** What isn't listed is closed for good. */
  getActivityStatus(activity: number): activityStatus {
    return this.activities.find(({ activity_id }) => activity_id === activity)?.status ?? activityStatus.close2;
  }

  scmd19002Handler({ activity_list }: Received<19002>): void {
    const isFirst = !this.isKnown;
    this.isKnown = true;
    this.activities = [...activity_list];
    this.sendEvent(DesenoActivityConst.SCMD_19002, isFirst);
  }

  /** Returns whether the activity is new, and the player knows nothing of it yet. */
  changeActivity(change: Activity): boolean {
    const isOver = change.status === activityStatus.close || change.status === activityStatus.close2;
    const at = this.activities.findIndex(({ activity_id }) => activity_id === change.activity_id);
    if (at < 0) {
      if (!isOver) this.activities.push(change);
      return !isOver;
    }
    this.activities.splice(at, 1, ...(isOver ? [] : [change]));
    this.sendEvent(DesenoActivityConst.UPDATE_ACTIVITY_SINGLE_EVT, change.activity_id);
    return false;
  }

  // ---- What the tables say

  getUpLevelGiftList(): LevelGiftConfig[] {
    return rowsOf(opLevAwardData, '1').sort((a, b) => a.lev - b.lev);
  }

  /** What the player may buy on this day of the server. */
  getGiftSnapUpConfigList(): PackConfig[] {
    const ids = idsIn(today(rowsOf(activityGiftSnapUpData, '1'))?.gift_id_list);
    const lev = RoleCtrl.getInstance().level;
    return rowsOf(activityGiftSnapUpData, '2')
      .filter((pack) => ids.includes(pack.id) && pack.lev <= lev)
      .sort((a, b) => a.id - b.id);
  }

  getActivityExchangeConfig(activity: number): MarketConfig | undefined {
    return ResMgr.getInstance().getTable(activityExchangeData)?.['1'][activity];
  }

  getActivityShopConfig(shopId: number): WareConfig | undefined {
    return ResMgr.getInstance().getTable(activityExchangeData)?.['2'][shopId];
  }

  // ---- What there is to reach

  private kindOf(activity: number): Kind {
    return this.kinds[activity] ?? this.raceOrMarket(activity);
  }

  private raceOrMarket(activity: number): Kind {
    const race = this.races.get(activity);
    return {
      endTime: () => (race ?? this.markets.get(activity))?.end_time,
      count: () => race?.times,
      targets: () => race && raceTargets(race),
      brackets: () => this.getRankRewardData(race?.unique_id ?? 0),
    };
  }

  /** In the order of the targets; nothing before the server has told how far the player is. */
  getTargets(activity: number): Target[] {
    return this.kindOf(activity).targets?.() ?? [];
  }

  /** How often the player has done what the activity counts. */
  getCount(activity: number): number {
    return this.kindOf(activity).count?.() ?? 0;
  }

  /** When it ends, as its own state says; nothing while that isn't known. */
  getEndTime(activity: number): number | undefined {
    return this.kindOf(activity).endTime?.();
  }

  /** What the places of a race bring in the round that the player is in. */
  getBrackets(activity: number): Bracket[] {
    return this.kindOf(activity).brackets?.() ?? [];
  }

  getRankRewardData(round: number | string): Bracket[] | undefined {
    const table = ResMgr.getInstance().getTable(activityData);
    const rules = table?.['2'][round]?.rules2;
    if (rules === undefined) return undefined;
    return [...rules.matchAll(/{(\d+),(\d+),(\d+)}/g)].map(([, from, to, key]) => ({
      from: Number(from),
      to: Number(to),
      rewards: rewardsIn(table!['3'][key]?.award),
    }));
  }

  // ---- Markets

  /** Tokens that the player has found. */
  getTokens(activity: number): number {
    return this.markets.get(activity)?.item_num ?? 0;
  }

  getBought({ activity_id, shop_id }: { activity_id: number; shop_id: number }): number {
    return this.markets.get(activity_id)?.buy_list.find((one) => one.shop_id === shop_id)?.num ?? 0;
  }

  /** This week, of the pack that is paid for as this product. */
  getPacksBought(product: number): number {
    return this.packs?.buy_list.find(({ shop_id }) => shop_id === product)?.num ?? 0;
  }

  // ---- Red dots

  /** Something can be claimed. */
  isRed(activity: number): boolean {
    const isClosed = this.getActivityStatus(activity) === activityStatus.close2;
    return this.kindOf(activity).isRed?.() ?? (!isClosed && this.isReached(activity));
  }

  private isReached(activity: number): boolean {
    return this.getTargets(activity).some(({ status }) => status === ETaskState.finish);
  }

  private setRed(): void {
    const all = [...Object.keys(this.kinds).map(Number), ...this.races.keys()];
    RedCtrl.getInstance().setRed(
      NCityConst.CITY_SYSTEM_RED_ACTIVITY_BTN_ + EActivityId.LimitedTimeActivities,
      all.some((activity) => this.isRed(activity)),
    );
    this.sendEvent(DesenoActivityConst.UPDATE_DESENO_ACTIVITY_RED);
  }

  private changed(activity: number): void {
    this.sendEvent(DesenoActivityConst.UPDATE_ACTIVITY_SINGLE_EVT, activity);
    this.setRed();
  }

  // ---- What the server says

  scmd19011Handler(state: Received<19011>): void {
    this.levelGifts = state;
    this.changed(activityIds.activity_id2);
  }

  scmd19012Handler({ lev }: Received<19012>): void {
    if (!this.levelGifts) return;
    for (const gift of this.levelGifts.list) {
      if (gift.lev === lev) Object.assign(gift, { status: LEVEL_GIFT_TAKEN, left: gift.left - 1 });
    }
    this.changed(activityIds.activity_id2);
  }

  scmd19021Handler(state: Received<19021>): void {
    this.levies = state;
    this.changed(state.activity_id);
  }

  scmd19022Handler({ activity_id, tax_times }: Received<19022>): void {
    if (!this.levies) return;
    this.levies.tax_times = tax_times;
    this.changed(activity_id);
  }

  scmd19023Handler({ activity_id, task_id }: Received<19023>): void {
    if (!this.levies) return;
    this.levies.task_list.push({ task_id });
    this.changed(activity_id);
  }

  scmd19024Handler(state: Received<19024>): void {
    this.markets.set(state.activity_id, state);
    // The first festival's button leads to those that festivals bring.
    keeperOf(state.activity_id)?.mark(
      state.activity_id,
      state.status === activityStatus.open || state.status === activityStatus.end,
    );
    this.sendEvent(DesenoActivityConst.UPDATE_ACTIVITY_SINGLE_EVT, state.activity_id);
  }

  scmd19025Handler({ activity_id, item_num, ...goods }: Received<19025>): void {
    const market = this.markets.get(activity_id);
    if (!market) return;
    market.item_num = item_num;
    countPurchase(market.buy_list, goods);
    this.sendEvent(DesenoActivityConst.UPDATE_ACTIVITY_SINGLE_EVT, activity_id);
  }

  scmd19026Handler(state: Received<19026>): void {
    this.packs = state;
    this.sendEvent(DesenoActivityConst.UPDATE_ACTIVITY_SINGLE_EVT, state.activity_id);
  }

  scmd19027Handler({ activity_id, ...goods }: Received<19027>): void {
    if (!this.packs) return;
    countPurchase(this.packs.buy_list, goods);
    this.sendEvent(DesenoActivityConst.UPDATE_ACTIVITY_SINGLE_EVT, activity_id);
  }

  scmd19028Handler(state: Received<19028>): void {
    this.payments = state;
    this.changed(state.activity_id);
  }

  /** The dots wait for the next answer: whoever has just paid looks at what that has brought. */
  scmd19029Handler({ activity_id, acc_charge }: Received<19029>): void {
    if (!this.payments) return;
    this.payments.acc_charge = acc_charge;
    this.sendEvent(DesenoActivityConst.UPDATE_ACTIVITY_SINGLE_EVT, activity_id);
  }

  scmd19030Handler({ activity_id, task_id }: Received<19030>): void {
    if (!this.payments) return;
    this.payments.task_list.push({ task_id });
    this.changed(activity_id);
  }

  scmd19101Handler(state: Received<19101>): void {
    this.chargeDays = state;
    this.changed(CHARGE_DAYS);
  }

  scmd19102Handler({ days }: Received<19102>): void {
    if (!this.chargeDays) return;
    this.chargeDays.days = days;
    this.changed(CHARGE_DAYS);
  }

  scmd19103Handler({ id }: Received<19103>): void {
    if (!this.chargeDays) return;
    this.chargeDays.reward_his.push({ id });
    this.changed(CHARGE_DAYS);
  }

  /** A race's whole state. */
  raceCame(state: Received<19043>): void {
    this.races.set(state.activity_id, state);
    this.changed(state.activity_id);
  }

  raceMoved({ activity_id, times, list }: Received<19044>): void {
    const race = this.races.get(activity_id);
    if (!race) return;
    Object.assign(race, { times, ...(list.length && { list }) });
    this.changed(activity_id);
  }

  targetClaimed({ activity_id, times }: Received<19045>): void {
    const target = this.races.get(activity_id)?.list.find((one) => one.times === times);
    if (target) target.status = ETaskState.gain;
    this.changed(activity_id);
  }

  // ---- Draws for an artifact

  /** Nobody below this level can place it well: he hears nothing of it. */
  scmd19071Handler(state: Received<19071>): void {
    if (RoleCtrl.getInstance().level < ARTIFACT_LEVEL) return;
    this.artifacts.state = state;
    this.artifactsChanged();
  }

  /** A draw or a claim; false while nothing is known of these draws. */
  changeArtifacts(change: Partial<Received<19071>>): boolean {
    const isKnown = this.artifacts.change(change);
    if (isKnown) this.artifactsChanged();
    return isKnown;
  }

  private artifactsChanged(): void {
    markDraw(this.artifacts);
    if (this.artifacts.isOpen) this.sendEvent(DesenoActivityConst.SCMD_19071);
  }
}

type Purchase = Received<19026>['buy_list'][number];

function countPurchase(list: Purchase[], { shop_id, num }: Purchase): void {
  const known = list.find((one) => one.shop_id === shop_id);
  if (known) known.num = num;
  else list.push({ shop_id, num });
}
