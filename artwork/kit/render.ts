import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { fontFiles } from './fonts';
import { svgDocument } from './svg';

/** A drawn picture: raw RGBA, not premultiplied. */
export interface Bitmap {
  width: number;
  height: number;
  pixels: Uint8Array;
}

/** Draws SVG elements on a transparent ground of `width` x `height` units, `scale` pixels a unit. */
export async function draw(body: string, width: number, height: number, scale = 1): Promise<Bitmap> {
  const png = new Resvg(svgDocument(body, width, height, scale), {
    font: { fontFiles: await fontFiles(), loadSystemFonts: false, defaultFontFamily: 'Serif 900' },
  }).render().asPng();
  const { data, info } = await sharp(png).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  return { width: info.width, height: info.height, pixels: data };
}

/** A column of a picture, from top to bottom. */
export function part({ width, height, pixels }: Bitmap, x: number, partWidth: number): Bitmap {
  const cut = new Uint8Array(partWidth * height * 4);
  for (let row = 0; row < height; row++) {
    const from = (row * width + x) * 4;
    cut.set(pixels.subarray(from, from + partWidth * 4), row * partWidth * 4);
  }
  return { width: partWidth, height, pixels: cut };
}

const raw = ({ width, height, pixels }: Bitmap) => sharp(pixels, { raw: { width, height, channels: 4 } });

/**
 * A PNG with a palette of its own: a quarter of the size, and no difference to the eye. A quality of 100 keeps every
 * colour: for pictures that are stretched, which would show the palette's grain.
 */
export const encodePng = (bitmap: Bitmap, { quality = 92 } = {}): Promise<Uint8Array> =>
  raw(bitmap).png(quality < 100 ? { palette: true, quality, effort: 7, dither: 0.6 } : { compressionLevel: 9 }).toBuffer();

/** The same picture as the PNG in a smaller file. */
export const encodeFlat = async (bitmap: Bitmap, options?: { quality?: number }): Promise<Uint8Array> =>
  sharp(await encodePng(bitmap, options)).webp({ lossless: true, effort: 6 }).toBuffer();

/** For pictures that fill their frame. */
export const encodeJpeg = (bitmap: Bitmap, { quality = 84 } = {}): Promise<Uint8Array> =>
  raw(bitmap).flatten({ background: '#2a120e' }).jpeg({ quality, mozjpeg: true }).toBuffer();

/** For transparent pictures with soft light and shade, which a palette would break into dots. */
export const encodeWebp = (bitmap: Bitmap, { quality = 90 } = {}): Promise<Uint8Array> =>
  raw(bitmap).webp({ quality, alphaQuality: 100, smartSubsample: true, effort: 5 }).toBuffer();
