import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path/posix';
import { expect, it } from 'vitest';

/** All but types: what is named here comes along. */
const IMPORT = /^(?:import|export) (?!type )(?:[^;']*? from )?'(\.[^']+)'/gm;
const FEATURE = /^src\/(?!(?:engine|net|core|common|platform|game)\/)\w+\//;

it('the login screen brings no feature of the game along', () => {
  const importers = new Map([['src/main.ts', '']]);
  for (const [file] of importers) {
    if (FEATURE.test(file)) continue;
    for (const [, path] of readFileSync(file, 'utf8').matchAll(IMPORT)) {
      const imported = `${join(dirname(file), path)}.ts`;
      if (!importers.has(imported)) importers.set(imported, file);
    }
  }
  expect(importers.size).toBeGreaterThan(100);
  const brought = [...importers].filter(([file]) => FEATURE.test(file));
  expect(brought.map(([file, importer]) => `${importer} -> ${file}`)).toEqual([]);
});
