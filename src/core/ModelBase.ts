import { EventDispatcher } from '../engine/events/EventDispatcher';
import { NotifyViewEvent } from './NotifyViewEvent';

/** Holds a feature's data and tells its views of changes. */
export class ModelBase extends EventDispatcher {
  /** Absent values are left out and lists are spread one level. */
  sendEvent(type: string, ...values: unknown[]): void {
    const event = new NotifyViewEvent(type);
    for (const value of values) {
      if (value === undefined || value === null) continue;
      if (Array.isArray(value)) event.setData(...value);
      else event.setData(value);
    }
    this.dispatchEvent(event);
  }
}
