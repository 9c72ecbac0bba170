import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { convert } from 'fontverter';

const require = createRequire(import.meta.url);

/** The typefaces of the look by the family names that drawings use, as their packages ship them. */
const FACES = {
  'Brush 400': ['@fontsource/ma-shan-zheng', 'ma-shan-zheng-chinese-simplified-400-normal'],
  'Serif 900': ['@fontsource/noto-serif-sc', 'noto-serif-sc-chinese-simplified-900-normal'],
  'Sans 500': ['@fontsource/noto-sans-sc', 'noto-sans-sc-chinese-simplified-500-normal'],
  'Sans 700': ['@fontsource/noto-sans-sc', 'noto-sans-sc-chinese-simplified-700-normal'],
  'Sans 900': ['@fontsource/noto-sans-sc', 'noto-sans-sc-chinese-simplified-900-normal'],
} as const;

export type Family = keyof typeof FACES;

export const CACHE = 'node_modules/.cache/artwork';

let files: Promise<string[]> | undefined;

/** TrueType files of all faces, unpacked once: the drawing library reads no other kind. */
export const fontFiles = () => (files ??= unpack());

async function unpack(): Promise<string[]> {
  const targets: string[] = [];
  for (const [family, [pack, name]] of Object.entries(FACES)) {
    const target = join(CACHE, `${family.replace(' ', '-')}.ttf`);
    targets.push(target);
    if (existsSync(target)) continue;
    mkdirSync(CACHE, { recursive: true });
    const source = join(dirname(require.resolve(`${pack}/package.json`)), 'files', `${name}.woff2`);
    // One after another, and copied at once: the converter hands out its own working memory.
    const font = Uint8Array.from(await convert(readFileSync(source), 'sfnt'));
    const unfinished = `${target}.${process.pid}.${Math.random().toString(36).slice(2)}`;
    writeFileSync(unfinished, renamed(font, family));
    renameSync(unfinished, target);
  }
  return targets;
}

/**
 * The same font under another family name. The packages' files carry none, or that of another weight, and the
 * drawing library finds fonts by nothing else.
 */
function renamed(font: Uint8Array, family: string): Uint8Array {
  const view = new DataView(font.buffer, font.byteOffset, font.byteLength);
  const count = view.getUint16(4);
  const tables = Array.from({ length: count }, (_, i) => {
    const at = 12 + i * 16;
    const tag = String.fromCharCode(...font.subarray(at, at + 4));
    const offset = view.getUint32(at + 8);
    return { tag, data: font.subarray(offset, offset + view.getUint32(at + 12)) };
  }).filter(({ tag }) => tag !== 'name');
  tables.push({ tag: 'name', data: nameTable(family) });
  tables.sort((a, b) => (a.tag < b.tag ? -1 : 1));

  const headEnd = 12 + tables.length * 16;
  const size = tables.reduce((sum, { data }) => sum + ((data.length + 3) & ~3), headEnd);
  const out = new Uint8Array(size);
  const header = new DataView(out.buffer);
  out.set(font.subarray(0, 12));
  header.setUint16(4, tables.length);
  let offset = headEnd;
  tables.forEach(({ tag, data }, i) => {
    const at = 12 + i * 16;
    for (let c = 0; c < 4; c++) out[at + c] = tag.charCodeAt(c);
    header.setUint32(at + 8, offset);
    header.setUint32(at + 12, data.length);
    out.set(data, offset);
    offset += (data.length + 3) & ~3;
  });
  return out;
}

/** Family, style, full and PostScript name, for Windows in UTF-16. */
function nameTable(family: string): Uint8Array {
  const names: [id: number, text: string][] = [
    [1, family],
    [2, 'Regular'],
    [4, family],
    [6, family.replace(' ', '')],
  ];
  const texts = names.map(([, text]) => Uint8Array.from([...text].flatMap((c) => [0, c.charCodeAt(0)])));
  const textsAt = 6 + names.length * 12;
  const table = new Uint8Array(textsAt + texts.reduce((sum, text) => sum + text.length, 0));
  const view = new DataView(table.buffer);
  view.setUint16(2, names.length);
  view.setUint16(4, textsAt);
  let offset = 0;
  names.forEach(([id], i) => {
    [3, 1, 0x409, id, texts[i].length, offset].forEach((value, n) => view.setUint16(6 + i * 12 + n * 2, value));
    table.set(texts[i], textsAt + offset);
    offset += texts[i].length;
  });
  return table;
}
