import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { ShopCtrl } from '../shops/ShopCtrl';
import { WarlordsKfConst } from './WarlordsKfConst';
import { WarlordsKfContestThreeTwoUi } from './WarlordsKfContestThreeTwoUi';
import { WarlordsKfCtrl } from './WarlordsKfCtrl';
import { WarlordsContestThreeTwoUi } from './WarlordsContestThreeTwoUi';
import { PAGES, WarlordsMainUi } from './WarlordsMainUi';

const [SUNDAY, FRIDAY, SATURDAY] = [0, 5, 6];
/** On Fridays at this hour the groups are drawn. */
const DRAWN = 7;

const areGroupsKnown = (now: Date): boolean =>
  [SUNDAY, SATURDAY].includes(now.getDay()) || (now.getDay() === FRIDAY && now.getHours() >= DRAWN);

/** The tournament of several servers, with the way to the votes. */
export class WarlordsKfMainUi extends WarlordsMainUi {
  protected override readonly pages = PAGES.map((one) =>
    one.page === WarlordsContestThreeTwoUi ? { ...one, page: WarlordsKfContestThreeTwoUi } : one,
  );
  private readonly kfCtrl = WarlordsKfCtrl.getInstance();

  constructor() {
    super(WarlordsKfCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.guessGroup.visible = this.guessGroup.includeInLayout = true;
    this.addClick(this.guessBtn, () => this.kfCtrl.openWarlordsGuessMainUi());
    this.addDataEventListener(WarlordsKfConst.UPDATE_WARLORDS_KF_RED_EVT, this.updateGuessRed, this);
  }

  override onShow(): void {
    super.onShow();
    // What the player is asked already stays.
    const isAsked = ViewMgr.getInstance().openViews.has(ViewConst.aletNormalUi);
    if (this.isInPlace || isAsked || areGroupsKnown(new Date(NetMgr.getInstance().getTime() * 1000))) return;
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      title: '提示',
      str: '跨服逐鹿分组情况需要周五7点后才能查看',
      isSingle: true,
    });
  }

  protected override openRanking(): void {
    this.kfCtrl.openWarlordsKfRankView();
  }

  protected override openShop(): void {
    ShopCtrl.getInstance().openShopKfUi();
  }

  protected override updateGuessRed(): void {
    super.updateGuessRed();
    this.guessRedImg.visible = WarlordsKfCtrl.getInstance().getCurlModel().support_red_status.includes(true);
  }
}
