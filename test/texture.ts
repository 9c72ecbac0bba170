import { ImageSource, Texture as PixiTexture } from 'pixi.js';
import { FileSource } from '../src/engine/display/FileSource';
import { Texture } from '../src/engine/display/Texture';

/** A picture of 64 x 64 without a file. */
export const texture = (): Texture =>
  new Texture(new PixiTexture({ source: new ImageSource({ width: 64, height: 64 }) }), 'test');

/** One whose file comes when the test says so. */
export function lateTexture(): { late: Texture; arrive(): void } {
  let arrive = (_file: Blob) => {};
  const source = FileSource.later([64, 64], () => new Promise((done) => (arrive = done)));
  return { late: new Texture(new PixiTexture({ source }), 'late'), arrive: () => arrive(new Blob()) };
}
