import type { Container, RenderGroup, Texture, TextureSource, WebGLRenderer } from 'pixi.js';
import { reportError } from '../errors';
import { whenBack } from '../resources/download';
import { clock } from '../time/clock';
import { bytesOf, FileSource } from './FileSource';
import type { Node } from './Node';

/** Bytes of all textures together: beyond them the longest undrawn go first. */
const MOST = 64_000_000;
/** What isn't drawn for this long goes in any case. Milliseconds, as are all times here. */
const UNUSED = 15_000;
/** What was drawn this lately is on the screen. */
const ON_SCREEN = 2500;
const CHECK_INTERVAL = 1000;

/** Pictures that were loaded ahead: bytes of pixels that wait for their first frame, and for how long. */
const MOST_WAITING = 16_000_000;
const LONGEST_WAIT = 10_000;

/** A frame waits this long for the next of its pictures. Most need a tenth of it; after it the game goes on without. */
const PATIENCE = 2000;

/** PixiJS's word for what is visible, renderable and in sight. */
const DRAWN = 7;

/** Worth waiting for: it comes at once. */
const isNear = ({ isAwaited, isLate }: FileSource): boolean => isAwaited && !isLate;

interface Replacing {
  from: Node;
  to: Node;
}

function showAsTheyAre({ from, to }: Replacing): void {
  for (const node of [from, to]) if (!node.destroyed) node.view.visible = node.visible;
  to.comesIntoSight();
}

/**
 * Brings pictures to the graphics card when they are about to be drawn, and takes away what isn't drawn any more. It reads
 * PixiJS's own books, as `app.ts` does: `package.json` names one version, and another one must pass `npm test` first.
 */
export class TextureMemory {
  private readonly coming = new Map<FileSource, Promise<void>>();
  private waitsSince: number | undefined;
  private replacing: Replacing | undefined;
  private nextCheck = 0;

  /** `redraw` is called when pictures have come or gone behind the renderer's back. */
  constructor(
    private readonly renderer: WebGLRenderer,
    private readonly redraw: () => void,
  ) {
    FileSource.mostWaiting = MOST_WAITING;
    (renderer.canvas as HTMLCanvasElement).addEventListener('webglcontextrestored', () => {
      // The renderer still believes that some of the lost context's textures are in place.
      renderer.texture.resetState();
      redraw();
    });
  }

  private get textures(): TextureSource[] {
    // Those that have gone leave a gap.
    return this.renderer.texture.managedTextures.filter(Boolean);
  }

  /** What all textures together take. */
  get bytes(): number {
    return this.textures.reduce((sum, source) => sum + bytesOf(source), 0);
  }

  /**
   * Whether the next frame has its pictures. Those that it lacks are on their way; until they are here the last frame
   * stands, and what moves stands still.
   */
  isReady(group: RenderGroup): boolean {
    const missing = this.missingIn(group);
    for (const source of missing) void this.bring(source);
    if (!missing.some(isNear)) {
      this.waitsSince = undefined;
      return true;
    }
    this.waitsSince ??= clock();
    return clock() - this.waitsSince >= PATIENCE;
  }

  /** Ends when a node can be drawn, as far as its pictures aren't still with the server. */
  async prepare(view: Container): Promise<void> {
    const missing = this.missingBelow(view);
    for (const source of missing) void this.bring(source);
    await Promise.all(missing.filter(isNear).map((source) => this.bring(source)));
  }

  /** Shows a node in the place of another one, which is drawn until the new one can be: meanwhile all around goes on. */
  async replace(before: Node, node: Node): Promise<void> {
    const last = this.replacing;
    if (last) showAsTheyAre(last);
    // Who is quick has never seen the page in between.
    const replacing = { from: last?.to === before ? last.from : before, to: node };
    this.replacing = replacing;
    if (replacing.from !== node && !replacing.from.destroyed) {
      replacing.from.view.visible = true;
      node.view.visible = false;
      await this.prepare(node.view);
    }
    if (this.replacing !== replacing) return;
    showAsTheyAre(replacing);
    this.replacing = undefined;
  }

  /** What the next frame shows anew is looked through, not everything that stands there. */
  private missingIn(group: RenderGroup): FileSource[] {
    if (group.structureDidChange) return this.missingBelow(group.root);
    const missing: FileSource[] = [];
    const { list, index } = group.childrenRenderablesToUpdate;
    for (let i = 0; i < index; i++) if (list[i].globalDisplayStatus === DRAWN) this.addMissing(list[i], missing);
    for (const child of group.renderGroupChildren) missing.push(...this.missingIn(child));
    return missing;
  }

  private missingBelow(view: Container, missing: FileSource[] = []): FileSource[] {
    this.addMissing(view, missing);
    for (const child of view.children) if (child.visible) this.missingBelow(child, missing);
    return missing;
  }

  private addMissing(view: Container, missing: FileSource[]): void {
    const source = (view as Container & { texture?: Texture }).texture?.source;
    if (source instanceof FileSource && !source.resource && !source._gpuData[this.renderer.uid]) missing.push(source);
  }

  private bring(source: FileSource): Promise<void> {
    let running = this.coming.get(source);
    if (!running) {
      running = this.upload(source).finally(() => this.coming.delete(source));
      this.coming.set(source, running);
    }
    return running;
  }

  /** Each by itself, so that the pixels of a whole screen never lie here together. */
  private async upload(source: FileSource): Promise<void> {
    await source.unpack().catch((error) => reportError(error, 'unpacking a picture'));
    this.waitsSince = undefined;
    if (source.destroyed) return;
    // A frame that couldn't wait has put an empty picture in its place.
    source.update();
    this.renderer.texture.initSource(source);
    this.redraw();
    if (source.isLate) whenBack(() => this.forget(source));
  }

  /** Whoever still shows it asks for it again. */
  private forget(source: FileSource): void {
    if (source.destroyed) return;
    source.unload();
    this.redraw();
  }

  /** Called after each frame. */
  tidy(): void {
    const { now } = this.renderer.gc;
    if (now < this.nextCheck) return;
    this.nextCheck = now + CHECK_INTERVAL;
    FileSource.packOlderThan(LONGEST_WAIT);
    let { bytes } = this;
    for (const source of this.textures.sort((one, other) => one._gcLastUsed - other._gcLastUsed)) {
      const undrawn = now - source._gcLastUsed;
      if (undrawn < ON_SCREEN || (undrawn < UNUSED && bytes <= MOST)) break;
      // What was drawn into a texture can't be brought back.
      if (!source.autoGarbageCollect) continue;
      bytes -= bytesOf(source);
      source.unload();
    }
  }
}
