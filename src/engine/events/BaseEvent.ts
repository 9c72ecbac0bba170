import type { EventDispatcher } from './EventDispatcher';

/** What listeners receive. One object serves all listeners of one dispatch. */
export class BaseEvent {
  /** The dispatcher on which it was raised. */
  target: EventDispatcher | undefined;
  /** The dispatcher whose listeners run right now. */
  currentTarget: EventDispatcher | undefined;
  private stopped = false;

  constructor(
    readonly type: string,
    readonly bubbles = false,
    readonly cancelable = false,
  ) {}

  /** Ancestors don't hear it. */
  stopPropagation(): void {
    this.stopped = true;
  }

  get isStopped(): boolean {
    return this.stopped;
  }
}
