import { ImageSource, Texture as PixiTexture } from 'pixi.js';
import { Texture } from '../src/engine/display/Texture';

/** A picture of 64 x 64 without a file. */
export const texture = (): Texture =>
  new Texture(new PixiTexture({ source: new ImageSource({ width: 64, height: 64 }) }), 'test');
