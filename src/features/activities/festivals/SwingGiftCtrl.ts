/*
 * Sends the festivals' requests, passes what the server answers to the model, and opens and closes
 * the windows that belong to them. Incoming data takes one path: a listener set in
 * registerNetListener hands the message to SwingGiftModel, which stores it and raises the events.
 * Hero draws take a longer one: mayDraw notes where the player is, the reply updates the model,
 * and showGainHeroEffect then opens the show at that place. Both kinds of draw share this one
 * remembered place, so a second draw is refused while either reply is awaited.
 */
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import type { EventName } from '../../../core/event';
import { ViewConst } from '../../../core/views/ViewConst';
import { anywhere, ViewMgr } from '../../../core/views/ViewMgr';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import type { Received } from '../../../net/received';
import { playDrawShow, preparePreview } from '../../../player/draws/drawShow';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { LimitedTimeGiftCtrl } from '../../../player/payments/LimitedTimeGiftCtrl';
import { RecruitCtrl } from '../../recruit/RecruitCtrl';
import { FestivalCtrl } from './FestivalCtrl';
import { FIRST_TAB, SPRING_TABS } from './festivalTabs';
import { SwingGiftConst } from './SwingGiftConst';
import { SwingGiftModel } from './SwingGiftModel';

/** Offers, ladders and draws of festivals, whichever window shows them; and the first festival's own window. */
export class SwingGiftCtrl extends FestivalCtrl<SwingGiftModel> {
  /**
   * The listeners below hold this very instance in a local constant, so putting another model here
   * after registration would leave them filling the old one.
   */
  protected override m_curModel = new SwingGiftModel();
  /** Where the last draw was asked for: its show belongs there. */
  private drawnAt = anywhere;
  readonly window = {
    viewId: ViewConst.swingGiftMainUi,
    title: '对酒当歌',
    tabs: SPRING_TABS,
    select: SwingGiftConst.CHANGE_SELECT_SWING_GIFT_MAIN_INDEX,
    head: 'swingGift/jq_bg_top.jpg',
    banner: 'swingGift/jq_banner_bg.jpg',
    face: 'spring' as const,
    pictures: [
      'swingGift.json',
      'swingGift/jq_bg_xshal.jpg',
      'festivalDraws.json',
      'swingGift/jq_bg_tyjy.jpg',
      'midAutumnActivity/hh_bg_03.jpg',
    ],
  };

  showSwingGiftMainUi(tab = FIRST_TAB): void {
    this.selectTab(tab);
  }

  openLimitDiscountUi(): void {
    ViewMgr.getInstance().showView(ViewConst.limitDiscountUi, ['recharge.json', 'swingGift/cz_bg_jzsh.png']);
  }

  closeLimitDiscountUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.limitDiscountUi);
  }

  /**
   * Whole states and pushed changes are heard with onMessage, answers to a claim or a purchase
   * with onReply. The purchase replies 19038, 19075 and 19077 have no matching request in this
   * class.
   */
  override registerNetListener(): void {
    this.hearDraws();
    const model = this.m_curModel;
    this.onMessage(19031, (data) => model.scmd19031Handler(data));
    this.onMessage(19032, (data) => model.scmd19032Handler(data));
    this.onMessage(19033, (data) => model.scmd19033Handler(data));
    this.onMessage(19035, (data) => model.scmd19035Handler(data));
    this.onMessage(19040, (data) => model.scmd19040Handler(data));
    this.onMessage(19041, (data) => model.scmd19041Handler(data));
    this.onMessage(19074, (data) => model.scmd19074Handler(data));
    this.onMessage(19076, (data) => model.scmd19076Handler(data));
    this.onMessage(19081, (data) => model.scmd19081Handler(data));
    this.onReply(19034, (data) => model.scmd19034Handler(data));
    this.onReply(19038, (data) => model.scmd19038Handler(data));
    this.onReply(19042, (data) => model.scmd19042Handler(data));
    this.onReply(19075, (data) => model.scmd19075Handler(data));
    this.onReply(19077, (data) => model.scmd19077Handler(data));
    this.onReply(19082, (data) => model.scmd19082Handler(data));
  }

  // ---- Requests

  send19031(activity_id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19031, { activity_id });
  }

  send19035(activity_id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19035, { activity_id });
  }

  send19040(activity_id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19040, { activity_id });
  }

  /**
   * Claims and draws go out through sendOnce, plain queries through sendMsg. The sum itself names
   * the tier: the model looks for the tier whose money equals the one in the reply.
   */
  send19042(activity_id: number, money: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19042, { activity_id, money });
  }

  send19074(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19074, {});
  }

  send19076(activity_id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19076, { activity_id });
  }

  send19081(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19081, {});
  }

  send19082(id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19082, { id });
  }

  send19033(activity_id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19033, { activity_id });
  }

  /**
   * The day is the key of the reward; the reply brings it back and the model marks the entry with
   * that day.
   */
  send19034(day: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19034, { day });
  }

  send19036(activity_id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19036, { activity_id });
  }

  send19078(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19078, {});
  }

  // ---- Draws of heroes

  private hearDraws(): void {
    // Four kinds of message end in two records: 19036, 19037 and 19039 concern the famous heroes,
    // 19078, 19079 and 19080 the new one. The first of each three brings the whole state, the
    // other two only change it.
    const model = this.m_curModel;
    this.onMessage(19036, (state) => model.scmd19036Handler(state));
    this.onMessage(19078, (state) => model.scmd19078Handler(state));
    // A claimed stage changes just these two fields, so they are picked out and nothing else in
    // the reply reaches the record. The boolean result is dropped because a claim has no show.
    this.onReply(19039, ({ cur_stage, stage_list }) => void model.changeDraws(19036, { cur_stage, stage_list }));
    this.onReply(19080, ({ cur_stage, stage_list }) => void model.changeDraws(19078, { cur_stage, stage_list }));
    this.onReply(19037, (draw) => {
      // The record is updated before the show opens, so the window finds the new state. While no
      // state has arrived, changeDraws gives false and no show is opened.
      if (model.changeDraws(19036, draw)) this.showGainHeroEffect(ViewConst.swingGiftEffectUi, SwingGiftConst.SCMD_19037, draw);
    });
    this.onReply(19079, (draw) => {
      if (model.changeDraws(19078, draw))
        this.showGainHeroEffect(ViewConst.swingGiftEffectNewUi, SwingGiftConst.SCMD_19079, draw);
    });
  }

  private showGainHeroEffect(viewId: string, drawn: EventName<[draw: Received<19037>]>, draw: Received<19037>): void {
    // The preview is prepared before it is known whether the show can open. The opening itself is
    // wrapped in a function, so that drawnAt can decide whether it runs.
    preparePreview(draw.hero_list);
    const show = () =>
      void ViewMgr.getInstance().showView(viewId, [], () => {
        // The show is started before the event goes out, and both wait for the callback of
        // showView, so listeners in the window get the draw only then.
        playDrawShow(RecruitCtrl.getInstance(), draw.hero_list);
        this.sendEvent(drawn, draw);
      });
    // When the remembered place turns the show down, the heroes are presented by HeroCtrl instead,
    // so the player still learns what was drawn.
    if (!this.drawnAt(show)) HeroCtrl.getInstance().present(draw.hero_list);
  }

  send19037(times: number): void {
    if (this.mayDraw()) NetMgr.getInstance().sendOnce(NProtoNum.S19037, { times });
  }

  send19079(times: number): void {
    if (this.mayDraw()) NetMgr.getInstance().sendOnce(NProtoNum.S19079, { times });
  }

  /** One after the other, whichever heroes they bring. */
  private mayDraw(): boolean {
    // The getter is read once, so the message, the remembered place and the result rest on the
    // same answer. A refused draw leaves drawnAt alone; otherwise the show of the draw under way
    // would move to wherever the second tap happened.
    const { isDrawing } = this;
    if (isDrawing) GlobalCtrl.getInstance().showErrorMsg('招募正在进行中');
    else this.drawnAt = ViewMgr.getInstance().fromHere();
    return !isDrawing;
  }

  /**
   * Either pending reply blocks both kinds of draw: with 19037 awaited, send19079 is refused too.
   */
  private get isDrawing(): boolean {
    const net = NetMgr.getInstance();
    return net.isAwaited(NProtoNum.S19037) || net.isAwaited(NProtoNum.S19079);
  }

  /**
   * The reply carries the new cur_stage and stage_list, which hearDraws merges into the famous
   * heroes' record; send19080 does the same for the new hero.
   */
  send19039(stage: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19039, { stage });
  }

  send19080(stage: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19080, { stage });
  }

  showHeroRecruitAwardInfoUi(): void {
    ViewMgr.getInstance().showView(ViewConst.swingGiftHeroRecruitAwardInfoUi);
  }

  showHeroRecruitAwardInfoNewUi(): void {
    ViewMgr.getInstance().showView(ViewConst.swingGiftHeroRecruitAwardInfoNewUi);
  }

  showHeroProbabilityUi(): void {
    ViewMgr.getInstance().showView(ViewConst.swingGiftHeroProbabilityUi);
  }

  showHeroProbabilityNewUi(): void {
    ViewMgr.getInstance().showView(ViewConst.swingGiftHeroProbabilityNewUi);
  }

  showHeroRecruitAwardUi(): void {
    ViewMgr.getInstance().showView(ViewConst.swingGiftHeroRecruitAwardUi);
  }

  showHeroRecruitAwardNewUi(): void {
    ViewMgr.getInstance().showView(ViewConst.swingGiftHeroRecruitAwardNewUi);
  }

  closeRecruitEffectView(): void {
    this.closeShow(ViewConst.swingGiftEffectUi);
  }

  closeRecruitEffectNewView(): void {
    this.closeShow(ViewConst.swingGiftEffectNewUi);
  }

  /**
   * The window is closed before the place is taken anew, and the gift alert comes last, when the
   * show has been told to close.
   */
  private closeShow(viewId: string): void {
    ViewMgr.getInstance().closeView(viewId);
    // Whoever has asked for more before he left it sees the next show where he is now.
    if (this.isDrawing) this.drawnAt = ViewMgr.getInstance().fromHere();
    LimitedTimeGiftCtrl.getInstance().showLimitedTimeGiftAlert();
  }
}
