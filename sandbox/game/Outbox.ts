import type { Payload, RecvSchemas } from '../../src/net/schema';

/** Whoever hears the server's messages. */
export interface Client {
  send<Id extends keyof RecvSchemas>(id: Id, data: Payload<RecvSchemas[Id]>): void;
}

/** In which order the client expects to hear what a request has changed; the answers come before the last of it. */
export enum ETold {
  role,
  goods,
  notice,
  heroesGone,
  heroes,
  lineUps,
  /** From here on behind all answers. */
  levels,
  guides,
}

/** A kind of change, and how the client is told all that has changed, in one go. */
export interface Change<Key, Value> {
  order: ETold;
  tell(changed: ReadonlyMap<Key, Value>, client: Client): void;
  /** Also what happened while the player was away is told: he can't find it anywhere else. */
  waits?: true;
}

/** What a player's client will hear once the request is over: first what has changed, then the answers. */
export class Outbox {
  private readonly changes = new Map<Change<unknown, unknown>, Map<unknown, unknown>>();
  private readonly answers = new Map<string, (client: Client) => void>();
  private isDue = false;

  /** `client` gives nobody while the player can't hear. */
  constructor(private readonly client: () => Client | undefined) {}

  /** The changes of this kind that are still to be told: put yours in. */
  changed<Key, Value>(kind: Change<Key, Value>): Map<Key, Value> {
    let changes = this.changes.get(kind as Change<unknown, unknown>);
    if (!changes) this.changes.set(kind as Change<unknown, unknown>, (changes = new Map()));
    this.sendSoon();
    return changes as Map<Key, Value>;
  }

  /** See `Player.send`. */
  answer<Id extends keyof RecvSchemas>(id: Id, data: Payload<RecvSchemas[Id]>, about = 0): void {
    const key = `${id} ${about}`;
    this.answers.delete(key);
    this.answers.set(key, (client) => client.send(id, data));
    this.sendSoon();
  }

  /** Whatever happens outside a request goes out by itself. */
  private sendSoon(): void {
    if (this.isDue) return;
    this.isDue = true;
    queueMicrotask(() => {
      this.isDue = false;
      this.flush();
    });
  }

  flush(): void {
    const client = this.client();
    if (!client) return;
    const changes = [...this.changes].sort(([a], [b]) => a.order - b.order);
    const answers = [...this.answers.values()];
    this.changes.clear();
    this.answers.clear();
    const isLate = ([{ order }]: (typeof changes)[number]) => order >= ETold.levels;
    for (const [kind, changed] of changes.filter((change) => !isLate(change))) kind.tell(changed, client);
    for (const answer of answers) answer(client);
    for (const [kind, changed] of changes.filter(isLate)) kind.tell(changed, client);
  }

  /** The client fetches everything anew: only what waits is still news. */
  startAnew(): void {
    this.answers.clear();
    for (const kind of this.changes.keys()) if (!kind.waits) this.changes.delete(kind);
  }
}
