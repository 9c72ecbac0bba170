import { questions, takes } from './schema';

export interface Request {
  id: number;
  data: object;
  /** When it was sent, by the engine's clock. */
  at: number;
  /** After a lost connection: the client knows the answer, unless something has changed meanwhile. */
  isRepeat: boolean;
}

/** What is done once. */
interface Deed extends Request {
  /** What it is about. */
  thing: string;
  /** Heartbeats that were answered since. */
  beats: number;
  /** What its answer has made the client ask: what it has changed isn't known before. */
  followUps: Request[];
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
  /** Answered ones whose follow-ups are still open. */
  private settling: Deed[] = [];
  /** The one whose answer is being told just now. */
  private told: Deed | undefined;
  /** What the message that is being told just now answers. */
  beingAnswered: Request | undefined;
  /** Questions that went down with a connection. */
  private lost: Request[] = [];

  add(request: Request): void {
    this.requests.push(request);
    this.told?.followUps.push(request);
  }

  /** False when it is under way already: the same thing or, where one deed waits for the last, any other. */
  await(request: Request, about: unknown = request.data): boolean {
    const { id } = request;
    const thing = JSON.stringify(about);
    if (this.isUnderWay((deed) => deed.id === id && (!takes.has(id) || deed.thing === thing))) return false;
    this.deeds.push({ ...request, thing, beats: 0, followUps: [] });
    return true;
  }

  isAwaited(id: number): boolean {
    return this.isUnderWay((deed) => deed.id === id);
  }

  /** So many of them have no answer yet. */
  countOf(id: number): number {
    return this.deeds.filter((deed) => deed.id === id).length;
  }

  private isUnderWay(isMeant: (deed: Deed) => boolean): boolean {
    return this.deeds.some(isMeant) || this.settling.some((deed) => isMeant(deed) && this.isSettling(deed));
  }

  private isSettling({ followUps }: Deed): boolean {
    return followUps.some((request) => this.requests.includes(request));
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
    const fits = (request: Request) => request.id === id || (saysFailed(id) && blockOf(request.id) === blockOf(id));
    const done = this.deeds.find(fits);
    if (done) {
      this.deeds = this.deeds.filter((deed) => deed !== done);
      this.told = done;
    }
    if (id === HEARTBEAT) {
      for (const deed of this.deeds) deed.beats++;
      this.deeds = this.deeds.filter(({ beats }) => beats <= PATIENCE);
    }
    const at = this.requests.findIndex(done ? (request) => request.id === done.id : fits);
    this.beingAnswered = this.told ?? this.requests[at] ?? this.beingAnswered;
    if (at < 0) return;
    const before = this.requests.slice(0, at);
    const open = id === HEARTBEAT ? before.filter((request) => this.isAwaited(request.id)) : before;
    this.requests = [...open, ...this.requests.slice(at + 1)];
  }

  /** Everybody has heard the answer that came last. */
  settle(): void {
    const answered = this.told ? [...this.settling, this.told] : this.settling;
    this.settling = answered.filter((deed) => this.isSettling(deed));
    this.told = this.beingAnswered = undefined;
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
