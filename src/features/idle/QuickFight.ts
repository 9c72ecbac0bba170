import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { doors, openDoor } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { privilege } from '../../player/payments/WelfareConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { TravelConst } from '../travel/TravelConst';
import { EHgRedType, HangupConst } from './HangupConst';
import type { HangupCtrl } from './HangupCtrl';
import { travelQuestion } from './travelLimit';

/** A quick fight gives the income of so many minutes. */
const MINUTES = 120;
const OPEN_LEVEL = 5;
const PRIVILEGES_LINK = 4;
/** Its own, and those of what it brings: that comes at once, before a second tap buys another one. */
const PICTURES = ['newhangup.json', 'hggain.json'];
const RULES = [
  "1..快速战斗可直接获得<font color='#00ff00'>120</font>分钟当前关卡挂机奖励",
  "2.每天首次快速战斗免费，<font color='#00ff00'>激活快速战斗特权</font>每天可免费<font color='#00ff00'>3</font>次，并额外获得<font color='#00ff00'>8</font>次购买机会",
  "3.每天<font color='#00ff00'>0</font>点重置收益次数",
].join('\n');

/** The income of two hours at once, some times a day. */
export class QuickFight {
  constructor(private readonly campaign: HangupCtrl) {}

  openQuickView(): void {
    if (this.campaign.ischanllaging) {
      ViewMgr.getInstance().showTips('正在攻城中');
      return;
    }
    ViewMgr.getInstance().showView(ViewConst.hgQuickUi, PICTURES, () => {
      this.updateQuickBaseView();
      this.updateQuickChalllageView();
    });
  }

  openQuickViewOutside(): void {
    MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
    this.openQuickView();
  }

  closeQuickView(): void {
    ViewMgr.getInstance().closeView(ViewConst.hgQuickUi);
  }

  /** A purchase may be told to the list of privileges alone. */
  private get isPrivileged(): boolean {
    const privileges = WelfareCtrl.getInstance().getCurlModel();
    return this.campaign.record?.is_active === 1 || privileges.getPrivilegeGiftStatus(privilege.quickFight);
  }

  updateQuickBaseView(): void {
    const { record } = this.campaign;
    if (!record) return;
    this.campaign.sendEvent(HangupConst.UPDATE_QUICK_BASE_EVT, {
      isDouble: record.is_activity_open === 1,
      isActive: this.isPrivileged,
      awardsInfo: this.campaign.getCurlModel().getStageAllAwardData(this.campaign.getCurStage()),
    });
  }

  updateQuickChalllageView(): void {
    const { record } = this.campaign;
    if (!record) return;
    const { left_free_count, left_buy_count, next_cost } = record;
    const isOver = !left_buy_count;
    const paid = { content: `${left_buy_count}次`, isOver, ...(isOver ? { isActive: this.isPrivileged } : { spend: next_cost }) };
    this.campaign.sendEvent(
      HangupConst.UPDATE_QUICK_CHALLAGE_EVT,
      left_free_count > 0 ? { isFree: true } : { isFree: false, ...paid },
    );
  }

  /** Where the privilege is sold that allows more of them. */
  goToPrivileges(): void {
    this.closeQuickView();
    openDoor(doors.links[PRIVILEGES_LINK]);
  }

  reqGetWipeoutAwards(): void {
    const { record } = this.campaign;
    // The next price comes with the last answer.
    if (!record || NetMgr.getInstance().isAwaited(NProtoNum.S14105)) return;
    const { left_free_count, left_buy_count } = record;
    if (left_free_count <= 0 && left_buy_count <= 0) {
      if (this.isPrivileged) GlobalCtrl.getInstance().showErrorMsg('次数已满！');
      else this.goToPrivileges();
      return;
    }
    const travel = RoleCtrl.getInstance().getRoleInfo()?.travel ?? 0;
    const gained = (this.campaign.getCurlModel().getStageData(this.campaign.getCurStage())?.pm_info ?? 0) * MINUTES;
    if (travel + gained > TravelConst.MAX_TRAVEL_VALUE) {
      const words = '快速作战后，游历值溢出部分将会损失，是否继续？';
      const again = () => this.reqGetWipeoutAwards();
      AlertCtrl.getInstance().showAlert(travelQuestion(travel, words, again, () => this.request()));
    } else this.request();
  }

  request(): void {
    if (NetMgr.getInstance().sendOnce(NProtoNum.S14105, {})) this.campaign.rememberExp();
  }

  recvWipeoutAwards({ left_free_count, left_buy_count, next_cost }: Received<14105>): void {
    if (this.campaign.record) Object.assign(this.campaign.record, { left_free_count, left_buy_count, next_cost });
    if (ViewMgr.getInstance().getViewByName(ViewConst.hgQuickUi)) this.updateQuickChalllageView();
    this.updateQuickRedPoint();
  }

  updateQuickRedPoint(): void {
    const isOpen = RoleCtrl.getInstance().level >= OPEN_LEVEL;
    const isRed = isOpen && (this.campaign.record?.left_free_count ?? 0) > 0;
    this.campaign.sendEvent(HangupConst.UPDATE_QUICK_RED_POINT_EVT, isRed);
    this.campaign.setHgRedVisible(EHgRedType.quick, isRed);
  }

  quickDescribeShow(): void {
    TipsCtrl.getInstance().showStringTips({ str: RULES });
  }
}
