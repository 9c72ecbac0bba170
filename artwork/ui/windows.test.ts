import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import { expect, test } from 'vitest';
import type { ResourceConfig } from '../../src/engine/formats/resources';
import type { SheetData } from '../../src/engine/formats/sheet';

const read = <T>(path: string): T => JSON.parse(readFileSync(join('resource', path), 'utf8')) as T;

const { groups, resources } = read<ResourceConfig>('default.res.json');
const sheets = Object.entries(resources).filter(([, { type }]) => type === 'sheet')
  .map(([key, { url }]) => ({ key, url, data: read<SheetData>(url) }));

test('no two sheets have a picture of the same name: the client would show whichever came last', () => {
  const owners = new Map<string, string>();
  const clashes: string[] = [];
  for (const { url, data } of sheets) {
    for (const name of Object.keys(data.frames)) {
      if (owners.has(name)) clashes.push(`${name}: ${owners.get(name)} and ${url}`);
      owners.set(name, url);
    }
  }
  expect(clashes).toEqual([]);
});

test("a window's own sheet takes at most 512 x 512 pixels and 50 KB", async () => {
  const early = new Set(Object.values(groups).flat());
  const tooLarge: string[] = [];
  for (const { key, url, data } of sheets.filter((sheet) => !early.has(sheet.key))) {
    const texture = readFileSync(join('resource', dirname(url), data.file));
    const { width, height } = await sharp(texture).metadata();
    if (width * height > 512 * 512 || texture.length > 50 * 1024) {
      tooLarge.push(`${key}: ${width} x ${height}, ${(texture.length / 1024).toFixed(0)} KB`);
    }
  }
  expect(tooLarge).toEqual([]);
});
