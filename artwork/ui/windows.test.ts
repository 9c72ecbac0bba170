/*
 * Checks the built files in `resource` rather than the drawings, so they must have been built
 * before. All sheets are read while the module loads, and a missing or broken one stops both
 * tests.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import type { ResourceConfig } from '../../src/engine/formats/resources';
import type { SheetData } from '../../src/engine/formats/sheet';
import { tooLarge } from '../budget';

/**
 * The path is relative to the working directory, and the type is asserted, not checked.
 */
const read = <T>(path: string): T => JSON.parse(readFileSync(join('resource', path), 'utf8')) as T;

const { resources } = read<ResourceConfig>('default.res.json');
const sheets = Object.values(resources)
  .filter(({ type }) => type === 'sheet')
  .map(({ url }) => ({ url, data: read<SheetData>(url) }));

test('no two sheets have a picture of the same name: the client would show whichever came last', () => {
  const owners = new Map<string, string>();
  const clashes: string[] = [];
  for (const { url, data } of sheets) {
    for (const name of Object.keys(data.frames)) {
      if (owners.has(name)) clashes.push(`${name}: ${owners.get(name)} and ${url}`);
      // The latest owner replaces the earlier one, so a name in three sheets is reported as two
      // clashes between neighbours.
      owners.set(name, url);
    }
  }
  expect(clashes).toEqual([]);
});

test('no picture is larger than phones with little memory can bear', async () => {
  expect(await tooLarge('resource')).toEqual([]);
});
