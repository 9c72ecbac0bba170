import { questions, takes } from './schema';

export interface Request {
  id: number;
  data: object;
}

/** What is done once. */
interface Deed {
  id: number;
  /** What it is about. */
  thing: string;
  /** Heartbeats that were answered since. */
  beats: number;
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
  /** Those of them that aren't done again before their answer, the oldest first. */
  private deeds: Deed[] = [];
  /** Questions that went down with a connection. */
  private lost: Request[] = [];

  add(request: Request): void {
    this.requests.push(request);
  }

  /** False when it is under way already: the same thing or, where one deed waits for the last, any other. */
  await({ id, data }: Request): boolean {
    const thing = JSON.stringify(data);
    if (this.deeds.some((deed) => deed.id === id && (!takes.has(id) || deed.thing === thing))) return false;
    this.deeds.push({ id, thing, beats: 0 });
    return true;
  }

  isAwaited(id: number): boolean {
    return this.deeds.some((deed) => deed.id === id);
  }

  isAsked(id: number): boolean {
    return this.requests.some((request) => request.id === id);
  }

  get isOwed(): boolean {
    return this.requests.some(({ id }) => blockOf(id) !== LOGIN);
  }

  /** The player has been waiting for some seconds. */
  get isLate(): boolean {
    const oldest = this.requests.findIndex(({ id }) => blockOf(id) !== LOGIN);
    if (oldest < 0) return false;
    const beats = this.requests.slice(oldest).filter(({ id }) => id === HEARTBEAT).length;
    const deed = this.deeds.find(({ id }) => id === this.requests[oldest].id);
    return beats + (deed?.beats ?? 0) >= SOON;
  }

  /**
   * The server answers one request after the other: an answer or a refusal is for the oldest that it fits, and its
   * heartbeat tells that those before it are done. What comes unasked may free a deed too early, but none too late.
   */
  answered(id: number): void {
    const fits = (deed: Deed) => deed.id === id || (saysFailed(id) && blockOf(deed.id) === blockOf(id));
    const done = this.deeds.findIndex(fits);
    if (done >= 0) this.deeds.splice(done, 1);
    if (id === HEARTBEAT) this.deeds = this.deeds.filter((deed) => deed.beats++ < PATIENCE);
    const at = this.requests.findIndex((request) => request.id === id);
    const isOpen = (request: Request, place: number) =>
      place > at || (place < at && (id !== HEARTBEAT || this.isAwaited(request.id)));
    if (at >= 0) this.requests = this.requests.filter(isOpen);
  }

  /** Nobody answers any more what was asked so far. */
  lose(): void {
    this.lost.push(...this.requests.filter(({ id }) => questions.has(id) && blockOf(id) !== LOGIN && !this.isAwaited(id)));
    this.requests = [];
    this.deeds = [];
  }

  takeLost(): readonly Request[] {
    this.lose();
    return this.lost.splice(0);
  }

  clear(): void {
    this.takeLost();
  }
}
