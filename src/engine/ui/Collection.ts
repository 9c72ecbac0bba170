import { BaseEvent } from '../events/BaseEvent';
import { EventDispatcher } from '../events/EventDispatcher';

/** A record that tells a row to give back what it holds; the row is then about to be removed. */
export const RELEASE = 'release';

export class CollectionEvent extends BaseEvent {
  static readonly TYPE = 'collectionChange';

  constructor(
    readonly kind: 'add' | 'remove' | 'replace' | 'refresh' | 'reset',
    readonly index = 0,
  ) {
    super(CollectionEvent.TYPE);
  }
}

/** An observable list: what shows it hears of every change at once. */
export class Collection<T> extends EventDispatcher {
  private items: T[];

  constructor(source: readonly T[] = []) {
    super();
    this.items = [...source];
  }

  get length(): number {
    return this.items.length;
  }

  get source(): readonly T[] {
    return this.items;
  }

  set source(source: readonly T[]) {
    this.items = [...source];
    this.tell('reset');
  }

  getItemAt(index: number): T | undefined {
    return this.items[index];
  }

  addItem(item: T): void {
    this.addItemAt(item, this.items.length);
  }

  addItemAt(item: T, index: number): void {
    const at = Math.max(0, Math.min(index, this.items.length));
    this.items.splice(at, 0, item);
    this.tell('add', at);
  }

  replaceItemAt(item: T, index: number): void {
    if (index < 0 || index >= this.items.length) return;
    this.items[index] = item;
    this.tell('replace', index);
  }

  removeItemAt(index: number): T | undefined {
    if (index < 0 || index >= this.items.length) return undefined;
    const [item] = this.items.splice(index, 1);
    this.tell('remove', index);
    return item;
  }

  removeAll(): void {
    this.items = [];
    this.tell('reset');
  }

  /** The records have changed inside: every row shows its own again. */
  refresh(): void {
    this.tell('refresh');
  }

  private tell(kind: CollectionEvent['kind'], index?: number): void {
    if (this.hasEventListener(CollectionEvent.TYPE)) this.dispatchEvent(new CollectionEvent(kind, index));
  }
}
