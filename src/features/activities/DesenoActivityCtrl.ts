import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { SHARED_GROUND } from '../../core/kit/scenery';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { activityIds, CHARGE_DAYS, DesenoActivityConst, type tabType, type Ware } from './DesenoActivityConst';
import { DesenoActivityModel } from './DesenoActivityModel';
import { keeperOf } from './festivals/FestivalModel';
import { FESTIVAL_STATES } from './festivals/festivalStates';
import { BANNERS } from './stalls';

/** What asks for an activity's state, by its number. */
const STATES = {
  [activityIds.activity_id3]: NProtoNum.S19021,
  [activityIds.activity_id5]: NProtoNum.S19026,
  [activityIds.activity_id6]: NProtoNum.S19028,
  [activityIds.activity_id7]: NProtoNum.S19024,
  [activityIds.activity_id103]: NProtoNum.S19024,
  [activityIds.activity_id104]: NProtoNum.S19024,
  [activityIds.activity_id105]: NProtoNum.S19024,
  [activityIds.activity_id106]: NProtoNum.S19024,
  [activityIds.activity_id1301]: NProtoNum.S19043,
  [activityIds.activity_id1401]: NProtoNum.S19046,
  [activityIds.activity_id1501]: NProtoNum.S19049,
  [activityIds.activity_id2401]: NProtoNum.S19068,
} as const;

/** What claims a target of a race, by the race's number. */
const CLAIMS = {
  [activityIds.activity_id1301]: NProtoNum.S19045,
  [activityIds.activity_id1401]: NProtoNum.S19048,
  [activityIds.activity_id1501]: NProtoNum.S19051,
  [activityIds.activity_id2401]: NProtoNum.S19070,
} as const;

const idsOf = (activities: Received<19002>['activity_list']): number[] => activities.map(({ activity_id }) => activity_id);

/** Activities that run for a time: races, markets, and rewards for levels and payments. */
export class DesenoActivityCtrl extends CtrlBase<DesenoActivityModel> {
  protected override m_curModel = DesenoActivityModel.getInstance();
  /** What the windows show first: the first page there is, unless somebody is led to another one. */
  firstTab: tabType | undefined;
  firstMarket = activityIds.activity_id7;

  override registerNetListener(): void {
    const model = this.m_curModel;
    this.onMessage(19002, this.scmd19002Handler);
    this.onMessage(19003, this.scmd19003Handler);
    this.onMessage(19011, (data) => model.scmd19011Handler(data));
    this.onReply(19012, (data) => model.scmd19012Handler(data));
    this.onMessage(19021, (data) => model.scmd19021Handler(data));
    this.onMessage(19022, (data) => model.scmd19022Handler(data));
    this.onReply(19023, (data) => model.scmd19023Handler(data));
    this.onMessage(19024, (data) => model.scmd19024Handler(data));
    this.onReply(19025, (data) => model.scmd19025Handler(data));
    this.onMessage(19026, (data) => model.scmd19026Handler(data));
    this.onMessage(19027, (data) => model.scmd19027Handler(data));
    this.onMessage(19028, (data) => model.scmd19028Handler(data));
    this.onMessage(19029, (data) => model.scmd19029Handler(data));
    this.onReply(19030, (data) => model.scmd19030Handler(data));
    this.onMessage(19101, (data) => model.scmd19101Handler(data));
    this.onMessage(19102, (data) => model.scmd19102Handler(data));
    this.onReply(19103, (data) => model.scmd19103Handler(data));
    this.onMessage(19071, (state) => model.scmd19071Handler(state));
    this.onReply(19072, this.artifactDrawn);
    this.onReply(19073, ({ cur_stage, stage_list }) => void model.changeArtifacts({ cur_stage, stage_list }));
    for (const id of [19043, 19046, 19049, 19068] as const) this.onMessage(id, (data) => model.raceCame(data));
    for (const id of [19044, 19047, 19050, 19069] as const) this.onMessage(id, (data) => model.raceMoved(data));
    for (const id of [19045, 19048, 19051, 19070] as const) this.onReply(id, (data) => model.targetClaimed(data));
  }

  override reqDataBeforeEnter(): void {
    this.askFor(activityIds.activity_id2);
    this.send19002();
    this.askFor(CHARGE_DAYS);
  }

  override finishAutoConnect(): void {
    this.send19002();
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
  }

  // ---- Which activities there are

  private send19002(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19002, {});
  }

  private scmd19002Handler(answer: Received<19002>): void {
    const before = idsOf(this.m_curModel.activities);
    this.m_curModel.scmd19002Handler(answer);
    const there = idsOf(answer.activity_list);
    // Those have ended while the line was broken. A state that activities share tells only of the one that runs.
    const gone = before.filter((activity) => !there.includes(activity));
    for (const activity of gone) keeperOf(activity)?.markAloud(activity, false, false);
    for (const activity of [...gone, ...there]) this.updateSingleActivity(activity);
  }

  private scmd19003Handler({ activity_list }: Received<19003>): void {
    for (const activity of activity_list) {
      if (this.m_curModel.changeActivity(activity)) this.updateSingleActivity(activity.activity_id);
    }
  }

  /** Asks how far the player is with a new activity; those of festivals have controllers of their own. */
  private updateSingleActivity(activity: number): void {
    if (activity in STATES) this.askFor(activity);
    else FESTIVAL_STATES[activity]?.(activity);
  }

  /** Asks how far the player is. */
  askFor(activity: number): void {
    const net = NetMgr.getInstance();
    if (activity === activityIds.activity_id2) net.sendMsg(NProtoNum.S19011, {});
    else if (activity === CHARGE_DAYS) net.sendMsg(NProtoNum.S19101, {});
    else net.sendMsg(STATES[activity as keyof typeof STATES], { activity_id: activity });
  }

  // ---- What the player takes

  claimLevelGift(lev: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19012, { lev });
  }

  /** Claims what a target gives, by its id. */
  claim(activity: number, target: number): void {
    const net = NetMgr.getInstance();
    if (activity === CHARGE_DAYS) net.sendOnce(NProtoNum.S19103, { id: target });
    else if (activity === activityIds.activity_id3) net.sendOnce(NProtoNum.S19023, { activity_id: activity, task_id: target });
    else if (activity === activityIds.activity_id6) net.sendOnce(NProtoNum.S19030, { activity_id: activity, task_id: target });
    else net.sendOnce(CLAIMS[activity as keyof typeof CLAIMS], { activity_id: activity, times: target });
  }

  /** Returns whether the request went out. */
  send19025({ activity_id, shop_id }: Ware, num: number): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S19025, { activity_id, shop_id, num }, shop_id);
  }

  // ---- Draws for an artifact

  /** Nobody waits for the light any more where no page is open. */
  private artifactDrawn(draw: Received<19072>): void {
    if (!this.m_curModel.changeArtifacts(draw)) return;
    if (this.m_curModel.hasEventListener(DesenoActivityConst.SCMD_19072)) this.sendEvent(DesenoActivityConst.SCMD_19072, draw);
    else BackpackCtrl.getInstance().showMidAutumnEndReward();
  }

  send19071(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19071, {});
  }

  send19072(times: number): void {
    if (!NetMgr.getInstance().sendOnce(NProtoNum.S19072, { times })) GlobalCtrl.getInstance().showErrorMsg('抽奖正在进行中');
  }

  send19073(stage: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19073, { stage });
  }

  showHeroRecruitAwardInfoUi(): void {
    ViewMgr.getInstance().showView(ViewConst.godAnimalLottoShootUpAwardInfoUi);
  }

  showHeroProbabilityUi(): void {
    ViewMgr.getInstance().showView(ViewConst.godAnimalLottoShootUpProbabilityUi);
  }

  // ---- Windows

  openDesenoActivityUi(tab?: tabType): void {
    this.firstTab = tab;
    const pictures = ['desenoActivity.json', 'desenoActivity2.json', 'welfare3.json', SHARED_GROUND, ...BANNERS];
    ViewMgr.getInstance().showView(ViewConst.desenoActivityUi, pictures, () =>
      this.sendEvent(DesenoActivityConst.SELECT_TAB, tab),
    );
  }

  /** The market of an activity; any other number leads to the one that was open last. */
  openCycleExchangeShopMainUi(activity: number = activityIds.activity_id7): void {
    if (this.m_curModel.getActivityExchangeConfig(activity)) this.firstMarket = activity;
    ViewMgr.getInstance().showView(ViewConst.cycleExchangeShopUi, ['shop.json', SHARED_GROUND], () =>
      this.sendEvent(DesenoActivityConst.SELECT_MARKET, this.firstMarket),
    );
  }

  openShopBatchBuyView(goods: Ware): void {
    this.openWith(ViewConst.cycleExchangeShopBatchBuyUi, DesenoActivityConst.CYCLE_EXCHANGE_SHOP_BATCH_BUY_EVT, goods);
  }
}
