import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path/posix';
import { expect, it } from 'vitest';

const names = (found: Record<string, unknown>) => Object.keys(found).map((path) => path.slice(1));
const FEATURES = names(import.meta.glob('/src/**/feature.ts'));
const WINDOWS = names(import.meta.glob('/src/**/windows.ts'));

/** All but types: what is named here comes along. */
const IMPORT = /^(?:import|export) (?!type )(?:[^;']*? from )?'(\.[^']+)'/gm;

const importsOf = (file: string) =>
  [...readFileSync(file, 'utf8').matchAll(IMPORT)].map(([, path]) => `${join(dirname(file), path)}.ts`);

/** The files that come with these, each with the one that brings it; files that are `unwanted` bring nothing more. */
function broughtBy(files: readonly string[], unwanted: (file: string) => boolean): Map<string, string> {
  const importers = new Map(files.map((file) => [file, '']));
  for (const [file] of importers) {
    if (unwanted(file)) continue;
    for (const imported of importsOf(file)) if (!importers.has(imported)) importers.set(imported, file);
  }
  return importers;
}

function expectNone(files: readonly string[], unwanted: (file: string) => boolean): void {
  const importers = broughtBy(files, unwanted);
  expect(importers.size).toBeGreaterThan(100);
  const brought = [...importers].filter(([file]) => unwanted(file));
  expect(brought.map(([file, importer]) => `${importer} -> ${file}`)).toEqual([]);
}

it('the login screen brings nothing of the game along', () => {
  expectNone(['src/main.ts'], (file) => !/^src\/(engine|net|core|common|platform|game|\w+\.ts)/.test(file));
});

it('the town brings no window along that can come after it', () => {
  const windows = new Set(WINDOWS.flatMap((file) => importsOf(file).filter((path) => !path.includes('Const'))));
  expect(windows.size).toBeGreaterThan(50);
  expectNone(['src/game/game.ts', ...FEATURES], (file) => windows.has(file));
});
