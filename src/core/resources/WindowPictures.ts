import { loader } from '../../engine/resources/Loader';
import { clock } from '../../engine/time/clock';
import { ticker } from '../../engine/time/Ticker';

/**
 * The pictures a window needs before it opens: sheets by bare name ("hero.json"), single pictures by folder and name
 * ("hero/wj_pic_bb.jpg").
 */
export type ViewResList = readonly string[];

interface Load {
  isSuccess: boolean;
  /** What is still to come. */
  entries: string[];
  callback: (success: boolean, viewId: string) => void;
}

const keyOf = (entry: string) => entry.replace('.json', '_json');

/** The pictures of windows: loaded before a window opens, counted by the windows that show them, kept a while after it closes. */
export class WindowPictures {
  /** Loaded entries, and how many windows hold each. */
  readonly holds = new Map<string, number>();
  private readonly loads = new Map<string, Load>();
  /** What each window holds. */
  private readonly held = new Map<string, string[]>();
  /** What closed windows still hold, and until when. */
  private readonly leaving = new Map<string, { entries: string[]; until: number }>();

  constructor(private readonly urlOf: (entry: string) => string) {}

  load(viewId: string, list: ViewResList, callback: (success: boolean, viewId: string) => void, target?: object): void {
    if (this.loads.has(viewId)) return;
    const entries = [...new Set(list)];
    const load: Load = { isSuccess: true, entries: [...entries], callback: callback.bind(target) };
    this.loads.set(viewId, load);
    this.keep(viewId);
    for (const entry of entries.reverse()) {
      if (this.holds.has(entry)) {
        if (!this.held.get(viewId)?.includes(entry)) this.hold(entry);
        this.finish(viewId, entry, true);
        continue;
      }
      if (loader.getRes(this.nameOf(entry)) !== undefined) {
        // It came with the start-up groups: others show it too, so no window lets go of it.
        loader.fetchLatePicture(keyOf(entry));
        this.finish(viewId, entry, true);
        continue;
      }
      const arrived = (asset: unknown) => {
        if (this.loads.get(viewId) !== load) {
          // The window was given up while it loaded; somebody else may want the same picture.
          const isWanted = this.holds.has(entry) || [...this.loads.values()].some((other) => other.entries.includes(entry));
          if (!isWanted) loader.destroyRes(this.nameOf(entry));
          return;
        }
        if (asset !== undefined) this.hold(entry);
        this.finish(viewId, entry, asset !== undefined);
      };
      if (entry.endsWith('.json')) loader.getResAsync(keyOf(entry), arrived);
      else if (/\/.*\.(png|jpg)$/.test(entry)) loader.getResByUrl(this.urlOf(entry), 'image', arrived);
      else this.finish(viewId, entry, false);
    }
  }

  /** Under which name the loader holds a picture or a sheet. */
  private nameOf(entry: string): string {
    return entry.endsWith('.json') ? keyOf(entry) : this.urlOf(entry);
  }

  private hold(entry: string): void {
    this.holds.set(entry, (this.holds.get(entry) ?? 0) + 1);
  }

  private finish(viewId: string, entry: string, isSuccess: boolean): void {
    const load = this.loads.get(viewId);
    if (!load) return;
    load.entries = load.entries.filter((one) => one !== entry);
    if (isSuccess) this.held.set(viewId, [...new Set([...(this.held.get(viewId) ?? []), entry])]);
    else load.isSuccess = false;
    if (load.entries.length) return;
    if (!load.isSuccess) this.release(viewId);
    this.loads.delete(viewId);
    load.callback(load.isSuccess, viewId);
  }

  /** Forgets a window that is still loading; its callback never comes. */
  cancel(viewId: string): void {
    this.loads.delete(viewId);
  }

  /** Takes back the pictures that wait for their release, because the window opens again. */
  keep(viewId: string): void {
    const waiting = this.leaving.get(viewId);
    if (!waiting) return;
    this.leaving.delete(viewId);
    this.held.set(viewId, [...new Set([...(this.held.get(viewId) ?? []), ...waiting.entries])]);
  }

  /** Gives up what the window holds, now or after the delay. */
  release(viewId: string, delay = 0): void {
    const entries = this.held.get(viewId);
    if (!entries) return;
    this.held.delete(viewId);
    if (delay <= 0) {
      this.letGo(entries);
      return;
    }
    this.leaving.set(viewId, { entries, until: clock() + delay });
    ticker.add(this.releaseLeaving, this);
  }

  private releaseLeaving(): void {
    const now = clock();
    for (const [viewId, { entries, until }] of this.leaving) {
      if (now < until) continue;
      this.leaving.delete(viewId);
      this.letGo(entries);
    }
    if (!this.leaving.size) ticker.remove(this.releaseLeaving, this);
  }

  private letGo(entries: readonly string[]): void {
    for (const entry of [...entries].reverse()) {
      const count = this.holds.get(entry);
      if (!count) continue;
      if (count > 1) this.holds.set(entry, count - 1);
      else {
        this.holds.delete(entry);
        loader.destroyRes(this.nameOf(entry));
      }
    }
  }
}
