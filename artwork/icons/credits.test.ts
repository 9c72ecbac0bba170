import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { SILHOUETTES } from './credits';

test('the credits name every silhouette that the game shows', () => {
  const credited = new Set(readFileSync('CREDITS.md', 'utf8').split(/[\s,.]+/));
  expect(SILHOUETTES.filter((name) => !credited.has(name))).toEqual([]);
});
