import { Texture as PixiTexture, type TextureSource } from 'pixi.js';
import { Sound } from '../audio/Sound';
import { FileSource } from '../display/FileSource';
import { cutTexture, freeWithSource, Texture } from '../display/Texture';
import { reportError } from '../errors';
import { BaseEvent } from '../events/BaseEvent';
import { EventDispatcher } from '../events/EventDispatcher';
import type { PictureSize, Resource, ResourceConfig, ResourceType } from '../formats/resources';
import type { SheetData } from '../formats/sheet';
import { BitmapFont } from '../text/BitmapFont';
import { download } from './download';
import { type Need, Turn } from './line';

/** Knows under which name a resource is really stored. `init` has finished before anything is loaded. */
export interface VersionHook {
  init(): Promise<void>;
  getVirtualUrl(url: string): string;
}

export class GroupEvent extends BaseEvent {
  static readonly COMPLETE = 'groupComplete';
  static readonly PROGRESS = 'groupProgress';
  static readonly ERROR = 'groupError';

  constructor(
    type: string,
    readonly groupName: string,
    readonly itemsLoaded: number,
    readonly itemsTotal: number,
  ) {
    super(type);
  }
}

export type AssetCallback = (asset: unknown, source: string) => void;

/** Of one group this many files are on their way at a time. */
const PARALLEL = 8;

interface Loaded {
  asset: unknown;
  /** Pictures that a sheet brought, gone with it. */
  parts?: string[];
}

interface Loading {
  turn: Turn;
  asset: Promise<unknown>;
}

/**
 * Fetches files, makes them usable and keeps them: by the key that the resource configuration gives them, or by URL.
 * Nothing here fails loudly: what can't be loaded or read is absent, and a development build is told.
 */
export class Loader extends EventDispatcher {
  private config: ResourceConfig = { groups: {}, resources: {} };
  private root = '';
  private hook: VersionHook | undefined;
  private hookReady: Promise<void> | undefined;
  private readonly loaded = new Map<string, Loaded>();
  private readonly loading = new Map<string, Loading>();
  /** Pictures of sheets, by bare name. */
  private readonly pictures = new Map<string, Texture>();
  /** Pictures that follow their groups, by the URLs of their sheets. */
  private readonly late = new Map<string, FileSource>();

  registerVersionHook(hook: VersionHook): void {
    this.hook = hook;
  }

  /** The hook's table is fetched once; a failure is told to whoever asks, and the next call tries again. */
  private ready(): Promise<void> {
    if (!this.hook) return Promise.resolve();
    this.hookReady ??= this.hook.init().catch((error) => {
      this.hookReady = undefined;
      throw error;
    });
    return this.hookReady;
  }

  async loadConfig(url: string, root: string): Promise<void> {
    await this.ready();
    this.config = (await this.fetchAsset({ url, type: 'json' })) as ResourceConfig;
    this.root = root;
  }

  hasKey(key: string): boolean {
    return key in this.config.resources;
  }

  // ---- Groups

  /**
   * Makes a group out of others. Their files take turns, so that small ones come while large ones fill the line, and the
   * progress is even.
   */
  createGroup(name: string, groups: string[]): void {
    const members = groups.flatMap((group) => {
      const keys = this.config.groups[group] ?? [group];
      return keys.map((key, i) => ({ key, place: (i + 0.5) / keys.length }));
    });
    this.config.groups[name] = members.sort((one, other) => one.place - other.place).map(({ key }) => key);
  }

  /** Tells progress and completion as events, also when everything is there already. */
  async loadGroup(name: string, need?: Need): Promise<void> {
    const keys = this.config.groups[name] ?? [];
    const waiting = [...keys];
    let done = 0;
    let failed = 0;
    const work = async () => {
      for (let key = waiting.shift(); key !== undefined; key = waiting.shift()) {
        if ((await this.loadKey(key, need)) === undefined) failed++;
        done++;
        this.dispatchEvent(new GroupEvent(GroupEvent.PROGRESS, name, done, keys.length));
      }
    };
    await Promise.all(Array.from({ length: PARALLEL }, work));
    this.dispatchEvent(new GroupEvent(failed ? GroupEvent.ERROR : GroupEvent.COMPLETE, name, done - failed, keys.length));
  }

  /** Brings the pictures that groups have left for later, in their order, while nobody waits for anything else. */
  async loadLatePictures(): Promise<void> {
    await Promise.all([...this.late.values()].map((picture) => fetchAhead(picture, 'later')));
  }

  /** Somebody will show the picture of a sheet that came without it. */
  fetchLatePicture(key: string): void {
    const picture = this.late.get(this.root + this.config.resources[key]?.url);
    if (picture) void fetchAhead(picture, 'now');
  }

  // ---- Getting

  /** What is loaded under a key, a sheet picture's name or a URL; nothing is fetched. */
  getRes(name: string): unknown {
    return this.pictures.get(name) ?? this.loaded.get(name)?.asset;
  }

  /** The answer comes at once when it is loaded, else later. */
  getResAsync(key: string, callback: AssetCallback): void {
    const asset = this.getRes(key);
    if (asset !== undefined) callback(asset, key);
    else this.loadKey(key).then((loaded) => callback(loaded, key));
  }

  getResByUrl(url: string, type: ResourceType, callback: AssetCallback, need?: Need): void {
    const asset = this.loaded.get(url)?.asset;
    if (asset !== undefined) callback(asset, url);
    else this.load(url, { url, type }, need).then((loaded) => callback(loaded, url));
  }

  private loadKey(key: string, need?: Need): Promise<unknown> {
    const entry = this.config.resources[key];
    if (entry) return this.load(key, { ...entry, url: this.root + entry.url }, need);
    reportError(new Error('the resource configuration has no such key'), `resource "${key}"`);
    return Promise.resolve(undefined);
  }

  /** One download a name, however many ask for it. */
  private load(name: string, resource: Resource, need: Need = 'now'): Promise<unknown> {
    const there = this.loaded.get(name);
    if (there) return Promise.resolve(there.asset);
    const running = this.loading.get(name) ?? this.begin(name, resource, need);
    if (need === 'now') running.turn.hurry();
    return running.asset;
  }

  private begin(name: string, resource: Resource, need: Need): Loading {
    const turn = new Turn(need);
    const asset = this.fetchAsset(resource, turn)
      .then(
        (loaded) => this.keep(name, loaded),
        (error) => reportError(error, `resource "${resource.url}"`),
      )
      .finally(() => this.loading.delete(name));
    const loading = { turn, asset };
    this.loading.set(name, loading);
    return loading;
  }

  /** Somebody waits now for what was asked for ahead. */
  hurry(name: string): void {
    this.loading.get(name)?.turn.hurry();
  }

  private keep(name: string, asset: unknown): unknown {
    if (asset instanceof Sheet) {
      for (const [picture, texture] of asset.pictures) this.pictures.set(picture, texture);
      this.loaded.set(name, { asset, parts: [...asset.pictures.keys()] });
    } else this.loaded.set(name, { asset });
    return asset;
  }

  /** Lets go of what was loaded under the name; what still shows its pictures becomes empty. */
  destroyRes(name: string): boolean {
    const entry = this.loaded.get(name);
    if (!entry) return false;
    this.loaded.delete(name);
    const { asset } = entry;
    if (asset instanceof Sheet) {
      for (const [picture, texture] of asset.pictures) if (this.pictures.get(picture) === texture) this.pictures.delete(picture);
      asset.release();
    } else if (asset instanceof Texture) asset.release(true);
    return true;
  }

  /** For tests: names of everything that is held. */
  get heldNames(): string[] {
    return [...this.loaded.keys()];
  }

  // ---- Fetching

  private async fetchAsset({ url, type, later }: Resource, turn = new Turn()): Promise<unknown> {
    switch (type) {
      case 'json':
        return JSON.parse(await this.fetchText(url, turn));
      case 'text':
        return this.fetchText(url, turn);
      case 'bin':
        return this.fetchBytes(url, turn);
      case 'sound':
        return Sound.decode(await this.fetchBytes(url, turn), url);
      case 'image':
        return new Texture(new PixiTexture({ source: await this.fetchImage(url, turn) }), url);
      case 'sheet':
        return this.fetchSheet(url, turn, later);
      case 'font': {
        const sheet = await this.fetchSheet(url, turn, later);
        return new BitmapFont(sheet.pictures, sheet.data.lineHeight ?? 0, sheet.data.letterSpacing ?? 0);
      }
    }
  }

  private async fetchSheet(url: string, turn: Turn, later?: PictureSize): Promise<Sheet> {
    const data = JSON.parse(await this.fetchText(url, turn)) as SheetData;
    const file = url.slice(0, url.lastIndexOf('/') + 1) + data.file;
    if (!later || !FileSource.canComeLate) return new Sheet(data, await this.fetchImage(file, turn));
    const picture = FileSource.later(later, this.whenAsked(file));
    this.late.set(url, picture);
    return new Sheet(data, picture);
  }

  /** Under which URL a resource is really stored. */
  storedUrl(url: string): string {
    return this.hook?.getVirtualUrl(url) ?? url;
  }

  private request<T>(url: string, turn: Turn, read: (answer: Response) => Promise<T>): Promise<T> {
    return turn.take(async () => {
      await this.ready();
      const stored = this.storedUrl(url);
      // A stored name belongs to one content for ever; what lies under its own may have changed there.
      return download(stored, read, stored === url ? 'no-cache' : 'default');
    });
  }

  private fetchText = (url: string, turn: Turn): Promise<string> => this.request(url, turn, (answer) => answer.text());

  private fetchBytes = (url: string, turn: Turn): Promise<ArrayBuffer> =>
    this.request(url, turn, (answer) => answer.arrayBuffer());

  private fetchFile = (url: string, turn: Turn): Promise<Blob> => this.request(url, turn, (answer) => answer.blob());

  private async fetchImage(url: string, turn: Turn): Promise<FileSource> {
    return FileSource.open(await this.fetchFile(url, turn));
  }

  /** One download at a time, however often it is asked for. */
  private whenAsked(url: string): (need: Need) => Promise<Blob> {
    let turn: Turn;
    let coming: Promise<Blob> | undefined;
    return (need) => {
      if (!coming) {
        turn = new Turn(need);
        coming = this.fetchFile(url, turn).finally(() => (coming = undefined));
      } else if (need === 'now') turn.hurry();
      return coming;
    };
  }
}

/** Whoever draws one that the network has lost asks for it again. */
const fetchAhead = (picture: FileSource, need: Need): Promise<unknown> => picture.fetch(need).catch(() => {});

/** A loaded sprite sheet. */
export class Sheet {
  readonly pictures = new Map<string, Texture>();

  constructor(
    readonly data: SheetData,
    private readonly source: TextureSource,
  ) {
    const { resolution = 1, frames } = data;
    source.resolution = resolution;
    for (const [name, frame] of Object.entries(frames)) {
      const grid = frame.grid?.map((value) => value / resolution);
      const slices = grid && { x: grid[0], y: grid[1], width: grid[2], height: grid[3] };
      this.pictures.set(name, new Texture(cutTexture(source, frame), name, slices));
    }
  }

  release(): void {
    for (const texture of this.pictures.values()) texture.release(false);
    freeWithSource(new PixiTexture({ source: this.source }));
  }
}

export const loader = new Loader();
