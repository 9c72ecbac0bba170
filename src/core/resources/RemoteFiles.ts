import { contained, reportError } from '../../engine/errors';
import type { ResourceType } from '../../engine/formats/resources';
import { loader } from '../../engine/resources/Loader';
import type { Need } from '../../engine/resources/line';
import { clock } from '../../engine/time/clock';
import { ticker } from '../../engine/time/Ticker';
import { EResHttpItemType, EResHttpType } from './NResMgrConst';

/** Called with the resource, or nothing when it can't be had, and its path. */
export type RemoteCallback = (asset: unknown, path: string) => void;

/** An owner who asks for others tells whether any of them is on the screen. */
export interface Viewer {
  isSeen(path: string): boolean;
}

interface Request {
  path: string;
  kind: EResHttpItemType;
  owner: object | undefined;
  type: ResourceType | undefined;
  need: Need;
  callback: RemoteCallback | undefined;
}

/** Its figures and its sharp pictures. */
const ON_THE_LAND = new Set([EResHttpItemType.mc, EResHttpItemType.tile]);

const TYPES: Record<string, ResourceType> = {
  json: 'json',
  manifest: 'json',
  jpg: 'image',
  png: 'image',
  jmap: 'bin',
  m4a: 'sound',
};

const RECYCLE_TIME = 240_000;

/** Downloads so many files at a time. Of those that wait the first kinds stand in front, each kind in its order of arrival. */
class Channel {
  readonly queue: Request[] = [];
  running = 0;

  constructor(
    private readonly atOnce: number,
    private readonly first: readonly EResHttpItemType[] = [],
  ) {}

  get isFree(): boolean {
    return this.running < this.atOnce;
  }

  get isIdle(): boolean {
    return !this.running && !this.queue.length;
  }

  add(request: Request): void {
    if (request.kind === EResHttpItemType.mini) {
      this.queue.unshift(request);
      return;
    }
    const rank = this.rank(request);
    const behind = this.queue.findIndex((other) => this.rank(other) > rank);
    this.queue.splice(behind < 0 ? this.queue.length : behind, 0, request);
  }

  /** What only closed screens have asked for comes last. */
  next(): Request {
    const seen = this.queue.findIndex(({ owner, path }) => (owner as Partial<Viewer>)?.isSeen?.(path) ?? true);
    return this.queue.splice(Math.max(seen, 0), 1)[0];
  }

  private rank({ kind }: Request): number {
    const place = this.first.indexOf(kind);
    return place < 0 ? this.first.length : place;
  }
}

/** Files that are fetched when somebody asks for them: over four channels, counted by who holds them, freed by a sweep. */
export class RemoteFiles {
  /** Loaded paths: 1 is the cache's own hold, every user adds one. */
  readonly holds = new Map<string, number>();
  /** Lists show many icons at once. */
  private readonly channels: Partial<Record<EResHttpType, Channel>> = {
    [EResHttpType.map]: new Channel(6),
    [EResHttpType.model]: new Channel(6, [EResHttpItemType.bones]),
    [EResHttpType.effect]: new Channel(6, [EResHttpItemType.roundFightEft, EResHttpItemType.uiEft]),
    [EResHttpType.icon]: new Channel(12, [EResHttpItemType.sound]),
  };
  private readonly all = Object.values(this.channels);
  /** Idle channels that carry the load of busy ones, in the order in which they are asked. */
  private readonly lenders = [EResHttpType.effect, EResHttpType.model, EResHttpType.map].map((type) => this.channels[type]!);
  private readonly loading = new Set<Request>();
  private isLandSeen = true;
  private sweepsAt = Infinity;

  constructor(private readonly urlOf: (path: string) => string) {}

  /** From now on those that wait get their turn. */
  start(): void {
    this.sweepsAt = clock() + RECYCLE_TIME;
    ticker.add(this.tick, this);
  }

  load(
    path: string,
    channelType: EResHttpType,
    kind: EResHttpItemType,
    owner: object | undefined,
    callback?: RemoteCallback,
    target?: object,
    need: Need = 'now',
  ): void {
    const waits = (request: Request) => request.path === path && request.owner === owner;
    if (this.all.some(({ queue }) => queue.some(waits)) || [...this.loading].some(waits)) return;
    const type = TYPES[path.slice(path.lastIndexOf('.') + 1)];
    const request = { path, kind, owner, type, need, callback: callback && target ? callback.bind(target) : callback };
    if (this.holds.has(path)) {
      this.deliver(request);
      return;
    }
    const channel = this.channels[channelType];
    if (!channel) return;
    // What comes ahead of its use waits in the line of all downloads, and takes nobody's place here.
    if (need !== 'now') {
      this.fetch(undefined, request);
      return;
    }
    const free = channel.isFree ? channel : this.findLender(channel);
    if (free) this.fetch(free, request);
    else channel.add(request);
  }

  private deliver({ path, callback }: Request): void {
    if (!callback) return;
    this.hold(path);
    callback(loader.getRes(this.urlOf(path)), path);
  }

  private hold(path: string): void {
    this.holds.set(path, (this.holds.get(path) ?? 0) + 1);
  }

  private findLender(busy: Channel): Channel | undefined {
    return this.lenders.find((channel) => channel !== busy && channel.isIdle);
  }

  private fetch(channel: Channel | undefined, request: Request): void {
    const { path, type } = request;
    if (!type) {
      reportError(new Error('no way to load this kind of file'), path);
      return;
    }
    if (this.holds.has(path)) {
      this.deliver(request);
      return;
    }
    if (channel) channel.running++;
    this.loading.add(request);
    loader.getResByUrl(this.urlOf(path), type, (asset) => this.arrived(channel, request, asset), this.needOf(request));
  }

  private needOf({ need, kind }: Request): Need {
    return need === 'now' && !this.isLandSeen && ON_THE_LAND.has(kind) ? 'soon' : need;
  }

  /** While windows hide the land below them, its pictures let others go first. */
  setLandSeen(isSeen: boolean): void {
    this.isLandSeen = isSeen;
    if (!isSeen) return;
    for (const { kind, path } of this.loading) if (ON_THE_LAND.has(kind)) loader.hurry(this.urlOf(path));
  }

  private arrived(channel: Channel | undefined, request: Request, asset: unknown): void {
    if (channel) channel.running--;
    const { path, callback } = request;
    const isThere = asset !== undefined;
    if (isThere && !this.holds.has(path)) this.hold(path);
    if (!this.loading.delete(request) || !callback) return;
    if (isThere) this.hold(path);
    contained(`the arrival of ${path}`, () => callback(asset, path));
  }

  private tick(): void {
    if (this.isAnybodyWaiting()) this.loadWaiting();
    if (clock() >= this.sweepsAt) this.sweep();
  }

  /** Asked in every frame: a loop by index leaves no garbage behind. */
  private isAnybodyWaiting(): boolean {
    for (let i = 0; i < this.all.length; i++) if (this.all[i].queue.length) return true;
    return false;
  }

  private loadWaiting(): void {
    for (const channel of this.all) while (channel.queue.length && channel.isFree) this.fetch(channel, channel.next());
    for (const channel of this.all) {
      const lent = channel.queue.length ? this.findLender(channel) : undefined;
      if (lent) this.fetch(lent, channel.next());
    }
  }

  /** Nobody waits for anything. */
  get isQuiet(): boolean {
    return this.all.every(({ isIdle }) => isIdle);
  }

  /** Frees what nobody holds any more. */
  sweep(): void {
    for (const path of [...this.holds.keys()]) this.free(path);
    this.sweepsAt = clock() + RECYCLE_TIME;
  }

  free(path: string): void {
    if (this.holds.get(path) !== 1) return;
    this.holds.delete(path);
    loader.destroyRes(this.urlOf(path));
  }

  /** Takes back the owner's request, or else gives up one hold; the cache's own is never given up here. */
  remove(path: string, owner?: object): void {
    if (owner && this.takeBack(path, owner)) return;
    const count = this.holds.get(path);
    if (count !== undefined && count > 1) this.holds.set(path, count - 1);
  }

  private takeBack(path: string, owner: object): boolean {
    const isMeant = (request: Request) => request.path === path && request.owner === owner;
    for (const { queue } of this.all) {
      const at = queue.findIndex(isMeant);
      if (at < 0) continue;
      queue.splice(at, 1);
      return true;
    }
    const request = [...this.loading].find(isMeant);
    return request !== undefined && this.loading.delete(request);
  }
}
