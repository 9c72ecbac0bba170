import { BaseEvent } from '../engine/events/BaseEvent';

/** A change that a model announces. Listeners read the values by their place and leave the list as it is. */
export class NotifyViewEvent extends BaseEvent {
  private m_dataArray: unknown[] | undefined;

  constructor(type: string) {
    super(type);
  }

  setData(...items: unknown[]): void {
    if (items.length) (this.m_dataArray ??= []).push(...items);
  }

  /** Absent when the event carries no values. Say which values are expected: `getDataArray<[number, string]>()`. */
  getDataArray<T extends unknown[] = unknown[]>(): T {
    return this.m_dataArray as T;
  }

  destroy(): void {
    if (this.m_dataArray) this.m_dataArray.length = 0;
    this.m_dataArray = undefined;
  }
}
