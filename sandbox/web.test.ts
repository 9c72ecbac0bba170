import { mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { VERSION_TABLE } from '../src/core/resources/version';
import { ResourceFiles } from './web';

it('finds files while their table is written anew, and by their new names afterwards', () => {
  const root = mkdtempSync(join(tmpdir(), 'resources-'));
  let time = 1000;
  const writeTable = (text: string) => {
    const table = join(root, VERSION_TABLE);
    writeFileSync(table, text);
    utimesSync(table, ++time, time);
  };
  writeFileSync(join(root, 'a.json'), '{}');
  const files = new ResourceFiles(root);
  const found = (stored: string) => files.find(stored) === join(root, 'a.json');
  writeTable('{"a.json":"old"}');
  expect(found('old.json')).toBe(true);
  writeTable('{"a.json":"ne');
  expect(found('old.json')).toBe(true);
  writeTable('{"a.json":"new"}');
  expect([found('new.json'), found('old.json')]).toEqual([true, false]);
  rmSync(root, { recursive: true });
});
