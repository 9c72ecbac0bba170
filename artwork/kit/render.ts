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
  })
    .render()
    .asPng();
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
 * For clear areas of few colours. A palette of its own makes a quarter of the size, and no difference to the eye; a quality of
 * 100 keeps every colour: for pictures that are stretched, which would show the palette's grain. The file is a WebP, which packs
 * the same pixels tighter than a PNG, also where it is called ".png": whoever opens it looks at its content.
 */
export async function encodeFlat(bitmap: Bitmap, { quality = 92 } = {}): Promise<Uint8Array> {
  const png = raw(bitmap).png(quality < 100 ? { palette: true, quality, effort: 7, dither: 0.6 } : {});
  return sharp(await png.toBuffer())
    .webp({ lossless: true, effort: 6 })
    .toBuffer();
}

/** For pictures that fill their frame. */
export const encodeJpeg = (bitmap: Bitmap, { quality = 84 } = {}): Promise<Uint8Array> =>
  raw(bitmap).flatten({ background: '#2a120e' }).jpeg({ quality, mozjpeg: true }).toBuffer();

/** For transparent pictures with soft light and shade, which a palette would break into dots. */
export const encodeWebp = (bitmap: Bitmap, { quality = 90 } = {}): Promise<Uint8Array> =>
  raw(bitmap).webp({ quality, alphaQuality: 100, smartSubsample: true, effort: 5 }).toBuffer();
