import { Container, NineSliceSprite, Sprite, TilingSprite } from 'pixi.js';
import { type SliceGrid, Texture, type TextureUser } from '../display/Texture';
import { findAsset } from './assets';
import { Component } from './Component';

/** How a picture fills an area that isn't its own size. */
export type FillMode = 'stretch' | 'repeat';

/** Shows one picture, in its own size until told another. Sheets and `grid` say which parts keep their size. */
export class Picture extends Component implements TextureUser {
  private shown: Texture | undefined;
  private wanted: Texture | string | undefined;
  private ownGrid: SliceGrid | undefined;
  private fill: FillMode = 'stretch';
  private kind: 'empty' | 'plain' | 'sliced' | 'repeated' = 'empty';
  /** Touches fall through where the picture is transparent. */
  touchDrawnOnly = false;

  constructor(source?: Texture | string) {
    super();
    if (source !== undefined) this.source = source;
  }

  /** A texture, or the key or path of one; a later answer for an earlier source is dropped. */
  get source(): Texture | string | undefined {
    return this.wanted;
  }

  set source(source: Texture | string | undefined) {
    if (this.wanted === source && (typeof source !== 'string' || this.shown)) return;
    this.wanted = source;
    if (typeof source !== 'string') this.texture = source;
    else if (!source) this.texture = undefined;
    else {
      findAsset(source, this, (asset) => {
        if (this.wanted === source && !this.destroyed) this.texture = asset instanceof Texture ? asset : undefined;
      });
    }
  }

  get texture(): Texture | undefined {
    return this.shown;
  }

  set texture(texture: Texture | undefined) {
    if (typeof this.wanted !== 'string') this.wanted = texture;
    if (this.shown === texture) return;
    this.shown?.removeUser(this);
    this.shown = texture?.released ? undefined : texture;
    this.shown?.addUser(this);
    this.refresh();
    this.invalidateSize();
  }

  /** @internal */
  textureReleased(): void {
    this.shown = undefined;
    this.wanted = undefined;
    this.refresh();
  }

  /** Overrules the grid that came with the picture. */
  get grid(): SliceGrid | undefined {
    return this.ownGrid ?? this.shown?.grid;
  }

  set grid(grid: SliceGrid | undefined) {
    this.ownGrid = grid;
    this.refresh();
  }

  get fillMode(): FillMode {
    return this.fill;
  }

  set fillMode(mode: FillMode) {
    this.fill = mode;
    this.refresh();
  }

  protected override measure() {
    return { width: this.shown?.width ?? 0, height: this.shown?.height ?? 0 };
  }

  protected override sizeChanged(): void {
    this.fit();
  }

  protected override applyTransform(): void {
    if (this.kind === 'plain') this.fit();
    else super.applyTransform();
  }

  protected override coversPoint(x: number, y: number): boolean {
    if (!super.coversPoint(x, y)) return false;
    const { shown, actualWidth, actualHeight } = this;
    if (!this.touchDrawnOnly) return true;
    return shown?.isDrawnAt((x / actualWidth) * shown.width, (y / actualHeight) * shown.height) ?? false;
  }

  private refresh(): void {
    const { shown } = this;
    const kind = !shown ? 'empty' : this.fill === 'repeat' ? 'repeated' : this.grid ? 'sliced' : 'plain';
    if (kind !== this.kind) {
      this.kind = kind;
      this.replaceView(
        kind === 'plain'
          ? new Sprite()
          : kind === 'sliced'
            ? new NineSliceSprite({ texture: shown!.pixi })
            : kind === 'repeated'
              ? new TilingSprite({ texture: shown!.pixi })
              : new Container(),
      );
    }
    if (shown) (this.view as Sprite).texture = shown.pixi;
    const { grid } = this;
    if (shown && grid && kind === 'sliced') {
      const sliced = this.view as NineSliceSprite;
      sliced.leftWidth = grid.x;
      sliced.topHeight = grid.y;
      sliced.rightWidth = Math.max(shown.width - grid.x - grid.width, 0);
      sliced.bottomHeight = Math.max(shown.height - grid.y - grid.height, 0);
    }
    this.fit();
  }

  /** A plain picture is stretched by its scale, the others have a size of their own. */
  private fit(): void {
    const { shown, kind, actualWidth: width, actualHeight: height } = this;
    if (kind === 'plain') {
      const stretchX = width / (shown!.width || 1);
      const stretchY = height / (shown!.height || 1);
      this.view.position.set(this.x, this.y);
      this.view.scale.set(this.scaleX * stretchX, this.scaleY * stretchY);
      this.view.pivot.set(this.anchorOffsetX / (stretchX || 1), this.anchorOffsetY / (stretchY || 1));
    } else if (kind !== 'empty') {
      const sized = this.view as NineSliceSprite | TilingSprite;
      if (sized.width !== width) sized.width = width;
      if (sized.height !== height) sized.height = height;
    }
  }

  override destroy(): void {
    this.shown?.removeUser(this);
    this.shown = undefined;
    super.destroy();
  }
}
