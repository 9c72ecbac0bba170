import { mkdirSync, readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { basename, dirname, extname, join, relative } from 'node:path';
import { createCanvas, GlobalFonts, loadImage, type SKRSContext2D } from '@napi-rs/canvas';
import { fontFiles } from '../artwork/kit/fonts';
import type { ClipFile } from '../src/engine/formats/clip';
import type { SheetData } from '../src/engine/formats/sheet';
import type { SkeletonData } from '../src/engine/formats/skeleton';
import { type Cell, clipCells, sheetCells } from './contactCells';
import { puppetCells } from './puppetCells';

/**
 * `npx tsx scripts/contact.ts [part of a path]`: draws everything in resource/ on contact sheets, so that all art can
 * be looked at. Sheets show each picture with its name, what stretches also stretched; clips and skeletons are shown as
 * they move, folders with their files.
 */
const SOURCE = process.env.RESOURCES ?? 'resource';
const TARGET = 'out/contact';
const PAGE = { width: 1500, height: 1900, gap: 16, ground: '#8d8069', caption: 15 };
/** Single files are scaled down to fit this. */
const THUMB = { icon: 128, picture: 340 };

const wanted = process.argv[2] ?? '';
const files = readdirSync(join(SOURCE, 'assets'), { recursive: true, withFileTypes: true })
  .filter((entry) => entry.isFile())
  .map((entry) => relative(SOURCE, join(entry.parentPath, entry.name)).replaceAll('\\', '/'))
  .filter((path) => path.includes(wanted))
  .sort();

for (const file of await fontFiles()) GlobalFonts.registerFromPath(file, basename(file, '.ttf'));
rmSync(TARGET, { recursive: true, force: true });
mkdirSync(TARGET, { recursive: true });

const inSheets = new Set<string>();
const readJson = <T>(path: string): T => JSON.parse(readFileSync(join(SOURCE, path), 'utf8'));
/** The picture that belongs to a sheet's, clip's or skeleton's own file. */
const imageOf = (path: string) => {
  inSheets.add(path);
  return loadImage(join(SOURCE, path));
};

for (const path of files.filter((file) => /\.(json|fnt)$/.test(file))) {
  const beside = (file: string) => join(dirname(path), file);
  const data = readJson<Partial<SheetData & ClipFile & SkeletonData>>(path);
  if (data.clips) {
    await page(path, clipCells(data as ClipFile, await imageOf(beside(`${basename(path, '.json')}.png`))));
  } else if (data.armatures) {
    const parts = readJson<SheetData>(path.replace(/_ske\.json$/, '_tex.json'));
    await page(path, puppetCells(data as SkeletonData, parts, await imageOf(beside(parts.file))));
  } else if (data.frames && data.file && !path.endsWith('_tex.json')) {
    await page(path, sheetCells(data as SheetData, await imageOf(beside(data.file)), path.endsWith('.fnt')));
  }
}

const single = files.filter((file) => /\.(png|jpg)$/.test(file) && !inSheets.has(file));
for (const folder of new Set(single.map(dirname))) {
  const pictures = single.filter((file) => dirname(file) === folder);
  const size = folder.includes('icon') ? THUMB.icon : THUMB.picture;
  await page(
    folder,
    await Promise.all(
      pictures.map(async (path) => {
        const image = await loadImage(join(SOURCE, path));
        const scale = Math.min(size / image.width, size / image.height, 1);
        const [width, height] = [image.width * scale, image.height * scale];
        const caption = basename(path, extname(path)) + (scale < 1 ? ` ${image.width}x${image.height}` : '');
        return { caption, width, height, paint: (context: SKRSContext2D) => context.drawImage(image, 0, 0, width, height) };
      }),
    ),
  );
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
    const name =
      title
        .replace(/^assets\//, '')
        .replace(/\.json$/, '')
        .replace(/[/.]/g, '-') + (count ? `-${count + 1}` : '');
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
