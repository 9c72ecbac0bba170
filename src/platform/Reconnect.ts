import { clientTables } from '../core/clientTables';
import { eachController } from '../core/eachController';
import { Schedule } from '../core/Schedule';
import { EStateGroup } from '../core/state/EStateGroup';
import { StateMgr } from '../core/state/StateMgr';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import { contained } from '../engine/errors';
import { clock } from '../engine/time/clock';
import { Scroller } from '../engine/ui/Scroller';
import type { NetEvent } from '../net/NetEvent';
import { NetMgr } from '../net/NetMgr';
import { errorCode } from '../net/NNetConst';

/** How long the client tries by itself, and after how long it gives up whatever the attempts do. */
const ATTEMPT_BUDGET = 7000;
const GIVE_UP_TIME = 10_000;
/** Milliseconds between the questions of two features: what the player does meanwhile is answered between them. */
const QUESTION_PACE = 100;
/** A server that refuses the way back this often in a row won't take it. */
const MAX_REFUSALS = 3;

/**
 * Brings the player back into the running game after the connection broke: it connects again and again, then leaves the
 * choice to the player. Windows and data stay as they were.
 */
export class Reconnect {
  private m_isReconnecting = false;
  /** An outage is under way, from its first close until the player is back or has given up. */
  private m_isAutoReconnect = false;
  private m_autoReconncetTime = ATTEMPT_BUDGET;
  /** When the budget was last charged; 0 while it isn't. */
  private m_curSystemTime = 0;
  private m_isCloseDirect = false;
  private m_directCallIndex = 0;
  private refusals = 0;
  /** The timer by which features ask one after the other. */
  private asking = 0;

  constructor(private readonly backToLogin: () => void) {
    Scroller.isNothingNew = () => NetMgr.getInstance().isRepeating;
  }

  get isReconnecting(): boolean {
    return this.m_isReconnecting;
  }

  get isOutage(): boolean {
    return this.m_isAutoReconnect;
  }

  /** The connection closed on its own while the player was in the game or on the way into it. */
  recvSocketClosed(): void {
    this.stopAsking();
    if (!this.m_isAutoReconnect) {
      this.m_isAutoReconnect = true;
      if (StateMgr.getInstance().isCurState(EStateGroup.main)) this.handleBeforeReconnect();
    }
    if (this.m_autoReconncetTime <= 0) {
      this.giveUp();
      return;
    }
    if (ViewMgr.getInstance().isUpViewVisible(ViewConst.disconnectUi)) return;
    this.reconnectServer();
    if (this.m_curSystemTime) return;
    this.m_curSystemTime = clock();
    Schedule.getInstance().addFrameCall(this.reconncetTick, this);
  }

  /** Leaves the choice to the player. */
  giveUp(): void {
    this.removeCloseDirectCall();
    this.resetBudget();
    ViewMgr.getInstance().closeUpView(ViewConst.reconnectUi);
    ViewMgr.getInstance().showUpView(ViewConst.disconnectUi);
  }

  /** One attempt; `fresh` drops whatever the last one left behind. */
  reconnectServer(fresh = false): void {
    ViewMgr.getInstance().closeUpView(ViewConst.disconnectUi);
    ViewMgr.getInstance().showUpView(ViewConst.reconnectUi);
    const net = NetMgr.getInstance();
    if (net.isConnecting()) {
      // Its close comes back here and begins the attempt.
      net.closeSocket();
      return;
    }
    if (fresh) net.resetSocket();
    net.connectServer();
    this.m_isReconnecting = true;
    if (this.m_isCloseDirect) return;
    this.m_isCloseDirect = true;
    this.m_directCallIndex = Schedule.getInstance().onceCall(GIVE_UP_TIME, this.directShowDisconnect, this);
  }

  private reconncetTick(): void {
    if (!this.m_isReconnecting) return;
    const now = clock();
    this.m_autoReconncetTime -= now - this.m_curSystemTime;
    this.m_curSystemTime = now;
    if (this.m_autoReconncetTime > 0) return;
    this.m_autoReconncetTime = 0;
    Schedule.getInstance().removeFrameCall(this.reconncetTick, this);
  }

  private directShowDisconnect(): void {
    this.m_isCloseDirect = false;
    this.m_directCallIndex = 0;
    if (this.m_isAutoReconnect) this.giveUp();
  }

  private removeCloseDirectCall(): void {
    Schedule.getInstance().removeTimesCall(this.m_directCallIndex);
    this.m_directCallIndex = 0;
    this.m_isCloseDirect = false;
  }

  private resetBudget(): void {
    Schedule.getInstance().removeFrameCall(this.reconncetTick, this);
    this.m_autoReconncetTime = ATTEMPT_BUDGET;
    this.m_curSystemTime = 0;
  }

  /** Nothing of the attempts is left: no timer, no view. */
  finishReconnect(): void {
    this.m_isReconnecting = false;
    this.resetBudget();
    this.removeCloseDirectCall();
    ViewMgr.getInstance().closeUpView(ViewConst.reconnectUi);
    ViewMgr.getInstance().closeUpView(ViewConst.disconnectUi);
  }

  /** The outage is over for good: the player is back, was sent away, or starts anew. */
  endOutage(): void {
    this.finishReconnect();
    this.stopAsking();
    this.m_isAutoReconnect = false;
    this.refusals = 0;
  }

  recvReEnterGame({ netData }: NetEvent<10007>): void {
    if (netData?.code !== errorCode.success) {
      this.finishReconnect();
      if (++this.refusals >= MAX_REFUSALS) {
        this.refusals = 0;
        this.m_autoReconncetTime = 0;
        if (netData?.msg) ViewMgr.getInstance().showTips(netData.msg);
      }
      NetMgr.getInstance().closeSocket();
      return;
    }
    NetMgr.getInstance().setTime(netData.timestamp);
    this.endOutage();
    this.askAnew();
  }

  /**
   * Anything may have changed meanwhile: open windows ask at once for what they show, then every feature for its data. Each
   * question goes out once.
   */
  private askAnew(): void {
    const net = NetMgr.getInstance();
    const lost = net.takeLostQuestions();
    const asked = new Set<string>();
    net.withoutRepeats(() => {
      // What the player still waits for comes first.
      net.repeat(lost);
      this.handleAfterReconnect();
      ViewMgr.getInstance().showAllAnew();
    }, asked);
    const features = clientTables().controllers.requestData.values();
    const askNext = () => {
      const { value: type } = features.next();
      if (!type || !StateMgr.getInstance().isCurState(EStateGroup.main)) this.stopAsking();
      else net.withoutRepeats(() => contained(`${type.name} asks anew`, () => type.getInstance().reqDataBeforeEnter()), asked);
    };
    this.asking = Schedule.getInstance().timesCall(QUESTION_PACE, 0, askNext);
  }

  private stopAsking(): void {
    Schedule.getInstance().removeTimesCall(this.asking);
    this.asking = 0;
  }

  private handleBeforeReconnect(): void {
    eachController('startAutoConnect', (ctrl) => ctrl.startAutoConnect());
  }

  private handleAfterReconnect(): void {
    eachController('finishAutoConnect', (ctrl) => ctrl.finishAutoConnect());
  }

  /** The player had enough of waiting. */
  closeDisconnectUi(): void {
    this.backToLogin();
  }
}
