import type { AnimationNode } from '../../../core/anim/AnimationNode';
import { clientTables } from '../../../core/clientTables';
import { CtrlBase } from '../../../core/CtrlBase';
import type { EventName } from '../../../core/event';
import { RedCtrl } from '../../../core/RedCtrl';
import { EResHttpItemType } from '../../../core/resources/NResMgrConst';
import { Schedule } from '../../../core/Schedule';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import type { Received } from '../../../net/received';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import { PlatformMgr } from '../../../platform/PlatformMgr';
import { EFunOpenLevel, GlobalConst } from '../../../common/global/GlobalConst';
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import type { RoleField } from '../../../common/global/RoleInfo';
import { MainConst } from '../../../player/main/MainConst';
import { MainCtrl } from '../../../player/main/MainCtrl';
import { ScsmCtrl } from '../announcement/ScsmCtrl';
import { SurveyCtrl } from '../survey/SurveyCtrl';
import type { ActivityBtnData, IconCaption } from '../../../player/main/ActivityBtnData';
import { CityModel } from './CityModel';
import { EActType, EActivityId, EFuncType, EWQSAwardState, EWQSOperateType, NCityConst } from '../../../player/main/NCityConst';
import { doors, openDoor } from '../../../player/main/doors';
import { actLevels } from './openLevels';
import { WQS_PICTURES } from './wqsAwards';

/** Milliseconds: so long icons wait for each other at most. A heartbeat and its answer take less, also on a slow line. */
const LONGEST_GATHERING = 3000;
/** Not known yet. */
const NO_STATE = -1;

/** The town's service to all features: opens them, and shows the icons of timed activities. */
export class CityCtrl extends CtrlBase<CityModel> {
  protected override m_curModel = new CityModel();
  private activity_btn_list: Map<EActivityId, ActivityBtnData> | undefined;
  /** Those of them that the player sees, in their order. */
  private activity_show_btn_list: readonly ActivityBtnData[] = [];
  /** The timer that ends it; nothing once the icons stand. */
  private gathering: number | undefined;
  private m_city_scrollH = 0;
  private m_cityEffects: AnimationNode[] | undefined;
  private m_wqsAwardState: EWQSAwardState | typeof NO_STATE = NO_STATE;

  override registerNetListener(): void {
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_data, this.initShowBtnList, this);
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.roleChanged, this);
    MainCtrl.getInstance().addEventListener(MainConst.SET_TOWN_ICON, this.setIcon, this);
    this.onMessage(31005, this.scmd31005Handler);
    // It is midnight: the gift can be fetched again.
    this.onMessage(12031, this.checkGift);
  }

  override clearCtrlState(): void {
    this.activity_btn_list = undefined;
    this.activity_show_btn_list = [];
    this.endGathering();
    this.m_city_scrollH = 0;
    for (const effect of this.m_cityEffects ?? []) effect.destroy();
    this.m_cityEffects = undefined;
    this.m_wqsAwardState = NO_STATE;
  }

  // ---- The town's screen

  showCityView(): void {
    ViewMgr.getInstance().showView(ViewConst.cityMainUi);
    const effects = this.getCityEffects();
    if (effects) this.sendEvent(NCityConst.SHOW_EFFECT_EVT, effects);
    this.showSurveyBtn();
    this.showScsmBtn();
  }

  /** Made once and kept while the town is closed, so that smoke and people are there at once when it opens again. */
  getCityEffects(): readonly AnimationNode[] | undefined {
    const rows = this.m_curModel.getCityEffectConfig();
    this.m_cityEffects ??=
      rows && Object.values(rows).flatMap((row) => GlobalCtrl.getInstance().getSceneEffect(row, EResHttpItemType.uiEft) ?? []);
    return this.m_cityEffects;
  }

  /** How far the panorama is scrolled. Guides point at buildings at its beginning. */
  get cityScrollH(): number {
    return clientTables().isGuiding() ? 0 : this.m_city_scrollH;
  }

  set cityScrollH(position: number) {
    this.m_city_scrollH = position;
  }

  selectFunc(type: EFuncType): void {
    if (type === EFuncType.key12 && PlatformMgr.getInstance().isOutside) return;
    openDoor(doors.funcs[type]);
  }

  selectAction(type: EActType): void {
    openDoor(doors.acts[type]);
  }

  clickActivityBtn(id: EActivityId): void {
    openDoor(doors.icons[id]);
  }

  showSurveyBtn(): void {
    this.sendEvent(NCityConst.SHOW_SURVEY_BTN_EVT, SurveyCtrl.getInstance().getOpenStatus());
  }

  showScsmBtn(): void {
    this.sendEvent(NCityConst.SHOW_SCSM_BTN_EVT, ScsmCtrl.getInstance().getIsShowScsmEnter());
  }

  showSurevyView(): void {
    openDoor(doors.survey);
  }

  setNoticeIconVisible(shown: boolean): void {
    this.sendEvent(NCityConst.NOTICE_BTN_VISIBLE_EVT, shown);
  }

  // ---- Red dots

  setFuncBtnRed(type: EFuncType, isRed: boolean): void {
    RedCtrl.getInstance().setRed(NCityConst.CITY_SYSTEM_RED_FUNC_BTN_ + type, isRed);
  }

  setActBtnRed(type: EActType, isRed: boolean): void {
    RedCtrl.getInstance().setRed(NCityConst.CITY_SYSTEM_RED_ACT_BTN_ + type, isRed);
  }

  setAcivityBtnRed(id: EActivityId, isRed: boolean): void {
    RedCtrl.getInstance().setRed(NCityConst.CITY_SYSTEM_RED_ACTIVITY_BTN_ + id, isRed);
  }

  setArenaRed(isRed: boolean): void {
    this.setFuncBtnRed(EFuncType.arena, isRed);
  }

  setAchieveActRed(isRed: boolean): void {
    this.setActBtnRed(EActType.achieveact, isRed);
  }

  // ---- Icons of timed activities

  private get icons(): ReadonlyMap<EActivityId, ActivityBtnData> {
    const rows = Object.values(this.m_curModel.getAcitivtyBtnData() ?? {});
    return (this.activity_btn_list ??= new Map(rows.map((row) => [row.id, { ...row, isAdded: row.is_always > 0 }])));
  }

  /** All icons there are, whether they are shown or not. */
  getActivityBtnList(): readonly ActivityBtnData[] {
    return [...this.icons.values()];
  }

  isHasShow(id: EActivityId): boolean {
    return this.activity_show_btn_list.some((icon) => icon.id === id);
  }

  /**
   * Every feature has asked for its data, and each answer may bring an icon that moves the others on. They come together
   * when all have been answered: no finger meets the wrong one.
   */
  gatherIcons(): void {
    this.endGathering();
    this.gathering = Schedule.getInstance().onceCall(LONGEST_GATHERING, this.showGathered, this);
    Schedule.getInstance().addFrameCall(this.goOnGathering, this);
    this.showBtn();
  }

  private goOnGathering(): void {
    if (!NetMgr.getInstance().isOwed) this.showGathered();
  }

  get isGathering(): boolean {
    return this.gathering !== undefined;
  }

  private showGathered(): void {
    if (!this.isGathering) return;
    this.endGathering();
    this.showBtn();
  }

  private endGathering(): void {
    Schedule.getInstance().removeTimesCall(this.gathering);
    Schedule.getInstance().removeFrameCall(this.goOnGathering, this);
    this.gathering = undefined;
  }

  /** Shows the icons whenever the player's record comes or the town opens. */
  initShowBtnList(): void {
    if (!RoleCtrl.getInstance().getRoleInfo()) return;
    this.linkSideButtons();
    this.showBtn();
    this.checkGift();
  }

  /** Those that have been added, as far as the player's level has opened them. */
  private get openIcons(): ActivityBtnData[] {
    const { level } = RoleCtrl.getInstance();
    return this.getActivityBtnList().filter(({ isAdded, lev }) => isAdded && lev <= level);
  }

  /** The town has a dot for those that are shown, whatever is said of the others. */
  private showBtn(): void {
    const shown = this.openIcons.sort((a, b) => a.icon_type - b.icon_type || a.sort - b.sort);
    this.activity_show_btn_list = shown;
    const { CITY_SYSTEM_RED_ACTIVITY_BTN_: dot, CITY_SYSTEM_RED_MAIN: town } = NCityConst;
    for (const icon of this.icons.values()) RedCtrl.getInstance().link(dot + icon.id, town, shown.includes(icon));
    this.sendEvent(NCityConst.SHOW_ACTIVITY_BTN_EVT, shown);
  }

  /** And for the side buttons that are there. */
  private linkSideButtons(): void {
    const { level } = RoleCtrl.getInstance();
    const { CITY_SYSTEM_RED_ACT_BTN_: dot, CITY_SYSTEM_RED_MAIN: town } = NCityConst;
    for (const [type, needed] of Object.entries(actLevels)) RedCtrl.getInstance().link(dot + type, town, needed <= level);
  }

  /** Shows the icon, now or once the player has reached its level. Then set its caption and its red dot. */
  addAcivityBtn(id: EActivityId): void {
    const icon = this.icons.get(id);
    if (!icon || icon.isAdded) return;
    icon.isAdded = true;
    if (icon.lev <= RoleCtrl.getInstance().level) this.showBtn();
  }

  /** Takes the icon away with everything that its feature has said of it. */
  delAcivityBtn(id: EActivityId): void {
    this.setAcivityBtnRed(id, false);
    const icon = this.icons.get(id);
    if (!icon?.isAdded) return;
    icon.isAdded = false;
    delete icon.timeData;
    this.showBtn();
  }

  private setIcon(id: EActivityId, isRed: boolean, isShown: boolean, end?: number): void {
    if (isShown) this.addAcivityBtn(id);
    else this.delAcivityBtn(id);
    if (isShown) this.setAcivityBtnRed(id, isRed);
    if (isShown && end) this.setAcivityBtnTime(id, end);
  }

  /** A countdown under the icon, to a server time in seconds. */
  setAcivityBtnTime(id: EActivityId, time: number, timeType = ''): void {
    this.caption(id, { is_showTime: true, time, timeType }, NCityConst.SET_ACTIVITY_BTN_TIME_EVT);
  }

  /** A text under the icon, in place of a countdown. */
  setActivyBtnDesc(id: EActivityId, desc: string, timeType = ''): void {
    this.caption(id, { is_showTime: false, desc, timeType }, NCityConst.SET_ACTIVITY_BTN_DESC_EVT);
  }

  private caption(id: EActivityId, timeData: IconCaption, event: EventName<[icon: ActivityBtnData]>): void {
    const icon = this.icons.get(id);
    if (!icon?.isAdded) return;
    icon.timeData = timeData;
    if (this.isHasShow(id)) this.sendEvent(event, icon);
  }

  /** A new level brings the buttons and icons that waited for it. */
  private roleChanged(field: RoleField): void {
    if (field !== 'lev') return;
    this.linkSideButtons();
    if (this.openIcons.length > this.activity_show_btn_list.length) this.showBtn();
    this.checkGift();
  }

  // ---- The daily gift for players who start from the app store

  private checkGift(): void {
    if (PlatformMgr.getInstance().isWQSChannel) this.checkWQSIcon();
  }

  checkWQSIcon(): void {
    const shown = RoleCtrl.getInstance().level >= EFunOpenLevel.wqsIcon;
    this.sendEvent(NCityConst.SHOW_WQS_ICON_EVT, shown);
    if (shown) this.wqsOperate(EWQSOperateType.getState);
  }

  showWQSAwardUi(): void {
    ViewMgr.getInstance().showView(ViewConst.wqsAwardUi, WQS_PICTURES);
  }

  closeWQSAwardUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.wqsAwardUi);
  }

  wqsOperate(type: EWQSOperateType): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S31005, { type });
  }

  getWQSState(): EWQSAwardState | typeof NO_STATE {
    return this.m_wqsAwardState;
  }

  private scmd31005Handler({ res, msg, status }: Received<31005>): void {
    if (!res) GlobalCtrl.getInstance().showErrorMsg(msg);
    if (status === this.m_wqsAwardState) return;
    this.m_wqsAwardState = status;
    this.sendEvent(NCityConst.UPDATE_WQS_AWARD_STATE_EVT, status);
  }
}
