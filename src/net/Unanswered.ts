import { questions, takes } from './schema';

export interface Request {
  id: number;
  data: object;
}

const HEARTBEAT = 10_010;
/** A server that has answered so many heartbeats won't answer what it was asked before them. */
const PATIENCE = 5;
/** Whoever waits for an answer while so many heartbeats go out begins to wonder. */
const SOON = 2;
/** The ids of one part of the game share their hundred; its last one says that a request failed, but not which. */
const blockOf = (id: number): number => Math.floor(id / 100);
const saysFailed = (id: number): boolean => id % 100 === 99;
const LOGIN = blockOf(HEARTBEAT);

/** What the server has been asked and hasn't answered yet, and what it can't answer any more. */
export class Unanswered {
  /** The oldest first. */
  private requests: Request[] = [];
  /** Deeds that are done once at a time, with the heartbeats that were answered since. */
  private readonly awaited = new Map<number, number>();
  /** What else of the same kind is being taken, the oldest first. */
  private readonly taken = new Map<number, string[]>();
  /** Questions that went down with a connection; nothing when it owed the player no answer at all. */
  private lost: Request[] | undefined;

  add(request: Request): void {
    this.requests.push(request);
  }

  /** False when it is under way already: the same thing, or any other where one deed waits for the last. */
  await({ id, data }: Request): boolean {
    const things = this.isAwaited(id) ? (this.taken.get(id) ?? []) : [];
    const thing = JSON.stringify(data);
    if (this.isAwaited(id) && (!takes.has(id) || things.includes(thing))) return false;
    this.taken.set(id, [...things, thing]);
    this.awaited.set(id, 0);
    return true;
  }

  isAwaited(id: number): boolean {
    return this.awaited.has(id);
  }

  isAsked(id: number): boolean {
    return this.requests.some((request) => request.id === id);
  }

  /** The player has been waiting for some seconds. */
  get isLate(): boolean {
    const oldest = this.requests.findIndex(({ id }) => blockOf(id) !== LOGIN);
    if (oldest < 0) return false;
    const beats = this.requests.slice(oldest).filter(({ id }) => id === HEARTBEAT).length;
    return beats + (this.awaited.get(this.requests[oldest].id) ?? 0) >= SOON;
  }

  /** The server answers one request after the other: its heartbeat tells that those before it are done. */
  answered(id: number): void {
    const things = this.taken.get(id);
    things?.shift();
    if (!things?.length) this.awaited.delete(id);
    for (const [deed, beats] of this.awaited) {
      if (id === HEARTBEAT && beats < PATIENCE) this.awaited.set(deed, beats + 1);
      else if (id === HEARTBEAT || (saysFailed(id) && blockOf(deed) === blockOf(id))) this.awaited.delete(deed);
    }
    const at = this.requests.findIndex((request) => request.id === id);
    if (at < 0) return;
    const isDone = (place: number) => place === at || (id === HEARTBEAT && place < at);
    this.requests = this.requests.filter((request, place) => !isDone(place) || this.awaited.has(request.id));
  }

  /** A new connection begins: nobody answers what was asked before. */
  lose(): void {
    const owed = this.requests.filter(({ id }) => blockOf(id) !== LOGIN);
    if (owed.length) this.lost = [...(this.lost ?? []), ...owed.filter(({ id }) => questions.has(id) && !this.awaited.has(id))];
    this.requests = [];
    this.awaited.clear();
  }

  takeLost(): Request[] | undefined {
    const { lost } = this;
    this.lost = undefined;
    return lost;
  }

  clear(): void {
    this.lose();
    this.takeLost();
  }
}
