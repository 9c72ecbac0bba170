import { existsSync } from 'node:fs';
import { expect, test } from 'vitest';
import { EFFECT_FILES } from '../../sandbox/world/effects';

test('every effect that has an id is drawn', () => {
  const isMissing = (path: string) => !existsSync(`resource/assets/effect/${path}.json`);
  expect(Object.values(EFFECT_FILES).filter(isMissing)).toEqual([]);
});
