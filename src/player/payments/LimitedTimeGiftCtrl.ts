import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { SHARED_GROUND } from '../../core/kit/scenery';
import { ETurn } from '../../core/views/Turns';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { OVER } from '../widgets/timeLeft';
import { giftType, type LimitedGiftConfig, limitedTimeGiftConst } from './limitedTimeGiftConst';
import { LimitedTimeGiftModel } from './LimitedTimeGiftModel';

/** Nobody is asked about this pack: newcomers have enough to look at. */
const QUIET_PRODUCT = 1101;
const GROUNDS = ['xl_bg_libao', 'xl_bg_libao2', 'xl_bg_libao3'].map((name) => `limitedTimeGift/${name}.jpg`);

/** Offers that a new level or star brings. The question waits until the window that shows the success has closed. */
export class LimitedTimeGiftCtrl extends CtrlBase<LimitedTimeGiftModel> {
  protected override m_curModel = new LimitedTimeGiftModel();
  /** The pack that the player will be asked about. */
  private activatedGift: LimitedGiftConfig | undefined;
  /** The player has seen the success that brought it. */
  private isSuccessSeen = false;
  /** The pack that the window shows first. */
  firstGift: number | undefined;

  override registerNetListener(): void {
    this.onMessage(12305, (data) => {
      this.m_curModel.scmd12305Handler(data);
      if (this.isSuccessSeen) this.showLimitedTimeGiftAlert();
    });
    this.onMessage(12306, this.activated);
    this.onReply(12307, (data) => this.m_curModel.scmd12307Handler(data));
  }

  override reqDataBeforeEnter(): void {
    this.send12305();
  }

  override clearCtrlState(): void {
    this.activatedGift = undefined;
    this.m_curModel.offered = [];
  }

  send12305(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S12305, {});
  }

  /** A later one takes the place of a question that nobody has seen yet. */
  private activated({ gift_id }: Received<12306>): void {
    const gift = this.m_curModel.getGiftConfigById(gift_id);
    if (!this.m_curModel.isOffered(gift_id)) this.send12305();
    if (!gift || gift.charge_id === QUIET_PRODUCT) return;
    this.activatedGift = gift;
    this.isSuccessSeen = false;
  }

  /** A success has been seen. */
  showLimitedTimeGiftAlert(): void {
    this.isSuccessSeen = this.activatedGift !== undefined;
    if (this.isSuccessSeen) ViewMgr.getInstance().turns.take(ETurn.offer, this, () => this.ask());
  }

  /** A pack that the player can't buy, or not yet, isn't worth a question. */
  private ask(): void {
    const gift = this.activatedGift;
    if (!gift || !this.isSuccessSeen || !this.m_curModel.isOffered(gift.gift_id)) return;
    this.activatedGift = undefined;
    this.isSuccessSeen = false;
    const what = gift.type === giftType.star ? `${gift.active}星武将养成礼` : `${gift.active}级成长礼`;
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      title: '提示',
      str: `恭喜你激活了${what}，是否前往购买？`,
      rightName: '前往',
      backFun: () => this.openLimitedTimeGiftMainView(gift.gift_id),
    });
  }

  openLimitedTimeGiftMainView(giftId?: number): void {
    if (!this.m_curModel.offered.length) {
      ViewMgr.getInstance().showTips(OVER);
      return;
    }
    this.firstGift = giftId;
    const pictures = ['limitedTimeGift.json', 'limitedTimeGift2.json', 'welfare3.json', SHARED_GROUND, ...GROUNDS];
    ViewMgr.getInstance().showView(ViewConst.limitedTimeGiftUi, pictures, () =>
      this.sendEvent(limitedTimeGiftConst.SELECT_GIFT, giftId),
    );
  }
}
