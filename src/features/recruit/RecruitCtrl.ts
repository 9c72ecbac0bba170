import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { type RoleField, RoleInfo } from '../../common/global/RoleInfo';
import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { Schedule } from '../../core/Schedule';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { clock } from '../../engine/time/clock';
import { removeTweens, tween } from '../../engine/time/Tween';
import { lit } from '../../player/tips/rules';
import { ChatCtrl } from '../chat/ChatCtrl';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { BackpackConst } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { playDrawShow, preparePreview } from '../../player/draws/drawShow';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { doors } from '../../player/main/doors';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { EShowType } from '../../player/main/goldDraws';
import { EFuncType, NCityConst } from '../../player/main/NCityConst';
import { LimitedTimeGiftCtrl } from '../../player/payments/LimitedTimeGiftCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ERecruitType, type RecruitAgainInfo, type RecruitBaseInfo, RecruitConst } from './RecruitConst';
import { RecruitModel } from './RecruitModel';

const PICTURES = [
  'recruit.json',
  'recruit/js_pic_bg1.jpg',
  'recruit/js_pic_bg1_shang.jpg',
  'recruit/js_pic_bg1_xia.jpg',
  'recruit/js_pic_bg2.png',
];
/** The tavern's panel leaves before the show begins. */
const SHOW_DELAY = 400;
const SECOND = 1000;
const ICONS = { war: 'tubiao_19', famous: 'tubiao_20', gold: 'tubiao_2', friendship: 'tubiao_10' };
/** Stands for what a draw with points may bring. */
const POINT_ITEM = 100_020;

const { RECRUIT_TEN_COUNT: TEN } = RecruitConst;

type Draw = Received<30402>;

/** The tavern: draws heroes, counts down to the free draws, and asks before gold is spent on draws of any kind. */
export class RecruitCtrl extends CtrlBase<RecruitModel> {
  protected override m_curModel = new RecruitModel();
  private m_recruitBaseInfo: RecruitBaseInfo | undefined;
  /** Kinds that were asked for and have no answer yet, and whether the draw is a free one. */
  private readonly m_recruitStatus = new Map<ERecruitType, { isFree: boolean }>();
  /** From the request until the show has ended. */
  private m_isRecruiting = false;
  private freeTimer = 0;
  /** The purchase that the gold dialog asks about. */
  private m_goldTime = 0;
  private m_wayType = EShowType.recruit;
  /** The price that it names. */
  private goldAsked = 0;

  override registerNetListener(): void {
    this.onMessage(30401, this.recvRecruitInfo);
    this.onMessage(30402, this.recvRecruitHero);
    HeroCtrl.getInstance().addEventListener(HeroConst.PREVIEW_LIST_END, this.previewEndHandler, this);
    MainCtrl.getInstance().addEventListener(MainConst.updateFuncSelectEvent, this.functionChanged, this);
    BackpackCtrl.getInstance().addEventListener(BackpackConst.BACKPACK_CHANGED, this.bagChanged, this);
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.roleChanged, this);
  }

  override reqDataBeforeEnter(): void {
    this.reqRecruitInfo();
  }

  /** A draw whose answer was lost is over: what it brought is in the roster. */
  override finishAutoConnect(): void {
    if (!this.m_recruitStatus.size) return;
    this.m_recruitStatus.clear();
    this.resetRecruitStatus();
    this.reqRecruitInfo();
  }

  /** One that the server has left unanswered is over, too. */
  private endUnanswered(): void {
    if (!NetMgr.getInstance().isAwaited(NProtoNum.S30402)) this.finishAutoConnect();
  }

  override clearCtrlState(): void {
    Schedule.getInstance().removeTimesCall(this.freeTimer);
    removeTweens(this);
    this.m_recruitBaseInfo = undefined;
    this.m_recruitStatus.clear();
    this.m_isRecruiting = false;
    this.m_goldTime = 0;
    this.m_wayType = EShowType.recruit;
  }

  private get role(): RoleInfo {
    return RoleCtrl.getInstance().getRoleInfo() ?? new RoleInfo();
  }

  // ---- Windows

  showRecruitView(): void {
    this.reqRecruitInfo();
    ViewMgr.getInstance().showView(ViewConst.recruitUi, PICTURES);
  }

  exeAfterRecruitView(): void {
    this.updateRecruitBase();
    this.updateRedPoint();
  }

  closeRecruitView(): void {
    ViewMgr.getInstance().closeView(ViewConst.recruitUi);
    ViewMgr.getInstance().closeView(ViewConst.recruitEffectUi);
    removeTweens(this);
    this.setIsRecruiting(false);
  }

  showDesView(): void {
    ViewMgr.getInstance().showView(ViewConst.recruitDesUi);
  }

  closeDesView(): void {
    ViewMgr.getInstance().closeView(ViewConst.recruitDesUi);
  }

  showPointView(): void {
    ViewMgr.getInstance().showView(ViewConst.recruitPointUi, [], () => this.updatePointView());
  }

  private updatePointView(): void {
    const { call_score: points, money } = this.role;
    const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(POINT_ITEM);
    const mustRecharge = money < RecruitConst.POINT_MONEY;
    const mayDraw = points >= RecruitConst.POINT_COUNT && !mustRecharge;
    this.sendEvent(RecruitConst.UPDATE_ITEM_VIEW_EVT, row, mayDraw, mustRecharge);
  }

  closePointView(): void {
    ViewMgr.getInstance().closeView(ViewConst.recruitPointUi);
  }

  closeRecruitEffectView(): void {
    ViewMgr.getInstance().closeView(ViewConst.recruitEffectUi);
    this.sendEvent(RecruitConst.VIEW_VISIBLE_EVT, true);
    this.m_isRecruiting = false;
    LimitedTimeGiftCtrl.getInstance().showLimitedTimeGiftAlert();
  }

  /** A payment changes what open windows let the player do. */
  private roleChanged(field?: RoleField): void {
    if (field === 'money') this.updatePointView();
    if (field === 'gold') this.updateTips();
    if (field === 'energy') this.updateCurrenyView();
  }

  // ---- Draws that gold buys

  /** Asks whether to buy one draw or ten, of any feature. */
  showTips(count: number, showType = EShowType.recruit): void {
    if (!doors.goldDraws[showType]) return;
    this.m_goldTime = count === TEN ? TEN : 1;
    this.m_wayType = showType;
    ViewMgr.getInstance().showView(ViewConst.recruitTipsUi, [], () => this.updateTips());
  }

  private updateTips(): void {
    const { m_goldTime: count, m_wayType: showType } = this;
    const draw = doors.goldDraws[showType];
    if (!draw) return;
    const cost = (this.goldAsked = this.goldPrice);
    const isShort = this.role.gold < cost;
    const price = `${isShort ? `<font color='#ce4848'>${cost}</font>` : lit(cost)}（拥有：${this.role.gold}）`;
    const goods = `${lit(RecruitConst.GOLD_GOODS_COUNT * count)}<font color='#da720d'>${draw.goods}</font>`;
    const purchase = `购买${goods}（同时附赠${lit(count)}${draw.gift}）`;
    this.sendEvent(RecruitConst.UPDATE_TIPS_VIEW_EVT, price, purchase, showType, isShort);
  }

  private get goldPrice(): number {
    const usual = this.m_goldTime === TEN ? RecruitConst.FAMOUS_TEN_GOLD : RecruitConst.FAMOUS_ONCE_GOLD;
    return Math.round(usual * (doors.goldDraws[this.m_wayType]?.discount?.() ?? 1));
  }

  closeTips(): void {
    ViewMgr.getInstance().closeView(ViewConst.recruitTipsUi);
  }

  /** The server refuses what the player can't pay. Whoever has read another price is asked anew. */
  confirmGoldRecruit(): void {
    this.closeTips();
    if (this.goldPrice === this.goldAsked) doors.goldDraws[this.m_wayType]?.draw(this.m_goldTime);
    else this.showTips(this.m_goldTime, this.m_wayType);
  }

  // ---- Drawing

  freeRecruit(kind: ERecruitType): void {
    this.endUnanswered();
    if (!this.m_isRecruiting) this.reqRecruitHero(kind);
  }

  onceRecruit(kind: ERecruitType): void {
    this.recruit(kind, 1);
  }

  tenRecruit(kind: ERecruitType): void {
    this.recruit(kind, TEN);
  }

  pointRecruit(): void {
    this.endUnanswered();
    if (!this.m_isRecruiting) this.reqRecruitHero(ERecruitType.point);
  }

  againRecruit(kind: ERecruitType, count: number): void {
    if (count === 1) this.onceRecruit(kind);
    else if (count === TEN) this.tenRecruit(kind);
  }

  private recruit(kind: ERecruitType, times: number): void {
    this.endUnanswered();
    const info = this.m_recruitBaseInfo;
    if (this.m_isRecruiting || !info) return;
    const { war, friend, famous } = ERecruitType;
    if (kind === war && info.war_item_count < times) GlobalCtrl.getInstance().showErrorMsg('招募令不够');
    else if (kind === famous && info.famous_item_count < times) this.showTips(times);
    else if (kind === friend && this.role.energy < friendshipFor(times)) GlobalCtrl.getInstance().showErrorMsg('友情点不够');
    else this.reqRecruitHero(kind, times);
  }

  reqRecruitHero(kind: ERecruitType, times = 1): void {
    if (!NetMgr.getInstance().sendOnce(NProtoNum.S30402, { type: kind, times })) {
      GlobalCtrl.getInstance().showErrorMsg('招募正在进行中');
      return;
    }
    // A single draw that is due costs nothing, whichever button asked for it.
    this.m_recruitStatus.set(kind, { isFree: times === 1 && this.isFree(kind) });
    this.setIsRecruiting(true);
    this.sendEvent(RecruitConst.IS_RECRUIT_RET_EVT, false);
  }

  private isFree(kind: ERecruitType): boolean {
    const info = this.m_recruitBaseInfo;
    if (kind === ERecruitType.war) return Boolean(info?.free_war);
    return kind === ERecruitType.famous && Boolean(info?.free_famous);
  }

  /** The draw is over: another may begin, and the player may leave. */
  resetRecruitStatus(): void {
    this.setIsRecruiting(false);
    this.sendEvent(RecruitConst.IS_RECRUIT_RET_EVT, true);
  }

  /** The chat's button hides meanwhile. Both windows say here that they have closed, whoever did it. */
  setIsRecruiting(isRecruiting: boolean): void {
    this.m_isRecruiting = isRecruiting;
    ChatCtrl.getInstance().displayChatView(!isRecruiting);
  }

  private recvRecruitHero(draw: Draw): void {
    const asked = this.m_recruitStatus.get(draw.type);
    this.m_recruitStatus.delete(draw.type);
    if (!asked || !draw.res) {
      if (!draw.res) GlobalCtrl.getInstance().showErrorMsg(draw.msg);
      this.resetRecruitStatus();
      return;
    }
    preparePreview(draw.change_list);
    const again = this.settle(draw, asked.isFree);
    this.updateRecruitPoint();
    this.sendEvent(RecruitConst.VIEW_VISIBLE_EVT, false);
    tween(this)
      .wait(SHOW_DELAY)
      .call(() => this.showGainHeroEffect(draw.change_list, again));
    this.updateRedPoint();
    if (this.m_recruitBaseInfo) this.m_recruitBaseInfo.flag = draw.flag;
    this.updateMustImage();
  }

  /** Takes what the draw has cost off the record, and says what the next one costs. */
  private settle(draw: Draw, isFree: boolean): RecruitAgainInfo {
    const count = draw.change_list.length;
    const again = { count, recruitType: draw.type, isPoint: draw.type === ERecruitType.point };
    const { war, friend, famous } = ERecruitType;
    const info = this.m_recruitBaseInfo;
    if (isFree) this.restartCountdown(draw);
    let price = { needCount: 0, haveCount: 0, iconPath: '' };
    if (draw.type === friend) {
      price = { needCount: friendshipFor(count), haveCount: this.role.energy, iconPath: ICONS.friendship };
    } else if (draw.type === war && info) {
      if (!isFree) info.war_item_count -= count;
      price = { needCount: count, haveCount: info.war_item_count, iconPath: ICONS.war };
    } else if (draw.type === famous && info) {
      // Where tokens didn't suffice, gold has paid.
      if (!isFree && info.famous_item_count >= count) info.famous_item_count -= count;
      const tokens = info.famous_item_count;
      const gold = count === TEN ? RecruitConst.FAMOUS_TEN_GOLD : RecruitConst.FAMOUS_ONCE_GOLD;
      price =
        tokens < count
          ? { needCount: gold, haveCount: this.role.gold, iconPath: ICONS.gold }
          : { needCount: count, haveCount: tokens, iconPath: ICONS.famous };
      this.updateFreeCountView();
      this.updateTenRecruitView();
    }
    if (again.isPoint) this.closePointView();
    if (!isFree) this.updateCurrenyView();
    return { ...again, ...price };
  }

  private restartCountdown({ type, next_war_time, next_famous_time }: Draw): void {
    const info = this.m_recruitBaseInfo;
    if (!info) return;
    if (type === ERecruitType.war) {
      Object.assign(info, { free_war: 0, next_war_time: timeIn(next_war_time) });
    } else Object.assign(info, { free_famous: 0, next_famous_time: timeIn(next_famous_time) });
    this.updateFreeCountView();
    this.waitForFreeDraw();
  }

  /** The show belongs to the tavern: who has left it meanwhile sees plainly what he has drawn. */
  private showGainHeroEffect(drawn: Draw['change_list'], again: RecruitAgainInfo): void {
    if (!ViewMgr.getInstance().viewIsVisible(ViewConst.recruitUi)) {
      this.resetRecruitStatus();
      HeroCtrl.getInstance().present(drawn);
      return;
    }
    ViewMgr.getInstance().showView(ViewConst.recruitEffectUi, [], () => {
      this.sendEvent(RecruitConst.UPDATE_AGAIN_VIEW_EVT, again);
      playDrawShow(this, drawn);
    });
  }

  /** Every hero that was to be looked at has been seen. */
  previewEndHandler(): void {
    this.sendEvent(RecruitConst.PREVIEW_END_HANDLER);
  }

  // ---- What the tavern offers

  reqRecruitInfo(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S30401, {});
  }

  /** Tokens may have come while the tavern is open; what a draw takes is counted with its answer. */
  private bagChanged(): void {
    if (!this.m_recruitStatus.size && ViewMgr.getInstance().viewIsVisible(ViewConst.recruitUi)) this.reqRecruitInfo();
  }

  private recvRecruitInfo(info: Received<30401>): void {
    this.m_recruitBaseInfo = {
      ...info,
      next_war_time: timeIn(info.next_war_time),
      next_famous_time: timeIn(info.next_famous_time),
    };
    if (ViewMgr.getInstance().viewIsVisible(ViewConst.recruitUi)) this.updateRecruitBase();
    this.waitForFreeDraw();
    this.updateRedPoint();
  }

  /** Free draws come back by themselves. */
  private waitForFreeDraw(): void {
    Schedule.getInstance().removeTimesCall(this.freeTimer);
    const { next_war_time = 0, next_famous_time = 0 } = this.m_recruitBaseInfo ?? {};
    const next = Math.min(next_war_time || Infinity, next_famous_time || Infinity);
    this.freeTimer = next < Infinity ? Schedule.getInstance().onceCall(Math.max(next - clock(), 0), this.drawIsFree, this) : 0;
    this.updateRemainTimeView();
  }

  private drawIsFree(): void {
    const info = this.m_recruitBaseInfo;
    if (!info) return;
    const now = clock();
    if (info.next_war_time && info.next_war_time <= now) Object.assign(info, { free_war: 1, next_war_time: 0 });
    if (info.next_famous_time && info.next_famous_time <= now) Object.assign(info, { free_famous: 1, next_famous_time: 0 });
    this.updateFreeCountView();
    this.waitForFreeDraw();
  }

  /** A draw may have become free since the town was seen last. */
  private functionChanged(func: funcGroup): void {
    if (func === funcGroup.city) this.updateRedPoint();
  }

  /** The town's building has a dot, too. */
  updateRedPoint(): void {
    const info = this.m_recruitBaseInfo;
    if (!info) return;
    const [war, famous] = [info.free_war > 0, info.free_famous > 0];
    this.sendEvent(RecruitConst.UPDATE_RED_POINT_EVT, war, famous);
    RedCtrl.getInstance().setRed(NCityConst.CITY_SYSTEM_RED_FUNC_BTN_ + EFuncType.recruit, war || famous);
  }

  private updateFreeCountView(): void {
    const info = this.m_recruitBaseInfo;
    if (!info) return;
    const isFamousFree = info.free_famous !== 0;
    const needsGold = !isFamousFree && info.famous_item_count === 0;
    this.sendEvent(RecruitConst.UPDATE_FREE_VIEW_EVT, info.free_war !== 0, isFamousFree, needsGold);
  }

  private updateRemainTimeView(): void {
    const info = this.m_recruitBaseInfo;
    if (!info) return;
    const secondsTo = (time: number) => time && Math.max(time - clock(), 0) / SECOND;
    this.sendEvent(RecruitConst.UPDATE_TIME_VIEW_EVT, secondsTo(info.next_war_time), secondsTo(info.next_famous_time));
  }

  private updateCurrenyView(): void {
    const info = this.m_recruitBaseInfo;
    if (!info) return;
    const { war_item_count: war, famous_item_count: famous } = info;
    this.sendEvent(RecruitConst.UPDATE_CURRENY_VIEW_EVT, war, this.role.energy, famous);
  }

  private updateRecruitPoint(): void {
    const { call_score, call_score_max } = this.role;
    this.sendEvent(RecruitConst.UPDATE_POINT_VIEW_EVT, call_score, call_score_max);
  }

  private updateTenRecruitView(): void {
    const info = this.m_recruitBaseInfo;
    if (info) this.sendEvent(RecruitConst.UPDATE_TEN_RECRUIT_EVT, info.famous_item_count < TEN);
  }

  private updateMustImage(): void {
    this.sendEvent(RecruitConst.MUST_IS_SHOW_EVT, this.m_recruitBaseInfo?.flag === 0);
  }

  private updateRecruitBase(): void {
    this.updateFreeCountView();
    this.updateRemainTimeView();
    this.updateCurrenyView();
    this.updateRecruitPoint();
    this.updateTenRecruitView();
    this.updateMustImage();
  }
}

/** On the engine's clock; 0 for what isn't waited for. */
const timeIn = (seconds: number): number => seconds && clock() + seconds * SECOND;

const friendshipFor = (times: number): number =>
  times === TEN ? RecruitConst.FRIEND_TEN_COUNT : times * RecruitConst.FRIEND_ONCE_COUNT;
