import { Texture } from '../../engine/display/Texture';
import { whenBack } from '../../engine/resources/download';
import { Picture } from '../../engine/ui/Picture';
import { ResMgr } from '../resources/ResMgr';

const share = (value: number) => Math.min(Math.max(value, 0), 1);

/** A picture anchored at a share of its size, whose texture is set by name or comes from a map tile that downloads. */
export class SpriteNode extends Picture {
  private m_textureName: string;
  /** The path that a pooled tile waits for. */
  preTextureName = '';
  private m_anthorX = 0;
  private m_anthorY = 0;
  private m_isDestory = false;
  private wantedUrl: string | undefined;

  constructor(texture?: Texture, name = '') {
    super(texture);
    this.m_textureName = name;
  }

  get textureName(): string {
    return this.m_textureName;
  }

  /** A sheet's picture or a path below the resource root; one that isn't loaded changes nothing. */
  set textureName(name: string) {
    const texture = name ? ResMgr.getInstance().getDefaultRes<Texture>(name, name.includes('/')) : undefined;
    if (!(texture instanceof Texture)) return;
    this.wantedUrl = undefined;
    this.show(texture);
    this.m_textureName = name;
  }

  private show(texture: Texture): void {
    this.texture = texture;
    this.reAnchor();
  }

  /** The texture it waited for has come: it is shown in its own size. */
  switchPreTexture(texture: Texture | undefined): void {
    if (!texture) return;
    this.texture = texture;
    this.setSize(texture.width, texture.height);
    this.reAnchor();
    this.m_textureName = this.preTextureName;
    this.preTextureName = '';
  }

  /** Only what was asked for last is shown. */
  updateTextureByUrl(path: string): void {
    this.wantedUrl = path;
    ResMgr.getInstance().loadUrlRes(path, 'image', (texture) => {
      if (this.m_isDestory || this.destroyed || this.wantedUrl !== path) return;
      if (texture instanceof Texture) this.show(texture);
      else whenBack(() => this.wantedUrl === path && this.updateTextureByUrl(path));
    });
  }

  setAnthor(x: number, y: number): void {
    this.setAnthorX(x);
    this.setAnthorY(y);
  }

  setAnthorX(x: number): void {
    this.m_anthorX = share(x);
    this.reAnchor();
  }

  setAnthorY(y: number): void {
    this.m_anthorY = share(y);
    this.reAnchor();
  }

  private reAnchor(): void {
    if (!this.texture) return;
    this.anchorOffsetX = this.width * this.m_anthorX;
    this.anchorOffsetY = this.height * this.m_anthorY;
  }

  override setSize(width: number, height: number): void {
    this.setWidthEx(width);
    this.setHeightEx(height);
  }

  setWidthEx(width: number): void {
    this.width = width;
    this.reAnchor();
  }

  setHeightEx(height: number): void {
    this.height = height;
    this.reAnchor();
  }

  resetTexStatus(): void {
    this.wantedUrl = undefined;
    this.texture = undefined;
    this.m_textureName = '';
    this.preTextureName = '';
  }

  destory(): void {
    this.m_isDestory = true;
  }
}

/**
 * Receives a map tile. The pool says which paths the map still wants (false: asked for, true: arrived); what nobody
 * wants any more is given back.
 */
export function loadTexture(sprite: SpriteNode, pool: Map<string, boolean>, [asset, path]: [asset: unknown, path: string]): void {
  const waits = sprite.preTextureName === path;
  if (!(asset instanceof Texture)) {
    if (waits) sprite.preTextureName = '';
    return;
  }
  const wanted = pool.has(path);
  if (wanted) pool.set(path, true);
  if (wanted && waits) sprite.switchPreTexture(asset);
  else ResMgr.getInstance().removeGameRemoteRes(path, sprite);
}
