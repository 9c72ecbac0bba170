import type { Payload, RecvSchemas } from '../../src/net/schema';

export type Say = <Id extends keyof RecvSchemas>(id: Id, data: Payload<RecvSchemas[Id]>) => void;

/** In which order the client expects to hear what a request has changed; the answer comes last. */
export enum ETold {
  role,
  goods,
  goodsGone,
  notice,
  heroesGone,
  heroes,
  lineUps,
}

/**
 * What a player's client will hear once the request is over: each kind of change is told once, however often it changed,
 * then the answers. While the player is away only what says so waits; the rest he finds when he comes back.
 */
export class Outbox {
  private readonly changes = new Map<string, { order: ETold; tell: () => void; waits: boolean }>();
  private readonly answers: (() => void)[] = [];
  private isDue = false;

  constructor(private readonly isHeard: () => boolean) {}

  /** `tell` is called at the end and says how things stand then. */
  changed(order: ETold, key: string, tell: () => void, waits = false): void {
    if (!this.changes.has(key)) this.changes.set(key, { order, tell, waits });
    this.sendSoon();
  }

  answer(tell: () => void): void {
    this.answers.push(tell);
    this.sendSoon();
  }

  /** Whatever happens outside a request goes out by itself. */
  private sendSoon(): void {
    if (this.isDue) return;
    this.isDue = true;
    queueMicrotask(() => this.flush());
  }

  flush(): void {
    this.isDue = false;
    const changes = [...this.changes].sort(([, a], [, b]) => a.order - b.order);
    const answers = this.answers.splice(0);
    const isHeard = this.isHeard();
    for (const [key, { tell, waits }] of changes) {
      if (!isHeard && waits) continue;
      this.changes.delete(key);
      if (isHeard) tell();
    }
    if (isHeard) for (const tell of answers) tell();
  }
}
