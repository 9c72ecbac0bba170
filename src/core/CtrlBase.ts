import type { EventName, Hears } from './event';
import type { ModelBase } from './ModelBase';

/** A controller class as the lists of controllers hold it. */
export interface CtrlClass {
  readonly name: string;
  getInstance(): CtrlBase;
}

/**
 * One feature's controller: registers its server messages, sends its requests, opens its views. Lives for the whole
 * run; what belongs to one player is forgotten in `clearCtrlState`.
 */
export class CtrlBase {
  protected m_curModel: ModelBase | null = null;

  getCurlModel(): ModelBase | null {
    return this.m_curModel;
  }

  /** Listens on the model. */
  addEventListener<Event extends EventName>(type: Event, listener: Hears<Event>, target?: object): void {
    this.m_curModel?.addEventListener(type, listener, target);
  }

  /** Tells the views. */
  sendEvent<Event extends EventName>(type: Event, ...values: Event['tells']): void {
    this.m_curModel?.sendEvent(type, ...values);
  }

  /** Register handlers for server messages and listeners on other models; runs again at every login. */
  registerNetListener(): void {}
  /** Send the first requests, when the player has entered the game. */
  reqDataBeforeEnter(): void {}
  /** Forget the data of the player who leaves. */
  clearCtrlState(): void {}
  /** The connection is lost and a reconnect begins. */
  startAutoConnect(): void {}
  /** The player is back in the game after a reconnect. */
  finishAutoConnect(): void {}
  /** The player chose a tab of the feature's window. */
  pageSelect(_tab: number): void {}
}
