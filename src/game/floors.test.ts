import { dirname, join } from 'node:path/posix';
import { expect, it } from 'vitest';

/** From the ground up. Every other folder is a feature; features stand on `player` and below `game`. */
const GROUND = ['engine', 'net', 'core', 'common', 'platform', 'player'];
const FEATURES = GROUND.length;

const sources = import.meta.glob<string>(['../**/*.ts', '!../**/*.test.ts', '!../*.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
});

const floorOf = (file: string): number => {
  const floor = GROUND.indexOf(file.split('/')[0]);
  if (floor >= 0) return floor;
  return file.startsWith('game/') ? FEATURES + 1 : FEATURES;
};

/** The files in `src` that each file imports, types included. */
const imports = Object.entries(sources).flatMap(([path, text]) => {
  const file = path.slice('../'.length);
  const named = [...text.matchAll(/\bfrom '(\.[^']+)'|\bimport\('(\.[^']+)'\)/g)];
  return named.map(([, from, late]) => ({ file, imported: join(dirname(file), from ?? late) }));
});

it('imports point downwards', () => {
  expect(imports.length).toBeGreaterThan(1000);
  const upwards = imports.filter(({ file, imported }) => floorOf(imported) > floorOf(file));
  expect(upwards.map(({ file, imported }) => `${file} -> ${imported}`)).toEqual([]);
});

it("no feature uses another one's windows", () => {
  const foreign = imports.filter(
    ({ file, imported }) =>
      floorOf(file) === FEATURES &&
      imported.endsWith('Ui') &&
      !dirname(imported).startsWith(dirname(file)) &&
      floorOf(imported) === FEATURES,
  );
  expect(foreign.map(({ file, imported }) => `${file} -> ${imported}`)).toEqual([]);
});
