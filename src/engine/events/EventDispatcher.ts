import { reportError } from '../errors';
import type { BaseEvent } from './BaseEvent';

interface Entry {
  readonly listener: Listener;
  readonly target: object | undefined;
  readonly priority: number;
  readonly once: boolean;
  removed: boolean;
}

/** Called on the target given with it. Methods of any event class fit, whatever they declare to receive. */
export type Listener = { bivarianceHack(event: BaseEvent): void }['bivarianceHack'];

/**
 * Keeps listeners by event type. The same type, function and target count once: pass methods with their object, not
 * functions made on the spot. Listeners run at once, by priority and then in the order they were added; one removed
 * meanwhile isn't called any more, one added meanwhile hears the next event.
 */
export class EventDispatcher {
  /** Lists are replaced, never changed, so that a running dispatch keeps its own. */
  private listeners: Map<string, readonly Entry[]> | undefined;

  addEventListener(type: string, listener: Listener, target?: object, priority = 0): void {
    this.insert(type, { listener, target, priority, once: false, removed: false });
  }

  /** Hears one event of the type; runs after the listeners that were there before it. */
  addOnceListener(type: string, listener: Listener, target?: object, priority = 0): void {
    this.insert(type, { listener, target, priority, once: true, removed: false });
  }

  private insert(type: string, entry: Entry): void {
    this.listeners ??= new Map();
    const list = this.listeners.get(type) ?? [];
    if (list.some(({ listener, target }) => listener === entry.listener && target === entry.target)) return;
    const after = list.findIndex(({ priority }) => priority < entry.priority);
    this.listeners.set(type, after < 0 ? [...list, entry] : [...list.slice(0, after), entry, ...list.slice(after)]);
  }

  removeEventListener(type: string, listener: Listener, target?: object): void {
    const list = this.listeners?.get(type);
    const entry = list?.find((candidate) => candidate.listener === listener && candidate.target === target);
    if (entry) this.drop(type, entry);
  }

  private drop(type: string, entry: Entry): void {
    entry.removed = true;
    const rest = this.listeners!.get(type)!.filter((other) => other !== entry);
    if (rest.length) this.listeners!.set(type, rest);
    else this.listeners!.delete(type);
  }

  hasEventListener(type: string): boolean {
    return this.listeners?.has(type) ?? false;
  }

  get listenerCount(): number {
    let count = 0;
    for (const list of this.listeners?.values() ?? []) count += list.length;
    return count;
  }

  dispatchEvent(event: BaseEvent): void {
    event.target = this;
    this.notify(event);
  }

  protected callListener(listener: Listener, target: object | undefined, event: BaseEvent): void {
    listener.call(target, event);
  }

  /** Runs this dispatcher's own listeners. A listener's error stops neither the others nor the sender. */
  protected notify(event: BaseEvent): void {
    const list = this.listeners?.get(event.type);
    if (!list) return;
    event.currentTarget = this;
    for (const entry of list) {
      if (entry.removed) continue;
      if (entry.once) this.drop(event.type, entry);
      try {
        this.callListener(entry.listener, entry.target, event);
      } catch (error) {
        reportError(error, `a listener of "${event.type}"`);
      }
    }
  }
}
