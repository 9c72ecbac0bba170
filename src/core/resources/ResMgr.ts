import type { ResourceType } from '../../engine/formats/resources';
import { type AssetCallback, loader } from '../../engine/resources/Loader';
import type { Need } from '../../engine/resources/line';
import { GameConfig } from '../GameConfig';
import type { TableName } from '../table';
import { EResHttpItemType, EResHttpType } from './NResMgrConst';
import { type RemoteCallback, RemoteFiles } from './RemoteFiles';
import { WindowPictures } from './WindowPictures';

const ICON_ROOT = 'assets/icon/';
const UI_ROOT = 'assets/ui/';

/** The client's one entrance to resources: files that are fetched when asked for, the pictures of windows, and the loader. */
export class ResMgr {
  private static gResMgr: ResMgr | undefined;

  static getInstance(): ResMgr {
    return (this.gResMgr ??= new ResMgr());
  }

  private m_resRoot = '';
  private readonly remote = new RemoteFiles((path) => this.m_resRoot + path);
  private readonly pictures = new WindowPictures((entry) => this.resUiRoot + entry);

  /** Once the start-up configuration is there. */
  initMgr(): void {
    this.m_resRoot = GameConfig.getInstance().getResRoot() ?? '';
    this.remote.start();
  }

  // ---- Remote resources

  /** Every delivery is a hold, given back with the same path and owner. An owner asks once for a path. */
  loadGameRemoteRes(...request: Parameters<RemoteFiles['load']>): void {
    this.remote.load(...request);
  }

  /** Takes back the owner's request, or else gives up one hold. */
  removeGameRemoteRes(path: string, owner?: object): void {
    this.remote.remove(path, owner);
  }

  isRemoteResExist(path: string): boolean {
    return this.remote.holds.has(path);
  }

  /** Frees what nobody holds any more. */
  clearUnuseRemoteRes(): void {
    this.remote.sweep();
  }

  clearOneRemoteRes(path: string): void {
    this.remote.free(path);
  }

  /** Nobody waits for anything remote. */
  get isQuiet(): boolean {
    return this.remote.isQuiet;
  }

  /** While windows hide the land below them, its pictures let others go first. */
  setLandSeen(isSeen: boolean): void {
    this.remote.setLandSeen(isSeen);
  }

  loadRemoteIcon(name: string, callback?: RemoteCallback, target?: object, owner?: object, need?: Need): void {
    const { icon } = EResHttpItemType;
    this.remote.load(ICON_ROOT + name, EResHttpType.icon, icon, owner ?? target, callback, target, need);
  }

  removeIcon(name: string, owner?: object): void {
    this.remote.remove(ICON_ROOT + name, owner);
  }

  loadRemoteBones(path: string, callback?: RemoteCallback, target?: object, owner?: object): void {
    this.remote.load(path, EResHttpType.model, EResHttpItemType.bones, owner ?? target, callback, target);
  }

  loadRemoteMc(
    path: string,
    itemType: EResHttpItemType,
    callback?: RemoteCallback,
    target?: object,
    owner?: object,
    need?: Need,
  ): void {
    const channel = itemType === EResHttpItemType.mc ? EResHttpType.model : EResHttpType.effect;
    this.remote.load(path, channel, itemType, owner ?? target, callback, target, need);
  }

  // ---- Pictures of windows

  /** Calls back once every entry has come or failed; after a failure the window holds nothing. */
  loadUiUrlRes(...request: Parameters<WindowPictures['load']>): void {
    this.pictures.load(...request);
  }

  /** Forgets a window that is still loading; its callback never comes. */
  cancelUiLoad(viewId: string): void {
    this.pictures.cancel(viewId);
  }

  /** Takes back the pictures that wait for their release, because the window opens again. */
  keepUiViewRes(viewId: string): void {
    this.pictures.keep(viewId);
  }

  /** Gives up what the window holds, now or after the delay. */
  destroyUiViewRes(viewId: string, delay = 0): void {
    this.pictures.release(viewId, delay);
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
    return { remote: Object.fromEntries(this.remote.holds), ui: Object.fromEntries(this.pictures.holds) };
  }
}
