import {
  type Container,
  extensions,
  ExtensionType,
  type GLTextureUploader,
  glUploadImageResource,
  ImageSource,
  type Texture,
  type TextureSource,
} from 'pixi.js';
import type { PictureSize } from '../formats/resources';
import type { Need } from '../resources/line';
import { clock } from '../time/clock';

/** Brings a picture's file, however often it is called. */
type FetchFile = (need: Need) => Promise<Blob>;

/**
 * A picture that is kept as its file. Its pixels go once the graphics card has them. Whoever draws without such a card
 * finds them here all the time.
 */
export class FileSource extends ImageSource {
  /** Bytes of pixels that may wait for their first frame; beyond them the oldest go. */
  static mostWaiting = Infinity;
  private static readonly waiting = new Set<FileSource>();
  private readonly openedAt = clock();
  /** Whether a frame waits for its pixels; never for a file that is still with the server. */
  isAwaited = true;

  private constructor(
    private file: Blob | FetchFile,
    options: { resource: ImageBitmap } | { width: number; height: number },
  ) {
    super({ ...options, alphaMode: 'premultiplied-alpha' });
  }

  /** Files can stay away until somebody draws them only where they aren't kept unpacked. */
  static get canComeLate(): boolean {
    return this.mostWaiting < Infinity;
  }

  /** Its size is known; the file is fetched when it is first drawn, or before that by `fetch`. */
  static later([width, height]: PictureSize, fetchFile: FetchFile): FileSource {
    return new FileSource(fetchFile, { width, height });
  }

  /** Fails when the file is no picture. */
  static async open(file: Blob): Promise<FileSource> {
    const { waiting } = this;
    const opened = new FileSource(file, { resource: await pixelsOf(file) });
    waiting.add(opened);
    let bytes = [...waiting].reduce((sum, source) => sum + bytesOf(source), 0);
    for (const oldest of waiting) {
      if (bytes <= this.mostWaiting || oldest === opened) break;
      bytes -= bytesOf(oldest);
      oldest.pack();
    }
    return opened;
  }

  /** Lets go of pixels that have waited for this long. */
  static packOlderThan(age: number): void {
    for (const source of this.waiting) if (clock() - source.openedAt >= age) source.pack();
  }

  /** Its file is still with the server. */
  get isLate(): boolean {
    return typeof this.file === 'function';
  }

  /** Brings the file of a late one. */
  async fetch(need: Need = 'now'): Promise<Blob> {
    if (typeof this.file === 'function') this.file = await this.file(need);
    return this.file;
  }

  /** Brings the pixels back for whoever needs them now. */
  async unpack(): Promise<void> {
    const pixels = await pixelsOf(typeof this.file === 'function' ? await this.fetch() : this.file);
    if (this.destroyed) pixels.close();
    else this.resource = pixels;
  }

  /** Lets the pixels go. */
  pack(): void {
    FileSource.waiting.delete(this);
    (this.resource as ImageBitmap | undefined)?.close();
    this.resource = undefined!;
  }

  /** Whoever frees it closes the pixels, as with every image. */
  override destroy(): void {
    FileSource.waiting.delete(this);
    super.destroy();
  }
}

/** Fetches what the pictures below a node lack; nothing when all of their files are here. */
export function fetchLatePictures(view: Container): Promise<unknown> | undefined {
  const late = new Set<FileSource>();
  const look = (at: Container) => {
    const source = (at as Container & { texture?: Texture }).texture?.source;
    if (source instanceof FileSource && source.isLate) late.add(source);
    for (const child of at.children) if (child.visible) look(child);
  };
  look(view);
  return late.size ? Promise.allSettled([...late].map((source) => source.fetch())) : undefined;
}

/** What a texture takes on the graphics card, and its pixels here. */
export const bytesOf = ({ pixelWidth, pixelHeight }: TextureSource) => pixelWidth * pixelHeight * 4;

const pixelsOf = (file: Blob) => createImageBitmap(file, { premultiplyAlpha: 'premultiply' });

/** Takes the place of the renderer's own way to bring images to the graphics card. */
const uploader: GLTextureUploader = {
  id: 'image',
  upload(source, glTexture, gl, ...rest) {
    if (source.resource) glUploadImageResource.upload(source, glTexture, gl, ...rest);
    // Transparent until the pixels come; without any size the card would show it black.
    else gl.texImage2D(glTexture.target, 0, glTexture.internalFormat, 1, 1, 0, glTexture.format, glTexture.type, null);
    if (source instanceof FileSource) source.pack();
  },
};
extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: uploader.id, ref: uploader });
