import type { ViewClass } from '../core/views/ViewUiBase';

const PARTS = [() => import('./mainWindows'), () => import('./otherWindows')];

/** Brings most windows after the town, for which nobody shall wait because of them. */
export class LaterWindows {
  /** How many parts are there. */
  private arrived = 0;
  private coming: Promise<void> | undefined;

  /** They are added to those that are there from the beginning. */
  constructor(private readonly views: Map<string, ViewClass>) {}

  /** The next part; nothing once all are there. One that was lost on its way is asked for again. */
  next(): Promise<void> | undefined {
    if (this.arrived === PARTS.length) return undefined;
    return (this.coming ??= this.load().finally(() => (this.coming = undefined)));
  }

  async all(): Promise<void> {
    for (let next = this.next(); next; next = this.next()) await next;
  }

  private async load(): Promise<void> {
    const { found } = await PARTS[this.arrived]();
    for (const [id, type] of Object.values(found).flatMap((windows) => Object.entries(windows))) {
      if (this.views.has(id)) throw new Error(`two features bring "${id}"`);
      this.views.set(id, type);
    }
    this.arrived++;
  }
}
