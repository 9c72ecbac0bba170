import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { SHARED_GROUND } from '../../../core/kit/scenery';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import { BackpackCtrl } from '../../../player/bag/BackpackCtrl';
import { FestivalCtrl } from './FestivalCtrl';
import { FIRST_TAB, MOON_TABS } from './festivalTabs';
import { MidAutumnActivityConst } from './MidAutumnActivityConst';
import { MidAutumnActivityModel } from './MidAutumnActivityModel';

/** Tasks, the sign-in calendar, stars and days of payments, whichever window shows them; and the second festival's own window. */
export class MidAutumnActivityCtrl extends FestivalCtrl<MidAutumnActivityModel> {
  protected override m_curModel = new MidAutumnActivityModel();
  readonly window = {
    viewId: ViewConst.midAutumnActivityUi,
    title: '中秋佳节',
    tabs: MOON_TABS,
    select: MidAutumnActivityConst.CHANGE_SELECT_MAIN_INDEX,
    head: 'midAutumnActivity/hh_bg_top.jpg',
    banner: 'midAutumnActivity/hh_banner_bg.jpg',
    face: 'moon' as const,
    pictures: [
      'midAutumnActivity.json',
      'midAutumnActivity/hhl_bg_zqzl.jpg',
      'midAutumnActivity/dd_bg_sqth.jpg',
      'festivalDraws.json',
      'midAutumnActivity/dd_bg_qlyy.jpg',
      'midAutumnActivity/hh_bg_03.jpg',
      'godAnimal/ss_bg_hdcq.jpg',
    ],
  };

  openMidAutumnActivityUi(tab = FIRST_TAB): void {
    this.selectTab(tab);
  }

  /** What a milestone of the days of payments brings. */
  openAwardPreviewUi(day: number): void {
    this.openWith(ViewConst.midAutumnActivityAwardPreviewUi, MidAutumnActivityConst.INIT_AWARD_PREVIEW_INFO, day);
  }

  override registerNetListener(): void {
    this.hearKits();
    const model = this.m_curModel;
    this.onMessage(19140, (data) => model.scmd19140Handler(data));
    this.onMessage(19145, (data) => model.scmd19145Handler(data));
    this.onMessage(19150, (data) => model.scmd19150Handler(data));
    this.onMessage(19155, (data) => model.scmd19155Handler(data));
    this.onMessage(19157, (data) => model.scmd19157Handler(data));
    this.onReply(19141, (data) => model.scmd19141Handler(data));
    this.onReply(19146, (data) => model.scmd19146Handler(data));
    this.onReply(19151, (data) => model.scmd19151Handler(data));
    this.onReply(19152, (data) => model.scmd19152Handler(data));
    this.onReply(19156, (data) => model.scmd19156Handler(data));
  }

  // ---- Requests

  send19055(activity_id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19055, { activity_id });
  }

  send19140(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19140, {});
  }

  send19141(id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19141, { id });
  }

  send19145(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19145, {});
  }

  send19146(day: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19146, { day });
  }

  send19150(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19150, {});
  }

  send19151(day: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19151, { day });
  }

  send19152(day: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19152, { day });
  }

  send19155(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19155, {});
  }

  send19156(id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19156, { id });
  }

  // ---- Silk bags, and the shop for their points

  private hearKits(): void {
    const model = this.m_curModel;
    this.onMessage(19055, (state) => model.scmd19055Handler(state));
    this.onReply(19056, (draw) => {
      if (!model.scmd19056Handler(draw)) return;
      this.sendResult(MidAutumnActivityConst.SCMD_19056, BackpackCtrl.getInstance().showMidAutumnEndReward);
    });
    this.onReply(19057, (claim) => model.scmd19057Handler(claim));
    this.onMessage(19058, (purchases) => model.scmd19058Handler(purchases));
    this.onReply(19059, (purchase) => model.scmd19059Handler(purchase));
  }

  send19056(times: number): void {
    if (!NetMgr.getInstance().sendOnce(NProtoNum.S19056, { times })) GlobalCtrl.getInstance().showErrorMsg('抽奖正在进行中');
  }

  send19057(stage: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19057, { stage });
  }

  send19058(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19058, {});
  }

  /** Returns whether the request went out. */
  send19059(shop_id: number, num: number): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S19059, { shop_id, num }, shop_id);
  }

  showHeroRecruitAwardInfoUi(): void {
    ViewMgr.getInstance().showView(ViewConst.midAutumnKitRecruitAwardInfoUi);
  }

  showHeroProbabilityUi(): void {
    ViewMgr.getInstance().showView(ViewConst.midAutumnKitRecruitProbabilityUi);
  }

  showHeroRecruitAwardUi(): void {
    ViewMgr.getInstance().showView(ViewConst.midAutumnKitRecruitAwardUi);
  }

  openMidAutumnActivityShopMainUi(): void {
    ViewMgr.getInstance().showView(ViewConst.midAutumnActivityShopMainUi, ['shop.json', SHARED_GROUND]);
  }

  openShopBatchBuyView(goods: number): void {
    this.openWith(ViewConst.midAutumnActivityShopBatchBuyUi, MidAutumnActivityConst.CYCLE_EXCHANGE_SHOP_BATCH_BUY_EVT, goods);
  }
}
