import type { Armature } from '../../engine/clips/Armature';
import { SkeletonFactory } from '../../engine/clips/SkeletonFactory';
import type { Texture } from '../../engine/display/Texture';
import { contained } from '../../engine/errors';
import type { SheetData } from '../../engine/formats/sheet';
import type { SkeletonData } from '../../engine/formats/skeleton';
import { EResHttpItemType } from '../resources/NResMgrConst';
import { ResMgr } from '../resources/ResMgr';
import { SharedDownloads } from './SharedDownloads';

interface BonesResUrls {
  bonesUrl: string;
  texDataUrl: string;
  texUrl: string;
}

/** Hands out jointed figures. All of one skeleton share its download, until the last one is returned. */
export class BonesMgr {
  private static gBonesMgr: BonesMgr | undefined;

  static getInstance(): BonesMgr {
    return (this.gBonesMgr ??= new BonesMgr());
  }

  private readonly m_bonesFactory = new SkeletonFactory();
  private readonly m_loadResUrlsCache = new Map<string, BonesResUrls>();
  /** Figures handed out and not yet returned. */
  private readonly m_bonesRefs = new Map<string, number>();
  private readonly downloads = new SharedDownloads(
    (path, _itemType, arrived, owner) => ResMgr.getInstance().loadRemoteBones(path, arrived, undefined, owner),
    ([bonesUrl, texDataUrl, texUrl], [data, atlas, texture]) =>
      this.addToCache({ bonesUrl, texDataUrl, texUrl }, data as SkeletonData, atlas as SheetData, texture as Texture),
  );

  /** The answer may come before this returns; nothing when the files or the armature can't be had. */
  createBonesByUrl(
    bonesUrl: string,
    texDataUrl: string,
    texUrl: string,
    name: string,
    callback: ((armature?: Armature) => void) | undefined,
    thisObject: object | undefined,
  ): void {
    if (!name || !callback || !thisObject) return;
    const answer = (success: boolean) => callback(success ? this.execFinishLoadBones(bonesUrl, name) : undefined);
    if (this.bonesIsInCache(bonesUrl)) answer(true);
    else this.downloads.request([bonesUrl, texDataUrl, texUrl], EResHttpItemType.bones, thisObject, answer);
  }

  private execFinishLoadBones(bonesUrl: string, name: string): Armature | undefined {
    const armature = contained(`armature "${name}" of ${bonesUrl}`, () => this.m_bonesFactory.build(name, bonesUrl));
    if (armature) this.m_bonesRefs.set(bonesUrl, (this.m_bonesRefs.get(bonesUrl) ?? 0) + 1);
    return armature;
  }

  private addToCache(urls: BonesResUrls, data: SkeletonData, atlas: SheetData, texture: Texture): void {
    this.removeCache(urls.bonesUrl);
    this.m_bonesFactory.parseSkeleton(data, urls.bonesUrl);
    this.m_bonesFactory.parseAtlas(atlas, texture, urls.bonesUrl);
    this.m_loadResUrlsCache.set(urls.bonesUrl, urls);
  }

  private removeCache(bonesUrl: string): void {
    const urls = this.m_loadResUrlsCache.get(bonesUrl);
    if (!urls) return;
    this.m_loadResUrlsCache.delete(bonesUrl);
    for (const url of [urls.bonesUrl, urls.texDataUrl, urls.texUrl]) ResMgr.getInstance().removeGameRemoteRes(url);
    this.m_bonesFactory.remove(bonesUrl);
  }

  bonesIsInCache(bonesUrl: string): boolean {
    return this.m_loadResUrlsCache.has(bonesUrl);
  }

  removeBones(armature: Armature | undefined, bonesUrl: string): void {
    if (!armature) return;
    armature.destroy();
    const count = (this.m_bonesRefs.get(bonesUrl) ?? 0) - 1;
    if (count > 0) this.m_bonesRefs.set(bonesUrl, count);
    else {
      this.m_bonesRefs.delete(bonesUrl);
      this.removeCache(bonesUrl);
    }
  }

  removeLoadBones(bonesUrl: string, thisObject: object): void {
    this.downloads.cancel(bonesUrl, thisObject);
  }
}
