import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import type { SheetData, SheetFrame } from '../../src/engine/formats/sheet';
import type { Files } from '../job';
import { type Bitmap, draw, encodeFlat, encodeWebp } from './render';

/** A picture of a sheet as SVG elements, its size in design units. */
export interface Picture {
  name: string;
  width: number;
  height: number;
  body: string;
  /** The stretching middle in design units: x, y, width, height. */
  grid?: [x: number, y: number, width: number, height: number];
}

const MAX_SIZE = 2048;
/** Transparent pixels between neighbours, so that smoothing picks up nothing from next door. */
const GAP = 2;

export interface Packed {
  texture: Bitmap;
  frames: Record<string, SheetFrame>;
}

/** Cuts the transparent edges off the pictures and lays them into one texture. */
export function pack(pictures: { name: string; bitmap: Bitmap; grid?: SheetFrame['grid'] }[], what: string): Packed {
  const packer = new MaxRectsPacker<{ width: number; height: number; x: number; y: number; data: number }>(
    MAX_SIZE,
    MAX_SIZE,
    GAP,
    { smart: true, pot: false, square: false, border: 1, allowRotation: false },
  );
  const cuts = pictures.map(({ bitmap, grid }) => (grid ? whole(bitmap) : opaqueArea(bitmap)));
  packer.addArray(cuts.map((cut, data) => ({ width: cut.w, height: cut.h, x: 0, y: 0, data })));
  if (packer.bins.length > 1) throw new Error(`${what} does not fit one texture of ${MAX_SIZE} x ${MAX_SIZE}`);

  const [bin] = packer.bins;
  const texture: Bitmap = { width: bin.width, height: bin.height, pixels: new Uint8Array(bin.width * bin.height * 4) };
  const frames: Record<string, SheetFrame> = {};
  for (const { x, y, data } of bin.rects) {
    const { name, bitmap, grid } = pictures[data];
    const cut = cuts[data];
    if (frames[name]) throw new Error(`${what} has two pictures called ${name}`);
    for (let row = 0; row < cut.h; row++) {
      const from = ((cut.y + row) * bitmap.width + cut.x) * 4;
      texture.pixels.set(bitmap.pixels.subarray(from, from + cut.w * 4), ((y + row) * texture.width + x) * 4);
    }
    const isCut = cut.w !== bitmap.width || cut.h !== bitmap.height;
    frames[name] = {
      x,
      y,
      w: cut.w,
      h: cut.h,
      ...(isCut && { offX: cut.x, offY: cut.y, sourceW: bitmap.width, sourceH: bitmap.height }),
      ...(grid && { grid }),
    };
  }
  return { texture, frames };
}

const whole = ({ width, height }: Bitmap) => ({ x: 0, y: 0, w: width, h: height });

/** What is left of a picture without its transparent edges. */
export function opaqueArea({ width, height, pixels }: Bitmap) {
  let left = width,
    top = height,
    right = -1,
    bottom = -1;
  for (let y = 0, at = 3; y < height; y++) {
    for (let x = 0; x < width; x++, at += 4) {
      if (!pixels[at]) continue;
      if (x < left) left = x;
      if (x > right) right = x;
      if (y < top) top = y;
      bottom = y;
    }
  }
  return right < 0 ? { x: 0, y: 0, w: 1, h: 1 } : { x: left, y: top, w: right - left + 1, h: bottom - top + 1 };
}

const FORMATS = {
  png: { extension: 'png', encode: encodeFlat },
  flat: { extension: 'webp', encode: encodeFlat },
  soft: { extension: 'webp', encode: encodeWebp },
};

export interface SheetOptions {
  resolution?: number;
  quality?: number;
  /** "flat" for clear areas of few colours, "soft" for light and shade; "png" is flat under a name that others give. */
  format?: keyof typeof FORMATS;
  /** Drawn coarser where it would be larger. */
  within?: { pixels: number; kilobytes: number };
}

const COARSER = 0.96;

/** Draws the pictures and gives the sheet's two files: `path` + ".json" and the texture. */
export async function sheet(path: string, pictures: Picture[], options: SheetOptions = {}): Promise<Files> {
  const { resolution = 1, quality, format = 'png', within } = options;
  const drawn = await Promise.all(
    pictures.map(async ({ name, width, height, body, grid }) => ({
      name,
      bitmap: await draw(body, width, height, resolution),
      grid: grid?.map((value) => value * resolution) as SheetFrame['grid'],
    })),
  );
  const { texture, frames } = pack(drawn, path);
  const { extension, encode } = FORMATS[format];
  const encoded = await encode(texture, { quality });
  if (within && (texture.width * texture.height > within.pixels || encoded.length > within.kilobytes * 1024)) {
    return sheet(path, pictures, { ...options, resolution: Math.round(resolution * COARSER * 1000) / 1000 });
  }
  const file = `${path.slice(path.lastIndexOf('/') + 1)}.${extension}`;
  const data: SheetData = { file, ...(resolution !== 1 && { resolution }), frames };
  return new Map<string, Uint8Array | string>([
    [`${path}.json`, JSON.stringify(data)],
    [`${path}.${extension}`, encoded],
  ]);
}
