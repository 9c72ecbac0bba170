import { contained, reportError } from '../../engine/errors';
import type { ResourceType } from '../../engine/formats/resources';
import { type AssetCallback, loader } from '../../engine/resources/Loader';
import type { Need } from '../../engine/resources/line';
import { clock } from '../../engine/time/clock';
import { ticker } from '../../engine/time/Ticker';
import { GameConfig } from '../GameConfig';
import type { TableName } from '../table';
import { EResHttpItemType, EResHttpType } from './NResMgrConst';

/** Called with the resource, or nothing when it can't be had, and its path. */
export type RemoteCallback = (asset: unknown, path: string) => void;

/**
 * The pictures a window needs before it opens: sheets by bare name ("hero.json"), single pictures by folder and name
 * ("hero/wj_pic_bb.jpg").
 */
export type ViewResList = readonly string[];

interface HttpWaitInfo {
  urlPath: string;
  itemType: EResHttpItemType;
  thisObject: object | undefined;
  infoIndex: number;
  resType: ResourceType | undefined;
  need: Need;
  calback: RemoteCallback | undefined;
}

/** An owner who asks for others tells whether any of them is on the screen. */
export interface Viewer {
  isSeen(path: string): boolean;
}

interface UiLoadInfo {
  isSuccess: boolean;
  paths: string[];
  callback: (success: boolean, viewId: string) => void;
}

interface DesUiResInfo {
  paths: string[];
  waitTime: number;
}

type Channel = Exclude<EResHttpType, EResHttpType.none>;

const CHANNELS: Channel[] = [EResHttpType.map, EResHttpType.model, EResHttpType.effect, EResHttpType.icon];
/** Idle channels that carry the load of busy ones, in the order in which they are asked. */
const LENDERS: Channel[] = [EResHttpType.effect, EResHttpType.model, EResHttpType.map];
/** So many files at a time. Lists show many icons at once. */
const AT_ONCE: Record<Channel, number> = {
  [EResHttpType.map]: 6,
  [EResHttpType.model]: 6,
  [EResHttpType.effect]: 6,
  [EResHttpType.icon]: 12,
};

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
const ICON_ROOT = 'assets/icon/';
const UI_ROOT = 'assets/ui/';

/** One channel's waiting requests. Those of the first kinds stand in front, each kind in its order of arrival. */
class Queue {
  readonly infos: HttpWaitInfo[] = [];

  constructor(private readonly first: readonly EResHttpItemType[] = []) {}

  add(info: HttpWaitInfo): void {
    if (info.itemType === EResHttpItemType.mini) {
      this.infos.unshift(info);
      return;
    }
    const rank = this.rank(info);
    const behind = this.infos.findIndex((other) => this.rank(other) > rank);
    this.infos.splice(behind < 0 ? this.infos.length : behind, 0, info);
  }

  /** What only closed screens have asked for comes last. */
  next(): HttpWaitInfo {
    const seen = this.infos.findIndex(({ thisObject, urlPath }) => (thisObject as Partial<Viewer>)?.isSeen?.(urlPath) ?? true);
    return this.infos.splice(Math.max(seen, 0), 1)[0];
  }

  private rank({ itemType }: HttpWaitInfo): number {
    const place = this.first.indexOf(itemType);
    return place < 0 ? this.first.length : place;
  }
}

/**
 * The client's one entrance to resources. Remote ones are downloaded over four channels, counted by who holds them
 * and freed by a sweep; the pictures of windows are loaded before a window opens and stay a while after it closes.
 */
export class ResMgr {
  private static gResMgr: ResMgr | undefined;
  private static gRemoteInfoIndex = 1;

  static getInstance(): ResMgr {
    return (this.gResMgr ??= new ResMgr());
  }

  private m_resRoot = '';
  /** Loaded paths: 1 is the cache's own hold, every user adds one. */
  private readonly m_remoteResCaches = new Map<string, number>();
  /** How many files each channel is fetching. */
  private readonly m_resHttpStatusGroup = new Map<Channel, number>(CHANNELS.map((channel) => [channel, 0]));
  private readonly queues: Record<Channel, Queue> = {
    [EResHttpType.map]: new Queue(),
    [EResHttpType.model]: new Queue([EResHttpItemType.bones]),
    [EResHttpType.effect]: new Queue([EResHttpItemType.roundFightEft, EResHttpItemType.uiEft]),
    [EResHttpType.icon]: new Queue([EResHttpItemType.sound]),
  };
  private readonly m_loadingRemoteInfos = new Map<number, HttpWaitInfo>();
  private isLandSeen = true;
  private m_recycleTime = RECYCLE_TIME;
  private m_remoteCheckSystemTime = 0;

  private readonly m_uiResCaches = new Map<string, number>();
  private readonly m_uiLoadInfos = new Map<string, UiLoadInfo>();
  private readonly m_uiExistPaths = new Map<string, string[]>();
  private readonly m_desUiResInfos = new Map<string, DesUiResInfo>();
  private m_isTicking = false;
  private m_checkSysTime = 0;

  /** Once the start-up configuration is there. */
  initMgr(): void {
    this.m_resRoot = GameConfig.getInstance().getResRoot() ?? '';
    this.m_recycleTime = RECYCLE_TIME;
    this.m_remoteCheckSystemTime = clock();
    ticker.add(this.loadRemoteResTick, this);
  }

  // ---- Remote resources

  /** Every delivery is a hold, given back with the same path and owner. An owner asks once for a path. */
  loadGameRemoteRes(
    path: string,
    channel: EResHttpType,
    itemType: EResHttpItemType,
    owner: object | undefined,
    callback?: RemoteCallback,
    target?: object,
    need: Need = 'now',
  ): void {
    const waits = (info: HttpWaitInfo) => info.urlPath === path && info.thisObject === owner;
    if (CHANNELS.some((one) => this.queues[one].infos.some(waits)) || [...this.m_loadingRemoteInfos.values()].some(waits)) return;
    const calback = callback && target ? callback.bind(target) : callback;
    if (this.isRemoteResExist(path)) {
      this.deliver(path, calback);
      return;
    }
    const info: HttpWaitInfo = {
      urlPath: path,
      itemType,
      thisObject: owner,
      calback,
      infoIndex: ResMgr.gRemoteInfoIndex++,
      resType: TYPES[path.slice(path.lastIndexOf('.') + 1)],
      need,
    };
    if (channel === EResHttpType.none || !this.queues[channel]) return;
    if (this.isFree(channel)) this.useHttpLoad(channel, info);
    else {
      const lent = this.findLender(channel);
      if (lent) this.useHttpLoad(lent, info);
      else this.queues[channel].add(info);
    }
  }

  private deliver(path: string, callback: RemoteCallback | undefined): void {
    if (!callback) return;
    this.m_remoteResCaches.set(path, this.m_remoteResCaches.get(path)! + 1);
    callback(loader.getRes(this.m_resRoot + path), path);
  }

  private isFree(channel: Channel): boolean {
    return this.m_resHttpStatusGroup.get(channel)! < AT_ONCE[channel];
  }

  /** Nothing remote is on its way or waits. */
  get isQuiet(): boolean {
    return !this.isAnybodyWaiting() && CHANNELS.every((channel) => !this.m_resHttpStatusGroup.get(channel));
  }

  private findLender(busy: Channel): Channel | undefined {
    const isIdle = (channel: Channel) => !this.m_resHttpStatusGroup.get(channel) && !this.queues[channel].infos.length;
    return LENDERS.find((channel) => channel !== busy && isIdle(channel));
  }

  private useHttpLoad(channel: Channel, info: HttpWaitInfo): void {
    if (!info.resType) {
      reportError(new Error('no way to load this kind of file'), info.urlPath);
      return;
    }
    if (this.isRemoteResExist(info.urlPath)) {
      this.deliver(info.urlPath, info.calback);
      return;
    }
    this.m_resHttpStatusGroup.set(channel, this.m_resHttpStatusGroup.get(channel)! + 1);
    this.m_loadingRemoteInfos.set(info.infoIndex, info);
    const arrived = (asset: unknown) => this.finishUseHttpLoad(channel, info, asset);
    loader.getResByUrl(this.m_resRoot + info.urlPath, info.resType, arrived, this.needOf(info));
  }

  private needOf({ need, itemType }: HttpWaitInfo): Need {
    return need === 'now' && !this.isLandSeen && ON_THE_LAND.has(itemType) ? 'soon' : need;
  }

  /** While windows hide the land below them, its pictures let others go first. */
  setLandSeen(isSeen: boolean): void {
    this.isLandSeen = isSeen;
    if (!isSeen) return;
    for (const { itemType, urlPath } of this.m_loadingRemoteInfos.values()) {
      if (ON_THE_LAND.has(itemType)) loader.hurry(this.m_resRoot + urlPath);
    }
  }

  private finishUseHttpLoad(channel: Channel, info: HttpWaitInfo, asset: unknown): void {
    this.m_resHttpStatusGroup.set(channel, this.m_resHttpStatusGroup.get(channel)! - 1);
    const { urlPath: path, infoIndex, calback } = info;
    const arrived = asset !== undefined;
    if (arrived && !this.m_remoteResCaches.has(path)) this.m_remoteResCaches.set(path, 1);
    if (!this.m_loadingRemoteInfos.delete(infoIndex) || !calback) return;
    if (arrived) this.m_remoteResCaches.set(path, this.m_remoteResCaches.get(path)! + 1);
    contained(`the arrival of ${path}`, () => calback(asset, path));
  }

  private loadRemoteResTick(): void {
    if (this.isAnybodyWaiting()) this.loadWaiting();
    const now = clock();
    this.m_recycleTime -= now - this.m_remoteCheckSystemTime;
    this.m_remoteCheckSystemTime = now;
    if (this.m_recycleTime <= 0) this.clearUnuseRemoteRes();
  }

  /** Asked in every frame: a loop by index leaves no garbage behind. */
  private isAnybodyWaiting(): boolean {
    for (let i = 0; i < CHANNELS.length; i++) if (this.queues[CHANNELS[i]].infos.length) return true;
    return false;
  }

  private loadWaiting(): void {
    for (const channel of CHANNELS) {
      const { infos } = this.queues[channel];
      while (infos.length && this.isFree(channel)) this.useHttpLoad(channel, this.queues[channel].next());
    }
    for (const channel of CHANNELS) {
      const { infos } = this.queues[channel];
      const lent = infos.length ? this.findLender(channel) : undefined;
      if (lent) this.useHttpLoad(lent, this.queues[channel].next());
    }
  }

  /** Frees what nobody holds any more. */
  clearUnuseRemoteRes(): void {
    for (const path of [...this.m_remoteResCaches.keys()]) this.clearOneRemoteRes(path);
    this.m_recycleTime = RECYCLE_TIME;
  }

  clearOneRemoteRes(path: string): void {
    if (this.m_remoteResCaches.get(path) !== 1) return;
    this.m_remoteResCaches.delete(path);
    loader.destroyRes(this.m_resRoot + path);
  }

  isRemoteResExist(path: string): boolean {
    return this.m_remoteResCaches.has(path);
  }

  /** Takes back the owner's request, or else gives up one hold; the cache's own is never given up here. */
  removeGameRemoteRes(path: string, owner?: object): void {
    if (owner) {
      const mine = (info: HttpWaitInfo) => info.urlPath === path && info.thisObject === owner;
      for (const channel of CHANNELS) {
        const { infos } = this.queues[channel];
        const at = infos.findIndex(mine);
        if (at >= 0) {
          infos.splice(at, 1);
          return;
        }
      }
      for (const [index, info] of this.m_loadingRemoteInfos) {
        if (!mine(info)) continue;
        this.m_loadingRemoteInfos.delete(index);
        return;
      }
    }
    const count = this.m_remoteResCaches.get(path);
    if (count !== undefined && count > 1) this.m_remoteResCaches.set(path, count - 1);
  }

  loadRemoteIcon(name: string, callback?: RemoteCallback, target?: object, owner?: object, need?: Need): void {
    const { icon } = EResHttpItemType;
    this.loadGameRemoteRes(ICON_ROOT + name, EResHttpType.icon, icon, owner ?? target, callback, target, need);
  }

  removeIcon(name: string, owner?: object): void {
    this.removeGameRemoteRes(ICON_ROOT + name, owner);
  }

  loadRemoteBones(path: string, callback?: RemoteCallback, target?: object, owner?: object): void {
    this.loadGameRemoteRes(path, EResHttpType.model, EResHttpItemType.bones, owner ?? target, callback, target);
  }

  loadRemoteMc(path: string, itemType: EResHttpItemType, callback?: RemoteCallback, target?: object, owner?: object): void {
    const channel = itemType === EResHttpItemType.mc ? EResHttpType.model : EResHttpType.effect;
    this.loadGameRemoteRes(path, channel, itemType, owner ?? target, callback, target);
  }

  // ---- Pictures of windows

  /** Calls back once every entry has come or failed; after a failure the window holds nothing. */
  loadUiUrlRes(
    viewId: string,
    resList: ViewResList,
    callback: (success: boolean, viewId: string) => void,
    target?: object,
  ): void {
    if (this.m_uiLoadInfos.has(viewId)) return;
    const entries = [...new Set(resList)];
    const info: UiLoadInfo = { isSuccess: true, paths: [...entries], callback: callback.bind(target) };
    this.m_uiLoadInfos.set(viewId, info);
    this.keepUiViewRes(viewId);
    for (const entry of entries.reverse()) {
      if (this.m_uiResCaches.has(entry)) {
        if (!this.m_uiExistPaths.get(viewId)?.includes(entry)) this.m_uiResCaches.set(entry, this.m_uiResCaches.get(entry)! + 1);
        this.finishLoadUiRes(viewId, entry, true);
        continue;
      }
      if (loader.getRes(nameOf(this.m_resRoot, entry)) !== undefined) {
        // It came with the start-up groups: others show it too, so no window lets go of it.
        loader.fetchLatePicture(keyOf(entry));
        this.finishLoadUiRes(viewId, entry, true);
        continue;
      }
      const arrived = (asset: unknown) => {
        if (this.m_uiLoadInfos.get(viewId) !== info) {
          // The window was given up while it loaded; somebody else may want the same picture.
          const loads = [...this.m_uiLoadInfos.values()];
          const wanted = this.m_uiResCaches.has(entry) || loads.some(({ paths }) => paths.includes(entry));
          if (!wanted) loader.destroyRes(nameOf(this.m_resRoot, entry));
          return;
        }
        if (asset !== undefined) this.m_uiResCaches.set(entry, (this.m_uiResCaches.get(entry) ?? 0) + 1);
        this.finishLoadUiRes(viewId, entry, asset !== undefined);
      };
      if (entry.endsWith('.json')) loader.getResAsync(keyOf(entry), arrived);
      else if (/\/.*\.(png|jpg)$/.test(entry)) loader.getResByUrl(this.resUiRoot + entry, 'image', arrived);
      else this.finishLoadUiRes(viewId, entry, false);
    }
  }

  private finishLoadUiRes(viewId: string, entry: string, success: boolean): void {
    const info = this.m_uiLoadInfos.get(viewId);
    if (!info) return;
    info.paths = info.paths.filter((path) => path !== entry);
    if (success) {
      const held = this.m_uiExistPaths.get(viewId) ?? [];
      if (!held.includes(entry)) held.push(entry);
      this.m_uiExistPaths.set(viewId, held);
    } else info.isSuccess = false;
    if (info.paths.length) return;
    if (!info.isSuccess) this.destroyUiViewRes(viewId);
    this.m_uiLoadInfos.delete(viewId);
    info.callback(info.isSuccess, viewId);
  }

  /** Forgets a window that is still loading; its callback never comes. */
  cancelUiLoad(viewId: string): void {
    this.m_uiLoadInfos.delete(viewId);
  }

  /** Takes back the pictures that wait for their release, because the window opens again. */
  keepUiViewRes(viewId: string): void {
    const waiting = this.m_desUiResInfos.get(viewId);
    if (!waiting) return;
    this.m_desUiResInfos.delete(viewId);
    this.m_uiExistPaths.set(viewId, [...new Set([...(this.m_uiExistPaths.get(viewId) ?? []), ...waiting.paths])]);
  }

  /** Gives up what the window holds, now or after the delay. */
  destroyUiViewRes(viewId: string, delay = 0): void {
    const paths = this.m_uiExistPaths.get(viewId);
    if (!paths) return;
    this.m_uiExistPaths.delete(viewId);
    if (delay <= 0) {
      this.confirmDesUiRes(paths);
      return;
    }
    this.m_desUiResInfos.set(viewId, { paths, waitTime: delay });
    if (this.m_isTicking) return;
    this.m_isTicking = true;
    this.m_checkSysTime = clock();
    ticker.add(this.checkWaitDesRes, this);
  }

  private checkWaitDesRes(): void {
    const now = clock();
    const elapsed = now - this.m_checkSysTime;
    this.m_checkSysTime = now;
    for (const [viewId, info] of [...this.m_desUiResInfos]) {
      info.waitTime -= elapsed;
      if (info.waitTime > 0) continue;
      this.m_desUiResInfos.delete(viewId);
      this.confirmDesUiRes(info.paths);
    }
    if (this.m_desUiResInfos.size) return;
    this.m_isTicking = false;
    ticker.remove(this.checkWaitDesRes, this);
  }

  private confirmDesUiRes(paths: string[]): void {
    for (const entry of [...paths].reverse()) {
      const count = this.m_uiResCaches.get(entry);
      if (!count) continue;
      if (count > 1) this.m_uiResCaches.set(entry, count - 1);
      else {
        this.m_uiResCaches.delete(entry);
        loader.destroyRes(nameOf(this.m_resRoot, entry));
      }
    }
  }

  // ---- Straight through to the loader

  /** A configuration table; nothing until it has come. */
  getTable<Content extends object>(table: TableName<Content>): Content | undefined {
    return this.getDefaultRes<Content>(`${table}_json`);
  }

  /** What is loaded under the key, or the path below the root. Say what it is: `getDefaultRes<Texture>('loginfixbg_jpg')`. */
  getDefaultRes<T>(key: string, absolute = false): T | undefined {
    return loader.getRes(absolute ? this.m_resRoot + key : key) as T | undefined;
  }

  getUIDefaultRes<T>(entry: string, absolute = false): T | undefined {
    return this.getDefaultRes<T>(UI_ROOT + entry, absolute);
  }

  loadUrlRes(path: string, type: ResourceType, callback: AssetCallback, target?: object): void {
    loader.getResByUrl(this.m_resRoot + path, type, callback.bind(target));
  }

  loadResAsync(key: string, callback: AssetCallback, target?: object): void {
    loader.getResAsync(key, callback.bind(target));
  }

  destroyRes(path: string, absolute = false): void {
    loader.destroyRes(absolute ? this.m_resRoot + path : path);
  }

  getResAbsolutePath(path: string): string {
    return this.m_resRoot + path;
  }

  get resRoot(): string {
    return this.m_resRoot;
  }

  get resUiRoot(): string {
    return this.m_resRoot + UI_ROOT;
  }

  /** For tests: who holds what. */
  get holds(): { remote: Record<string, number>; ui: Record<string, number> } {
    return { remote: Object.fromEntries(this.m_remoteResCaches), ui: Object.fromEntries(this.m_uiResCaches) };
  }
}

const keyOf = (entry: string) => entry.replace('.json', '_json');

/** Under which name the loader holds a window's picture or sheet. */
const nameOf = (root: string, entry: string) => (entry.endsWith('.json') ? keyOf(entry) : root + UI_ROOT + entry);
