import type { Texture as PixiTexture } from 'pixi.js';
import { cutTexture, type Texture, type TextureUser } from '../display/Texture';
import type { ClipFile, ClipFrame } from '../formats/clip';
import { Clip } from './Clip';

/** Makes the clips of one document; they share its texture. */
export class ClipFactory implements TextureUser {
  private readonly pictures = new Map<string, PixiTexture>();
  private isCleared = false;

  constructor(
    private readonly file: ClipFile,
    readonly texture: Texture,
  ) {
    if (!file?.clips || !file.pictures) throw new Error('not a document of clips');
    texture.addUser(this);
  }

  /** Fills a new clip, or one that is there. A name that the document doesn't have gives an empty one. */
  create(name: string, clip = new Clip()): Clip {
    clip.fill(this.file.clips[name], this);
    return clip;
  }

  /** @internal */
  picture(frame: ClipFrame): PixiTexture | undefined {
    const known = this.pictures.get(frame.picture);
    if (known || this.isCleared) return known;
    const place = this.file.pictures[frame.picture];
    if (!place || this.texture.released) return undefined;
    const { source } = this.texture.pixi;
    if (this.file.resolution) source.resolution = this.file.resolution;
    const cut = cutTexture(source, place);
    this.pictures.set(frame.picture, cut);
    return cut;
  }

  /** @internal */
  textureReleased(): void {
    this.isCleared = true;
    this.pictures.clear();
  }

  /** Drops the cut-outs; the texture belongs to whoever loaded it. */
  clear(): void {
    this.texture.removeUser(this);
    this.isCleared = true;
    for (const cut of this.pictures.values()) cut.destroy(false);
    this.pictures.clear();
  }
}
