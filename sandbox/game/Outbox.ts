import { contained } from '../../src/engine/errors';
import type { Payload, RecvSchemas } from '../../src/net/schema';

/** Whoever hears the server's messages. */
export interface Client {
  send<Id extends keyof RecvSchemas>(id: Id, data: Payload<RecvSchemas[Id]>): void;
}

/** In which order the client expects to hear what a request has changed, and its answers. */
export enum ETold {
  role,
  goods,
  notice,
  heroesGone,
  heroes,
  lineUps,
  answers,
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

const ANSWERS: Change<string, (client: Client) => void> = {
  order: ETold.answers,
  tell(answers, client) {
    for (const answer of answers.values()) answer(client);
  },
};

/** What a player's client will hear once the request is over. */
export class Outbox {
  private readonly changes = new Map<Change<unknown, unknown>, Map<unknown, unknown>>();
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
    const answers = this.changed(ANSWERS);
    answers.delete(key);
    answers.set(key, (client) => client.send(id, data));
  }

  /** Whatever happens outside a request goes out by itself. */
  private sendSoon(): void {
    if (this.isDue) return;
    this.isDue = true;
    queueMicrotask(() => {
      this.isDue = false;
      contained('telling a player', () => this.flush());
    });
  }

  flush(): void {
    const client = this.client();
    if (!client) return;
    const changes = [...this.changes].sort(([a], [b]) => a.order - b.order);
    this.changes.clear();
    for (const [kind, changed] of changes) kind.tell(changed, client);
  }

  /** The client fetches everything anew: only what waits is still news. */
  startAnew(): void {
    for (const kind of this.changes.keys()) if (!kind.waits) this.changes.delete(kind);
  }
}
