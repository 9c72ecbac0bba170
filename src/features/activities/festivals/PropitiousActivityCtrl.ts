import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { SHARED_GROUND } from '../../../core/kit/scenery';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import { isRefusal } from '../../../net/schema';
import { activityIds, activityStatus } from '../DesenoActivityConst';
import { FestivalCtrl } from './FestivalCtrl';
import { FIRST_TAB, KNOT_TABS } from './festivalTabs';
import { PropitiousActivityConst } from './PropitiousActivityConst';
import { PropitiousActivityModel } from './PropitiousActivityModel';

/** The beast with its bag, whichever window shows them; and the third festival's own window. */
export class PropitiousActivityCtrl extends FestivalCtrl<PropitiousActivityModel> {
  protected override m_curModel = new PropitiousActivityModel();
  readonly window = {
    viewId: ViewConst.propitiousActivityMainUi,
    title: '祥瑞活动',
    tabs: KNOT_TABS,
    select: PropitiousActivityConst.CHANGE_SELECT_TAB_INDEX,
    head: 'propitiousActivity/xr_bg_qx.jpg',
    banner: 'propitiousActivity/xr_bg_jrhl.jpg',
    face: 'knot' as const,
    pictures: [
      'propitiousActivity.json',
      'midAutumnActivity/hhl_bg_zqzl.jpg',
      'festivalDraws.json',
      'midAutumnActivity/dd_bg_qlyy.jpg',
      'midAutumnActivity/hh_bg_03.jpg',
    ],
  };

  override registerNetListener(): void {
    this.hearBeast();
  }

  openPropitiousActivityUi(tab = FIRST_TAB): void {
    if (this.isShopLeft) this.openPropitiousActivityShopMainUi();
    else this.selectTab(tab);
  }

  // ---- Requests

  send19060(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19060, {});
  }

  send19063(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19063, {});
  }

  // ---- The beast, its lucky bag and its shop

  private hearBeast(): void {
    const model = this.m_curModel;
    this.onMessage(19060, (beast) => model.scmd19060Handler(beast));
    this.onMessage(19061, (change) => model.scmd19061Handler(change));
    this.onMessage(19062, (answer) => {
      if (!isRefusal(19062, answer.res)) model.scmd19062Handler(answer);
      else {
        GlobalCtrl.getInstance().showErrorMsg(answer.msg);
        this.sendEvent(PropitiousActivityConst.SCMD_19062, answer);
      }
    });
    this.onMessage(19063, (bag) => model.scmd19063Handler(bag));
    this.onReply(19064, (bag) => {
      this.closePropitiousActivityLuckyBagUi();
      model.scmd19064Handler(bag);
    });
    this.onReply(19065, (claim) => model.scmd19065Handler(claim));
    this.onMessage(19066, (shop) => model.scmd19066Handler(shop));
    this.onReply(19067, (purchase) => model.scmd19067Handler(purchase));
  }

  /** Once the beast is gone its shop is all that is left. */
  private get isShopLeft(): boolean {
    return this.m_curModel.beast?.activity_status === activityStatus.end;
  }

  send19062(type: number, num: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19062, { type, num });
  }

  send19064(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19064, {});
  }

  send19065(lev: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S19065, { lev });
  }

  send19066(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19066, { activity_id: activityIds.activity_id2201 });
  }

  /** Returns whether the request went out. */
  send19067(shop_id: number, num: number): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S19067, { shop_id, num }, shop_id);
  }

  openPropitiousActivityLuckyBagUi(): void {
    ViewMgr.getInstance().showView(ViewConst.propitiousActivityLuckyBagUi, [
      'festivalDraws.json',
      'propitiousActivity/xr_bg_xrsc.png',
    ]);
  }

  closePropitiousActivityLuckyBagUi(): void {
    ViewMgr.getInstance().closeAnswered(ViewConst.propitiousActivityLuckyBagUi);
  }

  openPropitiousActivityLevelAwardUi(): void {
    ViewMgr.getInstance().showView(ViewConst.propitiousActivityLevelAwardUi);
  }

  openPropitiousActivityRankAwardUi(): void {
    ViewMgr.getInstance().showView(ViewConst.propitiousActivityRankAwardUi);
  }

  openPropitiousActivityShopMainUi(): void {
    ViewMgr.getInstance().showView(ViewConst.propitiousActivityShopMain, ['shop.json', SHARED_GROUND]);
  }

  openShopBatchBuyView(goods: number): void {
    this.openWith(ViewConst.propitiousActivityShopBatchBuyUi, PropitiousActivityConst.CYCLE_EXCHANGE_SHOP_BATCH_BUY_EVT, goods);
  }
}
