import { BaseEvent } from '../engine/events/BaseEvent';

/** A change that a model announces. A model hands its listeners the values themselves. */
export class NotifyViewEvent extends BaseEvent {
  private m_dataArray: unknown[] | undefined;

  constructor(type: string) {
    super(type);
  }

  setData(...items: unknown[]): void {
    if (items.length) (this.m_dataArray ??= []).push(...items);
  }

  /** Absent when the event carries no values. */
  getDataArray(): unknown[] | undefined {
    return this.m_dataArray;
  }

  destroy(): void {
    if (this.m_dataArray) this.m_dataArray.length = 0;
    this.m_dataArray = undefined;
  }
}
