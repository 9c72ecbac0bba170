import { Rectangle, Texture as PixiTexture, type TextureSource } from 'pixi.js';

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
    parts.destroy(withSource);
  }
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
