import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import { FestivalCtrl } from './FestivalCtrl';
import { FIRST_TAB, SPRING_TABS } from './festivalTabs';
import { SwingGiftConst } from './SwingGiftConst';
import { SwingGiftModel } from './SwingGiftModel';

/** Offers, ladders and draws of festivals, whichever window shows them; and the first festival's own window. */
export class SwingGiftCtrl extends FestivalCtrl {
  private static gSwingGiftCtrl: SwingGiftCtrl | undefined;

  static getInstance(): SwingGiftCtrl {
    return (this.gSwingGiftCtrl ??= new SwingGiftCtrl());
  }

  protected override m_curModel = new SwingGiftModel();
  readonly window = {
    viewId: ViewConst.swingGiftMainUi,
    title: '对酒当歌',
    tabs: SPRING_TABS,
    select: SwingGiftConst.CHANGE_SELECT_SWING_GIFT_MAIN_INDEX,
    head: 'swingGift/jq_bg_top.jpg',
    banner: 'swingGift/jq_banner_bg.jpg',
    face: 'spring' as const,
    pictures: ['swingGift.json', 'swingGift/jq_bg_xshal.jpg'],
  };

  override getCurlModel(): SwingGiftModel {
    return this.m_curModel;
  }

  showSwingGiftMainUi(tab = FIRST_TAB): void {
    this.openWindow(tab);
  }

  openLimitDiscountUi(): void {
    ViewMgr.getInstance().showView(ViewConst.limitDiscountUi, ['recharge.json', 'swingGift/cz_bg_jzsh.png']);
  }

  closeLimitDiscountUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.limitDiscountUi);
  }

  override registerNetListener(): void {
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

  send19034(day: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19034, { day });
  }

  send19036(activity_id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19036, { activity_id });
  }

  send19078(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19078, {});
  }
}
