import { mkdirSync, readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { basename, dirname, extname, join, relative } from 'node:path';
import { createCanvas, GlobalFonts, type Image, loadImage, type SKRSContext2D } from '@napi-rs/canvas';
import { fontFiles } from '../artwork/kit/fonts';
import type { ClipFile } from '../src/engine/formats/clip';
import type { SheetData, SheetFrame } from '../src/engine/formats/sheet';

/**
 * `npx tsx scripts/contact.ts [part of a path]`: draws everything in resource/ on contact sheets, so that all art can
 * be looked at. Sheets show each picture with its name, what stretches also stretched; folders show their files.
 */
const SOURCE = process.env.RESOURCES ?? 'resource';
const TARGET = 'out/contact';
const PAGE = { width: 1500, height: 1900, gap: 16, ground: '#8d8069', caption: 15 };
/** Single files and atlases are scaled down to fit this. */
const THUMB = { icon: 128, picture: 340 };

interface Cell {
  caption: string;
  width: number;
  height: number;
  paint(context: SKRSContext2D): void;
}

const wanted = process.argv[2] ?? '';
const files = readdirSync(join(SOURCE, 'assets'), { recursive: true, withFileTypes: true })
  .filter((entry) => entry.isFile())
  .map((entry) => relative(SOURCE, join(entry.parentPath, entry.name)))
  .filter((path) => path.includes(wanted))
  .sort();

for (const file of await fontFiles()) GlobalFonts.registerFromPath(file, basename(file, '.ttf'));
rmSync(TARGET, { recursive: true, force: true });
mkdirSync(TARGET, { recursive: true });

const inSheets = new Set<string>();
const readJson = <T>(path: string): T => JSON.parse(readFileSync(join(SOURCE, path), 'utf8'));

for (const path of files.filter((file) => /\.(json|fnt)$/.test(file))) {
  const beside = (file: string) => join(dirname(path), file);
  const data = readJson<Partial<SheetData & ClipFile>>(path);
  if (data.clips) {
    const image = beside(`${basename(path, '.json')}.png`);
    inSheets.add(image);
    await page(path, await clipCells(data as ClipFile, image));
  } else if (data.frames && data.file) {
    inSheets.add(beside(data.file));
    // A skeleton's parts say little by themselves: its atlas is shown with its folder's.
    if (path.endsWith('_tex.json')) inSheets.delete(beside(data.file));
    else await page(path, sheetCells(data as SheetData, await loadImage(join(SOURCE, beside(data.file))), path.endsWith('.fnt')));
  }
}

const single = files.filter((file) => /\.(png|jpg)$/.test(file) && !inSheets.has(file));
for (const folder of new Set(single.map(dirname))) {
  const pictures = single.filter((file) => dirname(file) === folder);
  const size = folder.includes('icon') ? THUMB.icon : THUMB.picture;
  await page(folder, await Promise.all(pictures.map(async (path) => {
    const image = await loadImage(join(SOURCE, path));
    const scale = Math.min(size / image.width, size / image.height, 1);
    const [width, height] = [image.width * scale, image.height * scale];
    const caption = basename(path, extname(path)) + (scale < 1 ? ` ${image.width}x${image.height}` : '');
    return { caption, width, height, paint: (context: SKRSContext2D) => context.drawImage(image, 0, 0, width, height) };
  })));
}

function sheetCells({ frames, resolution = 1, letterSpacing = 0 }: SheetData, image: Image, isFont: boolean): Cell[] {
  const sizeOf = (frame: SheetFrame) => ({
    width: (frame.sourceW ?? frame.w) / resolution, height: (frame.sourceH ?? frame.h) / resolution,
  });
  const cells = Object.entries(frames).sort(([a], [b]) => a.localeCompare(b)).flatMap(([name, frame]): Cell[] => {
    const { width, height } = sizeOf(frame);
    const plain: Cell = {
      caption: `${name} ${Math.round(width)}x${Math.round(height)}`, width, height,
      paint: (context) => paintFrame(context, image, frame, resolution),
    };
    if (!frame.grid) return [plain];
    const larger = { width: frame.grid[0] > 0 ? width * 2.4 : width, height: frame.grid[1] > 0 ? height * 1.5 : height };
    return [plain, { caption: '', ...larger, paint: (context) => paintStretched(context, image, frame, resolution, larger) }];
  });
  if (!isFont) return cells;
  const samples = ['1,284,560', '-28460', '+3950', '0123456789'].map((sample): Cell => {
    const letters = [...sample].flatMap((letter) => frames[letter] ?? []);
    const width = letters.reduce((sum, frame) => sum + sizeOf(frame).width + letterSpacing, 0);
    const height = Math.max(...letters.map((frame) => sizeOf(frame).height));
    return {
      caption: sample, width, height,
      paint(context) {
        for (const frame of letters) {
          paintFrame(context, image, frame, resolution);
          context.translate(sizeOf(frame).width + letterSpacing, 0);
        }
      },
    };
  });
  return [...samples, ...cells];
}

function paintFrame(context: SKRSContext2D, image: Image, frame: SheetFrame, resolution: number): void {
  const { x, y, w, h, offX = 0, offY = 0 } = frame;
  context.drawImage(image, x, y, w, h, offX / resolution, offY / resolution, w / resolution, h / resolution);
}

function paintStretched(
  context: SKRSContext2D, image: Image, frame: SheetFrame, resolution: number, size: { width: number; height: number },
): void {
  const [left, top, middle, centre] = frame.grid!;
  const cuts = (start: number, length: number, whole: number, target: number) => {
    const end = whole - start - length;
    return [
      { from: 0, length: start, to: 0, span: start / resolution },
      { from: start, length, to: start / resolution, span: target - (start + end) / resolution },
      { from: start + length, length: end, to: target - end / resolution, span: end / resolution },
    ].filter((cut) => cut.length > 0);
  };
  for (const row of cuts(top, centre, frame.h, size.height)) {
    for (const column of cuts(left, middle, frame.w, size.width)) {
      const [x, y] = [frame.x + column.from, frame.y + row.from];
      context.drawImage(image, x, y, column.length, row.length, column.to, row.to, column.span, row.span);
    }
  }
}

/** Frames of every clip, evenly picked, each where it stands around the clip's origin. */
async function clipCells({ clips, pictures, resolution = 1 }: ClipFile, path: string): Promise<Cell[]> {
  const image = await loadImage(join(SOURCE, path));
  return Object.entries(clips).flatMap(([name, { frames }]) => {
    const boxes = frames.flatMap(({ picture, x, y }) => {
      const frame = pictures[picture];
      if (!frame) return [];
      const { w, h, sourceW = w, sourceH = h } = frame;
      return [{ left: x, top: y, right: x + sourceW / resolution, bottom: y + sourceH / resolution }];
    });
    const left = Math.min(...boxes.map((box) => box.left)), top = Math.min(...boxes.map((box) => box.top));
    const width = Math.max(...boxes.map((box) => box.right)) - left, height = Math.max(...boxes.map((box) => box.bottom)) - top;
    const scale = Math.min(THUMB.picture / 2 / Math.max(width, height), 1);
    const step = Math.max(Math.ceil(frames.length / 8), 1);
    return frames.flatMap((frame, i): Cell[] => (i % step ? [] : [{
      caption: `${name} ${i}`, width: width * scale, height: height * scale,
      paint(context) {
        context.scale(scale, scale);
        context.translate(frame.x - left, frame.y - top);
        if (pictures[frame.picture]) paintFrame(context, image, pictures[frame.picture], resolution);
      },
    }]));
  });
}

/** Lays the cells out in rows, on as many pages as they need. */
async function page(title: string, cells: Cell[]): Promise<void> {
  const { gap, caption } = PAGE;
  const font = (size: number) => `${size}px "Sans-500"`;
  const measure = createCanvas(1, 1).getContext('2d');
  measure.font = font(caption);
  let [x, y, rowHeight, count] = [gap, gap * 3, 0, 0];
  let placed: { cell: Cell; x: number; y: number }[] = [];
  const flush = () => {
    if (!placed.length) return;
    const canvas = createCanvas(PAGE.width, Math.ceil(y + rowHeight + gap));
    const context = canvas.getContext('2d');
    context.fillStyle = PAGE.ground;
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.fillStyle = '#fff';
    context.font = font(20);
    context.fillText(title, gap, 28);
    for (const { cell, x: left, y: top } of placed) {
      context.save();
      context.translate(left, top);
      cell.paint(context);
      context.restore();
      context.font = font(caption);
      context.fillText(cell.caption, left, top + cell.height + caption + 2);
    }
    const name = title.replace(/^assets\//, '').replace(/\.json$/, '').replace(/[/.]/g, '-') + (count ? `-${count + 1}` : '');
    writeFileSync(join(TARGET, `${name}.png`), canvas.toBuffer('image/png'));
    count++;
    placed = [];
  };
  for (const cell of cells) {
    const width = Math.max(cell.width, measure.measureText(cell.caption).width);
    const height = cell.height + caption + 6;
    if (x > gap && x + width + gap > PAGE.width) [x, y, rowHeight] = [gap, y + rowHeight + gap, 0];
    if (placed.length && y + height + gap > PAGE.height) {
      flush();
      [x, y, rowHeight] = [gap, gap * 3, 0];
    }
    placed.push({ cell, x, y });
    x += width + gap;
    rowHeight = Math.max(rowHeight, height);
  }
  flush();
}

console.log(`${readdirSync(TARGET).length} contact sheets in ${TARGET}`);
