import { dirname, join } from 'node:path/posix';
import { expect, it } from 'vitest';

/** From the ground up. */
const FLOORS = ['engine', 'net', 'core', 'common', 'platform', 'player', 'world', 'battle', 'features', 'game'];

const sources = import.meta.glob<string>(['/src/*/**/*.ts', '!/src/**/*.test.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
});

/** What each file imports, types included; both as paths below `src`. */
const imports = Object.entries(sources).flatMap(([path, text]) => {
  const file = path.slice('/src/'.length);
  const named = text.matchAll(/\b(?:from|import) '(\.[^']+)'|\bimport\('(\.[^']+)'\)/g);
  return [...named].map(([, from, late]) => ({ from: file.split('/'), to: join(dirname(file), from ?? late).split('/') }));
});
type Import = (typeof imports)[number];

const told = (found: readonly Import[]) => found.map(({ from, to }) => `${from.join('/')} -> ${to.join('/')}`);

it('imports point downwards', () => {
  expect(imports.length).toBeGreaterThan(1000);
  expect(new Set(imports.map(({ from }) => from[0]))).toEqual(new Set(FLOORS));
  const isUpwards = ({ from, to }: Import) => FLOORS.indexOf(to[0]) > FLOORS.indexOf(from[0]);
  expect(told(imports.filter(isUpwards))).toEqual([]);
});

it('of another feature one knows the controller and the constants', () => {
  const isForeign = ({ from, to }: Import) => from[0] === 'features' && to[0] === 'features' && from[1] !== to[1];
  const foreign = imports.filter(isForeign);
  expect(told(foreign.filter(({ to }) => !/(Ctrl|Const)$/.test(to.at(-1)!)))).toEqual([]);
});
