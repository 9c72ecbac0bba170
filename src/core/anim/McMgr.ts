import type { Clip } from '../../engine/clips/Clip';
import { ClipFactory } from '../../engine/clips/ClipFactory';
import type { Texture } from '../../engine/display/Texture';
import { contained } from '../../engine/errors';
import type { ClipFile } from '../../engine/formats/clip';
import type { EResHttpItemType } from '../resources/NResMgrConst';
import { ResMgr } from '../resources/ResMgr';
import { SharedDownloads } from './SharedDownloads';

interface McResUrls {
  dataUrl: string;
  texUrl: string;
}

interface McAlwaysLoadInfo {
  isLoadData: boolean;
  isLoadTex: boolean;
  thisObject: object;
  resUrls: McResUrls;
}

/** Hands out frame clips. All clips of one file share its download and its textures, until the last one is returned. */
export class McMgr {
  private static gMcMgr: McMgr | undefined;

  static getInstance(): McMgr {
    return (this.gMcMgr ??= new McMgr());
  }

  private readonly m_mcFactoryCache = new Map<string, ClipFactory>();
  private readonly m_loadedResUrlsCache = new Map<string, McResUrls>();
  /** Clips handed out and not yet returned. */
  private readonly m_mcRefs = new Map<string, number>();
  private readonly m_loadAlwaysGroup = new Map<string, McAlwaysLoadInfo>();
  private readonly m_alwaysAniCache = new Map<string, McResUrls>();
  private readonly downloads = new SharedDownloads(
    (path, itemType, arrived, owner) => ResMgr.getInstance().loadRemoteMc(path, itemType, arrived, undefined, owner),
    ([dataUrl, texUrl], [data, texture]) => this.addToMcFactoryCache({ dataUrl, texUrl }, data as ClipFile, texture as Texture),
  );

  /** The answer may come before this returns; with `into` that clip is filled. A file that can't be had gives nothing. */
  createMcByUrl(
    dataUrl: string,
    texUrl: string,
    itemType: EResHttpItemType,
    name: string,
    callback: ((clip?: Clip) => void) | undefined,
    thisObject: object | undefined,
    into?: Clip,
  ): void {
    if (!name || !callback || !thisObject) return;
    const answer = (success: boolean) => callback(success ? this.execFinishLoadMc(dataUrl, name, into) : undefined);
    if (this.isMcInCache(dataUrl)) answer(true);
    else this.downloads.request([dataUrl, texUrl], itemType, thisObject, answer);
  }

  private execFinishLoadMc(dataUrl: string, name: string, into?: Clip): Clip | undefined {
    const clip = contained(`clip "${name}" of ${dataUrl}`, () => this.m_mcFactoryCache.get(dataUrl)?.create(name, into));
    if (clip) this.m_mcRefs.set(dataUrl, (this.m_mcRefs.get(dataUrl) ?? 0) + 1);
    return clip;
  }

  private addToMcFactoryCache(urls: McResUrls, data: ClipFile, texture: Texture): void {
    const factory = new ClipFactory(data, texture);
    this.removeFactoryCacheByName(urls.dataUrl);
    this.m_mcFactoryCache.set(urls.dataUrl, factory);
    this.m_loadedResUrlsCache.set(urls.dataUrl, urls);
  }

  private removeFactoryCacheByName(dataUrl: string): void {
    this.m_mcFactoryCache.get(dataUrl)?.clear();
    this.m_mcFactoryCache.delete(dataUrl);
    const urls = this.m_loadedResUrlsCache.get(dataUrl);
    if (!urls) return;
    this.m_loadedResUrlsCache.delete(dataUrl);
    ResMgr.getInstance().removeGameRemoteRes(urls.dataUrl);
    ResMgr.getInstance().removeGameRemoteRes(urls.texUrl);
  }

  isMcInCache(dataUrl: string): boolean {
    return this.m_mcFactoryCache.has(dataUrl);
  }

  isMcResInAlways(dataUrl: string): boolean {
    return this.m_alwaysAniCache.has(dataUrl);
  }

  removeMc(clip: Clip | undefined, dataUrl: string): void {
    if (!clip) return;
    clip.destroy();
    this.returnMc(dataUrl);
  }

  /** One clip fewer of the file; with the last one it goes too. */
  returnMc(dataUrl: string): void {
    const count = (this.m_mcRefs.get(dataUrl) ?? 0) - 1;
    if (count > 0) this.m_mcRefs.set(dataUrl, count);
    else {
      this.m_mcRefs.delete(dataUrl);
      this.removeFactoryCacheByName(dataUrl);
    }
  }

  removeLoadMc(dataUrl: string, thisObject: object): void {
    this.downloads.cancel(dataUrl, thisObject);
  }

  /** Fetches the files ahead of their use; with `isAlways` they stay for the rest of the run. */
  preLoadMcRes(dataUrl: string, texUrl: string, itemType: EResHttpItemType, isAlways = false): void {
    if (this.isMcResInAlways(dataUrl)) return;
    const resMgr = ResMgr.getInstance();
    if (!isAlways) {
      // One owner for all: a file that is on its way isn't asked for again.
      for (const url of [dataUrl, texUrl]) resMgr.loadRemoteMc(url, itemType, undefined, undefined, this);
      return;
    }
    if (this.m_loadAlwaysGroup.has(dataUrl)) return;
    const thisObject = {};
    this.m_loadAlwaysGroup.set(dataUrl, { isLoadData: false, isLoadTex: false, thisObject, resUrls: { dataUrl, texUrl } });
    const arrived = (asset: unknown, path: string) => this.finishPreLoad(dataUrl, asset, path);
    for (const url of [dataUrl, texUrl]) resMgr.loadRemoteMc(url, itemType, arrived, undefined, thisObject, 'soon');
  }

  private finishPreLoad(dataUrl: string, asset: unknown, path: string): void {
    const info = this.m_loadAlwaysGroup.get(dataUrl);
    const resMgr = ResMgr.getInstance();
    if (!info) {
      if (asset !== undefined) resMgr.removeGameRemoteRes(path);
      return;
    }
    const { resUrls, thisObject } = info;
    if (asset === undefined) {
      for (const url of [resUrls.dataUrl, resUrls.texUrl]) resMgr.removeGameRemoteRes(url, thisObject);
      this.m_loadAlwaysGroup.delete(dataUrl);
      return;
    }
    if (path === resUrls.dataUrl) info.isLoadData = true;
    if (path === resUrls.texUrl) info.isLoadTex = true;
    if (!info.isLoadData || !info.isLoadTex) return;
    this.m_loadAlwaysGroup.delete(dataUrl);
    this.m_alwaysAniCache.set(dataUrl, resUrls);
  }
}
