import type { Node } from '../../engine/display/Node';
import type { Listener } from '../../engine/events/EventDispatcher';
import { Touch } from '../../engine/events/TouchEvent';
import { clock } from '../../engine/time/clock';
import { COMPLETE } from '../../engine/ui/Component';
import { NetMgr } from '../../net/NetMgr';
import { type Received, whole } from '../../net/received';
import type { RecvSchemas } from '../../net/schema';
import type { CtrlBase } from '../CtrlBase';
import type { EventName, Hears } from '../event';
import type { ModelBase } from '../ModelBase';
import { Schedule } from '../Schedule';
import { CommonUtils, type EBtnSoundType } from '../utils/CommonUtils';
import { getTarget, type GuideStep } from './GuideStep';
import type { ETurn } from './Turns';
import { ViewBase } from './ViewBase';

export type ViewClass = new () => ViewUiBase;

/** Milliseconds that it takes to notice something new. */
const GLANCE = 600;

interface ListenerRecord {
  model: ModelBase;
  type: EventName;
  func: Hears<EventName>;
  object: object | undefined;
}

/** The base of every window, popup and page: knows its feature's controller and model and cleans up after itself. */
export class ViewUiBase extends ViewBase {
  /** A question to the player: other windows neither close it nor come up over it. */
  readonly waitsForAnswer: boolean = false;
  /** Of all that comes up by itself the first that waits until the player has seen this. */
  readonly holdsUp: ETurn | undefined;
  readonly openedAt = clock();
  private seenSince = 0;
  protected m_curCtrl: CtrlBase | null | undefined;
  protected m_curModel: ModelBase | null | undefined;
  private m_isMainDown = true;
  private m_listenersGroup: ListenerRecord[] = [];
  private m_objListenersGroup: Node[] | undefined;
  private readonly heardMessages: (() => void)[] = [];

  /** While its pictures are on their way a window isn't drawn: taps meet what the player still sees. */
  override findTouched(x: number, y: number): Node | true | undefined {
    return this.view.renderable ? super.findTouched(x, y) : undefined;
  }

  override comesIntoSight(): void {
    super.comesIntoSight();
    this.seenSince = clock();
  }

  /** The second half of a double tap belongs to what was there before. */
  protected get hasJustCome(): boolean {
    return clock() - this.seenSince < GLANCE;
  }

  /** What comes up by itself may come between two taps. */
  override get isUnseen(): boolean {
    return super.isUnseen || (this.holdsUp !== undefined && this.hasJustCome);
  }

  /** Tells the model's listeners. */
  sendViewEvent<Event extends EventName>(type: Event, ...values: Event['tells']): void {
    this.m_curModel?.sendEvent(type, ...values);
  }

  /** Takes a controller and its model: the first line of a view's constructor. */
  protected follow(ctrl: CtrlBase): void {
    this.m_curCtrl = ctrl;
    this.m_curModel = ctrl.getCurlModel();
  }

  setCtrl(ctrl: CtrlBase | null | undefined): void {
    this.m_curCtrl = ctrl;
  }

  setModel(model: ModelBase | null | undefined): void {
    this.m_curModel = model;
  }

  /** True opens below the top bar, false above everything. */
  get isMainDown(): boolean {
    return this.m_isMainDown;
  }

  set isMainDown(value: boolean) {
    this.m_isMainDown = value;
  }

  /** Hears the view's own model until the view is destroyed. */
  addDataEventListener<Event extends EventName>(type: Event, handler: Hears<Event>, target?: object): void {
    this.hearModel(this.m_curModel, type, handler, target);
  }

  /** Hears another feature until the view is destroyed. */
  protected hear<Event extends EventName>(ctrl: CtrlBase, type: Event, handler: Hears<Event>): void {
    this.hearModel(ctrl.getCurlModel(), type, handler, this);
  }

  private hearModel(model: ModelBase | null | undefined, type: EventName, handler: Hears<EventName>, target?: object): void {
    if (!model) return;
    model.addEventListener(type, handler, target);
    this.m_listenersGroup.push({ model, type, func: handler, object: target });
  }

  /** Hears a message of the server until the view is destroyed. */
  protected onMessage<Id extends keyof RecvSchemas>(id: Id, handler: (data: Received<Id>) => void): void {
    const listener = whole(id, handler.bind(this));
    NetMgr.getInstance().addNetEventListener(id, listener, this);
    this.heardMessages.push(() => NetMgr.getInstance().removeNetEventListener(id, listener, this));
  }

  removeAllDataListener(): void {
    for (const { model, type, func, object } of this.m_listenersGroup) model.removeEventListener(type, func, object);
    this.m_listenersGroup = [];
  }

  /** Hears an object, one handler an event type, until the view is destroyed. */
  addObjEvtListener(object: Node | undefined, type: string, handler: Listener, target?: object): void {
    if (!object) return;
    CommonUtils.addEvtListener(object, type, handler, target);
    this.m_objListenersGroup ??= [];
    if (!this.m_objListenersGroup.includes(object)) this.m_objListenersGroup.push(object);
  }

  removeAllObjEvtListener(): void {
    const objects = this.m_objListenersGroup ?? [];
    this.m_objListenersGroup = undefined;
    for (const object of objects) {
      CommonUtils.removeEvtListener(object);
      CommonUtils.unRegUiClickEffect(object);
    }
  }

  /** Makes something a button: it grows under the finger, clicks, and calls the handler; until the view is destroyed. */
  protected addClick(object: Node | undefined, handler: Listener, scale?: number, sound?: EBtnSoundType): void {
    CommonUtils.regUiClickEffect(object, scale, sound);
    this.addObjEvtListener(object, Touch.tap, handler, this);
  }

  /** Calls back once, unless the view is destroyed before. The number is for `stop`. */
  protected after(delayMs: number, callback: () => void): number {
    return Schedule.getInstance().onceCall(delayMs, callback, this);
  }

  /** Calls back again and again until the view is destroyed; with 0 in every frame. */
  protected every(periodMs: number, callback: () => void): number {
    return Schedule.getInstance().timesCall(periodMs, 0, callback, this);
  }

  protected stop(timer: number): void {
    Schedule.getInstance().removeTimesCall(timer);
  }

  override onDestroy(): void {
    super.onDestroy();
    Schedule.getInstance().removeTimesCallsOf(this);
    this.removeEventListener(COMPLETE, this.skinLoadComplete, this);
    this.removeAllDataListener();
    this.removeAllObjEvtListener();
    for (const stopHearing of this.heardMessages.splice(0)) stopHearing();
    this.m_curCtrl = undefined;
    this.m_curModel = undefined;
  }

  /** A step of the tutorial leads to this view. Where it lets the player close it, the place for that is there only now. */
  guideProgress(step: GuideStep): void {
    const place = step.targetPath.endsWith('guideClose') && getTarget(step, this);
    if (place) place.visible = true;
  }

  /**
   * The control of a step, as it stands now; nothing while it isn't there. The tutorial asks in every frame: lists scroll,
   * pages come late. Views whose paths begin with a page or lead into a list's row answer for themselves.
   */
  guideTarget(step: GuideStep): Node | undefined {
    return getTarget(step, this);
  }

  /** A guide that begins anew leads to what the player has done before: where a second tap would undo it, it goes on. */
  isGuideStepDone(_step: GuideStep): boolean {
    return false;
  }
}
