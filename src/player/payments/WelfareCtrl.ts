/*
 * Sends the requests for signing in, month cards, gifts, the growth fund and privileges, and
 * passes the server's answers to WelfareModel, which keeps the state. The send methods change
 * nothing themselves: the state moves only when an answer comes in. Messages with a whole state go
 * straight to their handler, while replies to a claim or purchase either amend the stored state or
 * ask for it anew. reqDataBeforeEnter fetches the states first, as several replies have nothing to
 * amend without them.
 */
import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { SHARED_GROUND } from '../../core/kit/scenery';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { tabType, WelfareConst } from './WelfareConst';
import { WelfareModel, withPurchase } from './WelfareModel';

/** Servers that opened from here on sell growth gifts for gold. */
const NEW_GIFTS_SINCE = new Date(2019, 8, 3).getTime() / 1000;

/** What the player gets for coming every day, and what is sold beside plain gold: signs in, claims and buys. */
export class WelfareCtrl extends CtrlBase<WelfareModel> {
  protected override m_curModel = new WelfareModel();

  override registerNetListener(): void {
    const model = this.m_curModel;
    this.onMessage(30101, (state) => model.scmd30101Handler(state));
    // The new state is derived here instead of being requested again: 4 days in all and 2 in a row
    // become 5 and 3.
    this.onReply(30102, () =>
      model.patch30101(({ acc_days, cont_days }) => ({ is_sign: 1, acc_days: acc_days + 1, cont_days: cont_days + 1 })),
    );
    this.onReply(30103, () => model.patch30101(() => ({ is_cont_award: 1 })));
    this.onReply(30104, () => model.patch30101(() => ({ is_crg_award: 1 })));
    this.onMessage(30105, (state) => model.scmd30105andler(state));
    // This reply's content isn't used; it only sets off a new request, and the 30105 that follows
    // brings the state.
    this.onReply(30106, this.send30105);
    this.onReply(30107, ({ card_id }) => model.cardClaimed(card_id));
    this.onMessage(30108, (state) => model.scmd30108andler(state));
    // The purchase is entered into the stored state, which then takes the same path as one sent by
    // the server. If no 30108 has arrived yet, the reply is dropped, and the state that comes
    // later has to tell of the purchase.
    this.onReply(30109, ({ gift_id, buy_times }) => {
      if (model.scmd30108Data) model.scmd30108andler(withPurchase(model.scmd30108Data, gift_id, buy_times));
    });
    this.onMessage(30112, (state) => model.scmd30112andler(state));
    this.onReply(30113, this.send30112);
    this.onReply(30114, this.on30114);
    // Hands over a changed copy rather than writing into the stored object, so the handler sees it
    // as a new state.
    this.onReply(30115, () => {
      if (model.scmd30108Data) model.scmd30108andler({ ...model.scmd30108Data, is_reward: 1 });
    });
    this.onMessage(30116, (state) => model.scmd30116andler(state));
    this.onReply(30117, ({ gift_id, buy_times }) => {
      if (model.scmd30116Data) model.scmd30116andler(withPurchase(model.scmd30116Data, gift_id, buy_times));
    });
    this.onMessage(30118, (state) => model.scmd30118andler(state));
    // Growth gifts for gold have a state of their own, so this must amend 30118 and not 30116.
    this.onReply(30119, ({ gift_id, buy_times }) => {
      if (model.scmd30118Data) model.scmd30118andler(withPurchase(model.scmd30118Data, gift_id, buy_times));
    });
    this.onMessage(31001, (state) => model.scmd31001Handler(state));
    this.onReply(31002, (privilege) => model.scmd31002Handler(privilege));
    // This one and the next leave the model alone: they only pass the privilege's id on to whoever
    // listens.
    this.onMessage(31003, ({ privilege_id }) => this.sendEvent(WelfareConst.SCMD_31003, privilege_id));
    this.onMessage(31004, ({ privilege_id }) => this.sendEvent(WelfareConst.SCMD_31004, privilege_id));
  }

  override reqDataBeforeEnter(): void {
    this.send30101();
    this.send30105();
    this.send30108();
    this.send30112();
    // A server has one kind of growth gifts or the other, so just one of the two states is
    // requested.
    if (this.hasNewGrowGifts) this.send30118();
    else this.send30116();
    this.send31001();
  }

  override finishAutoConnect(): void {
    // Asks for every part again, so that what was kept from before gives way to the server's
    // present state.
    this.reqDataBeforeEnter();
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
  }

  /** Growth gifts cost gold here, not money. */
  get hasNewGrowGifts(): boolean {
    // Both sides are in seconds; a server that opened exactly at the limit already counts as new.
    return NetMgr.getInstance().getOpenServerTime() >= NEW_GIFTS_SINCE;
  }

  openWelfareUi(tab = tabType.signIn): void {
    // Set before the window is asked for, so that the page can be read from the model as well as
    // from the event.
    this.m_curModel.m_cur_index = tab;
    ViewMgr.getInstance().showView(ViewConst.welfareUi, ['welfare.json', 'recharge.json', SHARED_GROUND], () =>
      this.sendEvent(WelfareConst.SELECT_TAB, tab),
    );
  }

  // ---- Signing in

  send30101(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S30101, {});
  }

  send30102(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30102, {});
  }

  /** Takes the box that was reached today. */
  send30103(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30103, {});
  }

  /** Takes today's reward once more: for a payment. */
  send30104(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30104, {});
  }

  // ---- Month cards

  send30105(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S30105, {});
  }

  send30107(card_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30107, { card_id });
  }

  // ---- Gifts

  send30108(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S30108, {});
  }

  /** Takes today's free gift. */
  send30115(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30115, {});
  }

  send30116(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S30116, {});
  }

  send30117(gift_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30117, { gift_id });
  }

  send30118(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S30118, {});
  }

  send30119(gift_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30119, { gift_id });
  }

  // ---- Growth fund

  send30112(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S30112, {});
  }

  /**
   * The reply goes to on30114, which decides whether one entry is marked or the whole fund is
   * loaded again.
   */
  send30114(fund_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30114, { fund_id });
  }

  /** With its last reward a grade is over, and the next one is offered. */
  private on30114({ fund_id, reward_all }: Received<30114>): void {
    // Only informs the player. Whether the fund is requested anew is decided further down, by
    // counting.
    if (reward_all) {
      AlertCtrl.getInstance().showAlert({
        type: alertType.normal,
        title: '提示',
        str: '该档位下成长基金已全部领取完毕，成长基金已自动进入下一档，如需继续领取奖励，请重新购买下一档成长基金',
        isSingle: true,
      });
    }
    const row = this.m_curModel.getFundConfigByid(fund_id);
    const grade = row ? this.m_curModel.getFundListByType(row.type) : [];
    // The reward just claimed isn't among these yet, since the stored list hasn't been touched by
    // this reply.
    const claimed = this.m_curModel.scmd30112Data?.fund_list.filter(({ is_reward }) => is_reward === 1) ?? [];
    // In a grade of 5 rewards, 4 claimed before make this one the last, so the fund is requested
    // again to get the next grade. With fewer it is enough to mark this one in the model. A fund
    // missing from the table can't be counted, and is requested as well.
    if (!row || claimed.length === grade.length - 1) this.send30112();
    else this.m_curModel.scmd30114andler(fund_id);
  }

  // ---- Privileges

  send31001(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31001, {});
  }

  /** Buys one that costs gold. */
  send31002(gift_id: number): void {
    // The reply reaches scmd31002Handler of the model, which takes in the new privilege.
    NetMgr.getInstance().sendOnce(NProtoNum.S31002, { gift_id });
  }
}
