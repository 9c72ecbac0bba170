import { Node } from '../../engine/display/Node';
import { contained } from '../../engine/errors';
import type { EResHttpItemType } from '../resources/NResMgrConst';
import type { Viewer } from '../resources/RemoteFiles';
import { ResMgr } from '../resources/ResMgr';

interface LoadInfo {
  paths: readonly string[];
  itemType: EResHttpItemType;
  thisObject: object;
  callback: (success: boolean) => void;
  /** This request's download serves everybody who waits for the same files. */
  isLoading: boolean;
  files: unknown[];
}

type Fetch = (path: string, itemType: EResHttpItemType, arrived: (asset: unknown) => void, owner: object) => void;

const LAST_ID = 10_000_000;

/**
 * Downloads the files of an animation once, however many ask for it. The first path names the set. When the one whose
 * download it was no longer wants it, the next in line takes it over.
 */
export class SharedDownloads implements Viewer {
  /** In order of the requests. */
  private readonly waiting = new Map<number, LoadInfo>();
  private nextId = 1;

  /** `complete` gets the files in the order of their paths, before anybody is answered; it fails when they are no good. */
  constructor(
    private readonly fetch: Fetch,
    private readonly complete: (paths: readonly string[], files: unknown[]) => void,
  ) {}

  request(paths: readonly string[], itemType: EResHttpItemType, thisObject: object, callback: (success: boolean) => void): void {
    const isLoading = ![...this.waiting.values()].some((info) => info.paths[0] === paths[0]);
    const id = this.nextId;
    this.nextId = id >= LAST_ID ? 1 : id + 1;
    this.waiting.set(id, { paths, itemType, thisObject, callback, isLoading, files: [] });
    if (isLoading) this.download(id);
  }

  isSeen(path: string): boolean {
    const isOnScreen = (one: object) => !(one instanceof Node) || one.stage !== undefined;
    return [...this.waiting.values()].some(({ paths, thisObject }) => paths.includes(path) && isOnScreen(thisObject));
  }

  private download(id: number): void {
    const { paths, itemType } = this.waiting.get(id)!;
    paths.forEach((path, index) => {
      if (this.waiting.has(id)) this.fetch(path, itemType, (asset) => this.checkFileDown(id, index, asset, path), this);
    });
  }

  private checkFileDown(id: number, index: number, asset: unknown, path: string): void {
    const info = this.waiting.get(id);
    if (!info) {
      if (asset !== undefined) ResMgr.getInstance().removeGameRemoteRes(path);
      return;
    }
    const { paths, files } = info;
    files[index] = asset;
    if (asset !== undefined && paths.some((_, i) => files[i] === undefined)) return;
    const success = asset !== undefined && this.read(paths, files);
    if (!success) this.release(paths);
    const others = [...this.waiting].filter(([other, one]) => other !== id && one.paths[0] === paths[0]);
    for (const [other, { callback }] of [[id, info] as const, ...others]) {
      if (this.waiting.delete(other)) contained(`the arrival of ${path}`, () => callback(success));
    }
    this.passOn(paths[0]);
  }

  private read(paths: readonly string[], files: unknown[]): boolean {
    return (
      contained(`reading ${paths[0]}`, () => {
        this.complete(paths, files);
        return true;
      }) ?? false
    );
  }

  private release(paths: readonly string[]): void {
    for (const path of paths) ResMgr.getInstance().removeGameRemoteRes(path, this);
  }

  /** The requester's callback will not come. */
  cancel(name: string, thisObject: object): void {
    let wasLoading = false;
    for (const [id, info] of [...this.waiting]) {
      if (info.paths[0] !== name || info.thisObject !== thisObject) continue;
      this.waiting.delete(id);
      if (!info.isLoading) continue;
      wasLoading = true;
      this.release(info.paths);
    }
    if (wasLoading) this.passOn(name);
  }

  /** Whoever waits for files that nobody downloads any more does it now. */
  private passOn(name: string): void {
    const next = [...this.waiting].find(([, { paths }]) => paths[0] === name);
    if (!next || next[1].isLoading) return;
    next[1].isLoading = true;
    this.download(next[0]);
  }
}
