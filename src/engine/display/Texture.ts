import { DOMAdapter, Rectangle, Texture as PixiTexture, type TextureSource } from 'pixi.js';
import { FileSource } from './FileSource';

/** The stretching middle of a nine-slice picture, in design units. */
export interface SliceGrid {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Whoever shows a texture: told when the texture is released under it. */
export interface TextureUser {
  textureReleased(texture: Texture): void;
}

/**
 * A picture that can be shown: a whole image file or a part of a sheet. Releasing it empties every place that still
 * shows it, so that nothing draws memory that is gone.
 */
export class Texture {
  private readonly users = new Set<TextureUser>();
  private parts: PixiTexture | undefined;

  constructor(
    pixi: PixiTexture,
    /** The name or path it was loaded under; shown in development messages. */
    readonly name: string,
    readonly grid?: SliceGrid,
  ) {
    this.parts = pixi;
  }

  /** @internal For the drawing classes of the engine. */
  get pixi(): PixiTexture {
    return this.parts ?? PixiTexture.EMPTY;
  }

  get released(): boolean {
    return !this.parts;
  }

  get width(): number {
    return this.parts?.orig.width ?? 0;
  }

  get height(): number {
    return this.parts?.orig.height ?? 0;
  }

  /** Whether the picture shows anything at a point of it. Files count as drawn all over: their pixels aren't here. */
  isDrawnAt(x: number, y: number): boolean {
    if (!this.parts) return false;
    const { frame, trim, source } = this.parts;
    if (source instanceof FileSource) return true;
    const [atX, atY] = [x - (trim?.x ?? 0), y - (trim?.y ?? 0)];
    if (atX < 0 || atY < 0 || atX >= frame.width || atY >= frame.height) return false;
    const context = DOMAdapter.get().createCanvas(1, 1).getContext('2d')!;
    const { resolution } = source;
    const [left, top] = [frame.x + atX, frame.y + atY].map((distance) => -Math.floor(distance * resolution));
    context.drawImage(source.resource as CanvasImageSource, left, top);
    return context.getImageData(0, 0, 1, 1).data[3] > 0;
  }

  /** Frames don't wait until its pixels are unpacked: something else shows where it will be. */
  letComeLate(): void {
    const source = this.parts?.source;
    if (source instanceof FileSource) source.isAwaited = false;
  }

  /** @internal */
  addUser(user: TextureUser): void {
    this.users.add(user);
  }

  /** @internal */
  removeUser(user: TextureUser): void {
    this.users.delete(user);
  }

  /** `withSource` frees the image itself too: for pictures that don't share one. */
  release(withSource: boolean): void {
    const { parts } = this;
    if (!parts) return;
    this.parts = undefined;
    for (const user of [...this.users]) user.textureReleased(this);
    this.users.clear();
    if (withSource) freeWithSource(parts);
    else parts.destroy();
  }
}

let isAnyFreed = false;

/** Whether pictures were freed since it was asked last: what the renderer drew last may still name them. */
export function takeFreed(): boolean {
  const wasAnyFreed = isAnyFreed;
  isAnyFreed = false;
  return wasAnyFreed;
}

/** Frees the memory of the image at once: browsers forget it for long, because they only count their own. */
export function freeWithSource(texture: PixiTexture): void {
  isAnyFreed = true;
  const resource = texture.source.resource as ImageBitmap | HTMLCanvasElement | undefined;
  texture.destroy(true);
  if (!resource) return;
  if ('close' in resource) resource.close();
  else resource.width = resource.height = 0;
}

/** The part of an image that `frame` describes, in pixels of that image. */
export function cutTexture(
  source: TextureSource,
  frame: { x: number; y: number; w: number; h: number; offX?: number; offY?: number; sourceW?: number; sourceH?: number },
): PixiTexture {
  const unit = 1 / source.resolution;
  const { x, y, w, h, offX = 0, offY = 0, sourceW = w, sourceH = h } = frame;
  const isCut = sourceW !== w || sourceH !== h;
  return new PixiTexture({
    source,
    frame: new Rectangle(x * unit, y * unit, w * unit, h * unit),
    orig: new Rectangle(0, 0, sourceW * unit, sourceH * unit),
    ...(isCut && { trim: new Rectangle(offX * unit, offY * unit, w * unit, h * unit) }),
  });
}
