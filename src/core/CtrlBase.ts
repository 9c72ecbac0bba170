import type { EventName, Hears } from './event';
import type { ModelBase } from './ModelBase';
import { NetMgr } from '../net/NetMgr';
import { type Received, whole } from '../net/received';
import { type Asked, isRefusal, type Payload, type RecvSchemas, type SendSchemas } from '../net/schema';
import { serverText } from './serverText';
import { type Place, ViewMgr } from './views/ViewMgr';

/** What a refused request says, by one of these names. */
interface Refusal {
  res: number;
  msg?: string | number;
  err_code?: string | number;
  code?: string | number;
}

type Refusable = { [Id in keyof RecvSchemas]: 'res' extends keyof RecvSchemas[Id] ? Id : never }[keyof RecvSchemas];

type Hearer<Id extends keyof RecvSchemas> = (data: Received<Id>, asked: Asked<Id>) => void;

/** A controller class as the lists of controllers hold it. */
export interface CtrlClass {
  readonly name: string;
  readonly prototype: CtrlBase;
  getInstance(): CtrlBase;
}

/**
 * One feature's controller: registers its server messages, sends its requests, opens its views. Lives for the whole
 * run; what belongs to one player is forgotten in `clearCtrlState`.
 */
export class CtrlBase<Model extends ModelBase | null = ModelBase | null> {
  private static readonly instances = new Map<unknown, unknown>();

  /** The one controller of its class. */
  static getInstance<Ctrl>(this: { prototype: Ctrl }): Ctrl {
    let instance = CtrlBase.instances.get(this) as Ctrl | undefined;
    if (!instance) CtrlBase.instances.set(this, (instance = new (this as unknown as new () => Ctrl)()));
    return instance;
  }

  /** Where the player last asked for what another window will show, by the message's id. */
  private static readonly places = new Map<number, Place>();

  protected m_curModel: Model = null as Model;
  private readonly heardMessages = new Set<number>();

  getCurlModel(): Model {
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

  /** Tells the window that shows a result in its own way. When it has closed meanwhile the result is shown plainly. */
  sendResult(type: EventName<[]>, showPlainly: () => void): void {
    if (this.m_curModel?.hasEventListener(type)) this.sendEvent(type);
    else showPlainly();
  }

  /** Opens a window that needs no pictures of its own, or shows it again, and tells it what to show. */
  openWith<Event extends EventName>(viewId: string, event: Event, ...values: Event['tells']): void {
    ViewMgr.getInstance().showView(viewId, [], () => this.sendEvent(event, ...values));
  }

  /**
   * Hears a message of the server for the whole run; one that was cut short is dropped. An answer comes with what was asked
   * for: by then the player may have chosen something else.
   */
  protected onMessage<Id extends keyof RecvSchemas>(id: Id, handler: Hearer<Id>): void {
    if (this.heardMessages.has(id)) return;
    this.heardMessages.add(id);
    const net = NetMgr.getInstance();
    const tell = (data: Received<Id>) => handler.call(this, data, net.askedFor(id));
    net.addNetEventListener(id, whole(id, tell), this);
  }

  /** Asks for what another window will show: `onShown` hears it. */
  askToShow<Id extends keyof SendSchemas>(id: Id, question: Payload<SendSchemas[Id]>): void {
    CtrlBase.places.set(id, ViewMgr.getInstance().fromHere());
    NetMgr.getInstance().sendMsg(id, question);
  }

  /** Hears an answer that opens a window; one that comes when the player has left the place where he asked is dropped. */
  protected onShown<Id extends keyof RecvSchemas>(id: Id, handler: Hearer<Id>): void {
    this.onMessage(id, (data, asked) => {
      const place = CtrlBase.places.get(id);
      // Who taps twice gets two answers.
      if (!NetMgr.getInstance().isAsked(id)) CtrlBase.places.delete(id);
      if (place) place(() => handler.call(this, data, asked));
      else handler.call(this, data, asked);
    });
  }

  /** Hears the answer to a request. A refused one floats its text, and the handler, if there is one, isn't called. */
  protected onReply<Id extends Refusable>(id: Id, handler?: Hearer<Id>): void {
    this.onMessage(id, (data, asked) => {
      const reply = data as Refusal;
      if (!isRefusal(id, reply.res)) {
        handler?.call(this, data, asked);
        return;
      }
      const text = serverText(reply.msg ?? reply.err_code ?? reply.code ?? '');
      if (text) ViewMgr.getInstance().showTips(text);
    });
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
