import type { TabPage } from '../../core/views/TabbedWin';
import { RechargeConst, tabType } from '../../player/payments/RechargeConst';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import { WelfareConst } from '../../player/payments/WelfareConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import { OfferWindow } from '../../player/widgets/OfferWindow';
import { RechargeDayGiftUi } from './RechargeDayGiftUi';
import { RechargeGrowUpGiftUi } from './RechargeGrowUpGiftUi';
import { RechargeMoneyUi } from './RechargeMoneyUi';
import { RechargePrivilegeShopUi } from './RechargePrivilegeShopUi';

/** By `tabType`. */
const PAGES: readonly TabPage[] = [
  { name: '元宝', page: RechargeMoneyUi },
  { name: '每日礼包', page: RechargeDayGiftUi },
  { name: '特权礼包', page: RechargePrivilegeShopUi },
  { name: '成长礼包', page: RechargeGrowUpGiftUi },
];

/** All that money buys: gold, gifts of the day, privileges and growth gifts. */
export class RechargeHallUi extends OfferWindow {
  private readonly welfare = WelfareCtrl.getInstance().getCurlModel();

  constructor() {
    super();
    this.follow(RechargeCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.titleLabel.text = '充值';
    this.openTabs(PAGES, RechargeCtrl.getInstance().getCurlModel().m_cur_select_index);
    this.setTagIsVisible(tabType.growUpGift, this.welfare.growUpGiftOpenStatus);
    this.addDataEventListener(RechargeConst.SELECT_TAB, this.goToTab, this);
    const { SCMD_30108, SCMD_30116, SCMD_30118 } = WelfareConst;
    for (const change of [SCMD_30108, SCMD_30116, SCMD_30118]) this.hear(WelfareCtrl.getInstance(), change, this.showReds);
    this.showReds();
  }

  private showReds(): void {
    this.setTagRedIsVisible(tabType.dayGift, this.welfare.dayChargeFlag);
    this.setTagRedIsVisible(tabType.privilegeShop, this.welfare.privilegeShopFlag);
    this.setTagRedIsVisible(tabType.growUpGift, this.welfare.groupUpGiftFlag);
  }

  /** Some dots have done their work once the player has looked, whoever has led him there. */
  override selectTab(position: number): void {
    if (position === tabType.privilegeShop) this.welfare.setPrivilegerRes(false);
    if (position === tabType.growUpGift && WelfareCtrl.getInstance().hasNewGrowGifts) this.welfare.setGrowUpGiftRed(false);
    super.selectTab(position);
    this.showReds();
  }
}
