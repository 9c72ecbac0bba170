import type { BaseEvent } from '../engine/events/BaseEvent';
import { EventDispatcher, type Listener } from '../engine/events/EventDispatcher';
import type { EventName, Hears } from './event';
import { NotifyViewEvent } from './NotifyViewEvent';

/** Models are listened to by typed events alone. */
const Dispatcher = EventDispatcher as new () => Omit<
  EventDispatcher,
  'addEventListener' | 'addOnceListener' | 'removeEventListener'
>;

/** Holds a feature's data and tells its views of changes. */
export class ModelBase extends Dispatcher {
  declare addEventListener: <Event extends EventName>(
    type: Event,
    listener: Hears<Event>,
    target?: object,
    priority?: number,
  ) => void;
  declare removeEventListener: <Event extends EventName>(type: Event, listener: Hears<Event>, target?: object) => void;

  sendEvent<Event extends EventName>(type: Event, ...values: Event['tells']): void {
    const event = new NotifyViewEvent(type);
    event.setData(...values);
    this.dispatchEvent(event);
  }

  /** Listeners get the values themselves. */
  protected callListener(listener: Listener, target: object | undefined, event: BaseEvent): void {
    const values = (event as NotifyViewEvent).getDataArray() ?? [];
    (listener as (...values: unknown[]) => void).apply(target, values);
  }
}
