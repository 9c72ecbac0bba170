import type { TabPage } from '../../core/views/TabbedWin';
import { getTarget, type GuideStep } from '../../core/views/GuideStep';
import type { Node } from '../../engine/display/Node';
import { tabType, WelfareConst } from '../../player/payments/WelfareConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import { OfferWindow } from '../../player/widgets/OfferWindow';
import { GrowUpFundUi } from './GrowUpFundUi';
import { MonthCardUi } from './MonthCardUi';
import { GiftMonthUi, GiftWeekUi } from './PeriodGiftsUi';
import { SignInUi } from './SignInUi';

/** By `tabType`. */
const PAGES: readonly TabPage[] = [
  { name: '签到', page: SignInUi },
  { name: '月卡', page: MonthCardUi },
  { name: '每周礼包', page: GiftWeekUi },
  { name: '每月礼包', page: GiftMonthUi },
  { name: '成长基金', page: GrowUpFundUi },
];

/** What players get for coming every day, and what is sold by the month. */
export class WelfareUi extends OfferWindow {
  private readonly welfare = WelfareCtrl.getInstance().getCurlModel();

  constructor() {
    super();
    this.follow(WelfareCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.titleLabel.text = '福利';
    this.openTabs(PAGES, this.welfare.m_cur_index);
    this.addDataEventListener(WelfareConst.SELECT_TAB, this.goToTab, this);
    const { SCMD_30101, SCMD_30105, SCMD_30112 } = WelfareConst;
    for (const change of [SCMD_30101, SCMD_30105, SCMD_30112]) this.addDataEventListener(change, this.showReds, this);
    this.showReds();
  }

  private showReds(): void {
    this.setTagRedIsVisible(tabType.signIn, this.welfare.signInRedFlag);
    this.setTagRedIsVisible(tabType.monthCard, this.welfare.monthCardFlag);
    this.setTagRedIsVisible(tabType.growUpFund, this.welfare.growUpFundFlag);
  }

  /** The first day of the calendar. */
  override guideTarget(step: GuideStep): Node | undefined {
    const page = this.m_pageGroup[tabType.signIn];
    return page instanceof SignInUi ? getTarget(step, page.getShopList().getRenderer(0), true) : undefined;
  }
}
