/*
 * Holds what the server tells about the arena and passes it to the arena's windows as events.
 * Message 14201 brings nearly the whole state at once: rivals, standing, season's end, chests,
 * records and free challenges. It is kept in fields, from which `exeAfterArenaUi` can fill the
 * window before a newer answer comes. Clicks go the other way, from a window's method call to a
 * request, and most views change only when the answer arrives. Records and fight results are left
 * to ArenaRecords and ArenaResults, while the red mark in town is worked out here from all of
 * them.
 */
import { FightCtrl } from '../../battle/FightCtrl';
import { embattleType } from '../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../battle/formation/EmbattleCtrl';
import { EFunOpenLevel, GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { RoleField } from '../../common/global/RoleInfo';
import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { Schedule } from '../../core/Schedule';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { BackpackConst } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { EFuncType, NCityConst } from '../../player/main/NCityConst';
import { boxGoods } from '../../player/rewards/boxGoods';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { RankType } from '../rank/RankConst';
import { RankCtrl } from '../rank/RankCtrl';
import { tabType } from '../shops/ShopConst';
import { ShopCtrl } from '../shops/ShopCtrl';
import { ArenaConst, type ArenaSelfInfo, EAwardStatus, ERecordStatus, TICKET } from './ArenaConst';
import type { ArenaEnemyEntry, ArenaTargetAward } from './arenaMessages';
import { ArenaModel } from './ArenaModel';
import { ArenaRecords } from './ArenaRecords';
import { ArenaResults } from './ArenaResults';
import { awardBand, levelText, rewardText, rivalFigure, rivalTile } from './viewData';

const PICTURES = ['arena.json', 'arena/lt_bg_1.jpg', 'arena/lt_bg_1shang.jpg', 'arena/lt_bg_xx.png'];
/** Where tickets are bought. */
const TICKET_ON_SALE = 701_001;
const RIVALS = 3;
const SECOND = 1000;
/**
 * `wait` has to be whole seconds: the countdown runs `wait / SECOND` times and takes off one
 * second each time, so 3000 gives three calls that end at exactly 0.
 */
const REFRESH = { wait: 3000, firstShown: 100 };

/** The arena: three rivals at a time, records of fights, chests for challenges, and rewards by place. */
export class ArenaCtrl extends CtrlBase<ArenaModel> {
  protected override m_curModel = new ArenaModel();
  /**
   * The callback lets a change in the records renew the town's red mark, which depends on them
   * too.
   */
  readonly records = new ArenaRecords(this, () => this.updateTownRed());
  readonly results = new ArenaResults(this);
  private m_enemyListData: readonly ArenaEnemyEntry[] = [];
  private m_selfInfo: ArenaSelfInfo | undefined;
  /** Milliseconds until others may be asked for. */
  private m_freshWaitMinSec = 0;
  /**
   * Both timers of a running wait, kept so that `stopRefresh` can remove them before they have run
   * out.
   */
  private refreshTimers: number[] = [];
  private m_seasonEndTime = 0;
  private m_awardStatusData: readonly ArenaTargetAward[] | undefined;
  private m_freeCount = 0;
  private m_detailRoleId: int64 | undefined;
  /** Pages of the rewards' window that haven't been filled since it opened. */
  private m_isFirstShowDailyAward = false;
  private m_isFirstShowQueueAward = false;

  /**
   * Besides the server's messages this follows the role, the bag and the chosen main page, since
   * each of them changes something the arena shows: the level opens it, the bag holds the tickets,
   * and the page tells whether a fight is being watched.
   */
  override registerNetListener(): void {
    this.onMessage(14201, this.recvArenaInfo);
    this.onMessage(14204, ({ enemy_list }) => this.setRivals(enemy_list));
    this.onReply(14205, ({ num, status }) => this.setChest(num, status));
    this.onReply(14202);
    this.onMessage(14206, this.recvChanllageInfo);
    this.onShown(12090, this.recvEnemyDetail);
    this.onMessage(14207, () => this.records.setStatus(ERecordStatus.wait));
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_data, this.updateTownRed, this);
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.roleChanged, this);
    BackpackCtrl.getInstance().addEventListener(BackpackConst.BACKPACK_CHANGED, this.updateToolsFromBag, this);
    MainCtrl.getInstance().addEventListener(MainConst.updateFuncSelectEvent, this.functionChanged, this);
  }

  /**
   * Asks early because the red mark in town needs the chests and free challenges before the
   * arena's window has ever been opened.
   */
  override reqDataBeforeEnter(): void {
    this.reqArenaInfo();
  }

  /**
   * Leaves nothing of one player's state for the next. The timers have to go as well, or a wait
   * begun earlier would go on counting and sending button events.
   */
  override clearCtrlState(): void {
    this.records.clear();
    this.results.clear();
    this.stopRefresh();
    this.m_enemyListData = [];
    this.m_selfInfo = this.m_awardStatusData = this.m_detailRoleId = undefined;
    this.m_seasonEndTime = this.m_freeCount = 0;
    this.m_isFirstShowDailyAward = this.m_isFirstShowQueueAward = false;
  }

  private get isOpen(): boolean {
    return RoleCtrl.getInstance().level >= EFunOpenLevel.arena;
  }

  // ---- The arena's window

  private reqArenaInfo(): void {
    if (this.isOpen) NetMgr.getInstance().sendMsg(NProtoNum.S14201, {});
  }

  /** `then` opens what lies over the arena, once it stands. */
  showArenaUi(then?: () => void): void {
    if (!this.isOpen) {
      GlobalCtrl.getInstance().showErrorMsg(`角色${EFunOpenLevel.arena}级开启`);
      return;
    }
    // The window opens without waiting for the answer. It starts with what is held already and is
    // renewed by `recvArenaInfo`.
    this.reqArenaInfo();
    ViewMgr.getInstance().showView(ViewConst.arenaUi, PICTURES, then);
  }

  /**
   * Sends again all that the window shows, as events sent before it was open have not reached it.
   * Chests are skipped until the first 14201 has come, and the refresh button is only touched
   * while a wait is running.
   */
  exeAfterArenaUi(): void {
    this.updateEnemyList();
    this.updateSelfBaseInfo();
    this.updateRemainTime();
    if (this.m_awardStatusData) this.sendEvent(ArenaConst.UPDATE_AWARD_STATUS_EVT, this.m_awardStatusData);
    this.sendEvent(ArenaConst.UPDATE_ITEM_VIEW_EVT, this.tickets);
    this.updateChanllageBtn();
    this.records.showRed();
    if (this.m_freshWaitMinSec) this.updateFreshBtn();
  }

  closeArenaUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.arenaUi);
  }

  private recvArenaInfo(info: Received<14201>): void {
    this.setRivals(info.enemy_list);
    this.setStanding(info);
    this.m_seasonEndTime = info.end_time;
    this.updateRemainTime();
    this.m_awardStatusData = info.target_awards;
    this.sendEvent(ArenaConst.UPDATE_AWARD_STATUS_EVT, this.m_awardStatusData);
    // Chests and free challenges are stored before the records get their status, because the
    // callback given to ArenaRecords reads both for the red mark.
    this.records.list = info.log_list;
    this.m_freeCount = info.free_count;
    this.updateChanllageBtn();
    this.records.setStatus(info.log_read_st);
  }

  // ---- The player's standing

  private setStanding({ pos, point, total_count }: Received<14201>): void {
    // One object is created at the first message and changed in place from then on, so whoever
    // received it in an event holds the live one.
    const own = (this.m_selfInfo ??= {
      ...{ queue: 0, point: 0, chanllageCount: 0, fight: 0, dailyAward: '', queueAward: '' },
      ...{ dailyDataGroup: [], queueDataGroup: [] },
    });
    own.chanllageCount = total_count;
    own.point = point;
    // Rewards depend on the place alone and are looked up only when it changes. From 0 to 57 both
    // tables are read; another message with 57 changes just points and count.
    if (pos !== own.queue) {
      own.queue = pos;
      // Goods without `data` are dropped here, so they are missing from the row of goods and from
      // the text made of it.
      const known = (award: Parameters<typeof boxGoods>[0]) => boxGoods(award).filter(({ data }) => data);
      const [daily, seasonal] = [this.m_curModel.getQueueAwardsByQueue(pos), this.m_curModel.getSeasonAwardsByQueue(pos)];
      own.dailyDataGroup = known(daily);
      own.queueDataGroup = known(seasonal);
      if (daily) own.dailyAward = rewardText(own.dailyDataGroup);
      if (seasonal) own.queueAward = rewardText(own.queueDataGroup);
    }
    this.updateSelfBaseInfo();
  }

  private updateSelfBaseInfo(): void {
    const own = this.m_selfInfo;
    if (!own) return;
    const { fc = 0, name = '', vip_lev = 0, lev = 0 } = RoleCtrl.getInstance().getRoleInfo() ?? {};
    // Fighting strength comes from the role and not from the arena's message, so it is read afresh
    // each time; without role info it is 0.
    own.fight = fc;
    this.sendEvent(ArenaConst.UPDATE_SELF_VIEW_EVT, own, name, vip_lev, { lev });
  }

  private updateRemainTime(): void {
    // With an end time of 1000, a clock at 940 gives 60 and a clock at 1010 gives 0. Before the
    // first message the end time is 0, which gives 0 as well.
    const left = Math.max(this.m_seasonEndTime - NetMgr.getInstance().getTime(), 0);
    this.sendEvent(ArenaConst.UPDATE_REMAIN_TIME_EVT, left);
  }

  // ---- Rivals

  private setRivals(rivals: readonly ArenaEnemyEntry[]): void {
    this.m_enemyListData = rivals;
    this.updateEnemyList();
    // Who isn't offered any more can't be challenged from his window either.
    const shown = this.m_detailRoleId;
    if (shown && !rivals.some(({ id }) => id.isEqual(shown))) ViewMgr.getInstance().closeView(ViewConst.arenaInfoUi);
  }

  private updateEnemyList(): void {
    // The cut keeps the order from the front, so a tile's index is also the index in
    // `m_enemyListData`. `showEnemyDetail` and `chanllageEnemy` rely on that.
    this.sendEvent(ArenaConst.UPDATE_ENEMY_LIST_EVT, this.m_enemyListData.slice(0, RIVALS).map(rivalTile));
  }

  /** Others come at most every three seconds. */
  freshEnemyList(): void {
    // A wait above 0 is the lock: further clicks are dropped until the countdown has brought it
    // back to 0.
    if (this.m_freshWaitMinSec) return;
    NetMgr.getInstance().sendMsg(NProtoNum.S14203, {});
    this.m_freshWaitMinSec = REFRESH.wait;
    const schedule = Schedule.getInstance();
    // The first call shows 3 seconds shortly after the click; the repeated one then leaves 2000,
    // 1000 and 0 milliseconds, which shows 2, then 1, then enables the button.
    this.refreshTimers = [
      schedule.onceCall(REFRESH.firstShown, this.updateFreshBtn, this),
      schedule.timesCall(SECOND, REFRESH.wait / SECOND, this.countRefresh, this),
    ];
  }

  private stopRefresh(): void {
    // `splice(0)` hands out the timers and empties the array in one step, so a second call has
    // nothing to remove.
    for (const timer of this.refreshTimers.splice(0)) Schedule.getInstance().removeTimesCall(timer);
    this.m_freshWaitMinSec = 0;
  }

  private countRefresh(): void {
    this.m_freshWaitMinSec = Math.max(this.m_freshWaitMinSec - SECOND, 0);
    this.updateFreshBtn();
  }

  private updateFreshBtn(): void {
    const seconds = Math.ceil(this.m_freshWaitMinSec / SECOND);
    if (seconds) this.sendEvent(ArenaConst.UPDATE_FRESH_BTN_EVT, false, `冷却 ${seconds}秒`);
    else this.sendEvent(ArenaConst.UPDATE_FRESH_BTN_EVT, true);
  }

  showEnemyDetail(index: number): void {
    // An index beyond the list finds no rival, and nothing is asked.
    const rival = this.m_enemyListData[index];
    if (rival) this.askToShow(NProtoNum.S12090, { order: rival.order });
  }

  private recvEnemyDetail(rival: Received<12090>): void {
    // The answer may come after the player has left the arena; the detail window must not open
    // then.
    if (!ViewMgr.getInstance().viewIsVisible(ViewConst.arenaUi)) return;
    const { rid, name, point, fc, guild_name, lev, vip, looks, hero_list, pos_list } = rival;
    const detail = { name, point, fight: fc, guildName: guild_name, lvContent: levelText(lev), ...rivalFigure(looks) };
    // Heroes by their place, with 0 for one that `pos_list` doesn't name. A Map keeps the last
    // value set for a key, hence the reversal: with A and B both on place 2, B is set first and A
    // replaces it.
    const places = new Map(
      hero_list
        .map((hero) => [pos_list.find(({ id }) => id === hero.id)?.pos ?? 0, HeroCtrl.getInstance().get20001Data(hero)] as const)
        // Of two on one place the first one stands there.
        .reverse(),
    );
    // Remembers whose window this is, so that `setRivals` can close it when he is no longer
    // offered and a challenge from it can find him.
    this.m_detailRoleId = rid;
    // The events are sent from the callback, once the window is there to hear them.
    ViewMgr.getInstance().showView(ViewConst.arenaInfoUi, [], () => {
      this.sendEvent(ArenaConst.UPDATE_INFO_VIEW_EVT, this.tickets, detail, places, { lev, rid, looks, vip });
      this.updateChanllageBtn();
    });
  }

  // ---- Challenges

  private get tickets(): number {
    return PropsCtrl.getInstance().findGoodsNum(TICKET);
  }

  private updateChanllageBtn(): void {
    this.sendEvent(ArenaConst.UPDATE_CHANLLAGE_BTN_EVT, this.m_freeCount > 0);
  }

  updateToolsFromBag(): void {
    if (!ViewMgr.getInstance().viewIsVisible(ViewConst.arenaUi)) return;
    this.sendEvent(ArenaConst.UPDATE_ITEM_VIEW_EVT, this.tickets);
  }

  chanllageEnemy(index: number): void {
    const rival = this.m_enemyListData[index];
    if (rival) this.reqChanllage(rival.order, rival.id);
  }

  chanllageEnemyFormDetail(): void {
    const shown = this.m_detailRoleId;
    // The rival is searched by id because the list may have changed since his window opened. If he
    // is gone the index is -1, which finds no entry, and no challenge is sent.
    if (shown) this.chanllageEnemy(this.m_enemyListData.findIndex(({ id }) => id.isEqual(shown)));
  }

  /** The server knows what it costs. */
  private reqChanllage(order: number, id: int64): void {
    if (FightCtrl.getInstance().isReadyOrSaysSo()) NetMgr.getInstance().sendOnce(NProtoNum.S14202, { order, id });
  }

  private recvChanllageInfo(info: Received<14206>): void {
    // The fight itself arrives as 14206, so the request made with `sendOnce` is released here by
    // its own number, 14202, for the next challenge.
    NetMgr.getInstance().forgetRequest(NProtoNum.S14202);
    this.results.fight = info;
    // When the fight is over, the arena stands there with the new place.
    this.reqArenaInfo();
  }

  // ---- Chests

  awardBoxClick(index: number): void {
    const chest = this.m_awardStatusData?.[index];
    if (!chest) return;
    // Only a chest that is ready is asked for. One still locked or already taken shows its
    // contents instead.
    if (chest.status === EAwardStatus.canGain) {
      NetMgr.getInstance().sendOnce(NProtoNum.S14205, { num: chest.num });
      return;
    }
    const row = this.m_curModel.getBoxAwardData(chest.num);
    if (row) GlobalCtrl.getInstance().showBoxPreviewAward(boxGoods(row.award));
  }

  private setChest(num: number, status: EAwardStatus): void {
    const chest = this.m_awardStatusData?.find((one) => one.num === num);
    if (!chest) return;
    // The entry is changed in place, in the same array that 14201 brought, and the red mark
    // follows because this may have been the last chest waiting.
    chest.status = status;
    this.sendEvent(ArenaConst.UPDATE_AWARD_STATUS_EVT, this.m_awardStatusData!);
    this.updateTownRed();
  }

  // ---- Rewards by place, and the rules

  showPreAwardUi(): void {
    ViewMgr.getInstance().showView(ViewConst.arenaAwardUi, [], () => {
      // Both marks are set before the first page is chosen, which reads them. Without this a
      // reopened window would get null and stay without rows.
      this.m_isFirstShowDailyAward = this.m_isFirstShowQueueAward = true;
      this.selectAwardPage(true);
    });
  }

  /**
   * Bands are sent once for each page and opening. Daily, season, daily gives rows, rows and then
   * null, on which the list keeps its content. The player's own row is sent every time, with place
   * 0 and no rewards while his standing is unknown.
   */
  selectAwardPage(isDaily: boolean): void {
    const own = this.m_selfInfo;
    const rewards = isDaily ? own?.dailyDataGroup : own?.queueDataGroup;
    this.sendEvent(ArenaConst.UPDATE_AWARD_SELF_EVT, own?.queue ?? 0, rewards);
    const isFirst = isDaily ? this.m_isFirstShowDailyAward : this.m_isFirstShowQueueAward;
    if (isDaily) this.m_isFirstShowDailyAward = false;
    else this.m_isFirstShowQueueAward = false;
    const bands = isFirst ? this.m_curModel.bands(isDaily).map(awardBand) : null;
    this.sendEvent(ArenaConst.UPDATE_AWARD_LIST_EVT, isDaily, bands);
    this.updateRemainTime();
  }

  showDescribe(): void {
    ViewMgr.getInstance().showView(ViewConst.arenaDesUi);
  }

  // ---- Records

  showRecordUi(): void {
    this.records.open();
  }

  get isShowRecord(): boolean {
    return this.records.isWatching;
  }

  resetRecordStatus(): void {
    this.records.isWatching = false;
  }

  isArenaRedShow(): boolean {
    // No chests known yet counts as none ready. Below the opening level the mark stays off
    // whatever else is waiting.
    const hasChest = this.m_awardStatusData?.some(({ status }) => status === EAwardStatus.canGain) ?? false;
    return this.isOpen && (this.records.hasNews || this.m_freeCount > 0 || hasChest);
  }

  private updateTownRed(): void {
    RedCtrl.getInstance().setRed(NCityConst.CITY_SYSTEM_RED_FUNC_BTN_ + EFuncType.arena, this.isArenaRedShow());
  }

  private roleChanged(field: RoleField): void {
    // The level decides whether the arena is open, and so the red mark, and it is shown beside the
    // player's standing. Other fields are passed over.
    if (field !== 'lev') return;
    this.updateTownRed();
    this.updateSelfBaseInfo();
  }

  // ---- After a fight

  set isBackArena(isBack: boolean) {
    this.results.isWatched = isBack;
  }

  /**
   * Going to the fight page marks the result as watched, so the arena can be returned to; any
   * other page takes that back and also ends the watching of a record.
   */
  private functionChanged(func: funcGroup): void {
    this.isBackArena = func === funcGroup.fight;
    if (func !== funcGroup.fight) this.resetRecordStatus();
  }

  showChanllageSuccess(): void {
    this.results.showSuccess();
  }

  showChanllageFail(): void {
    this.results.showFail();
  }

  backToArena(then?: () => void): void {
    this.results.backToArena(then);
  }

  // ---- Ways to other features

  showDefendTeam(): void {
    EmbattleCtrl.getInstance().openEmbattle(embattleType.arena);
  }

  showShop(): void {
    ShopCtrl.getInstance().openShopUi(tabType.Arena);
  }

  showRank(): void {
    RankCtrl.getInstance().showRankView(RankType.arena);
  }

  addCurreny(): void {
    ShopCtrl.getInstance().openQuickBuyView(TICKET_ON_SALE);
  }
}
