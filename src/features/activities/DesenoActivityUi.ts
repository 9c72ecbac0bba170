import { OfferWindow } from '../../player/widgets/OfferWindow';
import {
  AmassChargeDaysUi,
  AmassChargeUi,
  FireActivityUi,
  MaoXianActivityUi,
  QuickActivityUi,
  TaxesActivityUi,
  TravelActivityUi,
} from './contestPages';
import { CycleExchangeUi } from './CycleExchangeUi';
import { activityIds, activityStatus, CHARGE_DAYS, DesenoActivityConst, tabType } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';
import { GiftBagSnapUpUi, UplevelGiftUi } from './giftPages';

/** In the order of their tabs. */
const PAGES = [
  { id: tabType.upLevelGift, name: '冲级好礼', page: UplevelGiftUi, activity: activityIds.activity_id2 },
  { id: tabType.taxes, name: '税金征收', page: TaxesActivityUi, activity: activityIds.activity_id3 },
  { id: tabType.quick, name: '兵贵神速', page: QuickActivityUi, activity: activityIds.activity_id1301 },
  { id: tabType.cycleExchange, name: '庆典集市', page: CycleExchangeUi, activity: activityIds.activity_id7 },
  { id: tabType.giftBagSnapUp, name: '礼包抢购', page: GiftBagSnapUpUi, activity: activityIds.activity_id5 },
  { id: tabType.amassCharge, name: '累计充值', page: AmassChargeUi, activity: activityIds.activity_id6 },
  { id: tabType.travel, name: '游历天下', page: TravelActivityUi, activity: activityIds.activity_id1401 },
  { id: tabType.fire, name: '赤壁之战', page: FireActivityUi, activity: activityIds.activity_id1501 },
  { id: tabType.maoxian, name: '皇陵探宝', page: MaoXianActivityUi, activity: activityIds.activity_id2401 },
  { id: tabType.amassChargeDays, name: '累充天数', page: AmassChargeDaysUi, activity: CHARGE_DAYS },
];

/** What runs for a time: races, gifts, packs and a market, a page each. It keeps the pages with which it was opened. */
export class DesenoActivityUi extends OfferWindow {
  constructor() {
    super();
    this.follow(DesenoActivityCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.titleLabel.text = '限时活动';
    this.showPages();
    this.addDataEventListener(DesenoActivityConst.SCMD_19002, this.listCame, this);
    this.addDataEventListener(DesenoActivityConst.SELECT_TAB, this.goToPage, this);
    this.addDataEventListener(DesenoActivityConst.UPDATE_DESENO_ACTIVITY_RED, this.showReds, this);
  }

  /** Whoever is quicker than the first list sees all pages once it has come. */
  private listCame(isFirst: boolean): void {
    if (!isFirst) return;
    this.removeTabs();
    this.showPages();
  }

  private showPages(): void {
    const { firstTab } = DesenoActivityCtrl.getInstance();
    const activities = DesenoActivityCtrl.getInstance().getCurlModel();
    this.openPages(
      PAGES.map(({ activity, ...page }) => ({
        ...page,
        isLeftOut: activity !== CHARGE_DAYS && activities.getActivityStatus(activity) === activityStatus.close2,
      })),
      firstTab,
    );
    this.showReds();
  }

  private showReds(): void {
    const activities = DesenoActivityCtrl.getInstance().getCurlModel();
    for (const { id, activity } of PAGES) this.setPageRed(id, activities.isRed(activity));
  }
}
